/*
 * Defines the particle looks and the one-shot effect templates of the dig site. Most templates go
 * through Passing, which scales the object, lets a lambda add bursts and has the object destroy
 * itself when its particles are done. Those led by a clip instead go through PlayOnce, which
 * destroys the object at the clip's end. The stone effects use scale 1 and the other particles
 * Unit, to look right on the canvas. Pictures lists the sprites that the scene must be given
 * beforehand.
 */
using static Kroxy.Content.Effects;
using static Kroxy.Engine.ParticleShape;

namespace Kroxy.Content;

/// <summary>The dig site's dust, splinters and blasts. All but the two of the stones are made on its canvas.</summary>
static class DigEffects
{
    /// <summary>The scale at which particles look on a canvas as they do in the world.</summary>
    const float Unit = 122;

    /// <summary>Crumbs of sand that spray from under the finger.</summary>
    public static ParticleLook Grains => field ??= new()
    {
        Sprites = ["dig;grain"],
        Colors = [Color.White, Color.White, new(0.86f, 0.8f, 0.72f)],
        Life = (0.25f, 0.55f), Speed = (0.6f, 3), Drag = 5, Gravity = 2.5f, Size = (0.25f, 0.75f), Rotation = (0, 360),
        SizeOverLife = Curve.Through((0.6f, 1), (1, 0)), AlphaOverLife = Curve.Constant(1),
    };

    /// <summary>
    /// Made on first use and then shared, like Grains, so a change to the returned look would reach
    /// all its users. The private looks further down are made anew at each read.
    /// </summary>
    public static ParticleLook SandPuffs => field ??= Particles.Puffs with
    {
        Life = (0.3f, 0.5f),
        Speed = (0.4f, 1.8f),
        Size = (0.35f, 0.6f),
        AlphaOverLife = Curve.Through((0, 0.6f), (1, 0)),
    };

    /// <summary>
    /// The small effect, with two clouds and three splinters. The first burst goes on the top
    /// object itself, because Passing looks for a particle system there.
    /// </summary>
    public static readonly Template StoneChip = Passing("FXStoneChip", scale: 1, top =>
    {
        Burst(top, Clouds with { Size = (0.4f, 0.6f) }, 2);
        Burst(top.Add("Splinters"), Splinters, 3);
    });

    /// <summary>
    /// The large one: more clouds and splinters than the chip, faster, and started from anywhere in
    /// a disc of 0.25 instead of a point.
    /// </summary>
    public static readonly Template StoneBurst = Passing("FXStoneBurst", scale: 1, top =>
    {
        Burst(top, Clouds with { Speed = (1.2f, 2.2f) }, 7, Disc(0.25f));
        Burst(top.Add("Splinters"), Splinters with { Speed = (2, 4.5f), Size = (0.5f, 0.95f) }, 10, Disc(0.25f));
    });

    /// <summary>
    /// A single fireball from the explosion pictures, with five splinters thrown at up to 7, faster
    /// than those of a breaking stone.
    /// </summary>
    public static readonly Template Blast = Passing("FXBlast", Unit, top =>
    {
        var fire = new ParticleLook { Sprites = Frames("explosion_", 5), Frames = true, Size = 0.55f, Rotation = (0, 360) };
        Burst(top, fire with { Life = (0.45f, 0.6f) }, 1);
        Burst(top.Add("Splinters"), Splinters with { Speed = (3, 7) }, 5);
    });

    /// <summary>
    /// Three rings set off 0.2 s apart. Each lives 0.8 s, so the last is gone after 0.4 + 0.8 = 1.2
    /// s.
    /// </summary>
    public static readonly Template RadarWave = Passing("FXRadarWave", Unit, top =>
        Burst(top, Rings with { Size = 1.6f, Life = 0.8f }, 1, times: [0, 0.2f, 0.4f]));

    /// <summary>Over a cell that hides a true part; long enough to be dug for.</summary>
    public static readonly Template Ping = Passing("FXPing", Unit, top =>
    {
        // The last rings start at 2.4 s and end at 3.3 s, just before the mark, which lives 3.4 s.
        // Change the times and the two lives together.
        Burst(top, Rings with { Size = 0.7f, Life = 0.9f }, 2, times: [0, 0.6f, 1.2f, 1.8f, 2.4f]);
        Burst(top.Add("Mark"), new() { Sprites = ["dig;radar_mark"], Life = 3.4f, Size = 0.8f, SizeOverLife = PopIn }, 1);
        top.Add(new AudioSource { Clip = "sfx/digsite/radar_ping", Output = Sounds.Effects, Volume = 0.6f, PlayOnShown = true });
    });

    /// <summary>
    /// The rays go on the top object for Passing to find; the glow and the stars hang below it.
    /// </summary>
    public static readonly Template BoxFull = Passing("FXBoxFull", Unit, top =>
    {
        Burst(top, Particles.Rays with { Size = 0.6f }, 1);
        Burst(top.Add("Glow"), Particles.Glow with { Colors = [Palette.Gold] }, 1);
        Burst(top.Add("Stars"), Particles.Stars, 12, Disc(0.2f));
    });

    /// <summary>The bank shows itself, wobbles and pops.</summary>
    public static readonly Template PiggyBurst = new("FXPiggyBurst", root =>
    {
        var piggy = root.AddPicture("Piggy", "dig;piggy_1");
        // Only the stars are scaled, since the piggy is a canvas picture already at its size. They
        // burst at 0.55 s, as the piggy swells for the last time, and the duration of 0.6 s is
        // long enough to include that moment.
        Burst(root.Add("Stars").Scaled(Unit), Particles.Stars with { Speed = (1.5f, 3.5f) }, 8, times: [0.55f]).Duration = 0.6f;
        // The piggy is gone at 0.68 s, but the clip is given 1.7 s, because PlayOnce destroys the
        // whole object at its end and the stars need the remaining time to fly.
        PlayOnce(root, new Clip("Burst", 1.7f)
            .Scale(piggy.Object, (0, 0.6f), (0.18f, 1.2f), (0.5f, 1.1f), (0.6f, 1.4f), (0.68f, 0))
            .Turn(piggy.Object, (0.1f, 0), (0.22f, 12), (0.36f, -12), (0.5f, 0)));
    });

    /// <summary>What is drawn only in passing, and must be painted with the scene all the same.</summary>
    public static IEnumerable<Sprite> Pictures =>
    [
        .. Splinters.Sprites, .. Frames("explosion_", 5), .. Frames("dynamite_", 3), .. Particles.Stars.Sprites,
        "dig;ping", "dig;radar_mark", "effects;rays", "effects;glow", "rooms;ore", "rooms;rock", "rooms;coal",
    ];

    /// <summary>
    /// Read over a particle's life: for the radar mark's 3.4 s it overshoots at about 0.2 s and
    /// rests at full size from about 0.4 s.
    /// </summary>
    static Curve PopIn => Curve.Through((0, 0), (0.06f, 1.2f), (0.12f, 1));

    static ParticleLook Clouds => Particles.Puffs with { Sprites = Frames("dust_", 4), Size = (0.6f, 0.95f) };

    static ParticleLook Rings => Particles.Wave with { Sprites = ["dig;ping"] };

    /// <summary>
    /// Thrown in a fan from 15 to 165 degrees, centred on straight up, and pulled down again by the
    /// strong gravity. The effects above change speed and size with "with" and keep the rest.
    /// </summary>
    static ParticleLook Splinters => new()
    {
        Sprites = Frames("splinter", 6),
        Life = (0.4f, 0.65f), Speed = (1.5f, 3.2f), Direction = (15, 165), Gravity = 12, Size = (0.4f, 0.7f), Spin = (-500, 500),
    };

    /// <summary>Particles that code sends out wherever it puts the object.</summary>
    public static ParticleSystem AddEmitter(SceneObject parent, string name, ParticleLook look, float radius) =>
        parent.Add(name).Scaled(Unit)
            .Add(new ParticleSystem { Look = look, Shape = Disc(radius), WorldSpace = true, PlayOnShow = false });

    /// <summary>What a broken stone gives the factory, rising from its cell.</summary>
    public static Template Yield(FactoryReasource resource, int amount) => new("FXYield", root =>
    {
        // The note moves inside the root, so the root can stay on the cell it was placed at.
        var note = root.AddRow("Note");
        note.AddIcon("Icon", resource._Miniature, 56);
        note.AddLabel("Amount", Words.Plain($"+{amount}"), Styles.Outlined).At(0, 0).Sized(48, 40);
        // Unseen until 0.15 s, full from 0.3 s to 1 s, and gone at 1.3 s, when the rise from 40 to
        // 110 also ends and the object is destroyed.
        PlayOnce(root, new Clip("Rise").Move(note, (0.15f, 0, 40), (1.3f, 0, 110)).Eased(Curve.EaseOut)
            .Fade(note.Add<Group>(), (0.15f, 0), (0.3f, 1), (1, 1), (1.3f, 0)));
    });

    /// <summary>
    /// Numbers start at one: Frames("dust_", 4) gives "dig;dust_1" to "dig;dust_4".
    /// </summary>
    static Sprite[] Frames(string name, int count) =>
        [.. Enumerable.Range(1, count).Select(frame => (Sprite)$"dig;{name}{frame}")];

    /// <summary>
    /// The length is read here, so the clip must have all its tracks before it is passed in.
    /// </summary>
    static void PlayOnce(SceneObject root, Clip clip) =>
        root.Plays(clip.At(clip.Length, root.Destroy));

    /// <summary>
    /// The build must put a particle system on the object it is given and not just on children, or
    /// the lookup after it finds none and fails. It has to run first for the same reason.
    /// </summary>
    static Template Passing(string name, float scale, Action<SceneObject> build) => new(name, top =>
    {
        build(top.Scaled(scale));
        top.Get<ParticleSystem>()!.DestroyWhenDone = true;
    });
}
