namespace Kroxy.Content;

/// <summary>The field in which bones are dug up.</summary>
public sealed class DigSiteContent : RoomContent
{
    public override Component Routes => new DigSiteRoutes();
}
