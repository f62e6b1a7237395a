/*
 * Lets the player drag a waiting egg from its nest to a free device. AttachEgg fills the nest,
 * OnPointerDown swaps the picture for its carried double, and Tick aims the double at the device
 * below while it is held. EvDropped then hands the egg to the page, tells its time after a click,
 * or sends it home. ShowOutside keeps just one of the two pictures visible.
 */
namespace Kroxy.Hatchery;

/// <summary>Holds one egg of the bag, until the player carries it to a device. After a mere click the egg says how long it takes.</summary>
public sealed class IncubatorNest : Component, IPointerDown, IPointerCarry
{
    const float GrowthRate = 10, SecondsToRead = 2.5f;

    public GameplaySO _Gameplay = null!;
    public KroxyIncubatorPage _IncubatorPage = null!;
    public SpriteRenderer _EggImage = null!;

    /// <summary>The egg's double, which lies above all while it is out of the nest.</summary>
    public Carried _Dragged = null!;

    /// <summary>The plate with the egg's time, and how the egg hops.</summary>
    public ObjectInOutGroup _TimeInOut = null!;
    public Text _Time = null!;
    public ClipPlayer _Hop = null!;

    public AudioClip? _SfxTakeEgg, _SfxPlaceEgg, _SfxDropEgg;

    /// <summary>
    /// The device aimed at, whose red light this nest has lit; null when none is near or nothing is
    /// held.
    /// </summary>
    IncubatorDevice? m_pPutPlace;
    Routine? m_pSaying;

    public SaveFile.cIncubatorEgg? EggSaveData { get; private set; }
    public EggSO? Kind { get; private set; }
    public bool CanBeCarried => EggSaveData is not null;

    IncubatorDevice? DeviceBelow => _IncubatorPage.FreeDeviceNear(Input.Pointer.Position);

    public void AttachEgg(SaveFile.cIncubatorEgg? record)
    {
        // Eggs from the first versions of the save have no kind.
        if (record is not null && string.IsNullOrEmpty(record._EggID))
            (record._DinoID, record._EggID) = (Dice.Value <= 0.5f ? "Dino1" : "Dino2", _Gameplay._Eggs[2]._EggID);

        // A record whose kind is unknown is dropped as well, so an egg that can be carried has a
        // Kind, on which SayTime relies.
        Kind = _Gameplay.GetEgg(record?._EggID);
        EggSaveData = Kind is null ? null : record;
        _EggImage.Sprite = _Dragged.Object.Get<SpriteRenderer>()!.Sprite = Kind?._EggIncubatorSprite;
        ShowOutside(false);
    }

    public void MakeEmpty()
    {
        _TimeInOut.StartTransitionOut();
        AttachEgg(null);
    }

    public void OnPointerDown(Pointer pointer)
    {
        if (!CanBeCarried) return;
        // An egg caught while flying home is taken from where it is, not from the nest.
        if (!_Dragged.IsShown) _Dragged.Transform.PlaceAt(_EggImage.Transform.Matrix);
        ShowOutside(true);
        _Dragged.Take(EvDropped);
        KroxySfxManager.PlayOnceSfx(_SfxTakeEgg);
    }

    protected override void Tick()
    {
        if (!_Dragged.IsShown) return;
        if (_Dragged.IsHeld) Aim(DeviceBelow);

        var (egg, model) = (_Dragged.Transform, (m_pPutPlace?._IncubatingEggImage ?? _EggImage).Transform);
        // Closes a share of the gap each frame, about a sixth at 60 frames a second, so the egg
        // eases into the size and tilt of its target.
        egg.Scale = Maths.Lerp(egg.Scale, model.Scale, GrowthRate * Time.UnscaledDelta);
        egg.Rotation = Maths.Lerp(egg.Rotation, m_pPutPlace is null ? 0 : model.Rotation, GrowthRate * Time.UnscaledDelta);
    }

    void Aim(IncubatorDevice? device)
    {
        // Tick calls this every frame; sound and lights are due only when the target changes.
        if (device == m_pPutPlace) return;
        KroxySfxManager.PlayOnceSfx(_SfxPlaceEgg);
        m_pPutPlace?.ShowRedDotLight(false);
        device?.ShowRedDotLight(true);
        (m_pPutPlace, _Dragged.Magnet) = (device, device?._IncubatingEggImage.Transform.Position);
    }

    void EvDropped()
    {
        // The light goes out before PutEgg, since the device lights it again for an egg that it
        // accepts.
        m_pPutPlace?.ShowRedDotLight(false);
        m_pPutPlace = null;
        // On success the page has called MakeEmpty, which also hides the double, so nothing is
        // left to do.
        if (!_Dragged.WasCancelled && _IncubatorPage.PutEgg(DeviceBelow, this)) return;

        if (!Input.Pointer.HasMoved)
        {
            ShowOutside(false);
            // An earlier message still waiting would otherwise hide the plate too soon for this
            // one.
            m_pSaying?.Stop();
            m_pSaying = StartRoutine(SayTime(Kind!));
            return;
        }
        KroxySfxManager.PlayOnceSfx(_SfxDropEgg);
        // The nest's own picture returns only on arrival, or the egg would be seen twice.
        _Dragged.FlyHome(() => ShowOutside(false));
    }

    IEnumerator<Wait> SayTime(EggSO kind)
    {
        _Hop.Rewind();
        _Hop.Play();
        // Only hours and minutes are kept: 5400 seconds read as 1 hour and 30 minutes.
        UtilTime.CalcTime(kind._IncubationTime, out int hours, out int minutes, out _);
        _Time.Value = UtilTime.FormatTime_MH(hours, minutes);
        _TimeInOut.StartTransitionIn();
        yield return Wait.Seconds(SecondsToRead);
        _TimeInOut.StartTransitionOut();
    }

    void ShowOutside(bool outside)
    {
        _Dragged.Object.SetActive(outside);
        _EggImage.Enabled = !outside;
    }
}
