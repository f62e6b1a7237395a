namespace Kroxy.Visitors;

/// <summary>
/// Starts and ends the park's timed events, one at a time. It looks at the clock only when the player arrives at the gate of
/// an open park, and keeps a running event across changes of scene, but not when the game starts anew.
/// </summary>
public sealed class KroxyParkSpecialEventsManager : Component
{
    const string PP_EVENT_NAME = "ParkEventName", PP_EVENT_ACTIVATE_DATE = "ParkEventActivateDate";

    public static QelEvent<KroxyParkSpecialEventsManager> EventInitCompleted;

    /// <summary>The flag says that the event was running before the park was loaded.</summary>
    public static QelEvent<ZooEventsSO, bool> EventSpecialEventActivated;

    /// <summary>Solved. Its coins are in the bank by then, but not yet on the counter.</summary>
    public static QelEvent<ZooEventsSO> EventSpecialEventCompleted;

    /// <summary>Ended unsolved: the one, then the other.</summary>
    public static QelEvent<ZooEventsSO> EventSpecialEventDeactivated, EventSpecialEventCancelled;

    public BoolVariable _ParkIsOpen = null!;

    /// <summary>From the start of one event to the earliest start of the next, and to its own end.</summary>
    public int _TaskWaitTimeHours = 6, _TaskActiveTimeHours = 1;

    public Template? _FXDinoInCageCollected;
    public AudioClip? _SfxDinoSwitchedCageColected;
    public ZooEventsSO[] _SpecialEvents = [];

    KroxyParkManager? m_pParkManager;

    public ZooEventsSO? SelectedEvent { get; private set; }

    static string ParkEventActivateDate
    {
        get => Preferences.GetString(PP_EVENT_ACTIVATE_DATE);
        set => Preferences.SetString(PP_EVENT_ACTIVATE_DATE, value);
    }

    bool IsStillActiveSpecialEvent => DateText.Read(ParkEventActivateDate) is { } start
        && (TimeManager.Now - start).TotalHours < _TaskActiveTimeHours;

    protected override void OnCreated()
    {
        KroxyParkManager.EventInitCompleted.Listen(this, EvParkInitCompleted);
        KroxyParkManager.EventParkEnabled.Listen(this, EvParkEnabled);
        KroxyParkCell_Entrance.EventEntranceGotFocus.Listen(this, _ => Init());

        KroxyHumanVip.EventPressed.Listen(this, _ => EvSpecialEventCompleted());
        KroxyHumanDino.EventCollected.Listen(this, _ => EvSpecialEventCompleted());
        KroxyParkCellObject_HidingDino.EventCompleted.Listen(this, _ => EvSpecialEventCompleted());
        FSMHumanStateInCage.EventAnimCollectCompleted.Listen(this, EvSpecialEventCompleted);
        KroxyParkCageDino.EventDinoSwitchedCageCaptured.Listen(this, EvDinoSwitchedCageCaptured);
        FSMDinoStateSwitchedCage.EventPressed.Listen(this, ShowEffectAt);

        KroxyParkFader.EventJourneyBegan.Listen(this, EvJourneyBegan);
    }

    // The stored name and date stay, for the next park to go on with.
    protected override void OnDestroyed() => SelectedEvent?.Deactivate();

    void EvParkInitCompleted(KroxyParkManager park)
    {
        m_pParkManager = KroxySpectatorManager.SpectatorMode ? null : park;
        if (KroxyParkFader.IsFirstEntry) ParkEventActivateDate = "";
        Init();
        EventInitCompleted.FastInvoke(this);
    }

    void EvParkEnabled(KroxyParkManager park)
    {
        if (park._ParkCamera.ParkPosition.X == 0) Init();
    }

    // Whoever picks a place on the map leaves the event behind.
    void EvJourneyBegan(Journey journey)
    {
        if (journey.From == Place.DigSiteSelector && journey.To != Place.Park) ForceDeactiveSelectedEvent_New();
    }

    void Init()
    {
        if (m_pParkManager is not { } park || !_ParkIsOpen.Value) return;
        if (SelectedEvent is not null)
        {
            if (!IsStillActiveSpecialEvent) ForceDeactiveSelectedEvent_New();
        }
        else if (IsStillActiveSpecialEvent) ReactivateEvent(park);
        else if (UtilTime.LoadTime(SaveGame.File._NextDailyTaskTime) <= TimeManager.Now) ActivateEvent(park);
    }

    void ActivateEvent(KroxyParkManager park)
    {
        foreach (var kind in _SpecialEvents) kind.Init(park);
        if (Array.FindAll(_SpecialEvents, kind => kind.CanBeActivated) is not [_, ..] candidates) return;
        var drawn = Dice.Pick(candidates);
        drawn.Activate(park);
        if (!drawn.IsActive) return;

        Select(drawn, DateText.Invariant(TimeManager.Now));
        SaveGame.File._NextDailyTaskTime = DateText.Invariant(TimeManager.Now.AddHours(_TaskWaitTimeHours));
        SaveGame.Save();
        EventSpecialEventActivated.FastInvoke(drawn, false);
    }

    void ReactivateEvent(KroxyParkManager park)
    {
        var stored = Array.Find(_SpecialEvents, kind => kind.AssetName == Preferences.GetString(PP_EVENT_NAME));
        stored?.Reactivate(park);
        if (stored is { IsActive: true }) EventSpecialEventActivated.FastInvoke(SelectedEvent = stored, true);
        else Select(null);
    }

    void Select(ZooEventsSO? running, string since = "")
    {
        (SelectedEvent, ParkEventActivateDate) = (running, since);
        Preferences.SetString(PP_EVENT_NAME, running?.AssetName ?? "");
    }

    ZooEventsSO? End()
    {
        var ended = SelectedEvent;
        Select(null);
        ended?.Deactivate();
        return ended;
    }

    void ForceDeactiveSelectedEvent_New()
    {
        if (End() is not { } ended) return;
        EventSpecialEventDeactivated.FastInvoke(ended);
        EventSpecialEventCancelled.FastInvoke(ended);
    }

    void EvSpecialEventCompleted()
    {
        if (SelectedEvent is null || End() is not { } solved) return;
        m_pParkManager!._CoinsNo.Earn(solved.CoinsReward);
        SaveGame.Save();
        EventSpecialEventCompleted.FastInvoke(solved);
    }

    void EvDinoSwitchedCageCaptured(KroxyParkCageDino dino)
    {
        ShowEffectAt(dino);
        KroxySfxManager.PlayOnceSfx(_SfxDinoSwitchedCageColected);
        EvSpecialEventCompleted();
    }

    void ShowEffectAt(KroxyParkCageDino dino) => _FXDinoInCageCollected?.Instantiate(Object, dino.Position);
}
