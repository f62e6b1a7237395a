/*
 * Follows the single running event through time, trips and its solution. Enter prepares a park
 * where an event can start, Running reads the current one, and ComeToGateAfter moves the clock and
 * returns to the entrance, where the tests look for the next. The park must be open for an event
 * to come.
 */
namespace Kroxy.Tests.LiveEvents;

/// <summary>One event at a time, for an hour, every five hours.</summary>
public sealed class TimedEventTests : ParkTest
{
    static ZooEventsSO? Running => Park.Object.Get<KroxyParkSpecialEventsManager>()!.SelectedEvent;

    /// <summary>At four stars the famous guest is the only event that can come.</summary>
    void Enter(bool open = true)
    {
        var park = new SamplePark(xp: 4, coins: 0, gems: 0) { Save = { _NextDailyTaskTime = null, _BankLevel = 3 } };
        park.Cage(eDinoID.Dino5, 2);
        // The booth was clicked either just now or a day ago; after a day the park counts as
        // closed.
        park.Save._TicketBoothClickTime = DateText.Invariant(TimeManager.Now.AddDays(open ? 0 : -1));
        EnterPark(park);
    }

    void ComeToGateAfter(double minutes)
    {
        if (minutes < 0) Time.Device.Shift(TimeSpan.FromMinutes(minutes));
        else Time.Device.Advance(TimeSpan.FromMinutes(minutes));
        Host.Run(2);
        Park.GetCell<KroxyParkCell_Entrance>(new(0))!._TicketBooth._IncomeButton.onClick.Invoke();   // opens the park again
        // Going to the next cell first makes the return a real arrival, even if the view was
        // already at the gate.
        Eye.MoveToParkCellNow(new(1));
        Eye.MoveToParkCellNow(new(0));
    }

    [WorldFact]
    public void It_lasts_an_hour_also_across_screens_and_the_next_comes_after_five()
    {
        Enter();
        var first = Running;
        Assert.NotNull(first);
        List<bool> restored = [];
        KroxyParkSpecialEventsManager.EventSpecialEventActivated += (_, again) => restored.Add(again);
        Travel(Place.Arena);
        Travel(Place.Park);
        Assert.Same(first, Running);

        // Counted from the start: 58 minutes, still running; 60, over; 298, none yet; 300, the
        // next one. Going back three days must not end that one.
        foreach (var (minutes, runs) in ((int, bool)[])[(58, true), (2, false), (238, false), (2, true), (-3 * 24 * 60, true)])
        {
            ComeToGateAfter(minutes);
            // The minutes stand on both sides so that a failure names its step.
            Assert.Equal((minutes, runs), (minutes, Running is not null));
        }
        // The trip restored the first event and the fifth hour brought a new one; the clock's
        // return announced nothing more.
        Assert.Equal([true, false], restored);
    }

    [WorldFact]
    public void A_closed_park_has_none()
    {
        Enter(open: false);
        Assert.Null(Running);
    }

    [WorldFact]
    public void Solving_it_pays_once_and_before_the_dialog_is_closed()
    {
        Enter();
        int reward = Running!.CoinsReward;
        var guest = Scenes.FindAll<KroxyHumanVip>()[0];
        // Two presses pay one reward, saved at once while the visible counter still shows zero.
        KroxyHumanVip.EventPressed.FastInvoke(guest);
        KroxyHumanVip.EventPressed.FastInvoke(guest);
        Assert.Equal((reward, 0), (Stored._CoinsNo, Shared.Coins.CounterValue));

        UntilDialog("DialogParkSpecialEventCompleted");
        Tap("ButtonCollect");
        Tap("ButtonCollect");
        Host.Run(4);
        Assert.Equal((reward, reward), (Shared.Coins.RealValue, Shared.Coins.CounterValue));
        // The hour is not over yet, but a solved event does not return.
        ComeToGateAfter(10);
        Assert.Null(Running);
    }

    [WorldFact]
    public void Its_reward_is_not_shown_behind_the_curtain()
    {
        Enter();
        KroxyParkFader.GoTo(Place.DinoBestiary);
        KroxyHumanVip.EventPressed.FastInvoke(Scenes.FindAll<KroxyHumanVip>()[0]);
        UntilDialog("DialogParkSpecialEventCompleted");
        // When the dialog appears, the trip that was underway at the press must have ended.
        Assert.Null(KroxyParkFader.Underway);
    }

    [WorldFact]
    public void A_dig_ends_it_but_a_look_at_the_map_does_not()
    {
        Enter();
        Travel(Place.DigSiteSelector);
        Travel(Place.Park);
        Assert.NotNull(Running);
        Travel(Place.DigSiteSelector);
        Travel(Place.DigSite);
        Assert.Null(Running);
    }
}
