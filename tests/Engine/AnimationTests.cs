/*
 * Checks that animation gives the same result however time passes, and that copies, switched-off
 * objects and finished effects behave. Some tests advance a player or puppet by hand, which gives
 * exact moments; others let the host run, so that the whole engine takes part. Callbacks write
 * into m_vHeard, whose order is then compared. The last test measures the memory that playing and
 * drawing take.
 */
namespace Kroxy.Tests.Engine;

/// <summary>Clips, animators, puppets, particles and triggers.</summary>
public sealed class AnimationTests : WorldTest
{
    readonly List<string> m_vHeard = [];

    [WorldTheory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(200)]
    public void Markers_fire_once_per_pass_however_time_is_cut(int cuts)
    {
        var player = new SceneObject("Clock").Add<ClipPlayer>();
        // The markers are added out of order on purpose: they must fire by time, not in the order
        // of adding. The last one, at 1, makes a pass one second long.
        player.Play(new Clip("Round").At(1, () => m_vHeard.Add("c")).At(0, () => m_vHeard.Add("a"))
            .At(0.4f, () => m_vHeard.Add("b")).Looping());

        // In all, 2.5 seconds pass: in one cut a single step crosses the end of the clip twice, in
        // 200 cuts a step is 0.0125 seconds.
        for (int i = 0; i < cuts; i++) player.Advance(2.5f / cuts);

        // Two full passes give abc twice, and the half pass adds a at 2.0 and b at 2.4.
        Assert.Equal("abcabcab", string.Concat(m_vHeard));
    }

    [WorldFact]
    public void A_marker_that_stops_the_clip_has_the_last_word()
    {
        var door = new SceneObject("Door");
        var player = door.Add<ClipPlayer>();
        player.Ended += clip => m_vHeard.Add("ended");
        // Stopping at 0.5 must freeze the turn halfway, at 45 of 90 degrees, and silence both the
        // later marker and Ended.
        player.Play(new Clip("Open").Turn(door, (0, 0), (1, 90)).At(0.5f, player.Stop).At(0.6f, () => m_vHeard.Add("late")));

        // One step far beyond the end, so the stop has to take effect within the step and not
        // after it.
        player.Advance(5);

        Assert.Equal(45, door.Transform.Rotation, 3);
        Assert.Empty(m_vHeard);
    }

    [WorldTheory]
    [InlineData(750, 1334, 0)]
    [InlineData(1920, 1080, 0)]
    [InlineData(3840, 1080, 6.5f)]   // beside the middle
    public void What_crosses_the_screen_begins_and_ends_beyond_the_edges_of_any_window(int width, int height, float place)
    {
        Screen.WindowSize = new(width, height);
        var camera = Scenes.Active.Add("Eye").At(20, 3).Add(new Camera { FillsWindow = true });
        var sleigh = Scenes.Active.Add("Way").At(20 + place, 3).Add("Sleigh");
        // The keys at 6 and -6 are to be moved out beyond the edges of the window, while the key
        // at 0 stays where it is.
        var clip = new Clip("Fly").Cross(sleigh, (0, 6, 1), (1, 0, 1), (2, -6, 1));

        float[] way = [.. from moment in (float[])[0, 1, 2] select At(moment)];

        const float Clearance = 2.9f;   // as on the screen, which shows 3.08 units to each side
        Assert.True(way[0] > camera.View.Right + Clearance && way[2] < camera.View.Left - Clearance, string.Join(", ", way));
        // The middle key must be exact even for a way that lies 6.5 units beside the camera.
        Assert.Equal(20 + place, way[1]);

        float At(float moment)
        {
            clip.Sample(moment);
            return sleigh.Transform.Position.X;
        }
    }

    [WorldFact]
    public void A_copied_clip_moves_and_calls_the_copy()
    {
        // The clip refers to the template's own door and to lair.Destroy. In a copy both must
        // point to the copy, or playing it would move and destroy the prototype.
        var template = new Template("Lair", lair =>
        {
            var door = lair.Add("Door");
            var clip = new Clip("Open").Move(door, (0, 0, 0), (0.5f, 2, 0)).Active(door, (0, true), (0.5f, false))
                .At(1, lair.Destroy);
            lair.Add(new ClipPlayer { PlayOnShow = true }).Add(clip);
        });
        var copy = template.Instantiate();

        // Just past the keys at 0.5, so the door has arrived and is off; the next run, to 1.1
        // seconds, passes the marker at 1.
        Host.Run(0.6f);
        Assert.Equal((new Vector2(2, 0), false), (copy.Children[0].Transform.LocalPosition, copy.Children[0].IsActive));
        Host.Run(0.5f);
        Assert.False(copy.IsAlive);
        // The prototype must be as it was built: alive, its door on and still at 0.
        Assert.True(template.Prototype is { IsAlive: true, Children: [{ IsActiveSelf: true, Transform.LocalPosition.X: 0 }] });
    }

    [WorldFact]
    public void Animator_keeps_parameters_while_off_and_reports_every_exit_once()
    {
        var dino = Scenes.Active.Add("Dino", active: false);
        var puppet = dino.Add(new Puppet { Figure = "dinos;dino2_3", Motion = "theropod" });
        var animator = dino.Add<Animator>();
        animator.Controller = new AnimatorController().State("Idle", "idle").State("Walk", "walk").Switch("Idle", "Walk", "Move")
            .Once("Attack", "attack", then: "Idle").Once("Hit", "hit", then: "Idle");
        // Set while the object is off, and it must still lead from Idle to Walk once the object is
        // shown.
        animator.SetBool("Move", true);
        dino.SetActive(true);
        Host.Step(2);
        Assert.Equal("walk", puppet.Clip);

        animator.StateExited += m_vHeard.Add;
        // The second Attack comes while the first is playing, and must leave and enter the same
        // state again.
        foreach (string trigger in (string[])["Attack", "Attack", "Hit"])
        {
            animator.SetTrigger(trigger);
            Host.Step(3);
        }
        // Hit falls back to Idle by itself, and Move, which is still set, leads on to Walk.
        Until(() => animator.State == "Walk", 5);
        dino.SetActive(false);

        // The first Walk is left for Attack, and the last one because the object is switched off,
        // which counts as an exit too.
        Assert.Equal(["Walk", "Attack", "Attack", "Hit", "Idle", "Walk"], m_vHeard);
    }

    /// <summary>The points are those that the artists' own posing script gives.</summary>
    [WorldTheory]
    [InlineData("dinos;dino2_4", "theropod", "walk", 0.93f, "foot_near", 18.30f, 25.28f)]
    [InlineData("dinos;dino1_2", "horned", "roar", 0.6f, "jaw", -26.56f, 68.87f)]
    [InlineData("dinos;dino4_6", "longneck", "grabbed", 0.1f, "head", -172.99f, 611.34f)]
    [InlineData("dinos;dino9_3", "swimmer", "fury_2", 0.5f, "tail_2", 133.59f, 66.25f)]
    [InlineData("people;child1", "people", "jump_joy", 0.35f, "head", 0.00f, 107.98f)]
    public void Puppets_stand_as_they_were_drawn(
        string figure, string family, string clip, float time, string part, float x, float y)
    {
        // One pixel per unit makes the positions directly comparable with the numbers of the
        // drawing.
        var puppet = new SceneObject("Figure").Add(new Puppet { Figure = figure, Motion = family, PixelsPerUnit = 1 });
        puppet.Play(clip);
        puppet.Advance(time);

        Assert.InRange(Vector2.Distance(new(x, y), puppet.PositionOf(part)), 0, 0.05f);
    }

    [WorldFact]
    public void An_effect_removes_itself_only_when_its_last_particle_is_gone()
    {
        var effect = Effects.Healing.Instantiate();
        Host.Run(3);
        effect.Stop();
        Host.Step(2);
        // Stopping ends only the making of new particles; those in flight keep the effect alive
        // until they fade.
        Assert.True(effect.IsAlive && effect.IsPlaying);
        Until(() => !effect.IsAlive, 2);
    }

    [WorldFact]
    public void A_steady_frame_allocates_nothing()
    {
        // Puts a puppet with an extra piece, an animator, a looping clip and a particle system on
        // one object, so that they all run in the measured frames.
        var dino = new SceneObject("Dino").Add(new Puppet { Figure = "dinos;dino2_3", Motion = "theropod", PixelsPerUnit = 1 });
        dino.Pieces.Add(new() { Part = "head", Sprite = "wear;hat_cap" });
        dino.Object.Add(new Animator { Controller = new AnimatorController().State("walk") });
        dino.Object.Add(new ClipPlayer { PlayOnShow = true }).Add(new Clip("Rock").Turn(dino.Object, (0, 0), (1, 9)).Looping());
        dino.Object.Add(new ParticleSystem { Rate = 60, Loop = true });
        var list = new DrawList();
        // Warms up first, since caches and lists may still grow in the early frames.
        Frames(200);

        // Counts this thread only, so work on other threads does not disturb the result.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Frames(200);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // Guards against a frame that is free of allocations only because nothing was drawn.
        Assert.True(list.Quads.Length > 15);

        void Frames(int count)
        {
            for (int i = 0; i < count; i++)
            {
                App.Step();
                Stage.Draw(list);
            }
        }
    }
}
