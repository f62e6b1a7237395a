namespace Kroxy.Goals;

/// <summary>All goals of the game, in order.</summary>
public sealed class AchievementsSO : Asset
{
    public AchievementSO[] _Achievements = [];

    public int NumAchivements => _Achievements.Length;

    /// <summary>Every goal gives the same number of gems.</summary>
    public void UpdateRewards(int gems)
    {
        foreach (var achievement in _Achievements) achievement._BillsReward = gems;
    }
}
