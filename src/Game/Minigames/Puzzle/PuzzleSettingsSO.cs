namespace Kroxy.Minigames;

/// <summary>The board of the sliding puzzle, its pictures and its prizes.</summary>
public sealed class PuzzleSettingsSO : Asset
{
    /// <summary>The shortest time first.</summary>
    public PuzzleRewardSO[] _Rewards = [];

    public (int Width, int Height) _Dimension = (3, 3);

    /// <summary>One of them is cut into the tiles.</summary>
    public Sprite[] _Pictures = [];

    public PuzzleRewardSO? GetReward(int seconds) => Array.Find(_Rewards, tier => tier._MaxTime >= seconds);
}

/// <summary>The prize for a puzzle that is solved within so many whole seconds.</summary>
public sealed class PuzzleRewardSO : Asset
{
    public float _MaxTime = 30;
    public ExpeditionSO _Reward = null!;
}
