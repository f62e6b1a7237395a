using System.Text.RegularExpressions;

namespace Kroxy.Save;

/// <summary>
/// Short keys in place of the long member names of a cloud save. A name's place in the list is its key, so the list
/// may only ever grow at its end; a test names what is missing from it.
/// </summary>
public sealed partial class SaveKeys
{
    public const string ListPath = "Save/SaveKeysDB.json";

    const int FirstKey = 0xa00;

    readonly Dictionary<string, string> m_vShort;
    readonly Dictionary<string, string> m_vLong;

    public SaveKeys(IReadOnlyList<string> names)
    {
        Names = names;
        m_vShort = names.Index().ToDictionary(name => $"\"{name.Item}\":", name => $"\"{FirstKey + name.Index:x}\":");
        m_vLong = m_vShort.ToDictionary(pair => pair.Value, pair => pair.Key);
    }

    /// <summary>The list that comes with the game; without it names travel as they are.</summary>
    public static SaveKeys Shipped => field ??= new(Json.Read<string[]>(ContentFiles.ReadText(ListPath)) ?? []);

    public IReadOnlyList<string> Names { get; }

    public string Shorten(string json) => Swap(json, m_vShort);
    public string Lengthen(string json) => Swap(json, m_vLong);

    static string Swap(string json, Dictionary<string, string> names) =>
        MemberName().Replace(json, name => names.GetValueOrDefault(name.Value, name.Value));

    [GeneratedRegex("\"[A-Za-z0-9_]+\":")]
    private static partial Regex MemberName();
}
