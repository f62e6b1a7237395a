/*
 * Appends a value to the given StringBuilder as JSON, choosing the form by the value's runtime
 * type. Write sends tables, lists and records to their own methods, which call it again for each
 * value inside. These put a comma after every item, and Close turns the last one into the closing
 * bracket.
 */
using System.Collections;
using System.Globalization;
using System.Text;

namespace Kroxy.Engine;

/// <summary>The writing half of <see cref="Json"/>.</summary>
readonly struct JsonWriter(StringBuilder text)
{
    public void Write(object? value)
    {
        // A string and a table are also IEnumerable, so their cases must stay above the list case.
        switch (value)
        {
            case null: text.Append("null"); break;
            case string words: WriteText(words); break;
            case bool truth: text.Append(truth ? "true" : "false"); break;
            case Enum choice: text.Append(choice.ToString("D")); break;
            case float or double when !double.IsFinite(Convert.ToDouble(value)): text.Append("null"); break;
            case int or long or float or double or decimal or short or byte or uint or ulong or ushort or sbyte:
                text.Append(CultureInfo.InvariantCulture, $"{value}");
                break;
            case IDictionary table: WriteTable(table); break;
            case IEnumerable list: WriteList(list); break;
            default: WriteRecord(value); break;
        }
    }

    void WriteRecord(object record)
    {
        text.Append('{');
        foreach (var member in JsonShape.Of(record.GetType()).Written) WriteMember(member.Name, member.Get(record));
        Close('}');
    }

    void WriteTable(IDictionary table)
    {
        text.Append('{');
        // An enum key is written by name, unlike an enum value, which is written as digits;
        // JsonReader parses both.
        foreach (DictionaryEntry entry in table)
            WriteMember(Convert.ToString(entry.Key, CultureInfo.InvariantCulture)!, entry.Value);
        Close('}');
    }

    void WriteList(IEnumerable list)
    {
        text.Append('[');
        foreach (object? item in list)
        {
            Write(item);
            text.Append(',');
        }
        Close(']');
    }

    void WriteMember(string name, object? value)
    {
        WriteText(name);
        text.Append(':');
        Write(value);
        text.Append(',');
    }

    void Close(char bracket)
    {
        // "[1,2," becomes "[1,2]", while an empty "[" has no comma to replace and gets its bracket
        // added. A text ending in a comma cannot mislead, as its closing quote follows.
        if (text[^1] == ',') text[^1] = bracket;
        else text.Append(bracket);
    }

    void WriteText(ReadOnlySpan<char> words)
    {
        text.Append('"');
        if (!words.ContainsAnyExceptInRange(' ', '~') && !words.ContainsAny('"', '\\')) text.Append(words);
        else foreach (char letter in words) WriteLetter(letter);
        text.Append('"');
    }

    void WriteLetter(char letter) => _ = letter switch
    {
        '"' or '\\' => text.Append('\\').Append(letter),
        '\b' => text.Append("\\b"),
        '\f' => text.Append("\\f"),
        '\n' => text.Append("\\n"),
        '\r' => text.Append("\\r"),
        '\t' => text.Append("\\t"),
        < ' ' or > '~' => text.Append($"\\u{(int)letter:x4}"),
        _ => text.Append(letter),
    };
}
