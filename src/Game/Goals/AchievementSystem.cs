/*
 * Measures goals against the save, the tally of cages and two counters, and marks the reached ones
 * as unlocked. Events of the park, the cages and the likes counter lead to DetectNewAchievements,
 * which runs DetectAchievement on the open goals, writes to the save and tells listeners. Cards
 * use the same DetectAchievement for their progress, so bar and unlocking agree. The
 * isLocationUsed and isDinoUsed queries answer whether a site or species still serves an open
 * goal.
 */
namespace Kroxy.Goals;

using static AchievementSO.eType;

/// <summary>Watches the park for the goals of the current group, and says what would bring one of them nearer.</summary>
public sealed class AchievementSystem : TSingleton<AchievementSystem>
{
    /// <summary>Tells the id of an achievement whose reward now waits.</summary>
    public static QelEvent<AchievementSystem, string> EventAchievementUnlocked;

    public static QelEvent<AchievementSystem> EventParkInitCompleted, EventNewGroupAchievements;

    public AchievementsSO _AchievementsManager = null!;
    public ArenaBattleSettingsContainer _Arenas = null!;
    public CurrencyVariable _ArenaPlayerRank = null!, _LikesNo = null!;

    /// <summary>
    /// Its cage counts are rebuilt by each recount, but the levels and the merge flag build up
    /// until Forget.
    /// </summary>
    readonly AchievementTally m_pTally = new();

    public static int SelectedGroupID => SaveGame.File._AchievementGroupID;

    IEnumerable<AchievementSO> OpenGoals => _AchievementsManager.Open;

    /// <summary>Whether the goal is reached, and how far the player has come.</summary>
    public bool DetectAchievement(AchievementSO goal, out int value)
    {
        // The tally does not follow the save by itself, so it is recounted before the value is
        // read.
        CalcDinosNo();
        value = goal._Type switch
        {
            FirstCombine => m_pTally.DinoWasCombined ? 2 : 1,
            SpiecesNumber => m_pTally.TotalSpeciesNo,
            Income => _LikesNo.RealValue,
            TrashNumber => SaveGame.File.NumCollectablesFound,
            DinoLevel => GetDinoNo($"{goal._Dino?._ID}"),
            GamesNumber => SaveGame.File._GamesNoCounter,
            AchievementSO.eType.Arena => _Arenas.GetNumArenasCompleted(_ArenaPlayerRank.RealValue),
            ArenaLeague => Math.Max(SaveGame.File._ArenaMultiplayerBestRating, SaveGame.File._ArenaMultiplayerRating),
            GoldsStatuesNo => m_pTally.TotemsOf($"{goal._Dino?._ID}"),
            _ => 0,
        };
        // A merge is judged by the flag alone, whatever target the goal names.
        if (goal._Type == FirstCombine) return m_pTally.DinoWasCombined;
        return goal._Type is not (none or CommingSoon) && value >= goal._DescriptionValue;
    }

    public void DetectNewAchievements()
    {
        // While spectating nothing may be unlocked, since the result goes into the player's own
        // save.
        if (KroxySpectatorManager.SpectatorMode) return;
        foreach (var goal in OpenGoals)
        {
            if (!DetectAchievement(goal, out _)) continue;
            // Saved before the event, so that a listener that asks the save finds the goal already
            // unlocked.
            SaveGame.File.AchievementUnlock(goal._ID);
            EventAchievementUnlocked.FastInvoke(this, goal._ID);
        }
    }

    public void MoveToNextGroupAchievements()
    {
        SaveGame.File._AvailableAchievementsIDs.Clear();
        // Raised before the event, whose listeners can then read the new group from
        // SelectedGroupID.
        SaveGame.File._AchievementGroupID++;
        EventNewGroupAchievements.FastInvoke(this);
    }

    public void CalcDinosNo() => m_pTally.Recount(SaveGame.File);

    /// <summary>The highest level that the species has been seen at.</summary>
    public int GetDinoNo(string id) => m_pTally.LevelOf(id);

    public bool IsAnyOpen(AchievementSO.eType type) => _AchievementsManager.IsAnyOpen(type);
    public bool isSpeciesNumberActive() => IsAnyOpen(SpiecesNumber);
    public bool isUnderConstructionUsed() => isSpeciesNumberActive();
    public bool isLocationUsed(LocationSO site) => OpenGoals.Any(goal => goal._Locations.Contains(site) && NeedsBones(goal));
    public bool isDinoUsed(DinosaurSO species) => OpenGoals.Any(goal => goal._Dino == species && NeedsBones(goal));

    protected override void OnCreated()
    {
        base.OnCreated();
        // A surplus instance must not listen, or each event would be handled twice.
        if (!IsSingleton) return;
        // A recount only ever raises levels, so those of the previous save would otherwise carry
        // over.
        SaveGame.EventSaveLoaded.Listen(this, _ => m_pTally.Forget());
        KroxyParkManager.EventInitCompleted.Listen(this, EvParkInitCompleted);
        KroxyParkManager.EventParkEnabled.Listen(this, _ => DetectNewAchievements());
        KroxyParkManager.EventCageUnderconstructionCompleted.Listen(this, _ => DetectNewAchievements());
        KroxyParkCell_Cage.EventDinoBoxPressed.Listen(this, _ => DetectNewAchievements());
        KroxyParkCell_Cage.EventDinoReleased.Listen(this, _ => DetectNewAchievements());
        _LikesNo.EventCounterValueChanged.Listen(this, _ => DetectNewAchievements());
    }

    /// <summary>A cage whose box is still shut will count soon enough: no more digging is needed for it.</summary>
    bool NeedsBones(AchievementSO goal)
    {
        CalcDinosNo();
        // With a target of 5, three opened cages and two boxed ones make 5, so no more bones are
        // needed, although DetectAchievement still counts 3. Goals of other types pass regardless
        // of the count.
        return goal._Type != SpiecesNumber || m_pTally.TotalSpeciesNoBoxed < goal._DescriptionValue;
    }

    void EvParkInitCompleted(KroxyParkManager park)
    {
        if (KroxySpectatorManager.SpectatorMode) return;
        DetectNewAchievements();
        EventParkInitCompleted.FastInvoke(this);
    }
}
