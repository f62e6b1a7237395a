/*
 * Fills one entry of the garage list with a vehicle's texts, pictures and price, and turns taps
 * into a selection or a purchase. DialogHangar calls Init right after it instantiates the slot,
 * and UpdateButtonState again after a purchase or a selection. The slot takes the payment, while
 * the dialog's handlers write ownership and selection to the save and then refresh the whole list.
 */
namespace Kroxy.DigMap;

/// <summary>One vehicle in the garage's list.</summary>
public sealed class DialogHangar_VehicleSlot : Component
{
    public CurrencyVariable _XPNo = null!;
    public Text _Name = null!, _Description = null!, _ItemsNum = null!, _UnlockLevelText = null!;
    public Image _Bkg = null!, _VehicleImage = null!, _VehicleImageLocked = null!, _AbilityImage = null!;
    public Color _UnlockedBkgColor, _SelectedBkgColor, _LockedBkgColor;
    public SceneObject _UnlockedRoot = null!, _LockedRoot = null!, _ItemsNumRoot = null!;
    public SceneObject _SelectedMarkerRoot = null!, _SelectedMarker = null!;
    public Button _SelectButton = null!, _BuyButton = null!;
    public PriceTag _Price = null!;
    public Pulse _TutorialAnimPulse = null!;
    public AudioClip? _SfxBuy;

    readonly SlipGuard m_pGuard = new();
    DialogHangar m_pDialog = null!;
    VehicleSO m_pVehicle = null!;

    public void Init(DialogHangar dialog, VehicleSO vehicle)
    {
        (m_pDialog, m_pVehicle) = (dialog, vehicle);
        var texts = LocalizationManager.singleton;
        _Name.Value = texts[vehicle._Name];
        _Description.Value = texts.Format(vehicle._Description, vehicle._AbilityNo);
        _VehicleImage.Sprite = _VehicleImageLocked.Sprite = vehicle._VehicleUISprite;
        _AbilityImage.Sprite = vehicle._NewItemBadge;
        _UnlockLevelText.Set(vehicle._UnlockLevel);
        UpdateButtonState();
    }

    public void UpdateButtonState()
    {
        // Ownership beats XP: a vehicle the player owns is not locked even if its level is out of
        // reach.
        bool owned = m_pVehicle.IsOwned, locked = !owned && !_XPNo.IsAvailable(m_pVehicle._UnlockLevel);
        bool selected = owned && SaveGame.File._SelectedVehicleID == m_pVehicle._ID;
        _Bkg.Color = locked ? _LockedBkgColor : selected ? _SelectedBkgColor : _UnlockedBkgColor;
        _LockedRoot.SetActive(locked);
        _UnlockedRoot.SetActive(!locked);
        _SelectButton.Object.SetActive(owned);
        _SelectedMarkerRoot.SetActive(owned);
        _SelectedMarker.SetActive(selected);
        _ItemsNumRoot.SetActive(owned && m_pVehicle.Charges > 0);
        _ItemsNum.Set(m_pVehicle.Charges);
        // An owned vehicle stays on sale only as a refill. Each purchase adds _AbilityNo to its
        // counter, so with 0 there is nothing to refill and the button goes.
        _BuyButton.Object.SetActive(!owned || m_pVehicle._AbilityNo > 0);
        _Price.Show(new(Coins: m_pVehicle.Price));
    }

    public void SelectVehicle()
    {
        m_pDialog.EvVehicleSelected(m_pVehicle);
        KroxySfxManager.PlayButtonActivePressed();
    }

    public void BuyVehicle()
    {
        // The guard is asked first, so a tap it counts as a slip does not reach TryPay. A failed
        // payment leaves here too, before anything is noted or unlocked.
        if (m_pGuard.IsSlip || !_Price.TryPay()) return;
        m_pGuard.NotePurchase();
        m_pDialog.EvVehiclePurchased(m_pVehicle);
        KroxySfxManager.PlayOnceSfx(_SfxBuy);
    }
}
