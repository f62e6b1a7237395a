namespace Kroxy.Factory;

/// <summary>
/// The factory's hall: choose a product, watch the machine make it, and take it from the belt. The product is the player's
/// as soon as the materials are taken; all the rest is show.
/// </summary>
public sealed class FactoryPage : Component
{
    public const string IdleState = "Idle", ProductionTrigger = "StartProduction";

    public static QelEvent EventOpen, EventClose;
    public static QelEvent<FactoryItem> EventItemSelected;

    public VehicleSO _DynamiteVehicle = null!;

    /// <summary>Where stones are broken, the first site first.</summary>
    public LocationSO[] _Sites = [];
    public string _LIDLacking = "ID_FACTORY_LACKS";
    public FactoryScrollItemSlot[] _Slots = [];
    public ObjectInOutGroup _SelectorInOut = null!;
    public Button _ButtonGreen = null!;
    public FactoryBatch _Batch = null!;
    public Animator _AnimatorCreatingItem = null!;
    public SceneObject _CreatedItemRoot = null!;
    public Image _CreatedItemImg = null!;
    public Text _CreatedItemAmount = null!;
    public float _DelayShowCreatedItem = 1;
    public ParticleSystem _FxCollected = null!;
    public AudioClip _SfxCollected = null!;

    FactoryItem? m_pSelectedItem, m_pCreatedItem;
    int m_nCreated;

    public void Open()
    {
        InitSlots();
        _SelectorInOut.SetStateIn();
        _AnimatorCreatingItem.ResetTrigger(ProductionTrigger);
        _AnimatorCreatingItem.Play(IdleState);
        EventOpen.FastInvoke();
    }

    public void EvBtnStartProductionPressed()
    {
        if (m_pCreatedItem is not null || m_pSelectedItem is not { IsAvailable: true } item) return;
        int pieces = Math.Clamp(_Batch.Count, 1, Math.Max(1, item.Most));
        if (item._Currency?.LacksRoomFor(pieces * item.Amount) == true) return;
        m_nCreated = pieces * item.Amount;
        foreach (var need in item._RequiredResources) need._FactoryResource.ApplyChange(-need._Num * pieces);
        if (item._Currency is { } currency) currency.Earn(m_nCreated);
        else LoadDynamite(m_nCreated);
        SaveGame.Save();

        (m_pCreatedItem, _ButtonGreen.Interactable) = (item, false);
        StartRoutine(Produce(item));
    }

    public void EvBtnStartProductionRefused()
    {
        if (m_pCreatedItem is null && m_pSelectedItem?.Lacking is { } lacking) TellSource(lacking);
    }

    /// <summary>Names the open dig sites whose stones hold it, or the first that will.</summary>
    public void TellSource(FactoryReasource resource)
    {
        var texts = LocalizationManager.singleton;
        var sites = Array.FindAll(_Sites, site => site._FactoryResource == resource);
        var open = Array.FindAll(sites, site => SaveGame.File.isLocationAvailable(site._ID));
        string names = string.Join(", ", (open.Length > 0 ? open : sites[..1]).Select(site => texts[site.LIDName]));
        DialogManager.ShowMentor([texts.Format(_LIDLacking, texts[resource._LIDName], names)]);
    }

    public void EvCreatedItemPressed()
    {
        if (m_pCreatedItem is null) return;
        HandOver();
        _FxCollected.Play();
        KroxySfxManager.PlayOnceSfx(_SfxCollected);
        InitSlots();
        _SelectorInOut.StartTransitionIn();
    }

    public void onBackButton()
    {
        StopAllRoutines();
        HandOver();
        EventClose.FastInvoke();
    }

    protected override void OnCreated()
    {
        foreach (var slot in _Slots) slot.EventBtnSelectPressed.Listen(this, EvSlotSelected);
        Price.Purse._Coins.EventReset.Listen(this, () => Select(m_pSelectedItem));   // a bank that has grown has room for more
    }

    protected override void OnStarted() => Open();

    void InitSlots()
    {
        foreach (var slot in _Slots) slot.Init();
        Select(m_pSelectedItem);
    }

    void EvSlotSelected(FactoryScrollItemSlot pSlot)
    {
        Select(pSlot._Item);
        EventItemSelected.FastInvoke(pSlot._Item);
    }

    /// <summary>The choice outlasts what is made of it.</summary>
    void Select(FactoryItem? item)
    {
        foreach (var slot in _Slots) slot.IsSelected = slot._Item == item;
        (m_pSelectedItem, _ButtonGreen.Interactable) = (item, item is { IsAvailable: true } && m_pCreatedItem is null);
        _Batch.Most = item?.Most ?? 1;
    }

    /// <summary>A truck goes with its last charge, so it comes back with this one: else there would be no using it.</summary>
    void LoadDynamite(int charges)
    {
        SaveGame.File.unlockVehicle(_DynamiteVehicle._ID);
        SaveGame.File._VehiclesAbilityCounter.Add(_DynamiteVehicle._ID, charges);
    }

    IEnumerator<Wait> Produce(FactoryItem item)
    {
        _SelectorInOut.StartTransitionOut();
        yield return _SelectorInOut.Settled;
        (_CreatedItemImg.Sprite, _CreatedItemAmount.Value) = (item._Miniature, $"+{m_nCreated}");
        _AnimatorCreatingItem.Play(IdleState);
        _AnimatorCreatingItem.SetTrigger(ProductionTrigger);
        yield return Wait.UnscaledSeconds(_DelayShowCreatedItem);
        _CreatedItemRoot.SetActive(true);
    }

    /// <summary>Lets the counter catch up with what was made.</summary>
    void HandOver()
    {
        if (m_pCreatedItem is { } item) item._Currency?.Fly(m_nCreated, Screen.PointOf(_CreatedItemImg.Object));
        m_pCreatedItem = null;
        _CreatedItemRoot.SetActive(false);
    }
}
