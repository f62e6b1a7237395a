namespace Kroxy.Shop;

using eOpenReason = DialogPreIAPShop.eOpenReason;

/// <summary>The dialogs of the shop, its offers and the ads, and the events that open them.</summary>
public sealed class ShopRoutes : Component
{
    public static readonly Route Shop = new(nameof(DialogIAPShop));
    public static readonly Route ShopAfterPrompt = Shop with { AfterNextHide = true };
    public static readonly Route PreIAPShop = new(nameof(DialogPreIAPShop));
    public static readonly Route Currency = new(nameof(DialogCurrency));
    public static readonly Route IAPShopDragonChest = new(nameof(DialogIAPShopDragonChest));

    /// <summary>After the chest has had time to open.</summary>
    public static readonly Route IAPShopSpecialOffertReward = new(nameof(DialogIAPShopSpecialOffertReward)) { Delay = 0.7f };

    protected override void OnCreated()
    {
        DialogInfo.EventButtonGoToShopPressed.Listen(this, ShowDialogIAPShop);
        QelInAppGameSpecific.EventNoCoins.Listen(this, ShowDialogIAPShop);
        QelInAppGameSpecific.EventNoGems.Listen(this, ShowDialogIAPShop);
        KroxyTopPanelCoins.EventPressed.Listen(this, ShowDialogIAPShop);
        KroxyTopPanelGems.EventPressed.Listen(this, ShowDialogIAPShop);
        KroxyTopPanelSpecialOffer.EventPressed.Listen(this, ShowDialogIAPShop);
        DialogPreIAPShop.EventButtonYesPressed.Listen(this, () => ShopAfterPrompt.Open<DialogIAPShop>(Prepare));
        KroxyTopPanelCoins.EventHeld.Listen(this, (coins, few) => Explain(coins, few, eOpenReason.Coins));
        KroxyTopPanelGems.EventHeld.Listen(this, (gems, few) => Explain(gems, few, eOpenReason.Gems));

        DialogIAPShop_PiggyBank.EventButtonInfoPressed.Listen(this, (piggy, text, full) =>
            RouteTo.Info.Open<DialogInfo>(it => it.InitDialog(piggy._DescriptionItem, text, full)));
        QelInAppGameSpecific.EventSpecialOfferPurchased.Listen(this, EvSpecialOfferPurchased);
        DialogIAPShopDragonChest.EventDragonChestPressed.Listen(this, offer =>
            IAPShopSpecialOffertReward.Open<DialogIAPShopSpecialOffertReward>(it => it.InitDialog(offer)));
    }

    static void ShowDialogIAPShop() => Shop.Open<DialogIAPShop>(Prepare);
    static void Prepare(DialogIAPShop shop) => shop.InitDialog(KroxyInAppSpecialOfferManager.Current);

    static void Explain(CurrencyVariable currency, bool few, eOpenReason reason)
    {
        if (few) PreIAPShop.Open<DialogPreIAPShop>(it => it.InitDialog(reason));
        else Currency.Open<DialogCurrency>(it => it.InitDialog(currency));
    }

    /// <summary>
    /// Never behind the curtain or over a battle, and one at a time: a chest that has been opened has nothing left to tap.
    /// </summary>
    static IEnumerator<Wait> BringChest(InAppSpecialOfferSO offer)
    {
        // Outside the park the top panel is away while something needs the whole screen.
        var panel = Scenes.FindAll<KroxyTopPanel>().FirstOrDefault();
        while (KroxyParkFader.Underway is not null || Places.Current != Place.Park && panel is { Visible: false }
            || DialogManager.singleton.OpenedDialogs.Any(it => it is DialogIAPShopDragonChest or RewardReveal))
            yield return Wait.NextFrame;
        IAPShopDragonChest.Open<DialogIAPShopDragonChest>(it => it.InitDialog(offer));
    }

    void EvSpecialOfferPurchased(InAppSpecialOfferSO offer)
    {
        if (offer.HasBones) StartRoutine(BringChest(offer));
    }
}
