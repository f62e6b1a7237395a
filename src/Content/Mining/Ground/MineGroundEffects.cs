using static Kroxy.Engine.ParticleShape;

namespace Kroxy.Content;

/// <summary>The dust, sparks and fire of a mine.</summary>
static class MineGroundEffects
{
    static readonly Color Stone = Color.Rgb(0xcfc6d2);
    static readonly Spread AnyTurn = (0, 360);

    /// <summary>The work on a rock or a container.</summary>
    public static readonly Template<MineDigging> Prising = Digging(Stone);

    public static readonly Template<MineDigging> Fizzing = new("Fizzing", root =>
    {
        root.Add(MineThings.Sound("sfx/digsite/dynamite_fuse_loop", 0.7f, loop: true)).PlayOnShown = true;
        AddBar(root, Hue.Red, height: 0.34f);
    });

    /// <summary>Marks a cell that hides a bone, until the cell is dug.</summary>
    public static readonly Template Ping = new("Ping", root =>
    {
        root.Sorting = MineOrder.Effects;
        Effects.Burst(root, Rings with { Size = 0.6f, Life = 0.9f }, 2, times: [0, 0.6f, 1.2f, 1.8f, 2.4f]);
        var mark = root.Add("Mark");
        mark.Add(new SpriteRenderer { Sprite = "dig;radar_mark", Centered = true, PixelsPerUnit = 170 });
        var appear = new Clip("Appear").Scale(mark, (0, 0), (0.3f, 1)).Eased(Curve.Overshoot);
        root.Add(new ClipPlayer { PlayOnShow = true }.Add(appear));
        root.Add(MineThings.Sound("sfx/digsite/radar_ping", 0.6f)).PlayOnShown = true;
    });

    public static ParticleLook Sparks => field ??= new()
    {
        Sprites = ["effects;sparkle", "dig;grain"], Colors = [Color.Rgb(0xffd75c), Color.Rgb(0xff9a3c), Color.White],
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

    static ParticleLook Crumbs => field ??= new()
    {
        Sprites = ["dig;grain"], Colors = [Color.White, new(0.8f, 0.77f, 0.76f), new(0.62f, 0.58f, 0.6f)],
        Life = (0.35f, 0.6f), Speed = (1.5f, 3.4f), Direction = (30, 150), Gravity = 13, Size = (0.5f, 1.2f), Rotation = AnyTurn,
    };

    static ParticleLook Clouds => Particles.Puffs with
    {
        Size = (0.6f, 0.95f),
        AlphaOverLife = Curve.Through((0.3f, 0.9f), (1, 0)),
    };

    static ParticleLook Kicked => Clouds with { Direction = (-10, 190), Speed = (0.8f, 1.8f), Size = (0.4f, 0.7f) };
    static ParticleLook Rings => Particles.Wave with { Sprites = ["dig;ping"] };

    static ParticleLook Splinters => Crumbs with
    {
        Sprites = Frames("dig;splinter", 6),
        Colors = [Color.White],
        Size = (0.4f, 0.8f),
        Spin = (-500, 500),
    };

    /// <summary>A shovel at work, throwing up crumbs of this colour. An avatar brings a tool of its own.</summary>
    public static Template<MineDigging> Digging(Color dust) => new("Digging", root =>
    {
        var work = AddBar(root, Hue.Yellow, height: -0.36f);
        var crumbs = Effects.Burst(root.Add("Crumbs").At(-0.05f, -0.05f), Crumbs, 7, Disc(0.15f), times: [0.12f]);
        (crumbs.StartColor, crumbs.Loop, crumbs.Duration, crumbs.UnscaledTime) = (dust, true, 0.29f, true);

        var shovel = work._ByShovel = root.Add("Shovel", active: false);
        shovel.Add(new SpriteRenderer { Sprite = "mine;shovel", PixelsPerUnit = 105 });
        shovel.Add(new ClipPlayer { PlayOnShow = true, UnscaledTime = true }.Add(new Clip("Thrust").Looping()
            .Move(shovel, (0, 0.38f, 0.52f), (0.12f, 0.18f, 0.22f), (0.2f, 0.22f, 0.24f), (0.3f, 0.38f, 0.52f))
            .Turn(shovel, (0, 6), (0.12f, 6), (0.22f, -22), (0.3f, 6))));
        shovel.Add(MineThings.Sound("sfx/mine/shovel")).PlayOnShown = true;
    });

    public static MineBursts AddBursts(SceneObject root)
    {
        root.Sorting = MineOrder.Effects;
        var fire = new ParticleLook
        {
            Sprites = Frames("dig;explosion_", 5), Frames = true, Life = (0.4f, 0.55f), Size = (0.36f, 0.44f), Rotation = AnyTurn,
        };
        var corner = Disc(0) with { Position = new(-0.5f, 0.5f) };
        var pressed = Spray(new() { Sprites = ["mine;trigger_pressed"], Life = 0.5f }, 1, corner);
        pressed.Emitter.Object.Sorting = MineOrder.Water;   // the rock comes down in front of it
        var splash = new ParticleLook { Sprites = ["effects;splash"], Life = 0.4f, Size = 0.75f, SizeOverLife = Curve.Overshoot };
        return new()
        {
            _DugOut = Burst(Dust(Clouds, 5, Disc(0.35f)), Dust(Crumbs, 14, Box(0.8f, 0.8f))),
            _Cracked = Burst(Dust(Crumbs with { Speed = (1, 2.4f) }, 9, Box(0.8f, 0.3f) with { Position = new(0, 0.3f) })),
            _HitSand = Burst(Dust(Kicked, 6, Box(0.8f, 0))),
            _HitRock = Burst(Spray(Kicked, 3, Box(0.5f, 0)), Spray(Splinters, 4), Spray(Sparks, 6)),
            _Crushed = [.. Enumerable.Range(1, 3).Select(look => Burst(
                Spray(new() { Sprites = MineThings.RockStages(look)[1..], Frames = true, Life = 0.36f }, 1),
                Spray(Clouds with { Speed = (1.2f, 2.2f) }, 4, Ring(0.35f)),
                Spray(Splinters with { Speed = (2, 4.5f) }, 9, Disc(0.3f))))],
            _Splash = Burst(Spray(splash, 1), Spray(Particles.Drops with { Size = (0.3f, 0.55f) }, 7, Box(0.5f, 0))),
            _ContainerOpened = Heard("sfx/digsite/stone_break", Burst(
                Spray(Splinters with { Colors = [Color.Rgb(0x6fd0c4)], Speed = (2.5f, 5), Size = (0.7f, 1.1f) }, 10, Disc(0.35f)),
                Spray(Clouds with { Colors = [Color.Rgb(0xc6e87a)] }, 5, Disc(0.3f)))),
            _Triggered = Heard("sfx/mine/trigger", Burst(pressed, Spray(Sparks with { Speed = (2, 4) }, 14))),
            _Scorch = Burst(Spray(Sparks with { Life = (0.3f, 0.7f), Speed = (1, 3.5f) }, 9, Box(1, 0.1f))),
            _Radar = Burst(Spray(Rings with { Size = (0.7f, 1.5f), Life = (0.6f, 1) }, 4)),
            _Explosion = Burst(Spray(fire, 1, Disc(0.08f)), Spray(Sparks with { Speed = (3, 6), Size = (0.5f, 0.9f) }, 3)),
        };

        MineBursts.Spray Spray(ParticleLook look, int count, ParticleShape shape = default) => new(
            root.Add("Emitter").Add(new ParticleSystem { Look = look, Shape = shape, WorldSpace = true, PlayOnShow = false }),
            count, IsDust: false);

        MineBursts.Spray Dust(ParticleLook look, int count, ParticleShape shape) =>
            Spray(look, count, shape) with { IsDust = true };

        MineBursts.Burst Heard(AudioClip clip, MineBursts.Burst burst)
        {
            burst._Sound = root.Add(MineThings.Sound(clip));
            return burst;
        }
    }

    static MineBursts.Burst Burst(params MineBursts.Spray[] sprays) => new() { _Sprays = sprays };

    static MineDigging AddBar(SceneObject root, Hue hue, float height)
    {
        root.Sorting = MineOrder.Effects;
        root.AddThinBar("Bar", hue, out var fill, width: 170).At(0, height).Scaled(0.0052f);
        return root.Add(new MineDigging { _Bar = fill });
    }

    static Sprite[] Frames(string name, int count) =>
        [.. Enumerable.Range(1, count).Select(frame => Pictures.Get($"{name}{frame}"))];
}
