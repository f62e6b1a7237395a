/*
 * Follows the player from the park through the list of arenas to a battle's result and its reward,
 * and compares screen and save on the way. Battles are not fought out here, since End raises their
 * result. Rank counts the wins and XP the stars, and the two together decide which arena is open,
 * so most tests begin by setting both through GoToHouse.
 */
using System.Globalization;
using static Kroxy.Arena.ArenaDlgSummaryProgressCrown.EState;

[assembly: Kroxy.Tests.ChangingLabel("DialogDinoSelector/Window/Title", "ID_PICK_FIGHTERS?")]
[assembly: Kroxy.Tests.ChangingLabel("DialogDinoSelector/.*/Lock/Label", "ID_PICK_(BOOSTED|TRAINING|TOO_STRONG)")]
[assembly: Kroxy.Tests.ChangingLabel("DialogDinoSelector/.*/Dino/Name", @"ID_DINO_\d+")]
[assembly: Kroxy.Tests.ChangingLabel("DialogSelectorBattleCards/Window/Title", "ID_CARDS_(TITLE|PICK)")]

namespace Kroxy.Tests.Arena;

/// <summary>From the house in the park to a battle's result, and back.</summary>
public sealed class LobbyTests : LobbyTest
{
    [WorldFact]
    public void The_last_star_earned_on_another_screen_opens_the_arena_once_the_player_comes_home_to_the_street()
    {
        BootIntoPark(ArenaLobby.Rookie());
        Eye.MoveToParkCellNow(new(1));
        Go(Place.Collectables);
        Shared.XP.Add(1, 1);
        Go(Place.Park);
        Host.Run(2);
        Eye.MoveToParkCell(new(-1), 0.2f);
        Host.Run(5);
        // Neither the return to cell 1 nor the move on to cell -1 opens the arena. It takes
        // another arrival in the park, now with the view at -1, and the view is then sent on to
        // Street.
        Assert.False(SaveGame.File._ArenaUnlocked);

        Go(Place.Collectables);
        Go(Place.Park);
        UntilDialog<DialogMentor>();
        Assert.Equal(Street, Eye.DestParkPosition);
        Assert.True(Stored._ArenaUnlocked);
        Assert.True(Find("DoorArena/Open").IsActive && !Find("DoorArena/Completed").IsActive);
    }

    [WorldFact]
    public void The_list_opens_on_the_furthest_arena_and_tells_what_each_gives_or_needs()
    {
        // Each case gives rank and XP, the index in the middle of the row, and an object that must
        // be visible. With rank 4, 19 XP keep index 0 in the middle and Arena2 asks for XP, while
        // 20 XP move the row to index 1 and show Arena1 as won.
        GoToHouse(xp: 20, rank: 0);
        (int Rank, int XP, int Middle, string Shown)[] cases =
        [
            (0, 20, 0, "Arena2/NeedsRank"), (2, 20, 0, "Arena1/Reward/Coins"), (3, 20, 0, "Arena1/Reward/Gems"),
            (4, 19, 0, "Arena2/NeedsXP"), (4, 20, 1, "Arena1/Won"),
            (0, 17, 0, "Arena6/NeedsXP"), (0, 20, 0, "Arena6/Promise"), (99, 99, 5, "Arena6/Promise"),
        ];
        foreach (var (rank, xp, middle, shown) in cases)
        {
            Shared.ArenaRank.Init(rank, 999);
            Shared.XP.Init(xp, 999);
            OpenList();
            // The name stands on both sides so that a failure tells which case it was.
            Assert.Equal((shown, middle, true), (shown, Row.Index, Find(shown).IsActive));
            // Only the last case has its middle at 5. The list stays open then, because the tap
            // after the loop needs it.
            if (middle < 5) Escape();
        }
        Tap("Arena6/ButtonFight");
        Until(() => Places.Current == Place.Multiplayer);
        Assert.Equal(0, SaveGame.File._ArenaSelectedSettingsIndex);
    }

    [WorldFact]
    public void A_win_pays_what_the_list_says_once_a_loss_nothing_and_the_last_win_opens_the_next_arena()
    {
        GoToHouse(xp: 20, rank: 2);
        OpenList();
        // The amount is read from the list itself, so the test holds for whatever the arena pays.
        int promised = int.Parse(Find("Arena1/Reward/Coins/Value").Get<Text>()!.Value, CultureInfo.InvariantCulture);
        Escape();
        EnterArena();
        End(won: true, [COMPLETED, COMPLETED, JUST_COMPLETED, NOT_COMPLETED]);
        // The reward is only pending while the summary is up; leaving by ButtonAgain moves it to
        // the coins.
        Assert.Equal((0, promised), (Stored._CoinsNo, Stored._ArenaPendingCoins));
        // The second tap comes before the first has been waited for, and must not pay twice.
        Tap("ButtonAgain");
        TapAndWait("ButtonAgain");
        Assert.Equal((promised, 0), (Stored._CoinsNo, Stored._ArenaPendingCoins));

        End(won: false, [COMPLETED, COMPLETED, COMPLETED, JUST_LOST]);
        TapAndWait("ButtonAgain");
        End(won: true, [COMPLETED, COMPLETED, COMPLETED, JUST_COMPLETED]);
        Assert.False(Find("ButtonAgain").IsActive);
        Tap("DialogArenaSummary/ButtonCollect");
        UntilDialog<DialogSelectBattleArena>();
        // The loss has added nothing, so the coins are still those of the first win, and the last
        // win has brought 10 gems.
        Assert.Equal((promised, 10), (Stored._CoinsNo, Stored._BillsNo));

        // The row first shows the state before the win, then opens Arena2 and moves on to it by
        // itself. A list opened later starts there at once.
        Assert.True(Row.Index == 0 && Find("Arena2/Locked").IsActive);
        Until(() => Find("Arena2/ButtonFight").IsActive && Row.Index == 1 && Find("Arena1/Won").IsActive);
        Escape();
        OpenList();
        Assert.True(Row.Index == 1 && Find("Arena2/Open").IsActive);
    }

    [WorldFact]
    public void The_first_arena_brings_its_goal_and_the_next_stays_shut_for_want_of_stars()
    {
        // Rank 3 is one win short of the four that complete the arena, and 17 XP are below the 20
        // at which Arena2 opens.
        GoToHouse(xp: 17, rank: 3);
        Assert.True(Find("DoorArena/AchievementMarker").IsActive);
        EnterArena();
        End(won: true, [COMPLETED, COMPLETED, COMPLETED, JUST_COMPLETED]);
        Host.Press(Key.Escape);
        UntilDialog<DialogSelectBattleArena>();
        Host.Run(5);
        // After five seconds the row must still stand at index 0 and accept input, since there is
        // no arena to move on to.
        Assert.True(Row is { Index: 0, Enabled: true } && Find("Arena1/Won").IsActive && Find("Arena2/NeedsXP").IsActive);

        Escape();
        TapAndWait("TopPanel/XP");
        TapAndWait("Goal2/ButtonClaim");
        // Claiming the goal adds one star, 17 to 18, and takes the marker off the door.
        Assert.Equal((18, false), (Shared.XP.RealValue, Find("DoorArena/AchievementMarker").IsActive));
    }

    [WorldFact]
    public void A_reward_that_was_left_on_the_screen_comes_at_the_next_start()
    {
        BootIntoPark(new(xp: 0, coins: 5, gems: 1) { Save = { _ArenaPendingCoins = 160, _ArenaPendingGems = 10 } });
        // Pending amounts are added to what is owned: 5 + 160 coins and 1 + 10 gems. They must
        // then be zero in the save, or the next start would pay them again.
        Until(() => Shared.Coins.CounterValue == 165 && Shared.Gems.CounterValue == 11);
        Assert.Equal((165, 11, 0, 0), (Stored._CoinsNo, Stored._BillsNo, Stored._ArenaPendingCoins, Stored._ArenaPendingGems));
    }
}
