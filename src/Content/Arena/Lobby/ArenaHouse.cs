/*
 * Builds the arena's spot in the park, with a closed and an open side that share one arena
 * component, and fills the dialog that says how much XP the arena needs. Build makes the component
 * early, because the plates, tap areas and markers after it are stored in its fields or call its
 * methods, and puts it on the spot at the end. Build and Notice both look up the arena's tutorial
 * through Tutorial, so the tutorials must be loaded before either runs.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The arena in the park, its ruin, and the notice that the ruin shows.</summary>
static class ArenaHouse
{
    const float Scale = 0.62f, Roof = 1.95f;

    /// <summary>
    /// Walls start at 70% of their size, overshoot to 112% at 45% of the time, dip to 97% at 75%
    /// and end at exactly 1, so that they come to rest at the size they were built with.
    /// </summary>
    static readonly Curve Spring = Curve.Through((0, 0.7f), (0.45f, 1.12f), (0.75f, 0.97f), (1, 1));

    public static KroxyTutorial_Arena Tutorial =>
        (KroxyTutorial_Arena)Shared.Tutorials[KroxyTutorialSO.eTutorialID.ArenaUnlock];

    public static void Build(KroxyParkCell cell, Vector2 plot)
    {
        var root = Cells.Spot(cell.Object, "DoorArena", plot.X, plot.Y).Add<SortingGroup>().Object;
        var (closed, open) = (root.Add("Closed"), root.Add("Open"));
        var arena = TutorialsContent.Unlockable(new KroxyParkCellObject_Arena(), Tutorial._ID, open, closed, Roof);
        (arena._ArenaRank, arena._ArenaBattleSettingsContainer) = (Shared.ArenaRank, ArenaContent.Arenas);
        (arena._VariableUnlocked, arena._ParkFaderCircleScreenPos) = (ArenaContent.ArenaUnlocked, Shared.CircleScreenPos);
        (arena._DelayUnlockObject, arena._DelayShowMentor, arena._Goal) = (0.25f, 0.9f, AchievementSO.eType.Arena);
        arena._Seal = new("icons;battle", Screens.TitleOf(Place.Arena).Value);

        Put(closed, "buildings;arena-locked", 0, 0, Scale);
        // The 0.01 brings interface sizes down to park units: a plate 130 wide takes up 1.3 beside
        // a house whose Roof is 1.95.
        closed.Add("Needs").At(0, Roof - 0.15f).Scaled(0.01f).AddPlate("Plate", "icons;xp", out arena._UnlockValue, width: 130);
        // This tap area runs from x -1.5 to 1.5 and from y -0.4 to 2.05, just over Roof. The open
        // house's area below ends at Roof itself.
        Cells.Doorway(closed, new(-1.5f, -0.4f, 3, Roof + 0.5f), arena.OnPointerDownLocked);

        var house = open.Add("House");
        arena._RootCompleted = house.Add("Completed").At(0, Roof + 0.35f).Scaled(0.01f);
        arena._RootCompleted.AddRays(size: 280, period: 20, Palette.Gold);
        arena._RootCompleted.AddIcon("Cup", "league;trophy", 130);
        Effects.Stream(arena._RootCompleted.Add("Glitter").Scaled(50), Particles.Sparkles, 4, ParticleShape.Disc(1.4f));
        // The walls get an object of their own so that the spring scales them without the cup, the
        // tap area or the goal marker, which hang on the house.
        var walls = house.Add("Walls");
        Put(walls, "buildings;arena", 0, 0, Scale);
        arena._Rise = Springs(walls);
        Cells.Doorway(house, new(-1.65f, -0.4f, 3.3f, Roof + 0.4f), arena.OnPointerDown);
        arena._StateActiveAchiementIcon = Hints.GoalMarker(house, 1.1f, Roof + 0.2f).Hidden();

        var team = open.AddParkSign("Team", "ui;round_white", "icons;heal", size: 0.75f).At(1.3f, 0.05f);
        Cells.Doorway(team, Rect.Around(default, new(0.9f)), arena.OnPointerDownDinoSelector);
        Houses.Board(root, Screens.TitleOf(Place.Arena), 0, -0.32f);
        cell._CellElements.Add(root.Add(arena));
    }

    /// <summary>Lets walls spring up in place of a ruin.</summary>
    public static ObjectInOutGroup Springs(SceneObject walls) =>
        walls.AddInOut(0.45f).Drives(walls.Add(new ObjectInOutScale { _ScaleCurve = Spring }));

    /// <summary>A house as it will stand once its builders are done.</summary>
    public static void AddBuiltHouse(this SceneObject park, Sprite house)
    {
        park.AddThing("House", house, x: 20, size: 360);
        park.AddPerson("builder1", x: -218, scale: 0.7f);
    }

    public static void Notice(DialogArenaLocked dialog)
    {
        var body = dialog.AddFrame("ID_INFO_PLACE_LOCKED", height: 860, dialog.Close);
        body.AddDiorama("park", height: 320).AddBuiltHouse("buildings;arena");
        body.AddPlate("Needs", "icons;xp", out var needed, width: 150).At(Anchor.Top, 0, -300);
        // The same _UnlockXP belongs to the tutorial whose _ID unlocks the house, so the notice
        // can't name a different threshold.
        needed.Set(Tutorial._UnlockXP);
        body.AddMessage("ID_ARENA_LOCKED_TEXT", top: 340);
        body.AddFootButton("ButtonOk", Hue.Green, "ID_OK", dialog.Close).OnEnter();
    }
}
