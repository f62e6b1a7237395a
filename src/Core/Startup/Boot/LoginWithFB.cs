namespace Kroxy.Startup;

/// <summary>The start screen: when the park is ready, the bar gives way to Play and a word about the connection.</summary>
public sealed class LoginWithFB : Component
{
    const float PopSeconds = 0.4f;

    /// <summary>Raised once for each start screen.</summary>
    public static QelEvent EventPlayPressed;

    /// <summary>The start buttons; "Update" is for a game that is too old for its services.</summary>
    public SceneObject _Play = null!, _Update = null!;

    /// <summary>Fetches a player's park from the cloud before another is begun here.</summary>
    public SceneObject _SignIn = null!;

    public SceneObject _Progressbar = null!, _Hint = null!, _NoConnection = null!;

    bool m_bPlayPressed;

    static bool MayHaveParkElsewhere =>
        SaveGame.IsSaveExists && !SaveGame.File.HasBegun() && LocalAccounts.All.Count > 0;

    public void EvPlayBtnPressed()
    {
        if (m_bPlayPressed) return;
        m_bPlayPressed = true;
        EventPlayPressed.FastInvoke();
    }

    public void EvUpdateBtnPressed() => Device.OpenStorePage();
    public void EvGameLinkPressed() => Device.OpenStorePage();

    public void EvSupportPressed() => Device.SendMail("Kroxy Park",
        $"DinoID: {HerokuSessionManager.DinoId}\r\n"
        + $"GameVer: {AppInfo.VersionText}\r\n"
        + $"System: {SystemPlatformManager.SystemName} {SystemPlatformManager.SystemVersion:0.00}\r\n  \r\n  ");

    protected override void OnCreated()
    {
        _Play.SetActive(false);
        _Update.SetActive(false);
        _NoConnection.SetActive(false);
        Loader.EventLoadingAssetsCompleted.Listen(this, EvLoadingCompleted);
        DialogExitGame.EventButtonExitGamePresse.Listen(this, App.Quit);   // the way into the park has begun, so none leads out
        TimeManager.EventServerTimeUpdated.Listen(this, EvConnectionStateChanged);
        TimeManager.EventServerTimeUpdateFailed.Listen(this, EvConnectionStateChanged);
        SystemManager.EventInternetConnectionChanged += EvInternetConnectionChanged;
    }

    protected override void OnDestroyed() => SystemManager.EventInternetConnectionChanged -= EvInternetConnectionChanged;

    protected override void OnAppFocused(bool focused)
    {
        if (focused) EvConnectionStateChanged();
    }

    protected override void Tick()
    {
        if (HerokuSessionManager.IsRestartDue) EvConnectionStateChanged();   // nobody else tells of that
        if (m_bPlayPressed || DialogManager.IsAnyOpen) return;
        if ((_Play.IsActive || _Update.IsActive) && Input.Take(Key.Escape))
            DialogManager.singleton.ShowDialog(nameof(DialogExitGame));
    }

    void EvInternetConnectionChanged(bool connected) => EvConnectionStateChanged();

    void EvConnectionStateChanged()
    {
        if (_Play.IsActive) RefreshGUI();
    }

    void EvLoadingCompleted()
    {
        StartRoutine(ShowButton(AppInfo.IsUpdateRequired() ? _Update : _Play));
        _Progressbar.SetActive(false);
        _SignIn.SetActive(MayHaveParkElsewhere);
        RefreshGUI();
    }

    /// <summary>A game that began offline is as good as connected once Play will start it over.</summary>
    void RefreshGUI()
    {
        bool connected = HerokuSessionManager.IsInternetConnection
            && (!TimeManager.IsOffline || HerokuSessionManager.IsRestartDue);
        _Hint.SetActive(connected);
        _NoConnection.SetActive(!connected);
    }

    static IEnumerator<Wait> ShowButton(SceneObject button)
    {
        var idling = button.Get<Ambient>();
        idling?.Enabled = false;
        button.SetActive(true);
        yield return Easing.Over(PopSeconds, share => button.Transform.Scale = new(Easing.Cubic.EaseOut(share, 1)));
        idling?.Enabled = true;
    }
}
