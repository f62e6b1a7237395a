using static Kroxy.Content.Particles;
using static Kroxy.Engine.ParticleShape;

namespace Kroxy.Content;

/// <summary>
/// The park's effects. Each plays when it is made and removes itself when it is over; those that go on and on
/// (<see cref="PreMerge"/>, <see cref="Healing"/>, <see cref="SpecialAura"/>) do so after they are stopped.
/// The system at the top is the one whose start colour is meant to be set.
/// </summary>
public static class Effects
{
    static readonly Color Gold = Color.Rgb(0xffe27a), Mint = Color.Rgb(0x9dffc4);

    /// <summary>A newcomer's first moment, at its feet.</summary>
    public static readonly Template<ParticleSystem> NewDino = Effect("FXNewDino", top =>
    {
        Burst(top, Glow with { Size = 1.6f, Colors = [Gold] }, 1, Disc(0) with { Position = new(0, 0.45f) });
        Burst(top.Add("Dust"), Kicked, 8, GroundRing(0.45f));
        Burst(top.Add("Stars"), Stars with { Direction = (20, 160) }, 12, Disc(0.2f) with { Position = new(0, 0.3f) });
        Stream(top.Add("Sparkles"), Sparkles with { Gravity = -0.8f }, 14, Disc(0.7f) with { Position = new(0, 0.5f) }, 1.2f);
    });

    public static readonly Template<ParticleSystem> Confetti = Effect("FXNewDinoConfetti", top =>
        Burst(top, Particles.Confetti, 45, Disc(0.2f), times: [0, 0.25f]));

    /// <summary>Around the dinosaur that the held one would merge with.</summary>
    public static readonly Template<ParticleSystem> PreMerge = Effect("FXPreMerge", top =>
    {
        Stream(top, Wave with { Size = 1.5f, Life = 0.9f }, 2.5f).Bursts = [(0, 1)];
        Stream(top.Add("Sparks"), Sparkles with { Speed = -0.9f, Life = 0.7f }, 16, Ring(0.85f));
        Stream(top.Add("Hearts"), Hearts, 2.5f, Box(0.6f, 0.2f) with { Position = new(0, 0.4f) });
    });

    public static readonly Template<ParticleSystem> BurstOfLight = Effect("FXBurstOfLight", top =>
    {
        Burst(top, Glow with { Size = 2.6f, Life = 0.9f }, 1);
        Burst(top.Add("Rays"), Rays, 1);
        Burst(top.Add("Flash"), Glow with { Size = 1.3f, Life = 0.4f }, 2);
    });

    /// <summary>Over an injured dinosaur, from its feet.</summary>
    public static readonly Template<ParticleSystem> Healing = Effect("FXHealing", top =>
    {
        Stream(top, Hearts, 2.2f, Box(0.7f, 0.3f) with { Position = new(0, 0.7f) }).WorldSpace = true;
        Stream(top.Add("Sparkles"), Sparkles with { Colors = [Mint], Gravity = -0.6f }, 5, Body);
    });

    /// <summary>Around a special dinosaur, from its feet.</summary>
    public static readonly Template<ParticleSystem> SpecialAura = Effect("FXSpecialAura", top =>
    {
        Stream(top, Sparkles with { Colors = [Gold, Color.White], Gravity = -0.35f }, 8, Body).WorldSpace = true;
        Stream(top.Add("Shimmer"), Glow with { Colors = [Gold.WithAlpha(0.3f)], Life = 1.6f, Size = (0.5f, 0.8f) }, 2, Body);
    });

    /// <summary>A building opens, in its middle.</summary>
    public static readonly Template<ParticleSystem> Unlock = Effect("FXUnlock", top =>
    {
        Burst(top, Rays with { Size = 1.4f }, 1);
        Burst(top.Add("Wave"), Wave with { Size = 4, Life = 0.7f }, 1);
        Burst(top.Add("Stars"), Stars with { Speed = (4, 8) }, 20, Disc(0.4f));
        Burst(top.Add("Confetti"), Particles.Confetti, 40, Disc(0.4f));
    });

    /// <summary>A cloud in which one look of a building becomes another, in its middle.</summary>
    public static readonly Template<ParticleSystem> LookSwitch = Effect("FXLookSwitch", top =>
    {
        Burst(top, Puffs with { Size = (1.2f, 1.9f), Life = (0.5f, 0.8f) }, 22, Disc(1.2f));
        var scattered = Leaves with { Life = (0.9f, 1.4f), Speed = (3, 5), Direction = (0, 360), Drag = 3, Gravity = 2 };
        Burst(top.Add("Leaves"), scattered, 12);
        Stream(top.Add("Sparkles"), Sparkles, 26, Disc(1.4f), 0.6f);
    });

    /// <summary>Stars rise from the whole width of what was improved, from its foot.</summary>
    public static readonly Template<ParticleSystem> Upgrade = Effect("FXUpgrade", top =>
    {
        var rising = Stars with { Direction = 90, Speed = (1.5f, 3.2f), Drag = 0.6f, Gravity = 0 };
        Stream(top, rising, 30, Box(3, 0.2f), 0.9f);
        Burst(top.Add("Dust"), Puffs with { Size = (0.8f, 1.2f) }, 14, Box(3, 0.1f));
        Stream(top.Add("Sparkles"), Sparkles with { Gravity = -1.5f }, 24, Box(3, 2) with { Position = new(0, 1.1f) }, 1.1f);
    });

    /// <summary>From the mouth of a dinosaur that faces left; mirror it for the other side.</summary>
    public static readonly Template<ParticleSystem> Roar = Effect("FXRoar", top =>
    {
        Burst(top, Wave with { Size = 1.15f, Speed = 1.9f, Direction = 170 }, 1, times: [0, 0.15f, 0.3f, 0.45f]);
        var spray = Drops with { Direction = (145, 190), Size = (0.25f, 0.4f), Rotation = -100, Gravity = 3, Life = 0.45f };
        Stream(top.Add("Spray"), spray, 12, Disc(0.05f), 0.5f);
    });

    public static readonly Template<ParticleSystem> Dust = Effect("FXDust", top => Burst(top, Kicked, 7, GroundRing(0.4f)));

    public static readonly Template<ParticleSystem> Splash = Effect("FXSplash", top =>
    {
        Burst(top, new() { Sprites = ["effects;splash"], Life = 0.55f, SizeOverLife = Curve.Overshoot }, 1);
        Burst(top.Add("Drops"), Drops, 12, Box(0.4f, 0));
    });

    /// <summary>What dust is on land.</summary>
    public static readonly Template<ParticleSystem> Bubbles = Effect("FXBubbles", top => Burst(top, new()
    {
        Sprites = ["cage;bubbles2"], Life = (0.6f, 1.1f), Speed = (0.8f, 1.8f), Drag = 3, Gravity = -2.5f, Size = (0.4f, 1),
    }, 12, Disc(0.45f)));

    public static IReadOnlyList<Template<ParticleSystem>> All =>
    [
        NewDino, Confetti, PreMerge, BurstOfLight, Healing, SpecialAura, Unlock, LookSwitch, Upgrade, Roar, Dust, Splash,
        Bubbles,
    ];

    static ParticleLook Kicked => Puffs with { Direction = (-15, 195), Speed = (0.4f, 0.9f), Size = (0.4f, 0.65f) };
    static ParticleShape Body => Box(1.1f, 0.9f) with { Position = new(0, 0.55f) };

    public static void Register()
    {
        foreach (var effect in All) Resources.Register("Effects", effect);
    }

    /// <summary>A handful at once, or at each of some moments.</summary>
    public static ParticleSystem Burst(
        SceneObject at, ParticleLook look, int count, ParticleShape shape = default, float[]? times = null)
    {
        (float Time, int Count)[] bursts = [.. (times ?? [0]).Select(time => (time, count))];
        return at.Add(new ParticleSystem { Look = look, Shape = shape, Bursts = bursts, Duration = bursts[^1].Time });
    }

    /// <summary>So many particles a second; for some seconds, or until the stream is stopped.</summary>
    public static ParticleSystem Stream(
        SceneObject at, ParticleLook look, float rate, ParticleShape shape = default, float? seconds = null) =>
        at.Add(new ParticleSystem { Look = look, Shape = shape, Rate = rate, Duration = seconds ?? 60, Loop = seconds is null });

    /// <summary>Keeps the effect in the scene, to play only when it is told to.</summary>
    public static ParticleSystem OnCall(this ParticleSystem effect)
    {
        effect.PlayOnShow = false;
        return effect;
    }

    static ParticleShape GroundRing(float radius) => new(EKind.Ring, new(2 * radius, radius / 2));

    internal static Template<ParticleSystem> Effect(string name, Action<SceneObject> build) => new(name, top =>
    {
        top.Sorting = new(SortingLayers.Effects);
        build(top);
        top.Get<ParticleSystem>()!.DestroyWhenDone = true;
    });
}
