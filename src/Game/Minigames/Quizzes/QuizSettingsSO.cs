namespace Kroxy.Minigames;

/// <summary>How long a quiz for points lasts, and what it pays.</summary>
public abstract class QuizSettingsSO : Asset
{
    /// <summary>Seconds.</summary>
    public float _MaxTime = 30;

    /// <summary>The lowest tier first.</summary>
    public QuizRewardSO[] _Rewards = [];
}

public sealed class CorrectDinoSettingsSO : QuizSettingsSO;

public sealed class CorrectLevelSettingsSO : QuizSettingsSO;

/// <summary>The prize for so many points or more.</summary>
public sealed class QuizRewardSO : Asset
{
    public int _MinPoints = 5;
    public ExpeditionSO _Reward = null!;
}
