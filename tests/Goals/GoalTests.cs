/*
 * Covers long-term goals and the professor's daily tasks, from counting progress to paying the
 * reward. Goals are shown four at a time and the group turns when the fourth is claimed; each
 * claim adds one XP, which also tells how many goals are behind the player. Daily tasks are drawn
 * from those that can be done at present and are advanced by Count. Parks are prepared before
 * EnterPark, and payments are checked in the recovered save where it matters that they were stored
 * at once.
 */
[assembly: Kroxy.Tests.ChangingLabel("DialogAchievements/.*/Real/Title", "ID_ACH_[A-Z]+")]
[assembly: Kroxy.Tests.ChangingLabel("DialogAchievements/.*/Real/Task", "ID_ACH_DIGS_TEXT", "1800")]
[assembly: Kroxy.Tests.ChangingLabel(
    "DialogMiniAchievements/.*/Words", "ID_TASK_(STONES|BONES|DIGS|REBUILD).*", "Wolfgang Mammoth")]

namespace Kroxy.Tests.Goals;

using static AchievementSO.eType;

/// <summary>Reaching goals, claiming them, and the daily task.</summary>
public sealed class GoalTests : ParkTest
{
    static AchievementSystem Goals => AchievementSystem.singleton;

    [WorldFact]
    public void Each_kind_of_goal_counts_what_it_should()
    {
        var park = new SamplePark(xp: 0, coins: 0, gems: 0) { Save = { _GamesNoCounter = 7, _ArenaMultiplayerRating = 60 } };
        park.Save._ArenaPlayerRank = 8;   // the first arena takes four wins, the second five
        for (int found = 0; found < 3; found++)
        {
            park.Save.CollectableAdd("boot", "beach", 1);
            park.Save.CollectableRemove("boot", 1);   // traded, and still found
        }
        // Of the three species here only this caged one counts towards the number of species; a
        // box and a building site do not.
        park.Cage(eDinoID.Dino5, 1, 3)._GoldsNo = 2;
        park.Boxed(eDinoID.Dino1, 4);
        park.BuildingSite(eDinoID.Dino7);
        EnterPark(park);
        Shared.Gameplay._Achivements.CheckIDs();

        // Rank 8 gives one finished arena: four wins complete the first, and the four left over
        // are one short of the second.
        Assert.Equal([2, 1, 3, 7, 1, 60, 0], Values(null, FirstCombine, SpiecesNumber, TrashNumber, GamesNumber,
            AchievementSO.eType.Arena, ArenaLeague, CommingSoon));
        Assert.Equal([3, 2], Values(eDinoID.Dino5, DinoLevel, GoldsStatuesNo));
        Assert.Equal([0, 0], Values(eDinoID.Dino1, DinoLevel, GoldsStatuesNo));

        SaveGame.File.getCage("Dino5")!._Dinos.RemoveAt(1);
        // Losing the best animal does not lower the level reached during this session. After
        // saving and loading it is worked out from the animals that remain, which gives 1.
        Assert.Equal([3], Values(eDinoID.Dino5, DinoLevel));
        SaveGame.Save();
        SaveGame.singleton.Load();
        Assert.Equal([1], Values(eDinoID.Dino5, DinoLevel));

        static IEnumerable<int> Values(eDinoID? species, params AchievementSO.eType[] kinds) => kinds.Select(kind =>
        {
            // The return value is ignored, since only the counted progress is under test.
            Goals.DetectAchievement(new() { _Type = kind, _Dino = Shared.Gameplay.GetDino($"{species}") }, out int value);
            return value;
        });
    }

    [WorldFact]
    public void Four_claims_pay_once_each_and_turn_the_cards_to_the_next_group()
    {
        var park = new SamplePark(xp: 0, coins: 0, gems: 0) { Save = { _GamesNoCounter = 10 } };
        park.Cage(eDinoID.Dino5, 2, 2);
        park.Cage(eDinoID.Dino1, 1);
        EnterPark(park);
        // The digs and the caged animals have already met four goals, so each card can be claimed
        // without playing.
        Assert.Equal(4, SaveGame.File.AchievementUnlockedNum());
        Tap("TopPanel/XP");
        Host.Run(1);
        for (int goal = 1; goal <= 4; goal++)
        {
            // The group must not turn before the fourth claim, or the later taps would hit cards
            // of the next group.
            Assert.Equal(1, AchievementSystem.SelectedGroupID);
            Tap($"Goal{goal}/ButtonClaim");
            // The second tap must not pay again: the four claims together give 120 coins, 12 bills
            // and 4 XP.
            Tap($"Goal{goal}/ButtonClaim");
        }
        var stored = LocalSave.Recover()!;
        Assert.Equal((120, 12, 4, 2), (stored._CoinsNo, stored._BillsNo, stored._XPNum, stored._AchievementGroupID));

        Host.Run(2);
        Assert.Equal("2/3", Find("Goal1/Progress/Value").Get<Text>()!.Value);
        Assert.True(Find("Goal3/ButtonClaim").IsActive);   // ten digs were made long ago
    }

    [WorldFact]
    public void The_last_real_goal_turns_the_cards_to_promises()
    {
        var table = Shared.Gameplay._Achivements;
        var park = new SamplePark(xp: table.NumAchivements - 5, coins: 0, gems: 0);
        // With N goals in the table, N - 5 are behind the player and the one at index N - 5 is
        // ready to claim. After it just four entries remain, enough to fill the cards with
        // promises.
        park.Save.AchievementUnlock(table[table.NumAchivements - 5]._ID);
        EnterPark(park);
        Tap("TopPanel/XP");
        Host.Run(1);
        Tap("Goal4/ButtonClaim");
        Host.Run(2);
        Assert.All(Scenes.FindAll<AchievementItem>(), card => Assert.True(card._CommingSoonRoot.IsActive));
    }

    [WorldFact]
    public void The_professor_asks_for_fights_and_clothes_only_while_they_are_to_be_had()
    {
        EnterPark(new SamplePark(xp: 12, coins: 0, gems: 0));
        var tasks = Economy.One<MiniAchievementsSO>();
        // Cutting the list to two tasks makes each draw predictable, including the case where
        // neither can be done.
        tasks._MiniAchievements = [tasks.GetTask("fight")!, tasks.GetTask("finery")!];

        // Two fights are wanted. The beach has four crowns, and the jungle opens at 20 XP. Online there is always another one.
        Assert.Equal("fight", Drawn(xp: 12, rank: 3));
        // Offline, only the crowns still to be won count. Rank 2 leaves two on the beach, enough
        // for the task; rank 3 leaves one, and at rank 4 the jungle has to be open.
        SaveGame.File._ArenaMultiplayerUnlocked = false;
        Assert.Equal("fight", Drawn(xp: 12, rank: 2));
        Assert.Null(Drawn(xp: 12, rank: 3));
        Assert.Null(Drawn(xp: 19, rank: 4));
        Assert.Equal("fight", Drawn(xp: 20, rank: 4));
        SaveGame.File._DressRoomUnlocked = true;
        // Rank 9 has used up both arenas, 4 + 5, so clothes are the one task left.
        Assert.Equal("finery", Drawn(xp: 20, rank: 9));

        string? Drawn(int xp, int rank)
        {
            (Shared.XP.RealValue, Shared.ArenaRank.RealValue) = (xp, rank);
            return tasks.RandomTask(xp)?._ID;
        }
    }

    [WorldFact]
    public void A_daily_task_counts_its_own_deed_completes_once_and_pays_only_then()
    {
        EnterPark(new SamplePark(xp: 4, coins: 0, gems: 0));
        var tasks = Economy.One<MiniAchievementsSO>();
        int completions = 0;
        MiniAchievementsSO.EventMiniAchievementTaskCompleted += (_, _) => completions++;
        tasks.SelectActiveMiniAchievement(tasks.GetTask("stones"), 5);
        MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.FindBones);
        // The amount counts whatever its sign: 5 + 2 gives 7, while the bones belong to another
        // task.
        MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.DigStones, -2);
        Assert.Equal(("7/8", 0), (AskProfessor(), Shared.Gems.RealValue));

        for (int stone = 0; stone < 3; stone++) MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.DigStones);
        // Three more stones would make 10, but progress stops at 8. Loading the save again must
        // not complete or pay the task a second time.
        tasks.Init(LocalSave.Recover()!);
        // The tuple is evaluated from left to right, so the gems are read after the visit to the
        // professor.
        Assert.Equal(("8/8", 4, 1), (AskProfessor(), Shared.Gems.RealValue, completions));

        string AskProfessor()
        {
            GoalsRoutes.MiniAchievements.Open();
            Host.Run(4);
            string progress = Find("DialogMiniAchievements/Progress/Value").Get<Text>()!.Value;
            Host.Press(Key.Escape);
            Host.Run(1);
            Assert.Equal(0, DialogManager.singleton.NumOpenedDialogs);
            return progress;
        }
    }
}
