namespace Kroxy.Social;

/// <summary>The visit to a friend's park.</summary>
public static class KroxySpectatorManager
{
    /// <summary>While set, the live save is the friend's and nothing is written.</summary>
    public static bool SpectatorMode { get; set; }
}
