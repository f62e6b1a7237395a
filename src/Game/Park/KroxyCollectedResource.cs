namespace Kroxy.Park;

/// <summary>A coin, gem or like on its flight to the top panel.</summary>
public sealed class KroxyCollectedResource : Component
{
    public enum EType { COIN, GEM, LIKE, PIGGY, XP, XMAS }

    /// <summary>Raised when it bounces off a counter that is full.</summary>
    public static QelEvent<KroxyCollectedResource> EventStartMaxAnimation;

    public EType Type { get; set; }
}
