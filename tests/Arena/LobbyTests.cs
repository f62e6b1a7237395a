using System.Globalization;
using static Kroxy.Arena.ArenaDlgSummaryProgressCrown.EState;

[assembly: Kroxy.Tests.ChangingLabel("DialogDinoSelector/Window/Title", "ID_PICK_FIGHTERS?")]
[assembly: Kroxy.Tests.ChangingLabel("DialogDinoSelector/.*/Lock/Label", "ID_PICK_(BOOSTED|TRAINING|TOO_STRONG)")]
[assembly: Kroxy.Tests.ChangingLabel("DialogDinoSelector/.*/Dino/Name", @"ID_DINO_\d+")]
[assembly: Kroxy.Tests.ChangingLabel("DialogSelectorBattleCards/Window/Title", "ID_CARDS_(TITLE|PICK)")]

namespace Kroxy.Tests.Arena;

/// <summary>From the house in the park to a battle's result, and back.</summary>
public sealed class LobbyTests : GameTest
{
    static readonly GridPoint Street = new(-6);

    static ArenaManager Battle => ArenaManager.singleton;
    static ArenaCarousel Row => Find("DialogSelectBattleArena/Row").Get<ArenaCarousel>()!;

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
        Assert.False(SaveGame.File._ArenaUnlocked);

        Go(Place.Collectables);
        Go(Place.Park);
        UntilDialog<DialogMentor>();
        Assert.Equal(Street, Eye.DestParkPosition);
        Assert.True(Stored._ArenaUnlocked && Stored.isTutorialCompleted(KroxyTutorialSO.eTutorialID.ArenaUnlock));
        Assert.True(Find("DoorArena/Open").IsActive && !Find("DoorArena/Completed").IsActive);
    }

    [WorldFact]
    public void The_list_opens_on_the_furthest_arena_and_tells_what_each_gives_or_needs()
    {
        GoToHouse(xp: 20, rank: 0);
        (int Rank, int XP, int Middle, string Shown)[] cases =
        [
            (0, 20, 0, "Arena2/NeedsRank"), (2, 20, 0, "Arena1/Reward/Coins"), (3, 20, 0, "Arena1/Reward/Gems"),
            (4, 19, 0, "Arena2/NeedsXP"), (4, 20, 1, "Arena1/Won"), (99, 99, 5, "Arena6/Promise"),
        ];
        foreach (var (rank, xp, middle, shown) in cases)
        {
            Shared.ArenaRank.Init(rank, 999);
            Shared.XP.Init(xp, 999);
            OpenList();
            Assert.Equal((shown, middle, true), (shown, Row.Index, Find(shown).IsActive));
            if (middle < 5) Escape();
        }
        Tap("Arena6/ButtonFight");
        Until(() => Places.Current == Place.Multiplayer);
        Assert.Equal(4, SaveGame.File._ArenaSelectedSettingsIndex);
    }

    [WorldFact]
    public void A_win_pays_what_the_list_says_once_a_loss_nothing_and_the_last_win_opens_the_next_arena()
    {
        GoToHouse(xp: 20, rank: 2);
        OpenList();
        int promised = int.Parse(Find("Arena1/Reward/Coins/Value").Get<Text>()!.Value, CultureInfo.InvariantCulture);
        Escape();
        EnterArena();
        End(won: true, [COMPLETED, COMPLETED, JUST_COMPLETED, NOT_COMPLETED]);
        Assert.Equal((0, promised), (Stored._CoinsNo, Stored._ArenaPendingCoins));
        Tap("ButtonAgain");
        TapAndWait("ButtonAgain");
        Assert.Equal((promised, 0), (Stored._CoinsNo, Stored._ArenaPendingCoins));

        End(won: false, [COMPLETED, COMPLETED, COMPLETED, JUST_LOST]);
        TapAndWait("ButtonAgain");
        End(won: true, [COMPLETED, COMPLETED, COMPLETED, JUST_COMPLETED]);
        Assert.False(Find("ButtonAgain").IsActive);
        Tap("DialogArenaSummary/ButtonCollect");
        UntilDialog<DialogSelectBattleArena>();
        Assert.Equal((promised, 10), (Stored._CoinsNo, Stored._BillsNo));

        Assert.True(Row.Index == 0 && Find("Arena2/Locked").IsActive);
        Until(() => Find("Arena2/ButtonFight").IsActive && Row.Index == 1 && Find("Arena1/Won").IsActive);
        Escape();
        OpenList();
        Assert.True(Row.Index == 1 && Find("Arena2/Open").IsActive);
    }

    [WorldFact]
    public void The_first_arena_brings_its_goal_and_the_next_stays_shut_for_want_of_stars()
    {
        GoToHouse(xp: 17, rank: 3);
        Assert.True(Find("DoorArena/AchievementMarker").IsActive);
        EnterArena();
        End(won: true, [COMPLETED, COMPLETED, COMPLETED, JUST_COMPLETED]);
        Host.Press(Key.Escape);
        UntilDialog<DialogSelectBattleArena>();
        Host.Run(5);
        Assert.True(Row is { Index: 0, Enabled: true } && Find("Arena1/Won").IsActive && Find("Arena2/NeedsXP").IsActive);

        Escape();
        TapAndWait("TopPanel/XP");
        TapAndWait("Goal2/ButtonClaim");
        Assert.Equal((18, false), (Shared.XP.RealValue, Find("DoorArena/AchievementMarker").IsActive));
    }

    [WorldFact]
    public void A_reward_that_was_left_on_the_screen_comes_at_the_next_start()
    {
        BootIntoPark(new(xp: 0, coins: 5, gems: 1) { Save = { _ArenaPendingCoins = 160, _ArenaPendingGems = 10 } });
        Until(() => Shared.Coins.CounterValue == 165 && Shared.Gems.CounterValue == 11);
        Assert.Equal((165, 11, 0, 0), (Stored._CoinsNo, Stored._BillsNo, Stored._ArenaPendingCoins, Stored._ArenaPendingGems));
    }

    [WorldFact]
    public void The_chooser_refuses_a_trainee_sells_a_cure_and_marks_the_team()
    {
        GoToHouse(xp: 8, rank: 0, park =>
        {
            var dinos = park.Cage(eDinoID.Dino5, 3, 2)._Dinos;
            dinos[0]._TrainingCompletedDate = dinos[1]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(1));
            park.Save._BillsNo = 1;
        });
        EnterArena();
        Choose(place: 1);
        Assert.True(Find("Left/Lock").IsActive && !Find("Left/ButtonPick").IsActive && !Find("Right/ButtonPick").IsActive);
        TapAndWait("Right/ButtonHeal");
        TapAndWait("DialogSpeedUpDino/ButtonSpeedUp");
        TapAndWait("Right/ButtonPick");
        Choose(place: 2);
        TapAndWait("Right/ButtonInTeam");
        Assert.Equal([null, null, 1], Battle.GetAllSelectedPlayerDinos().Select(dino => dino?._Level));
        Assert.Equal(0, Stored._BillsNo);
    }

    [WorldFact]
    public void A_cure_bought_at_the_house_is_stored_and_reaches_the_cage()
    {
        GoToHouse(xp: 8, rank: 0, park =>
        {
            park.Cage(eDinoID.Dino5, 3)._Dinos[0]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(1));
            park.Save._BillsNo = 1;
        });
        var patient = DinoList.OpenCages.Single().GetAllActiveDinos().Single();
        Assert.True(patient.IsInjured);
        Host.Tap(Screen.PointOf(Find("DoorArena/Team")));
        UntilDialog<DialogDinoSelector>();
        TapAndWait("Left/ButtonHeal");
        TapAndWait("DialogSpeedUpDino/ButtonSpeedUp");
        Escape();
        Assert.Equal((false, ""), (patient.IsInjured, Stored._Cages.Values.Single()._Dinos[0]._ArenaRebornTime));
    }

    [WorldFact]
    public void A_cure_that_has_come_while_the_game_was_minimised_is_not_for_sale()
    {
        GoToHouse(xp: 8, rank: 0, park =>
            park.Cage(eDinoID.Dino5, 3)._Dinos[0]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(1)));
        Host.Tap(Screen.PointOf(Find("DoorArena/Team")));
        UntilDialog<DialogDinoSelector>();
        Assert.True(Find("Left/Healing").IsActive);
        App.Pause(true);
        Time.Device.Advance(TimeSpan.FromMinutes(2));
        App.Pause(false);
        Host.Run(0.2f);
        Assert.True(Find("Left/Fit").IsActive && !Find("Left/Healing").IsActive);
    }

    [WorldFact]
    public void An_empty_purse_heals_nobody_and_a_lost_fight_still_counts_for_the_professor()
    {
        GoToHouse(xp: 12, rank: 0, park =>
            park.Cage(eDinoID.Dino5, 3, 2)._Dinos[1]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(1)));
        var tasks = Economy.One<MiniAchievementsSO>();
        tasks.SelectActiveMiniAchievement(tasks.GetTask("fight"), tasks.GetTask("fight")!._TaskQuantity - 1);
        EnterArena();
        Choose(place: 1);
        TapAndWait("Right/ButtonHeal");
        TapAndWait("DialogSpeedUpDino/ButtonSpeedUp");
        Assert.Contains("Shop", DialogManager.singleton.OpenedDialogs[^1].Object.Name);
        while (DialogManager.singleton.NumOpenedDialogs > 1) Escape();
        Assert.True(Find("Right/Healing").IsActive);

        TapAndWait("Left/ButtonPick");
        Host.Run(1);
        Tap("Arena/ButtonStart");
        End(won: false, [JUST_LOST, NOT_COMPLETED, NOT_COMPLETED, NOT_COMPLETED]);
        Tap("DialogArenaSummary/ButtonPark");
        UntilIn(Place.Park);
        Assert.Equal((int)ProfessorTasks.EMiniAchievementStatus.COMPLETED, SaveGame.File._MiniAchievementStatus);
    }

    void Choose(int place)
    {
        ArenaDinosSelector.EventSlotPressed.FastInvoke(place, Battle);
        UntilDialog<DialogDinoSelector>();
    }

    void Go(Place place)
    {
        KroxyParkFader.GoTo(place);
        UntilArrival();
    }

    void GoToHouse(int xp, int rank, Action<SamplePark>? furnish = null)
    {
        var park = new SamplePark(xp, coins: 0, gems: 0) { Save = { _ArenaPlayerRank = rank, _ArenaTutorialShowed = true } };
        furnish?.Invoke(park);
        BootIntoPark(park);
        Eye.MoveToParkCellNow(Street);
        Host.Run(1);
    }

    void OpenList()
    {
        Host.Tap(Screen.PointOf(Find("DoorArena/House")) + new Vector2(0, 100));
        UntilDialog<DialogSelectBattleArena>();
        Host.Run(0.5f);
    }

    void Escape()
    {
        Host.Press(Key.Escape);
        Host.Run(1);
    }

    void EnterArena()
    {
        OpenList();
        Tap("Arena1/ButtonFight");
        UntilIn(Place.Arena);
        Host.Run(4);
    }

    void End(bool won, ArenaDlgSummaryProgressCrown.EState[] crowns)
    {
        Battle._Flow.EventBattleCompleted.FastInvoke(won ? Battle._PlayerDinosManager : Battle._EnemyAIDinosManager);
        var summary = UntilDialog<DialogArenaSummary>();
        Host.Run(2.5f);
        Assert.Equal(crowns, summary._ArenaProgress._Crowns.Select(crown => crown.State).Where(state => state != HIDE));
    }
}
