namespace Kroxy.DigMap;

/// <summary>A place on the map that can be pressed, open or still locked.</summary>
public abstract class KroxyDigSiteSelector_Location : Component
{
    public static QelEvent<KroxyDigSiteSelector_Location> EventPressedLocked, EventUnlockAnimationCompleted;

    public CurrencyVariable _XPNo = null!;
    public Vector3Variable _ParkFaderCircleScreenPos = null!;
    public SceneObject _StateUnlockedRoot = null!, _StateLockedRoot = null!;

    /// <summary>The signs for "new" and for "brings a goal nearer".</summary>
    public SceneObject _Marker = null!, _AchievementIcon = null!;

    /// <summary>The button of the open place.</summary>
    public KroxyParkButton _Button = null!;

    public ClipPlayer _Animation = null!;

    /// <summary>Ends with a call of <see cref="OnAnimationCompleted"/>.</summary>
    public Clip _UnlockClip = null!;

    public LocationSO Location { get; private set; } = null!;
    public KroxyDigSiteSelector_LocationArea LocationArea { get; private set; } = null!;

    public bool IsUnlocked => _XPNo.IsAvailable(Location._UnlockXP);

    /// <summary>The XP suffices, but the player has yet to see it open.</summary>
    public virtual bool IsJustUnlocked => false;

    public bool IsNewLocation { get => _Marker.IsActiveSelf; protected set => _Marker.SetActive(value); }

    public bool IsAchievementLocation
    {
        get => _AchievementIcon.IsActiveSelf;
        protected set => _AchievementIcon.SetActive(value);
    }

    public int NumLocationVisited => SaveGame.File.GetLocationVisitCounter(Location);

    public virtual void Init(KroxyDigSiteSelector_LocationArea area, LocationSO location)
    {
        (LocationArea, Location) = (area, location);
        Object.SetActive(area.IsAvailable);
        bool isOpen = area.IsAvailable && IsUnlocked && !IsJustUnlocked;
        _StateUnlockedRoot.SetActive(isOpen);
        _StateLockedRoot.SetActive(!isOpen);
        IsNewLocation = IsAchievementLocation = false;
        if (isOpen) InitUnlocked();
    }

    public abstract void OnPointerClick();

    public void OnPointerClickLocked() => EventPressedLocked.FastInvoke(this);
    public void OnAnimationCompleted() => EventUnlockAnimationCompleted.FastInvoke(this);

    public virtual void Unlock()
    {
        SaveGame.File.UnlockLocation(Location._ID);
        Init(LocationArea, Location);
        if (IsUnlocked) _Animation.Play(_UnlockClip);
    }

    /// <summary>Being seen open counts as the first visit, so the mark is shown once.</summary>
    protected virtual void InitUnlocked()
    {
        IsNewLocation = NumLocationVisited == 0;
        if (IsNewLocation) CountVisit();
    }

    protected void CountVisit() => SaveGame.File._LocationVisitCounter.Add(Location._ID, 1);
    protected void AimIris() => _ParkFaderCircleScreenPos.Value = Screen.PointOf(Object);

    protected static bool LocationContainsBonesForAchievement(LocationSO site) =>
        site.DinoList.Exists(IsWantedAsNew) || AchievementSystem.singleton.isLocationUsed(site);

    protected static bool LocationContainsBonesForAchievement(DinosaurSO species) =>
        IsWantedAsNew(species) || AchievementSystem.singleton.isDinoUsed(species);

    static bool IsWantedAsNew(DinosaurSO species) =>
        AchievementSystem.singleton.isSpeciesNumberActive() && !SaveGame.File.isDiscoveredID($"{species._ID}");
}

/// <summary>A place that takes coins for every dig.</summary>
public abstract class KroxyDigSiteSelector_LocationPaid : KroxyDigSiteSelector_Location
{
    public PriceTag _Price = null!;
    public Template _AnimDigSiteCamp = null!;
    public Clip _ButtonHideClip = null!;

    protected void InitPrice() => _Price.Show(new(Coins: Location.GetPrice()));

    /// <summary>Takes the price and pitches the camp; false if the player cannot pay, or is on the way already.</summary>
    protected bool PayForDig()
    {
        if (KroxyParkFader.Underway is not null || !_Price.TryPay()) return false;
        SaveGame.File.SelectedLocationID = Location._ID;
        AimIris();
        _AnimDigSiteCamp.Instantiate(Object);
        _Animation.Play(_ButtonHideClip);
        return true;
    }
}
