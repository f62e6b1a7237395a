namespace Kroxy.Content;

/// <summary>Timed events, the hidden explorer and the seasons' guests.</summary>
public sealed class LiveEventsContent : RoomContent
{
    public override Component Routes => new LiveEventsRoutes();
}
