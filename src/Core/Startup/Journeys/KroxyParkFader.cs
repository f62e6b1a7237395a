namespace Kroxy.Startup;

/// <summary>
/// The navigator: takes the player from one screen to another behind the curtain, one journey at a time.
/// For as long as a journey lasts, nobody can switch input on.
/// </summary>
public sealed class KroxyParkFader : FaderEvents
{
    public Curtain _Curtain = null!;
    public FadeTimes _Times = new();

    static KroxyParkFader? m_pNavigator;

    readonly List<Journey> m_vWaiting = [];
    Journey? m_pJourney;
    bool m_bArriving;

    /// <summary>The journey under way, from its request until the screen is open again.</summary>
    public static Journey? Underway => m_pNavigator?.m_pJourney;

    /// <summary>The curtain opens on the new screen, and input comes back with it.</summary>
    public static bool IsArriving => m_pNavigator is { m_bArriving: true };

    /// <summary>The game has just started, and builds its first park.</summary>
    public static bool IsFirstEntry => Underway == Journeys.FirstEntry;

    /// <summary>Until no journey is underway: the curtain is open.</summary>
    public static Wait Arrival => Wait.Until(static () => Underway is null);

    /// <summary>Whether any of the screen is covered.</summary>
    public bool Visible => !_Curtain.IsOpen;

    /// <summary>Sets off from where the player is, or is just going; false if no way leads from there.</summary>
    /// <param name="fade">Another fade than the way's own: an iris cannot close on a door that is out of sight.</param>
    /// <param name="luggage">What the screen has to know.</param>
    public static bool GoTo(Place place, Fade? fade = null, object? luggage = null) =>
        Underway?.To != place && Journeys.Between(Underway?.To ?? Places.Current, place) is { } journey
        && Go(journey with { Fade = fade ?? journey.Fade, Luggage = luggage });

    /// <summary>For a screen that starts: what the player brings along; null if that is nothing of this kind.</summary>
    public static T? Unpack<T>() where T : class => Underway?.Luggage as T;

    /// <summary>For a screen that leaves by itself: a dialog that has come up meanwhile is answered first.</summary>
    /// <param name="paid">Coins are still on their way to the purse, and land before.</param>
    public static IEnumerator<Wait> GoAfterDialogs(Component leaver, Place place, bool paid = false, object? luggage = null)
    {
        using (KroxyGameInput.Hold(leaver))
        {
            if (paid) yield return KroxyCurrencyEmitter.Landing(leaver);
            while (DialogManager.singleton.OpenedDialogs.Any(dialog => !dialog.IsHiding)) yield return Wait.NextFrame;
        }
        GoTo(place, luggage: luggage);
    }

    /// <summary>Sets off now, or when it is this journey's turn. Asking twice does not lead there twice.</summary>
    public static bool Go(Journey journey)
    {
        if (m_pNavigator is not { } navigator || navigator.m_vWaiting.Contains(journey)) return false;
        if (journey == Underway && journey.From != journey.To) return false;
        navigator.m_vWaiting.Add(journey);
        navigator.BeginNext();
        return true;
    }

    protected override void OnCreated()
    {
        m_pNavigator = this;
        JourneyTriggers.RegisterEvents(this);
    }

    protected override void OnStarted()
    {
        if (Scenes.IsLoaded(Loader.SceneName)) StartRoutine(EnterFirstTime());
        else if (Places.Current == Place.Park) StartRoutine(GreetWithoutCurtain());
    }

    protected override void OnDestroyed()
    {
        if (m_pNavigator == this) m_pNavigator = null;
        if (m_pJourney is not null) KroxyGameInput.Unlock();
    }

    void BeginNext()
    {
        if (m_pJourney is not null) return;
        m_vWaiting.RemoveAll(journey => journey.To != Place.Outside && !Scenes.IsLoaded(journey.From.SceneName));
        if (m_vWaiting.Find(journey => journey.CanBeginAt(Places.Current)) is not { } next) return;
        m_vWaiting.Remove(next);
        StartRoutine(Travel(next));
    }

    IEnumerator<Wait> Travel(Journey journey)
    {
        var pace = _Times.Of(journey);
        m_pJourney = journey;
        KroxyGameInput.Lock();
        Raise(EventJourneyBegan, journey);
        if (pace.Before > 0) yield return Wait.UnscaledSeconds(pace.Before);

        _Curtain.Choose(journey.Fade);
        yield return _Curtain.Close(pace.In);
        AnnounceCovered(journey);
        if (journey.To == Place.Outside)
        {
            Leave(journey);
            yield break;
        }

        if (journey.From == Place.DigSiteSelector) _Curtain.CenterCircle();   // first: the new scene may choose its own point
        yield return Wait.For(SceneChange.Make(journey));
        if (SceneChange.HasFailed(journey)) yield return Wait.For(TurnBack(journey));
        if (pace.Covered > 0) yield return Wait.UnscaledSeconds(pace.Covered);
        yield return Wait.For(Arrive(m_pJourney, pace.Out));
    }

    IEnumerator<Wait> Arrive(Journey journey, float seconds)
    {
        m_bArriving = journey.Fade != Fade.None;
        yield return Wait.For(SceneChange.UntilPresentable());
        var opening = _Curtain.Open(seconds);
        Raise(EventFadeOutStart, journey);
        yield return opening;

        (m_pJourney, m_bArriving) = (null, false);
        KroxyGameInput.Unlock();
        AnnounceOpened(journey);
        BeginNext();
    }

    /// <summary>Everybody has been told that the player left, so they are told of the way back too.</summary>
    IEnumerator<Wait> TurnBack(Journey failed)
    {
        Log.Warning($"KroxyParkFader -> {failed} did not arrive.");
        if (failed.To != Place.Park)
        {
            m_pJourney = Journeys.Between(failed.To, Place.Park)!;
            Raise(EventJourneyBegan, m_pJourney);
            AnnounceCovered(m_pJourney);
            yield return Wait.For(SceneChange.Make(m_pJourney));
        }
        if (Scenes.IsLoaded(Place.Park.SceneName)) yield break;
        Leave(Journeys.Reload);
        StopAllRoutines();
    }

    /// <summary>The loading screen lies above the curtain and still needs input for its Play button.</summary>
    IEnumerator<Wait> EnterFirstTime()
    {
        bool loaded = false;
        Loader.EventLoaderCompleted.Listen(this, () =>
        {
            loaded = true;
            KroxyGameInput.Lock();   // at once: in the next frame Escape would reach the park behind the curtain
        });
        m_pJourney = Journeys.FirstEntry;
        KroxyCameraPark.ResetInitPosition();
        _Curtain.Choose(Fade.Circle);
        _Curtain.CenterCircle();
        _Curtain.CloseNow();
        Raise(EventTransitionInCompleted, this);
        yield return Wait.Until(() => loaded);
        yield return Wait.For(Arrive(m_pJourney, _Times.Of(m_pJourney).Out));
    }

    /// <summary>A park that was opened directly is in view from the start, but its start-up still waits for the news.</summary>
    IEnumerator<Wait> GreetWithoutCurtain()
    {
        yield return Wait.For(SceneChange.UntilPresentable());
        if (m_pJourney is null) AnnounceOpened(Journeys.FirstEntry);
    }

    static void Leave(Journey journey)
    {
        SaveGame.Save();
        if (journey == Journeys.Reload) HerokuSessionManager.RestartGame();
        else App.Quit();
    }

    // A listener that fails must not leave the player behind the curtain.
    static void Raise<T>(QelEvent<T> news, T value) => Log.Guard(() => news.FastInvoke(value));

    void AnnounceCovered(Journey journey)
    {
        Raise(EventTransitionInCompleted, this);
        Raise(EventJourneyCovered, journey);
        Raise(EventFadeInCompleted, journey);
    }

    void AnnounceOpened(Journey journey)
    {
        Raise(EventTransitionOutCompleted, this);
        Raise(EventJourneyOpened, journey);
        Raise(EventFadeOutCompleted, journey);
    }
}
