/*
 * Builds the hut and two builders, with one looping or short clip for each state of their
 * animator. Mood starts each clip with the hut's face and what the builders do; Hammering and
 * Startled add the movement. Presses on the hut go to the site, while the triggers named in Moods
 * choose the clip. The posts around the figures are returned as crew, for the caller's own
 * scaling.
 */
using static Kroxy.Content.Cells;
using static Kroxy.Content.Particles;

namespace Kroxy.Content;

/// <summary>The builders and their hut: lazy when left alone, startled when poked, frantic when paid.</summary>
static class SiteWorkers
{
    /// <summary>
    /// Working can be entered from any state and has no way out. The way back from WakeUp is tied
    /// to the "Sleeping" trigger as well as to the clip's end.
    /// </summary>
    static readonly AnimatorController Moods = new AnimatorController()
        .State("Sleeping").State("WakeUp").State("Working").State("Arrive")
        .Go(AnimatorController.Any, "Working", When.Trigger("Working"))
        .Go("Sleeping", "Arrive", When.Trigger("Update Time Left")).Go("Arrive", "Sleeping", When.Ended)
        .Go("Sleeping", "WakeUp", When.Trigger("WakeUp"))
        .Go("WakeUp", "Sleeping", When.Trigger("Sleeping"), When.Ended);

    /// <summary>Each of the crew may be scaled from outside.</summary>
    public static Animator Build(SceneObject root, KroxyParkCell_CageUnderConstruction site, out SceneObject[] crew)
    {
        var hut = Scenery.Put(Post(root, "Hut", -1.95f, 0.6f), "cage;hut-asleep", 0, 0);
        // Taken from the sleeping picture and not renewed when the face changes.
        hut.Add(new BoxCollider { Box = hut.Get<SpriteRenderer>()!.Bounds });
        var poke = hut.Add<PressRelay>();
        poke._Down.Add(site.WorkesOnPointerDown);
        poke._Up.Add(site.WorkersOnPointerUp);
        var hammerer = Builder(Post(root, "Hammerer", 1.25f, 1.75f), "people;builder1");
        var planner = Builder(Post(root, "Planner", 2.15f, 0.45f), "people;builder2");
        // The posts and not the figures: the mood clips write the hut's own scale around 1, so a
        // spring on the hut itself would clash with them.
        crew = [hut.Parent!, hammerer.Object.Parent!, planner.Object.Parent!];

        // Switched on by the Working clip and off by none, which fits a state that is never left.
        var flurry = Layer(root, "Flurry", SortingLayers.Effects).Hidden();
        Effects.Stream(flurry, Puffs with { Size = (0.9f, 1.5f) }, 30, ParticleShape.Box(5, 2) with { Position = new(0, 3.2f) });

        AudioClip blow = "sfx/park/worker_hammer";
        root.Add<ClipPlayer>()
            .Add(Hammering(Mood("Sleeping", "asleep", "idle", "idle"), hammerer, seconds: 1.8f)
                .Stretch(hut, (0, 1, 1), (0.9f, 0.98f, 1.04f), (1.8f, 1, 1)))
            .Add(Startled(Mood("Arrive", "awake", "wave", "wave"), hut, seconds: 2))
            .Add(Startled(Mood("WakeUp", "awake", "jump_joy", "point"), hut, seconds: 1.1f))
            .Add(Hammering(Mood("Working", "working", "idle", "cheer"), hammerer, seconds: 0.22f)
                .Stretch(hut, (0, 1.05f, 0.94f), (0.11f, 0.96f, 1.07f), (0.22f, 1.05f, 0.94f))
                .Active(flurry, (0, true))
                .At(0.17f, () => KroxySfxManager.PlayOnceSfx(site.HasFocus ? blow : null)));
        return root.Add(new Animator { Controller = Moods });

        // The arm is set to 0 because Arrive and WakeUp do not hammer and would otherwise keep it
        // raised from the clip before.
        Clip Mood(string name, string face, string hammererDoes, string plannerDoes) => new Clip(name)
            .Frames(hut.Get<SpriteRenderer>()!, (0, $"cage;hut-{face}"))
            .Step(hammerer.Keep, (0, hammererDoes))
            .Step(planner.Keep, (0, plannerDoes))
            .Set(degrees => hammerer.TurnPart("arm_far", degrees), (0, 0));
    }

    /// <summary>
    /// A slow lift and a quick blow: at 1.8 seconds the arm is up at 1.26 and down at 1.44. At 0.22
    /// it lands at 0.176, so the sound at 0.17 meets it.
    /// </summary>
    static Clip Hammering(Clip clip, Puppet builder, float seconds) => clip.Looping().Set(
        degrees => builder.TurnPart("arm_far", degrees), (0, -35), (seconds * 0.7f, -95), (seconds * 0.8f, -25), (seconds, -35));

    /// <summary>
    /// The hut has settled after 0.3 seconds; the last key only holds it, to give the clip its
    /// length. So seconds must not be less than 0.3.
    /// </summary>
    static Clip Startled(Clip clip, SceneObject hut, float seconds) =>
        clip.Stretch(hut, (0, 1.1f, 0.86f), (0.12f, 0.92f, 1.16f), (0.3f, 1, 1), (seconds, 1, 1));

    static SceneObject Post(SceneObject root, string name, float x, float y) => Spot(root, name, x, y).Scaled(1.1f);

    static Puppet Builder(SceneObject spot, string figure) =>
        spot.Add("Figure").Add(new Puppet { Figure = figure, Motion = "people" });
}
