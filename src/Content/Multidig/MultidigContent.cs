namespace Kroxy.Content;

/// <summary>The islands and the digging race.</summary>
public sealed class MultidigContent : RoomContent
{
    public override Component Routes => new MultidigRoutes();

    public static void House(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.Multidig, "buildings;multidig", plot, scale: 0.64f);
}
