/*
 * Checks what a return to the park does to the gift streak, the professor's task and the coin
 * plants. Every test goes through ComeBack, which writes a save of a chosen day, boots to the
 * title, presses play and taps on until the gift is offered or the intro has ended. What a test
 * changes outside the save, such as the preferences or the server, has to be set before that call.
 * Days are plain numbers from Today, so a gap is a subtraction.
 */
namespace Kroxy.Tests.Street;

/// <summary>Mornings, with the real clock service.</summary>
public sealed class NewDayTests : GameTest
{
    const string Gift = nameof(DialogDailyGift);

    /// <summary>
    /// Whole days since a start at 04:00, so the number changes at four in the morning and not at
    /// midnight: 23 hours 59 minutes after the start give 0, 24 hours give 1.
    /// </summary>
    static int Today => (Time.Device.Now - new DateTime(2018, 10, 10, 4, 0, 0)).Days;

    /// <summary>Plays until the gift is offered or the park is the player's.</summary>
    void ComeBack(int afterDays, int streak, bool taken = true, bool startedToday = false, MiniAchievementSO? task = null, int progress = 0)
    {
        var sample = new SamplePark(xp: 0, coins: 0, gems: 0) { Save = { _DaysInRow = streak, _DayRewardConsumed = taken } };
        // A gap of 1 is yesterday; a negative gap such as -400 puts the noted day into the future,
        // as a wrong clock would.
        sample.Save._PrevDayInRow = Today - afterDays;
        // With startedToday the task already bears today's number while the gift still bears the
        // old one, as after a start that got no further than the title.
        sample.Save._MiniAchievementDay = startedToday ? Today : Today - afterDays;
        (sample.Save._MiniAchievementID, sample.Save._MiniAchievementVariableValue) = (task?._ID, progress);
        sample.Save._ExitTime = UtilTime.SaveTime(Time.Device.Now.AddMinutes(-90));
        bool free = false;
        BootToTitle(sample);
        // Listens before play is pressed, because an intro that ended earlier would go unnoticed
        // and the loop would run out.
        KroxyParkManager.EventIntroCompleted.Listen(KroxyParkManager.singleton, _ => free = true);
        PressPlay();
        for (int tap = 0; tap < 60 && !free && DialogManager.singleton[Gift] is null; tap++)
        {
            Host.Press(Key.Enter);
            Host.Run(0.3f);
        }
        // Exactly one of the two must be true. This also fails when 60 taps have brought neither.
        Assert.NotEqual(free, DialogManager.singleton[Gift] is not null);
        Host.Run(1.2f);
    }

    /// <summary>
    /// One day later a streak of 2 becomes 3 and pays 5 gems, while 5 starts over at 1 and pays 3.
    /// On the same day a gift already taken pays nothing, and one not taken pays 4 without raising
    /// the streak. Three days away reset it to 0, and a noted day in the future leaves it as it
    /// was.
    /// </summary>
    [WorldTheory]
    [InlineData(1, 2, 3, 5)]
    [InlineData(1, 5, 1, 3)]
    [InlineData(0, 2, 2, 0)]
    [InlineData(0, 2, 2, 4, false)]
    [InlineData(3, 2, 0, 0)]
    [InlineData(-400, 2, 2, 0)]
    public void Only_the_next_day_adds_a_gift(int afterDays, int streak, int newStreak, int gems, bool taken = true)
    {
        ComeBack(afterDays, streak, taken);
        Assert.Equal(90, Park.AwayMinutes);
        if (gems > 0)
        {
            Tap("ButtonCollect");
            Host.Press(Key.Escape);
            Assert.Equal(gems, Stored._BillsNo);
        }
        Until(() => DialogManager.singleton.NumOpenedDialogs == 0);
        Assert.Equal((newStreak, gems), (SaveGame.File._DaysInRow, Shared.Gems.RealValue));
        Assert.Equal(Today, SaveGame.File._PrevDayInRow);   // nobody waits for a day that a wrong clock has noted
    }

    [WorldTheory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_professors_task_is_replaced_over_night_unless_it_is_done_and_not_paid(int missing)
    {
        var task = Economy.All<MiniAchievementSO>()[0];
        // With missing at 0 the old task is complete but unpaid and must survive the three days;
        // with 1 it is one short and gives way to another.
        ComeBack(afterDays: 3, streak: 0, task: task, progress: task._TaskQuantity - missing);
        var tasks = Only<KroxyHumanProfessor>().Tasks;
        Assert.Equal(missing == 0, tasks is { ActiveTask.IsCompleted: true, MiniAchievementStatus: ProfessorTasks.EMiniAchievementStatus.COMPLETED });
        Assert.Equal(missing == 0, tasks.ActiveTask == task);
        if (missing > 0) return;

        // Today's follows as soon as the old one is paid, and tomorrow's tomorrow.
        DialogMiniAchievements.EventCollected.FastInvoke(task);
        Assert.True(tasks is { ActiveTask.TaskValue: 0, MiniAchievementStatus: ProfessorTasks.EMiniAchievementStatus.ACTIVE_NOT_PRESSED });
        DialogMiniAchievements.EventCollected.FastInvoke(tasks.ActiveTask!);
        Assert.True(tasks is { ActiveTask: null, MiniAchievementStatus: ProfessorTasks.EMiniAchievementStatus.COLLECTED });
    }

    [WorldFact]
    public void A_start_that_ended_on_the_title_screen_does_not_cost_the_gift()
    {
        ComeBack(afterDays: 1, streak: 2, startedToday: true);
        Tap("ButtonCollect");
        Assert.Equal((3, 5), (Stored._DaysInRow, Stored._BillsNo));
    }

    [WorldFact]
    public void A_start_without_the_clock_leaves_the_streak_alone()
    {
        // Has to come before ComeBack, which boots the game: without the clock, neither the streak
        // nor the noted day may move.
        Server.Stop();
        ComeBack(afterDays: 1, streak: 2);
        Assert.Equal((2, Today - 1), (SaveGame.File._DaysInRow, SaveGame.File._PrevDayInRow));
    }

    [WorldFact]
    public void The_first_box_that_is_tapped_pays_at_once_with_the_perk_even_from_a_short_table()
    {
        ComeBack(afterDays: 1, streak: 4);
        var dialog = (DialogDailyGift)DialogManager.singleton[Gift]!;
        Assert.DoesNotContain(dialog.DrawRandomGifts(), gift => gift._UnlockXP >= 0);
        // A table of one reward, fewer than the boxes to fill.
        dialog._SuperRewards = [Economy.Named<GiftOfTheDaySO>("gems_15")];
        (dialog._TotemPerkDailyReward.IsActive, dialog._TotemPerkDailyReward._Value) = (true, 10);
        Tap("ButtonCollect");
        Host.Run(0.5f);
        Tap("Boxes/Box2");
        // A second box after the first pays nothing. The 15 gems with 10 percent on top make 16.5,
        // paid as 17, and the streak is back at 0 before the dialog has closed.
        dialog.OnBoxClicked(0);
        Assert.Equal((17, 0), (Stored._BillsNo, Stored._DaysInRow));
        Until(() => !dialog.IsAlive);
        Assert.Equal((17, 17), (Shared.Gems.RealValue, Shared.Gems.CounterValue));
    }

    /// <summary>
    /// After one day the flower alone drops 5 coins worth 200. From the second day the tree adds 5
    /// worth 500, which makes 10 and 700, and its sign stops at 2/2 even after five days.
    /// </summary>
    [WorldTheory]
    [InlineData(0, "0/2", 0, 0)]
    [InlineData(1, "1/2", 5, 200)]
    [InlineData(5, "2/2", 10, 700)]
    public void The_flower_bears_after_a_day_and_the_tree_after_two(int days, string sign, int coins, int worth)
    {
        Preferences.SetInt(KroxyParkCellObject_TreeCoin.PP_COLLECT_DAY, Today - days);
        Preferences.SetInt(KroxyParkCellObject_FlowerCoin.PP_COLLECT_DAY, Today - days);
        ComeBack(afterDays: 0, streak: 0);
        var plants = Scenes.FindAll<CoinPlant>(includeInactive: true).ToList();
        Assert.Equal(sign, plants.OfType<KroxyParkCellObject_TreeCoin>().Single()._TextNumDays.Value);
        // Presses each plant twice, so a plant that paid again on the same day would show in both
        // numbers.
        foreach (var plant in plants.Concat(plants)) plant.OnPressed();
        Assert.Equal((coins, worth), (Scenes.FindAll<KroxyParkDropItem>().Count(), SaveGame.File._CoinsNo));
    }
}
