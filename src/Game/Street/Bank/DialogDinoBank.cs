namespace Kroxy.Street;

/// <summary>Tells how many coins the bank holds, and sells room for more.</summary>
public sealed class DialogDinoBank : TDialog
{
    /// <summary>The next level is paid and saved.</summary>
    public static QelEvent<DialogDinoBank> EventUpgraded;

    public DinoBankSO _DinoBank = null!;
    public CurrencyVariable _CoinsNo = null!;

    /// <summary>The percent by which finds enlarge the bank.</summary>
    public FloatVariable _MaxCoinsInTheBank = null!;

    public UpgradeOffer _Offer = null!;
    public Text _CurrentCapacityText = null!, _NextCapacityText = null!;
    public SceneObject _NeedUpgradeRoot = null!;

    int m_nLevel;

    /// <param name="bank">Null if the player comes because it is full.</param>
    public void InitDialog(KroxyParkCellObject_Bank? bank) => _NeedUpgradeRoot.SetActive(bank is not { NeedUpgrade: false });

    public override void ShowDialog()
    {
        Init();
        base.ShowDialog();
    }

    public void Init()
    {
        m_nLevel = _DinoBank.Clamp(SaveGame.File._BankLevel);
        _CurrentCapacityText.SetGrouped(Capacity(m_nLevel));
        if (m_nLevel == _DinoBank.NumUpgrades - 1)
        {
            _Offer.ShowLast(m_nLevel + 1, _DinoBank[m_nLevel].Sprite);
            return;
        }
        var next = _DinoBank[m_nLevel + 1];
        _Offer.Show(m_nLevel + 1, _DinoBank[m_nLevel].Sprite, next.Sprite, new(next._CoinCost, next._BillCost), next._UnlockXP);
        _NextCapacityText.Value = $"+{Text.Grouped(Capacity(m_nLevel + 1) - Capacity(m_nLevel))}";
    }

    public void EvBtnUpgradePressed()
    {
        if (!_Offer.TryBuy()) return;
        SaveGame.File._BankLevel = m_nLevel + 1;
        _CoinsNo.SetMax(Capacity(m_nLevel + 1), clampValues: false);
        SaveGame.Save();
        EventUpgraded.FastInvoke(this);
        Close();
    }

    public void Close() => HideDialog();

    int Capacity(int level) => _DinoBank.CapacityAt(level, _MaxCoinsInTheBank.Value);
}
