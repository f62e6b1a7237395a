namespace Kroxy.Content;

/// <summary>The gate, the booths, the bank and what grows by the way.</summary>
public sealed class StreetContent : RoomContent
{
    public override Component Routes => new StreetRoutes();

    public override void Register()
    {
        RoadsideCells.Register();
    }

    public static void Bank(KroxyParkCell cell, Vector2 plot) =>
        cell.Thing("buildings;bank3", plot.X, plot.Y, scale: 0.82f).OpeningLater();
}
