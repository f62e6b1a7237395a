using System.Globalization;
using System.Text.Json;

namespace Kroxy.Services;

/// <summary>
/// An answer that is read name by name, so that one unreadable value spoils no other. A value may stand there as it is, or as a
/// text that holds its JSON; upper and lower case are the same.
/// </summary>
public sealed class NamedTexts
{
    readonly Dictionary<string, string> m_vTexts = new(StringComparer.OrdinalIgnoreCase);

    public string? this[string name] => m_vTexts.GetValueOrDefault(name);

    /// <summary>Null if the text is no JSON object.</summary>
    public static NamedTexts? Read(string? text)
    {
        try
        {
            using var answer = JsonDocument.Parse(text ?? "");
            if (answer.RootElement.ValueKind != JsonValueKind.Object) return null;
            var texts = new NamedTexts();
            foreach (var member in answer.RootElement.EnumerateObject())
                texts.m_vTexts[member.Name] = member.Value.ValueKind == JsonValueKind.String
                    ? member.Value.GetString()! : member.Value.GetRawText();
            return texts;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            return null;   // the second is half a character in a text
        }
    }

    /// <summary>Null if the number is missing or not whole.</summary>
    public int? Number(string name) =>
        int.TryParse(this[name], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : null;

    /// <summary>Null if the value is missing or something else.</summary>
    public T? Get<T>(string name) where T : class => Json.Read<T>(this[name]);
}
