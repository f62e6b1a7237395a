/*
 * Holds the particle looks that other mine effects are mixed from, and the templates for digging,
 * a burning fuse and the radar's mark. Sparks and Crumbs are built once and shared; users change
 * them through copies made by "with", which leave the shared look as it was. Digging and Fizzing
 * both get their MineDigging and its progress bar from AddBar, and only Digging adds a shovel.
 */
using static Kroxy.Engine.ParticleShape;

namespace Kroxy.Content;

/// <summary>The effects that stay with one cell or thing of a mine, and what they are mixed from.</summary>
static class MineGroundEffects
{
    /// <summary>
    /// Must stay above Prising: static fields are set from top to bottom, and Prising passes this
    /// colour on as soon as it is set.
    /// </summary>
    static readonly Color Stone = Color.Rgb(0xcfc6d2);
    public static readonly Spread AnyTurn = (0, 360);

    /// <summary>The work on a rock or a container.</summary>
    public static readonly Template<MineDigging> Prising = Digging(Stone);

    public static readonly Template<MineDigging> Fizzing = new("Fizzing", root =>
    {
        root.Add(MineThings.Sound("sfx/digsite/dynamite_fuse_loop", volume: 0.7f, loop: true)).PlayOnShown = true;
        AddBar(root, Hue.Red, height: 0.34f);
    });

    /// <summary>Marks a cell that hides a bone, until the cell is dug.</summary>
    public static readonly Template Ping = new("Ping", root =>
    {
        root.Sorting = MineOrder.Effects;
        // Two rings go out at each of the five times, 0.6 seconds apart; the last start at 2.4 and
        // are gone by 3.3.
        Effects.Burst(root, Rings with { Size = 0.6f, Life = 0.9f }, 2, times: [0, 0.6f, 1.2f, 1.8f, 2.4f]);
        var mark = root.Add("Mark");
        mark.Add(new SpriteRenderer { Sprite = "dig;radar_mark", Centered = true, PixelsPerUnit = 170 });
        var appear = new Clip("Appear").Scale(mark, (0, 0), (0.3f, 1)).Eased(Curve.Overshoot);
        root.Plays(appear);
        root.Add(MineThings.Sound("sfx/digsite/radar_ping", volume: 0.6f)).PlayOnShown = true;
    });

    public static ParticleLook Sparks => field ??= new()
    {
        Sprites = ["effects;sparkle", "dig;grain"], Colors = [Palette.Gold, Color.Rgb(0xff9a3c), Color.White],
        Life = (0.15f, 0.35f), Speed = (0.8f, 2.4f), Gravity = 3, Size = (0.3f, 0.6f),
        SizeOverLife = Curve.Through((0, 1), (1, 0.2f)),
    };

    public static ParticleLook Trickle => Crumbs with
    {
        Colors = [Color.Rgb(0xfff0d8), Color.Rgb(0xd8c0a4)],
        Speed = (0.1f, 0.5f),
        Direction = -90,
        Gravity = 5,
        Size = (0.3f, 0.6f),
    };

    public static ParticleLook Crumbs => field ??= new()
    {
        Sprites = ["dig;grain"], Colors = [Color.White, new(0.8f, 0.77f, 0.76f), new(0.62f, 0.58f, 0.6f)],
        Life = (0.35f, 0.6f), Speed = (1.5f, 3.4f), Direction = (30, 150), Gravity = 13, Size = (0.5f, 1.2f), Rotation = AnyTurn,
    };

    public static ParticleLook Rings => Particles.Wave with { Sprites = ["dig;ping"] };

    /// <summary>A shovel at work, throwing up crumbs of this colour. An avatar brings a tool of its own.</summary>
    public static Template<MineDigging> Digging(Color dust) => new("Digging", root =>
    {
        var work = AddBar(root, Hue.Yellow, height: -0.36f);
        // Crumbs fly at 0.12 seconds, the moment the Thrust clip below brings the shovel to its
        // lowest point. Both run on unscaled time, so change the two timings together.
        var crumbs = Effects.Burst(root.Add("Crumbs").At(-0.05f, -0.05f), Crumbs, 7, Disc(0.15f), times: [0.12f]);
        (crumbs.StartColor, crumbs.Loop, crumbs.Duration, crumbs.UnscaledTime) = (dust, true, 0.29f, true);

        // Starts hidden and is handed to the MineDigging as _ByShovel. Its clip and sound sit on
        // this object, so they keep still while it is hidden, and the bar and crumbs go on without
        // it.
        var shovel = work._ByShovel = root.Add("Shovel", active: false);
        shovel.Add(new SpriteRenderer { Sprite = "mine;shovel", PixelsPerUnit = 105 });
        shovel.Plays(new Clip("Thrust").Looping()
            .Move(shovel, (0, 0.38f, 0.52f), (0.12f, 0.18f, 0.22f), (0.2f, 0.22f, 0.24f), (0.3f, 0.38f, 0.52f))
            .Turn(shovel, (0, 6), (0.12f, 6), (0.22f, -22), (0.3f, 6)), unscaledTime: true);
        shovel.Add(MineThings.Sound("sfx/mine/shovel")).PlayOnShown = true;
    });

    /// <summary>
    /// The bar is 170 wide before scaling, and 170 × 0.0052 is about 0.88, a little under one unit.
    /// </summary>
    static MineDigging AddBar(SceneObject root, Hue hue, float height)
    {
        root.Sorting = MineOrder.Effects;
        root.AddThinBar("Bar", hue, out var fill, width: 170).At(0, height).Scaled(0.0052f);
        return root.Add(new MineDigging { _Bar = fill });
    }
}
