/*
 * Loads the expeditions from the save, advances them every tick and passes their events on to the
 * rest of the game. Init runs when the park announces itself, gives each trip its record and puts
 * it into its first state. From there a helicopter's take-off starts a trip, Tick notices its
 * return, the page collects the haul, and closing the summary makes the trip ready again. The
 * trips keep their own state and dates; this class only triggers the changes.
 */
namespace Kroxy.Expeditions;

using EState = Expedition.EState;

/// <summary>Keeps the three expeditions flying for as long as the park is loaded, in view or not.</summary>
public sealed class ExpeditionManager : TSingleton<ExpeditionManager>
{
    public static QelEvent<Expedition> EventStartExpedition, EventExpeditionCompleted, EventBtnSpeedUpExpeditionPressed;
    public static QelEvent<ExpeditionManager, Expedition> EventExpeditionStateChanged, EventNewExpeditionUnlocked;

    /// <summary>Short, long, epic.</summary>
    public Expedition[] _Expeditions = [];

    public KroxyTutorialSO _TutorialExpedition = null!;
    public Rewards _Rewards = null!;

    /// <summary>
    /// The check for the singleton lets callers ask while no manager exists; the answer is then
    /// false.
    /// </summary>
    public static bool IsAnyReadyToCollect => IsSingletonCreated && singleton.IsAnyExpeditionInState(EState.READY_TO_COLLECT);

    /// <summary>
    /// The order is fixed: a helicopter's type is cast to an index into this array, and the save
    /// records go by the same index.
    /// </summary>
    public Expedition ShortExpedition => _Expeditions[0];
    public Expedition LongExpedition => _Expeditions[1];
    public Expedition EpicExpedition => _Expeditions[2];

    public bool IsAnyExpeditionInState(EState state) => Array.Exists(_Expeditions, trip => trip.CurrentState == state);

    /// <summary>Without the server's time nobody flies, until the park is next loaded.</summary>
    public void Init()
    {
        foreach (var (index, trip) in _Expeditions.Index())
        {
            trip.Init(SaveGame.File.GetExpeditionData(index));
            trip.EventCurrentStateChanged.Listen(this, EvExpeditionStateChanged);
            trip.EventExpeditionCompleted.Listen(this, EvExpeditionCompleted);
        }
        // A second pass, so that every trip has its record and its listeners before the first
        // state change is announced.
        foreach (var trip in _Expeditions)
        {
            // The flown time is worked out first, then the state is set, and Update completes a
            // trip that is already due. One whose date passed ten minutes ago thus goes through
            // UPDATING to READY_TO_COLLECT right here. In ERROR, Update does nothing.
            if (TimeManager.IsTimeUpdated) trip.Init(TimeManager.Now);
            trip.InitState(!TimeManager.IsTimeUpdated ? EState.ERROR : trip.IsActive ? EState.UPDATING : EState.READY_TO_START);
            trip.Update();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Only the singleton itself listens, and only if it has trips; otherwise events would be
        // handled twice or index an empty array.
        if (!IsSingleton || _Expeditions.Length == 0) return;
        KroxyParkManager.EventInitBeforeCells.Listen(this, _ => Init());
        ExpeditionHelicopter.EventStartExpedition.Listen(this, helicopter => Start(_Expeditions[(int)helicopter._Type]));
        KroxyExpeditionPage.EventCollectExpeditionPressed.Listen(this, trip => trip.CollectRewards(_Rewards));
        KroxyExpeditionPage.EventBtnSpeedUpExpeditionPressed.Listen(this, BtnExpeditionSpeedUpPressed);
        DialogExpeditionSummary.EventBtnClosePressed.Listen(this, EvSummaryClosed);
        DialogNotifications.EventBtnYesPressed.Listen(this, EvRemindersWanted);
        KroxyTutorial_DigSiteCollectable.EventCollectableCompleted.Listen(this, EvCollectableFound);
        _TutorialExpedition.EventCompleted.Listen(this, EvTutorialCompleted);
    }

    protected override void Tick()
    {
        foreach (var trip in _Expeditions) trip.Update();
    }

    static void Start(Expedition trip)
    {
        // The record is written before the event, and the save comes last, so it also holds what
        // listeners change in it.
        trip.StartExpedition(TimeManager.Now);
        EventStartExpedition.FastInvoke(trip);
        SaveGame.Save();
    }

    static void EvRemindersWanted()
    {
        NotificationsManager.singleton.IsEnabled = true;
        SaveGame.Save();
    }

    static void BtnExpeditionSpeedUpPressed(Expedition trip) => EventBtnSpeedUpExpeditionPressed.FastInvoke(trip);

    IEnumerable<Expedition> AllIn(EState state) => _Expeditions.Where(trip => trip.CurrentState == state);

    void EvExpeditionStateChanged(Expedition trip) => EventExpeditionStateChanged.FastInvoke(this, trip);
    /// <summary>
    /// The trip fires this before its CurrentState changes, so listeners still find it in its
    /// former state.
    /// </summary>
    void EvExpeditionCompleted(Expedition trip) => EventExpeditionCompleted.FastInvoke(trip);

    void EvSummaryClosed()
    {
        // The same dialog also shows prizes that no trip has brought; then none is collecting and
        // nothing happens.
        foreach (var trip in AllIn(EState.COLLECTING)) trip.FinishCollecting();
    }

    void EvTutorialCompleted(KroxyTutorialSO tutorial)
    {
        // Trips under way are left out: their price was set to 0 at the start and is fetched anew
        // once they are ready again.
        foreach (var trip in AllIn(EState.READY_TO_START)) trip.RefreshExpeditionPrice();
    }

    void EvCollectableFound(KroxyTutorial_DigSiteCollectable find)
    {
        foreach (var trip in (Expedition[])[LongExpedition, EpicExpedition])
            if (trip._ExpeditionSO._UnlockItem == find._Collectable) EventNewExpeditionUnlocked.FastInvoke(this, trip);
    }
}
