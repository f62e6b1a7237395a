namespace Kroxy.Street;

/// <summary>What the dialogs of all buildings with levels show alike: the building now and next, and what that takes.</summary>
public sealed class UpgradeOffer : Component
{
    public Image _CurrentBuildingImage = null!, _NextBuildingImage = null!, _FinalBuildingImage = null!;
    public Text _CurrentLevel = null!, _NextLevel = null!, _FinalLevel = null!, _XPCostText = null!;
    public string _LIDLevel = "";

    /// <summary>What is shown while there is a next level, and what at the last.</summary>
    public List<SceneObject> _NextAvailableRoots = [], _MaxUpgradeRoots = [];

    /// <summary>One of the two is shown: without the XP there is nothing to press.</summary>
    public SceneObject _BuyButton = null!, _XPCostRoot = null!;

    public PriceTag _Price = null!;
    public CurrencyVariable _XPNo = null!;

    /// <summary>The XP that the level on offer needs; none when there is nothing to sell.</summary>
    int? m_nUnlockXP;

    public Price Price => _Price.Price;

    bool IsUnlocked => _XPNo.RealValue >= m_nUnlockXP;

    /// <summary>A level 0 has no number to show.</summary>
    public void Show(int level, Sprite? current, Sprite? next, Price price, int unlockXP = 0)
    {
        SetLast(false);
        Stand(_CurrentBuildingImage, current);
        Stand(_NextBuildingImage, next);
        (_CurrentLevel.Value, _NextLevel.Value) = (NameOf(level), NameOf(level + 1));
        _CurrentLevel.Object.Parent!.SetActive(level > 0);
        _Price.Show(price);
        m_nUnlockXP = unlockXP;
        ShowLock();
    }

    public void ShowLast(int level, Sprite? building)
    {
        SetLast(true);
        Stand(_FinalBuildingImage, building);
        (_FinalLevel.Value, m_nUnlockXP) = (NameOf(level), null);
    }

    /// <summary>Sells the level once, however often it is asked.</summary>
    public bool TryBuy()
    {
        if (!IsUnlocked || !_Price.TryPay()) return false;
        m_nUnlockXP = null;
        return true;
    }

    protected override void OnCreated() => _XPNo.EventRealValueChanged.Listen(this, _ => ShowLock());

    void ShowLock()
    {
        if (m_nUnlockXP is not { } needed) return;
        _BuyButton.SetActive(IsUnlocked);
        _XPCostRoot.SetActive(!IsUnlocked);
        _XPCostText.Set(needed);
    }

    /// <summary>As large as fits into its parent, with its foot where it is.</summary>
    static void Stand(Image image, Sprite? building)
    {
        image.Sprite = building;
        if (building is null) return;
        var room = image.Object.Parent!.Transform.Size / building.Size;
        image.Transform.Size = building.Size * MathF.Min(room.X, room.Y);
    }

    string NameOf(int level) => LocalizationManager.singleton.Format(_LIDLevel, level);

    void SetLast(bool last)
    {
        foreach (var root in _NextAvailableRoots) root.SetActive(!last);
        foreach (var root in _MaxUpgradeRoots) root.SetActive(last);
    }
}
