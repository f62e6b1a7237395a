/*
 * Exercises the building blocks that the game's managers rest on: singletons, state machines,
 * counters, events, weighted draws, action queues and the resource cache. Small private types
 * stand in for real managers, states and actions and write what happens to them into a diary or a
 * count. Most tests then compare that record with the expected order, so a changed sequence fails
 * even if the final state is right.
 */
namespace Kroxy.Tests.Framework;

/// <summary>Managers, state machines, variables and queued actions.</summary>
public sealed class FrameworkTests : WorldTest
{
    sealed class Keeper : TSingleton<Keeper>
    {
        public int Starts;

        protected override void SingletonStart() => Starts++;
    }

    sealed class Mind : QelFiniteStateMachine<List<string>>
    {
        /// <summary>
        /// The first state is set directly and never entered, which is why the diary begins with
        /// "-Idle".
        /// </summary>
        public Mind(List<string> diary) : base(diary) => AddState(typeof(Idle), StateCurrent = new Idle(diary));
    }

    class Idle(List<string> diary) : QelFiniteStateMachineState
    {
        public override void Enter() => diary.Add($"+{GetType().Name}");
        public override void Exit() => diary.Add($"-{GetType().Name}");
    }

    sealed class Walk : Idle
    {
        /// <summary>
        /// The machine has to build this state by passing itself and its context; the assertion
        /// checks that both belong together.
        /// </summary>
        public Walk(Mind mind, List<string> diary) : base(diary) => Assert.Same(mind.Context, diary);
    }

    /// <summary>
    /// It offers no constructor that takes a machine and a context, so the machine cannot make it.
    /// </summary>
    sealed class Unmakeable : QelFiniteStateMachineState;

    sealed class Errand(string name, List<string> diary) : QelSystemAction
    {
        /// <summary>
        /// An errand does not end by itself. The test decides when it succeeds, which keeps the
        /// queue's order under control.
        /// </summary>
        public void Finish() => EvActionSuccess();

        protected override void ActionStartedTypeSpecific() => diary.Add($"{name} starts");
        protected override void ActionSuccessTypeSpecific() => diary.Add($"{name} done");
        protected override void ActionFailedTypeSpecific(string error) => diary.Add($"{name} {error}");
    }

    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_manager_is_made_on_demand_starts_once_and_suffers_no_twin(bool fromTemplate)
    {
        if (fromTemplate) Resources.Register("Singletons", new Template("Hut", hut => hut.Add<Keeper>()));
        var keeper = Keeper.singleton;
        // A manager from a template has already started when it is first handed out; one made on
        // demand starts during the following steps.
        Assert.Equal(fromTemplate ? 1 : 0, keeper.Starts);

        var twin = new SceneObject("twin").Add<Keeper>();
        Host.Step(2);
        // Whichever way it was made, the first keeper has started once and stays, while the twin
        // is gone.
        Assert.Equal((1, true, false), (keeper.Starts, keeper.IsSingleton, twin.IsAlive));

        keeper.Object.Destroy();
        Host.Step();
        Assert.False(Keeper.IsSingletonCreated);
    }

    [WorldFact]
    public void States_are_made_once_and_fall_back_when_they_cannot_be()
    {
        var mind = new Mind([]);
        mind.ChangeState<Walk, Idle>();
        var walk = mind.StateCurrent;
        // Changing to the current state leaves it and enters it again, but with the same object.
        mind.ChangeState<Walk, Idle>();
        Assert.Same(walk, mind.StateCurrent);

        mind.ChangeState<Unmakeable, Idle>();
        ExpectError("Unmakeable");
        // With no usable fallback the change throws before the current state is left, so the diary
        // gains no further "-Idle".
        Assert.Throws<KeyNotFoundException>(mind.ChangeState<Unmakeable, Unmakeable>);
        ExpectError("Unmakeable");
        Assert.Equal("-Idle +Walk -Walk +Walk -Walk +Idle", string.Join(' ', mind.Context));
    }

    [WorldFact]
    public void A_counter_never_drifts_however_often_it_is_set()
    {
        // The fractional start would show up in later readings if setting a value merely added
        // rounded differences.
        var counter = new IntVariable { _Value = 2.5f };
        for (int i = 0; i < 20_000; i++)
        {
            counter.SetValue(i % 9);
            Assert.Equal(i % 9, counter.Value);
        }
    }

    [WorldTheory]
    [InlineData(false, 0, 15, 10, 1)]
    [InlineData(false, 10, -13, -3, 1)]
    [InlineData(true, 8, 5, 10, 1)]
    [InlineData(true, 10, -3, 10, 0)]
    public void Caps_hold(bool piggy, int start, int change, int end, int raises)
    {
        // The ordinary cap limits the top alone: 10 - 13 gives -3. The piggy cap also refuses to
        // go down, so 10 - 3 stays 10 and nobody is told.
        var counter = new IntVariable { _Value = start, _Max = 10, _UseMax = !piggy, _UseMaxPiggy = piggy };
        int heard = 0;
        counter.onValueChanged += _ => heard++;
        counter.ApplyChange(change);
        Assert.Equal((end, raises), (counter.Value, heard));
    }

    [WorldFact]
    public void A_game_event_calls_its_youngest_listener_first_and_survives_their_leaving()
    {
        var (bell, home, calls) = (new GameEvent(), new SceneObject("home"), "");
        foreach (char name in "ABC")
            home.Add(new GameEventListener { _Events = [null, bell] })._Response.Add(() => calls += name);
        bell._Actions += () => calls += "!";
        bell.Raise();
        ((GameEventListener)home.Components[2])._Response.Add(() => home.SetActive(false));
        // C now switches off the object that carries all three listeners, so B and A drop out in
        // the middle of the raise, while the plain action is still called.
        bell.Raise();
        Assert.Equal("CBA!C!", calls);
    }

    [WorldFact]
    public void Weighted_draws_follow_their_weights()
    {
        var eggs = new FishRandom();
        // An empty draw gives 0, so elements are counted from 1. Of the weights 0, 1, 0, 3 only
        // numbers 2 and 4 can come up.
        Assert.Equal(0, eggs.Losuj());
        foreach (float weight in (float[])[0, 1, 0, 3]) eggs.AddElement(weight);
        var drawn = Enumerable.Range(0, 4000).CountBy(_ => eggs.Losuj()).ToDictionary();
        Assert.Equal([2, 4], drawn.Keys.Order());
        // A quarter of 4000 is 1000, with a standard deviation of about 27, so a margin of 100
        // rarely fails by chance.
        Assert.InRange(drawn[2], 900, 1100);
    }

    [WorldFact]
    public void Queued_actions_run_one_at_a_time_however_each_ends()
    {
        var (queue, diary) = (new QelSystemActionManager(), new List<string>());
        Errand first = new("A", diary), second = new("B", diary), third = new("C", diary);
        // A starts at once and the others wait. The repeated A is dropped, since C follows B
        // directly.
        foreach (var errand in (Errand[])[first, second, first, third]) queue.StartAction(errand);
        queue.StopAction(first);
        second.Finish();
        Assert.Equal("A starts,A Canceled,B starts,B done,C starts", string.Join(',', diary));
    }

    [WorldFact]
    public void Only_what_was_found_is_cached_and_only_a_missing_sheet_is_an_error()
    {
        Assert.NotNull(ResourcesExtension.LoadSprite("ui/tooltip"));
        Assert.Same(ResourcesExtension.LoadSprite("ui/tooltip"), ResourcesExtension.LoadSpriteFromAtlas("ui;tooltip"));
        Assert.Null(ResourcesExtension.LoadSpriteFromAtlas("ui;nothing"));
        Assert.Null(ResourcesExtension.LoadSpriteFromAtlas("nowhere;tooltip"));
        // The missing sprite stays silent and the missing sheet is reported, hence one error for
        // two failed lookups.
        Assert.Equal(1, ExpectError("LoadSpriteFromAtlas = Null"));

        Resources.Register("Bell", () => new GameEvent());
        Assert.NotNull(ResourcesExtension.LoadAsset<GameEvent>("Bell", cached: false));
        Assert.Null(ResourcesExtension.LoadAsset<GameEvent>("ui;tooltip"));
        // The two entries match the two names under which the tooltip was found; neither the
        // misses nor the uncached Bell add one.
        Assert.Equal(2, ResourcesManager.Count);
    }
}
