namespace Kroxy.Startup;

/// <summary>
/// Brings the game up behind the loading screen, at the start and at every restart, and hands over to the park when
/// the player presses Play.
/// </summary>
public sealed class Loader : Component
{
    public const string SceneName = "Loader";

    const string SignInAtStartKey = "Login_CloudPlatform";

    public static QelEvent EventLoadingStarted;

    /// <summary>The park stands ready behind the loading screen.</summary>
    public static QelEvent EventLoadingAssetsCompleted;

    /// <summary>Raised after the loading scene has been unloaded.</summary>
    public static QelEvent EventLoaderCompleted;

    public LoadingBar _Bar = null!;
    public Text _ver = null!;

    /// <summary>Loading begins when it has come in.</summary>
    public ObjectInOutGroup _Splash = null!;

    /// <summary>Covers the loading screen before that goes.</summary>
    public ObjectInOutGroup _FaderInOut = null!;

    /// <summary>The start screen; a restart that leads straight into the park does without it.</summary>
    public SceneObject _LoginButton = null!;

    public GameplaySO _Gameplay = null!;

    /// <summary>The longest wait for the clock service, in seconds.</summary>
    public float _TimeoutGetTime = 10;

    bool m_bActivated;

    /// <summary>The next run of the loader counts as a fresh start, which signs in to the games account.</summary>
    public static bool CleanStart { get; set; } = true;

    /// <summary>The next run of the loader leads straight into the park: the player has pressed Play before.</summary>
    public static bool SkipsPlay { get; set; }

    /// <summary>Covers the screen and gives way to the park.</summary>
    public void ActivateGame()
    {
        if (m_bActivated) return;
        m_bActivated = true;
        _FaderInOut.EventTransitionInCompleted += EvFaderTransitionInCompleted;
        _FaderInOut.StartTransitionIn();
        QelAnalytics.Custom("GameLaunched", new Dictionary<string, object> { ["offlineGame"] = TimeManager.IsOffline });
    }

    protected override void OnCreated()
    {
        _ver.Value = $"v{AppInfo.VersionText}";
        SaveUtils.ApplyAge(ParentalControl.IsUnderage);
    }

    protected override void OnStarted()
    {
        // A restart may have cut a speech or a fade short.
        Time.Scale = 1;
        KroxyGameInput.IsActive = true;
        if (CleanStart && Preferences.GetInt(SignInAtStartKey, 1) != 0) HerokuSessionManager.LoginToGPGS(silent: true);
        _Splash.EventTransitionInCompleted += EvTransitionInCompleted;
        _Splash.StartTransitionIn();
    }

    // What the start screen and its dialogs leave of Escape must not reach the park behind it.
    protected override void Tick()
    {
        if (!DialogManager.IsAnyOpen) Input.Take(Key.Escape);
    }

    static void EvLoaderUnloaded() => EventLoaderCompleted.FastInvoke();

    void EvTransitionInCompleted(ObjectInOutGroup splash) => StartLoading();
    void EvFaderTransitionInCompleted(ObjectInOutGroup fader) => Scenes.Unload(SceneName).Completed += EvLoaderUnloaded;
    void Enter() => Object.Add<CloudCheck>().Begin(then: ActivateGame);

    void EvPlayPressed()
    {
        if (!HerokuSessionManager.RestartIfDue()) Enter();
    }

    void StartLoading()
    {
        EventLoadingStarted.FastInvoke();
        TakeOverWaitingSave();
        LoginWithFB.EventPlayPressed.Listen(this, EvPlayPressed);
        CleanStart = false;
        StartRoutine(LoadAsync());
    }

    /// <summary>Between two parks is the only time at which the stored save can be swapped.</summary>
    void TakeOverWaitingSave()
    {
        if (SaveGame.IsConsoleSave) SaveGame.ApplyConsoleSave();
        else if (SaveUtils.ReloadCloudData)
        {
            SkipsPlay = true;
            SaveUtils.ReplaceLocalSave();
        }
        if (SkipsPlay) Destroy(_LoginButton);
        if (SaveGame.GetSaveData() != "") SaveUtils.DropConflict();
    }

    IEnumerator<Wait> LoadAsync()
    {
        yield return Wait.For(new Milestones(this).Pass());
        yield return Wait.Frames(3);
        if (SkipsPlay) Enter();   // nothing goes to the cloud before another look at it
        SkipsPlay = false;
        EventLoadingAssetsCompleted.FastInvoke();
        Pictures.OrderShown(Scenes.Roots);   // nothing behind the title has been drawn yet
        Font.FindSystemFaces();
    }
}
