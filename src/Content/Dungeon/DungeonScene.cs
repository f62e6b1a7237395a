/*
 * Assembles the scene of a mine from the manager, the shared mine scene, timbers, tools and a
 * tutorial hint. Build creates the DungeonManager with its camera first, because MineScene.Build
 * and the later helpers take it, and then adjusts what that call has made.
 */
namespace Kroxy.Content;

/// <summary>A mine of the map: all of it in view, the crate on the grass, and shovels on the plank.</summary>
static class DungeonScene
{
    /// <summary>
    /// Camera and crate both use this line; a separate value for either would lift the crate off
    /// the grass.
    /// </summary>
    const float SurfaceLine = Screen.Height - 252;

    public static MineRefill Shovels => new("ID_DUNGEON_TOOLS_TITLE", "ID_DUNGEON_TOOLS_TEXT", "mine;shovel");

    public static void Build(Scene scene)
    {
        // Only stages whose id starts with "mine_" are offered here.
        var dig = scene.Add("Dungeon").Add(Economy.Fill(new DungeonManager
        {
            _StagesSettings = [.. Economy.All<MineStageSettings>().Where(stage => stage._StageID.StartsWith("mine_"))],
            _Refill = Shovels,
            _AdsSettings = Economy.One<AdsSettingsSO>(),
            _ParkFaderCircleScreenPos = Shared.CircleScreenPos,
            _DungeonCamera = AddCamera(scene.Add("Camera")),
        }));
        // The tiles and the "Surface" object are used only after this call, so the lines below
        // must stay behind it.
        var mine = MineScene.Build(scene, dig);
        dig.Object.Add("Timbers").Add<DungeonTimbers>();
        dig._Tiles._Wall.Alpha = 0.1f;   // the timbers bring their own wall
        MineSurroundings.AddWindingTower(dig.Object.Find("Surface")!);
        mine.Crate.At(Anchor.BottomRight, -112, SurfaceLine + 2);
        (dig._Toolbox, dig._Car) = (DungeonTools.AddTo(mine, dig), mine.Car);
        AddTutorial(mine.Screen.Add("Tutorial").At(Anchor.BottomLeft, 0, 0), dig);
    }

    static DungeonCamera AddCamera(SceneObject eye) => eye.Add(new DungeonCamera
    {
        _MainCamera = eye.Add(new Camera { Background = Palette.Sky, FillsWindow = true }),
        _SurfaceLine = SurfaceLine,
        _FloorLine = MineScene.PlankRoom + 10,
    });

    static void AddTutorial(SceneObject root, DungeonManager dig)
    {
        var hint = root.Add("Hint");
        // The hand rests until 0.25, travels until 0.75 and then rests again.
        var way = hint.Add(new ObjectInOutTranslate { _Anim = Curve.Through((0, 0), (0.25f, 0), (0.75f, 1), (1, 1)) });
        // The hand is pressed down at 0.2, just before it starts to move, and let go after 0.78,
        // once it has arrived, so it reads as a drag.
        var press = TutorialPointers.AddHand(hint).Add(new ObjectInOutScale
        {
            _ScaleCurve = Curve.Through((0, 1.3f), (0.2f, 0.9f), (0.4f, 1), (0.6f, 1), (0.78f, 0.9f), (1, 1.3f)),
        });
        // The fade drives both the way and the press, which keeps the three in step; the hint
        // starts hidden.
        root.Add(new DungeonTutorial
        {
            _Dig = dig,
            _HandWay = way,
            _DragHand = hint.AddInOut(2).Fades(Curve.Through((0, 0), (0.1f, 1), (0.88f, 1), (1, 0)))
                .Drives(way).Drives(press).StartsOut(),
        });
    }
}
