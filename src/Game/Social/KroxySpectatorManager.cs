namespace Kroxy.Social;

/// <summary>The visit to a friend's park.</summary>
public static class KroxySpectatorManager
{
    /// <summary>While set, the live save is the friend's and nothing is written.</summary>
    public static bool SpectatorMode { get; set; }

    /// <summary>The rating of the friend who is being visited.</summary>
    public static int Trophies { get; set; }

    /// <summary>What the visitor had discovered in their own park before they left it.</summary>
    public static HashSet<string> OwnDiscoveredIDs { get; } = [];

    public static bool isDiscoveredID(string fullID) => OwnDiscoveredIDs.Contains(fullID);
}
