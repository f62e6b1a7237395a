namespace Kroxy.Dinos;

/// <summary>Tells how full a cage is and which levels live in it, and sells its next upgrade for coins and gems.</summary>
public sealed class DialogCageStats : TDialog
{
    public static QelEvent<DinosaurSO> EventButtonUpgradePressed;

    public ConfigColors _Colors = null!;
    public CurrencyVariable _CoinsNo = null!, _GemsNo = null!;
    public Text _Header = null!, _CurrentLevel = null!, _CurrentCapacity = null!;
    public Image _DinoSticker = null!;
    public IntVariableProgressBar _ProgressBar = null!;
    public CageLevelCards _Cards = null!;
    public string _LIDUpgradeLevel = "";

    /// <summary>The offer, and what takes its place at the last level.</summary>
    public SceneObject _UpgradePanelRoot = null!, _FullyUpgradedRoot = null!;

    public Habitat _UpgradeMiniature = null!;
    public Text _TextUpgradeCostCoins = null!, _TextUpgradeCostGems = null!;
    public Button _ButtonUpgrade = null!;
    public AudioClip? _SfxUpgradeCage;

    KroxyParkCell_Cage? m_pCage;

    /// <summary>None at the last level.</summary>
    CageUpgradeData? m_pNextLevel;

    bool m_bBtnUpgradePressed;

    public void InitDialog(KroxyParkCell_Cage cage)
    {
        m_pCage = cage;
        Describe(SaveGame.File, cage.SaveData, cage.DinoData);
    }

    /// <summary>Shows a cage's record, which need not stand in the park.</summary>
    public void Describe(SaveFile save, SaveFile.cDinoCage record, DinosaurSO species)
    {
        _Header.Value = species.GetLocalizedName();
        _DinoSticker.Sprite = species._StickerIcon;
        InitUpgradeCage(record, species);
        _Cards.Deal(save, record, species);
    }

    public void InitUpgradeCage(SaveFile.cDinoCage record, DinosaurSO species)
    {
        ShowCapacity(record);
        m_pNextLevel = species.GetNextCageLevel(record);
        _UpgradePanelRoot.SetActive(m_pNextLevel is not null);
        _FullyUpgradedRoot.SetActive(m_pNextLevel is null);
        _UpgradeMiniature.Show(species, record._CurrentLevel + 1);
        if (m_pNextLevel is null) return;
        _TextUpgradeCostCoins.SetGrouped(m_pNextLevel._NumCoins);
        _TextUpgradeCostGems.SetGrouped(m_pNextLevel._NumGems);
        UpdatePriceColors();
    }

    public void UpdatePriceColors()
    {
        if (m_pNextLevel is null) return;
        _TextUpgradeCostCoins.Color = PriceColor(_CoinsNo, m_pNextLevel._NumCoins);
        _TextUpgradeCostGems.Color = PriceColor(_GemsNo, m_pNextLevel._NumGems);
    }

    public override void ShowDialog()
    {
        m_bBtnUpgradePressed = false;
        _ButtonUpgrade.Interactable = true;
        base.ShowDialog();
    }

    public void EvBtnUpgradePressed()
    {
        if (m_pCage is not { } cage || m_pNextLevel is not { } price) return;
        if (price.IsAffordable(_CoinsNo, _GemsNo)) UpgradeCage(cage, price);
        else Refuse(price);
    }

    public void Close() => HideDialog();

    protected override void OnCreated()
    {
        base.OnCreated();
        _CoinsNo.EventRealValueChanged.Listen(this, EvPurseChanged);
        _GemsNo.EventRealValueChanged.Listen(this, EvPurseChanged);
    }

    /// <summary>The new walls rise only now, when the player can see them.</summary>
    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        if (m_bBtnUpgradePressed && m_pCage is { IsAlive: true })
        {
            KroxySfxManager.PlayOnceSfx(_SfxUpgradeCage);
            m_pCage.ShowFxUpgradeCage();
        }
        (m_bBtnUpgradePressed, m_pCage, m_pNextLevel) = (false, null, null);
        base.EvEndHiding(group);
    }

    void ShowCapacity(SaveFile.cDinoCage record)
    {
        _CurrentLevel.Value = string.Format(LocalizationManager.singleton[_LIDUpgradeLevel], record._CurrentLevel + 1);
        _CurrentCapacity.Set(record.GetMaxCapacity());
        _ProgressBar._Variable!.SetMax(record.GetMaxCapacity());
        _ProgressBar._Variable.SetValue(record.GetNormalDinoNo());
    }

    void UpgradeCage(KroxyParkCell_Cage cage, CageUpgradeData price)
    {
        m_pNextLevel = null;   // paid for: the price neither turns red now nor is asked twice
        cage.UpgradeCage();
        _CoinsNo.Dec(price._NumCoins, price._NumCoins);
        _GemsNo.Dec(price._NumGems, price._NumGems);
        SaveGame.Save();
        m_bBtnUpgradePressed = true;
        _ButtonUpgrade.Interactable = false;
        EventButtonUpgradePressed.FastInvoke(cage.DinoData);
        Close();
    }

    void Refuse(CageUpgradeData price)
    {
        if (!_CoinsNo.IsAvailable(price._NumCoins)) QelInAppGameSpecific.FireEventNoCoins();
        else QelInAppGameSpecific.FireEventNoGems();
        KroxySfxManagerController.FireEventPlayButtonDisabledPressed();
    }

    Color PriceColor(CurrencyVariable currency, int price) =>
        currency.IsAvailable(price) ? _Colors._ActiveButton : _Colors._DisabledButton;

    void EvPurseChanged(CurrencyVariable currency) => UpdatePriceColors();
}
