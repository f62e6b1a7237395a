namespace Kroxy.Shop;

/// <summary>Where the game turns when a price cannot be paid.</summary>
public static class QelInAppGameSpecific
{
    public static QelEvent EventNoCoins, EventNoGems;

    public static void FireEventNoCoins() => EventNoCoins.FastInvoke();
    public static void FireEventNoGems() => EventNoGems.FastInvoke();
}
