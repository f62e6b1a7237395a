/*
 * Hooks achievements and daily tasks into the game. Register hands Economy callbacks that complete
 * the goal and task records with sprites, an icon and an availability check, then lets the two
 * look classes register their own parts. AddToCommon puts the AchievementSystem into the common
 * scene and gives it the shared likes, arena and rank objects.
 */
using static Kroxy.Catalogue.AchievementSO.eType;
using static Kroxy.Catalogue.MiniAchievementSO.eTaskType;

namespace Kroxy.Content;

/// <summary>Achievements and daily tasks.</summary>
public sealed class GoalsContent : RoomContent
{
    public override Component Routes => new GoalsRoutes();

    public override void Register()
    {
        Economy.Finish<AchievementSO>(FinishGoal);
        Economy.Finish<MiniAchievementSO>(FinishTask);
        // The lambda keeps the task and asks CanBeDone afresh on each call, so an answer follows
        // the save as it is then, not as it was at registration.
        Economy.Finish<MiniAchievementSO>(task => task._CanBeDone = () => CanBeDone(task));

        Economy.Finish<MiniAchievementsSO>(tasks => tasks._MiniAchievements = Economy.All<MiniAchievementSO>());
        GoalsLook.Register();
        DailyTaskLook.Register();
    }

    public override void AddToCommon(Scene common) => common.Add(nameof(AchievementSystem)).Add(new AchievementSystem
    {
        _AchievementsManager = Shared.Gameplay._Achivements,
        _Arenas = ArenaContent.Arenas,
        _ArenaPlayerRank = Shared.ArenaRank,
        _LikesNo = Shared.Likes,
    });

    static void FinishGoal(AchievementSO goal)
    {
        // One word names both pictures: Income gives "events;stamp_visitors_bronze" and
        // "events;stamp_visitors_gold". A type without an arm of its own gets the eggs stamp.
        string stamp = goal._Type switch
        {
            FirstCombine or DinoLevel => "merging",
            SpiecesNumber => "dinosaurs",
            Income => "visitors",
            TrashNumber => "bones",
            GamesNumber => "digging",
            AchievementSO.eType.Arena or ArenaLeague => "battles",
            GoldsStatuesNo => "coins",
            _ => "eggs",
        };
        (goal._TypeSprite, goal._TypeSpriteReached) = ($"events;stamp_{stamp}_bronze", $"events;stamp_{stamp}_gold");
    }

    /// <summary>
    /// Without multiplayer, a fight task needs enough wins left in the arenas: a quantity of 3 with
    /// 2 wins left is refused.
    /// </summary>
    static bool CanBeDone(MiniAchievementSO task) => task._Type switch
    {
        BuyDecorations => SaveGame.File._DressRoomUnlocked,
        WinFight => SaveGame.File._ArenaMultiplayerUnlocked   // there is always somebody to beat
            || ArenaContent.Arenas.GetNumWinsLeft(Shared.ArenaRank.RealValue, Shared.XP.RealValue) >= task._TaskQuantity,
        _ => true,
    };

    static void FinishTask(MiniAchievementSO task) => task._Icon = task._Type switch
    {
        DigStones => "icons;pickaxe",
        FindBones => "icons;bone",
        DigExpeditions => "icons;map",
        DinoReconstruct => "icons;skull",
        BuyDecorations => "icons;hat",
        _ => "icons;battle",
    };
}
