/*
 * Keeps the car model in step with the vehicle selected in the save, and shows the GO button and
 * the marker for new places to match. Init sets all this up from the save and then subscribes:
 * garage events swap the model, XP and likes refresh the marker, and a journey back to the park
 * resets car and button. During the intro the garage events are ignored here, and VehicleLessons
 * calls InitVehicle and DriveUp at its own pace. A press on GO plays the departure and raises
 * EventPressed for others to act on.
 */
namespace Kroxy.DigMap;

/// <summary>The player's car before the garage, and the GO button that sends it off to the map.</summary>
public sealed class KroxyParkCellObject_Vehicle : KroxyParkCellObject, IOpensOneDay
{
    /// <summary>A new car has been on its way for so long when it is first seen.</summary>
    const float HeadStart = 0.5f;

    public static QelEvent<KroxyParkCellObject_Vehicle> EventPressed;

    public GameplaySO _Gameplay = null!;
    public CurrencyVariable _LikesNo = null!, _XPNo = null!;
    public float _DelayShowButtonGO = 0.5f;
    public KroxyParkButton _Button = null!;
    public ObjectInOutGroup _ButtonInOut = null!;
    public SceneObject _NewLocationMarker = null!;
    public Transform _SpawnPoint = null!;
    public IntVariable _VehicleAbilityNo = null!;
    public AudioClip? _SfxArrive, _SfxStartExpedition;
    public VehicleLessons _Lessons = null!;
    public OpeningSeal _Seal = null!;

    Animator? m_CurrentVehicle;
    VehicleSO? m_pVehicleData;

    public OpeningSeal? Seal => ParkManager.IsIntroCompleted && IsNewLocationAvailable() ? _Seal : null;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        _ButtonInOut.SetState(SaveGame.File.HasBegun() && !KroxySpectatorManager.SpectatorMode);
        EvParkEnabled(parkManager);
        _Lessons.Init(this);

        _XPNo.EventRealValueChanged.Listen(this, _ => UpdateMarker());
        _LikesNo.EventRealValueChanged.Listen(this, _ => UpdateMarker());
        KroxyParkFader.EventJourneyCovered.Listen(this, EvJourneyCovered);
        KroxyParkManager.EventParkEnabled.Listen(this, EvParkEnabled);
        DialogHangar.EventVehicleSelected.Listen(this, EvVehicleChosen);
        DialogHangar.EventVehiclePurchased.Listen(this, EvVehicleChosen);
    }

    /// <summary>Shows the selected vehicle and its charges; true if another one stood there before, or none.</summary>
    public bool InitVehicle()
    {
        var vehicle = VehicleSO.Selected(_Gameplay);
        // On the first call m_pVehicleData is null, so the first car counts as a replacement. A
        // refill of the selected car keeps its model and only updates the charges below.
        bool replaced = vehicle != m_pVehicleData;
        if (replaced)
        {
            Destroy(m_CurrentVehicle?.Object);
            (m_pVehicleData, m_CurrentVehicle) = (vehicle, vehicle._VehicleTemplate.Instantiate(_SpawnPoint.Object, name: "Car"));
        }
        _VehicleAbilityNo.Value = vehicle.Charges;
        m_CurrentVehicle!.Object.GetInChildren<Text>()?.Set(vehicle.Charges);
        return replaced;
    }

    /// <summary>Whether a place on the map is within reach that the player has not seen open yet.</summary>
    public bool IsNewLocationAvailable()
    {
        foreach (var site in _Gameplay._Lokacje)
        {
            bool isLocked = !SaveGame.File.isLocationAvailable(site._ID);
            // An XP site stays new until it has a visit, even when the save already lists it as
            // available; a site bought with likes is new only while the save has it locked. With 0
            // visits and a threshold of 0 a site is still not new, because Covers demands a
            // threshold above 0.
            bool isNew = site._UnlockReason == LocationSO.eUnlockReason.XP
                ? Covers(_XPNo, site._UnlockXP) && (isLocked || SaveGame.File.GetLocationVisitCounter(site) == 0)
                : Covers(_LikesNo, site._UnlockHands) && isLocked;
            if (isNew) return true;
        }
        return false;

        static bool Covers(CurrencyVariable currency, int threshold) => threshold > 0 && currency.IsAvailable(threshold);
    }

    public void OnButtonClick()
    {
        // Before the first purchase there is no car to send off, and a press while a journey is
        // under way must not start a second departure.
        if (m_CurrentVehicle is null || KroxyParkFader.Underway is not null) return;
        m_CurrentVehicle.SetTrigger("Start");
        KroxySfxManager.PlayOnceSfx(_SfxStartExpedition);
        _ButtonInOut.StartTransitionOut();
        _Lessons.EvGoPressed();
        EventPressed.FastInvoke(this);
    }

    internal void DriveUp()
    {
        m_CurrentVehicle!.Play("Arrive");
        m_CurrentVehicle.Advance(HeadStart);
        KroxySfxManager.PlayOnceSfx(_SfxArrive);
    }

    void UpdateMarker() => _NewLocationMarker.SetActive(IsNewLocationAvailable());

    void EvParkEnabled(KroxyParkManager park)
    {
        // A player who has not begun sees an empty spot; the first car is brought by
        // VehicleLessons.
        if (SaveGame.File.HasBegun()) InitVehicle();
        UpdateMarker();
    }

    void EvJourneyCovered(Journey journey)
    {
        if (journey.To == Place.DigSiteSelector) _NewLocationMarker.SetActive(false);
        if (!journey.ReturnsToPark) return;
        // Takes the animator out of the departure that OnButtonClick triggered.
        m_CurrentVehicle?.SetTrigger("Idle");

        // The first bones are to be put together before any more are dug up.
        if (ParkManager.IsIntroCompleted || journey.From != Place.DigSite) _ButtonInOut.SetStateIn();
    }

    void EvVehicleChosen(VehicleSO vehicle)
    {
        // The intro test must come first, as InitVehicle would already swap the model. The dialog
        // saves the selection before it raises the event, so InitVehicle finds the new car; it
        // returns false for a refill, which needs no arrival.
        if (!ParkManager.IsIntroCompleted || !InitVehicle()) return;
        DriveUp();
        // With two quick choices, the wait for the first car would otherwise end early and show
        // the button while the second is still arriving.
        StopAllRoutines();
        StartRoutine(DelayShowButtonGO());
    }

    IEnumerator<Wait> DelayShowButtonGO()
    {
        _ButtonInOut.SetStateOut();
        ParkManager.CameraMovementActive = false;
        // With the default delay this is 0.5 + 0.25 = 0.75 seconds. The finally block returns
        // button and camera even if the iterator is disposed during the wait.
        try { yield return Wait.Seconds(_DelayShowButtonGO + 0.25f); }
        finally
        {
            _ButtonInOut.StartTransitionIn();
            ParkManager.CameraMovementActive = true;
        }
    }
}
