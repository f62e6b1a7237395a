/*
 * Builds the online arena's spot in the park, on the same plan as the offline one: a closed and an
 * open side, one component that gets their taps, and walls that rise with the spring from
 * ArenaHouse. The component is made before the parts that fill its fields or call its methods, and
 * joins the cell at the end. The open side also has two signs, made by the local AddSign, which
 * lead to the rankings and the emoticons.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The online arena in the park, closed and open, with its signs for the rankings and the emoticons.</summary>
static class OnlineArenaHouse
{
    const float Scale = 0.6f, Roof = 2.1f;

    /// <summary>
    /// Looked up afresh at each use, so nothing goes stale, but the tutorials must be loaded and
    /// the entry must be of this type, or the cast throws.
    /// </summary>
    public static KroxyTutorial_UnlockArenaPlace Lesson =>
        (KroxyTutorial_UnlockArenaPlace)Shared.Tutorials[KroxyTutorialSO.eTutorialID.ArenaMultiplayerUnlock];

    public static void Build(KroxyParkCell cell, Vector2 plot)
    {
        var root = Cells.Spot(cell.Object, "DoorMultiplayer", plot.X, plot.Y).Add<SortingGroup>().Object;
        var (closed, open) = (root.Add("Closed"), root.Add("Open"));
        var arena = TutorialsContent.Unlockable(new KroxyParkCellObject_ArenaMultiplayer(), Lesson._ID, open, closed, Roof);
        (arena._DelayUnlockObject, arena._DelayShowMentor, arena._Goal) = (0.25f, 0.9f, AchievementSO.eType.ArenaLeague);
        arena._VariableUnlocked = ArenaOnlineContent.MultiplayerUnlocked;
        arena._ParkFaderCircleScreenPos = Shared.CircleScreenPos;
        arena._Seal = new("icons;trophy", Screens.TitleOf(Place.Multiplayer).Value);

        Put(closed, "buildings;online-arena-locked", 0, 0, Scale);
        closed.Add("Needs").At(0, Roof - 0.15f).Scaled(0.01f).AddPlate("Plate", "icons;xp", out arena._UnlockValue, width: 130);
        Cells.Doorway(closed, new(-1.5f, -0.4f, 3, Roof + 0.5f), arena.OnPointerDownLocked);

        var house = open.Add("House");
        var walls = house.Add("Walls");
        Put(walls, "buildings;online-arena", 0, 0, Scale);
        arena._Rise = ArenaHouse.Springs(walls);
        // The area reaches from x -1.6 to 1.6, and its top is at -0.4 + 2.5 = 2.1, level with
        // Roof.
        Cells.Doorway(house, new(-1.6f, -0.4f, 3.2f, Roof + 0.4f), arena.OnPointerDownMultiplayer);
        arena._StateActiveAchiementIcon = Hints.GoalMarker(house, 1.1f, Roof + 0.2f).Hidden();

        // The rating plate hangs on the sign that AddSign returns, so it keeps to the sign's own
        // scale and moves with it.
        AddSign("Rankings", "icons;trophy", x: -1.15f, arena.OnPointerDownLeaderboard)
            .AddPlate("Rating", "icons;trophy", out arena._MultiplayerRank, width: 130).At(4, -62);
        AddSign("Emoticons", "emoticons;laugh_1", x: 1.25f, arena.OnPointerDownEmoticons);
        Houses.Board(root, Screens.TitleOf(Place.Multiplayer), 0, -0.32f);
        cell._CellElements.Add(root.Add(arena));

        SceneObject AddSign(string name, Sprite icon, float x, Action pressed)
        {
            var sign = open.AddParkSign(name, "ui;round_white", icon, size: 0.75f).At(x, 0.05f);
            // The tap area covers the whole stand, while the caller gets just the "Sign" part
            // inside it; Find relies on that name.
            Cells.Doorway(sign, Rect.Around(default, new(0.9f)), pressed);
            return sign.Find("Sign")!;
        }
    }
}
