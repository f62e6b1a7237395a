namespace Kroxy.Content;

/// <summary>Rewards and their reveal.</summary>
public sealed class PrizesContent : RoomContent
{
    public override Component Routes => new PrizesRoutes();
}
