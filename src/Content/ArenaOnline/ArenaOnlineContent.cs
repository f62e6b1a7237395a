namespace Kroxy.Content;

/// <summary>Battles against other players, and tournaments.</summary>
public sealed class ArenaOnlineContent : RoomContent
{
    public override Component Routes => new ArenaOnlineRoutes();

    public static void House(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.Multiplayer, "buildings;online-arena", plot, scale: 0.72f);

    public static void Tournament(KroxyParkCell cell, Vector2 plot)
    {
        cell.Thing("buildings;tournament", plot.X, plot.Y, scale: 0.78f).OpeningLater();
        Houses.Board(Cells.Spot(cell.Object, "TournamentSign", plot.X, plot.Y - 0.32f), "ID_SIGN_TOURNAMENT", 0, 0);
    }
}
