namespace Kroxy.Mentor;

/// <summary>
/// A house that stays closed until its tutorial opens it: with a burst of stars, and a spotlight for the first tap.
/// </summary>
public abstract class KroxyParkCellObject_UnlockablePlace : KroxyParkCellObject
{
    const float SecondsOfEffect = 0.5f;

    public KroxyTutorialSO _Tutorial = null!;
    public BoolVariable _VariableUnlocked = null!;

    /// <summary>The open house, with its <see cref="KroxyParkButton"/>, and the closed one.</summary>
    public SceneObject _StateActive = null!, _StateNotActive = null!;

    public float _DelayShowTutorialArrow = 1, _DelayUnlockObject = 1;
    public Vector2 _TutorialArrowOffset = new(0, 1);

    public Template<ParticleSystem> _FXUnlockTemplate = null!;
    public Vector2 _FXUnlockPosition, _FXUnlockSize = Vector2.One;
    public AudioClip? _SfxUnlock;

    /// <summary>The house stands open, and waits to be tapped.</summary>
    public QelEvent EventUnlocked;

    Spotlight? m_pSpotlight;

    public abstract bool IsUnlocked { get; set; }

    /// <summary>Whether it shows its open look.</summary>
    public virtual bool Active => IsUnlocked;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        Init();
    }

    /// <summary>Shows the look that is due.</summary>
    public virtual void Init()
    {
        // During a visit the tutorials are the player's own, and say nothing about the friend's houses.
        if (SaveGame.File.isTutorialCompleted(_Tutorial._ID)) IsUnlocked = true;
        if (Active) InitStateActive();
        else InitStateNotActive();
    }

    public void UnlockBuildingInPark() => StartRoutine(Unlock());

    /// <summary>Overrides call this first.</summary>
    public virtual void OnButtonClick() => StopTutorial();

    protected virtual void InitStateActive() => ShowLook(open: true);
    protected virtual void InitStateNotActive() => ShowLook(open: false);
    protected virtual void FireEventUnlockCompleted() => EventUnlocked.FastInvoke();

    protected virtual void UnlockPlace()
    {
        IsUnlocked = true;
        Init();
    }

    /// <summary>Leaves the player nothing to tap but the open house.</summary>
    protected virtual void StartTutorial()
    {
        m_pSpotlight = Spotlight.On(_StateActive, Transform.Position + _TutorialArrowOffset, _DelayShowTutorialArrow);
        KroxyTopPanel.SetEnabled(false);
    }

    protected void StopTutorial()
    {
        if (m_pSpotlight is null) return;
        m_pSpotlight.Dispose();
        m_pSpotlight = null;
        KroxyTopPanel.SetEnabled(true);
    }

    void ShowLook(bool open)
    {
        _StateActive.SetActive(open);
        _StateNotActive.SetActive(!open);
    }

    void ShowFxUnlocked()
    {
        _FXUnlockTemplate.Instantiate(Cell.Object, Transform.Position + _FXUnlockPosition).Transform.Scale = _FXUnlockSize;
        KroxySfxManager.PlayOnceSfx(_SfxUnlock);
    }

    IEnumerator<Wait> Unlock()
    {
        using (KroxyGameInput.Hold(this))
        {
            yield return Wait.Seconds(_DelayUnlockObject);
            ShowFxUnlocked();
            yield return Wait.Seconds(SecondsOfEffect);
            UnlockPlace();
        }
        StartTutorial();
        FireEventUnlockCompleted();
    }
}
