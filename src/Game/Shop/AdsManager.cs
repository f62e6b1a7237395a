namespace Kroxy.Shop;

/// <summary>The rewarded ads.</summary>
public static class AdsManager
{
    /// <summary>An ad is on the screen; the pause that comes with it is not the player leaving.</summary>
    public static bool m_bAdLaunched { get; set; }
}
