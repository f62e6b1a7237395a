namespace Kroxy.Content;

/// <summary>The works that turn raw materials into goods.</summary>
public sealed class FactoryContent : RoomContent
{
    public override Component Routes => new FactoryRoutes();

    public static void House(KroxyParkCell cell, Vector2 plot) =>
        cell.Thing("buildings;factory", plot.X, plot.Y, scale: 0.92f).OpeningLater();
}
