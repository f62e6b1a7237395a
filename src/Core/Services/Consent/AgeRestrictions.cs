using System.Text.Json.Nodes;

namespace Kroxy.Services;

/// <summary>From what age a region lets children agree to the use of their data.</summary>
static class AgeRestrictions
{
    static readonly Lazy<Dictionary<string, int>> m_vLimits = new(Read);

    /// <summary>Null for a region that is not listed.</summary>
    public static int? LimitOf(string region) => m_vLimits.Value.TryGetValue(region.ToUpperInvariant(), out int age) ? age : null;

    static Dictionary<string, int> Read() =>
        JsonNode.Parse(File.ReadAllText(ContentFiles.PathOf("AgeRestrictions.json")))!["ageLimit"]!
            .AsArray().ToDictionary(limit => (string)limit!["reg"]!, limit => (int)limit!["age"]!);
}
