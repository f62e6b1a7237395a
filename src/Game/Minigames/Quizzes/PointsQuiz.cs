namespace Kroxy.Minigames;

/// <summary>A quiz that goes on until the time is up, and then pays the highest tier that the points have reached.</summary>
public abstract class PointsQuiz : Quiz
{
    public QuizSettingsSO _MinigameSettings = null!;
    public Text _Points = null!;
    public ObjectInOutGroup _PointsPop = null!;

    public int Points
    {
        get;
        protected set
        {
            if (value > field) _PointsPop.Replay();
            _Points.Value = LocalizationManager.singleton.Format("ID_QUIZ_POINTS", field = value);
            _Timer.Promise(Array.IndexOf(_MinigameSettings._Rewards, GetReward()));
        }
    }

    public QuizRewardSO? GetReward() => Array.FindLast(_MinigameSettings._Rewards, tier => tier._MinPoints <= Points);

    protected override void OnStarted()
    {
        base.OnStarted();
        Points = 0;
        _Timer.Init(_MinigameSettings._Rewards.Select(tier => (float)tier._MinPoints));
    }

    /// <summary>Marks the medals and pays; gives the tier, if one was reached.</summary>
    protected QuizRewardSO? Settle()
    {
        var reached = GetReward();
        foreach (var (index, tier) in _MinigameSettings._Rewards.Index()) _Timer.Mark(index, won: tier == reached);
        _Board.ShowRules();
        Pay(reached?._Reward);
        return reached;
    }
}
