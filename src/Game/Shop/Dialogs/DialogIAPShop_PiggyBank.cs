/*
 * Shows what the piggy bank holds and lets the player ask to break it. Init takes the stored gems,
 * the finds and the times broken into one PiggyPayout, and the labels, the state and the jar are
 * drawn from that. A press locks the button and passes the card on through EventPressed; the
 * store's success or failure, or the breaking itself, unlocks it. After the breaking Init runs
 * again, because the payout does not follow the counts by itself.
 */
namespace Kroxy.Shop;

/// <summary>The card of the piggy bank: what is in it, the two bonuses, and what breaking it costs.</summary>
public sealed class DialogIAPShop_PiggyBank : Component
{
    public static QelEvent<DialogIAPShop_PiggyBank> EventPressed;

    /// <summary>With the id of the text to show, and whether the piggy bank is full.</summary>
    public static QelEvent<DialogIAPShop_PiggyBank, string, bool> EventButtonInfoPressed;

    public BoolVariable _PiggyUnlocked = null!;
    public CurrencyVariable _PiggyNo = null!;
    public IntVariable _PiggyBankDestroyedCounter = null!;

    /// <summary>The find that gives a bonus, and the one that stands for the piggy bank itself.</summary>
    public TrashSO _UnlockItem = null!, _DescriptionItem = null!;

    /// <summary>
    /// The least TotalGems at which the buy button is shown.
    /// </summary>
    public int _MinGemsToBuy = 30;
    public Button _Button = null!;
    public Text _NumCoins = null!, _Price = null!, _PigLevelText = null!;
    public Text _PigBonusGemsText = null!, _PigBonusLevelText = null!;
    public Text _PigNumItemsBonusGemsText = null!, _PigNumItemsBonusPercentText = null!;
    public SceneObject _StateNotAvailableTooLowGems = null!, _StateSoldOut = null!, _PiggyMaxRoot = null!;
    public Transform _ResourcesSpawnPowsition = null!;
    public AudioClip _Sfx = null!;

    public Image _Jar = null!;

    /// <summary>From empty to full.</summary>
    public Sprite[] _Fillings = [];

    [LocalizationID] public string _LIDInfoNumItems = "", _LIDInfoNumDestroyed = "", _LIDInfoMax = "";
    [LocalizationID] public string _LIDPigLevel = "", _LIDPigBonusLevelText = "", _LIDPigNumItemsBonusPercentText = "";

    /// <summary>
    /// A snapshot from the last Init; TotalGems keeps its value until Init is called again, even if
    /// the player collects more.
    /// </summary>
    PiggyPayout m_pPayout;

    public bool Available => _PiggyUnlocked.Value;
    public int TotalGems => m_pPayout.Total;

    public void Init()
    {
        m_pPayout = new(_PiggyNo.RealValue, SaveGame.File.CollectableGet(_UnlockItem._ID), _PiggyBankDestroyedCounter.Value);
        _NumCoins.Set(m_pPayout.Content);
        string price = StoreIAP.IsSingletonCreated ? StoreIAP.singleton.GetLocalizedPrice(QelInAppGameSpecific.PiggyBank) : "";
        // With no store or no price yet, the label keeps the text it has.
        if (price != "") _Price.Value = price;
        // Just one of three states shows, and too few gems comes before sold out. With a minimum
        // of 30, a total of 29 shows the too-low state even if sold out; 30 shows sold out or the
        // button.
        bool isWorthIt = TotalGems >= _MinGemsToBuy;
        bool isSoldOut = StoreIAP.IsSingletonCreated && StoreIAP.singleton.IsSoldOut(QelInAppGameSpecific.PiggyBank);
        _StateNotAvailableTooLowGems.SetActive(!isWorthIt);
        _StateSoldOut.SetActive(isWorthIt && isSoldOut);
        _Button.Object.SetActive(isWorthIt && !isSoldOut);

        (_PigNumItemsBonusGemsText.Value, _PigBonusGemsText.Value) = ($"+{m_pPayout.FindsBonus}", $"+{m_pPayout.BrokenBonus}");
        Write(_PigNumItemsBonusPercentText, _LIDPigNumItemsBonusPercentText, m_pPayout.Finds);
        // Levels count from one, so a piggy bank that was never broken is level 1.
        Write(_PigBonusLevelText, _LIDPigBonusLevelText, m_pPayout.Broken + 1);
        Write(_PigLevelText, _LIDPigLevel, m_pPayout.Broken + 1);
        _PiggyMaxRoot.SetActive(_PiggyNo.IsRealValueMax);
        float fill = Maths.InverseLerp(0, _PiggyNo.MaxValue, m_pPayout.Content);
        // Rounding up keeps the first sprite for an empty jar. With five sprites and a maximum of
        // 100, 0 gives index 0, 1 gives 1, 75 gives 3, and 76 already gives 4, the last. The array
        // needs at least one sprite.
        _Jar.Sprite = _Fillings[Maths.Ceiling(fill * (_Fillings.Length - 1))];
    }

    public void EvButtonPressed()
    {
        // Keeps a second press from asking for another purchase while the first is open; the
        // listeners set in OnCreated undo it.
        _Button.Interactable = false;
        EventPressed.FastInvoke(this);
    }

    public void EvBtnInfoPressed() => EventButtonInfoPressed.FastInvoke(
        this, _PiggyNo.IsRealValueMax ? _LIDInfoMax : _DescriptionItem._LIDDescription, _PiggyNo.IsRealValueMax);

    public void EvBtnInfoNumItemsPressed() => EventButtonInfoPressed.FastInvoke(this, _LIDInfoNumItems, false);
    public void EvBtnInfoNumDestroyedPressed() => EventButtonInfoPressed.FastInvoke(this, _LIDInfoNumDestroyed, false);

    protected override void OnCreated()
    {
        QelInAppGameSpecific.EventPiggyBankDestroyed.Listen(this, EvPiggyBankDestroyed);
        // Neither listener looks at which product it was: the end of another purchase unlocks the
        // button too.
        StoreIAP.EventPurchaseSuccess.Listen(this, (_, _, _) => _Button.Interactable = true);
        StoreIAP.EventPurchaseFailed.Listen(this, _ => _Button.Interactable = true);
        if (Available) Init();
        else Object.SetActive(false);
    }

    static void Write(Text label, string formatId, int number) =>
        label.Value = LocalizationManager.singleton.Format(formatId, number);

    void EvPiggyBankDestroyed(int gems)
    {
        KroxySfxManager.PlayOnceSfx(_Sfx);
        _Button.Interactable = true;
        Init();
    }
}
