namespace Kroxy.Arena;

using EState = ArenaDlgSummaryProgressCrown.EState;

/// <summary>A crown for every win that an arena takes. That of the battle just fought is still to be decided.</summary>
public sealed class ArenaDlgSummaryProgress : Component
{
    /// <summary>From left to right; a short arena uses the last ones.</summary>
    public ArenaDlgSummaryProgressCrown[] _Crowns = [];

    /// <summary>A longer row shrinks to the width of so many.</summary>
    public float _NumCrownsAtFullSize = 5;

    ArenaDlgSummaryProgressCrown? m_pAtStake;

    public void Init(ArenaResult result)
    {
        int start = Math.Max(0, _Crowns.Length - result.Arena._NumWinsToComplete);
        int atStake = start + (result.Won ? Math.Max(result.Wins, 1) - 1 : result.Wins);
        foreach (var (index, crown) in _Crowns.Index())
        {
            crown.Init(result.Arena.LoadCrownCompleted(), result.Arena.LoadCrownNotCompleted());
            crown.State = index < start ? EState.HIDE : index < atStake ? EState.COMPLETED : EState.NOT_COMPLETED;
        }
        m_pAtStake = _Crowns.ElementAtOrDefault(atStake);
        Transform.Scale = new(MathF.Min(1, _NumCrownsAtFullSize / (_Crowns.Length - start)));
    }

    public void ShowBattleJustCompleted() => m_pAtStake?.State = EState.JUST_COMPLETED;
    public void ShowBattleJustLost() => m_pAtStake?.State = EState.JUST_LOST;
    public void ShowLastChance() => _Crowns[^1].State = EState.LAST_CHANCE;
}

/// <summary>The place of one crown. The looks of a battle just won or lost move as they appear.</summary>
public sealed class ArenaDlgSummaryProgressCrown : Component
{
    public enum EState { HIDE, NOT_COMPLETED, JUST_COMPLETED, COMPLETED, JUST_LOST, LAST_CHANCE }

    public SceneObject _StateNotCompleted = null!, _StateJustCompleted = null!, _StateCompleted = null!, _StateJustLost = null!;
    public SceneObject? _StateLastChance;
    public Image _StateNotCompletedCrown = null!, _StateJustCompletedCrown = null!;
    public Image _StateCompletedCrown = null!, _StateJustLostCrown = null!;

    public EState State
    {
        get;
        set
        {
            field = value;
            _StateNotCompleted.SetActive(value == EState.NOT_COMPLETED);
            _StateJustCompleted.SetActive(value == EState.JUST_COMPLETED);
            _StateCompleted.SetActive(value == EState.COMPLETED);
            _StateJustLost.SetActive(value == EState.JUST_LOST);
            _StateLastChance?.SetActive(value == EState.LAST_CHANCE);
            Object.SetActive(value != EState.HIDE);
        }
    }

    public void Init(Sprite? completed, Sprite? notCompleted)
    {
        _StateCompletedCrown.Sprite = _StateJustCompletedCrown.Sprite = completed;
        _StateNotCompletedCrown.Sprite = _StateJustLostCrown.Sprite = notCompleted;
        State = EState.HIDE;
    }
}
