namespace Kroxy.Content;

/// <summary>The crowd, the park's characters and the zoo events.</summary>
public sealed class VisitorsContent : RoomContent
{
    public override Component Routes => new VisitorsRoutes();
}
