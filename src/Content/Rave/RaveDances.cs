/*
 * Holds the dancers' clips and the effects that go with the songs. Choreograph writes clip names
 * and effect templates into the groups of a settings asset, and AddTo gives a dancer's body a
 * player with clips of the same names. A name used in one must therefore exist in the other.
 */
namespace Kroxy.Content;

/// <summary>How the dinosaurs dance, and what flies about them in each part of a song. A second of a dance is a beat.</summary>
static class RaveDances
{
    public const string Jump = "Jump";

    /// <summary>
    /// The sparkles and the beams of RaveFloor both use these. The beams take their index modulo
    /// the length, so any number of colours but zero will do.
    /// </summary>
    public static readonly Color[] Lights = [Color.Rgb(0xff7ac8), Color.Rgb(0x6fe8ff), Color.Rgb(0xffe27a), Color.Rgb(0x9dffc4)];

    static readonly Template Notes = Effect("FXRaveNotes",
        Particles.Hearts with { Sprites = ["effects;bubble-note"], Size = (0.7f, 1) },
        rate: 2.5f, ParticleShape.Box(5, 0.6f) with { Position = new(0, 4.6f) });

    static readonly Template Confetti = Effect("FXRaveConfetti",
        Particles.Confetti with { Direction = -90, Speed = (0.5f, 2), Life = (4, 5) },
        rate: 22, ParticleShape.Box(6.2f, 0.2f) with { Position = new(0, 8) });

    static readonly Template Sparkles = Effect("FXRaveSparkles", Particles.Sparkles with { Colors = Lights, Gravity = -0.8f },
        rate: 6, ParticleShape.Box(1.5f, 1.2f) with { Position = new(0, 0.7f) });

    static readonly Template Stars = Effect("FXRaveStars", Particles.Stars with { Direction = (50, 130) },
        rate: 4, ParticleShape.Box(0.8f, 0.1f));

    /// <summary>Every song warms up, goes wild, and ends in confetti.</summary>
    public static void Choreograph(RavePartySettingsSO week)
    {
        // Needs at least one group. The loop sets the defaults, then first and last replace some
        // of them; with a single group both are the same object and the last group's values win.
        // The last group's Off lists name the Notes and Sparkles that earlier groups have in their
        // On lists.
        var (first, last) = (week._Groups[0], week._Groups[^1]);
        foreach (var group in week._Groups) (group._Clips, group._SlotFxOnTemplates) = (["Sway", "Bounce"], [Sparkles]);
        (first._Clips, first._CellFxOnTemplates, first._SlotFxOnTemplates) = (["Bounce"], [Notes], []);
        (last._Clips, last._CellFxOffTemplates, last._CellFxOnTemplates) = (["Leap", "Twirl"], [Notes], [Confetti]);
        (last._SlotFxOffTemplates, last._SlotFxOnTemplates) = ([Sparkles], [Stars]);
    }

    public static ClipPlayer AddTo(SceneObject body, KroxyParkCellObject_RaveSlot slot)
    {
        return body.Add<ClipPlayer>()
            .Add(Dance("Idle", "idle", length: 3.6f, hop: 0, lean: 0).Looping())
            .Add(Dance("Bounce", "dance_1", length: 4, hop: 0.1f, lean: 0).Looping())
            .Add(Dance("Sway", "dance_2", length: 4, hop: 0.05f, lean: 7).Looping())
            .Add(Dance("Leap", "dance_1", length: 4, hop: 0.38f, lean: 5).Looping())
            .Add(Dance("Twirl", "dance_2", length: 4, hop: 0.2f, lean: 0).Looping()
                .Stretch(body, (1.5f, 1, 1), (2, -1, 1), (3.5f, -1, 1), (4, 1, 1)))
            .Add(Dance(Jump, "jump", length: 1.2f, hop: 0, lean: 0).At(1.2f, slot.OnOfflineJumpCompleted));

        // The feet come down on every beat.
        Clip Dance(string name, string pose, float length, float hop, float lean) => new Clip(name)
            .Set(phase => slot._DinoGfxRoot.Pose(pose, phase), (0, 0), (length, 0.999f)).Eased(Curve.Linear)
            .Set(beat =>
            {
                // With a hop of 0.38 the body is at 0 on beats 0 and 1 and at 0.38 on beat 0.5.
                // The lean changes sides on each beat, +7 then -7, so a leaning loop needs an even
                // length to join up. Resetting the scale clears the mirroring that Twirl may have
                // left behind.
                body.Transform.LocalPosition = new(0, hop * MathF.Abs(float.SinPi(beat)));
                (body.Transform.Rotation, body.Transform.Scale) = (lean * float.CosPi(beat), Vector2.One);
            }, (0, 0), (length, length)).Eased(Curve.Linear);
    }

    static Template Effect(string name, ParticleLook look, float rate, ParticleShape shape) => new(name, top =>
    {
        top.Sorting = new(SortingLayers.Effects);
        Effects.Stream(top, look, rate, shape);
    });
}
