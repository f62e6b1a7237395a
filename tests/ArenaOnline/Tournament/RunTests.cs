/*
 * Checks the dialogs after a tournament battle, from the summary and the last chance to the
 * reward, with no battle being fought. End does by hand what a battle would leave behind: it moves
 * the count of wins, promises the prize on completion and raises the event upon which the summary
 * opens. m_nNextBattles counts how often a next battle was asked for, and CollectReward clears
 * away the reward dialog.
 */
using static Kroxy.Arena.ArenaDlgSummaryProgressCrown.EState;

namespace Kroxy.Tests.ArenaOnline;

/// <summary>What follows the battles of a run, up to crown and reward. The battles themselves are only reported.</summary>
public sealed class RunTests : GameTest
{
    readonly ArenaNetworkManager m_pArena = new();
    int m_nNextBattles;

    [WorldFact]
    public void Four_wins_lead_on_and_the_fifth_brings_the_crown_and_a_reward_that_is_paid_once()
    {
        BeginRun(gems: 0);
        for (int wins = 1; wins < 5; wins++)
        {
            var summary = End(won: true);
            Assert.Equal(wins - 1, summary._ArenaProgress._Crowns.Count(crown => crown.State == COMPLETED));
            Assert.Equal(JUST_COMPLETED, summary._ArenaProgress._Crowns[wins - 1].State);
            // Pressed twice, and still only one further battle may be counted.
            Tap("DialogTournamentSummary/ButtonNext");
            TapAndWait("DialogTournamentSummary/ButtonNext");
            Assert.Equal((wins, 0), (m_nNextBattles, Stored._TournamentOwedRewards));
        }

        End(won: true);
        Assert.DoesNotContain(((string[])["ButtonNext", "ButtonPark"]).Select(Find), button => button.IsActive);
        Assert.Equal(1, Stored._TournamentOwedRewards);
        Tap("DialogTournamentSummary/ButtonCollect");
        Tap("DialogTournamentSummary/ButtonCollect");
        CollectReward();
        Until(() => Find("DialogTournamentSummary/ButtonPark").IsActive);
        Host.Run(1);
        Host.Press(Key.Escape);
        Until(() => DialogManager.singleton.NumOpenedDialogs == 0);
    }

    [WorldFact]
    public void The_last_battle_can_be_bought_back_once_and_the_offer_waits_while_the_shop_is_open()
    {
        // 29 is one short of the price of 30, so the button leads to the shop, and one more gem
        // makes the purchase possible.
        BeginRun(gems: 29);
        m_pArena.NumTournamentsBattlesWon = 4;
        Assert.Equal(JUST_LOST, End(won: false, seconds: 1)._ArenaProgress._Crowns[4].State);
        var offer = UntilDialog<DialogTournamentLastChance>();
        Host.Run(3);
        Tap("DialogTournamentLastChance/ButtonBuy");
        UntilDialog<DialogIAPShop>();
        string left = offer._TextCounter.Value;
        // Longer than the offer lasts by itself: in the next test it runs out within 15 seconds.
        Host.Run(20);
        Assert.Equal(left, offer._TextCounter.Value);

        Shared.Gems.Add(1, 1);
        Host.Press(Key.Escape);
        Until(() => !IsOpen(nameof(DialogIAPShop)));
        Host.Run(1);
        TapAndWait("DialogTournamentLastChance/ButtonBuy");
        Until(() => m_nNextBattles == 1);
        // The purchase takes all 30 gems and gives back the 4 wins which the loss had set to 0.
        Assert.Equal((0, 4, true), (Stored._BillsNo, m_pArena.NumTournamentsBattlesWon, KroxyGameInput.IsActive));
        // The price stays on record until the battle begins, so that it can be paid back if that
        // never happens.
        Assert.Equal(30, Stored._TournamentLastChanceGems);

        End(won: false);
        Assert.False(IsOpen(nameof(DialogTournamentLastChance)));
        Assert.True(Find("DialogTournamentSummary/ButtonPark").IsActive);
    }

    [WorldFact]
    public void An_offer_that_runs_out_ends_the_run()
    {
        BeginRun(gems: 30);
        m_pArena.NumTournamentsBattlesWon = 4;
        End(won: false);
        UntilDialog<DialogTournamentLastChance>();
        Until(() => Find("DialogTournamentSummary/ButtonPark").IsActive, seconds: 15);
        Assert.Equal((30, 0), (Shared.Gems.RealValue, m_pArena.NumTournamentsBattlesWon));
    }

    [WorldFact]
    public void A_reward_that_was_left_on_the_screen_comes_in_the_calm_park_at_the_next_start()
    {
        BootIntoPark(new(xp: 40, coins: 0, gems: 0) { Save = { _TournamentOwedRewards = 1 } });
        CollectReward();
        Host.Run(5);
        Assert.Equal(0, DialogManager.singleton.NumOpenedDialogs);
    }

    [WorldFact]
    public void A_last_battle_that_was_paid_for_and_never_began_is_paid_back_once()
    {
        BootIntoPark(new(xp: 40, coins: 0, gems: 15) { Save = { _TournamentLastChanceGems = 30 } });
        // 15 + 30 = 45, and the record is cleared along with it, so a further start has nothing
        // left to pay back.
        Assert.Equal((45, 45, 0), (Shared.Gems.CounterValue, Stored._BillsNo, Stored._TournamentLastChanceGems));
    }

    void BeginRun(int gems)
    {
        BootIntoPark(new(xp: 40, coins: 0, gems));
        QelNetworkManager.BattleType = EBattleType.TOURNAMENT;
        DialogTournamentSummary.EventBtnFightAgainPressed += () => m_nNextBattles++;
    }

    DialogTournamentSummary End(bool won, float seconds = 3)
    {
        m_pArena.PrevNumTournamentsBattlesWon = m_pArena.NumTournamentsBattlesWon;
        m_pArena.NumTournamentsBattlesWon = won ? m_pArena.NumTournamentsBattlesWon + 1 : 0;
        // Comes before the event, so that the reward is already owed by the time the summary
        // opens.
        if (m_pArena.IsTournamentCompleted) TournamentPrizes.Promise();
        (won ? ArenaNetworkManager.EventPlayerWon : ArenaNetworkManager.EventPlayerLost).FastInvoke(m_pArena);
        var summary = UntilDialog<DialogTournamentSummary>();
        Host.Run(seconds);
        return summary;
    }

    void CollectReward()
    {
        var reward = UntilDialog<DialogTournamentReward>();
        // The debt is struck off by the time the dialog stands, not when it closes, so it cannot
        // bring a second reward.
        Assert.Equal(0, Stored._TournamentOwedRewards);
        Assert.NotEmpty(reward.Slots);
        // The condition also acts: it presses back at each look while the dialog is active, until
        // it is gone, as one press need not be enough.
        Until(() =>
        {
            if (reward.IsActive) reward.EvKeyBackPressed();
            return !reward.IsAlive;
        });
    }
}
