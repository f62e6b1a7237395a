/*
 * Builds the park scene when the scene registry calls for it. Build makes the root, backdrop and
 * swipe input, then the camera and the cells, and hands these with the shared game values to the
 * manager. Rooms add themselves to the finished manager, and last the objects to show first are
 * chosen from the root's children.
 */
namespace Kroxy.Content;

/// <summary>The park: its backdrop, its camera, and the manager below which the row of cells is built.</summary>
public static class ParkScene
{
    /// <summary>
    /// Passes Build on as a delegate; nothing is built by this line itself.
    /// </summary>
    public static void Register() => Scenes.Register(KroxyParkManager.SceneName, Build);

    static void Build(Scene scene)
    {
        // Backdrop and cells hang below this root, while the camera is added to the scene beside
        // it.
        var root = scene.Add(nameof(KroxyParkManager));
        Scenery.Backdrop(root);
        root.Add(new SwipeInputManager { _TouchSwipeThreshold = new() { Value = 50 } });
        // The initializer runs from top to bottom before Fill and Add are called, so the camera
        // and all fixed cells exist before the manager joins the root.
        var park = root.Add(Economy.Fill(new KroxyParkManager
        {
            _ParkCamera = Eye(scene.Add("Camera")),
            _LastCellExtraSize = new(1.1f, 0),
            _CellsOnAwake = FixedCells.Build(root),
            _SpecialCagesSettings = Economy.One<KroxyCageSpecialSettingsContainerSO>(),
            _CellRaveParty = RaveContent.Cell,
            _EmptyCell = StreetEmptyPlot.Template,
            _CageUndeConstractionPath = BuildingSite.Path,
            _CageDinoBoxTemplate = DinoBoxes.CratePath,
            _CageDinoBoxTemplateWater = DinoBoxes.TankPath,
            _TutorialsContainer = Shared.Tutorials,
            _TutorialIntro = Shared.Tutorials[KroxyTutorialSO.eTutorialID.Intro],
            _TutorialArrowTemplate = TutorialPointers.Arrow,
            _FXPreMergeTemplate = Effects.PreMerge,
            _FXMergingTemplate = MergeEffect.Template,
            _FXNewDino = Effects.NewDino,
            _FXNewDinoConfetti = Effects.Confetti,
            _Gameplay = Shared.Gameplay,
            _UnlockClip = thing => new Clip("Unlock")
                .Stretch(thing, (0, 0, 0), (0.18f, 0.85f, 1.25f), (0.32f, 1.12f, 0.9f), (0.45f, 0.97f, 1.04f), (0.55f, 1, 1)),
            _DinoLairDinoGUID = Shared.DinoLairDinoGUID,
            _DinoLairCageDinosGUID = Shared.DinoLairCageDinosGUID,
            _ParkOpen = Shared.ParkOpen,
            _CheckNewDay = Shared.CheckNewDay,
            _LikesNo = Shared.Likes,
            _XPNo = Shared.XP,
            _CoinsNo = Shared.Coins,
            _CoinsInBoothNo = Shared.BoothCoins,
            _GemsNo = Shared.Gems,
        }));
        // Rooms need the manager, so they come after it; what they add directly to the root still
        // counts for FirstInView below.
        foreach (var room in GameContent.Rooms) room.AddToPark(park);

        // Of the street only the entrance is in view at first. Every other cell has its pictures painted before it comes near.
        scene.FirstInView = [.. root.Children.Except(park._CellsOnAwake.Skip(1).Select(column => column._Cell.Object))];
    }

    /// <summary>
    /// Sets up the camera object with its movement, its dark sheet and the signpost, and returns
    /// the component the manager steers by.
    /// </summary>
    static KroxyCameraPark Eye(SceneObject eye)
    {
        // Centred on x 0 and raised by EyeHeight, so that the path lies at the foot of the screen.
        eye.Transform.Position = new(0, Scenery.EyeHeight);
        // Made first because the camera component and its mover group must share this one
        // instance.
        var mover = eye.Add(new ObjectInOutTranslate { _Anim = Curve.EaseOut, _LocalCoordinateSystem = false });
        var view = eye.Add(new KroxyCameraPark
        {
            _Camera = eye.Add(new Camera { FillsWindow = true }),
            _Mover = mover,
            _MoverGroup = eye.Add(new ObjectInOutGroup { _TimeInOut = 0.35f, _InOutComponents = [mover] }),
            _Black = Shade(eye.Add("Shade")),
            _DelayTimeButtonGoPressed = 0.2f,
            _MoveTimeButtonGoPressed = 1.5f,
            _SfxWipe = "sfx/ui/wipe",
            _DragSpeed = 28,
            _SwipeMinTime = 0.22f,
            _SwipeLongTime = 0.55f,
            _LongSwipeMinSpeed = new() { Value = 4.5f },
            _LongSwipeMinDistance = new() { Value = 0.6f },
            _MoveTimeToGate = 0.7f,
            _MoveTimeCageEasyIn = 0.6f,
            _ZoomOutExtraOrthographicSize = 0.33f,
            _ZoomOutSpeed = 0.2f,
        });
        // Added after the camera component, which it refers to; as a child of the eye it travels
        // along with the view.
        eye.Add("Signpost").Add(new Signpost { _Eye = view }).Object.Sorting = new(SortingLayers.Shade);
        return view;
    }

    /// <summary>
    /// Makes a dark, see-through sheet that follows the camera, and returns the group that brings
    /// it in and out.
    /// </summary>
    static ObjectInOutGroup Shade(SceneObject shade)
    {
        shade.Sorting = new(SortingLayers.Shade);
        // Dividing the sprite's width by 64 makes the sheet 64 units wide whatever the sprite's
        // size: 32 pixels would give 0.5 pixels a unit.
        var sheet = shade.Add(new SpriteRenderer
        {
            Sprite = Sprite.White, Centered = true, PixelsPerUnit = Sprite.White.Size.X / 64,
            Color = Color.Rgb(0x12264a).WithAlpha(0.6f),
        });
        // The renderer component and the action are added to the object before the group that
        // holds them.
        return shade.Add(new ObjectInOutGroup
        {
            _InOutComponents = [shade.Add(new ObjectInOutRenderer { _Renderers = [sheet] })],
            _Actions = [shade.Add<ObjectInOutGroupAction_SetOut>()],
        });
    }
}
