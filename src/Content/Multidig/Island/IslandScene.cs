/*
 * Puts together the scene of an island: the land with its sea, holes, clouds and finds, a camera,
 * and the page with the controls. Build makes the view first, since the camera and the page hang
 * on it, and gives it the dig from the caller before the page is added. Everything under the land
 * is measured in cells, everything under the page in screen units. The pictures and effects
 * themselves come from IslandThings and the scenery from IslandScenery.
 */
namespace Kroxy.Content;

/// <summary>An island from the sea up, and the controls of a dig on it, whoever decides on the digs.</summary>
public static class IslandScene
{
    /// <summary>
    /// A sea tile is 12 cells wide. Floor is the height on which the chest stands; the plank lies 8
    /// lower at 96 and the exit 10 higher at 114, so moving Floor moves all three.
    /// </summary>
    const float SeaTile = 12, Floor = 104, HeadRoom = 236, FootRoom = 176;

    /// <summary>The sea's lower left corner, in cells of the island, and how many tiles it has: enough for the broadest window.</summary>
    static readonly Vector2 SeaCorner = new(-48, -16);
    /// <summary>
    /// Nine by four tiles of 12 cells make 108 by 48 cells, so from its corner at (-48, -16) the
    /// sea reaches to (60, 32). A change to SeaTile, SeaCorner or SeaTiles needs a look at the
    /// other two.
    /// </summary>
    static readonly GridPoint SeaTiles = new(9, 4);

    /// <summary>Returns the page. The dig lives in the same scene and adds to the page what only its kind has.</summary>
    public static IslandPage Build(Scene scene, Place place, IIslandDig dig)
    {
        // This one scale turns cells into world units, so that all children of the land can be
        // placed in cells.
        var view = AddIsland(scene.Add("Island").Scaled(IslandView.CellSize));
        var eye = scene.Add("Camera");
        view._Camera = eye.Add(new IslandCamera
        {
            _Camera = eye.Add(new Camera { FillsWindow = true }), _HeadRoom = HeadRoom, _FootRoom = FootRoom,
        });
        view.Dig = dig;

        var page = AddPage(scene.AddScreen(place), view);
        page.Object.AddSpares(IslandThings.Pictures);
        return page;
    }

    static IslandView AddIsland(SceneObject land)
    {
        AddSea(land.Add("Sea"));
        var scenery = land.Add("Scenery");
        // The scenery waits as a function in _Landscape, because no island is known yet. When
        // called with one, it fills the scenery object and returns the bounds of the land in
        // cells.
        var view = land.Add(new IslandView
        {
            _Reach = land.Add<BoxCollider>(),
            _Ground = AddGround(land.Add("Holes")),
            _Clouds = AddClouds(land.Add("Clouds")),
            _Landscape = island => IslandScenery.Build(scenery, island),
            _Spot = land.Add("Spot").Hidden(),
            _Finds = land.Add("Finds").Add(new IslandFinds { _SfxBone = "sfx/digsite/bone_pick" }),
            _Things = land.Add("Things"),
            _Colors = Shared.Colors,
            _KilofNo = MultidigContent.IslandPickaxes,
        });
        // Has to follow the initializer above: it writes into the spot, the clouds and the finds
        // that were just given to the view.
        IslandThings.Furnish(view);
        return view;
    }

    static IslandGround AddGround(SceneObject land)
    {
        land.Sorting = IslandThings.Holes;
        // Cells are centred on whole numbers, so the first one spans -0.5 to 0.5 and the tiles
        // start at -0.5. With tiles of half a cell, two by two of them cover one cell.
        return land.Add(new IslandGround
        {
            _Holes = land.Add(new TileLayer { TileSize = 0.5f, Origin = new(-0.5f), TilesPerPicture = 2 }),
        });
    }

    static IslandClouds AddClouds(SceneObject sky)
    {
        sky.Sorting = IslandThings.Clouds;
        sky.Add(new Bob { Reach = new(0.05f, 0.02f), Period = 8 });
        return sky.Add<IslandClouds>();
    }

    static void AddSea(SceneObject sea)
    {
        sea.Sorting = IslandThings.Sea;
        sea.Add(new TileLayer { TileSize = SeaTile, Origin = SeaCorner })
            .Cover(default, SeaTiles, "island;water");
        // Moves the object that holds the tiles, so the whole sea drifts as one piece.
        sea.Add(new Bob { Reach = new(0.12f, 0.05f), Period = 7 });
    }

    static IslandPage AddPage(SceneObject screen, IslandView view)
    {
        // The page has to exist before its controls: they write their texts and bars into its
        // fields, and the buttons call its methods.
        var page = screen.Add(new IslandPage
        {
            _View = view,
            _Fee = MultidigContent.Fee,
            _KilofNo = MultidigContent.IslandPickaxes,
            _CollectedItemsSet = DigSiteContent.Haul,
            _CollectedItemFactory = IslandThings.Flying,
            _SfxMorePickaxe = "sfx/ui/purchase",
        });
        // Timer, heat scale and bone bar hang on this inner object; plank, chest and exit hang on
        // the screen itself.
        var edges = screen.Add("Edges").Fill().Add<ShownBounds>().Object;
        edges.AddTimer("Timer", out page._TimerText, width: 260)
            .At(Anchor.TopLeft, 152, -204);   // below the piggy bank, which drops in when it gets a gem
        AddHeatScale(edges).At(Anchor.TopLeft, 182, -260);
        var bones = edges.AddBar("Bones", Hue.Green, out page._ProgressBar, width: 330).At(Anchor.TopRight, -190, -150);
        bones.AddIcon("Icon", "icons;bone", 70).At(Anchor.Left, 10, 2);
        page._BonesNoText = bones.AddLabel("Value", Words.None, Styles.Outlined).Fill(50, 10, 24, 14);

        var plank = AddPlank(screen).At(Anchor.BottomLeft, 384, Floor - 8);
        // The place in _Tools matches the place on the plank: the first entry is "Pickaxe1" at the
        // upper left.
        page._Tools = [.. Enumerable.Range(0, IIslandDig.PickaxesInSet).Select(place => AddPickaxe(plank, place))];
        // The offer and the dug-up note are added after the pickaxes, which makes them later
        // children of the plank that can cover the icons.
        AddOffer(plank, page);
        page._DugUpNote = AddBoard(plank, "DugUp", out var note);
        note.AddLabel("Message", "ID_ISLAND_DUG_UP", Styles.Outlined with { Size = 30 }).Fill(30, 20, 30, 24);
        page._ItemBox = DigTools.AddChest(screen.Add("ItemBox").At(Anchor.BottomLeft, 88, Floor));
        // The count hangs on the chest, so it goes wherever the chest goes.
        page._CollectedBonesNoRoot = page._ItemBox.Object.AddCountPlate(out page._CollectedBonesNoText);
        page._CollectedBonesNoRoot.At(Anchor.Center, 40, -40);
        var exit = screen.AddPictureButton("ButtonExit", "dig;exit", page.OnExitButton).At(Anchor.BottomLeft, 678, Floor + 10);
        exit.OnEscape().Says("ID_ARENA_TO_PARK");
        // Starts switched off; the page holds it in _ExitCall to make the exit throb when wanted.
        page._ExitCall = exit.Object.Add(new Pulse { Amount = 0.05f, Period = 0.9f, Enabled = false });
        return page;
    }

    /// <summary>The signs that a blow may give, from far to near, and what lies below the hottest.</summary>
    static SceneObject AddHeatScale(SceneObject screen)
    {
        // Has to agree with the five heat effects in IslandThings, whose pictures carry the same
        // numbers.
        const int NumSigns = 5;
        var scale = screen.AddPicture("Heat", "ui;plate").Sized(320, 54).Object;
        // Signs stand 50 apart: the first at (1 - 3.5) * 50 = -125, the fifth at 75. The bone at
        // 124 carries on the row just beyond the hottest sign.
        for (int sign = 1; sign <= NumSigns; sign++)
            scale.AddIcon($"Sign{sign}", $"island;heat_{sign}", 74).At((sign - 3.5f) * 50, 2);
        scale.AddIcon("Bone", "icons;bone", 42).At(124, 2);
        return scale;
    }

    static SceneObject AddPlank(SceneObject parent) => parent.AddPicture("Plank", "dig;toolplank").Sized(436, 130).Object;

    /// <summary>In two rows; a spent one leaves its shadow.</summary>
    static ObjectInOutGroup AddPickaxe(SceneObject plank, int place)
    {
        // Five to a row, 72 apart. Place 0 is at (-144, 30), place 4 at (144, 30) and place 7 at
        // (0, -24). There are just two rows, so a place of 10 would land on that of 5.
        var spot = plank.Add($"Pickaxe{place + 1}").At((place % 5 - 2) * 72, place < 5 ? 30 : -24);
        spot.AddIcon("Spent", "island;pickaxe_used", 54).Tinted(Color.White.WithAlpha(0.45f));
        // Only this icon grows and shrinks with the returned group. The pale picture added before
        // it stays put and comes into view once the icon is gone.
        var icon = spot.AddIcon("Icon", "island;pickaxe", 54).Object;
        return icon.AddInOut(0.3f).Grows(icon).StartsOut();
    }

    /// <summary>Another plank that comes over the spent pickaxes.</summary>
    static ObjectInOutGroup AddBoard(SceneObject plank, string name, out SceneObject board)
    {
        // The group sits on the root and not on the board, so whatever the caller adds to the
        // board comes and goes with it. It starts out of sight.
        var root = plank.Add(name);
        board = AddPlank(root);
        return root.AddInOut(0.3f).Grows(root).StartsOut();
    }

    /// <summary>A new set of pickaxes.</summary>
    static void AddOffer(SceneObject plank, IslandPage page)
    {
        // What the page gets here is the whole board, to bring in or take away; the button to
        // press is made below. The amount on the label is the same constant that sets how many
        // pickaxes the plank holds.
        page._BuyMoreToolsButton = AddBoard(plank, "BuyTools", out var board);
        board.AddLabel("Amount", Words.Plain($"+{IIslandDig.PickaxesInSet}"), Styles.Outlined with { Size = 34 }).At(-166, 6).Sized(76, 50);
        board.AddIcon("Pickaxe", "island;pickaxe", 72).At(-96, 8);
        var button = board.AddPriceButton("ButtonBuyTools", "icons;coin", page.OnBuyMoreToolsButton, width: 244).At(72, 4);
        button.Object.Add(new Pulse { Amount = 0.03f, Period = 1.4f });
        page._ToolsPrice = button.Priced();
    }
}
