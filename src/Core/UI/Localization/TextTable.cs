using System.Text.Json;
using static Kroxy.UI.LocalizationManager;

namespace Kroxy.UI;

/// <summary>
/// A language's file in content/Localization: one JSON object of ids and texts, whose last line may end in a comma.
/// A comment heads each room's block.
/// </summary>
static class TextTable
{
    static readonly JsonDocumentOptions Lenient =
        new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    public static OrderedDictionary<string, string> Read(ELanguageID language)
    {
        try
        {
            string? file = ContentFiles.ReadText($"Localization/{language}.txt");
            return string.IsNullOrWhiteSpace(file) ? [] : Parse(file);
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or IOException)
        {
            Log.Error($"Load Localization Failed -> Name = {language}.txt -> Error = {failure.Message}");
            return [];
        }
    }

    static OrderedDictionary<string, string> Parse(string file)
    {
        OrderedDictionary<string, string> texts = [];
        using var table = JsonDocument.Parse(file, Lenient);
        if (table.RootElement.ValueKind == JsonValueKind.Null) return texts;
        foreach (var entry in table.RootElement.EnumerateObject()) texts[entry.Name] = entry.Value.ToString();
        return texts;
    }
}
