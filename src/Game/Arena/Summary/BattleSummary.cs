namespace Kroxy.Arena;

/// <summary>Closes a battle of any kind: first the light, the banner and the outcome, then whatever it leads to.</summary>
public abstract class BattleSummary : TDialog
{
    public SceneObject _RootPlayerWon = null!, _RootPlayerLost = null!;
    public ObjectInOutGroup _BackgroundBattleStatusWon = null!, _BackgroundBattleStatusLost = null!;
    public ObjectInOutGroup _FanfaresPlayerWon = null!, _FanfaresPlayerLost = null!;

    /// <summary>Seconds after the dialog begins to show.</summary>
    public float _DelayShowBackgroundBattleStatus = 0.25f, _DelayShowFanfares = 0.25f, _DelayShowBattleStatus = 0.25f;

    protected bool Won { get; private set; }

    public override void ShowDialog()
    {
        base.ShowDialog();
        Later(_DelayShowBackgroundBattleStatus, (Won ? _BackgroundBattleStatusWon : _BackgroundBattleStatusLost).Replay);
        Later(_DelayShowFanfares, (Won ? _FanfaresPlayerWon : _FanfaresPlayerLost).Replay);
        Later(_DelayShowBattleStatus, ShowBattleStatus);
    }

    /// <summary>Shows what this battle has changed.</summary>
    protected abstract void ShowBattleStatus();

    /// <summary>Clears the dialog of the last battle. What else comes later is hidden as well.</summary>
    protected void InitOutcome(bool won, params ReadOnlySpan<ObjectInOutGroup> later)
    {
        StopAllRoutines();
        Won = won;
        _RootPlayerWon.SetActive(won);
        _RootPlayerLost.SetActive(!won);
        foreach (var group in (ReadOnlySpan<ObjectInOutGroup>)
        [
            _BackgroundBattleStatusWon, _BackgroundBattleStatusLost, _FanfaresPlayerWon, _FanfaresPlayerLost, .. later,
        ]) group.SetStateOut();
    }

    /// <summary>Counted in real time from now.</summary>
    protected void Later(float seconds, Action show)
    {
        StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.UnscaledSeconds(seconds);
            show();
        }
    }
}
