/*
 * Mirrors one Expedition on the chart. Init binds the trip and shows its state without animation;
 * from then on each state change calls ShowState, which brings in the group of the new state and
 * takes out the others. While the trip is under way, Tick moves the vehicle along the path and
 * refreshes the countdown. StartExpedition plays the departure once the page has paid and booked,
 * and the page also drives the selection and the collect button.
 */
namespace Kroxy.Expeditions;

using EState = Expedition.EState;

/// <summary>All that the chart shows of one trip: its island, its path and its panel. One look gives way to the next.</summary>
public sealed class KroxyExpeditionPage_ExpeditionType : Component
{
    public string _AnalyticsName = "";

    /// <summary>The trip once it is unlocked, and the clouds and the lock before that.</summary>
    public SceneObject _Root = null!, _Closed = null!;

    public ObjectInOutGroup _StateReadyToStartRoot = null!, _StateUpdatingRoot = null!, _StateReadyToCollectRoot = null!;
    public ObjectInOutGroup _StateCollectingRoot = null!, _StateErrorRoot = null!;

    /// <summary>What goes when the trip is paid; the explorer stays until the helicopter comes.</summary>
    public ObjectInOutGroup _StateReadyToStartFader = null!;

    /// <summary>The frame, the arrow at the island and the start button.</summary>
    public ObjectInOutGroup _StateReadyToStartSelected = null!;

    public Text _StateReadyToStartExpeditionTime = null!;
    [LocalizationID] public string _StateReadyToStartLIDExpeditionTime = "";
    public SceneObject _StartExpeditionFreeRoot = null!;
    public PriceTag _StartExpeditionPrice = null!;

    /// <summary>The same price, on the card from the start.</summary>
    public PriceTag _Price = null!;
    public ExpeditionHelicopter _Helicopter = null!;

    public ObjectInOutGroup _StateUpdatingMarkerFader = null!;
    public Text _StateUpdatingRemainTimeToFinish = null!;
    public PriceTag _StateUpdatingSpeedUpPrice = null!;
    public Transform _StateUpdatingMovingVehicle = null!;
    public ExpeditionPath _StateUpdatingPath = null!;

    public Button _StateReadyToCollectBtnCollect = null!;
    public AudioSource _SfxReadyToCollect = null!;

    /// <summary>
    /// The whole second last written to the countdown; -1 makes the first call write for a trip
    /// with time left.
    /// </summary>
    int m_nSecondsShown = -1;

    /// <summary>The player's expedition of this kind. A chart without a park has none.</summary>
    public Expedition Expedition { get; private set; } = null!;

    /// <summary>
    /// The pattern is also false for a null Expedition, so this can be asked before Init. An active
    /// helicopter blocks a second start while the first is still being played.
    /// </summary>
    public bool CanStart => Expedition is { CurrentState: EState.READY_TO_START, IsUnlocked: true } && !_Helicopter.IsActive;
    public Vector2 MarkerPosition => _StateUpdatingMarkerFader.Transform.Position;
    public Vector2 StartPosition => _StartExpeditionFreeRoot.Transform.Position;
    public bool BtnCollectInteractable { set => _StateReadyToCollectBtnCollect.Interactable = value; }

    /// <summary>
    /// The transition is started on every assignment, even when the value stays the same.
    /// </summary>
    public bool Selected { get; set => _StateReadyToStartSelected.StartTransition(field = value); }

    /// <summary>"10min", "2h" or "1h 30min".</summary>
    public static string GetFormattedExpeditionTravelTime(float seconds) => Math.DivRem(Maths.Round(seconds) / 60, 60) switch
    {
        (0, var minutes) => $"{minutes}min",
        (var hours, 0) => $"{hours}h",
        var (hours, minutes) => $"{hours}h {minutes}min",
    };

    public void Init(Expedition expedition)
    {
        Expedition = expedition;
        expedition.EventCurrentStateChanged.Listen(this, _ => ShowState(animated: true));
        _Root.SetActive(expedition.IsUnlocked);
        _Closed.SetActive(!expedition.IsUnlocked);
        // A locked trip shows only its clouds, so its travel time and state are left unset here.
        if (!expedition.IsUnlocked) return;
        _StateReadyToStartExpeditionTime.Value = LocalizationManager.singleton.Format(
            _StateReadyToStartLIDExpeditionTime, GetFormattedExpeditionTravelTime(expedition.TravelTime));
        ShowState(animated: false);
    }

    public void StartExpedition()
    {
        _StateReadyToStartFader.StartTransitionOut();
        _StateUpdatingMarkerFader.StartTransitionIn();
        _Helicopter.InitHelicopter();
    }

    protected override void Tick()
    {
        if (Expedition is { IsUpdating: true }) ShowProgress();
    }

    void ShowState(bool animated)
    {
        var state = Expedition.CurrentState;
        if (state == EState.READY_TO_START)
        {
            // StartExpedition faded this group out on the last departure, so it must be put back
            // before the trip is offered again.
            _StateReadyToStartFader.SetStateIn();
            ShowPrice();
        }
        // Leaving for UPDATING cuts without a fade, since the price part has already faded in
        // StartExpedition. The collect look likewise cuts straight to the collecting one.
        Show(_StateReadyToStartRoot, state == EState.READY_TO_START, atOnce: state == EState.UPDATING);
        Show(_StateUpdatingRoot, state == EState.UPDATING);
        Show(_StateUpdatingPath._Fader, state == EState.UPDATING);
        Show(_StateUpdatingMarkerFader, state == EState.UPDATING);
        Show(_StateReadyToCollectRoot, state == EState.READY_TO_COLLECT, atOnce: state == EState.COLLECTING);
        Show(_StateCollectingRoot, state == EState.COLLECTING, atOnce: state == EState.COLLECTING);
        Show(_StateErrorRoot, state is EState.ERROR or EState.NO_INTERNET or EState.DOWNLOADING_DATE);
        if (state == EState.UPDATING) ShowProgress();
        if (state == EState.READY_TO_COLLECT) _SfxReadyToCollect.Play();

        void Show(ObjectInOutGroup look, bool shown, bool atOnce = false)
        {
            // Both conditions are needed: the first display from Init never animates, and atOnce
            // overrides the animation for a single group.
            if (animated && !atOnce) look.StartTransition(shown);
            else look.SetState(shown);
        }
    }

    void ShowPrice()
    {
        bool free = Expedition.Price == 0;
        _StartExpeditionFreeRoot.SetActive(free);
        _StartExpeditionPrice.Object.SetActive(!free);
        _StartExpeditionPrice.Show(new(Gems: Expedition.Price));
        _Price.Object.SetActive(!free);
        _Price.Show(new(Gems: Expedition.Price));
    }

    void ShowProgress()
    {
        // The share of the whole trip, out and home. With a TravelTime of 3600 and a CurrentTime
        // of 2700, t is 0.75: DistanceAt gives 1 - 0.25 * 2 = 0.5, so the vehicle is halfway back
        // and mirrored to face home.
        float t = Expedition.CurrentTime / Expedition.TravelTime;
        _StateUpdatingMovingVehicle.Position = _StateUpdatingPath.GetPosition(t);
        _StateUpdatingMovingVehicle.Scale = new(t <= 0.5f ? 1 : -1, 1);
        _StateUpdatingPath.UpdateDistance(t);

        // Rounded up, so 59.2 seconds left shows as 60 and the count reaches 0 only when no time
        // is left. Text and speed-up price are rewritten once per whole second, while the vehicle
        // moves on every tick.
        int seconds = Maths.Ceiling(Expedition.TimeLeft);
        if (seconds == m_nSecondsShown) return;
        m_nSecondsShown = seconds;
        _StateUpdatingRemainTimeToFinish.Value = Expedition.GetFormatedTimeLeft();
        _StateUpdatingSpeedUpPrice.Show(new(Gems: Expedition.SpeedUpPrice));
    }
}
