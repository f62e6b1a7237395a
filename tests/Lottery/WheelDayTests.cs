/*
 * Plays the wheel house through restarts and clock changes and checks what it offers and what the
 * save keeps. A test boots a sample park, goes in through EnterWheel where it needs to spin, and
 * uses ComeBack to shift the device clock, restart and press play. ComeBack does not save by
 * itself, so a test that wants its present state kept calls SaveGame.Save first.
 */
namespace Kroxy.Tests.Lottery;

/// <summary>The wheel in the whole game: its days, its ads, and a spin that is cut short.</summary>
public sealed class WheelDayTests : GameTest
{
    static KroxyParkCellObject_Lottery House => Scenes.FindAll<KroxyParkCellObject_Lottery>(includeInactive: true).Single();
    static (bool Open, bool Free) Offer => (House._Root.IsActiveSelf, LotteryContent.LotteryFreeSpin.Value);

    [WorldFact]
    public void After_a_free_spin_it_stays_for_the_day_and_is_announced_again_four_days_later()
    {
        BootIntoPark(Sample(xp: 14));
        Assert.Equal((true, true), Offer);
        EnterWheel();
        Tap("Spins/ButtonFree");
        Assert.Equal(TimeManager.GetDaysCounter(), Stored._LotteryDay);

        // Neither a restart nor a clock that is set back takes away the wheel or the spin that was announced; the next day does.
        foreach (var (days, offer) in ((int, (bool, bool))[])
        [
            (0, (true, false)), (3, (false, false)), (1, (true, true)), (0, (true, true)), (-2, (true, true)), (1, (false, false)),
        ])
        {
            SaveGame.Save();   // as whoever closes the game does
            // The shifts add up to days 0, 3, 4, 4, 2 and 3 after the spin. The free spin is back
            // on day 4, survives the step back to day 2 and is gone on day 3.
            ComeBack(days);
            Assert.Equal(offer, Offer);
        }
        // Today is day 3, so the saved day is 2, to which the clock was set back, and not 4, when
        // the spin was announced.
        Assert.Equal(TimeManager.GetDaysCounter() - 1, SaveGame.File._LotteryDay);
    }

    [WorldFact]
    public void It_comes_with_the_fourteenth_star_and_calls_on_its_days_until_it_is_visited()
    {
        BootIntoPark(Sample(xp: 13));
        Assert.Equal((false, null), (Offer.Open, House.Seal));

        // Index 13 is the fourteenth star; it goes straight into the save, so the restart has to
        // notice it.
        SaveGame.File._UnlockedAchievementsIDs.Add(Shared.Gameplay._Achivements._Achievements[13]._ID);
        foreach (var (days, isOpen) in ((int, bool)[])[(0, true), (1, true), (1, false), (3, true)])
        {
            SaveGame.Save();
            ComeBack(days);
            Assert.Equal((isOpen, isOpen), (Offer.Open, House.Seal is not null));
        }
        House.OnClicked();
        ComeBack(days: 0);
        Assert.Equal((true, null), (Offer.Open, House.Seal));
    }

    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_spin_that_the_game_did_not_finish_is_paid_once_at_the_next_start(bool stopped)
    {
        BootIntoPark(Sample(xp: 22));
        EnterWheel();
        // With one prize in all places the result does not depend on where the wheel halts.
        Array.Fill(Only<LotteryWheel>().SelectedRewardSet._Rewards, Economy.Named<LotteryRewardSO>("gems_10"));
        Tap("Spins/ButtonFree");
        Host.Run(4);
        if (stopped) TapAndWait("Stop/ButtonStop");
        Assert.Equal((20, "gems_10"), (Stored._BillsNo, Stored._LotteryOwedPrize));

        ComeBack(days: 0);
        UntilDialog<DialogLotteryReward>();
        // This restart comes while the prize is on show and not yet collected. 20 + 10 gems must
        // stay 30, without a second dialog.
        ComeBack(days: 0);
        Host.Run(3);
        Assert.Equal((30, false), (Shared.Gems.RealValue, IsOpen(nameof(DialogLotteryReward))));
    }

    [WorldFact]
    public void Only_an_ad_that_is_watched_to_its_end_turns_the_wheel()
    {
        BootIntoPark(Sample(xp: 22));
        LotteryContent.LotteryFreeSpin.Value = false;
        EnterWheel();
        var wheel = Only<LotteryWheel>();
        // The skipped ad comes first, because the watched one sets the wheel turning.
        foreach (bool skips in (bool[])[true, false])
        {
            Until(() => Find("Spins/ButtonAd").Get<Button>()!.Interactable);
            Host.Run(1);
            TapAndWait("Spins/ButtonAd");
            Host.Run(1.5f);
            if (skips) Tap("DialogIntermission/ButtonSkip");
            Until(() => !AdsManager.AdLaunched);
            Assert.Equal((!skips, 20), (wheel.Enabled, Shared.Gems.RealValue));
        }
    }

    static SamplePark Sample(int xp)
    {
        var park = new SamplePark(xp, coins: 100, gems: 20);
        park.Cage(eDinoID.Dino5, 1);
        return park;
    }

    void EnterWheel()
    {
        Eye.MoveToParkCellNow(House.Cell.ParkPosition);
        Host.Run(1);
        Tap("DoorLottery/Open/Wheel/Sparkles");
        UntilIn(Place.Lottery);
        Host.Run(0.5f);
    }

    void ComeBack(int days)
    {
        Time.Device.Shift(TimeSpan.FromDays(days));
        HerokuSessionManager.RestartGame();
        Host.Step(2);
        PressPlay();
    }
}
