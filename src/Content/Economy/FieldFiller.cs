/*
 * Turns JSON values into typed fields by reflection, for assets, components and the plain objects
 * nested in them. Fill matches names and hands each value to Read, which chooses by the field's
 * type first and by the JSON kind after that. Objects go back through Fill, arrays through
 * ReadSeveral and remaining values through ReadName, which may ask Economy for another asset and
 * so start a further Fill.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;

namespace Kroxy.Content;

/// <summary>Puts the values of a row into the fields of the same names, each read as the type of its field.</summary>
static class FieldFiller
{
    const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public;

    public static object Fill(object target, JsonElement values)
    {
        foreach (var value in values.EnumerateObject())
        {
            // Values without a public field of exactly this name are skipped, which lets rows
            // carry notes such as "area" or "class".
            if (target.GetType().GetField(value.Name, Fields) is not { } field) continue;
            try
            {
                field.SetValue(target, Read(value.Value, field.FieldType));
            }
            catch (Exception fault) when (fault is InvalidOperationException or FormatException or ArgumentException)
            {
                // InvalidDataException is not among the caught kinds, so a fault deep in a nested
                // value keeps the message that names the innermost field.
                throw new InvalidDataException($"{target.GetType().Name}.{value.Name} cannot be {value.Value}.", fault);
            }
        }
        // Returned because a struct arrives boxed: the fields were set in the box, not in any copy
        // the caller unpacked before.
        return target;
    }

    static object? Read(JsonElement value, Type type) => value.ValueKind switch
    {
        JsonValueKind.Null => null,
        _ when type == typeof(int) => value.GetInt32(),
        _ when type == typeof(float) => value.GetSingle(),
        _ when type == typeof(bool) => value.GetBoolean(),
        _ when type == typeof(string) => value.GetString(),
        JsonValueKind.Object => Fill(Activator.CreateInstance(type)!, value),
        JsonValueKind.Array => ReadSeveral([.. value.EnumerateArray()], type),
        _ => ReadName(value.ToString(), type),
    };

    /// <summary>
    /// Numbers come here as their text, so 3 can stand for an enum's value or for the asset with id
    /// "3".
    /// </summary>
    static object ReadName(string name, Type type)
    {
        if (type.IsEnum) return Enum.Parse(type, name);
        if (type == typeof(Sprite)) return Pictures.Get(name);
        if (type == typeof(AudioClip)) return AudioClip.Get(name);
        if (type == typeof(Color) && Color.TryParse(name, out var color)) return color;
        // With circular references this asset may still be half filled, so store the reference and
        // read nothing from it here.
        if (type.IsAssignableTo(typeof(Asset))) return Economy.Named(type, name);
        if (type.IsAssignableTo(typeof(Template))) return TemplateNamed(name);
        return Convert.ChangeType(name, type);
    }

    /// <summary>
    /// The slash makes the whole last part of the path match: "Egg" finds "Park/Egg" but not
    /// "Park/BigEgg". The first match wins, and the template must be registered before the row is
    /// read.
    /// </summary>
    static Template TemplateNamed(string name) =>
        Resources.Paths.FirstOrDefault(path => path.EndsWith($"/{name}", StringComparison.Ordinal)) is { } path
            ? Resources.Load<Template>(path) ?? throw new ArgumentException($"{path} is no template.")
            : throw new ArgumentException($"No template is registered as {name}.");

    static object ReadSeveral(JsonElement[] values, Type type)
    {
        // Arrays go first because they too are IList, yet have a fixed length and cannot be added
        // to.
        if (type.IsArray)
        {
            var array = Array.CreateInstanceFromArrayType(type, values.Length);
            for (int i = 0; i < values.Length; i++) array.SetValue(Read(values[i], type.GetElementType()!), i);
            return array;
        }

        // Lists are filled by Add and containers through their _Items. Anything else takes values
        // by position: [3, 5] puts 3 in a tuple's Item1 and 5 in Item2. Zip stops at the shorter
        // side, so missing values leave defaults and extra ones are dropped.
        object made = Activator.CreateInstance(type)!;
        if (made is IList list)
            foreach (var value in values) list.Add(Read(value, type.GenericTypeArguments[0]));
        else if (type.GetField("_Items", Fields) is { } items)
            items.SetValue(made, ReadSeveral(values, items.FieldType));
        else   // a vector, a pair or a range: its fields in order
            foreach (var (field, value) in type.GetFields(Fields).Zip(values)) field.SetValue(made, Read(value, field.FieldType));
        return made;
    }
}
