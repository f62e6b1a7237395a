namespace Kroxy.Content;

/// <summary>The rankings and the seasons.</summary>
public sealed class LeagueContent : RoomContent
{
    public override Component Routes => new LeagueRoutes();
}
