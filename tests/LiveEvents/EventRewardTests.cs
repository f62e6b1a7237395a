/*
 * Makes one kind of event the only candidate, starts it from its marker, taps its actor and checks
 * the coins and the marker's disappearance.
 */
using Kroxy.Tests.Visitors;

namespace Kroxy.Tests.LiveEvents;

/// <summary>Every kind of event, from the marker in the top panel to the coins.</summary>
public sealed class EventRewardTests : CrowdTest
{
    [WorldTheory]
    [MemberData(nameof(ZooEventTests.Kinds), MemberType = typeof(ZooEventTests))]
    public void A_tap_on_whoever_is_meant_ends_the_event_and_pays(string kind)
    {
        EnterCrowd();
        Park.Object.Get<KroxyParkSpecialEventsManager>()!._SpecialEvents = [Event(kind)];
        // From zero coins and with ample room, the balance afterwards is exactly the reward, not
        // cut off by the limit.
        Shared.Coins.Init(0, max: 1_000_000);
        SaveGame.File._NextDailyTaskTime = null;
        Eye.MoveToParkCellNow(new(0));
        Host.Run(1);
        Tap("MarkerEvent");
        UntilDialog("DialogParkSpecialEvent");
        Host.Press(Key.Enter);
        Host.Run(1);

        var actor = ZooEventTests.Actor(kind);
        // A human is followed by its own position, other actors by their transform; it is read
        // anew through the function.
        TapOn(actor.Object, () => (actor as KroxyHuman)?.Position ?? actor.Transform.Position);
        UntilDialog("DialogParkSpecialEventCompleted", seconds: 6);
        Assert.Equal(Event(kind).CoinsReward, Shared.Coins.RealValue);
        Until(() => Find("MarkerEvent").Get<KroxyTopPanelEvent>()!._Fader.IsInState(ObjectInOutGroup.EState.OUT), seconds: 1);
    }
}
