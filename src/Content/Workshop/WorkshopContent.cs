namespace Kroxy.Content;

/// <summary>The crates of bones and the rebuilding of dinosaurs.</summary>
public sealed class WorkshopContent : RoomContent
{
    public override Component Routes => new WorkshopRoutes();

    public override void Register() => Economy.Finish<BoneSO>(Skeletons.Finish);

    public static void Crates(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.Reconstruction, "buildings;bones-crate-full", plot, scale: 0.85f);
}
