namespace Kroxy.Content;

/// <summary>The photo booth.</summary>
public sealed class PhotoBoothContent : RoomContent
{
    public override Component Routes => new PhotoBoothRoutes();

    public static void House(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.PhotoBooth, "buildings;photobooth", plot, scale: 0.76f);
}
