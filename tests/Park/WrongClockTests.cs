/*
 * Checks that the park pays, builds and counts days by time that has passed, whatever the device's
 * clock shows. Time.Device.Shift moves the date alone, while Time.Device.Advance stands for time
 * that passes in play. Set and SetClock wrap Shift, and the helpers that take an Action carry it
 * out in one situation, such as in view, in a pause or after a restart, and end in ComeBack, which
 * leads to the park. CollectTickets, Harvest and EmptyTills then measure earnings by resetting the
 * purse, and what one call takes the next can no longer find.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.Park;

/// <summary>The whole game, with every timer running, while the computer's clock is set to and fro, sleeps and travels.</summary>
public sealed class WrongClockTests : GameTest
{
    static readonly TimeSpan Days = TimeSpan.FromDays(3), Year = TimeSpan.FromDays(365);

    /// <summary>
    /// Walks the clock through steps that add up to nothing and expects no pay for them, then
    /// compares the pay for 40 minutes spent in three ways, and lastly repeats one night three
    /// times.
    /// </summary>
    [WorldFact]
    public void However_the_clock_is_set_only_time_that_has_passed_counts_and_it_counts_once()
    {
        // Hides the field of the same name, as Set wants hours: 365 * 24 = 8760.
        const double Year = 365 * 24;
        var park = SampleSaves.Grown();
        var (save, start) = (park.Save, TimeManager.Now);
        // Twenty minutes are less than any jump of the hours below, so a jump that counted would
        // bring these dates due.
        string soon = UtilTime.SaveTime(start.AddMinutes(20));
        save._Eggs._Eggs[0]._TimeToIncubate = save._Cages["Dino3"]._UnderConstructionTime = soon;
        (save.GetExpeditionData(2)._IsActive, save.GetExpeditionData(2)._ExpeditionSuccessDate) = (true, soon);
        var dinos = save._Cages["Dino9"]._Dinos;
        dinos[0]._TrainingCompletedDate = dinos[1]._TrainingBoostActiveDate = soon;
        BootIntoPark(park);
        var boost = Shared.Gameplay.GetPowerUp(PowerUpSO.eType.Income)!;
        boost.StartPowerup();
        EmptyTills();

        List<(string What, int Coins)> earned = [];
        // The hours are relative, and their running sum never rises above zero: -5 and 5 cancel,
        // and so do -8760, 8745 and 15. The date thus never gets past the starting point, and no
        // step may count as time. The zone is absolute, so the last four steps change the offset
        // alone.
        foreach (var (where, hours, zone) in ((Action<Action>, double Hours, double Zone)[])
        [
            (InSight, -2 / 3.0, 0), (InSight, 2 / 3.0, 0),
            (Minimised, -5, 0), (Minimised, 5, 0),
            (InLair, -5, 0), (InLair, 5, 0),
            (AtTitle, -Year, 0), (AtTitle, Year - 15, 0), (InSight, 15, 0),   // first the day is set right, then the hour
            (AtFriends, -72, 0), (AtFriends, 72, 0),
            (Closed, -Year, 0), (InSight, -8, 0), (Closed, 8, 0), (Closed, Year, 0),
            (InSight, 0, 1), (Closed, 0, 9), (Minimised, 0, -8), (Closed, 0, 9),   // summer time, and flights
        ])
        {
            where(() => Set(hours, zone));
            string what = $"{where.Method.Name}, {hours} h, UTC{zone:+0;-0}";
            // Game time may move on only by the real seconds, to a tenth of a minute. The step's
            // name stands on both sides so that a failure shows which step it was.
            Assert.Equal((what, 0), (what, Math.Round((TimeManager.Now - start).TotalMinutes - Time.Real / 60, 1)));
            Assert.True(boost.IsBoostActive, what);
            earned.Add((what, EmptyTills()));
        }
        save = SaveGame.File;
        Assert.All((string?[])
        [
            save._Eggs._Eggs[0]._TimeToIncubate, save._Cages["Dino3"]._UnderConstructionTime,
            save.GetExpeditionData(2)._ExpeditionSuccessDate, save._Cages["Dino9"]._Dinos[0]._TrainingCompletedDate,
            save._Cages["Dino9"]._Dinos[1]._TrainingBoostActiveDate,
        ], end => Assert.Equal(soon, end));

        // Now the date does pass the furthest point reached so far, by 2 / 3 of an hour or 40
        // minutes, so this sleep counts and uses up the boost.
        InSight(() => Set(hours: 2 / 3.0, zone: 9));   // a closed lid
        Assert.False(boost.IsBoostActive);
        int asleep = EmptyTills();
        // Another 40 minutes, with the game closed and the zone going from UTC+9 to UTC-8; the 17
        // hours between the zones must not show in the pay.
        Closed(() => Set(hours: 2 / 3.0, zone: -8));
        int abroad = EmptyTills();
        Time.Device.Advance(TimeSpan.FromMinutes(40));
        Host.Run(1);
        int awake = EmptyTills();
        Assert.InRange(asleep, awake, awake * 2);   // the boost ran for a part of it
        Assert.InRange(abroad, awake * 0.95, awake * 1.1);
        // A tenth of the yardstick leaves room for the seconds that the steps themselves take.
        AssertNone(from it in earned where it.Coins > awake / 10 select $"{it.What}: {it.Coins} coins, in 40 minutes {awake}");

        // Whoever plays with a clock that is a year behind is paid for the night, but not for going to and fro.
        Closed(() => Set(-Year, zone: -8));
        foreach (int night in (int[])[1, 2, 3])
        {
            // Each turn covers the same eight hours. The first pays more than 40 minutes do; the
            // second and third find hours already paid and may bring less than a tenth of that.
            Closed(() => Set(hours: 8, zone: -8));
            int coins = EmptyTills();
            Assert.True(night == 1 ? coins > awake : coins < awake / 10, $"{coins} in night {night}, in 40 minutes {awake}");
            Closed(() => Set(hours: -8, zone: -8));
        }
    }

    /// <summary>
    /// Dates saved at UTC+9 are read at UTC-8, where local time is 17 hours less, and two fields
    /// hold values far out of range. Tickets must still sell and the free spin must still come.
    /// </summary>
    [WorldFact]
    public void A_park_whose_dates_lie_ahead_sells_tickets_and_gets_the_wheel_all_the_same()
    {
        Set(hours: 0, zone: 9);
        var park = SampleSaves.Grown();   // from Tokyo, and from before parks had a time of their own
        (park.Save._TicketBoothClickTime, park.Save._TicketBoothCounted) = (UtilTime.SaveTime(TimeManager.Now), 3600);
        (park.Save._LotteryDay, park.Save._ClockSetBack) = (int.MaxValue, [.. Enumerable.Repeat(4e9, 99)]);   // a damaged one
        Set(hours: 0, zone: -8);
        BootIntoPark(park);
        Time.Device.Advance(TimeSpan.FromMinutes(40));
        Host.Run(1);
        Assert.True(CollectTickets() > 0);

        // Even eight days on, a lottery day of int.MaxValue lies ahead, so comparing the days
        // alone would keep the free spin away.
        Closed(() => Set(hours: 8 * 24, zone: -8));
        Assert.True(LotteryContent.LotteryFreeSpin.Value);
    }

    [WorldFact]
    public void The_pier_knows_after_a_closed_lid_that_the_race_has_begun()
    {
        Time.Device.Advance(TimeSpan.FromHours(13.5));   // the next race begins at two in the night
        var park = SampleSaves.Grown(xp: 30);
        park.Save._MultiDigUnlocked = true;
        BootIntoPark(park);
        var pier = Scenes.FindAll<KroxyParkCellObject_Multidig>(includeInactive: true).Single();
        // Shows that the race has not begun yet, or the check at the end would prove nothing.
        Until(() => pier._StateWaiting.IsActiveSelf);
        InSight(() => Set(hours: 2 / 3.0, zone: 0));
        Assert.True(pier._StateReady.IsActiveSelf);
    }

    [WorldFact]
    public void A_lid_that_was_closed_while_the_park_still_opened_brings_a_new_day_all_the_same()
    {
        BootToTitle(SampleSaves.Grown());
        int today = TimeManager.GetDaysCounter();
        Tap(PlayButton);
        Until(() => KroxyParkFader.IsArriving);
        // The shift falls into the journey to the park, with no pause or restart to announce it.
        // From 07:00 or later, 17 hours cross one midnight, and they cannot cross two.
        Time.Device.Shift(TimeSpan.FromHours(17));
        Until(() => TimeManager.GetDaysCounter() == today + 1);
    }

    [WorldFact]
    public void No_flight_brings_a_day_twice_or_costs_the_days_in_a_row()
    {
        Set(hours: 0, zone: 9);
        var park = SampleSaves.Grown();
        int today = TimeManager.DayOf(Time.Device.Now);
        (park.Save._PrevDayInRow, park.Save._DaysInRow, park.Save._DayRewardConsumed) = (today - 1, 1, true);
        Preferences.SetInt(KroxyParkCellObject_FlowerCoin.PP_COLLECT_DAY, today - 1);
        BootIntoPark(park);
        HearOut(() => SaveGame.File._DaysInRow == 2);
        SaveGame.File._DayRewardConsumed = true;
        Assert.True(Harvest() > 0);

        // From Monday evening in Tokyo to the night before in Hawaii, back, and there again for a whole day.
        foreach (var (hours, zone) in ((double, double)[])[(0, -10), (0, 9), (0, -10), (20, -10)])
        {
            // UTC+9 to UTC-10 takes 19 hours off the local time, and the way back adds them again.
            // In the last turn 20 hours pass as well, which leaves the local time 20 - 19 = 1 hour
            // later than at the start, still on the same day.
            Closed(() => Set(hours, zone));
            Host.Run(5);
            Assert.Equal((today, 2, 0), (TimeManager.GetDaysCounter(), SaveGame.File._DaysInRow, Harvest()));
        }
        // Local time gains 12 hours and 19 more from the zones, so the counter goes up by two. The
        // row grows by one and does not break over the date that the flight skipped.
        Closed(() => Set(hours: 12, zone: 9));   // on Monday night over the date line: Wednesday
        HearOut(() => SaveGame.File._DaysInRow == 3);
        Assert.Equal(today + 2, TimeManager.GetDaysCounter());
        Assert.True(Harvest() > 0);
    }

    [WorldFact]
    public void Neither_the_tills_nor_the_day_pay_again_when_the_clock_is_put_right()
    {
        Preferences.SetInt(KroxyParkCellObject_TreeCoin.PP_COLLECT_DAY, TimeManager.DayOf(Time.Device.Now) - 2);
        Preferences.SetInt(KroxyParkCellObject_FlowerCoin.PP_COLLECT_DAY, TimeManager.DayOf(Time.Device.Now) - 2);
        BootIntoPark(SampleSaves.Grown());
        int first = EmptyTills();
        Assert.True(Harvest() > 0);
        var offer = Offer!;
        float offersTime = offer.ActiveTime;
        var day = (SaveGame.File._PrevDayInRow, SaveGame.File._DaysInRow, SaveGame.File._MiniAchievementDay);

        SetClock(-Days);
        Host.Run(20);
        // At least one coin shows that the tills go on earning while the clock is behind; more
        // than a tenth of the first takings would mean that old hours were paid again.
        Assert.InRange(EmptyTills(), 1, first / 10);
        Assert.Equal(0, Harvest());
        SetClock(Days);

        Assert.InRange(EmptyTills(), 1, first / 10);
        Assert.Equal(0, Harvest());
        Assert.Same(offer, Offer);
        // The offer may lose up to two minutes to the play in between, but may neither gain time
        // nor lose the three days.
        Assert.InRange(offer.ActiveTime, offersTime - 120, offersTime);
        Assert.Equal(day, (SaveGame.File._PrevDayInRow, SaveGame.File._DaysInRow, SaveGame.File._MiniAchievementDay));
    }

    [WorldFact]
    public void Offers_that_only_a_wrong_clock_has_ended_come_in_their_turn()
    {
        var park = SampleSaves.Grown();
        park.Save.GetSpecialOfferData("weekend_bones")._Available = false;   // it would depend on the day of the week
        BootIntoPark(park);
        var first = Offer!;
        SetClock(Days);
        var second = Offer!;
        SetClock(Year);
        Assert.Null(Offer);

        SetClock(-3 * Year);   // a dead battery
        SetClock(3 * Year);
        SetClock(-Year);
        // Three years back, three forward and one back leave the clock where the second offer was
        // up, three days ahead.
        Assert.Same(second, Offer);
        InSight(() => Time.Device.Shift(-Days));
        Assert.Same(first, Offer);
        Assert.True(second.GetCanStartIAP(SaveGame.File));
    }

    [WorldFact]
    public void Hours_that_the_till_has_counted_are_not_paid_again_and_a_boost_that_is_over_does_not_come_back()
    {
        var park = SampleSaves.Grown();
        park.Save._TicketBoothClickTime = DateText.Invariant(TimeManager.Now.AddHours(-1));
        BootIntoPark(park);
        var boost = Shared.Gameplay.GetPowerUp(PowerUpSO.eType.Income)!;
        boost.StartPowerup();
        Time.Device.Advance(TimeSpan.FromSeconds(boost._Duration));
        Host.Run(11);
        int counted = Shared.BoothCoins.RealValue;

        SetClock(-Days);
        Assert.False(boost.IsBoostActive);
        // What the booth had counted stays payable with the clock behind; the tenth on top covers
        // the play since.
        Assert.InRange(CollectTickets(), counted, counted * 1.1);
        SetClock(Days);
        Assert.InRange(CollectTickets(), 0, counted / 10);
    }

    /// <summary>
    /// The steps of SetClock add up, so each is a distance from the one before. A wrong date may
    /// show a broken row, but once it is taken back the row from before must stand again.
    /// </summary>
    [WorldFact]
    public void Hours_that_were_fetched_early_cost_neither_the_next_morning_nor_the_days_in_a_row()
    {
        BootIntoPark(SampleSaves.Grown());
        var save = SaveGame.File;
        int today = save._PrevDayInRow = TimeManager.GetDaysCounter();
        (save._DaysInRow, save._DayRewardConsumed) = (2, true);

        SetClock(TimeSpan.FromHours(6));
        SetClock(TimeSpan.FromHours(-6));
        SetClock(TimeSpan.FromHours(20));
        HearOut(() => SaveGame.File._DaysInRow == 3);

        // On the next evening the clock is nine hours ahead, and so shows the morning after, which has still to come.
        SetClock(TimeSpan.FromHours(36 + 9));
        // The date ahead breaks the row, which reads 0; with the nine hours taken back it goes on
        // from 3 to 4 instead of beginning anew.
        HearOut(() => SaveGame.File._DaysInRow == 0);
        SetClock(TimeSpan.FromHours(-9));
        Closed(() => Set(hours: 12, zone: 0));
        HearOut(() => SaveGame.File._DaysInRow == 4);

        // For two evenings it is two days and nine hours ahead. The second one is paid, and not again.
        SetClock(TimeSpan.FromHours(36 + 57));
        HearOut(() => SaveGame.File._DaysInRow == 0);
        SetClock(TimeSpan.FromDays(1));
        HearOut(() => SaveGame.File._DaysInRow == 1);
        SetClock(TimeSpan.FromHours(-57));
        // Taking off the 57 hours puts both fields right: the 0 and the 1 belonged to dates that
        // have not come.
        Assert.Equal((TimeManager.GetDaysCounter(), 4), (SaveGame.File._PrevDayInRow, SaveGame.File._DaysInRow));

        SetClock(Year);
        HearOut(() => SaveGame.File._DaysInRow == 0);
        SetClock(-Year);
        Assert.Equal((TimeManager.GetDaysCounter(), 4), (SaveGame.File._PrevDayInRow, SaveGame.File._DaysInRow));
    }

    [WorldFact]
    public void What_was_touched_with_the_clock_a_year_ahead_is_neither_blocked_nor_lost_nor_paid_twice()
    {
        Server.BePlayer();
        BootIntoPark(SampleSaves.Huge());
        int me = HerokuSessionManager.HerokuId, friend = Server.AddPlayer();
        Server.Database.Run("INSERT INTO friendships VALUES ($1, $2), ($2, $1)", me, friend);
        Server.Database.Run("REPLACE INTO scores (uid, region, score, heard) VALUES ($1, '', 800, 1)", me);
        Assert.Equal(1, Crown("today's"));
        string contract = JoinTeam("Rex");
        SaveGame.File.NotePaid(0);
        JoinRace();
        SaveGame.File._MultiDigBonesWon.Add(7);
        var offer = Offer!;
        float offersTime = offer.ActiveTime;

        SetClock(Year);
        var save = SaveGame.File;
        Give("Park1");
        JoinTeam("Rex of tomorrow");
        JoinRace();
        Assert.Empty(save._MultiDigBonesWon);
        int rating = Rating();
        Assert.Equal(1, Crown("next year's"));
        // Set while the clock is a year ahead; after the return it has to be 20 minutes from the
        // new present, not a year and 20 minutes.
        save._Eggs._Eggs[0]._TimeToIncubate = DateText.Invariant(TimeManager.Now.AddMinutes(20));
        int islandsDay = LocalIslandCycle.Now.Days;
        var tournament = new MultiDigServer.EventTimer { _WaitingTime = 3600, _AliveTime = 7200 };
        Assert.True(tournament is { IsWaiting: true, IsAlive: true });
        Assert.NotSame(offer, Offer);

        SetClock(-Year);
        save = SaveGame.File;
        Give("Park2");
        // One gift under each date: the one from a year ahead must not block today's.
        Assert.Equal(2, Server.Database.Number("SELECT count(*) FROM gifts"));
        // The score of 800 reads as 660 under both dates, so the year ahead does not wear it down
        // further.
        Assert.Equal((660, 660), (rating, Rating()));
        Assert.Equal(2, Crown("another of today's"));
        AskForRace();
        // Today's seat and bones are there again, although joining the race a year ahead had left
        // the list empty.
        Assert.Equal((true, 7), (MultiDigServer.IsSignedToEvent, save._MultiDigBonesWon.Single()));
        Assert.Equal(20, (UtilTime.LoadTime(save._Eggs._Eggs[0]._TimeToIncubate) - TimeManager.Now).TotalMinutes, 1.0);
        Assert.Equal(islandsDay, LocalIslandCycle.Now.Days);
        Assert.False(tournament.IsWaiting || tournament.IsAlive);   // and so the services are asked again
        Assert.Same(offer, Offer);
        Assert.InRange(offer.ActiveTime, offersTime - 60, offersTime);

        save.DropTeam();
        // Leaving and joining again must lead to the same contract and team, with the state of its
        // tasks kept and no second row for the name.
        Assert.Equal(contract, JoinTeam("Rex"));
        Assert.Equal([2, 0, 0], save._ChallengeTaskStatus.Values.Take(3));
        Assert.Equal(1, Server.Database.Number("SELECT count(*) FROM teams WHERE name = 'Rex'"));

        // Tomorrow is a new day, with a task and a gift.
        int today = save._MiniAchievementDay;
        SetClock(TimeSpan.FromDays(1));
        save = SaveGame.File;
        HearOut(() => save._DaysInRow > 0);
        Assert.Equal((today + 1, today + 1, 1), (save._MiniAchievementDay, save._PrevDayInRow, save._DaysInRow));
        Assert.Equal(660, Rating());

        void Give(string place) => Server.Ask(me, "league/addGift", new GiftParcel(me, null, friend, place));
        int Rating() => Server.Ask<PlayerScore>(me, "league/getScore", new PlayerId(me)).Score;
        int Crown(string name) => Server.Ask<PlayerScore>(me, "league/incScore", new ScoreReport(me, 0, 1, 0, "", name)).Crowns;

        void AskForRace()
        {
            MultiDigServer.UpdateMultidigData(bForce: true);
            Until(() => MultiDigServer.m_Updated);
        }

        // The check that no seat is held comes first: in the call a year ahead it shows that
        // today's seat does not count there.
        void JoinRace()
        {
            AskForRace();
            Assert.False(MultiDigServer.IsSignedToEvent);
            RaceTicket.KeepSeat();
            var ticket = new RaceTicket(Shared.Gameplay.GetMultiDigIsland(MultiDigServer._IslandID)!);
            string seat = Server.Ask(me, "multiplayer/PlayerJoin", ticket.Request("Me"));
            Assert.True(ticket.TryTake(seat, new(Coins: 1)));
        }

        string JoinTeam(string name)
        {
            var config = Server.Ask<CoopConfig>(me, "main/Coop_GetCoopConfig", new CoopQuestion(me, CoopReport.ChallengeID));
            SaveGame.File.NoteChallenge(config.Id!);
            var joined = Server.Ask<CoopJoined>(me, "multiplayer/Coop_JoinCreateRoom",
                new CoopJoin(CoopReport.ChallengeID, name, "", "Me", "", 0, 0, config.Id));
            SaveGame.File.JoinTeam(name, joined.Due_time!, Shared.Gameplay.GetChallenge(config.ContractID)!);
            return config.Id!;
        }
    }

    static InAppSpecialOfferSO? Offer => KroxyInAppSpecialOfferManager.Current!.SelectedSpecialOffer;

    /// <summary>The director speaks before the day counts.</summary>
    void HearOut(Func<bool> counts)
    {
        // The condition is looked at before each press, so nothing is pressed if it holds already;
        // if nine presses do not bring it about, the assertion fails.
        for (int press = 0; press < 9 && !counts(); press++)
        {
            Host.Press(Key.Enter);
            Host.Run(1);
        }
        Assert.True(counts());
    }

    /// <summary>
    /// Sets the purse to 0 first, so the result is what this call alone collected, and the coins
    /// held before are lost. Cell 0 has to be the entrance, or the cast throws.
    /// </summary>
    static int CollectTickets()
    {
        Shared.Coins.Init(0, int.MaxValue);
        ((KroxyParkCell_Entrance)Park.GetCell(0)!)._TicketBooth.OnButtonCollectPressed();
        return Shared.Coins.RealValue;
    }

    static int Harvest()
    {
        Shared.Coins.Init(0, int.MaxValue);
        foreach (var plant in Scenes.FindAll<CoinPlant>(includeInactive: true)) plant.OnPressed();
        return Shared.Coins.RealValue;
    }

    /// <summary>
    /// Skips cells with neither booth nor bank. It leaves the tills empty, so two calls in a row
    /// measure the time between them.
    /// </summary>
    static int EmptyTills()
    {
        Shared.Coins.Init(0, int.MaxValue);
        foreach (var cell in Park.GetAllCells().Select(cell => cell.Object))
        {
            cell.GetInChildren<KroxyParkCellObject_TicketBooth>(includeInactive: true)?.OnButtonCollectPressed();
            cell.GetInChildren<ObjectUpgradableTypeIncome>(includeInactive: true)?.EvBtnBankPressed();
        }
        return Shared.Coins.RealValue;
    }

    /// <summary>In sleep and in flight the date moves on, and the real seconds stand still.</summary>
    static void Set(double hours, double zone)
    {
        // The hours add to the clock as it stands, while the zone replaces the old one: a second
        // Set(0, 9) moves nothing.
        Time.Device.Shift(TimeSpan.FromHours(hours));
        Time.Device.Zone = TimeZoneInfo.CreateCustomTimeZone($"{zone}", TimeSpan.FromHours(zone), null, null);
    }

    void SetClock(TimeSpan by)
    {
        Minimised(() => Time.Device.Shift(by));
        Host.Run(2);
    }

    void InSight(Action clock)
    {
        clock();
        ComeBack();
    }

    /// <summary>
    /// The frame between the pause and the change lets the game react to the pause by the old
    /// clock.
    /// </summary>
    void Minimised(Action clock)
    {
        App.Pause(true);
        Host.Step();
        clock();
        App.Pause(false);
        ComeBack();
    }

    void InLair(Action clock)
    {
        Scenes.FindAll<KroxyParkCell_Cage>(includeInactive: true).First().OnButtonLairPressed();
        UntilIn(Place.DinoLair);
        Minimised(clock);
    }

    /// <summary>
    /// Waits for the play button, so the title is up before the clock moves; Closed moves it
    /// straight after the restart.
    /// </summary>
    void AtTitle(Action clock)
    {
        HerokuSessionManager.RestartGame();
        Until(() => IsPlayUp);
        clock();
        ComeBack();
    }

    /// <summary>
    /// The friend's save is nine hours ahead of UTC and stamped three days, or 259200 s, later, so
    /// two clocks are at odds.
    /// </summary>
    void AtFriends(Action clock)
    {
        SpectatorSave.File = SampleSaves.New().Save;
        SpectatorSave.File._AheadOfUtc = 9 * 3600;
        SpectatorSave.File._TimeStamp += 3 * 24 * 3600;   // by a clock of its own
        Assert.True(KroxyParkFader.GoTo(Place.SpectatorPark));
        UntilIn(Place.SpectatorPark);
        Assert.True(TimeManager.GetTimeToNextNewDay() > TimeSpan.Zero);   // or the visit would end with the next pause
        Minimised(clock);
    }

    void Closed(Action clock)
    {
        SaveGame.SaveAndUpload();
        HerokuSessionManager.RestartGame();
        clock();
        ComeBack();
    }

    /// <summary>However that goes: a long absence leads over the title.</summary>
    void ComeBack()
    {
        // Two frames come first, so that a way to the title which the clock has set off can begin
        // before the place is looked at.
        Host.Step(2);
        if (Places.Current is not (Place.Park or Place.Outside)) KroxyParkFader.GoTo(Place.Park);
        Until(() => IsInPark || IsPlayUp);
        if (!IsInPark) PressPlay();
        Host.Run(1);
    }
}
