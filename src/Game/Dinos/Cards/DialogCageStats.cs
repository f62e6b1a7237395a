namespace Kroxy.Dinos;

/// <summary>Tells how full a cage is and which levels live in it, and sells its next upgrade for coins and gems.</summary>
public sealed class DialogCageStats : TDialog
{
    public static QelEvent<DinosaurSO> EventButtonUpgradePressed;

    public Text _Header = null!, _CurrentLevel = null!, _CurrentCapacity = null!;
    public Image _DinoSticker = null!;
    public IntVariableProgressBar _ProgressBar = null!;
    public CageLevelCards _Cards = null!;
    public string _LIDUpgradeLevel = "";

    /// <summary>The offer, and what takes its place at the last level.</summary>
    public SceneObject _UpgradePanelRoot = null!, _FullyUpgradedRoot = null!;

    public Habitat _UpgradeMiniature = null!;
    public PriceTag _Price = null!;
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
        if (m_pNextLevel is not null) _Price.Show(m_pNextLevel.Price);
    }

    public override void ShowDialog()
    {
        m_bBtnUpgradePressed = false;
        _ButtonUpgrade.Interactable = true;
        base.ShowDialog();
    }

    public void EvBtnUpgradePressed()
    {
        if (m_pCage is { } cage && m_pNextLevel is not null && _Price.TryPay()) UpgradeCage(cage);
    }

    public void Close() => HideDialog();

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

    void UpgradeCage(KroxyParkCell_Cage cage)
    {
        m_pNextLevel = null;   // paid for: the price is not asked twice
        cage.UpgradeCage();
        SaveGame.Save();
        m_bBtnUpgradePressed = true;
        _ButtonUpgrade.Interactable = false;
        EventButtonUpgradePressed.FastInvoke(cage.DinoData);
        Close();
    }
}
