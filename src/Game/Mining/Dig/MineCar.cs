namespace Kroxy.Mining;

/// <summary>The vehicle that the player came in. It drives up on the surface, and shows the charges it has left.</summary>
public sealed class MineCar : Component
{
    public GameplaySO _Gameplay = null!;
    public SceneObject _ImageRoot = null!;

    /// <summary>Has a clip for each theme, which makes the calls for the sounds.</summary>
    public ClipPlayer _Entrance = null!;
    public AudioSource _SfxStartEngine = null!, _SfxBrakes = null!;

    /// <summary>Where the plate with the charges goes on the vehicle.</summary>
    public Vector2 _ChargesAt;

    VehicleSO? m_pVehicle;
    Animator? m_pFigure;

    public void PlaySfxStartEngine() => _SfxStartEngine.Play();

    public void PlaySfxBrakes()
    {
        _SfxStartEngine.Stop();
        _SfxBrakes.Play();
    }

    public void ShowCharges() => m_pFigure?.Object.GetInChildren<Text>()?.Set(m_pVehicle!.Charges);

    protected override void OnCreated() =>
        MineDig.EventStageChosen.Listen(this, dig => InitVehicle(_Entrance.Find(dig.Stage._Theme)!));

    void InitVehicle(Clip entrance)
    {
        m_pVehicle = _Gameplay.GetVehicle(SaveGame.File._SelectedVehicleID);
        m_pFigure = m_pVehicle?._VehicleTemplate.Instantiate(_ImageRoot, name: "Vehicle");
        ShowCharges();
        entrance.Sample(0);
        // The number must read the right way round on a vehicle that comes in mirrored.
        if (m_pFigure?.Object.Find("Chassis/Charges")?.Transform is { } plate)
            (plate.LocalPosition, plate.Scale) = (_ChargesAt, plate.Scale * _ImageRoot.Transform.Scale);
        if (m_pFigure is not null) StartRoutine(DriveUp(m_pFigure, entrance));
    }

    IEnumerator<Wait> DriveUp(Animator figure, Clip entrance)
    {
        _ImageRoot.SetActive(false);
        yield return KroxyParkFader.Arrival;
        _ImageRoot.SetActive(true);
        figure.Play("Arrive");
        _Entrance.Play(entrance);
    }
}
