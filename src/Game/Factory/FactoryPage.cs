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
    public FactoryScrollItemSlot[] _Slots = [];
    public ObjectInOutGroup _SelectorInOut = null!;
    public Button _ButtonGreen = null!;
    public Animator _AnimatorCreatingItem = null!;
    public SceneObject _CreatedItemRoot = null!;
    public Image _CreatedItemImg = null!;
    public Text _CreatedItemAmount = null!;
    public float _DelayShowCreatedItem = 1;
    public ParticleSystem _FxCollected = null!;
    public AudioClip _SfxCollected = null!;

    FactoryItem? m_pSelectedItem, m_pCreatedItem;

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
        if (item._Currency?.LacksRoomFor(item._Value) == true) return;
        foreach (var need in item._RequiredResources) need._FactoryResource.ApplyChange(-need._Num);
        if (item._Currency is { } currency) currency.Earn(item._Value);
        else LoadDynamite();
        SaveGame.Save();

        (m_pCreatedItem, _ButtonGreen.Interactable) = (item, false);
        StartRoutine(Produce(item));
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
    }

    protected override void OnStarted() => Open();

    void InitSlots()
    {
        foreach (var slot in _Slots) slot.Init();
        (m_pSelectedItem, _ButtonGreen.Interactable) = (null, false);
    }

    void EvSlotSelected(FactoryScrollItemSlot pSlot)
    {
        foreach (var slot in _Slots) slot.IsSelected = slot == pSlot;
        (m_pSelectedItem, _ButtonGreen.Interactable) = (pSlot._Item, pSlot._Item.IsAvailable && m_pCreatedItem is null);
        EventItemSelected.FastInvoke(pSlot._Item);
    }

    /// <summary>A truck goes with its last charge, so it comes back with this one: else there would be no using it.</summary>
    void LoadDynamite()
    {
        SaveGame.File.unlockVehicle(_DynamiteVehicle._ID);
        SaveGame.File._VehiclesAbilityCounter.Add(_DynamiteVehicle._ID, 1);
    }

    IEnumerator<Wait> Produce(FactoryItem item)
    {
        _SelectorInOut.StartTransitionOut();
        yield return _SelectorInOut.Settled;
        (_CreatedItemImg.Sprite, _CreatedItemAmount.Value) =
            (item._Miniature, $"+{(item._Currency is null ? 1 : item._Value)}");
        _AnimatorCreatingItem.Play(IdleState);
        _AnimatorCreatingItem.SetTrigger(ProductionTrigger);
        yield return Wait.UnscaledSeconds(_DelayShowCreatedItem);
        _CreatedItemRoot.SetActive(true);
    }

    /// <summary>Lets the counter catch up with what was made.</summary>
    void HandOver()
    {
        if (m_pCreatedItem is { } item) item._Currency?.Fly(item._Value, Screen.PointOf(_CreatedItemImg.Object));
        m_pCreatedItem = null;
        _CreatedItemRoot.SetActive(false);
    }
}
