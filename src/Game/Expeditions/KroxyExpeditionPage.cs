/*
 * Binds each panel to a trip of ExpeditionManager when the page starts, then handles the presses
 * on those panels. Starting a trip pays, books and saves it before the panel plays its departure;
 * collecting and speeding up are only passed on as static events. During a collection the close
 * button is disabled, and that same flag holds back further collecting and speeding up until the
 * summary dialog closes. On a first trip a tutorial finger points at the first island, then at the
 * start of the chosen trip.
 */
namespace Kroxy.Expeditions;

using Panel = KroxyExpeditionPage_ExpeditionType;

/// <summary>The sea chart on which trips are chosen, paid, watched and collected.</summary>
public sealed class KroxyExpeditionPage : Component
{
    public static QelEvent EventOpen, EventClose, EventBtnNotificationsPressed, EventTutorialFirstExpeditionCompleted;
    public static QelEvent<Expedition> EventCollectExpeditionPressed, EventBtnSpeedUpExpeditionPressed;

    /// <summary>Short, long, epic.</summary>
    public Panel[] _Expeditions = [];

    public Button _CloseButton = null!, _NotificationsButton = null!;
    public ObjectInOutGroup _CloseButtonInOut = null!;
    public SceneObject _StateRootNoInternet = null!, _StateRootError = null!;

    public KroxyTutorialSO _TutorialExpedition = null!;
    public Template<KroxyTutorialArrow> _TutorialFingerClickTemplate = null!;
    public Vector2 _TutorialStartExpeditionOffset;
    public float _DelayToShowExpedition = 2, _DelayToCompleteFirstExpedition = 3;

    Routine? m_pFingerDelay;
    KroxyTutorialArrow? m_pFinger;

    static bool IsFirstTrip => SaveGame.File._ExpeditionSendNumber == 0;

    public void EvBtnExpeditionPressed(Panel chosen)
    {
        // A panel already selected is ignored, as a second press would only hide the finger and
        // start it again.
        if (!chosen.CanStart || chosen.Selected) return;
        Select(chosen);
        HideFinger();
        // The place is passed as a function because ShowFinger reads it only after its wait, when
        // the finger is created.
        if (IsFirstTrip) m_pFingerDelay = StartRoutine(ShowFinger(delay: 0, () => chosen.StartPosition));
    }

    public void EvBtnStartExpeditionPressed(Panel chosen)
    {
        var trip = chosen.Expedition;
        // TryPay comes last, so no gems are taken for a trip that cannot start.
        if (!chosen.CanStart || !new Price(Gems: trip.Price).TryPay()) return;
        trip.Book(TimeManager.Now);
        SaveGame.File._ExpeditionSendNumber++;
        if (!_TutorialExpedition.IsCompleted) StartRoutine(CompleteFirstExpedition());
        // Saved after payment, booking and count, so that the file holds all three together.
        SaveGame.Save();

        QelAnalytics.Custom($"Expedition.{chosen._AnalyticsName}.Started");
        HideFinger();
        Select(null);
        chosen.StartExpedition();
    }

    public void EvBtnCollectExpeditionPressed(Panel chosen)
    {
        // A disabled close button means that a collection is already running, so a second press
        // raises no second event.
        if (!_CloseButton.Interactable || chosen.Expedition.CurrentState != Expedition.EState.READY_TO_COLLECT) return;
        SetCollecting(true);
        EventCollectExpeditionPressed.FastInvoke(chosen.Expedition);
    }

    public void EvBtnSpeedUpExpeditionPressed(Panel chosen)
    {
        if (_CloseButton.Interactable && chosen.Expedition.IsUpdating)
            EventBtnSpeedUpExpeditionPressed.FastInvoke(chosen.Expedition);
    }

    public void EvNotificationsPressed() => EventBtnNotificationsPressed.FastInvoke();

    public void Close()
    {
        HideFinger();
        EventClose.FastInvoke();
    }

    protected override void OnCreated()
    {
        DialogExpeditionSummary.EventBtnClosePressed.Listen(this, () => SetCollecting(false));
        DialogNotifications.EventBtnYesPressed.Listen(this, () => _NotificationsButton.Object.SetActive(false));
    }

    protected override void OnStarted()
    {
        var trips = ExpeditionManager.IsSingletonCreated ? ExpeditionManager.singleton._Expeditions : [];
        // Zip stops at the shorter list: without a manager no panel is initialised, its Expedition
        // stays null and CanStart is false.
        foreach (var (panel, trip) in _Expeditions.Zip(trips)) panel.Init(trip);

        // False for an empty list or when the first trip is in ERROR; the first trip alone
        // decides. Then exactly one of the two failure roots is shown, depending on the
        // connection.
        bool flying = trips is [{ CurrentState: not Expedition.EState.ERROR }, ..];
        _StateRootError.SetActive(!flying && SystemManager.IsInternetConnection);
        _StateRootNoInternet.SetActive(!flying && !SystemManager.IsInternetConnection);
        _NotificationsButton.Object.SetActive(
            flying && Device.Current.CanNotify && !NotificationsManager.singleton.IsEnabled);
        EventOpen.FastInvoke();

        // The way back is kept from a newcomer only while there is a trip to send.
        bool canBegin = flying && _Expeditions[0].CanStart;
        _CloseButtonInOut.SetState(_TutorialExpedition.IsCompleted || !canBegin);
        if (canBegin && IsFirstTrip)
            m_pFingerDelay = StartRoutine(ShowFinger(_DelayToShowExpedition, () => _Expeditions[0].MarkerPosition));
    }

    void Select(Panel? chosen)
    {
        foreach (var panel in _Expeditions) panel.Selected = panel == chosen;
    }

    void SetCollecting(bool collecting)
    {
        _CloseButton.Interactable = !collecting;
        _CloseButtonInOut.StartTransition(!collecting);
        Select(null);
        foreach (var panel in _Expeditions) panel.BtnCollectInteractable = !collecting;
    }

    IEnumerator<Wait> ShowFinger(float delay, Func<Vector2> place)
    {
        yield return Wait.UnscaledSeconds(delay);
        m_pFinger = _TutorialFingerClickTemplate.Instantiate(Object, place() + _TutorialStartExpeditionOffset);
    }

    void HideFinger()
    {
        // The finger may still be waiting for its delay, so the routine is stopped as well;
        // otherwise it would appear after the player has already chosen or left.
        m_pFingerDelay?.Stop();
        m_pFinger?.Hide();
        m_pFinger = null;
    }

    IEnumerator<Wait> CompleteFirstExpedition()
    {
        _TutorialExpedition.EvTutorialCompleted();
        yield return Wait.UnscaledSeconds(_DelayToCompleteFirstExpedition);
        // Gives back the close button that OnStarted hid from a newcomer, and only then announces
        // the end of the tutorial.
        _CloseButtonInOut.StartTransitionIn();
        EventTutorialFirstExpeditionCompleted.FastInvoke();
    }
}
