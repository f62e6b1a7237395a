/*
 * Plays an egg's way through park, dig site, arena and incubator with taps, drags and a clock
 * moved by hand, and checks both the scene and the stored save. Tests shape m_pSample and the
 * economy's settings first, because EnterPark stores the sample and opens the park on it. From
 * then on they read Stored, which is what the game would find if it were killed at that moment.
 * The private helpers at the end add eggs to the sample, wait for a place to take input, and work
 * the incubator's screen.
 */
[assembly: Kroxy.Tests.ChangingLabel("Hatched/.*/Species/Label", @"ID_DINO_\d+")]

namespace Kroxy.Tests.Hatchery;

/// <summary>An egg's way from its mother through bag and incubator into a cage.</summary>
public sealed class IncubatorTests : ParkTest
{
    readonly SamplePark m_pSample;

    /// <summary>
    /// The sample is made in the constructor's body because a field initializer would run before
    /// the base constructors, which set up the host and register the game's content.
    /// </summary>
    public IncubatorTests() => m_pSample = new(xp: 0, coins: 0, gems: 5);

    /// <summary>
    /// Looked up anew at each use, and Find throws if the screen is missing, so Page and Device
    /// work only once the incubator has been reached.
    /// </summary>
    static KroxyIncubatorPage Page => Find("ScreenIncubator").Get<KroxyIncubatorPage>()!;
    static IncubatorDevice Device => Page._Devices[0];
    static KroxyParkCellObject_Incubator House =>
        Park.Object.GetInChildren<KroxyParkCellObject_Incubator>(includeInactive: true)!;

    [WorldFact]
    public void A_laid_egg_goes_into_the_bag_once_and_hatches_into_its_mothers_cage()
    {
        // A counter of 0 makes the cage due, and the probability of 1 below takes chance out of
        // the laying.
        m_pSample.Cage(eDinoID.Dino5, 2, 3)._NextEggCounter = 0;
        Economy.One<KroxyCageCommonSettingsSO>()._ProbDinoHasEgg = 1;
        EnterPark(m_pSample);
        var cage = Park.GetCage(0)!;
        Eye.MoveToParkCellNow(cage.ParkPosition);
        Host.Run(5);

        // Single also asserts that just one of the two dinosaurs carries an egg.
        Tap($"{cage.ActiveDinos.Single(dino => dino.HasEgg).Object.Name}/EggSign/Bubble");
        var egg = cage.Object.GetInChildren<KroxyParkCellObject_Egg>()!;
        Host.Tap(Park.ParkToScreenPoint(egg.Transform.Position + new Vector2(0, 0.4f)));
        // A second click on the same egg, straight after the tap, must not put another one into
        // the bag.
        egg.onPointerClick();
        Assert.Equal("Dino5", Assert.Single(Stored._Eggs._Eggs)._DinoID);
        Assert.InRange(cage.SaveData._NextEggCounter, 24, 43);
        // The test asks for no journey here: picking up the egg has to lead to the incubator.
        UntilAt(Place.Incubator);

        // Dropped away from the device, the egg must stay out of it and remain there for the
        // second drag.
        DragEgg(to: new(600, 500));
        Assert.False(Device.IsOccupied);
        DragEgg(to: Device._DropPoint.Position);
        Assert.Equal((1, 1, false), (Stored._IncubatedEggsNo, Stored._Eggs.GetIncubatorEggs().Count, Device.EggData!.IsSpecial));

        Time.Device.Advance(TimeSpan.FromHours(5));
        OpenAndCollect();
        UntilAt(Place.Park);
        // The newborn has level 1 and is appended after its elders of levels 2 and 3.
        Assert.Equal([2, 3, 1], Stored.getCage("Dino5")!._Dinos.Select(dino => dino._Level));
        Assert.True(Stored._Eggs.getCount() == 0 && cage.NumDinosActive == 3 && House._StateActiveIdle.IsActiveSelf);
    }

    [WorldTheory]
    [InlineData("due", true)]
    [InlineData("three eggs", false)]
    [InlineData("three totems", false)]
    [InlineData("three totems since a mother got her egg", true)]
    [InlineData("alone", false)]
    [InlineData("locked", false)]
    [InlineData("too soon", false)]
    public void Only_a_cage_that_is_due_gets_an_egg(string twist, bool gets)
    {
        var record = m_pSample.Cage(eDinoID.Dino5, twist == "alone" ? [1] : [1, 2]);
        m_pSample.Save._GamesNoCounter = 5;
        // Five games have been played, so a counter of 5 is just due, 6 is one game too soon and 0
        // is long due. With three golds the counter decides as well: 5 brings no egg, 0 does.
        record._NextEggCounter = twist == "too soon" ? 6 : twist.EndsWith("got her egg") ? 0 : 5;
        record._GoldsNo = twist.StartsWith("three totems") ? 3 : 0;
        // Two waiting eggs of the species still allow another, so the due rows run at the limit;
        // the third blocks it.
        for (int i = 0; i < (twist == "three eggs" ? 3 : 2); i++) AddEgg("Dino5");
        if (twist == "locked") m_pSample.Save._TutorialCompleted.Remove(nameof(KroxyTutorialSO.eTutorialID.FirstEgg));
        Economy.One<KroxyCageCommonSettingsSO>()._ProbDinoHasEgg = 1;
        EnterPark(m_pSample);

        Assert.Equal(gets, Park.GetCage(0)!.HasDinoEgg);
        if (!gets) return;
        foreach (var dino in Park.GetCage(0)!.ActiveDinos) dino.Jump();   // a startled mother lays her egg, and does not lose it
        Assert.NotNull(Park.Object.GetInChildren<KroxyParkCellObject_Egg>(includeInactive: true));
    }

    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_egg_that_nobody_has_picked_up_is_there_again_after_a_visit_to_the_arena(bool laid)
    {
        m_pSample.Save._GamesNoCounter = 5;
        // Three cages are due at once, yet TheEgg uses Single and so fails if more than one of
        // them has an egg.
        foreach (var id in (eDinoID[])[eDinoID.Dino5, eDinoID.Dino2, eDinoID.Dino1]) m_pSample.Cage(id, 1, 2)._NextEggCounter = 1;
        var common = Economy.One<KroxyCageCommonSettingsSO>();
        common._ProbDinoHasEgg = 1;
        EnterPark(m_pSample);
        if (laid) foreach (var dino in Park.GetAllCages().SelectMany(cage => cage.GetAllActiveDinos())) dino.Jump();
        string egg = TheEgg();
        // Only the text for an egg on the ground has a space, between species and kind, so the
        // space tells whether the egg was laid.
        Assert.Equal(laid, egg.Contains(' '));

        // With the chance at 0 no new egg can appear, so one that is seen after a journey must be
        // the old one.
        common._ProbDinoHasEgg = 0;
        SaveGame.File._Eggs._Eggs.AddRange([new() { _EggID = "plain" }, new() { _EggID = "plain" }]);
        for (int visit = 0; visit < 3; visit++)
        {
            Travel(Place.Arena);
            Travel(Place.Park);
            Assert.Equal(egg, TheEgg());
        }

        // Whose it is, and of which kind once that can be seen.
        static string TheEgg() => Park.Object.GetInChildren<KroxyParkCellObject_Egg>(includeInactive: true) is { } onTheGround
            ? $"{onTheGround.DinoID} {onTheGround.EggID}"
            : $"{Park.GetAllCages().Single(cage => cage.HasDinoEgg).DinoData._ID}";
    }

    [WorldFact]
    public void A_dig_can_bring_an_egg_home_and_make_a_cage_due_for_another()
    {
        m_pSample.Cage(eDinoID.Dino5, 1, 2)._NextEggCounter = 1;
        (m_pSample.Save._NextEggEvent, m_pSample.Save.SelectedLocationID) = (0, Shared.Gameplay._StartLocation._ID);
        Economy.One<KroxyCageCommonSettingsSO>()._ProbDinoHasEgg = 1;
        EnterPark(m_pSample);
        Travel(Place.DigSiteSelector);
        Travel(Place.DigSite);
        // Despite the probability of 1 the cage has no egg yet, so the one asserted after the
        // return is due to the dig.
        Assert.False(House._Notification.IsActiveSelf || Park.GetCage(0)!.HasDinoEgg);

        Scenes.Roots.SelectMany(root => root.GetAllInChildren<KroxyDigSiteObject_Egg>(includeInactive: true)).Single()
            .EvClick(cell: null!);
        Travel(Place.Park);

        Assert.True(House._Notification.IsActiveSelf && Park.GetCage(0)!.HasDinoEgg);
    }

    /// <summary>
    /// Without an excuse the newborn moves in and is counted: "special" starts with the same four
    /// as "full" and ends with five, "complete" with the same six as "every level" and ends with
    /// seven. With an excuse the number stays and the egg is kept.
    /// </summary>
    [WorldTheory]
    [InlineData("full", "Its cage is full", 4)]
    [InlineData("every level", "Their cage is full. <b>Release", 6)]
    [InlineData("boxed", "The box", 4)]
    [InlineData("special", null, 5)]
    [InlineData("complete", null, 7)]
    [InlineData("new species", null, 1)]
    [InlineData("new species, clock set back", null, 1)]
    public void An_opened_egg_is_collected_at_the_next_visit_if_there_is_room(string twist, string? excuse, int dinos)
    {
        if (twist is "full" or "special") m_pSample.Cage(eDinoID.Dino5, 1, 1, 2, 2);
        if (twist == "boxed") m_pSample.Boxed(eDinoID.Dino5, 1, 1, 1, 1);
        if (twist is "every level" or "complete")
            m_pSample.Cage(eDinoID.Dino5, 1, 2, 3, 4, 5, 6)._GoldsNo = twist == "complete" ? 3 : 2;
        // The clock that was set back puts the hatching a day ahead, though the egg is already
        // open; the open state must be enough to collect it.
        var egg = AddEgg("Dino5", TimeManager.Now.AddDays(twist.EndsWith("back") ? 1 : -1));
        (egg._ReadyAndOpen, egg._Special) = (true, twist == "special");
        EnterPark(m_pSample);
        Travel(Place.Incubator);
        Host.Run(1);

        Tap("ButtonCollect");
        Page.onCollectDino();   // a second, fast tap
        if (excuse is not null) HearMentor(excuse);
        UntilAt(Place.Park);

        Assert.Equal((dinos, excuse is null ? 0 : 1), (Stored.getCage("Dino5")!._Dinos.Count, Stored._Eggs.getCount()));
        Assert.Equal(twist.StartsWith("new species") ? 1 : 0, Park.NumCagesUnderConstruction);
    }

    [WorldFact]
    public void Gems_end_the_wait_and_the_ready_egg_is_saved_with_their_payment()
    {
        AddEgg("Dino5", TimeManager.Now.AddMinutes(25));
        EnterPark(m_pSample);
        Travel(Place.Incubator);
        int price = Shared.Gameplay.MinutesToBills(25);

        Tap("Working/ButtonSpeedUp");
        UntilDialog(nameof(DialogSpeedUpEgg));
        Tap("DialogSpeedUpEgg/ButtonSpeedUp");

        // Both are read from the save, so an egg that is ready but unpaid, or paid but not ready,
        // would show.
        Assert.True(Device.IsReady && UtilTime.HasCome(Stored._Eggs._Eggs[0]._TimeToIncubate));
        Assert.Equal(5 - price, Stored._BillsNo);
    }

    /// <summary>
    /// The minutes are the wait that must result: for "spotted" 10 minutes stay 10, while 3 days
    /// and an unreadable date both come to 30; for "forgotten" an unreadable date means a whole
    /// day.
    /// </summary>
    [WorldTheory]
    [InlineData("spotted", "in 10 minutes", 10)]
    [InlineData("spotted", "in 3 days", 30)]
    [InlineData("spotted", "unreadable", 30)]
    [InlineData("forgotten", "unreadable", 24 * 60)]
    public void House_and_marker_call_when_the_time_is_up_though_the_park_was_hidden(string kind, string date, int minutes)
    {
        var egg = AddEgg("Dino5", TimeManager.Now.AddMinutes(date == "in 3 days" ? 3 * 24 * 60 : 10));
        (egg._EggID, egg._TimeToIncubate) = (kind, date == "unreadable" ? date : egg._TimeToIncubate);
        EnterPark(m_pSample);
        Travel(Place.DinoBestiary);
        Travel(Place.Park);

        // Checks both sides of the moment: for 30 minutes, nothing may call after 29, and both
        // must after one more.
        foreach (var (wait, ready) in (ReadOnlySpan<(int, bool)>)[(minutes - 1, false), (1, true)])
        {
            Time.Device.Advance(TimeSpan.FromMinutes(wait));
            Host.Run(1);
            Assert.Equal((ready, ready), (House._StateActiveEggReady.IsActiveSelf, House._Notification.IsActiveSelf));
            Assert.Equal(ready, Find("MarkerEgg").Get<KroxyTopPanelEgg>()!.IsActive);
        }
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_first_visit_has_no_way_out_until_the_egg_is_placed_unless_there_is_none(bool hasEgg)
    {
        if (hasEgg) AddEgg("Dino5");
        EnterPark(m_pSample);
        Travel(Place.Incubator);
        Assert.Equal(!hasEgg, Page._ButtonClose.IsActive);
        if (!hasEgg) return;

        DragEgg(to: Device._DropPoint.Position);
        Until(() => Page._ButtonClose.IsActive, 3);
        Assert.Null(Page.Object.GetInChildren<KroxyTutorialArrow>());
    }

    /// <summary>
    /// Changes only the sample, so it has to come before EnterPark. Without a moment the egg has no
    /// date and must still be dragged into the device. The returned egg is the one in the list, so
    /// callers can go on changing it.
    /// </summary>
    SaveFile.cIncubatorEgg AddEgg(string species, DateTime? hatches = null)
    {
        string date = hatches is { } moment ? DateText.Invariant(moment) : "";
        m_pSample.Save._Eggs._Eggs.Add(new() { _EggID = "spotted", _DinoID = species, _TimeToIncubate = date });
        return m_pSample.Save._Eggs._Eggs[^1];
    }

    /// <summary>
    /// Waits for input too, since the curtain alone does not show that a tap would be taken.
    /// </summary>
    void UntilAt(Place place) =>
        Until(() => Places.Current == place && KroxyParkFader.Underway is null && KroxyGameInput.IsActive);

    void DragEgg(Vector2 to)
    {
        // The press gets a step of its own before the pointer moves, so that the game sees a drag
        // and not a jump.
        Input.Press(Screen.PointOf(Find("Nest1")));
        Host.Step();
        Input.Move(to);
        Host.Run(0.3f);
        Input.Release(to);
        Host.Run(1);
    }

    void OpenAndCollect()
    {
        Until(() => Find("ButtonOpen").IsActive);
        Host.Run(0.5f);
        Tap("ButtonOpen");
        // The save must say that the egg is open before the tap on the collect button, which ends
        // the visit.
        Until(() => Stored._Eggs._Eggs[0]._ReadyAndOpen);
        Host.Run(1);
        Tap("ButtonCollect");
    }

    void HearMentor(string words)
    {
        UntilDialog(nameof(DialogMentor));
        Assert.StartsWith(words, Find("DialogMentor/Text").Get<Text>()!.Value);
        // Taps through the mentor's words until the game leaves the incubator, and stops then so
        // that no tap lands in the park. Frames count from the start of the test, so the limit
        // includes those already played; it ends the loop if the mentor never does, and the
        // caller's wait then fails.
        while (Places.Current == Place.Incubator && KroxyParkFader.Underway is null && Time.Frame < 2000)
        {
            Host.Tap(Screen.Center);
            Host.Run(0.5f);
        }
    }
}
