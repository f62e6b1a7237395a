namespace Kroxy.Content;

/// <summary>The sky tournament.</summary>
public sealed class TournamentsContent : RoomContent
{
    public override Component Routes => new TournamentRoutes();

    public static void House(KroxyParkCell cell, Vector2 plot)
    {
        cell.Thing("buildings;tournament", plot.X, plot.Y, scale: 0.78f).OpeningLater();
        Houses.Board(Cells.Spot(cell.Object, "TournamentSign", plot.X, plot.Y - 0.32f), "ID_SIGN_TOURNAMENT", 0, 0);
    }
}
