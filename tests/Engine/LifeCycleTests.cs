/*
 * Checks when objects, components, routines and scenes begin and end, and what a copy takes over
 * from its original. Witness writes its callbacks into the shared Diary, and Expect compares the
 * entries since the last look and empties it. Wired has fields of several kinds, which show what
 * copying does to references, calls and state. The host advances frame by frame, so a test can
 * tell what happens at once from what waits for a step.
 */
namespace Kroxy.Tests.Engine;

/// <summary>The order in which objects, routines and scenes begin and end.</summary>
public sealed class LifeCycleTests : WorldTest
{
    /// <summary>
    /// Static, so that witnesses and static routines can write here without a reference. Tests that
    /// build something first clear it before they look.
    /// </summary>
    static readonly List<string> Diary = [];

    sealed class Witness : Component
    {
        public Action? _OnTick;

        protected override void OnCreated() => Note("created");
        protected override void OnShown() => Note("shown");
        protected override void OnStarted() => Note("started");
        protected override void OnHidden() => Note("hidden");
        protected override void OnDestroyed() => Note("destroyed");

        protected override void Tick()
        {
            Note("tick");
            // Called after the note, so a callback that throws still leaves its tick in the diary.
            _OnTick?.Invoke();
        }

        void Note(string what) => Diary.Add($"{Object.Name} {what}");
    }

    sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("Input/output error");
    }

    /// <summary>
    /// Empties the diary after comparing, so each call covers only what came since the one before.
    /// An empty text means that nothing happened.
    /// </summary>
    static void Expect(string entries)
    {
        Assert.Equal(entries, string.Join(", ", Diary));
        Diary.Clear();
    }

    [WorldFact]
    public void A_scene_lives_in_the_order_in_which_it_was_built()
    {
        Scenes.SceneLoaded += _ => Diary.Add("loaded");
        Scenes.Register("Yard", scene =>
        {
            // The witness of the child is added before that of the parent, which is why a comes
            // before b throughout. The object that is asleep must not appear at all.
            var parent = scene.Add("b");
            parent.Add("a").Add<Witness>();
            parent.Add<Witness>();
            scene.Add("asleep", active: false).Add<Witness>();
        });

        Scenes.Load("Yard");
        // Creation and showing happen within Load itself; the loaded event, starts and ticks wait
        // for the first step.
        Expect("a created, b created, a shown, b shown");
        Host.Step();
        Expect("loaded, a started, b started, a tick, b tick");
        var unload = Scenes.Unload("Yard");
        Host.Step();
        // A scene that is being unloaded still ticks once, and goes at the end of that frame.
        Expect("a tick, b tick, a hidden, a destroyed, b hidden, b destroyed");
        Assert.True(unload.IsDone && !Scenes.IsLoaded("Yard"));
    }

    [WorldFact]
    public void What_is_made_in_a_frame_starts_in_the_next_and_what_is_destroyed_goes_at_its_end()
    {
        var maker = new SceneObject("maker").Add<Witness>();
        // Makes and destroys in the middle of a tick. The second Destroy must add no second set of
        // entries, and IsAlive is false at once although the callbacks come later.
        maker._OnTick = () =>
        {
            new SceneObject("made").Add<Witness>();
            maker.Object.Destroy();
            maker.Object.Destroy();
            Assert.False(maker.IsAlive);
        };
        // Drops the entries of building the maker, which happened before the first step.
        Diary.Clear();

        Host.Step();
        Expect("maker started, maker tick, made created, made shown, maker hidden, maker destroyed");
        Host.Step();
        Expect("made started, made tick");
    }

    [WorldFact]
    public void A_line_that_nobody_can_read_stops_nothing()
    {
        List<string> heard = [];
        // An output that throws on each line must stop neither the caller nor the listeners of
        // Written.
        Log.Output = new ClosedTerminal();
        Log.Written += line => heard.Add(line.Text);
        Log.Warning("Test -> still playing");
        Assert.Equal(["Test -> still playing"], heard);
    }

    [WorldFact]
    public void A_failing_callback_is_named_and_stops_nobody_else()
    {
        new SceneObject("clumsy").Add<Witness>()._OnTick = () => throw new InvalidOperationException("oops");
        new SceneObject("next").Add<Witness>();
        Host.Step();

        // The witness after the clumsy one must still get its tick in the same frame.
        Assert.Equal("next tick", Diary[^1]);
        ExpectError("Witness on clumsy -> InvalidOperationException: oops");
    }

    [WorldFact]
    public void Replacing_keeps_only_survivors_and_an_unknown_scene_changes_nothing()
    {
        Scenes.Register("Old", scene => scene.Add("old").Add<Witness>().Object.Add("keeper"));
        Scenes.Register("New", scene => scene.Add("new").Add<Witness>());
        Scenes.Load("Old");
        // Takes the keeper out of reach of its parent's end: old is destroyed with its scene
        // below, but its child stays active.
        Find("keeper").SurviveLoads();
        Scenes.Replace("Nowhere");
        Host.Step();
        // The unknown name gives one error, and old is still there to tick in the next part.
        Assert.Equal(1, ExpectError("\"Nowhere\""));
        Diary.Clear();

        Scenes.Replace("New");
        Host.Step();
        // The old scene ends completely before the new one is created, and the new one does not
        // start within the same step.
        Expect("old tick, old hidden, old destroyed, new created, new shown");
        Assert.True(Find("keeper").IsActive);
        Assert.Equal("New", Scenes.Active.Name);
    }

    [WorldFact]
    public void What_is_destroyed_cannot_be_moved_out_of_harms_way_or_brought_back()
    {
        Scenes.Register("Yard", scene => scene.Add("shed").Add("rake").Add<Witness>());
        var yard = Scenes.Load("Yard")!;
        var (shed, rake) = (Find("shed"), Find("rake"));
        Diary.Clear();

        // The rake goes with its parent, though it is told to survive before the frame ends. The
        // calls after the step then try to bring back two dead objects.
        shed.Destroy();
        rake.SurviveLoads();
        Host.Step();
        shed.SiblingIndex = 0;
        shed.SetActive(true);
        rake.SetParent(null);

        // Taken out again at once: a dead object at the top of a scene would keep its unloading busy for ever.
        int leftOver = yard.RootList.RemoveAll(_ => true) + Scenes.Survivors.RootList.RemoveAll(_ => true);
        // Neither list may have got a dead object back, and neither object may count as active.
        Assert.Equal((0, false, false), (leftOver, shed.IsActive, rake.IsActive));
        Expect("rake hidden, rake destroyed");
    }

    [WorldFact]
    public void A_failing_listener_of_the_engine_stops_no_later_one()
    {
        var owner = new SceneObject("owner").Add<Wired>();
        // The throwing listener is added first, so the second can count only if the failure is
        // contained.
        owner.WhenDestroyed(() => throw new InvalidOperationException("oops"));
        owner.WhenDestroyed(owner.Bump);
        owner.Object.Destroy();
        Host.Step();

        Assert.Equal(1, owner._Count);
        ExpectError("oops");
    }

    [WorldFact]
    public void Held_loads_wait_side_by_side()
    {
        Scenes.Register("A", scene => scene.Add("a").Add<Witness>());
        Scenes.Register("B", scene => scene.Add("b").Add<Witness>());
        var (a, b) = (Scenes.LoadAsync("A", held: true), Scenes.LoadAsync("B", held: true));
        Host.Step(3);
        // Held loads stop at 0.9 with nothing created yet, and one does not block the other.
        Assert.Equal((0.9f, 0.9f), (a.Progress, b.Progress));
        Expect("");

        // Only b is released, so it alone may run through to its first tick, while a goes on
        // waiting.
        b.IsHeld = false;
        Host.Step();
        Expect("b created, b shown, b started, b tick");
        Assert.False(a.IsDone);
    }

    /// <summary>
    /// Holds references, a dictionary, calls, an asset and a counter, one for each rule of copying.
    /// </summary>
    sealed class Wired : Component
    {
        public List<Wired> _Friends = [];
        public Dictionary<Wired, int> _Ranks = [];
        public CallList _Pressed = new();
        public Curve? _Curve;
        public int _Count;
        /// <summary>
        /// Unlike the public fields, this state is not taken over: 7 in the template is 0 in a
        /// copy.
        /// </summary>
        internal int m_nState;

        public void Bump() => _Count++;
    }

    [WorldFact]
    public void A_copy_is_wired_to_itself_shares_assets_and_starts_with_fresh_state()
    {
        // Stands outside the template, so a copy must keep the reference to this very object.
        var outsider = new SceneObject("outsider").Add<Wired>();
        var template = new Template<Wired>("Booth", root =>
        {
            var child = root.Add("child").Add<Wired>();
            var booth = root.Add(new Wired { _Friends = [child, outsider], _Curve = Curve.Arc, m_nState = 7 });
            booth._Ranks[child] = 3;
            // Adds a method of the child and, below it, a lambda that captures the child. Both
            // must be redirected to the copied child.
            booth._Pressed.Add(child.Bump);
            booth._Pressed.Add(() => child._Count += 10);
        });

        var copy = template.Instantiate();
        copy._Pressed.Invoke();

        Assert.Equal("Booth (copy)", copy.Object.Name);
        Assert.Equal([copy.Object.Find("child")!.Get<Wired>()!, outsider], copy._Friends);
        // The two calls give 1 + 10 = 11 on the copy's child, and the child of the template stays
        // at 0.
        Assert.Equal((11, 0, 0), (copy._Friends[0]._Count, template.Component._Friends[0]._Count, copy.m_nState));
        Assert.Same(Curve.Arc, copy._Curve);
        // The key of the dictionary is redirected too, or the lookup by the copied child would
        // fail.
        Assert.Equal(3, copy._Ranks[copy._Friends[0]]);
    }

    [WorldFact]
    public void A_copy_may_be_put_inside_its_original()
    {
        var doll = new SceneObject("doll");
        // The belly is added before Copy begins, so it is copied along. Its copy must be empty, or
        // the copy would contain itself without end.
        var copy = Copier.Copy(doll, doll.Add("belly"));

        Assert.Empty(Assert.Single(copy.Children).Children);
    }

    [WorldFact]
    public void Routines_begin_at_once_end_with_their_object_and_always_clean_up()
    {
        var owner = new SceneObject("owner").Add<Wired>();
        // The routine runs up to its first real wait within this call, including the nested one.
        owner.StartRoutine(Story());
        Expect("begun, inner");
        // Time stands still for Wait.Seconds, so two seconds of running do not bring it forward.
        Time.Scale = 0;
        Host.Run(2);
        Expect("");
        Time.Scale = 1;
        // Switching off the component alone does not stop its routines. With 60 steps to a second,
        // the wait is over at the 60th step and not at the 59th.
        owner.Enabled = false;
        Host.Step(59);
        Expect("");
        Host.Step();
        Expect("a second later");

        // Switching off the object ends the routine in its long wait and runs its finally block.
        owner.Object.SetActive(false);
        // Started on an object that is off, the routine waits, and begins only when the object is
        // switched on.
        owner.StartRoutine(Story());
        Expect("cleaned up");
        owner.Object.SetActive(true);
        Expect("begun, inner");

        static IEnumerator<Wait> Story()
        {
            try
            {
                Diary.Add("begun");
                yield return Wait.For(Inner());
                Diary.Add("a second later");
                yield return Wait.RealSeconds(100);
            }
            finally { Diary.Add("cleaned up"); }
        }

        static IEnumerator<Wait> Inner()
        {
            Diary.Add("inner");
            yield return Wait.Seconds(1);
        }
    }

    [WorldFact]
    public void Repeating_calls_outlast_stopping_all_routines()
    {
        var owner = new SceneObject("owner").Add<Wired>();
        // The first call comes after 1 second and the next ones 2 seconds apart, so 5 seconds hold
        // three, at 1, 3 and 5. StopAllRoutines must not touch them, but CancelCalls does.
        owner.CallEvery(1, 2, owner.Bump);
        owner.StopAllRoutines();
        Host.Run(5);
        owner.CancelCalls();
        Host.Run(5);
        Assert.Equal(3, owner._Count);
    }
}
