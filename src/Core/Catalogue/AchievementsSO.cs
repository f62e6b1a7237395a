namespace Kroxy.Catalogue;

/// <summary>All goals of the game, in order.</summary>
public sealed class AchievementsSO : Asset
{
    public const int GroupSize = 4;

    public AchievementSO[] _Achievements = [];

    public int NumAchivements => _Achievements.Length;

    /// <summary>The goals of the current group that are not reached.</summary>
    public IEnumerable<AchievementSO> Open => _Achievements.Where(goal =>
        goal._GroupID == SaveGame.File._AchievementGroupID && !SaveGame.File.isAchievementUnlocked(goal._ID));

    public AchievementSO this[int index] => _Achievements[index];

    public AchievementSO? getAchievement(string id) => Array.Find(_Achievements, goal => goal._ID == id);

    /// <summary>Whether the player works on a goal of this kind.</summary>
    public bool IsAnyOpen(AchievementSO.eType type) => Open.Any(goal => goal._Type == type);

    public int GetMaxGroup() => _Achievements.Select(goal => goal._GroupID).DefaultIfEmpty().Max();

    /// <summary>The goals of a group by their places, some of which may be empty.</summary>
    public AchievementSO?[] PlacesOf(int group) => [.. Enumerable.Range(0, GroupSize)
        .Select(place => Array.FindLast(_Achievements, goal => goal._GroupID == group && goal._GroupIndex == place))];

    /// <summary>Every goal gives the same number of gems.</summary>
    public void UpdateRewards(int gems)
    {
        foreach (var achievement in _Achievements) achievement._BillsReward = gems;
    }

    /// <summary>Logs an error for every goal that shares its id with another.</summary>
    public void CheckIDs()
    {
        foreach (var twin in _Achievements.GroupBy(goal => goal._ID).Where(same => same.Count() > 1).SelectMany(same => same))
            Log.Error($"PODWÓJNY ID!!! {twin._ID}");
    }
}
