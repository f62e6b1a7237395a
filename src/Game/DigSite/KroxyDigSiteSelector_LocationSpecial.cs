namespace Kroxy.DigSite;

/// <summary>A mine on the map.</summary>
public sealed class KroxyDigSiteSelector_LocationSpecial : Component
{
    public static QelEvent<KroxyDigSiteSelector_LocationSpecial> EventPressed;
}
