namespace Kroxy.Dinos;

/// <summary>Tells how full a cage is and who lives in it. It sells upgrades, and after the last offers a release.</summary>
public sealed class DialogCageStats : TDialog
{
    public static QelEvent<DinosaurSO> EventButtonUpgradePressed;

    /// <summary>With the id of the species.</summary>
    public static QelEvent<string> EventButtonSellDinoPressed;

    public Text _Header = null!, _CurrentLevel = null!;
    public Image _DinoSticker = null!;
    public IntVariableProgressBar _ProgressBar = null!;
    public CageLevelCards _Cards = null!;
    public string _LIDUpgradeLevel = "";

    /// <summary>The upgrade, and what takes its place when neither that nor a release is on offer.</summary>
    public SceneObject _UpgradePanelRoot = null!, _FullyUpgradedRoot = null!;

    public CageReleaseOffer _Release = null!;
    public Habitat _UpgradeMiniature = null!;
    public PriceTag _Price = null!;
    public AudioClip? _SfxUpgradeCage;

    KroxyParkCell_Cage? m_pCage;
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
        _FullyUpgradedRoot.SetActive(!_Release.Describe(record, species) && !_UpgradePanelRoot.IsActiveSelf);
    }

    public void InitUpgradeCage(SaveFile.cDinoCage record, DinosaurSO species)
    {
        _CurrentLevel.Value = LocalizationManager.singleton.Format(_LIDUpgradeLevel, record._CurrentLevel + 1);
        _ProgressBar._Variable!.SetMax(record.GetMaxCapacity());
        _ProgressBar._Variable.SetValue(record.GetNormalDinoNo());

        var next = species.GetNextCageLevel(record);
        _UpgradePanelRoot.SetActive(next is not null);
        _UpgradeMiniature.Show(species, record._CurrentLevel + 1);
        if (next is not null) _Price.Show(new(next._NumCoins, next._NumGems));
    }

    public void EvBtnUpgradePressed()
    {
        if (m_pCage is not { IsMaxLevelUpgrade: false } cage || m_bBtnUpgradePressed || !_Price.TryPay()) return;
        m_bBtnUpgradePressed = true;
        cage.UpgradeCage();
        SaveGame.Save();
        EventButtonUpgradePressed.FastInvoke(cage.DinoData);
        Close();
    }

    public void OnSellDinoButton()
    {
        if (m_pCage is { } cage) _Release.Ask(cage);
    }

    public void OnSellDinoConfirmed()
    {
        if (m_pCage is not { } cage || IsHiding) return;
        cage.ReleaseDinoForTotem();
        EventButtonSellDinoPressed.FastInvoke(cage.DinoData._ID.ToString());
        Close();
    }

    public void Close() => HideDialog();

    public override void EvKeyBackPressed()
    {
        if (_Release.IsAsking) _Release.Dismiss();
        else base.EvKeyBackPressed();
    }

    /// <summary>The new walls rise only now, when the player can see them.</summary>
    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        if (m_bBtnUpgradePressed && m_pCage is { IsAlive: true })
        {
            KroxySfxManager.PlayOnceSfx(_SfxUpgradeCage);
            m_pCage.ShowFxUpgradeCage();
        }
        (m_bBtnUpgradePressed, m_pCage) = (false, null);
        base.EvEndHiding(group);
    }
}
