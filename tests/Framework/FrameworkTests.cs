namespace Kroxy.Tests;

public sealed class FrameworkTests : WorldTest
{
    sealed class Keeper : TSingleton<Keeper>
    {
        public int Starts;

        protected override void SingletonStart() => Starts++;
    }

    sealed class Mind : QelFiniteStateMachine<List<string>>
    {
        public Mind(List<string> diary) : base(diary) => AddState(typeof(Idle), StateCurrent = new Idle(diary));
    }

    class Idle(List<string> diary) : QelFiniteStateMachineState
    {
        public override void Enter() => diary.Add($"+{GetType().Name}");
        public override void Exit() => diary.Add($"-{GetType().Name}");
    }

    sealed class Walk : Idle
    {
        public Walk(Mind mind, List<string> diary) : base(diary) => Assert.Same(mind.Context, diary);
    }

    sealed class Unmakeable : QelFiniteStateMachineState;

    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void AManagerIsMadeOnDemandStartsOnceAndSuffersNoTwin(bool fromTemplate)
    {
        if (fromTemplate) Resources.Register("Singletons", new Template("Hut", hut => hut.Add<Keeper>()));
        var keeper = Keeper.singleton;
        Assert.Equal(fromTemplate ? 1 : 0, keeper.Starts);

        var twin = new SceneObject("twin").Add<Keeper>();
        Host.Step(2);
        Assert.Equal((1, true, false), (keeper.Starts, keeper.IsSingleton, twin.IsAlive));

        keeper.Object.Destroy();
        Host.Step();
        Assert.False(Keeper.IsSingletonCreated);
    }

    [WorldFact]
    public void StatesAreMadeOnceAndFallBackWhenTheyCannotBe()
    {
        var mind = new Mind([]);
        mind.ChangeState<Walk, Idle>();
        var walk = mind.StateCurrent;
        mind.ChangeState<Walk, Idle>();
        Assert.Same(walk, mind.StateCurrent);

        mind.ChangeState<Unmakeable, Idle>();
        ExpectError("Unmakeable");
        Assert.Throws<KeyNotFoundException>(mind.ChangeState<Unmakeable, Unmakeable>);
        ExpectError("Unmakeable");
        Assert.Equal("-Idle +Walk -Walk +Walk -Walk +Idle", string.Join(' ', mind.Context));
    }

    [WorldFact]
    public void ACounterNeverDriftsHoweverOftenItIsSet()
    {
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
    public void CapsHold(bool piggy, int start, int change, int end, int raises)
    {
        var counter = new IntVariable { _Value = start, _Max = 10, _UseMax = !piggy, _UseMaxPiggy = piggy };
        int heard = 0;
        counter.onValueChanged += _ => heard++;
        counter.ApplyChange(change);
        Assert.Equal((end, raises), (counter.Value, heard));
    }

    [WorldFact]
    public void AGameEventCallsItsYoungestListenerFirstAndSurvivesTheirLeaving()
    {
        var (bell, home, calls) = (new GameEvent(), new SceneObject("home"), "");
        foreach (char name in "ABC")
            home.Add(new GameEventListener { _Events = [null, bell] })._Response.Add(() => calls += name);
        bell._Actions += () => calls += "!";
        bell.Raise();
        ((GameEventListener)home.Components[2])._Response.Add(() => home.SetActive(false));
        bell.Raise();
        Assert.Equal("CBA!C!", calls);
    }

    [WorldFact]
    public void WeightedDrawsFollowTheirWeights()
    {
        var eggs = new FishRandom();
        Assert.Equal(0, eggs.Losuj());
        foreach (float weight in (float[])[0, 1, 0, 3]) eggs.AddElement(weight);
        var drawn = Enumerable.Range(0, 4000).CountBy(_ => eggs.Losuj()).ToDictionary();
        Assert.Equal([2, 4], drawn.Keys.Order());
        Assert.InRange(drawn[2], 900, 1100);
    }
}
