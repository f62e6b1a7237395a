using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The airship that floats in from the right, slings up a released dinosaur, and carries it off.</summary>
public static class CageReleaseAirship
{
    const float SlingLength = 3.56f, Touchdown = 1.9f, LiftOff = 2.7f, Gone = 5.3f;

    public static readonly Template<DinoSellSequence> Template = new("Airship", root =>
    {
        root.Transform.LocalPosition = new(-0.3f, 1);
        root.Sorting = new(SortingLayers.Effects);
        root.Add<SortingGroup>();

        var flight = root.Add("Flight");
        var ring = flight.Add("Ring").At(0, SlingLength);
        var sling = ring.Add("Sling");
        var (back, front) = (Harness(sling, "back", SortingLayers.Drops - 1), Harness(sling, "front", SortingLayers.Drops + 1));
        var ship = Cells.Layer(ring, "Ship", SortingLayers.Drops + 2);
        ship.Add(new Puppet
        {
            Figure = "workshop;airship", Motion = "workshop", DefaultClip = "airship_fly", PixelsPerUnit = 100,
        });

        var sequence = root.Add(new DinoSellSequence { _DinoGrabber = sling.Add("Grabber").Transform });
        sequence._OnRun.Add(height =>
        {
            float scale = MathF.Max(0.7f, height / 2.7f);
            back.Transform.Scale = front.Transform.Scale = new(scale);
            ring.Transform.LocalPosition = new(0, SlingLength * scale);
        });

        var farewell = Effects.Burst(flight.Add("Confetti").At(0, 1), Particles.Confetti, 60, ParticleShape.Disc(0.6f)).OnCall();
        farewell.WorldSpace = true;
        root.Plays(Flight(flight, sling, ship)
            .At(0.05f, () => KroxySfxManager.PlayOnceSfx("sfx/ui/wipe"))
            .At(Touchdown, sequence.GrabDino)
            .At(LiftOff, farewell.Play)
            .At(LiftOff, () => KroxySfxManager.PlayOnceSfx("sfx/dinos/heal"))
            .At(Gone, sequence.Finish));
    });

    static SceneObject Harness(SceneObject sling, string side, int layer)
    {
        var half = Put(sling, $"workshop;harness-{side}", 0, 0);
        half.Sorting = new(layer);
        return half;
    }

    static Clip Flight(SceneObject flight, SceneObject sling, SceneObject ship) => new Clip("Flight")
        .Cross(flight, (-0.9f, 10, 0), (Touchdown - 0.3f, 0, 0), (LiftOff + 0.3f, 0, 0), (Gone, -7, 0))
        .Set(y => flight.Transform.LocalPosition = flight.Transform.LocalPosition with { Y = y },
            (0.3f, 2.4f), (Touchdown, 0), (LiftOff - 0.25f, 0), (LiftOff, -0.12f), (Gone + 0.9f, 4.4f))
        .Turn(sling, (0, 10), (1.1f, -7), (Touchdown, 0), (LiftOff + 0.3f, 0), (LiftOff + 1.3f, 7), (Gone - 0.6f, 2), (Gone, 8))
        .Turn(ship, (0, 5), (Touchdown, 0), (LiftOff, 0), (LiftOff + 1, -6));
}
