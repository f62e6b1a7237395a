/*
 * Tests how the ticket booth fills its till over time, pays it out, closes and reopens the park,
 * and is upgraded. Enter decides how long ago the till was last tapped, and with it how much has
 * gathered and whether the opening hours are over. Most expected amounts come from Income, which
 * asks the game's own formula; the first test ties that formula to fixed numbers. Ranges a few
 * seconds wide allow for the frames that pass between entering and checking.
 */
namespace Kroxy.Tests.Street;

public sealed class TicketBoothTests : StreetTest
{
    static KroxyParkCellObject_TicketBooth Booth => Entrance._TicketBooth;
    static int Till => Shared.BoothCoins.RealValue;

    /// <summary>
    /// Reads the likes and the opening time at the moment of the call, so it gives the right amount
    /// only after Enter, and for the booth's present level.
    /// </summary>
    static int Income(int seconds) =>
        TicketIncome.Of(Shared.Gameplay, TicketIncome.PerMinute(Shared.Likes.RealValue), seconds, Booth.ActivityTime);

    void Enter(int minutesSinceTap, SamplePark? sample = null)
    {
        // A sample handed in must be complete by now, since later changes to it would come after
        // the park has been entered.
        sample ??= Sample();
        sample.Save._TicketBoothClickTime = DateText.Invariant(TimeManager.Now.AddMinutes(-minutesSinceTap));
        EnterPark(sample);
        Host.Run(0.5f);
    }

    [WorldFact]
    public void Long_stretches_pay_less_than_short_ones()
    {
        // With 10 likes an hour is 360 times as long as ten seconds but pays 1020 against 4, or
        // 255 times as much. Without likes nothing is paid, however long the stretch.
        var rules = new GameplaySO { _IncomeValueScale = 1, _IncomeParameter = 0.5f };
        (int Likes, int Seconds, int Coins)[] cases =
            [(10, 10, 4), (10, 3600, 1020), (100, 10, 15), (100, 3600, 3000), (0, 3600, 0)];
        Assert.All(cases, it =>
            Assert.Equal(it.Coins, TicketIncome.Of(rules, TicketIncome.PerMinute(it.Likes), it.Seconds, 3600)));
    }

    [WorldFact]
    public void A_closed_park_pays_its_hours_once_and_opens_after_the_alarm()
    {
        // Ten hours are longer than the booth stays open, so the till stops at the income of one
        // full ActivityTime and the park is closed.
        Enter(minutesSinceTap: 600);
        int waiting = Till, opened = 0;
        KroxyParkManager.EventParkOpened.Listen(Park, _ => opened++);
        Assert.Equal((Income(Booth.ActivityTime), false), (waiting, Park.IsParkOpen));

        Tap("TicketBooth/Till/Bubble");
        // The tap has emptied the till already, so this press must add nothing to the coins.
        Booth.OnButtonCollectPressed();
        Assert.Equal((10_000 + waiting, 0, false), (Shared.Coins.RealValue, Till, Park.IsParkOpen));
        Host.Run(2.1f);
        Assert.Equal((1, true), (opened, Park.IsParkOpen));
        Host.Run(10);
        // 12.1 seconds have been run since the tap, and the range lies around that.
        Assert.InRange(Till, Income(11), Income(13));
    }

    [WorldFact]
    public void A_start_keeps_what_the_till_has_counted_and_counts_only_the_rest()
    {
        // Of the 30 minutes, or 1800 seconds, 1200 are counted and lie in the till as 5000 coins.
        // The 600 that remain are added on top.
        var sample = Sample();
        (sample.Save._TicketBoothLevel, sample.Save._TicketBoothTill, sample.Save._TicketBoothCounted) = (5, 5000, 1200);
        Enter(minutesSinceTap: 30, sample);
        Assert.InRange(Till, 5000 + Income(600), 5000 + Income(602));
    }

    [WorldFact]
    public void A_click_right_after_a_pause_pays_for_all_of_it()
    {
        Enter(minutesSinceTap: 0);
        App.Pause(true);
        Time.Device.Advance(TimeSpan.FromMinutes(15));
        App.Pause(false);
        // No frame runs between the end of the pause and this press, so the press itself has to
        // bring the till up to date for the 900 seconds.
        Booth.OnButtonCollectPressed();
        Assert.InRange(Shared.Coins.RealValue - 10_000, Income(900), Income(902));
    }

    [WorldFact]
    public void Who_looks_at_a_small_park_time_and_again_loses_nothing()
    {
        Enter(minutesSinceTap: 0);
        // Makes the cell active again after every second, when little has been earned. If the
        // fraction of a coin were dropped each time, the till would fall far behind; the lower
        // bound asks for at least a third of an undisturbed minute.
        for (int second = 0; second < 60; second++)
        {
            Host.Run(1);
            Booth.CellOnBecameActive();
        }
        Assert.InRange(Till, Income(60) / 3, Income(61));
    }

    [WorldFact]
    public void What_the_bank_has_no_room_for_stays_in_the_till()
    {
        Enter(minutesSinceTap: 600);
        int waiting = Till;
        // Leaves room for 5 coins above the 10,000 in the bank. The rest must stay in the till and
        // also reach the save, or it would be lost at the next start.
        Shared.Coins.SetMax(10_005, clampValues: false);
        Booth.OnButtonCollectPressed();
        Assert.Equal((10_005, waiting - 5, waiting - 5), (Shared.Coins.RealValue, Till, SaveGame.File._TicketBoothTill));
    }

    [WorldFact]
    public void A_park_that_closed_with_an_empty_till_can_be_opened_for_new_hours()
    {
        Enter(minutesSinceTap: 0, new SamplePark(xp: 0, coins: 0, gems: 0));
        Time.Device.Advance(TimeSpan.FromHours(1));
        Until(() => !Park.IsParkOpen, 11);
        Host.Run(0.5f);

        Tap("TicketBooth/Till/Bubble");
        // Goes away while the alarm is still running, which has to open the park at once and not
        // leave it shut.
        Eye.MoveToParkCellNow(new(-4));
        Assert.True(Park.IsParkOpen, "Leaving cuts the alarm short.");
        GoTo(Entrance);
        Host.Run(11);
        Assert.True(Park.IsParkOpen);
    }

    /// <summary>
    /// Both ways cover 50 minutes, or 3000 seconds, with a boost of 1800 seconds inside them. The
    /// boosted part counts twice: 1200 + 2 * 1800 = 4800, which is 1.6 times the plain income.
    /// Opening hours still use up 3000 seconds, not 4800.
    /// </summary>
    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_boost_doubles_its_own_half_hour_wherever_the_player_is_and_leaves_the_opening_hours_alone(bool away)
    {
        var sample = Sample();
        sample.Save._TicketBoothLevel = 5;
        if (away) sample.Save.GetPowerupSaveData("Income")._DueDate = UtilTime.SaveTime(TimeManager.Now.AddMinutes(-10));
        Enter(minutesSinceTap: away ? 50 : 0, sample);
        if (!away)
        {
            Eye.MoveToParkCellNow(new(-4));
            Time.Device.Advance(TimeSpan.FromMinutes(10));
            Booth._PowerUpIncome.StartPowerup();
            Time.Device.Advance(TimeSpan.FromMinutes(40));
            Host.Run(1);
            GoTo(Entrance);
        }
        Assert.InRange(Till, Income(3000) * 1.6 - 2, Income(3003) * 1.6 + 1);
        Assert.InRange(Booth.ActivityTime - Booth.CalcSecondsToClose(), 3000, 3003);
    }

    [WorldFact]
    public void The_booth_tells_what_the_gate_took_today()
    {
        Enter(minutesSinceTap: 600);
        int taken = Till;
        Tap("TicketBooth/Till/Bubble");
        TapAbove(Booth, 1.5f);
        var week = UntilDialog<DialogTicketBooth>(seconds: 5).Object.GetInChildren<IncomeChart>()!;
        // The highest amount on the chart is today's, so its bar, the last child, stands at full
        // scale.
        Assert.Equal((Text.Grouped(taken), 1), (week._ChartMaxText.Value, week.Object.Children[^1].Transform.Scale.Y));
    }

    [WorldFact]
    public void An_upgrade_is_paid_once_and_saved_before_the_booth_changes()
    {
        Enter(minutesSinceTap: 5);
        TapAbove(Booth, 1.5f);
        var dialog = UntilDialog<DialogTicketBooth>(seconds: 5);
        Tap("ButtonUpgrade");
        // Pressed again while the first upgrade is under way. One price of 1,500 coins and 2 gems
        // is gone and the save says level 2, while the booth in the scene still shows level 1.
        dialog.EvBtnUpgradePressed();
        Assert.Equal((2, 8500, 18, 1), (Stored._TicketBoothLevel, Stored._CoinsNo, Stored._BillsNo, Booth.Level));
        UntilFree();
        Assert.Equal(2, Booth.Level);

        int till = Till;
        Host.Run(11);
        Assert.True(Till > till, "The booth has to sell on while the player looks at it.");
    }

    [WorldFact]
    public void A_new_booth_opens_the_park_and_has_two_minutes_of_coins_once_the_mentor_has_spoken()
    {
        var sample = Sample();
        // At level 0 ten hours of absence bring no coins and the park stays closed.
        sample.Save._TicketBoothLevel = 0;
        sample.Save._TutorialCompleted.Remove(nameof(KroxyTutorialSO.eTutorialID.TicketBooth));
        Enter(minutesSinceTap: 600, sample);
        GoTo(Park.GetCell(-1)!);
        Eye.MoveToParkCell(default);
        Assert.Equal((0, false), (Till, Park.IsParkOpen));

        ListenToTheMentorUntil(() => Spotlight.IsAnyOn);
        TapAbove(Booth, 1);
        ListenToTheMentorUntil(() => Till > 0);
        Assert.Equal((1, true, false), (Stored._TicketBoothLevel, Park.IsParkOpen, Spotlight.IsAnyOn));
        Assert.InRange(Till, Income(120), Income(150));

        // The condition also acts: on each check it strikes Enter if a dialog is open, so the
        // mentor's lines go by while the test waits.
        void ListenToTheMentorUntil(Func<bool> done) => Until(() =>
        {
            if (DialogManager.singleton.NumOpenedDialogs > 0) Input.Strike(Key.Enter);
            return done();
        });
    }

    [WorldFact]
    public void A_price_beyond_the_bank_brings_the_mentor_and_one_beyond_the_purse_the_shop()
    {
        var sample = Sample(coins: 100);
        (sample.Save._BankLevel, sample.Save._TicketBoothLevel) = (0, 2);
        Enter(minutesSinceTap: 0, sample);
        List<string> heard = [];
        DialogManager.EventShowMentor.Listen(Park, (line, _) => heard.Add(line));
        Price.EventNoCoins.Listen(Park, () => heard.Add("no coins"));
        TapAbove(Booth, 1.5f);
        var dialog = UntilDialog<DialogTicketBooth>(seconds: 5);
        dialog.EvBtnUpgradePressed();
        Assert.Equal(["ID_TREASURY_UPGRADE"], heard);
        // Raising the limit makes the price fit into the bank, but the purse still holds 100, so
        // the second press fails for want of coins. Neither press may take anything.
        Shared.Coins.SetMax(5000, clampValues: false);
        dialog.EvBtnUpgradePressed();
        Assert.Contains("no coins", heard);
        Assert.Equal((100, 20, 2), (Shared.Coins.RealValue, Shared.Gems.RealValue, SaveGame.File._TicketBoothLevel));
    }
}
