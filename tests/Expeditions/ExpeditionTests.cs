/*
 * Plays whole expeditions through the park's interface, from the tower door to the chart, the
 * departure, the reminder and the reward. Each test shapes the sample save first and boots the
 * park afterwards, because the game reads its trips from that save. OpenChart and Send then do the
 * player's taps, and the results are read both from the stored save and from the live trips of the
 * manager. Trips already under way are planted with Fly, and long absences are played with
 * StayAway, so no test waits for hours.
 */
[assembly: Kroxy.Tests.ChangingLabel("Offer/Card/Time/Value", "ID_EXPEDITION_TIME", "10min")]

namespace Kroxy.Tests.Expeditions;

using EState = Expedition.EState;
using eTutorialID = KroxyTutorialSO.eTutorialID;

/// <summary>Trips from the tower to the chart and home again, against the real clock service.</summary>
public sealed class ExpeditionTests : GameTest
{
    readonly SamplePark m_pSample;

    public ExpeditionTests()
    {
        // Three gems are exactly the price of the long trip, so one departure empties the purse
        // and a second payment could not go unnoticed.
        m_pSample = new(xp: 3, coins: 0, gems: 3);
        new ExpeditionsContent().Furnish(m_pSample);
    }

    static ExpeditionManager Trips => ExpeditionManager.singleton;

    [WorldFact]
    public void The_found_map_opens_the_tower_and_the_first_trip_is_taught()
    {
        // Takes the save back to before the map was found: tower locked, reminders never offered,
        // no trip sent. The lines below also reopen both lessons and hide the long trip's map.
        var save = m_pSample.Save;
        (save._ExpeditionUnlocked, save._NotificationsShowed, save._ExpeditionSendNumber) = (false, false, 0);
        save._TutorialCompleted.RemoveAll(name => name is nameof(eTutorialID.MapItem1) or nameof(eTutorialID.FirstExpedition));
        save._DiscoveredIDs.Remove("map_long");
        save._GamesNoCounter = 12;
        BootIntoPark(m_pSample);
        Assert.True(Find("ExpeditionTower/Closed").IsActiveSelf && !Find("DoorExpeditions").IsActiveSelf);
        // SkipMentor returns false on purpose: it dismisses the mentor as a side effect of
        // polling, and the wait ends only when the door stands open and input is active.
        Until(() => Find("DoorExpeditions").IsActiveSelf && KroxyGameInput.IsActive || SkipMentor(), seconds: 60);
        Host.Run(2);

        OpenChart();
        Host.Run(2.5f);
        Assert.True(Find("TutorialFinger (copy)").IsActive && Find("Long/Closed").IsActive);
        // While the first trip is being taught there is no way back; the button returns once the
        // trip has been sent.
        Assert.False(Find("Expeditions/ButtonBack").IsActive);
        Send("Short");
        UntilDialog("DialogNotifications");
        Tap("DialogNotifications/ButtonYes");
        Host.Run(1);
        Assert.True(Find("Expeditions/ButtonBack").IsActive && Stored.isTutorialCompleted(eTutorialID.FirstExpedition));
        Assert.True(Stored._NotificationsEnabled && !Find("ButtonReminders").IsActive);

        App.Pause(true);
        Assert.Single(ReminderTray.Booked, reminder => reminder.Channel == NotificationsManager.ExpeditionsChannel);

        bool SkipMentor()
        {
            if (DialogManager.singleton.IsDialogVisible("DialogMentor")) Host.Press(Key.Enter);
            return false;
        }
    }

    [WorldFact]
    public void A_game_that_is_minimised_far_from_the_park_reminds_of_the_next_trip_to_come_home()
    {
        Fly(index: 0, back: TimeSpan.FromHours(-1));
        // Of the three trips one is already home, one is due in an hour and one in five. A single
        // reminder at one hour shows that past returns are passed over and the nearest future one
        // wins.
        Fly(index: 1, back: TimeSpan.FromHours(1));
        Fly(index: 2, back: TimeSpan.FromHours(5));
        m_pSample.Save._NotificationsEnabled = true;
        BootIntoPark(m_pSample);
        KroxyParkFader.GoTo(Place.Lottery);
        UntilIn(Place.Lottery);
        // With no manager alive outside the park, the reminder cannot come from live trips and has
        // to be worked out without them.
        Assert.False(ExpeditionManager.IsSingletonCreated);

        App.Pause(true);
        var reminder = Assert.Single(ReminderTray.Booked, one => one.Channel == NotificationsManager.ExpeditionsChannel);
        Assert.Equal(1, (reminder.FireTime - Time.Device.Now).TotalHours, tolerance: 0.1);
    }

    [WorldFact]
    public void Whoever_was_never_asked_about_reminders_is_asked_after_one_take_off_and_no_other()
    {
        m_pSample.Save._NotificationsShowed = false;
        BootIntoPark(m_pSample);
        OpenChart();
        Send("Short");
        UntilDialog("DialogNotifications");
        Tap("DialogNotifications/ButtonNo");
        Host.Run(1);
        // The second take-off is given four seconds, time enough for a repeated question to show
        // itself. The refusal also has to hold at the pause, where two running trips book nothing.
        Send("Long");
        Host.Run(4);
        Assert.True(Trips.LongExpedition.IsUpdating && Stored._NotificationsShowed);
        Assert.Equal(0, DialogManager.singleton.NumOpenedDialogs);

        App.Pause(true);
        Assert.Empty(ReminderTray.Booked);
    }

    [WorldFact]
    public void The_price_is_seen_before_the_choice_and_a_double_click_on_that_pays_nothing()
    {
        BootIntoPark(m_pSample);
        OpenChart();
        Assert.Equal("3", Find("Long/Price").GetInChildren<Text>()!.Value);
        Assert.False(Find("Short/Open").Find("Price")!.IsActive);
        // The point is measured once, before the card changes, so that the second click lands on
        // the same spot whatever is there by then.
        var choose = Screen.PointOf(Find("Long/ButtonChoose"));
        Host.Tap(choose);
        // This is half of the 0.7 seconds that Send allows before it taps the start button, so the
        // second click comes too early to count as a decision.
        Host.Run(0.35f);
        Host.Tap(choose);
        Host.Run(1);
        Assert.Equal((3, EState.READY_TO_START), (Shared.Gems.RealValue, Trips.LongExpedition.CurrentState));
    }

    [WorldTheory]
    [InlineData("leave")]
    [InlineData("minimise")]
    public void A_paid_departure_starts_whatever_cuts_it_short_and_ends_on_time(string interruption)
    {
        BootIntoPark(m_pSample);
        OpenChart();
        Send("Epic");
        Assert.Equal((3, false), (Shared.Gems.RealValue, Trips.EpicExpedition.IsActive));
        // The refused Epic trip may leave dialogs open that would cover the next taps. Escape
        // returns false, so it is pressed until none is left.
        Until(() => DialogManager.singleton.NumOpenedDialogs == 0 || Escape());

        Send("Long");
        // Payment and departure must both be in the store before the interruption, or leaving now
        // could lose one of them.
        Assert.Equal((0, true), (Stored._BillsNo, Stored.GetExpeditionData(1)._IsActive));
        if (interruption == "leave") Host.Press(Key.Escape);
        else StayAway(TimeSpan.Zero);
        Assert.Equal(EState.UPDATING, Trips.LongExpedition.CurrentState);

        // The trip lasts two hours and the absence ends 20 seconds short of that. After 17 more
        // seconds about three remain, at the lowest price seen here, 1; another four carry it past
        // the end.
        StayAway(TimeSpan.FromHours(2) - TimeSpan.FromSeconds(20));
        Host.Run(17);
        Assert.Equal((EState.UPDATING, 1), (Trips.LongExpedition.CurrentState, Trips.LongExpedition.SpeedUpPrice));
        Host.Run(4);
        Assert.True(ExpeditionManager.IsAnyReadyToCollect);

        bool Escape()
        {
            Host.Press(Key.Escape);
            return false;
        }
    }

    [WorldFact]
    public void A_trip_that_came_home_overnight_is_marked_and_pays_once_at_the_tap()
    {
        Fly(index: 1, back: TimeSpan.FromHours(-20));
        // A single row makes the draw certain: seven bills on top of the three at hand give ten.
        Economy.Named<ExpeditionSO>("long")._Rewards = [new() { _NumBones = 0, _NumBills = 7 }];
        BootIntoPark(m_pSample);
        Host.Run(1);
        Assert.True(Find("MarkerExpedition/Look").IsActive && Find("ExpeditionTower/Marker").IsActiveSelf);

        OpenChart();
        Tap("Long/ButtonCollect");
        // The second tap must not pay again. The sum is checked in the store at once, before the
        // reward has been acknowledged.
        Tap("Long/ButtonCollect");
        Assert.Equal((10, false), (Stored._BillsNo, Stored.GetExpeditionData(1)._IsActive));
        Until(() => Scenes.Find("ButtonOk")?.Get<Button>()!.Interactable == true);
        Tap("ButtonOk");
        Host.Run(5);
        Assert.Equal((EState.READY_TO_START, 3), (Trips.LongExpedition.CurrentState, Trips.LongExpedition.Price));
        // The real value and the one shown by the counter must agree once the reward has finished
        // flying in.
        Assert.Equal((10, 10), (Shared.Gems.RealValue, Shared.Gems.CounterValue));
        Assert.True(Find("Expeditions/ButtonBack").IsActive);
    }

    [WorldFact]
    public void Without_the_server_a_trip_is_kept_and_the_way_back_is_open()
    {
        Fly(index: 0, back: TimeSpan.FromHours(-1));
        // An unfinished first lesson normally hides the way back, so this makes the open button
        // below a real test of the error state.
        m_pSample.Save._TutorialCompleted.Remove(nameof(eTutorialID.FirstExpedition));
        Server.Stop();
        m_pSample.Store();
        Opening.Scene(KroxyParkManager.SceneName);
        Until(() => Park.InitCompleted && KroxyGameInput.IsActive);

        OpenChart();
        // The error state must not clear the active flag, or the trip and its reward would be lost
        // with the connection.
        Assert.Equal((EState.ERROR, true), (Trips.ShortExpedition.CurrentState, Trips.ShortExpedition.IsActive));
        Assert.True(Find("Expeditions/NoInternet").IsActive && Find("Expeditions/ButtonBack").IsActive);
    }

    /// <summary>
    /// Plants a running trip in the save; a negative span means that it is already home. Call it
    /// before booting. Index 0 is the short trip and 1 the long one.
    /// </summary>
    void Fly(int index, TimeSpan back)
    {
        var record = m_pSample.Save.GetExpeditionData(index);
        (record._IsActive, record._ExpeditionSuccessDate) = (true, UtilTime.SaveTime(TimeManager.Now + back));
    }

    void OpenChart()
    {
        Park._ParkCamera.MoveToParkCellNow(new(-2));
        Host.Run(1);
        Tap("DoorExpeditions/Board");
        UntilIn(Place.Expeditions);
    }

    /// <summary>
    /// Chooses and starts a trip, with a pause for the card to offer its start button. It does not
    /// check that the trip left, so callers can also use it for departures that are refused.
    /// </summary>
    void Send(string trip)
    {
        Tap($"{trip}/ButtonChoose");
        Host.Run(0.7f);
        Tap($"{trip}/ButtonStart");
        Host.Run(0.4f);
    }
}
