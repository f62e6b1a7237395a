namespace Kroxy.DigMap;

/// <summary>The garage, where vehicles are bought. It wears a mark while one is to be had that the player lacks.</summary>
public sealed class KroxyParkCellObject_Hangar : KroxyParkCellObject, IOpensOneDay
{
    public static QelEvent<KroxyParkCellObject_Hangar> EventPressed;

    public GameplaySO _Gameplay = null!;
    public CurrencyVariable _XPNo = null!;
    public KroxyParkButton _Button = null!;
    public SceneObject _ExclamationMark = null!;
    public Vector2 _TutorialArrowOffset;
    public AudioClip? _SfxClick;
    public OpeningSeal _Seal = null!;

    Spotlight? m_pSpotlight;

    /// <summary>The mark stays until the vehicle is bought, but one look into the garage is enough.</summary>
    public OpeningSeal? Seal =>
        SaveGame.File.HasOpened(Object.Name, NumVehicles) && _ExclamationMark.IsActiveSelf ? _Seal : null;

    int NumVehicles => _Gameplay._Vehicles.Count(vehicle => _XPNo.IsAvailable(vehicle._UnlockLevel));

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        InitNewVehicleAvailable();
        _XPNo.EventRealValueChanged.Listen(this, _ => InitNewVehicleAvailable());
        KroxyParkManager.EventParkEnabled.Listen(this, _ => InitNewVehicleAvailable());
        DialogHangar.EventVehiclePurchased.Listen(this, EvVehiclePurchased);
        if (!parkManager.IsIntroCompleted)
            KroxyParkCellObject_Crate.EventTutorialCompleted.Listen(this, _ => _Button.Interactable = true);
    }

    /// <summary>Everybody has the first vehicle, or is about to get it.</summary>
    public void InitNewVehicleAvailable() => _ExclamationMark.SetActive(
        _Gameplay._Vehicles.Skip(1).Any(vehicle => !vehicle.IsOwned && _XPNo.IsAvailable(vehicle._UnlockLevel)));

    /// <summary>For the first lesson: leaves the player nothing to tap but the garage.</summary>
    public void Showcase() => m_pSpotlight ??= Spotlight.On(Object, Transform.Position + _TutorialArrowOffset);

    public void OnButtonPressed()
    {
        m_pSpotlight?.Dispose();
        m_pSpotlight = null;
        KroxySfxManager.PlayOnceSfx(_SfxClick);
        SaveGame.File.NoteVisit(Object.Name, NumVehicles);
        EventPressed.FastInvoke(this);
    }

    void EvVehiclePurchased(VehicleSO vehicle)
    {
        InitNewVehicleAvailable();
        if (!ParkManager.IsIntroCompleted && SaveGame.File._Chests.Count == 0) _Button.Interactable = false;
    }
}
