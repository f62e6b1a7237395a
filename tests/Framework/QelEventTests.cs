/*
 * Pins down what happens when listeners change an event while it is being raised, and how the fast
 * and the safe raise differ. Calls are logged as letters, so one string shows who was called and
 * in which order. Further tests watch the memory used by a raise and the harness's own search for
 * subscriptions left behind by destroyed components.
 */
namespace Kroxy.Tests.Framework;

/// <summary>Events whose listeners come, go and fail while they are raised.</summary>
public sealed class QelEventTests : WorldTest
{
    sealed class Ear : Component
    {
        public int Heard;

        public void Hear() => Heard++;
        public void HearFlag(bool flag) => Heard++;
        public void Fail() => throw new InvalidOperationException("deaf");
    }

    /// <summary>A, B and C listen. The first time the actor is called it adds (+), removes (-) or raises again (!).</summary>
    [WorldTheory]
    [InlineData("A", "+B", "ABC", "ABC")]
    [InlineData("A", "-B", "AC", "AC")]
    [InlineData("A", "-C", "AB", "AB")]
    [InlineData("B", "-B", "ABC", "AC")]
    [InlineData("B", "-A", "ABC", "BC")]
    [InlineData("A", "+D", "ABCD", "ABCD")]
    [InlineData("C", "+D", "ABC", "ABCD")]
    [InlineData("B", "-B +B", "ABCB", "ACB")]
    [InlineData("B", "!", "ABABC", "ABC")]
    public void Listeners_may_change_the_event_during_a_raise(string actor, string deeds, string firstRaise, string secondRaise)
    {
        QelEvent ev = default;
        // The deeds are used up in the first raise, so the second shows the lasting effect on the
        // list.
        var todo = new Queue<string>(deeds.Split(' '));
        Dictionary<char, Action> listeners = [];
        string calls = "";
        foreach (char name in "ABCD") listeners[name] = () => Listen(name);
        foreach (char name in "ABC") ev += listeners[name];

        ev.FastInvoke();
        calls += "|";
        ev.FastInvoke();
        // In the last case A and B are called, B raises again and A, B, C follow; the outer raise
        // then ends without a second C. Adding B twice changes nothing, but removing and adding it
        // moves it to the end, where the same raise calls it again.
        Assert.Equal($"{firstRaise}|{secondRaise}", calls);

        void Listen(char name)
        {
            calls += name;
            // A deed leaves the queue before it is carried out; otherwise the nested raise would
            // find it again and never end.
            while (name == actor[0] && todo.TryDequeue(out string? deed))
            {
                if (deed == "!") ev.FastInvoke();
                else ev = deed[0] == '+' ? ev + listeners[deed[1]] : ev - listeners[deed[1]];
            }
        }
    }

    [WorldFact]
    public void A_raise_allocates_nothing()
    {
        QelEvent<bool> ev = default;
        ev += new Ear().HearFlag;
        // One raise before measuring keeps first-use costs out of the count.
        ev.FastInvoke(true);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) ev.FastInvoke(true);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [WorldFact]
    public void Only_the_safe_raise_skips_the_destroyed_and_survives_failures()
    {
        var (gone, last) = (new SceneObject("gone").Add<Ear>(), new SceneObject("last").Add<Ear>());
        var ev = default(QelEvent) + gone.Hear + last.Fail + last.Hear;
        gone.Object.Destroy();

        // The destroyed listener is skipped, the failure is logged and the last one is still
        // reached.
        ev.SafeInvoke();
        ExpectError("Error Invoke -> Fail -> Type = Ear -> Exception = deaf");
        Assert.Equal((0, 1), (gone.Heard, last.Heard));

        Assert.Throws<InvalidOperationException>(ev.FastInvoke);
        // The fast raise calls even the destroyed listener and stops at the exception, so the last
        // count stays at 1.
        Assert.Equal((1, 1), (gone.Heard, last.Heard));
    }

    [WorldFact]
    public void The_harness_names_whoever_forgets_to_unsubscribe()
    {
        var census = new ForgottenListeners();
        var (ear, saved) = (new SceneObject("ear").Add<Ear>(), new GameEvent());
        KroxyGameInput.EventActiveChanged += ear.HearFlag;
        saved._Actions += ear.Hear;
        // A subscription counts as forgotten only when its component has been destroyed; a living
        // ear is no finding.
        Assert.Empty(census.Find());

        ear.Object.Destroy();
        Assert.Equal(["Ear.HearFlag to KroxyGameInput.EventActiveChanged", "Ear.Hear to GameEvent._Actions"], census.Find());

        // This event is static and outlives the test, so the listener has to be taken off again.
        KroxyGameInput.EventActiveChanged -= ear.HearFlag;
        saved._Actions -= ear.Hear;
    }
}
