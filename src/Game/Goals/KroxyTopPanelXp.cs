namespace Kroxy.Goals;

/// <summary>The star that leads to the achievements. It enters with a flourish and shakes until it is first pressed.</summary>
public sealed class KroxyTopPanelXp : KroxyTopPanelValue
{
    const int StarsForGoal = 5;

    public static QelEvent EventPressed;

    /// <summary>The mark which says that a reward waits.</summary>
    public Template _AchievementMarkerTemplate = null!;

    /// <summary>Ends with a call of <see cref="OnAnimationCompleted"/>.</summary>
    public Clip _AnimClipUnlock = null!;

    public Clip _AnimClipShake = null!;

    SceneObject? m_goAchievementMarker;
    ClipPlayer? m_COAnimation;

    public void OnPressed()
    {
        HideAchievementMarker();
        EventPressed.FastInvoke();
    }

    public override void Unlock()
    {
        base.Unlock();
        Interactable = false;
        Play(_AnimClipUnlock);
    }

    public void OnAnimationCompleted()
    {
        Play(_AnimClipShake);
        Interactable = true;
        EventPressed += EvFirstTimePressed;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        AchievementSystem.EventAchievementUnlocked.Listen(this, (_, _) => EvGoalReached());
        DialogAchievements.EventButtonClosePressed.Listen(this, UpdateAchievementMarker);
    }

    protected override void OnDestroyed() => EventPressed -= EvFirstTimePressed;
    protected override void OnStarted() => UpdateAchievementMarker();

    void EvGoalReached()
    {
        if (IsShown && Interactable) StartRoutine(CatchStars());
        else ShowAchievementMarker();
    }

    /// <summary>Where everybody can see them, stars take off and bring the mark. The goal's reward is claimed later.</summary>
    IEnumerator<Wait> CatchStars()
    {
        try
        {
            yield return KroxyParkFader.Arrival;
            for (int star = 0; star < StarsForGoal; star++)
                KroxyCurrencyEmitter.EmitCurrencyFrontUI(KroxyCollectedResource.EType.XP, 0, Screen.Center);
            yield return KroxyCurrencyEmitter.Landing(this);
        }
        finally { UpdateAchievementMarker(); }
    }

    void UpdateAchievementMarker()
    {
        if (SaveGame.IsSaveExists && SaveGame.File.isAnyAchievementReadyToConsume()) ShowAchievementMarker();
        else HideAchievementMarker();
    }

    void ShowAchievementMarker() => (m_goAchievementMarker ??= _AchievementMarkerTemplate.Instantiate(Object)).SetActive(true);
    void HideAchievementMarker() => m_goAchievementMarker?.SetActive(false);

    // Played on show, a clip that a change of screen has cut short still comes to its end and gives the presses back.
    void Play(Clip clip)
    {
        m_COAnimation ??= Object.Add(new ClipPlayer { UnscaledTime = true, PlayOnShow = true });
        m_COAnimation.DefaultClip = clip;
        m_COAnimation.Play();
    }

    void EvFirstTimePressed()
    {
        EventPressed -= EvFirstTimePressed;
        m_COAnimation?.Stop();
        m_COAnimation?.Rewind();
        Destroy(m_COAnimation);
        m_COAnimation = null;
    }
}
