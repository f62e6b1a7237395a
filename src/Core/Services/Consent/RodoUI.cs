namespace Kroxy.Services;

/// <summary>The game's first scene: asks a new player for an age and for consent, and waves everybody else through.</summary>
public sealed class RodoUI : Component
{
    public const string SceneName = "Consent";

    /// <summary>Raising this asks every player again.</summary>
    public const int AgreementVersion = 3;

    const string AgreementKey = "Agreement_Signed";
    const float TintSeconds = 0.1f;

    public static Action<bool>? EventPrivacySigned;
    public static Action<int>? EventAgeChanged;

    /// <summary>The question. It starts hidden, so that nothing of it is painted for a player who has answered.</summary>
    public SceneObject _RodoCanvas = null!;

    /// <summary>Starts shown; when it has gone, so does this scene.</summary>
    public ObjectInOutGroup _Splash = null!;

    /// <summary>The terms and the children's privacy text, as sheets over the question.</summary>
    public ObjectInOutGroup _Agreement = null!, _Coppa = null!;

    public RodoAgeSelector _AgeSelector = null!;
    public Button _Continue = null!;
    public Image _ContinueImage = null!;

    /// <summary>The agreement and the captions of its buttons, which are pale until an age is chosen.</summary>
    public List<Text> _PrivacyTexts = [];

    public Color _TextEnabled, _TextDisabled, _ButtonEnabled, _ButtonDisabled;

    SceneLoad m_pLoader = null!;

    /// <summary>The player has agreed to the current text and given an age. The game never takes that back.</summary>
    public static bool AgreementSigned
    {
        get => Preferences.GetInt(AgreementKey) >= AgreementVersion && Preferences.GetInt(ParentalControl.AgeKey) > 0;
        set
        {
            if (value) Preferences.SetInt(AgreementKey, AgreementVersion);
        }
    }

    public void EvBtnReadTOS() => _Agreement.StartTransitionIn();
    public void EvBtnReadCoppa() => _Coppa.StartTransitionIn();

    public void EvBtnContinue()
    {
        SaveUtils.ApplyAge(ParentalControl.IsUnderage);
        _RodoCanvas.SetActive(false);
        EventAgeChanged?.Invoke(ParentalControl.PlayerAge);
        if (!AgreementSigned)
        {
            AgreementSigned = true;
            QelAnalytics.Custom("PrivacyPolicy", new Dictionary<string, object> { ["Accepted"] = true });
        }
        EventPrivacySigned?.Invoke(true);
        StartRoutine(Continue());
    }

    protected override void OnCreated()
    {
        SceneManagementExtension.LoadSystemScene();
        m_pLoader = Scenes.LoadAsync(Loader.SceneName, held: true);   // painted while the player reads
        if (AgreementSigned) EvBtnContinue();
        else Ask();
    }

    protected override void OnDestroyed() => RodoAgeSelector.EventAgeSelected -= EvAgeSelected;

    protected override void Tick()
    {
        if (!Input.WasStruck(Key.Escape) || AgreementSigned) return;
        if (_Agreement.Object.IsActive) _Agreement.StartTransitionOut();
        else if (_Coppa.Object.IsActive) _Coppa.StartTransitionOut();
        else App.Quit();
    }

    void Ask()
    {
        _RodoCanvas.SetActive(true);
        _Continue.Interactable = false;
        _ContinueImage.Color = _ButtonDisabled;
        foreach (var text in _PrivacyTexts) text.Color = _TextDisabled;
        RodoAgeSelector.EventAgeSelected += EvAgeSelected;
        _AgeSelector.Init();
    }

    void EvAgeSelected(int age)
    {
        bool chosen = age > 0;
        if (chosen == _Continue.Interactable) return;
        _Continue.Interactable = chosen;
        Tint(_ContinueImage, chosen ? _ButtonEnabled : _ButtonDisabled);
        foreach (var text in _PrivacyTexts) Tint(text, chosen ? _TextEnabled : _TextDisabled);
    }

    void Tint(Renderer piece, Color color) =>
        StartRoutine(Easing.TweenImageColor(piece, color, TintSeconds, Easing.EaseType.Linear));

    IEnumerator<Wait> Continue()
    {
        yield return Wait.EndOfFrame;
        _Splash.StartTransitionOut();
        yield return _Splash.Settled;
        m_pLoader.IsHeld = false;
        yield return Wait.For(m_pLoader);
        Scenes.Unload(SceneName);
    }
}
