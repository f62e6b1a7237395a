/*
 * Makes the five clips that move the lamps and flames, and the controller that chooses among them.
 * Light first writes the lamp switching into each clip; the loop over the two sides then adds the
 * tracks of both flames to the same clips, and a ClipPlayer receives them all. The clip names must
 * match the names used in Moods. LotteryManager gets the animator, the sparks and the confetti,
 * the bursts being made to wait for a call.
 */
namespace Kroxy.Content;

/// <summary>The fires and lamps around the wheel, which follow a spin from its start to its luck.</summary>
static class LotteryShowLook
{
    /// <summary>
    /// Flame heights at rest and during a spin. Clips that follow each other meet at these values,
    /// or the flames would jump: Flare climbs from Calm to Eager, Turning holds Eager, and Cheer
    /// and Droop lead back to Calm for Idle.
    /// </summary>
    const float Calm = 0.66f, Eager = 0.8f;

    static readonly AnimatorController Moods = new AnimatorController().State("Idle").State("Turning")
        .Once("Click", "Flare", then: "Turning").Once("Win", "Cheer", then: "Idle").Once("Blank", "Droop", then: "Idle");

    public static void Build(SceneObject show, SceneObject[] lamps)
    {
        // The looping clips need an even number of beats so that the rings still alternate across
        // the seam: 1.2 / 0.6 gives two, as does 0.4 / 0.2 for Turning. Droop has a single beat of
        // 2 seconds with both rings dark.
        var idle = Light(new Clip("Idle", 1.2f).Looping(), lamps, beat: 0.6f, InTurn);
        var flare = Light(new Clip("Flare", 1.6f), lamps, beat: 0.1f, InTurn);
        var turning = Light(new Clip("Turning", 0.4f).Looping(), lamps, beat: 0.2f, InTurn);
        var cheer = Light(new Clip("Cheer", 2), lamps, beat: 0.2f, (beat, _) => beat % 2 == 0);
        var droop = Light(new Clip("Droop", 2), lamps, beat: 2, (_, _) => false);
        List<ParticleSystem> sparks = [];
        foreach (int side in (int[])[-1, 1])
        {
            var fire = show.Add("Fire").At(308 * side, -400);
            // The left flame flickers at 0.92 and the right one at 1.08, so they do not run in
            // step.
            var flame = AddFlame(fire, speed: 1 + 0.08f * side);
            var rising = Particles.Stars with { Direction = (70, 110), Speed = (5, 12), Size = (0.3f, 0.6f) };
            sparks.Add(Spare(fire.Add("Sparks").At(0, 60), rising, count: 14));

            Burn(idle, (0, Calm));
            Burn(flare, (0, Calm), (0.25f, 1.2f), (1.6f, Eager));
            Burn(turning, (0, Eager));
            Burn(cheer, (0, Eager), (0.2f, 1.3f), (0.6f, 0.9f), (1, 1.2f), (2, Calm));
            Burn(droop, (0, Eager), (0.4f, 0.25f), (1.5f, 0.25f), (2, Calm));

            // The sign of the width mirrors the left flame. Width stops at Eager while height does
            // not, so a key of 1.2 on the left gives -0.8 by 1.2: the flame shoots up without
            // getting fatter.
            void Burn(Clip clip, params (float Time, float Height)[] keys) =>
                clip.Stretch(flame, [.. keys.Select(key => (key.Time, MathF.Min(key.Height, Eager) * side, key.Height))]);
        }
        show.Add(new ClipPlayer().Add(idle).Add(flare).Add(turning).Add(cheer).Add(droop));
        show.Add(new LotteryManager
        {
            _Animator = show.Add(new Animator { Controller = Moods }),
            _Sparks = [.. sparks],
            _Confetti = Spare(show.Add("Confetti").At(0, 250), Particles.Confetti, count: 60),
        });

        static bool InTurn(int beat, int ring) => beat % 2 == ring;
    }

    static SceneObject AddFlame(SceneObject fire, float speed)
    {
        var flame = LotteryWheelLook.Piece(fire, "Flame", "wheel;flames1");
        flame.Get<SpriteRenderer>()!.Flickers("wheel;flames", frames: 3, seconds: 0.13f).Speed = speed;
        return flame;
    }

    /// <summary>A burst that waits to be played.</summary>
    static ParticleSystem Spare(SceneObject place, ParticleLook look, int count) =>
        Effects.Burst(place.Scaled(100), look, count, ParticleShape.Disc(0.3f)).OnCall();

    /// <summary>Switches the two rings of lamps on every beat.</summary>
    static Clip Light(Clip clip, SceneObject[] lamps, float beat, Func<int, int, bool> isLit)
    {
        // Rounding absorbs float error, so 1.6 / 0.1 makes 16 beats even if the quotient falls a
        // hair short.
        var beats = Enumerable.Range(0, Maths.Round(clip.Length / beat));
        // A lamp's position in the array is its ring number, so InTurn lights the first one on
        // even beats and the second on odd beats.
        foreach (var (ring, lit) in lamps.Index()) clip.Active(lit, [.. beats.Select(i => (i * beat, isLit(i, ring)))]);
        return clip;
    }
}
