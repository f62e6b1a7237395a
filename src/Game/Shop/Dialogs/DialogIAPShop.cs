/*
 * Fills the cards in InitDialog and refreshes them whenever a balance changes or a purchase ends.
 * A coin pack is paid and granted within one press. A press on a gem pack or the regular offer
 * calls SetRunning(true), which shows the processing panel and stores a flag, and then raises an
 * event. The store's success or failure event, subscribed in OnCreated, ends that with
 * SetRunning(false), while other handlers show the reward.
 */
namespace Kroxy.Shop;

/// <summary>The shop. It sells coins for gems itself; all else it asks for by events, and shows once granted.</summary>
public sealed partial class DialogIAPShop : TDialog
{
    public static QelEvent EventButtonClosePressed, EventButtonBuyCoinsPressed;
    public static QelEvent<string> EventButtonBuyGemsPressed;
    public static QelEvent<InAppSpecialOfferSO> EventButtonBuySpecialOfferPressed;

    public CurrencyVariable _GemsNo = null!, _CoinsNo = null!;
    public ScrollView _Scroll = null!;
    public SceneObject _ProcessingPurchaseRoot = null!;
    public QelInAppSettings _InAppSettings = null!;
    public TierSettingsGems[] _GemsTiersSettings = [];
    public TierSettingsCoins[] _CoinsTiersSettings = [];
    public AudioClip _SfxCoinsBoughtBig = null!, _SfxCoinsBoughtSmall = null!;
    public int _SfxCoinsBoughtBigValue = 100;
    public DialogIAPShopSpecialOfferSlot[] _SpecialOfferSlots = [];
    public DialogIAPShopSpecialOfferSlotRegular _SpecialOfferRegular = null!;
    public DialogIAPShop_PiggyBank _PiggyBank = null!;

    /// <summary>
    /// SellCoins notes each sale here, and onBuyCoinsButton drops a press that the guard takes for
    /// a slip.
    /// </summary>
    readonly SlipGuard m_pGuard = new();

    public static bool IsShowing =>
        DialogManager.IsSingletonCreated && DialogManager.singleton.IsDialogVisible(nameof(DialogIAPShop));

    /// <summary>
    /// The scene object itself holds this state; while it is active, CloseDialog does nothing.
    /// </summary>
    public bool ProccessingVisible
    {
        get => _ProcessingPurchaseRoot.IsActiveSelf;
        set => _ProcessingPurchaseRoot.SetActive(value);
    }

    /// <summary>Without a manager there are no offers.</summary>
    public void InitDialog(KroxyInAppSpecialOfferManager? offers)
    {
        foreach (var slot in _SpecialOfferSlots) slot.Init(this, offers);
        _SpecialOfferRegular.Show(StoreIAP.IsSingletonCreated ? offers?.SelectedSpecialOffer : null);
        InitCoinsButtons();
        InitGemsButtons();
        _Scroll.VerticalPosition = 1;
        offers?.NoteSeen();
    }

    /// <summary>
    /// The tier indexes both the cards and _GemToCoins, so the two must keep the same order. A tier
    /// without a card is ignored.
    /// </summary>
    public void onBuyCoinsButton(int tier)
    {
        if (m_pGuard.IsSlip || _CoinsTiersSettings.ElementAtOrDefault(tier) is not { } row) return;
        if (_CoinsNo.LacksRoomFor(row.BankPartFill)) return;
        int price = _InAppSettings._GemToCoins[tier]._GemPrice;
        if (_GemsNo.IsAvailable(price)) SellCoins(row, price);
        // Raised also when the gems did not suffice and nothing was sold.
        EventButtonBuyCoinsPressed.FastInvoke();
    }

    public void onBuyBillsButton(int tier)
    {
        if (!SystemManager.IsInternetConnection)
        {
            DialogManager.ShowNoInternetConnection();
            return;
        }
        SetRunning(true);
        // Tiers count from 0 but product ids from 1, so tier 0 asks for the pack whose id ends in
        // 1.
        EventButtonBuyGemsPressed.FastInvoke(QelInAppGameSpecific.GemPack + (tier + 1));
    }

    public void EvButtonDestroyPiggyBankPressed() => ProccessingVisible = true;

    public override void CloseDialog()
    {
        if (!ProccessingVisible) Close();
    }

    /// <summary>
    /// Closes even while a purchase is being processed, which the handlers of bought decorations
    /// rely on.
    /// </summary>
    public void Close()
    {
        EventButtonClosePressed.FastInvoke();
        HideDialog();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        QelInAppGameSpecific.EventSpecialOfferPurchased.Listen(this, EvPurchasedSpecialOffer);
        QelInAppGameSpecific.EventPurchasedGemsPackSuccess.Listen(this, EvPurchaseGemsPackSuccess);
        QelInAppGameSpecific.EventPiggyBankDestroyed.Listen(this, EvPiggyBankDestroyed);
        StoreIAP.EventPrePurchaseSuccess.Listen(this, (_, _, _) => ProccessingVisible = true);
        StoreIAP.EventPurchaseSuccess.Listen(this, (_, _, _) => SetRunning(false));
        StoreIAP.EventPurchaseFailed.Listen(this, _ => SetRunning(false));
        DialogIAPShopSpecialOfferSlotHalloween.EventPurchasedDecorations.Listen(this, Close);
        DialogIAPShopSpecialOfferSlotChristmas.EventPurchasedDecorations.Listen(this, Close);
        _SpecialOfferRegular.EventButtonPressed.Listen(this, EvButtonSpecialOfferPressed);
        _GemsNo.EventRealValueChanged.Listen(this, _ => InitCoinsButtons());
        _CoinsNo.EventRealValueChanged.Listen(this, _ => InitCoinsButtons());
        _CoinsNo.EventReset.Listen(this, InitCoinsButtons);   // the bank may grow meanwhile
        // Comes after the subscriptions, so that store events raised during this call find their
        // listeners.
        if (StoreIAP.IsSingletonCreated) StoreIAP.singleton.ConsumePurchase();
    }

    void SetRunning(bool running)
    {
        ProccessingVisible = running;
        Preferences.SetInt(AdsManager.RunningKey, running ? 1 : 0);
        // A finished purchase may have sold out a pack, so the cards ask the store again.
        if (!running) InitGemsButtons();
    }

    void InitGemsButtons()
    {
        if (!StoreIAP.IsSingletonCreated) return;
        foreach (var row in _GemsTiersSettings) row.Show(StoreIAP.singleton);
    }

    void InitCoinsButtons()
    {
        foreach (var (tier, row) in _CoinsTiersSettings.Index())
        {
            int amount = _InAppSettings.CoinsOf(tier, SaveGame.File._BankLevel);
            // A pack that fills the room exactly still fits: with room for 500, 500 coins can be
            // bought and 501 cannot.
            row.Show(amount, _InAppSettings._GemToCoins[tier]._GemPrice, fits: amount <= _CoinsNo.Room);
        }
    }

    void SellCoins(TierSettingsCoins row, int gems)
    {
        // Read before paying, because a change of either balance runs InitCoinsButtons, which
        // writes BankPartFill anew.
        int coins = row.BankPartFill;
        m_pGuard.NotePurchase();
        _GemsNo.Dec(gems, gems);
        _CoinsNo.Give(coins, row._ResourceSpawnPoint.Position);
        SaveGame.Save();
        QelAnalytics.Custom("shop.coins.bought");
        // A sale at the threshold counts as big: with the default of 100, 99 coins play the small
        // sound and 100 the big one.
        KroxySfxManager.PlayOnceSfx(coins < _SfxCoinsBoughtBigValue ? _SfxCoinsBoughtSmall : _SfxCoinsBoughtBig);
    }

    void EvButtonSpecialOfferPressed(InAppSpecialOfferSO offer)
    {
        SetRunning(true);
        EventButtonBuySpecialOfferPressed.FastInvoke(offer);
    }

    void EvPiggyBankDestroyed(int gems) => _GemsNo.Fly(gems, _PiggyBank._ResourcesSpawnPowsition.Position);

    /// <summary>
    /// Here the pack is an index from 0 into the cards. A hidden dialog or a pack without a card
    /// skips the effects, but the purchase is still reported to analytics.
    /// </summary>
    void EvPurchaseGemsPackSuccess(int quantity, int pack)
    {
        QelAnalytics.Custom("shop.gems.bought");
        if (Visible && pack < _GemsTiersSettings.Length)
            StartRoutine(DelayedEmitGemsPackCurrency(quantity, _GemsTiersSettings[pack]));
    }

    IEnumerator<Wait> DelayedEmitGemsPackCurrency(int quantity, TierSettingsGems row)
    {
        // Input stays held through the four frames and the launch of the gems; the hold is
        // released when the routine ends.
        using var hold = KroxyGameInput.Hold(this);
        yield return Wait.Frames(4);
        if (row._FlyingGemsTemplate is not { } own) _GemsNo.Fly(quantity, row._ResourceSpawnPoint.Position);
        else KroxyCurrencyEmitter.EmitCurrencyFrontUI(_GemsNo._Type, own, quantity, row._ResourceSpawnPoint.Position);
        row.EmitFx();
    }

    void EvPurchasedSpecialOffer(InAppSpecialOfferSO offer)
    {
        // Gems fly from here only if the shop is visible and the offer has gems but no bones; the
        // steps below run for every offer.
        if (Visible && offer is { _AwardNumGems: > 0, HasBones: false })
        {
            _GemsNo.Fly(offer._AwardNumGems, _SpecialOfferRegular._SpecialOfferRewardGemsIcon.Position);
            KroxySfxManager.PlayOnceSfx(_GemsTiersSettings[0]._SfxPurchased);
        }
        if (offer == _SpecialOfferRegular.Offer) _SpecialOfferRegular.Show(null);
        SetRunning(false);
        if (offer._ShowUnlockedDecorationsInGate) Close();
    }
}
