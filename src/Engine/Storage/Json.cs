using System.Text;
using System.Text.Json;

namespace Kroxy.Engine;

/// <summary>
/// Plain records to JSON and back, under the exact names of their public members. Values may be numbers, truth values,
/// texts, enums (as numbers), arrays, lists, tables and other records.
/// </summary>
public static class Json
{
    static readonly JsonDocumentOptions Lenient = new() { AllowTrailingCommas = true };

    /// <summary>Fields in the order of their declaration, then readable properties; pure ASCII, without spaces.</summary>
    public static string Write(object? value)
    {
        var text = new StringBuilder();
        new JsonWriter(text).Write(value);
        return text.ToString();
    }

    /// <summary>
    /// A new record with the members that the text has, the rest as its constructor left them. None if the text is not
    /// JSON or does not fit the record.
    /// </summary>
    public static T? Read<T>(string? text) where T : class
    {
        if (string.IsNullOrWhiteSpace(text)) return null;
        try
        {
            using var document = JsonDocument.Parse(text, Lenient);
            return (T?)JsonReader.Read(document.RootElement, typeof(T));
        }
        catch (Exception failure)
            when (failure is JsonException or FormatException or OverflowException
                or InvalidOperationException or ArgumentException)
        {
            return null;
        }
    }
}
