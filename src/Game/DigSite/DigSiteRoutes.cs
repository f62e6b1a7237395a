namespace Kroxy.DigSite;

/// <summary>The dialogs of the field in which bones are dug up, and the events that open them.</summary>
public sealed class DigSiteRoutes : Component
{
    public static readonly Route DigSiteBuyTools = new("DialogDigSiteBuyTools");
    public static readonly Route DigSiteExit = new("DialogDigSiteExit");
}
