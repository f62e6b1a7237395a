/*
 * Holds the base looks from which Effects and Scenery mix their particle systems. Each look is
 * built on first use and then kept, so every reader gets the same instance. Callers vary one by a
 * "with" expression, which copies it and leaves the shared look as it was; a change made here
 * reaches each effect that does not override that value.
 */
namespace Kroxy.Content;

/// <summary>The kinds of glitter, dust and paper that the park's effects are mixed from.</summary>
public static class Particles
{
    /// <summary>
    /// Angles are in degrees with 90 pointing up, so Upward leans at most 35 to either side.
    /// </summary>
    static readonly Spread AnyTurn = (0, 360), Upward = (55, 125);

    /// <summary>
    /// The doubled name makes the large sparkle two of the three entries. No speed is set, so
    /// effects add their own motion, as PreMerge does with -0.9.
    /// </summary>
    public static ParticleLook Sparkles => field ??= new()
    {
        Sprites = ["effects;sparkle", "effects;sparkle", "effects;star-small"],
        Life = (0.6f, 1.1f), Size = (0.45f, 0.95f), Spin = (-90, 90), SizeOverLife = ParticleLook.Pop,
    };

    /// <summary>
    /// Opacity stays at 1, so a star goes by shrinking: full size from 15% to 65% of its life, then
    /// down to nothing.
    /// </summary>
    public static ParticleLook Stars => field ??= new()
    {
        Sprites = ["effects;star", "effects;star", "effects;star-small"],
        Life = (0.7f, 1.1f), Speed = (3, 5.5f), Drag = 3.2f, Gravity = 1.6f,
        Size = (0.45f, 0.85f), Rotation = AnyTurn, Spin = (-240, 240),
        SizeOverLife = Curve.Through((0, 0.3f), (0.15f, 1), (0.65f, 1), (1, 0)), AlphaOverLife = Curve.Constant(1),
    };

    /// <summary>
    /// Range takes a start and a count, giving confetti1 to confetti6. Paper stays opaque for 80%
    /// of its life: a piece living 2 seconds fades from 1.6 on.
    /// </summary>
    public static ParticleLook Confetti => field ??= new()
    {
        Sprites = [.. Enumerable.Range(1, 6).Select(shape => Pictures.Get($"effects;confetti{shape}"))],
        Life = (1.8f, 2.8f), Speed = (3, 12), Direction = (35, 145), Drag = 2.8f, Gravity = 3.4f,
        Size = (0.7f, 1.15f), Rotation = AnyTurn, Spin = (-200, 200), Flutter = (0.6f, 1.8f),
        AlphaOverLife = Curve.Through((0.8f, 1), (1, 0)),
    };

    /// <summary>
    /// A heart swells to 1.15 at a fifth of its life and settles at 1 by 35%.
    /// </summary>
    public static ParticleLook Hearts => field ??= new()
    {
        Sprites = ["effects;heart"],
        Life = (1, 1.4f), Speed = (0.35f, 0.6f), Direction = (70, 110), Size = (0.4f, 0.62f), Rotation = (-15, 15),
        SizeOverLife = Curve.Through((0, 0), (0.2f, 1.15f), (0.35f, 1)),
    };

    /// <summary>
    /// The slightly negative gravity lets dust rise, where the drops' 9 pulls them down.
    /// </summary>
    public static ParticleLook Puffs => field ??= new()
    {
        Sprites = ["effects;dust1", "effects;dust2", "effects;dust3", "effects;dust4"], Frames = true,
        Life = (0.4f, 0.6f), Speed = (0.7f, 1.4f), Drag = 3, Gravity = -0.5f, Size = (0.5f, 0.8f),
    };

    /// <summary>
    /// Thrown upward, then quickly brought down by the strong gravity.
    /// </summary>
    public static ParticleLook Drops => field ??= new()
    {
        Sprites = ["effects;drop"],
        Life = (0.5f, 0.75f), Speed = (2.2f, 3.8f), Direction = Upward, Gravity = 9, Size = (0.4f, 0.8f), Rotation = (-20, 20),
    };

    /// <summary>
    /// Negative directions point down and to the right, for slow falling; LookSwitch replaces life,
    /// speed and direction to scatter them instead.
    /// </summary>
    public static ParticleLook Leaves => field ??= new()
    {
        Sprites = ["backdrop;falling-leaf"],
        Life = (5, 7), Speed = (0.3f, 0.6f), Direction = (-70, -30), Gravity = 0.04f,
        Size = (0.6f, 0.9f), Rotation = AnyTurn, Spin = (-70, 70), Flutter = (0.15f, 0.35f),
        AlphaOverLife = Curve.Through((0, 0), (0.1f, 1), (0.85f, 1), (1, 0)),
    };

    /// <summary>A soft light that swells and fades.</summary>
    public static ParticleLook Glow => field ??= new()
    {
        Sprites = ["effects;glow"], Life = 0.7f,
        SizeOverLife = Curve.Through((0, 0.4f), (0.4f, 1)), AlphaOverLife = ParticleLook.Pop,
    };

    /// <summary>
    /// Rays open fast, from 0.2 to full size in a fifth of their life, and keep growing a little
    /// while they fade from 45% on.
    /// </summary>
    public static ParticleLook Rays => field ??= new()
    {
        Sprites = ["effects;rays"], Life = 1.3f, Spin = 40,
        SizeOverLife = Curve.Through((0, 0.2f), (0.2f, 1), (1, 1.1f)), AlphaOverLife = Curve.Through((0.45f, 1), (1, 0)),
    };

    /// <summary>A ring that widens.</summary>
    public static ParticleLook Wave => field ??= new()
    {
        Sprites = ["effects;ring"], Life = 0.55f, SizeOverLife = Curve.EaseOut, AlphaOverLife = Curve.Through((0.3f, 1), (1, 0)),
    };
}
