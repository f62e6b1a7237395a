/*
 * Plays the growth of the park from a prepared save to finished cages, and compares the row with a
 * string of letters. WithCages and OpenAtSite prepare the save, Open enters it and places the
 * camera, and then Hatch, a tap or a jump of the clock brings the change. The tests wait with
 * Until for the row to read as wanted and for input to be back, because the change takes several
 * frames. Some also compare the saved data, so that what is seen and what is kept agree.
 */
namespace Kroxy.Tests.Park;

/// <summary>The row, its building sites and their boxes, played in the real park.</summary>
public sealed class ParkGrowthTests : ParkTest
{
    /// <summary>
    /// Tests rely on the order: WithCages takes species from the front, and Kinds[0] to Kinds[4]
    /// stand in columns 1 to 5, before the first special cell.
    /// </summary>
    static DinosaurSO[] Kinds => Shared.Gameplay._Dinozaury;

    /// <summary>A letter for each cell right of the entrance: cage, building site, special cell, or moving cell.</summary>
    static string Row => string.Concat(Enumerable.Range(1, 30).Select(x => Park.GetCell(x) switch
    {
        null => "",
        KroxyParkCell_Cage => "C",
        KroxyParkCell_CageUnderConstruction => "b",
        var cell when cell == Park.GetFirstSpecialCageOnTheRight(x - 1) => "*",
        _ => "_",
    }));

    static SamplePark WithCages(int count, int xp = 0, int gems = 50)
    {
        var park = new SamplePark(xp, coins: 100, gems);
        foreach (var kind in Kinds.Take(count)) park.Cage(kind._ID, 1);
        return park;
    }

    void Open(SamplePark? park, int at = 0)
    {
        // A null park leaves the game to what it finds: the save written just before in one test,
        // the intro in another. The camera is placed after entering, as it needs a park to move
        // in.
        EnterPark(park);
        Eye.MoveToParkCellNow(new(at));
        Host.Run(1);
    }

    void OpenAtSite(int gems = 50, int at = 1)
    {
        // No cage stands before the site, so it takes column 1 and the row reads "b_". The camera
        // looks at it by default, from next door at 0, and from further off at -1.
        var park = WithCages(0, gems: gems);
        park.BuildingSite(eDinoID.Dino2);
        Open(park, at);
    }

    void Hatch(params DinosaurSO[] kinds)
    {
        Travel(Place.Incubator);
        // Raises the event of the collect button without a tap. All of it happens before the way
        // back, so the park meets the new dinosaurs together.
        foreach (var kind in kinds)
            KroxyIncubatorPage.EventButtonCollectPressed
                .FastInvoke(new(new() { _DinoID = $"{kind._ID}" }, Shared.Gameplay), null);
        Travel(Place.Park);
    }

    [WorldTheory]
    [InlineData(0, 0, "_")]
    [InlineData(5, 0, "CCCCC*_")]
    [InlineData(7, 60, "CCCCC*CC__")]
    [InlineData(21, 0, "CCCCC*CCCCC*CCCCC*CCCCCC_")]   // there are only three special cells
    public void The_row_is_built_from_the_save(int cages, int xp, string row)
    {
        // A special cell follows the fifth, tenth and fifteenth cage, and 60 XP bring a second
        // moving cell at the end.
        Open(WithCages(cages, xp));
        Assert.Equal(row, Row);
    }

    [WorldFact]
    public void A_cage_of_an_unknown_species_takes_no_column_but_counts()
    {
        var park = WithCages(4);
        // The unknown cage is counted as the fifth, so the special cell that follows five cages
        // comes right after four visible ones.
        park.Save._Cages["Unicorn"] = new() { _Ready = true };
        Open(park);
        Assert.Equal("CCCC*_", Row);
    }

    [WorldFact]
    public void A_completed_dress_room_tutorial_opens_the_lairs()
    {
        LocalSave.WriteSave(Json.Write(WithCages(1).Save));
        Open(null);
        Assert.True(Park.GetCage(0)!._DressRoom.IsActiveSelf);
    }

    [WorldFact]
    public void New_species_push_the_moving_cells_aside_and_input_comes_back()
    {
        Open(WithCages(4, xp: 60), at: 6);
        // Three dinosaurs make two sites, because the two of Kinds[5] share one. The special cell
        // belongs between them, as the first site is the fifth in the row.
        Hatch(Kinds[4], Kinds[5], Kinds[5]);
        Assert.False(KroxyGameInput.IsActive);
        Until(() => KroxyGameInput.IsActive, 5);

        Assert.Equal("CCCCb*b__", Row);
        Assert.All(Enumerable.Range(1, 9), x => Assert.Equal(x * Cells.Width, Park.GetCell(x)!.GlobalPosition.X, 0.01f));
        var site = Assert.IsType<KroxyParkCell_CageUnderConstruction>(Assert.Single(Park.GetAllCells(), cell => cell.HasFocus));
        Assert.Equal((Kinds[5], "2"), (site.DinoData, site._DinosNo.Value));

        // The first of the two came down unseen, and must be ready for use all the same.
        Eye.MoveToParkCellNow(new(5));
        Host.Run(1);
        Host.Tap(Screen.PointOf(Park.GetCageUnderConstruction(Kinds[4])!._Sign._Button.Object));
        Until(() => Row == "CCCCC*b__" && KroxyGameInput.IsActive);
    }

    [WorldTheory]
    [InlineData(0, "CCC_")]
    [InlineData(3, "CCCb_")]
    public void The_camera_follows_a_rebuilt_dinosaur_to_its_cage_or_to_a_new_site(int index, string row)
    {
        Open(WithCages(3), at: -1);
        Travel(Place.Reconstruction);
        string id = $"{Kinds[index]._ID}";
        // The save must hold the cage before getCage can give it the dinosaur that the event
        // carries. For index 0 the cage exists already, and the two dinosaurs expected below show
        // that it keeps its first.
        SaveGame.File.CreateCage(id);
        KroxyReconstructionPage.EventDinoCompleted.FastInvoke(false, Kinds[index], SaveGame.File.getCage(id)!.CreateDino(id, 1));
        KroxyParkFader.Go(Journeys.DinoRebuilt);
        Host.Run(12);

        if (index == 0) Assert.Equal(2, Park.GetCage(0)!.NumDinosActive);
        Assert.Equal((row, true, true), (Row, Park.GetCell(index + 1)!.HasFocus, Eye.IsFree));
        Assert.Equal(4, Stored._Cages.Values.Sum(cage => cage._Dinos.Count));
        Assert.Equal(Stored.CalcParkIncome(Shared.Gameplay), Shared.Likes.CounterValue);
    }

    [WorldFact]
    public void A_site_that_ends_during_a_drag_is_finished_before_the_players_eyes()
    {
        OpenAtSite();
        Input.Press(new(100, 1000));
        Host.Step();
        Input.Move(new(500, 1000));
        Host.Run(0.5f);
        Time.Device.Advance(TimeSpan.FromHours(1));
        Until(() => Row == "C_" && KroxyGameInput.IsActive);
        Assert.True(Park.GetCage(0)!.HasFocus);
    }

    [WorldFact]
    public void Gems_and_the_finished_cage_are_saved_together_and_paid_once()
    {
        OpenAtSite();
        int price = Shared.Gameplay.MinutesToBills(Shared.Gameplay.GetDino(eDinoID.Dino2)!._MinutesToConstruct);
        Tap("ButtonSpeedUp");
        // Checked before the wait for the finished row, so the save must hold the price and the
        // ready cage while the site is still there. The second tap must not take the price again.
        Assert.Equal((50 - price, true), (Stored._BillsNo, Stored.getCage("Dino2")!._Ready));
        Tap("ButtonSpeedUp");

        Until(() => Row == "C_" && KroxyGameInput.IsActive);
        Assert.Equal(50 - price, Shared.Gems.RealValue);
        Assert.True(Park.GetCage(0) is { HasDinoBox: true, HasFocus: true });
    }

    [WorldFact]
    public void A_cage_that_has_just_been_finished_costs_no_gem()
    {
        OpenAtSite();
        Time.Device.Advance(TimeSpan.FromHours(1));
        Tap("ButtonSpeedUp");
        Until(() => Row == "C_");
        Assert.Equal(50, Shared.Gems.RealValue);
    }

    [WorldFact]
    public void An_empty_purse_gets_an_answer_and_no_cage()
    {
        OpenAtSite(gems: 0);
        Tap("ButtonSpeedUp");
        Host.Run(3);
        Assert.Equal((1, "b_"), (DialogManager.singleton.NumOpenedDialogs, Row));
    }

    [WorldFact]
    public void A_countdown_allocates_nothing()
    {
        OpenAtSite();
        Host.Run(30);   // every digit has been seen, and all lists have grown
        // Counts this thread only, so others do not disturb it; the second reading is taken before
        // Assert runs, which may allocate itself.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Host.Run(3);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [WorldFact]
    public void A_far_site_reports_even_after_the_park_was_hidden_and_waits_to_be_seen()
    {
        int reports = 0;
        KroxyParkCell_CageUnderConstruction.EventWaitingConstructionToComplete += _ => reports++;
        OpenAtSite(at: -1);
        // Leaving and coming back hides and shows the site, and the count of 1 shows that this
        // neither loses nor doubles its report.
        Travel(Place.Incubator);
        Travel(Place.Park);
        Time.Device.Advance(TimeSpan.FromHours(1));
        Host.Run(5);
        Assert.Equal((1, "b_", true), (reports, Row, Stored.getCage("Dino2")!._Ready));

        Eye.MoveToParkCell(new(1));
        Until(() => Row == "C_" && KroxyGameInput.IsActive);
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_broad_window_sees_a_site_to_its_end_from_next_door(bool paid)
    {
        // In this width the site at column 1 is seen from column 0 without having the focus, and
        // the camera goes over to it by the end.
        Screen.WindowSize = new(1920, 1080);
        OpenAtSite(at: 0);
        if (paid) Tap("ButtonSpeedUp");
        else Time.Device.Advance(TimeSpan.FromHours(1));
        Until(() => Row == "C_" && KroxyGameInput.IsActive);
        Assert.True(Park.GetCage(0)!.HasFocus);
    }

    [WorldFact]
    public void A_site_that_ends_under_a_dialog_waits_until_that_has_gone()
    {
        OpenAtSite();
        DialogManager.singleton.ShowDialog<DialogExitGame>();
        Host.Run(1);
        Time.Device.Advance(TimeSpan.FromHours(1));
        // Looks thirty times within three seconds, because a single look at the end could miss
        // input that was taken from the dialog for a moment.
        for (int i = 0; i < 30; i++)
        {
            Host.Run(0.1f);
            Assert.Equal(("b_", true), (Row, KroxyGameInput.ReachesDialogs));
        }
        Tap("DialogExitGame/ButtonNo");
        Until(() => Row == "C_" && KroxyGameInput.IsActive);
    }

    [WorldFact]
    public void A_site_that_ends_while_the_player_leaves_is_finished_on_return()
    {
        OpenAtSite();
        Time.Device.Advance(TimeSpan.FromHours(1));
        KroxyParkFader.GoTo(Place.DigSiteSelector);
        Until(() => Places.Current == Place.DigSiteSelector && KroxyGameInput.IsActive);
        Travel(Place.Park);
        Until(() => KroxyGameInput.IsActive);
        Eye.MoveToParkCell(new(1));
        Until(() => Row == "C_" && KroxyGameInput.IsActive);
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_likes_of_an_opened_box_fly_only_while_the_player_looks(bool looks)
    {
        int flown = 0;
        KroxyCurrencyEmitter.EventEmitCurrencyBackUI += (_, likes, _) => flown += likes;
        var park = WithCages(0);
        park.Boxed(eDinoID.Dino5, 1, 1, 1);
        Open(park, at: 1);
        var box = Screen.PointOf(Park.GetCage(0)!._CageRoot.Object);
        Host.Tap(box);
        Host.Tap(box);
        int income = SaveGame.File.CalcParkIncome(Shared.Gameplay);
        // The income counts in full as soon as the box is open, while the counter still shows 0.
        // It catches up by flying likes, or without them when the camera has moved away.
        Assert.Equal((3, income, 0), (Park.GetCage(0)!.NumDinosActive, Shared.Likes.RealValue, Shared.Likes.CounterValue));

        if (!looks) Eye.MoveToParkCell(new(0));
        Host.Run(8);
        Assert.Equal((looks ? income : 0, income), (flown, Shared.Likes.CounterValue));
        Assert.Null(Park.Object.GetInChildren<KroxyParkCellObject_CageDinoBox>(includeInactive: true));
    }

    [WorldFact]
    public void The_first_site_of_the_intro_teaches_its_button()
    {
        Open(null);
        Shared.Tutorials.StopAllTutorials();
        DialogManager.singleton.HideDialog("DialogMentor");
        Assert.Equal("", Row);
        Hatch(Kinds[0]);
        Until(() => DialogManager.singleton.NumOpenedDialogs > 0);
        // Taps through the talk until the arrow shows. The limit of 20 lets a missing arrow fail
        // below instead of looping on.
        for (int i = 0; i < 20 && Scenes.Find("TutorialArrow (copy)") is null; i++)
        {
            Host.Tap(new(375, 200));
            Host.Run(1);
        }
        Assert.NotNull(Scenes.Find("TutorialArrow (copy)"));
        Assert.False(Eye.IsFree);

        Tap("ButtonSpeedUp");
        Until(() => Park.NumCages == 1 && KroxyGameInput.IsActive);
        Assert.False(Eye.MovementActive);   // until the first dinosaur is out
    }
}
