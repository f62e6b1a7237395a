namespace Kroxy.Content;

/// <summary>The challenge that keepers take on together.</summary>
public sealed class CoopContent : RoomContent
{
    public override Component Routes => new CoopRoutes();
}
