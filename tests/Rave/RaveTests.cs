/*
 * Plays the rave party through the park's own buttons and dialogs, on a clock that the tests move.
 * GoToParty sets the weekday, boots the sample park, opens it and brings the camera to the party
 * cell; Pick then fills the dance floor from the cage. The sample has a single gem, the price of
 * one song, so a payment shows as 0 and a refund as 1. It must be changed before GoToParty, which
 * boots from it.
 */
namespace Kroxy.Tests.Rave;

/// <summary>The DJ's days, the dancers' places, and a party from the first beat to the last.</summary>
public sealed class RaveTests : GameTest
{
    readonly SamplePark m_pSample;
    readonly SaveFile.cDinoCage m_pRecord;

    public RaveTests()
    {
        m_pSample = new(xp: 24, coins: 0, gems: 1);
        m_pRecord = m_pSample.Cage(eDinoID.Dino5, 1, 2, 3);
    }

    /// <summary>
    /// Looked up anew at each use, so that after a restart the tests see the cells of the new park
    /// and not those of the old one.
    /// </summary>
    static KroxyParkCell_Cage Cage => Park.GetCage(0)!;
    static KroxyParkCell_RaveParty Party => Park.GetAllCells().OfType<KroxyParkCell_RaveParty>().Single();

    [WorldTheory]
    [InlineData(DayOfWeek.Thursday, false)]
    [InlineData(DayOfWeek.Friday, true)]
    [InlineData(DayOfWeek.Saturday, true)]
    public void The_DJ_comes_for_the_weekend_and_each_has_its_song_whichever_day_one_plays(DayOfWeek day, bool present)
    {
        GoToParty(day);
        var song = Party.SelectedRavePartySettings;
        // Seven days later it is the same weekday, so present still holds, but the song must have
        // changed.
        Time.Device.Advance(TimeSpan.FromDays(7));
        HerokuSessionManager.RestartGame();
        PressPlay();
        Assert.NotEqual(song, Party.SelectedRavePartySettings);
        Park._ParkCamera.MoveToParkCellNow(Party.ParkPosition);
        Host.Run(1);

        Assert.Equal(present, Party._DjBrunsel.IsActive);
        Assert.Equal(present, Party._Slots[0]._IconAddDino.IsActive);   // nobody is asked to a floor that is closed
        // The DJ's place answers a click on any of these days; only the content of the dialog
        // differs.
        Party._DjBrunsel.OnClicked();
        UntilDialog("DialogRaveParty");
        Assert.True(Find(present ? "DialogRaveParty/NoDancers" : "DialogRaveParty/Away").IsActive);
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_DJ_finds_a_park_that_has_been_open_since_Thursday(bool seen)
    {
        GoToParty(DayOfWeek.Thursday);
        // Looking away covers the case where the cell is out of sight when the day changes and has
        // to catch up when the camera returns.
        if (!seen) Eye.MoveToParkCellNow(new(-3));
        Time.Device.Advance(TimeSpan.FromDays(1));
        Host.Run(1);
        Eye.MoveToParkCellNow(Party.ParkPosition);
        Host.Run(1);
        Assert.True(Party._DjBrunsel._StateActive.IsActive && Party._Slots[0]._IconAddDino.IsActive);
    }

    [WorldFact]
    public void No_two_weekends_running_have_the_same_song()
    {
        var weeks = Economy.All<RavePartySettingsSO>();
        // Pairs each week with the next and the last with the first, because the list starts over:
        // A, B, C gives AB, BC and CA.
        Assert.All(weeks.Zip([.. weeks[1..], weeks[0]]), pair => Assert.NotEqual(pair.First._Song.Name, pair.Second._Song.Name));
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_paid_song_holds_the_camera_until_it_ends_or_is_stopped(bool toTheEnd)
    {
        List<bool> ends = [];
        // The list must end with exactly one entry, so a party that reports its end twice fails as
        // well.
        KroxyParkCell_RaveParty.EventStopParty += (_, completed) => ends.Add(completed);
        GoToParty(DayOfWeek.Saturday);
        Screen.WindowSize = new(1920, 1080);
        // The camera starts one cell off, so that the check after the start proves that the party
        // has fetched it.
        Eye.MoveToParkCellNow(Party.ParkPosition.Beside(-1));
        Host.Step();
        Pick(slot: 1, "Left/ButtonPick");
        TapAndWait("Dj/Music");
        // Saturday becomes Sunday here, a day on which the DJ is away.
        Time.Device.Advance(TimeSpan.FromDays(1));   // he would leave, but not in the middle of a talk
        TapAndWait("DialogRaveParty/ButtonStart");
        Assert.Equal((0, false, Party.ParkPosition), (Stored._BillsNo, Eye.MovementActive, Eye.ParkPosition));
        // The dancers are fixed while the song plays, so a tap on a slot must open nothing.
        TapAndWait("Slot1");
        Assert.Equal(0, DialogManager.singleton.NumOpenedDialogs);

        Host.Run(30);
        var dance = Party._Slots[0]._Animation;
        Assert.Equal(128 / 60f, dance.Speed, precision: 4);
        // The dancer must be at the same point of its cycle as the stage animation, not merely run
        // at the same speed.
        Assert.Equal(Party._RaveAnimations[0].NormalizedTime, dance.NormalizedTime, tolerance: 0.02);
        Assert.True(Scenes.Find("FXRaveConfetti") is not null && Scenes.Find("FXRaveNotes") is null);

        Host.Press(Key.Escape);
        UntilDialog("DialogRaveParty");
        // The rest of the song plays out behind the open dialog, which must then close by itself.
        if (toTheEnd) Host.Run(14);
        else TapAndWait("DialogRaveParty/ButtonStop");
        Assert.Equal([toTheEnd], ends);
        Assert.Equal(0, DialogManager.singleton.NumOpenedDialogs);
        Assert.True(Park._ParkCamera.MovementActive && Scenes.Find("FXRaveConfetti") is null && dance.Current!.Name == "Idle");
        // The song is settled, so no gem is owed any more, and the DJ makes up for the departure
        // that the talk and the party had put off.
        Assert.Equal((0, false), (Stored._RaveSongGems, Party._DjBrunsel.IsActive));
    }

    [WorldFact]
    public void A_song_is_paid_back_when_the_game_ends_in_the_middle_of_it()
    {
        GoToParty(DayOfWeek.Saturday);
        Pick(slot: 1, "Left/ButtonPick");
        TapAndWait("Dj/Music");
        TapAndWait("DialogRaveParty/ButtonStart");
        Assert.Equal((true, 0), (Party.IsPartyActive, Stored._BillsNo));
        // The restart cuts the song off without a stop, so the gem must come back from what the
        // save remembers in _RaveSongGems, and that must be cleared with the refund.
        HerokuSessionManager.RestartGame();
        PressPlay();
        Assert.Equal((1, 1, 0), (Shared.Gems.CounterValue, Stored._BillsNo, Stored._RaveSongGems));
    }

    [WorldFact]
    public void No_song_is_sold_while_the_park_is_closed()
    {
        GoToParty(DayOfWeek.Saturday);
        // GoToParty has opened the park, so it is closed again by hand before the DJ is asked.
        Park._ParkOpen.Value = false;
        Pick(slot: 1, "Left/ButtonPick");
        TapAndWait("Dj/Music");
        Assert.Equal((true, false), (Find("ParkClosed/ButtonOk").IsActive, Find("DialogRaveParty/Offer").IsActive));
    }

    [WorldFact]
    public void Dancers_leave_their_cage_and_return_and_a_trainee_is_never_in_two_places()
    {
        // The training of the third dinosaur is due at this very moment but not yet concluded, so
        // it can still dance.
        m_pRecord._Dinos[2]._TrainingCompletedDate = UtilTime.SaveTime(TimeManager.Now);
        GoToParty(DayOfWeek.Saturday);
        Pick(slot: 1, "Left/ButtonPick");
        Pick(slot: 2, "Left/ButtonPick");
        Assert.Equal([3, 2], Party._Slots[..2].Select(slot => slot.SelectedDino!._Level + 1));
        Assert.Equal([1], Cage.ActiveDinos.Select(dino => dino.Level));

        Pick(slot: 2, "Right/ButtonPick");
        // Changing the choice for slot 2 sends the level 2 dinosaur home and takes the level 1
        // dinosaur instead.
        Assert.Equal([2], Cage.ActiveDinos.Select(dino => dino.Level));
        Pick(slot: 2, "Left/ButtonRemove");
        // Slot 2 was emptied by hand, but slot 1 still holds the trainee. The boost must take it
        // off the floor, so that all three are counted in the cage and none in the slots.
        TrainingContent.Training.ActivateBoost();
        Assert.Equal((3, 0), (Cage.NumDinosActive, Party.NumDinosInSlots));
    }

    void GoToParty(DayOfWeek day)
    {
        // The difference of two weekdays is a number of days with Sunday as 0: from Sunday to
        // Friday is 5. It is negative if the clock's day lies later in the week than the wanted
        // one.
        Time.Device.Advance(TimeSpan.FromDays(day - Time.Device.Now.DayOfWeek));
        (m_pSample.Save._PrevDayInRow, m_pSample.Save._DayRewardConsumed) = (int.MaxValue, true);   // no daily gift in the way
        BootIntoPark(m_pSample);
        Scenes.FindAll<KroxyParkCellObject_TicketBooth>()[0].OnButtonCollectPressed();   // it opens the park
        Park._ParkCamera.MoveToParkCellNow(Party.ParkPosition);
        Host.Run(1);
    }

    /// <summary>
    /// The buttons count slots from 1 and Party._Slots from 0, so slot 1 here is _Slots[0] in the
    /// checks.
    /// </summary>
    void Pick(int slot, string button)
    {
        TapAndWait($"Slot{slot}");
        TapAndWait(button);
    }
}
