/*
 * Assembles the parts that mines share and wires them into the given MineDig. Build first fills
 * the dig's defaults, then makes the world (tiles, grid, scenery, car) and the canvas (plank,
 * offer, crate), and last the finds and sounds, which need the crate. The record it returns gives
 * a game the pieces it may move.
 */
namespace Kroxy.Content;

/// <summary>
/// What every mine has: the ground with its finds, the land above with the car, and on a canvas the crate and the plank.
/// A game adds its camera and its digger, and moves these pieces where it wants them.
/// </summary>
sealed record MineScene(
    SceneObject Screen, MineCrate Crate, SceneObject Plank, SceneObject Counts, SceneObject BuyButton, MineCar Car)
{
    /// <summary>What the plank takes of the screen's height.</summary>
    public const float PlankRoom = 128;

    public static MineRefill Fuel => new("ID_MINE_REFILL_TITLE", "ID_MINE_REFILL_TEXT", "mine;fuel_can");

    /// <summary>The dig lies on an object at the world's origin.</summary>
    public static MineScene Build(Scene scene, MineDig dig)
    {
        var (world, screen) = (dig.Object, scene.AddCanvas("MineControls", SortingLayers.Screen));
        dig._Gameplay = Shared.Gameplay;
        // Keeps a refill that the game has set before. It must come before AddBuyButton, which
        // reads its picture.
        dig._Refill ??= Fuel;
        dig._GroundOfTheme ??= theme => MineGrounds.Of(theme);
        dig._Tiles = world.AddMineTiles(shadow: MineOrder.Shadows, ground: MineOrder.Walls);
        dig._Grid = MineGrounds.AddGrid(world);
        // The car and the surroundings hang on this surface, so they move along when the scenery
        // sets it to the height of the chosen stage.
        var surface = MineScenery.AddTo(world);
        MineSurroundings.AddTo(surface);
        world.Add(new WeightlessLesson { _LIDMentor = "ID_MENTOR_MINE_WEIGHTLESS" });
        var car = MineCarLook.Build(surface.Add("Car").At(-0.6f, 0).Scaled(0.95f));

        // Half of PlankRoom puts the centre 64 above the lower edge, in the middle of the strip
        // kept for the plank.
        dig._Plank = AddPlank(screen.Add("Plank").At(Anchor.Bottom, 0, PlankRoom / 2));
        var buy = AddBuyButton(screen.Add("BuyMore").At(Anchor.Bottom, 0, PlankRoom / 2 + 4), dig);
        var crate = MineCrateLook.Build(screen.Add("Crate").At(Anchor.TopRight, -110, -270), dig);
        // Finds fly to the crate, so it has to exist by now.
        dig._Finds = MineFindLooks.AddTo(world, crate);
        AddSounds(world.Add("Sounds"), dig._Grid, crate);
        // Children[0] is the board because AddPlank adds it first; anything added to the root
        // before it would be returned as the plank instead.
        return new(screen, crate, dig._Plank.Object.Children[0], dig._Plank._IntroScaleIn.Object, buy, car);
    }

    static MinePlank AddPlank(SceneObject root)
    {
        var board = root.AddPanel("Board", "mine;earth_plank").Sized(744, 120);
        // Takes the "plank" picture of the theme in place of the earth one, which it starts with.
        board.Add(new MineThemed { _Show = sprite => board.Get<Image>()!.Sprite = sprite, _Looks = ["plank"] });
        var counts = board.Add("Counts").Fill();
        var plank = root.Add(new MinePlank
        {
            _IntroScaleIn = counts.AddInOut().Fades().Pops(counts).StartsOut(),
            _SfxNumItemsShowed = "sfx/ui/toggle",
        });
        // Set after the plank is made, as the clip calls its methods. The board starts 148 below
        // its place, which hides it: its upper edge, normally at 124, is then at -24. It
        // overshoots by 10 at 0.25 s, when the counts are called for, and reports its arrival as
        // it settles at 0.4 s.
        plank._Entrance = root.Add(new ClipPlayer().Add(new Clip("Enter")
            .Move(board, (0, 0, -PlankRoom - 20), (0.25f, 0, 10), (0.4f, 0, 0))
            .At(0.25f, plank.EvShowNumItems).At(0.4f, plank.EvEnterAnimCompleted)));
        return plank;
    }

    static SceneObject AddBuyButton(SceneObject root, MineDig dig)
    {
        // Only this child grows and shrinks; the root keeps its scale and carries the component,
        // and a game can move it freely.
        var shown = root.Add("Offer");
        var offer = root.Add(new MineButtonBuyMore { _Dig = dig, _InOut = shown.AddInOut().Grows(shown).StartsOut() });
        var button = shown.AddButton("ButtonBuyMore", Hue.Green, Words.None, offer.EvButtonPressed, width: 260)
            .WithIcon(dig._Refill.Picture);
        // Pulses the button itself, not "Offer", whose scale belongs to the transition.
        button.Object.Add(new Pulse { Amount = 0.03f, Period = 1.4f });
        // The label is made without words; the component keeps it to write the amount.
        offer._Amount = button.Label;
        return root;
    }

    /// <summary>
    /// The two sounds about tools have sources of their own under this root, while the others are
    /// handed over as plain clips. Landings are chosen by what falls and by what it falls on: a
    /// rock plays stone_hit_1 on rock, but rock_land on sand.
    /// </summary>
    static void AddSounds(SceneObject root, MineGrid grid, MineCrate crate) => root.Add(new MineSfx
    {
        _Grid = grid,
        _Crate = crate,
        _SfxBoneGrabbed = "sfx/digsite/bone_pick",
        _SfxItemGrabbed = "sfx/dinos/grab",
        _SfxBoneCollect = "sfx/digsite/bone_place",
        _SfxItemCollect = "sfx/digsite/find_item",
        _SfxItemSlide = "sfx/mine/rock_slide",
        _SfxRockDestroyedHitBottom = "sfx/mine/rock_crush",
        _SfxGasCreated = "sfx/mine/gas_hiss_loop",
        _SfxMoreTools = Sounds.Source(root, "MoreTools", "sfx/ui/upgrade"),
        _SfxNoMoreTools = Sounds.Source(root, "NoMoreTools", "sfx/mine/tools_empty"),
        _Landings =
        [
            new(MineItem.EType.ROCK, OnRock: "sfx/digsite/stone_hit_1", OnSand: "sfx/mine/rock_land"),
            new(MineItem.EType.DYNAMITE, OnRock: "sfx/digsite/stone_hit_2", OnSand: "sfx/dinos/put_down"),
            new(MineItem.EType.CONTAINER, OnRock: "sfx/digsite/stone_hit_3", OnSand: "sfx/park/construction_drop"),
        ],
    });
}
