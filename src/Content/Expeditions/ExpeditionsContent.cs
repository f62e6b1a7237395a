namespace Kroxy.Content;

/// <summary>The helicopters and their trips.</summary>
public sealed class ExpeditionsContent : RoomContent
{
    public override Component Routes => new ExpeditionsRoutes();

    public static void House(KroxyParkCell cell, Vector2 plot)
    {
        var tower = cell.Door(Place.Expeditions, "buildings;expeditions", plot, scale: 0.85f);
        Scenery.Put(tower, "buildings;heli1", 0, 3, scale: 0.75f).Add(new Bob { Reach = new(0, 0.03f) });
    }
}
