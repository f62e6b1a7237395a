namespace Kroxy.Content;

/// <summary>The finds and their album.</summary>
public sealed class MuseumContent : RoomContent
{
    public override Component Routes => new MuseumRoutes();

    public static void House(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.Collectables, "buildings;museum", plot, scale: 0.8f);
}
