namespace Kroxy.Lottery;

/// <summary>The segments of one wheel, clockwise.</summary>
public sealed class LotteryRewardSetSO : Asset
{
    /// <summary>From the first to the last XP for which this wheel serves.</summary>
    public (int Min, int Max) _RequiredXP;
    public LotteryRewardSO[] _Rewards = [];

    public int Length => _Rewards.Length;
    public LotteryRewardSO this[int index] => _Rewards[index];
}

/// <summary>All wheels; the last serves for any XP that no other is made for.</summary>
public sealed class LotteryRewardSetContainerSO : Asset
{
    public const string IndexKey = "LotterySelectIndex";

    public LotteryRewardSetSO[] _RewardSet = [];

    /// <summary>Among several the lot decides, once: leaving and coming back brings no other wheel.</summary>
    public LotteryRewardSetSO Choose(int xp)
    {
        var eligible = Array.FindAll(_RewardSet, set => set._RequiredXP.Min <= xp && xp <= set._RequiredXP.Max);
        if (eligible.Length == 0) eligible = [_RewardSet[^1]];
        int index = Preferences.GetInt(IndexKey, -1);
        if (index < 0 || index >= eligible.Length) Preferences.SetInt(IndexKey, index = Dice.Range(0, eligible.Length));
        return eligible[index];
    }
}
