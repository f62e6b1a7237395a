/*
 * Fills one box with a name, a description and a picture, and reports how the player leaves it. A
 * caller picks the subject through one of the Init methods, none of which shows the dialog itself.
 * Those that work with text ids go through Explain, which looks the words up, and all of them end
 * in Fill. The buttons raise their events at the press, while EventClosed waits until the hiding
 * has ended.
 */
namespace Kroxy.UI;

/// <summary>Explains one thing with a picture, a title and a few lines.</summary>
public sealed class DialogInfo : TDialog
{
    public static QelEvent EventButtonClosePressed, EventButtonGoToShopPressed, EventClosed;

    public Text _Name = null!, _Destription = null!;
    public Image _Sprite = null!;

    /// <summary>Marks a find of which the player has all there are.</summary>
    public SceneObject _Max = null!;

    /// <summary>For finds without words of their own.</summary>
    [LocalizationID] public string _LIDUpgradeItemName = "", _LIDUpgradeItemDescription = "";

    [LocalizationID] public string _LIDDungeonName = "", _LIDDungeonDescription = "";
    [LocalizationID] public string _LIDLockedLocationName = "", _LIDLockedLocationDescription = "";
    [LocalizationID] public string _LIDPowerUPIncomeName = "", _LIDPowerUPIncomeDescription = "";
    [LocalizationID] public string _LIDDigCostName = "", _LIDDigCostDescription = "";
    [LocalizationID] public string _LIDUpgradeCostName = "", _LIDUpgradeCostDescription = "";
    [LocalizationID] public string _LIDPerkInfo = "";
    public Sprite _SpriteDungeonLocked = null!, _SpriteLocketLocation = null!;
    public Sprite _SpritePowerUpIncome = null!, _SpritePowerUpDigCost = null!, _SpritePowerUpUpgradeCost = null!;

    /// <summary>
    /// Set by Fill and never cleared, so EventClosed stays silent only until the dialog has been
    /// given its first content.
    /// </summary>
    bool m_bShown;

    static LocalizationManager Texts => LocalizationManager.singleton;

    public void InitDialog(TrashSO item, string descriptionId, bool showMax)
    {
        // The name falls back on null, the description on an empty string; a name of "" would be
        // looked up as it is.
        Explain(item._LIDName ?? _LIDUpgradeItemName,
            descriptionId == "" ? _LIDUpgradeItemDescription : descriptionId, item.Sprite);
        // Has to follow Explain, because Fill switches the mark off.
        _Max.SetActive(showMax);
    }

    public void InitDialog(PowerUpSO.eType type)
    {
        if (type == PowerUpSO.eType.Income) Explain(_LIDPowerUPIncomeName, _LIDPowerUPIncomeDescription, _SpritePowerUpIncome);
        else if (type == PowerUpSO.eType.DigCost) Explain(_LIDDigCostName, _LIDDigCostDescription, _SpritePowerUpDigCost);
        else Explain(_LIDUpgradeCostName, _LIDUpgradeCostDescription, _SpritePowerUpUpgradeCost);
    }

    public void InitDialogForDigSiteSelectorLocationLocked() =>
        Explain(_LIDDungeonName, _LIDDungeonDescription, _SpriteDungeonLocked);

    public void InitDialogForDigSiteSelectorAreaLocked() =>
        Explain(_LIDLockedLocationName, _LIDLockedLocationDescription, _SpriteLocketLocation);

    /// <summary>
    /// The perk's description is shown as it comes; only the name is looked up, so this bypasses
    /// Explain.
    /// </summary>
    public void Init(TotemPerk perk) => Fill(Texts[_LIDPerkInfo], perk.Description, perk.Icon);

    public void Close()
    {
        HideDialog();
        EventButtonClosePressed.FastInvoke();
    }

    public void OnButtonGoToShopPressed()
    {
        // One press raises two events, the one for closing before the one for the shop.
        Close();
        EventButtonGoToShopPressed.FastInvoke();
    }

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        base.EvEndHiding(group);
        if (m_bShown) EventClosed.FastInvoke();   // a new dialog also hides once, before it has ever been seen
    }

    void Explain(string nameId, string descriptionId, Sprite picture) => Fill(Texts[nameId], Texts[descriptionId], picture);

    void Fill(string name, string description, Sprite picture)
    {
        (_Name.Value, _Destription.Value, _Sprite.Sprite, m_bShown) = (name, description, picture, true);
        _Max.SetActive(false);
    }
}
