/*
 * Assembles the dig site's scene and wires its components to each other. Build adds layers from
 * back to front, so the order of its calls is also the order of drawing. It is an order of
 * dependence too: the manager comes first, the page and skin need it, AddPit makes the sand that
 * AddScratching works on, and the intro needs the digger made there. The helpers pass these pieces
 * on by writing them into fields of the manager, page and skin.
 */
namespace Kroxy.Content;

/// <summary>The dig site from back to front: the pit with its things and sand, the boxes above it, the tools below.</summary>
static class DigSiteScene
{
    public const float CellSize = 130;

    const int Columns = KroxyDigSiteManager.m_nNumCellsWidth, Rows = KroxyDigSiteManager.m_nNumCellsHeight;
    /// <summary>
    /// Distances on the canvas. A ground tile covers two cells each way, 2 * 130 = 260.
    /// </summary>
    const float PitLeft = 50, PitTop = 330, GroundTile = 260;

    /// <summary>
    /// The hand zigzags from side to side while it sinks from 170 to -180, the way a finger would
    /// rub the sand off.
    /// </summary>
    static readonly Template<KroxyTutorialArrow> ScratchingHand =
        TutorialPointers.Hand("HandMovingSand", [new(-210, 170), new(200, 110), new(-200, 0), new(200, -70), new(-180, -180)]);

    public static void Build(Scene scene)
    {
        scene.Add("Camera").Add(new Camera { FillsWindow = true });   // for the dust that is raised above the interface
        var screen = scene.AddCanvas("DigSite", SortingLayers.Screen);
        // The manager must sit on the screen before NewPage runs, because the page's skin is added
        // to the manager's object.
        var site = screen.Add(Economy.Fill(NewManager(screen)));
        var page = site._DigPage = screen.Add(NewPage(site));
        // After Economy.Fill, since it goes through the coin and candy lists that the economy has
        // set and gives them their looks.
        DigThings.Furnish(site);

        page._Skin._Surroundings = screen.Add("Surroundings").Fill().Add<Panorama>();
        var pit = screen.Add("Pit").Fill();
        AddPit(pit, site, page._Skin);
        page._Boxes = DigBoxes.AddRow(screen);
        // Added after the pit and the boxes, so what is put here is drawn over both.
        site._LPlus1Root = screen.Add("AboveSand").Fill();
        AddScratching(screen.Add("Dust").Fill(), site, page);
        DigTools.AddCharges(pit, site);
        DigTools.AddBar(screen, site, page);
        // Only now, because the intro copies site._Paluch, which AddScratching sets; any earlier
        // it would keep a null.
        page._Intro = AddIntro(screen.Add("Intro"), site);
        screen.AddSpares(DigEffects.Pictures);
    }

    /// <summary>
    /// Also adds a group and the pickaxe helper to the screen. They are added while the initialiser
    /// runs, so before the manager itself.
    /// </summary>
    static KroxyDigSiteManager NewManager(SceneObject screen) => new()
    {
        _XPNo = Shared.XP,
        _Gameplay = Shared.Gameplay,
        _PiggUnlocked = Shared.PiggyUnlocked,
        _SpecialEventCandiesEnabled = Shared.Christmas,
        _TutorialContrainer = Shared.Tutorials,
        _TutorialContrainer_Collectables = TutorialsContent.Finds,
        _Raycaster = screen.Add<Group>(),
        _Helper = screen.Add(new DigHelper { _KilofNo = DigSiteContent.Pickaxes }),
    };

    /// <summary>
    /// The skin made here is still empty; Build and AddPit fill in its surroundings, tiles, sand
    /// and frame.
    /// </summary>
    static KroxyDigSitePage NewPage(KroxyDigSiteManager site) => new()
    {
        _DigSiteManager = site,
        _Gameplay = Shared.Gameplay,
        _StonesNo = Shared.StonesNo,
        _Skin = site.Object.Add<DigSiteSkin>(),
        _SfxBoxFull = "sfx/digsite/box_full",
        _CollectedItemsSet = DigSiteContent.Haul,
        _TutorialIntro = Shared.Tutorials[KroxyTutorialSO.eTutorialID.Intro],
    };

    static void AddPit(SceneObject pit, KroxyDigSiteManager site, DigSiteSkin skin)
    {
        // The tiles overlap by a hair, so that no seam shows at any size of the window.
        var ground = Field(pit, "Ground").Add<Mask>().Object;
        // Nine tiles, three to a row. Tile 5 is column 2, row 1, so it starts at 518, 258 and is
        // 264 wide and high, which overlaps its neighbours by 4.
        skin._Colors = [.. Enumerable.Range(0, 9).Select(tile => ground.Add("Tile").Add<Image>()
            .Box(tile % 3 * GroundTile - 2, tile / 3 * GroundTile - 2, width: GroundTile + 4, height: GroundTile + 4))];

        // Added between the ground and the sand, so that the sand covers whatever lies in the
        // cells.
        var cells = Field(pit, "Cells");
        site._FixedCells = [.. XYOffset.Block(Columns, Rows).Select(slot =>
            cells.Add($"Cell{slot.x}_{slot.y}").Box(slot.x * CellSize, slot.y * CellSize, width: CellSize, height: CellSize))];

        // Manager and skin share this one sheet, and AddScratching passes the same one on as the
        // mask. A second sheet would part the sand that is seen from the sand that is dug.
        site._Piasek = skin._PiasekImage = Field(pit, "Sand")
            .Add(new SandSheet { _Rim = "dig;rim", _ShadowColor = Color.Rgb(0x3a2038).WithAlpha(0.26f) });
        skin._Frame = pit.AddSheet("Frame", Color.White);
    }

    /// <summary>
    /// Ground, cells and sand all get this same box, so a point in one is the same point in the
    /// others.
    /// </summary>
    static SceneObject Field(SceneObject pit, string name) =>
        pit.Add(name).Box(PitLeft, PitTop, width: Columns * CellSize, height: Rows * CellSize);

    static void AddScratching(SceneObject root, KroxyDigSiteManager site, KroxyDigSitePage page)
    {
        // These emitters do not play when shown; other code moves them and sends out particles.
        site._TouchFX = DigEffects.AddEmitter(root, "Sparks", DigEffects.Grains, radius: 0.1f);
        site._PiasekDigFX = DigEffects.AddEmitter(root, "Puffs", DigEffects.SandPuffs, radius: 0);
        page._PiasekManager = root.Add(new PiasekManager
        {
            _DigSite = site,
            _Mask = site._Piasek,
            _DigSfx = Loop(root, "Rasp", "sfx/digsite/scratch_loop_1"),
            _DigSfxBase = Loop(root, "Rub", "sfx/digsite/scratch_loop_2"),
            _DigSfxBaseTimerMax = 4,
            _DigSfxBaseTimerDec = 2.5f,
            _DigSfxTimerDec = 4,
            _DigSfxBasePitch = 1.05f,
            _DigSfxVolumeInc = 22,
            _DigSfxVolumeDec = 14,
        });
        // Takes the PiasekManager created just above, so the two must stay in this order.
        site._Paluch = root.Add(new PaluchMove
        {
            _Manager = page._PiasekManager,
            _DigSite = site,
            _Piasek = site._Piasek,
            _Partikle = DigEffects.AddEmitter(root, "Grains", DigEffects.Grains, radius: 0.4f),
            _ParticleSpeedMultiplier = 2,
        });
    }

    static AudioSource Loop(SceneObject root, string name, AudioClip clip)
    {
        // The loop starts at volume zero, so nothing is heard until PiasekManager turns it up
        // while digging.
        var source = Sounds.Source(root, name, clip);
        (source.Loop, source.Volume) = (true, 0);
        return source;
    }

    static DigSiteIntro AddIntro(SceneObject root, KroxyDigSiteManager site) => root.Add(new DigSiteIntro
    {
        _DigSite = site,
        _PiasekDigger = site._Paluch,
        _TutorialHandMovingSand = ScratchingHand,
        _TutorialMinDistanceMovingSand = 1,
        _LIDTutorialIntroMentorText = "ID_MENTOR_DIG_INTRO",
        _TutorialSubject = new(30, 440, 690, 780),   // the boxes and the sand below them
        _TutorialFinger = TutorialPointers.Finger,
    });
}
