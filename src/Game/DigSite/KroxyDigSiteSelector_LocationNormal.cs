namespace Kroxy.DigSite;

/// <summary>A dig site on the map.</summary>
public sealed class KroxyDigSiteSelector_LocationNormal : Component
{
    public static QelEvent<KroxyDigSiteSelector_LocationNormal> EventPressed;
}
