/*
 * Builds the map on start and then lets events drive it. OnStarted readies areas and locks first,
 * because clouds, car, camera and back button are all placed by the state of the locks. When the
 * fader opens from the park, the hidden car appears and drives up. A lock that starts to open
 * sends the clouds to the next one, and once it has opened the event is passed on and the back
 * button asked for.
 */
namespace Kroxy.DigMap;

/// <summary>The map of dig sites: a strip of areas from south to north, built from the save whenever it is opened.</summary>
public sealed class KroxyDigSiteSelector : Component
{
    /// <summary>The clouds have settled over the next locked area.</summary>
    public static QelEvent<KroxyDigSiteSelector> EventCloudsTransitionCompleted;

    public static QelEvent<KroxyDigSiteSelector, KroxyDigSiteSelector_LockedArea> EventAreaUnlocked;

    public GameplaySO _Gameplay = null!;
    public KroxyDigSiteSelector_Camera _CameraSelector = null!;
    public KroxyDigSiteSelector_ButtonBack _ButtonBackToPark = null!;
    public MapLessons _Lessons = null!;
    public ObjectInOutGroup _Clouds = null!;

    /// <summary>Seconds for which the player sees a lock before it opens.</summary>
    public float _DelayUnlockLocation = 1;

    public Template<SpriteRenderer> _VehicleTemplate = null!;
    public AudioClip? _SfxVehicleArrive;

    /// <summary>The map's areas and the locks between them, both from south to north.</summary>
    public KroxyDigSiteSelector_LocationArea[] _LocationsArea = [];
    public KroxyDigSiteSelector_LockedArea[] _LockedArea = [];

    public StringVariable _TobbelSelectedSlot = null!;
    public StringArrayVariable _TobbelSlotsIDs = null!;
    public Template _TobbelTemplate = null!;
    public KroxyDigSiteSelector_TobbelSlot[] _TobbelSlots = [];

    KroxyDigSiteSelector_LocationArea? m_pVehicleArea;
    SceneObject? m_CurrentVehicle;
    Vector2 m_vCloudsInitPos;

    /// <summary>Where the known world ends; none once all is open.</summary>
    public KroxyDigSiteSelector_LockedArea? LowestLock => Array.Find(_LockedArea, area => area.IsActive);

    /// <summary>
    /// This may differ from LowestLock: if the second lock is active but not ready and the third is
    /// both, LowestLock gives the second and this gives the third. Both take the first match, so
    /// they depend on the array's order.
    /// </summary>
    KroxyDigSiteSelector_LockedArea? ReadyLock =>
        Array.Find(_LockedArea, area => area is { IsActive: true, IsReadyToUnlock: true });

    protected override void OnCreated() => KroxyParkFader.WhenOpened(this, Place.Park, Place.DigSiteSelector, EvArrived);

    protected override void OnStarted()
    {
        foreach (var area in _LocationsArea) area.Init(this);
        foreach (var locked in _LockedArea)
        {
            locked.Init(this);
            locked.EventAreaStartUnlock += EvLockedAreaStartAnimUnlock;
            locked.EventAreaUnlocked += EvAreaLockedUnlocked;
        }
        // Must be read before PlaceClouds moves the clouds, which return to this spot when no lock
        // is left.
        m_vCloudsInitPos = _Clouds.Transform.Position;
        PlaceClouds();
        PlaceVehicle(LocationInFocus());
        HideExplorer();
        // Needs PlaceVehicle to have run, as the camera opens on the car's area, or on the
        // southernmost if the car found none.
        _CameraSelector.Init(this, m_pVehicleArea ?? _LocationsArea[0]);
        _ButtonBackToPark.SetVisible(ReadyLock is null);
        _Lessons.Init(this);
    }

    /// <summary>
    /// The first hit wins: an area about to open, then a special site just unlocked, then the site
    /// last selected, then the first in the list. So a ready lock draws car and camera away from
    /// the saved selection.
    /// </summary>
    LocationSO LocationInFocus() =>
        ReadyLock?._UnlockLocation
        ?? Array.Find(_LocationsArea, area => area._SpecialDigSite is { IsJustUnlocked: true })?._SpecialDigSiteData
        ?? _Gameplay.GetLocation(SaveGame.File.SelectedLocationID)
        ?? _Gameplay._Lokacje[0];

    void PlaceVehicle(LocationSO site)
    {
        m_pVehicleArea = Array.Find(_LocationsArea, area => area._DigSiteData == site || area._SpecialDigSiteData == site);
        if (m_pVehicleArea is null) return;
        var car = _VehicleTemplate.Instantiate(m_pVehicleArea._VehicleDestPoint.Object, name: "Car");
        // Created hidden, so that the car is not seen standing there before EvArrived plays its
        // drive.
        car.Sprite = VehicleSO.Selected(_Gameplay)._VehicleMapSprite;
        (m_CurrentVehicle = car.Object).SetActive(false);
    }

    void HideExplorer()
    {
        // An ID that is missing from the list, or that no slot carries, sets up nothing.
        if (_TobbelSlotsIDs.Contains(_TobbelSelectedSlot.Value))
            Array.Find(_TobbelSlots, slot => slot.ID == _TobbelSelectedSlot.Value)?.Init(this);
    }

    /// <summary>The clouds hide every lock but the next.</summary>
    void PlaceClouds()
    {
        _Clouds.Transform.Position = LowestLock?._LockedBackgroundPosition.Position ?? m_vCloudsInitPos;
        // The lock takes a copy of the clouds' sorting with only the order changed, so the clouds
        // must have a sorting of their own. With no lock left, the assignment is skipped and its
        // right side is not evaluated.
        LowestLock?.Object.Sorting = _Clouds.Object.Sorting!.Value with { Order = 1 };
    }

    void EvArrived()
    {
        if (m_CurrentVehicle is null) return;
        m_CurrentVehicle.SetActive(true);
        m_pVehicleArea!._Drive.Play();
        KroxySfxManager.PlayOnceSfx(_SfxVehicleArrive);
    }

    void EvLockedAreaStartAnimUnlock(KroxyDigSiteSelector_LockedArea area)
    {
        StopAllRoutines();
        StartRoutine(MoveClouds());
    }

    /// <summary>
    /// The clouds are moved only once they are out, so the jump is not seen. PlaceClouds looks up
    /// LowestLock at that moment, so the opening lock must be inactive by then, or the clouds would
    /// settle over it again. The closing event lets the camera raise its upper limit.
    /// </summary>
    IEnumerator<Wait> MoveClouds()
    {
        _Clouds.StartTransitionOut();
        yield return _Clouds.Settled;
        PlaceClouds();
        _Clouds.StartTransitionIn();
        yield return _Clouds.Settled;
        EventCloudsTransitionCompleted.FastInvoke(this);
    }

    void EvAreaLockedUnlocked(KroxyDigSiteSelector_LockedArea area)
    {
        EventAreaUnlocked.FastInvoke(this, area);
        // The setter also asks the button's own rule, so on the first trips it can stay hidden.
        _ButtonBackToPark.Visible = true;
    }
}
