/*
 * Makes the templates for dinosaurs in cages and tells which one a species uses. Register files
 * three of them, PathOf returns the matching path and ShowOf the cage's event; the last two both
 * rest on Spars, so figure and event agree. Walker and Swimmer add what sets land and water apart
 * to the common build in Body. The settings held in static fields are single objects shared by all
 * dinosaurs made here, so changing one while the game runs changes it for all of them.
 */
namespace Kroxy.Content;

/// <summary>The dinosaur in its cage, yet without a figure: plant eaters spar, hunters and swimmers roar at visitors.</summary>
public static class CageDinos
{
    static readonly DinoSizes Sizes = new()
    {
        _GirthByLevel = [1.1f, 1.3f, 1.54f, 1.8f, 2.1f, 2.5f], _Stage = 17, _MaxZoom = 1.45f, _MaxLength = 3.8f,
    };

    /// <summary>Shows on snow and sand, where white light would not.</summary>
    static readonly Color Amber = Color.Rgb(0xffc93c);

    static readonly DinoStateSettingsScared Scared = new();
    static readonly DinoStateNewDinoRunAround Arrival = new() { _DistanceFromDino = 1.5f, _AngleVelocity = 80 };
    /// <summary>
    /// One handler of each kind serves all cages, so nothing that belongs to a single cage may be
    /// kept in it.
    /// </summary>
    static readonly CageEventHandlerSO Sparring = new CageEventAttackDino(), Scaring = new CageEventRunScareHumansSO();

    // Slow enough for the eye to follow, and low enough for the feet to stay on the screen.
    static readonly DinoStateSettingsThrow Throw = new()
    {
        _Gravity = 42, _VelocityMultiplier = 600, _MaxVelocity = 17.5f, _DinoSpriteScaleMultiplier = new(0.88f, 1.22f),
        _MinDragDistToThrow = 10,   // a hand that is still drifting upward as it lets go means a merge, not a throw
        _SfxThrow = "sfx/dinos/throw", _SfxLand = "sfx/dinos/land",
    };

    static readonly DinoCommonSettingsSO Common = new()
    {
        _MinDistanceToMerge = 0.6f, _MinDistanceToMergeSelected = 0.8f, _MaxMergeGirth = 1.6f, _MinDistanceToDinoHome = 0.7f,
        _SfxMergingCancelled = "sfx/dinos/merge_cancelled", _SfxHealed = "sfx/dinos/heal",
        _HealParticlesTemplate = Effects.Healing,
    };

    public static void Register()
    {
        // Folder and name together form the path that PathOf returns, here "Dinos/Herbivore".
        // Change both places or neither.
        Resources.Register("Dinos", new Template<KroxyParkCageDino>("Herbivore", top =>
            Walker(top)._StateCageEventOnFocus = new DinoStateAttackDinoSO { _AnimSpeed = 3, _SizeModifier = 1.15f }));
        Resources.Register("Dinos", new Template<KroxyParkCageDino>("Carnivore", top =>
            Walker(top)._StateCageEventOnFocus = new DinoStateRunScareHumansSO { _FxCompleted = Effects.Dust }));
        Resources.Register("Dinos", new Template<KroxyParkCageDino>("Swimmer", Swimmer));
    }

    /// <summary>
    /// Water is asked about first, so a plant eater that lives underwater is a swimmer. On land,
    /// whatever is not a plant eater gets the carnivore's template.
    /// </summary>
    public static string PathOf(DinosaurSO kind) =>
        kind._LivesUnderwater ? "Dinos/Swimmer" : Spars(kind) ? "Dinos/Herbivore" : "Dinos/Carnivore";

    /// <summary>The show that goes with the species' template.</summary>
    public static CageEventHandlerSO ShowOf(DinosaurSO kind) => Spars(kind) ? Sparring : Scaring;

    /// <summary>
    /// A swimming plant eater gives false here, so ShowOf picks Scaring for it, which fits the
    /// scaring state that Swimmer sets.
    /// </summary>
    static bool Spars(DinosaurSO kind) => kind is { _LivesUnderwater: false, _DinoType: DinosaurSO.EDinoType.HERBIVOROUS };

    static KroxyParkCageDino Walker(SceneObject top)
    {
        // The shadow hangs on the top object and not under DinoRoot, so it doesn't follow when the
        // root alone is moved. It can be assigned only after Body, which creates the posture.
        var shadow = Cells.Layer(top, "Shadow", SortingLayers.Zoo, order: -1);
        var dino = Body(top, new KroxyParkCageDino(), Effects.Dust);
        dino._Posture._ShadowSprite = shadow.Add(new SpriteRenderer { Sprite = "habitats;shadow", Centered = true });
        return dino;
    }

    static void Swimmer(SceneObject top)
    {
        // Swimmers get no shadow; they float, and raise bubbles where walkers raise dust.
        var dino = Body(top, new KroxyParkCageDinoWater { _Offset = 5.2f }, Effects.Bubbles);
        dino._Posture._Floats = true;
        dino._Swimmer = top.Add(new WaterDino { _FxSplash = Effects.Splash, _SfxSplash = "sfx/dinos/put_down" });
        dino._StateCageEventOnFocus = new DinoStateRunScareHumansSO { _FxCompleted = Effects.Bubbles };
    }

    static T Body<T>(SceneObject top, T dino, Template<ParticleSystem> landing) where T : KroxyParkCageDino
    {
        top.Sorting = new(SortingLayers.Zoo, ByHeight: true);
        top.Add(dino);
        // Posture, shells and halo hang under this root and move with it. The egg sign and the
        // level badge stay on the top object, in layers of their own.
        var root = top.Add("DinoRoot");
        dino._MergeHint = MergeHint(top, root);
        dino._DinoRoot = root.Transform;
        dino._Animator = top.Add(new DinoAnimator { _FxRoar = Effects.Roar, _SfxJump = "sfx/dinos/jump" });
        dino._Posture = root.Add("Posture").Add(new DinoPosture
        {
            _Sizes = Sizes, _Order = root.Add<SortingGroup>(), _FxLanding = landing,
        });
        dino._EggSign = EggSign(top);
        dino._Shells = EggShells.Add(root.Add("Shells"));
        // The empty first entry shifts the list by one, so that index 1 holds half the first
        // girth, 1.1 / 2 = 0.55, and index 6 holds 2.5 / 2 = 1.25. The same level is found one
        // place earlier in _GirthByLevel.
        dino._BodyLevelSize = [default, .. Sizes._GirthByLevel.Select(girth => new Vector2(girth / 2, 0))];
        dino._Gameplay = Shared.Gameplay;
        (dino._CommonSettings, dino._StateThrow, dino._StateScared) = (Common, Throw, Scared);
        dino._StateNewDinoFromReconstruction = Arrival;
        (dino._StateWalkingVelocity, dino._StateWalkingMinDist, dino._StateWalkingMinDinoDistance) = (0.8f, 0.4f, 0.7f);
        (dino._SfxGrabbed, dino._SfxPutDown) = ("sfx/dinos/grab", "sfx/dinos/put_down");
        dino._EpicDinoParticlesTemplate = Effects.SpecialAura;
        return dino;
    }

    static SceneObject EggSign(SceneObject top)
    {
        var sign = Cells.Layer(top, "EggSign", SortingLayers.Overlay).Add<OwnersSign>().Object.Hidden();
        var bubble = sign.Add("Bubble").At(0, 0.42f);
        bubble.Add(new SpriteRenderer { Sprite = "ui;rosette_coral", Centered = true, PixelsPerUnit = 115 });
        bubble.Add(new Bob { Reach = new(0, 0.05f), Period = 1.1f });
        // Sits on the bubble, so the area that can be touched bobs along with the picture.
        bubble.Add(new CircleCollider { Radius = 0.4f });
        var egg = bubble.Add("Egg")
            .Add(new SpriteRenderer { Sprite = "eggs;spotted_icon", Centered = true, PixelsPerUnit = 135 });
        egg.Object.Add(new Sway { Degrees = 12, Period = 0.7f });
        return sign;
    }

    static DinoMergeHint MergeHint(SceneObject top, SceneObject root)
    {
        // Hidden twice over: inactive, and with a group whose alpha starts at 0. Both must change
        // before the glow is seen.
        var halo = root.Add("Halo", active: false);
        Sprite rays = "effects;rays";
        halo.Add(new SpriteRenderer { Sprite = "effects;glow", Centered = true, PixelsPerUnit = 60, Color = Amber });
        // A third of the picture's width as pixels per unit makes the rays 3 units wide at any
        // resolution: 300 pixels give 100 per unit.
        halo.Add(new SpriteRenderer { Sprite = rays, Centered = true, PixelsPerUnit = rays.Size.X / 3, Color = Amber });

        // In the overlay layer, so that dinosaurs standing in front don't cover the number.
        var badge = Cells.Layer(top, "LevelBadge", SortingLayers.Overlay).Hidden();
        badge.Add(new SpriteRenderer { Sprite = "habitats;level-badge", PixelsPerUnit = 120 });
        return top.Add(new DinoMergeHint
        {
            _Glow = halo.Add(new Group { Alpha = 0 }),
            _Badge = badge.Add<Group>(),
            _TwinColor = Palette.Gold,
            _Level = badge.AddWorldLabel("Number", Words.None, Styles.Body).At(0, 0.02f),
        });
    }
}
