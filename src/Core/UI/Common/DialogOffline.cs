namespace Kroxy.UI;

/// <summary>Says that the game runs without its server, and offers to look for it. Finding it restarts the game.</summary>
public sealed class DialogOffline : TDialog
{
    public static QelEvent EventButtonConnectPressed;

    /// <summary>Exactly one of them is shown.</summary>
    public SceneObject _StateNoInternet = null!, _StateOffline = null!, _StateConnecting = null!;

    public override void ShowDialog()
    {
        InitDialog();
        base.ShowDialog();
    }

    public void InitDialog() =>
        ShowState(!SystemManager.IsInternetConnection ? _StateNoInternet
            : TimeManager.IsUpdating ? _StateConnecting : _StateOffline);

    public void OnButtonConnectPressed()
    {
        ShowState(_StateConnecting);
        EventButtonConnectPressed.FastInvoke();
    }

    public void EvBtnClosePressed() => HideDialog();

    protected override void OnCreated()
    {
        base.OnCreated();
        SystemManager.EventInternetConnectionChanged += EvInternetStatusChanged;
        TimeManager.EventServerTimeUpdateFailed.Listen(this, InitDialog);
        TimeManager.EventServerTimeUpdated.Listen(this, EvServerTimeUpdated);
    }

    protected override void OnAppPaused(bool paused)
    {
        if (!paused) StartRoutine(InitNextFrame());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        SystemManager.EventInternetConnectionChanged -= EvInternetStatusChanged;
    }

    void EvInternetStatusChanged(bool connected) => InitDialog();

    // The game was not offline after all, so no restart will take the dialog away.
    void EvServerTimeUpdated()
    {
        if (IsActive) HideDialog();
    }

    void ShowState(SceneObject state)
    {
        _StateNoInternet.SetActive(state == _StateNoInternet);
        _StateOffline.SetActive(state == _StateOffline);
        _StateConnecting.SetActive(state == _StateConnecting);
    }

    IEnumerator<Wait> InitNextFrame()
    {
        yield return Wait.NextFrame;   // by then the clock has begun to ask again
        InitDialog();
    }
}
