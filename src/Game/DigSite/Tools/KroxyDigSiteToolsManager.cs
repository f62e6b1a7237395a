namespace Kroxy.DigSite;

/// <summary>Hands out a dig's pickaxes and the vehicle's tool, and keeps the plank in step with the count.</summary>
public sealed class KroxyDigSiteToolsManager : Component
{
    public GameplaySO _Gameplay = null!;
    public IntVariable _PickaxeNo = null!;
    public AdsSettingsSO _AdsSettings = null!;

    /// <summary>At the start of a dig, and with every refill.</summary>
    public int _StartNumPickaxe = 3;
    public Template<KroxyDigSitePickaxe> _PickaxeTemplate = null!;
    public SceneObject _PickaxeRoot = null!;
    public float _PickaxeWidth = 62;

    /// <summary>From the first pickaxe to the last; a longer row moves closer together.</summary>
    public float _LongestRow = 240;
    public DigDragItem _Dynamite = null!, _Radar = null!;
    public float _DelayShowTools = 2, _DelayBtwTools = 0.25f;

    /// <summary>Rattles the empty plank when a stone is tapped in vain.</summary>
    public ClipPlayer _Rattle = null!;

    /// <summary>From right to left.</summary>
    readonly List<KroxyDigSitePickaxe> m_vPickaxe = [];

    public void Init()
    {
        _AdsSettings.UpdateNumGames();
        Restock(_StartNumPickaxe, _DelayShowTools);
        _PickaxeNo.onValueChanged.Listen(this, EnNumPickaxaChanged);
        InitSpecialAbility(_Gameplay.GetVehicle(SaveGame.File._SelectedVehicleID)?._SpecialAbility);
    }

    public void AddNewTools() => Restock(_PickaxeNo.Value + _StartNumPickaxe, delay: 0);

    protected override void OnCreated()
    {
        DialogDigSiteBuyTools.EventBtnBuyPressed.Listen(this, _ => AddNewTools());
        DialogDigSiteBuyTools.EventBtnWatchAdPressed.Listen(this, EvButtonWatchAdsPressed);
        AdsManager.EventRewardedAdFinished.Listen(this, AddNewTools);
        KroxyDigSiteObject_Stone.EventNoPickaxe.Listen(this, EvNoPickaxe);
    }

    static void EvButtonWatchAdsPressed()
    {
        Preferences.SetInt(AdsManager.RunningKey, 1);
        AdsManager.ShowAd(AdsManager.DefaultAdId);
    }

    void InitSpecialAbility(VehicleSO.eSpecialAbility? ability)
    {
        _Dynamite.Object.SetActive(ability == VehicleSO.eSpecialAbility.Dynamite);
        _Radar.Object.SetActive(ability == VehicleSO.eSpecialAbility.Scanner);
    }

    /// <summary>A fresh row of so many pickaxes, which appear one by one.</summary>
    void Restock(int count, float delay)
    {
        StopAllRoutines();
        m_vPickaxe.ForEach(pickaxe => Destroy(pickaxe.Object));
        m_vPickaxe.Clear();
        while (m_vPickaxe.Count < count) AddPickaxe();
        _PickaxeNo.SetValue(count);
        StartRoutine(DelayShowTools(delay));
    }

    IEnumerator<Wait> DelayShowTools(float fDelay)
    {
        yield return Wait.Seconds(fDelay);
        foreach (var pickaxe in m_vPickaxe.ToArray())
        {
            pickaxe.Show();
            yield return Wait.Seconds(_DelayBtwTools);
        }
    }

    void EnNumPickaxaChanged(int nNum)
    {
        while (m_vPickaxe.Count < nNum) AddPickaxe().Show();
        foreach (var (index, pickaxe) in m_vPickaxe.Index()) pickaxe.IsActive = index < nNum;
    }

    KroxyDigSitePickaxe AddPickaxe()
    {
        var added = _PickaxeTemplate.Instantiate(_PickaxeRoot);
        added.HideNow();
        m_vPickaxe.Add(added);
        float spacing = MathF.Min(_PickaxeWidth, _LongestRow / Math.Max(1, m_vPickaxe.Count - 1));
        foreach (var (index, pickaxe) in m_vPickaxe.Index())
            pickaxe.Transform.AnchoredPosition = new(spacing * ((m_vPickaxe.Count - 1) / 2f - index), 0);
        return added;
    }

    void EvNoPickaxe(KroxyDigSiteObject_Stone stone)
    {
        KroxySfxManager.PlayButtonDisabledPressed();
        _Rattle.Play();
    }
}
