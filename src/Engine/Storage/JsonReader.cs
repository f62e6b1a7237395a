/*
 * Turns a parsed JSON element into an object of the requested type; the type, not the text,
 * chooses the branch. Read hands arrays, lists, tables and records to fillers, which call it again
 * for each value inside, so nesting in the text becomes recursion here. Nothing is caught on the
 * way up: Json.Read turns the failures it lists into null for the whole text.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace Kroxy.Engine;

/// <summary>The reading half of <see cref="Json"/>. It throws where the text does not fit the type.</summary>
static class JsonReader
{
    public static object? Read(JsonElement json, Type type)
    {
        if (json.ValueKind == JsonValueKind.Null) return null;
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(object)) return ReadAnything(json);
        if (type == typeof(string)) return TextOf(json);
        if (type == typeof(bool))
            return json.ValueKind == JsonValueKind.Number ? json.GetDouble() != 0 : bool.Parse(TextOf(json));
        // Enum.Parse takes digits as well as names, so 2, "2" and a member's name all work.
        if (type.IsEnum) return Enum.Parse(type, TextOf(json));
        if (type.IsPrimitive || type == typeof(decimal)) return ReadNumber(json, type);
        if (type.IsArray) return ReadArray(json, type.GetElementType()!);
        // The fresh object shows which filler it needs. Its constructor may be non-public but must
        // take no arguments, and a list or table type must carry its item types as its own generic
        // arguments.
        return Activator.CreateInstance(type, nonPublic: true) switch
        {
            IDictionary table => FillTable(json, table, type.GenericTypeArguments[0], type.GenericTypeArguments[1]),
            IList list => FillList(json, list, type.GenericTypeArguments[0]),
            var record => FillRecord(json, record!),
        };
    }

    static object? ReadAnything(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.Object => Read(json, typeof(Dictionary<string, object?>)),
        JsonValueKind.Array => Read(json, typeof(List<object?>)),
        JsonValueKind.String => json.GetString(),
        JsonValueKind.Number => json.TryGetInt64(out long whole) ? whole : (object)json.GetDouble(),
        _ => json.GetBoolean(),
    };

    static string TextOf(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.String => json.GetString()!,
        JsonValueKind.Object or JsonValueKind.Array => throw new JsonException("A plain value was expected."),
        _ => json.GetRawText(),
    };

    static object ReadNumber(JsonElement json, Type type)
    {
        // Quoted numbers work too. A JSON 2.5 meant for an int arrives as a double and is rounded
        // to the even 2, while 300 for a byte overflows and throws.
        object number = json.ValueKind == JsonValueKind.Number ? ReadAnything(json)! : TextOf(json);
        return Convert.ChangeType(number, type, CultureInfo.InvariantCulture);
    }

    static Array ReadArray(JsonElement json, Type itemType)
    {
        var array = Array.CreateInstance(itemType, json.GetArrayLength());
        int index = 0;
        // A null keeps its place here, so positions match the text; in an int[] it becomes 0.
        foreach (var item in json.EnumerateArray()) array.SetValue(Read(item, itemType), index++);
        return array;
    }

    static IList FillList(JsonElement json, IList list, Type itemType)
    {
        foreach (var item in json.EnumerateArray())
            if (!IsDropped(item, itemType)) list.Add(Read(item, itemType));
        return list;
    }

    static IDictionary FillTable(JsonElement json, IDictionary table, Type keyType, Type valueType)
    {
        foreach (var entry in json.EnumerateObject())
        {
            object key = keyType.IsEnum
                ? Enum.Parse(keyType, entry.Name)
                : Convert.ChangeType(entry.Name, keyType, CultureInfo.InvariantCulture);
            if (!IsDropped(entry.Value, valueType)) table[key] = Read(entry.Value, valueType);
        }
        return table;
    }

    /// <summary>
    /// True for a null where an object is expected: [null, {}] read into a list of plain records
    /// gives one item. Classes marked with KeepsGapsAttribute are exempt.
    /// </summary>
    static bool IsDropped(JsonElement item, Type type) => item.ValueKind == JsonValueKind.Null
        && type.IsClass && type != typeof(string) && type != typeof(object) && !type.IsDefined(typeof(KeepsGapsAttribute), false);

    static object FillRecord(JsonElement json, object record)
    {
        if (json.ValueKind != JsonValueKind.Object) throw new JsonException("An object was expected.");
        // Walking the type's members rather than the text's means that unknown names are ignored
        // and missing ones keep the constructor's value.
        foreach (var member in JsonShape.Of(record.GetType()).Read)
        {
            if (!json.TryGetProperty(member.Name, out var value)) continue;
            // A stored null may take away a text, but not a list or a table that the code counts on.
            if (value.ValueKind != JsonValueKind.Null || member.Type == typeof(string))
                member.Set!(record, Read(value, member.Type));
        }
        return record;
    }
}
