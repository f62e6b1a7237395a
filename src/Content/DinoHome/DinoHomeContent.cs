namespace Kroxy.Content;

/// <summary>The lair behind a cage, where its dinosaurs are dressed.</summary>
public sealed class DinoHomeContent : RoomContent
{
    public override Component Routes => new DinoHomeRoutes();

    public static void Wardrobe(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.DinoLair, "buildings;wardrobe", plot, scale: 0.9f);
}
