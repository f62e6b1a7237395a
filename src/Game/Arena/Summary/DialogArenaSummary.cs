namespace Kroxy.Arena;

/// <summary>Closes a battle against the computer: won or lost, the crowns, the reward. Either button collects it.</summary>
public sealed class DialogArenaSummary : TDialog
{
    /// <summary>Back to the park; tells whether the battle was won.</summary>
    public static QelEvent<bool> EventBtnBackToSaurvalePressed;

    public static QelEvent EventBtnFightAgainPressed, EventShowedReward;
    public static QelEvent<ArenaReward.EType> EventCollectedReward;

    public SceneObject _RootPlayerWon = null!, _RootPlayerLost = null!, _RootArenaCompleted = null!;
    public ObjectInOutGroup _BackgroundBattleStatusWon = null!, _BackgroundBattleStatusLost = null!;
    public ObjectInOutGroup _FanfaresPlayerWon = null!, _FanfaresPlayerLost = null!;
    public ArenaDlgSummaryProgress _ArenaProgress = null!;
    public ArenaReward _RewardCoins = null!, _RewardGems = null!;

    /// <summary>A completed arena has only the button that collects; otherwise there are the other two.</summary>
    public ObjectInOutGroup _FaderButtonReturnToPark = null!, _FaderButtonFightAgain = null!, _FaderButtonCollect = null!;

    /// <summary>Seconds after the dialog begins to show.</summary>
    public float _DelayShowBackgroundBattleStatus = 0.25f, _DelayShowFanfares = 0.25f, _DelayShowBattleStatus = 0.25f;
    public float _DelayShowReward = 0.25f, _DelayShowButtonsWon = 3, _DelayShowButtonsLost = 3;

    public AudioSource _SfxReward = null!;
    public RangedFloat _MinMaxSlotsShowPitch = new(1, 1.2f);

    ArenaResult m_pResult;

    ArenaReward Reward => m_pResult.IsArenaCompleted ? _RewardGems : _RewardCoins;

    public void InitDialog(ArenaResult result)
    {
        StopAllRoutines();
        m_pResult = result;
        _ArenaProgress.Init(result);
        _RootPlayerWon.SetActive(result.Won);
        _RootPlayerLost.SetActive(!result.Won);
        _RootArenaCompleted.SetActive(result.IsArenaCompleted);
        _RewardCoins.Init(ArenaReward.EType.COINS, null, result.Coins, Color.White);
        _RewardGems.Init(ArenaReward.EType.GEMS, null, result.Gems, Color.White);
        _RewardCoins.Object.SetActive(false);
        _RewardGems.Object.SetActive(false);
        foreach (var group in (ReadOnlySpan<ObjectInOutGroup>)
        [
            _BackgroundBattleStatusWon, _BackgroundBattleStatusLost, _FanfaresPlayerWon, _FanfaresPlayerLost,
            _FaderButtonReturnToPark, _FaderButtonFightAgain, _FaderButtonCollect,
        ]) group.SetStateOut();
    }

    public override void ShowDialog()
    {
        base.ShowDialog();
        bool won = m_pResult.Won;
        Later(_DelayShowBackgroundBattleStatus, (won ? _BackgroundBattleStatusWon : _BackgroundBattleStatusLost).Replay);
        Later(_DelayShowFanfares, (won ? _FanfaresPlayerWon : _FanfaresPlayerLost).Replay);
        Later(_DelayShowBattleStatus, won ? _ArenaProgress.ShowBattleJustCompleted : _ArenaProgress.ShowBattleJustLost);
        if (won) Later(_DelayShowReward, ShowReward);
        Later(won ? _DelayShowButtonsWon : _DelayShowButtonsLost, ShowButtons);
    }

    public void EvBtnFightAgainPressed()
    {
        CollectRewards();
        EventBtnFightAgainPressed.FastInvoke();
        HideDialog();
    }

    public void EvBtnBackToSaurvalePressed()
    {
        CollectRewards();
        EventBtnBackToSaurvalePressed.FastInvoke(m_pResult.Won);
        HideDialog();
    }

    public override void EvKeyBackPressed()
    {
        if (_FaderButtonReturnToPark.Object.IsActive || _FaderButtonCollect.Object.IsActive) EvBtnBackToSaurvalePressed();
    }

    void CollectRewards()
    {
        if (!m_pResult.Won) return;
        ArenaPrize.Collect(from: Screen.PointOf(Reward._Image.Object));
        EventCollectedReward.FastInvoke(Reward.RewardType);
    }

    void ShowReward()
    {
        EventShowedReward.FastInvoke();
        Reward.Object.SetActive(true);
        _SfxReward.Pitch = _MinMaxSlotsShowPitch.GetRangeRandom();
        _SfxReward.Play();
    }

    void ShowButtons()
    {
        _FaderButtonCollect.StartTransition(m_pResult.IsArenaCompleted);
        _FaderButtonReturnToPark.StartTransition(!m_pResult.IsArenaCompleted);
        _FaderButtonFightAgain.StartTransition(!m_pResult.IsArenaCompleted);
    }

    void Later(float seconds, Action show)
    {
        StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.UnscaledSeconds(seconds);
            show();
        }
    }
}
