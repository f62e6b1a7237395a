namespace Kroxy.DigMap;

/// <summary>One band of the map: a dig site, the signs of its species, perhaps a mine, and a place for the car.</summary>
public sealed class KroxyDigSiteSelector_LocationArea : Component
{
    public CurrencyVariable _XPNo = null!;
    public LocationSO _DigSiteData = null!;
    public KroxyDigSiteSelector_Location _DigSite = null!;
    public LocationSO? _SpecialDigSiteData;
    public KroxyDigSiteSelector_Location? _SpecialDigSite;
    public KroxyDigSiteSelector_DinoSign[] _DinoSigns = [];
    public AudioClip? _UnlockSfx;

    /// <summary>The car stands on the point, which the clip brings up the road.</summary>
    public Transform _VehicleDestPoint = null!;
    public ClipPlayer _Drive = null!;

    /// <summary>The footprints that lead here.</summary>
    public SceneObject _Trail = null!;

    public KroxyDigSiteSelector DigSiteSelector { get; private set; } = null!;
    public bool IsAvailable { get; private set; }

    public void Init(KroxyDigSiteSelector selector)
    {
        DigSiteSelector = selector;
        IsAvailable = SaveGame.File.isLocationAvailable(_DigSiteData._ID) && _XPNo.IsAvailable(_DigSiteData._UnlockXP);
        _DigSite.Init(this, _DigSiteData);
        _SpecialDigSite?.Init(this, _SpecialDigSiteData!);
        InitSigns();
    }

    public void UnlockArea()
    {
        IsAvailable = true;
        _DigSite.Unlock();
        _SpecialDigSite?.Unlock();
        InitSigns();
        KroxySfxManager.PlayOnceSfx(_UnlockSfx);
    }

    void InitSigns()
    {
        _Trail.SetActive(IsAvailable);
        foreach (var (sign, entry) in _DinoSigns.Zip(_DigSiteData._Dinos)) sign.Init(this, entry._Dino);
    }
}
