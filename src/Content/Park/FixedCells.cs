using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The cells that every park has: the entrance, and the street of houses to its left.</summary>
public static class FixedCells
{
    /// <summary>From the entrance outward.</summary>
    static readonly Action<KroxyParkCell>[] Street =
        [Entrance, Garage, Nursery, Training, Halls, Savings, Arenas, Harbour, Studios, Fair, Quizzes, Mines, Works];

    public static List<KroxyParkManager.CellOnAwake> Build(SceneObject park) => [.. Street.Select((furnish, index) =>
    {
        var cell = Houses.Garden(park.Add(furnish.Method.Name), new KroxyParkCell());
        furnish(cell);
        return new KroxyParkManager.CellOnAwake(cell, new(-index));
    })];

    static void Entrance(KroxyParkCell cell)
    {
        cell.Drive(0, 3.4f, width: 1);
        var gate = cell.Thing("buildings;gate-logs", 0, 1.75f).Answering();
        gate.Add<SortingGroup>();
        gate.AddWorldLabel("Name", "ID_PARK_NAME", Styles.On(Hue.Yellow, 42)).At(0, 2.74f).Sized(290, 56);
        cell.Thing("buildings;tickets1", -2.05f, 0.2f, 0.85f).OpeningLater();
        cell.Thing("path;flowerbed", 2.3f, 1.2f, 0.75f);
        cell.Plant(3, 1.5f, 3.2f, 0.7f);
        cell.Plant(2, -1.5f, 3.2f, 0.7f);

        var invitation = Cells.Spot(cell.Object, "Invitation", 1.62f, 0.1f);
        invitation.Add<SortingGroup>();
        Houses.Board(invitation, "ID_PARK_THIS_WAY", 0, 0);
        invitation.AddPicture("Arrow", "ui;arrow_right").Scaled(0.007f).At(1.04f, 0.42f).Object
            .Add(new Bob { Reach = new(0.05f, 0), Period = 1.2f });
        Cells.Button(invitation, new(-1, 0, 2.3f, 0.8f))._OnClick.Add(GoToFirstCage);
    }

    static void GoToFirstCage()
    {
        var camera = KroxyParkManager.singleton._ParkCamera;
        if (!camera.IsFree) return;
        KroxySfxManager.PlayOnceSfx(camera._SfxWipe);
        camera.MoveToParkCell(new(1), camera._MoveTimeToGate);
    }

    static void Garage(KroxyParkCell cell)
    {
        cell.Drive(-0.75f, 2.2f, width: 0.9f);
        cell.Door(Place.DigSiteSelector, "buildings;garage", -0.4f, 2, 0.92f);
        cell.Door(Place.Reconstruction, "buildings;bones-crate-full", 1.95f, 0.55f, 0.85f);
        cell.Plant(3, 2.6f, 2.9f);
        cell.Plant(7, -2.6f, 0.45f, 0.8f);

        var jeep = Cells.Spot(cell.Object, "Jeep", -0.6f, -0.75f);
        var vehicle = jeep.Add("Vehicle").Add(new Puppet { Figure = "buildings;jeep", PixelsPerUnit = 100 });
        var fumes = Particles.Puffs with { Size = (0.4f, 0.65f) };
        var exhaust = Effects.Stream(vehicle.Object.Add("Exhaust").At(1.3f, 0.3f), fumes, 14);
        (exhaust.PlayOnShow, exhaust.DestroyWhenDone, exhaust.WorldSpace) = (false, false, true);
        cell.Leads(jeep, Place.DigSiteSelector, vehicle.Bounds)._SfxClick = null;
        jeep.Add(new ParkJeep { _Vehicle = vehicle, _Exhaust = exhaust, _SfxStart = "sfx/park/vehicle_start" });
    }

    static void Nursery(KroxyParkCell cell)
    {
        cell.Drive(-1.2f, 2.3f, width: 0.55f);
        var tower = cell.Door(Place.Expeditions, "buildings;expeditions", -1.05f, 2.2f, 0.85f);
        Put(tower, "buildings;heli1", 0, 3, 0.75f).Add(new Bob { Reach = new(0, 0.03f) });
        var incubator = cell.Door(Place.Incubator, "buildings;incubator", 1.55f, 0.5f, 0.76f);
        Put(incubator, "eggs;spotted", 0, 1.05f, 0.36f).Add(new Sway { Degrees = 6, Period = 1.6f });
        cell.Plant(7, -2.55f, 0.5f, 0.8f);
        cell.Thing("path;bench", 1.4f, -0.5f, 0.85f);
    }

    static void Training(KroxyParkCell cell)
    {
        cell.Thing("buildings;training", 0, 2.1f).OpeningLater();
        cell.Door(Place.SpectatorPark, "path;signpost", -1.6f, 0.5f, 0.9f);
        cell.Thing("buildings;gift2", -0.3f, 0.3f, 0.55f).OpeningLater();
        cell.Thing("path;flowerbed", 1.6f, 0.45f);
        cell.Thing("path;lamp", 2.6f, -0.25f, 0.9f);
    }

    static void Halls(KroxyParkCell cell)
    {
        Pair(cell, (Place.Collectables, "museum", 0.8f), (Place.DinoBestiary, "bestiary", 0.66f), backOn: -1);
        cell.Thing("path;bench", 1.4f, -0.5f, 0.85f);
    }

    static void Savings(KroxyParkCell cell)
    {
        Pair(cell, (null, "bank3", 0.82f), (Place.Lottery, "prize-wheel", 0.85f), backOn: 1);
        cell.Thing("buildings;coin-tree-full", -1.9f, 3.1f, 0.75f).Answering().Add(new Sway { Degrees = 1, Period = 5 });
        cell.Thing("buildings;coin-flower-open", 0.2f, 1.2f, 0.6f).Answering().Add<Sway>();
    }

    static void Arenas(KroxyParkCell cell) =>
        Pair(cell, (Place.Multiplayer, "online-arena", 0.72f), (Place.Arena, "arena", 0.62f), backOn: -1);

    static void Harbour(KroxyParkCell cell) =>
        Pair(cell, (null, "tournament", 0.78f), (Place.Multidig, "multidig", 0.64f), backOn: 1);

    static void Studios(KroxyParkCell cell)
    {
        Pair(cell, (Place.DinoLair, "wardrobe", 0.9f), (Place.PhotoBooth, "photobooth", 0.76f), backOn: -1);
        cell.Thing("path;bench", 1.4f, -0.5f, 0.85f);
    }

    static void Fair(KroxyParkCell cell)
    {
        Pair(cell, (Place.Puzzle, "puzzle", 0.95f), (Place.MinigameCorrectLevel, "quiz", 0.74f), backOn: 1);
        cell.Thing("path;balloon-stand", 0.3f, -0.9f, 0.7f).Answering();
    }

    static void Quizzes(KroxyParkCell cell) =>
        Pair(cell, (Place.MinigameCorrectDinoShadow, "quiz", 0.88f), (Place.MinigameCorrectDino, "quiz", 0.74f), backOn: -1);

    static void Mines(KroxyParkCell cell) =>
        Pair(cell, (Place.Superdrill, "drill", 0.85f), (Place.Superminer, "mine", 0.64f), backOn: 1);

    static void Works(KroxyParkCell cell)
    {
        cell.Drive(-0.5f, 2.3f);
        cell.Thing("buildings;factory", -0.4f, 2.2f, 0.92f).OpeningLater();
        cell.Door(Place.Fonts, "cage;hut-working", 1.9f, 0.55f, 0.9f);
        cell.Thing("cage;bush-hard", -3.6f, 0.3f);
        cell.Plant(11, -2.1f, 0.9f, 0.8f);

        // The view can be dragged a little beyond the end of the street.
        var beyond = cell.Object.Add("Beyond").At(-Cells.Width, 0);
        Cells.Lawn(beyond);
        Cells.Path(beyond);
    }

    /// <summary>One house at the back, at the end of its drive, and one in front on the other side.</summary>
    static void Pair(KroxyParkCell cell, (Place?, string, float) back, (Place?, string, float) front, int backOn)
    {
        cell.Drive(1.25f * backOn, 2.7f, width: 0.55f);
        House(cell, back, 1.1f * backOn, 2.6f);
        House(cell, front, -1.35f * backOn, 0.5f);
        cell.Plant(7, 2.75f * backOn, 1.3f, 0.8f);
        cell.Plant(backOn > 0 ? 4 : 3, -2.5f * backOn, 3.15f);
        cell.Thing("path;lamp", 2.35f * backOn, -0.25f, 0.9f);
    }

    static void House(KroxyParkCell cell, (Place? Door, string Picture, float Scale) house, float x, float y)
    {
        if (house.Door is { } place) cell.Door(place, $"buildings;{house.Picture}", x, y, house.Scale);
        else cell.Thing($"buildings;{house.Picture}", x, y, house.Scale).OpeningLater();
    }
}
