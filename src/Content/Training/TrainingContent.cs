namespace Kroxy.Content;

/// <summary>The training camp.</summary>
public sealed class TrainingContent : RoomContent
{
    public override Component Routes => new TrainingRoutes();

    public static void House(KroxyParkCell cell, Vector2 plot) =>
        cell.Thing("buildings;training", plot.X, plot.Y).OpeningLater();
}
