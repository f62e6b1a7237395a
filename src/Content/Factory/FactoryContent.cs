/*
 * Connects the factory to the game: Register completes the raw materials and goods with their
 * pictures and registers the hall, Furnish stocks a sample save, and House puts the building into
 * a park cell. House gives one ParkFactoryButton both versions of the building, and a click on
 * either goes to its own handler there.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The works that turn raw materials into goods.</summary>
public sealed class FactoryContent : RoomContent
{
    const float HouseSize = 0.92f;

    public override Component Routes => new FactoryRoutes();

    public override void Register()
    {
        Economy.Finish<FactoryReasource>(resource => resource._Miniature = $"rooms;{NameOf(resource)}");
        Economy.Finish<FactoryItem>(item =>
        {
            // An item whose type has no currency gets a null variable and the dynamite picture.
            var currency = Currency.Of(item._Type);
            (item._Currency, item._Miniature) = (currency?.Variable, currency?.Icon ?? "icons;dynamite");
        });
        Scenes.Register(Place.Factory.SceneName, FactoryScene.Build);
    }

    public override void Furnish(SamplePark sample) =>
        (sample.Save._FactoryUnlocked, sample.Save._FactoryResources) = (true, [26, 48, 31]);

    public static void House(KroxyParkCell cell, Vector2 plot)
    {
        var spot = Cells.Spot(cell.Object, "DoorFactory", plot.X, plot.Y);
        spot.Add<SortingGroup>();
        var house = spot.Add(new ParkFactoryButton
        {
            _Resources = Economy.All<FactoryReasource>(),
            _RootActive = Put(spot, "buildings;factory", 0, 0, HouseSize).Named("Open"),
            _RootDisabled = Put(spot, "buildings;factory-locked", 0, 0, HouseSize).Named("Closed"),
            _FXBudowy = Effects.Burst(spot.Add("Building", active: false).At(0, 1.4f),
                Particles.Puffs with { Size = (1.8f, 2.8f), Life = (0.8f, 1.2f) }, 34, ParticleShape.Box(4, 2.4f)),
            _SfxUnlock = "sfx/ui/unlock",
            _Seal = new("icons;factory", Screens.TitleOf(Place.Factory).Value),
        });
        // Hangs from the spot, not from one of the two roots, so the name does not vanish when the
        // house changes between closed and open.
        Houses.Board(spot, Screens.TitleOf(Place.Factory), 0, -0.32f);
        cell._CellElements.Add(house);

        Cells.Doorway(house._RootActive, new(-2.5f, -0.4f, 5, 3.4f), house.OnPointerDown);
        Cells.Button(house._RootDisabled)._OnClick.Add(house.OnPointerDownLocked);
    }

    /// <summary>As its pictures are called.</summary>
    internal static string NameOf(FactoryReasource resource) => resource._Type.ToString().ToLowerInvariant();
}
