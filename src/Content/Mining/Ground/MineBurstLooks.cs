/*
 * Builds the bursts of particles that a grid sets off in its cells. Build fills a MineBursts; each
 * Burst in it is a list of sprays, and each Spray pairs a particle system with the number of
 * particles to emit. Spray and Dust put their emitters under the root once, silent until they are
 * called on, and Heard adds a sound to a burst. Fire makes a pair of bursts, a rich one for the
 * heart of a blast and a sparse one for its other flames.
 */
using static Kroxy.Content.MineGroundEffects;
using static Kroxy.Engine.ParticleShape;
using static Kroxy.Mining.MineBursts;

namespace Kroxy.Content;

/// <summary>The dust, splinters and fire that pass over a grid.</summary>
sealed class MineBurstLooks(SceneObject root)
{
    // Smoke lies behind all fire, so that the head of a chain is always the brightest thing in it.
    const int Behind = -1, Flames = 1, Hearts = 2, Flying = 3;

    static ParticleLook Clouds =>
        Particles.Puffs with { Size = (0.6f, 0.95f), AlphaOverLife = Curve.Through((0.3f, 0.9f), (1, 0)) };

    static ParticleLook Kicked => Clouds with { Direction = (-10, 190), Speed = (0.8f, 1.8f), Size = (0.4f, 0.7f) };

    /// <summary>
    /// White replaces the greys of Crumbs, so that the splinter pictures keep their own colours
    /// unless a burst tints them, as the container's does.
    /// </summary>
    static ParticleLook Splinters => Crumbs with
    {
        Sprites = Clips.Numbered("dig;splinter", count: 6),
        Colors = [Color.White],
        Size = (0.4f, 0.8f),
        Spin = (-500, 500),
    };

    /// <summary>
    /// Spin and white come from Splinters, while the speed, direction and gravity come through it
    /// from Crumbs; a change to either also alters the clods.
    /// </summary>
    static ParticleLook Clods =>
        Splinters with { Sprites = Clips.Numbered("mine;clod_", count: 2), Life = (0.45f, 0.7f), Size = (0.45f, 0.9f) };

    /// <summary>
    /// Adds new emitters and sounds under the root at each call, so call it once for a grid.
    /// </summary>
    public MineBursts Build()
    {
        // A disc of radius zero is a single point, so the pressed trigger appears exactly half a
        // unit left of and above the emitter's origin.
        var corner = Disc(0) with { Position = new(-0.5f, 0.5f) };
        var pressed = Spray(new() { Sprites = ["mine;trigger_pressed"], Life = 0.5f }, 1, corner);
        pressed.Emitter.Object.Sorting = MineOrder.Water;   // the rock comes down in front of it
        var splash = new ParticleLook { Sprites = ["effects;splash"], Life = 0.4f, Size = 0.75f, SizeOverLife = Curve.Overshoot };
        return new()
        {
            _FxExplosion = Fire("mine;flame", light: Color.Rgb(0xffb24a), smoke: Color.Rgb(0xc4b0bc)),
            _Gas = Fire("mine;flame_gas", light: Color.Rgb(0xc8ff6a), smoke: Color.Rgb(0x9cc07a)),
            _DugOut = Burst(Dust(Clouds, 4, Disc(0.35f)), Dust(Crumbs, 9, Box(0.8f, 0.8f)), Dust(Clods, 5, Box(0.6f, 0.6f))),
            _Treasure = Burst(Spray(Particles.Stars with { Speed = (1.5f, 3.5f), Size = (0.3f, 0.55f) }, 7, order: Flying)),
            _FXHitByOneRock = Burst(Dust(Crumbs with { Speed = (1, 2.4f) }, 9, Box(0.8f, 0.3f) with { Position = new(0, 0.3f) })),
            _FxHitSand = Burst(Dust(Kicked, 6, Box(0.8f, 0))),
            _FxHitRock = Burst(Spray(Kicked, 3, Box(0.5f, 0)), Spray(Splinters, 4), Spray(Sparks, 6)),
            _FxDestroyedHitBottom = [.. Enumerable.Range(1, 3).Select(Crushed)],
            _Splash = Burst(Spray(splash, 1), Spray(Particles.Drops with { Size = (0.3f, 0.55f) }, 7, Box(0.5f, 0))),
            _FxContainerExploded = Heard("sfx/digsite/stone_break", Burst(
                Spray(Splinters with { Colors = [Color.Rgb(0x6fd0c4)], Speed = (2.5f, 5), Size = (0.7f, 1.1f) }, 10, Disc(0.35f)),
                Spray(Clouds with { Colors = [Color.Rgb(0xc6e87a)] }, 5, Disc(0.3f)))),
            _Triggered = Heard("sfx/mine/trigger", Burst(
                pressed,
                Spray(Sparks with { Speed = (2, 4) }, 14),
                Spray(Particles.Wave with { Colors = [MineThings.Signal], Size = (1.6f, 3.2f), Life = (0.3f, 0.5f) }, 2))),
            _Scorch = Burst(Spray(Sparks with { Life = (0.3f, 0.7f), Speed = (1, 3.5f) }, 9, Box(1, 0.1f), Flying)),
            _FxExplosionRadar = Burst(Spray(Rings with { Size = (0.7f, 1.5f), Life = (0.6f, 1) }, 4)),
        };
    }

    static Burst Burst(params Spray[] sprays) => new() { _Sprays = sprays };

    /// <summary>
    /// The heart emits 20 particles from six emitters (1 + 1 + 1 + 10 + 4 + 3), the flame only 2
    /// from two. A chain lights many cells, so what is added to the flame costs far more than what
    /// is added to the heart.
    /// </summary>
    Fire Fire(Sprite picture, Color light, Color smoke)
    {
        // Alpha stays at 1 and the size does the vanishing: full at a quarter of the life, 0.85 of
        // that just past the middle, nothing at the end.
        var flame = new ParticleLook
        {
            Sprites = [picture], Life = (0.22f, 0.3f), Size = (0.62f, 0.82f), Rotation = AnyTurn, Spin = (-120, 120),
            SizeOverLife = Curve.Through((0, 0.3f), (0.25f, 1), (0.55f, 0.85f), (1, 0)), AlphaOverLife = Curve.Constant(1),
        };
        // Gravity pulls down when positive, so -1.6 makes the smoke rise while the drag takes away
        // its first speed.
        var fumes = new ParticleLook
        {
            Sprites = ["effects;smoke"], Colors = [smoke, smoke.WithAlpha(0.7f)], Life = (0.6f, 1.1f), Speed = (0.4f, 1.2f),
            Drag = 2.5f, Gravity = -1.6f, Size = (0.8f, 1.4f), Rotation = AnyTurn, Spin = (-60, 60),
            SizeOverLife = Curve.Through((0, 0.4f), (0.3f, 1), (1, 0.5f)), AlphaOverLife = Curve.Through((0.3f, 0.85f), (1, 0)),
        };
        var embers = Sparks with { Life = (0.4f, 0.9f), Speed = (4, 9), Drag = 3, Gravity = 6, Size = (0.45f, 0.85f) };
        return new(
            Heart: Burst(
                Spray(Particles.Glow with { Colors = [light], Size = 3.2f, Life = 0.35f }, 1),
                Spray(flame with { Size = (1.25f, 1.4f), Life = 0.3f }, 1, order: Hearts),
                Spray(Particles.Wave with { Colors = [new(1, 1, 1, 0.55f)], Size = 3.6f, Life = 0.26f }, 1),
                Spray(embers, 10, order: Flying),
                Dust(Clods with { Speed = (5, 9), Direction = (10, 170), Gravity = 18, Life = (0.6f, 0.9f) }, 4, order: Flying),
                Spray(fumes, 3, Disc(0.35f), Behind)),
            Flame: Burst(Spray(flame, 1, Disc(0.1f), Flames), Spray(fumes, 1, Disc(0.3f), Behind)));
    }

    /// <summary>
    /// Leaves out stage 0, the whole rock, and runs one particle through stages 1 to 3 in 0.36
    /// seconds. Build calls this for looks 1 to 3, so entry 0 belongs to look 1, the same order as
    /// a rock's _Cracks.
    /// </summary>
    Burst Crushed(int look) => Burst(
        Spray(new() { Sprites = MineThings.RockStages(look)[1..], Frames = true, Life = 0.36f }, 1),
        Spray(Clouds with { Speed = (1.2f, 2.2f) }, 4, Ring(0.35f)),
        Spray(Splinters with { Speed = (2, 4.5f) }, 9, Disc(0.3f)));

    /// <summary>
    /// Each call adds an emitter of its own. World space lets particles already in the air stay
    /// where they are when the emitter moves on to another cell.
    /// </summary>
    Spray Spray(ParticleLook look, int count, ParticleShape shape = default, int order = 0)
    {
        var emitter = root.Add("Emitter");
        emitter.Sorting = MineOrder.Effects with { Order = order };
        return new(
            emitter.Add(new ParticleSystem { Look = look, Shape = shape, WorldSpace = true, PlayOnShow = false }),
            count, IsDust: false);
    }

    /// <summary>
    /// The copy differs only in its flag and keeps the same particle system, so no second emitter
    /// is made.
    /// </summary>
    Spray Dust(ParticleLook look, int count, ParticleShape shape = default, int order = 0) =>
        Spray(look, count, shape, order) with { IsDust = true };

    /// <summary>
    /// Changes the burst it is given and returns that same one, so that it can wrap a Burst call in
    /// Build.
    /// </summary>
    Burst Heard(AudioClip clip, Burst burst)
    {
        burst._Sound = root.Add(MineThings.Sound(clip));
        return burst;
    }
}
