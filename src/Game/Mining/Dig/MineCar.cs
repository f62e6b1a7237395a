namespace Kroxy.Mining;

/// <summary>The vehicle that the player came in. It drives up on the surface, and shows the charges it has left.</summary>
public sealed class MineCar : Component
{
    public GameplaySO _Gameplay = null!;
    public SceneObject _ImageRoot = null!;

    /// <summary>Its clip makes the calls for the sounds.</summary>
    public ClipPlayer _Entrance = null!;
    public AudioSource _SfxStartEngine = null!, _SfxBrakes = null!;

    VehicleSO? m_pVehicle;
    Animator? m_pFigure;

    public void PlaySfxStartEngine() => _SfxStartEngine.Play();

    public void PlaySfxBrakes()
    {
        _SfxStartEngine.Stop();
        _SfxBrakes.Play();
    }

    public void ShowCharges() => m_pFigure?.Object.GetInChildren<Text>()?.Set(m_pVehicle!.Charges);

    protected override void OnStarted()
    {
        m_pVehicle = _Gameplay.GetVehicle(SaveGame.File._SelectedVehicleID);
        m_pFigure = m_pVehicle?._VehicleTemplate.Instantiate(_ImageRoot, name: "Vehicle");
        ShowCharges();
        if (m_pFigure is not null) StartRoutine(DriveUp(m_pFigure));
    }

    IEnumerator<Wait> DriveUp(Animator figure)
    {
        _Entrance.Sample();
        while (KroxyParkFader.Underway is not null) yield return Wait.NextFrame;
        figure.Play("Arrive");
        _Entrance.Play();
    }
}
