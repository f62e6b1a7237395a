/*
 * Defines the drawing order of an island and the templates for what is found, planted or shown on
 * it. Furnish hands these to a view, its clouds and its finds, which keep them for use during the
 * dig. Put is the common step below most of them: it gives an object its sorting and a picture at
 * 64 pixels to the cell. Breeze, at the end, is added to standing things and decides by their
 * picture whether they sway.
 */
using static Kroxy.Content.Effects;

namespace Kroxy.Content;

/// <summary>What lies in an island's ground, stands on it and happens there. A unit is a cell.</summary>
static class IslandThings
{
    /// <summary>
    /// A picture 64 pixels wide fills one cell. The miniatures in IslandScenery place their things
    /// by the same number, so both views of an island agree.
    /// </summary>
    public const float PixelsPerCell = 64;

    /// <summary>
    /// Within the ground layer the numbers stack from below: land, holes, finds, clouds, spot. A
    /// find thus lies over its hole but stays hidden under a cloud. Standing things have a layer of
    /// their own, where their height on the screen decides.
    /// </summary>
    public static readonly Sorting Sea = new(SortingLayers.Sky), Land = new(SortingLayers.Ground, 0),
        Holes = new(SortingLayers.Ground, 1), Finds = new(SortingLayers.Ground, 2), Clouds = new(SortingLayers.Ground, 3),
        Spot = new(SortingLayers.Ground, 4), Standing = new(SortingLayers.Zoo, ByHeight: true);

    static readonly Sorting Passing = new(SortingLayers.Effects);

    /// <summary>Larger than its cell, but not so large that it hides the next one.</summary>
    static readonly Template<SpriteRenderer> Decoration = new("Decoration", root =>
    {
        // Replaces the 64 that Put has set, which draws the picture at 64/84, about three quarters
        // of its usual size.
        Put(root, "island;bushes", Standing).PixelsPerUnit = 84;
        // Breeze looks at the picture when it starts, so a decoration that has been given a palm
        // by then will sway, while bushes stay still.
        root.Add<Breeze>();
    });

    static readonly Template<SpriteRenderer> Flag = new("Flag", root => Put(root, "island;flag", Standing));

    /// <summary>A bone on its way into the chest.</summary>
    public static readonly Template<Image> Flying = new("FlyingBone", root => root.Add(new Image { KeepAspect = true }));

    static readonly Template<IslandBone> Bone = new("Bone", root =>
    {
        root.Sorting = Finds;
        // Inactive until the bone switches it on through _Glitter. The sound is set to play on
        // being shown, so sparkle and sound begin together.
        var glitter = root.Add("Glitter", active: false);
        glitter.Sorting = Passing;
        glitter.Add(new AudioSource { Clip = "sfx/digsite/reveal_1", Output = Sounds.Effects, PlayOnShown = true });
        Stream(glitter, Particles.Sparkles with { Colors = [Palette.Gold, Color.White] }, 7, ParticleShape.Box(1, 0.7f));
        root.Add(new IslandBone { _Glitter = glitter });
    });

    /// <summary>
    /// The treasure is made while the static fields of this class are set up, not when a coin
    /// appears, so Shared.Coins and the fee must be available by the first use of the class.
    /// </summary>
    static readonly Template<IslandTreasure> Coin = Treasure("Coin", new()
    {
        _Currency = Shared.Coins, _Fee = MultidigContent.Fee, _SfxCollected = "sfx/currency/coin_big", _Sprites = ["icons;coin"],
    });

    static readonly Template<IslandTreasure> Piggy = Treasure("Piggy", new()
    {
        _Currency = Shared.Piggy, _SfxCollected = "sfx/currency/piggy", _Sprites = Clips.Numbered("dig;piggy_", 3),
    });

    static readonly Template Crumbs = Effect("FXIslandCrumbs", top =>
    {
        var flying = DigEffects.Grains with { Size = (0.6f, 1.4f), Speed = (1.5f, 3.5f) };
        // The scale is set on the top object itself, so the grains below, being its child, shrink
        // to 0.7 as well.
        Burst(top.Scaled(0.7f), Particles.Puffs, 8, ParticleShape.Disc(0.3f));
        Burst(top.Add("Grains"), flying, 14, ParticleShape.Disc(0.3f));
    });

    static readonly Template Parting = Effect("FXIslandClouds", top =>
        Burst(top, Particles.Puffs with { Speed = (0.5f, 1.4f), Size = (0.7f, 1.3f) }, 5, ParticleShape.Disc(0.4f)));

    static readonly Template<MultiDigProgess> Digging = new("Digging", root =>
    {
        root.Sorting = Passing;
        // This object is the pivot of the blow. The picture sits 0.35 above it, so turning the
        // pivot swings the pickaxe in an arc instead of spinning it about its own middle.
        var pickaxe = root.Add("Pickaxe").At(0.35f, 0);
        Put(pickaxe.Add("Picture").At(0, 0.35f), "island;pickaxe").Centered = true;
        // Swings from -30 to 50 degrees in 0.13 seconds and is back at 0.3, over and over. The
        // sound is tied to the moment of 0.13, so both must change together.
        root.Plays(new Clip("Strike").Turn(pickaxe, (0, -30), (0.13f, 50), (0.3f, -30)).Looping()
            .At(0.13f, () => KroxySfxManager.PlayOnceSfx("sfx/digsite/pickaxe")));
        // The bar is built in screen units and scaled down to cells: 150 / 130 makes it about 1.15
        // cells wide.
        root.Add("Bar").At(0, -0.42f).Scaled(1 / 130f).AddThinBar("Progress", Hue.Yellow, out var fill, width: 150);
        root.Add(new MultiDigProgess { _ProgressBar = fill, _DigFinishFx = Crumbs, _SfxCompleted = "sfx/digsite/stone_break" });
    });

    /// <summary>Points for a while at where another player digs.</summary>
    static readonly Template Digger = new("Digger", root =>
    {
        root.Sorting = Passing;
        var marker = Put(root.Add("Marker"), "island;dig_marker").Object;
        // The marker overshoots to 1.15, rests at full size and is gone at 3 seconds, when the
        // object removes itself. Nobody else has to clean it up.
        root.Plays(new Clip("Dig").Scale(marker, (0, 0), (0.25f, 1.15f), (0.35f, 1), (2.8f, 1), (3, 0)).At(3, root.Destroy));
    });

    /// <summary>What shows only when somebody digs.</summary>
    public static IEnumerable<Sprite> Pictures =>
    [
        .. Clips.Numbered("island;heat_", 5), .. Clips.Numbered("dig;piggy_", 3), .. DigEffects.Grains.Sprites,
        "island;pickaxe", "island;dig_marker", "island;flag", "icons;coin",
    ];

    /// <summary>
    /// Expects a view whose spot, clouds and finds are already set, as IslandScene does before the
    /// call.
    /// </summary>
    public static void Furnish(IslandView view)
    {
        (view._DecoTemplate, view._FlagTemplate, view._DigFx, view._OpponentDigFx) = (Decoration, Flag, Digging, Digger);
        Put(view._Spot, "island;spot", Spot).Centered = true;
        (view._Clouds._Looks, view._Clouds._PixelsPerUnit) = (Clips.Numbered("island;cloud_", 3), PixelsPerCell);
        view._Clouds._Puff = Parting;
        (view._Finds._BoneTemplate, view._Finds._CoinTemplate, view._Finds._PiggyTemplate) = (Bone, Coin, Piggy);
        // The place in the array is the distance: entry 0 shows heat_5, right on a bone, and entry
        // 4 shows heat_1, the farthest.
        view._ProximityFX = [.. Enumerable.Range(0, 5).Select(Heat)];
    }

    /// <summary>Something that stands on its ground point; whatever is lower on the screen is in front.</summary>
    public static SceneObject Stand(SceneObject land, Sprite thing)
    {
        var standing = Put(land.Add("Thing"), thing, Standing).Object;
        // Needs the picture that Put has just added to the same object. The callers place the
        // thing after this returns, and Breeze reads the position only once it starts.
        standing.Add<Breeze>();
        return standing;
    }

    static SpriteRenderer Put(SceneObject root, Sprite picture, Sorting? sorting = null)
    {
        // Without a sorting the object gets none of its own, as with the pickaxe and the heat
        // sign, whose roots are sorted as Passing.
        root.Sorting = sorting;
        return root.Add(new SpriteRenderer { Sprite = picture, PixelsPerUnit = PixelsPerCell });
    }

    /// <summary>
    /// The component comes ready made from the caller and is captured by the builder, which
    /// completes it with its look. One instance serves one template, so the builder counts on
    /// running once.
    /// </summary>
    static Template<IslandTreasure> Treasure(string name, IslandTreasure treasure) => new(name, root =>
    {
        root.Sorting = Finds;
        var look = root.Add("Look").Scaled(0.62f);
        look.Add(new Pulse { Amount = 0.06f, Period = 1.3f });
        // Taking the first picture's width as the pixels of a unit makes any such picture exactly
        // one cell wide, or 0.62 after the scale above. _Sprites must therefore hold at least one
        // picture, and further ones share the scale of the first.
        treasure._Look = look.Add(new SpriteRenderer { PixelsPerUnit = treasure._Sprites[0].Size.X, Centered = true });
        root.Add(treasure);
    });

    /// <summary>From fire, right on a bone, to frost. It pops up, then stays in a corner for a while.</summary>
    static Template Heat(int distance) => new($"Heat{distance}", root =>
    {
        root.Sorting = Passing;
        var sign = Put(root.Add("Sign"), $"island;heat_{5 - distance}").Object;
        // Pops up to 1.35 and settles at 1.1 until 1.1 seconds, then shrinks to 0.52 while it
        // moves to the lower right by 1.4. It rests there until 9, and at 9.4 it has vanished and
        // the root is destroyed. The end of the scaling and the destroying share that time.
        root.Plays(new Clip("Heat")
            .Scale(sign, (0, 0), (0.2f, 1.35f), (0.35f, 1.1f), (1.1f, 1.1f), (1.4f, 0.52f), (9, 0.52f), (9.4f, 0))
            .Move(sign, (1.1f, 0, 0), (1.4f, 0.3f, -0.28f))
            .At(0, () => KroxySfxManager.PlayOnceSfx("sfx/digsite/radar_ping"))
            .At(9.4f, root.Destroy));
    });
}

/// <summary>Sways its object if that is a palm.</summary>
sealed class Breeze : Component
{
    static readonly Sprite[] Palms = ["island;palm_tall", "island;grove"];

    protected override void OnStarted()
    {
        // The period depends on the place, so that palms do not sway in step: x = 0.2 gives 3.6
        // seconds, and x = 7.9 gives 3.4 + 1.1 = 4.5. The remainder keeps it from 3.4 to below
        // 5.1.
        if (Palms.Contains(Object.Get<SpriteRenderer>()!.Sprite))
            Object.Add(new Sway { Degrees = 1.6f, Period = 3.4f + MathF.Abs(Transform.LocalPosition.X) % 1.7f });
    }
}
