/*
 * Builds the scene of the dressing room from three layers: a stage measured in pixels, a row
 * measured in world units in which the dinosaurs stand, and a screen with the controls. Build goes
 * in order of need: the manager from AddRow is passed to the arrows and the wardrobe, the
 * wardrobe's category bar to the price board, and the board to the back button. The templates
 * above it supply the dinosaur and the effects that the manager's figures play.
 */
namespace Kroxy.Content;

using static Kroxy.Engine.ParticleShape;

/// <summary>A little stage under spotlights in the dressing room, with arrows to its sides and the wardrobe below.</summary>
static class DinoHomeScene
{
    /// <summary>In pixels from the screen's upper edge; a unit of the world is a hundred.</summary>
    const float Feet = 806;

    static readonly Template Dressed = Effects.Effect("FXDressed", top =>
        Effects.Burst(top, Particles.Sparkles with { Speed = (1, 2.4f), Drag = 3 }, 12, Disc(0.4f)));

    static readonly Template Undressed = Effects.Effect("FXUndressed", top =>
        Effects.Burst(top, Particles.Puffs with { Size = (0.6f, 0.9f) }, 7, Disc(0.35f)));

    static readonly Template Bought = Effects.Effect("FXBought", top =>
    {
        Effects.Burst(top, Particles.Confetti, 50, Disc(0.3f));
        Effects.Burst(top.Add("Stars"), Particles.Stars, 14, Disc(0.3f));
    });

    /// <summary>
    /// Directions from 0 to 180 degrees are the upper half of the circle, so the dust rises from a
    /// flat strip as wide as the dinosaur's feet need and none goes into the floor.
    /// </summary>
    static readonly Template Landed = Effects.Effect("FXLanded", top =>
        Effects.Burst(top, Particles.Puffs with { Size = (0.9f, 1.4f), Direction = (0, 180) }, 10, Box(2.6f, 0.1f)));

    static readonly Template<DinoHomeItem_Dino> Dino = new("DinoHomeItem_Dino", item =>
    {
        var shadow = item.Add("Shadow").Add(new SpriteRenderer { Sprite = "effects;glow", Centered = true });
        // Dividing by the picture's own width makes the shadow 1.1 units wide whatever the
        // picture's size: at a width of 2 the scale is 0.55. The width is read before the new
        // scale is set, so it is still the unscaled one.
        shadow.Tinted(Palette.Night.WithAlpha(0.45f)).Transform.Scale = new Vector2(1.1f, 0.17f) / shadow.Bounds.Width;
        var sticker = item.AddDinoSticker();
        // Both scale curves have to end at 1, or the dinosaur would keep a wrong size after a
        // purchase or a change of clothes. The collider is the sticker's own, so touches follow
        // the figure.
        item.Add(new DinoHomeItem_Dino
        {
            _Sticker = sticker,
            _Collider = sticker._Collider,
            _Shadow = shadow.Transform,
            _Room = new(5.3f, 4.6f),
            _Youngest = 0.76f,
            _UseFlipOnSwipe = true,
            _SwitchTime = 0.4f,
            _Gravity = 22,
            _MaxSpeed = 14,
            _OnBuyScaleAxis = Curve.Through((0, 0), (0.45f, 1.35f), (0.75f, 0.92f), (1, 1)),
            _OnPutOnScale = Curve.Through((0, 1.3f), (0.6f, 0.94f), (1, 1)),
            _FxEpicDino = Effects.SpecialAura,
            _FxDressed = Dressed,
            _FxUndressed = Undressed,
            _FxBought = Bought,
            _FxLanded = Landed,
            _SfxLanded = "sfx/dinos/land",
        });
    });

    public static void Build(Scene scene)
    {
        // A hundred pixels make one unit, the same rate by which AddRow turns Feet into a world
        // position.
        scene.Add("Camera").Add(new Camera { ViewWidth = Screen.Width / 100f, FillsWindow = true });
        AddStage(Canvas.On(scene.Add("Stage"), new(SortingLayers.Scenery)));
        var home = AddRow(scene.Add("Home"));
        var screen = scene.AddScreen(Place.DinoLair);
        AddArrows(screen, home);
        var categories = DinoHomeWardrobeLook.Build(screen, home);
        var offer = DinoHomeWardrobeLook.AddPriceBoard(screen.Add("Offer").Fill(), categories);
        // Made before its button, as the button calls its handler, and after the price board,
        // which it refers to.
        var back = screen.Add(new DinoHomeButtonBack { _Offer = offer });
        back._Button = screen.AddPageBack(back.EvButtonPressed);
    }

    static void AddStage(SceneObject stage)
    {
        stage.AddSheet("Wall", Color.Rgb(0x4a68ac)).Object.Add<ShownBounds>();
        stage.Add("Room").Fill().Add(new Panorama { Sprite = "rooms;dressing" });
        // Counted downward from the upper edge, hence the minus: 806 + 12 puts the podium at -818,
        // slightly below the feet.
        stage.AddPicture("Podium", "rooms;podium").At(Anchor.Top, 0, -Feet - 12);
        stage.AddPicture("Spotlights", "booth;spotlights").Pin(Anchor.Top, 0, -78);
        var motes = Particles.Sparkles with { Size = (0.12f, 0.26f), Speed = (0.05f, 0.2f) };
        // Particles are measured in units but the stage in pixels. Scaled by 100, the box of 4 by
        // 5 covers 400 by 500 pixels.
        Effects.Stream(stage.Add("Motes").At(Anchor.Top, 0, -480).Scaled(100), motes, rate: 7, Box(4, 5));
        // The icons are those that DinoHomeContent.Register fills in, so the scene must not be
        // built before that has run.
        stage.AddSpares(Economy.All<DinosaurDecorationSO>().SelectMany(piece => new[] { piece._Sprite, piece._Icon }));
    }

    static DinoHomeManager AddRow(SceneObject row)
    {
        row.Sorting = new(SortingLayers.Zoo);
        row.Add(new SwipeInputManager { _TouchSwipeThreshold = new() { Value = 50 } });
        // Feet counts pixels downward from the top while the world counts units upward from the
        // middle, so the start position is the difference divided by 100. Were the middle at 640,
        // it would be (640 - 806) / 100 = -1.66.
        return row.Add(new DinoHomeManager
        {
            _DinoHomeDino = Dino,
            _Gameplay = Shared.Gameplay,
            _SelectedDinoID = Shared.DinoLairDinoGUID,
            _SelectedDinosID = Shared.DinoLairCageDinosGUID,
            _InitDinoPos = new(0, (Screen.Center.Y - Feet) / 100),
            _Fitting = row.Add(new DinoHomeFitting { _SfxOn = "sfx/games/dress_on", _SfxOff = "sfx/games/dress_off" }),
        });
    }

    static void AddArrows(SceneObject screen, DinoHomeManager home)
    {
        screen.Add(new DinoHomeDialogManager
        {
            _Manager = home,
            _ButtonPrevDino = Arrow("ButtonPrevious", "ui;arrow_left", side: -1, home.EvButtonPrevDinoPressed),
            _ButtonNextDino = Arrow("ButtonNext", "ui;arrow_right", side: 1, home.EvButtonNextDinoPressed),
        });

        // The side is -1 or 1 and mirrors both place and movement: the arrow rests 316 from the
        // middle and, when out, lies 130 farther outward. Both arrows start out and appear when
        // their group is brought in.
        ObjectInOutGroup Arrow(string name, Sprite picture, int side, Action pressed)
        {
            var arrow = screen.AddPictureButton(name, picture, pressed).Scaled(1.2f).At(Anchor.Top, 316 * side, -716);
            return arrow.Object.AddInOut().Slides(arrow.Object, 130 * side, 0).StartsOut();
        }
    }
}
