/*
 * Turns a purchase into goods in two steps. Presses in the shop dialogs go through Buy to
 * StoreIAP, whose first event lets EvPrePurchaseSuccess change and save the game, and whose later
 * one lets SetPurchase inform the screens. Free offers skip the store and run both steps directly,
 * the grant first.
 */
namespace Kroxy.Shop;

/// <summary>
/// Grants and saves what was bought, whether or not a shop is there to show it. Also where the game turns when a price
/// cannot be paid.
/// </summary>
public sealed class QelInAppGameSpecific : TSingleton<QelInAppGameSpecific>
{
    public const string PiggyBank = "PiggyBank", GemPack = "GemPack0";

    const int GemPacks = 6;

    /// <summary>
    /// SetPurchase looks up an offer only for these product names; under another name no offer
    /// event would be raised.
    /// </summary>
    static readonly string[] OfferProducts = ["SpecialOffer1", "SpecialOffer2", "SpecialFreeOffer"];

    /// <summary>With the gems that were in it.</summary>
    public static QelEvent<int> EventPiggyBankDestroyed;

    public static QelEvent<InAppSpecialOfferSO> EventSpecialOfferPurchased;

    /// <summary>With the quantity, and the pack from 0.</summary>
    public static QelEvent<int, int> EventPurchasedGemsPackSuccess;

    public static QelEvent<string> EventPurchaseFailed;

    public CurrencyVariable _GemsNo = null!, _PiggyNo = null!;
    public IntVariable _PiggyBankDestroyedCounter = null!;
    public InAppSpecialOfferContainerSO _SpecialOffers = null!;
    public TrashSO _PiggyBankBonusItem = null!;

    /// <inheritdoc cref="Price.EventNoCoins"/>
    public static ref QelEvent EventNoCoins => ref Price.EventNoCoins;

    /// <inheritdoc cref="Price.EventNoCoins"/>
    public static ref QelEvent EventNoGems => ref Price.EventNoGems;

    public static void FireEventNoCoins() => EventNoCoins.FastInvoke();
    public static void FireEventNoGems() => EventNoGems.FastInvoke();

    public void EvButtonBuySpecialOfferPressed(InAppSpecialOfferSO offer)
    {
        // A free offer with an unlisted product name is turned down before anything is granted,
        // and the failure event still ends the press.
        if (!offer._FreeOffer) Buy(offer._IAPName, offer._ID);
        else if (!OfferProducts.Contains(offer._IAPName)) StoreIAP.EventPurchaseFailed.FastInvoke(offer._IAPName);
        else
        {
            EvPrePurchaseSuccess(StoreIAP.ItemType.Special, offer._AwardNumGems, offer._ID);
            SetPurchase(offer._IAPName, offer._AwardNumGems, offer._ID);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // An instance that is not the singleton must not listen, or a purchase would be granted
        // once more.
        if (!IsSingleton) return;
        DontDestroyOnLoad();
        StoreIAP.EventPrePurchaseSuccess.Listen(this, EvPrePurchaseSuccess);
        StoreIAP.EventPurchaseSuccess.Listen(this, SetPurchase);
        StoreIAP.EventPurchaseFailed.Listen(this, productId => EventPurchaseFailed.FastInvoke(productId));
        DialogIAPShop_PiggyBank.EventPressed.Listen(this, _ => Buy(PiggyBank));
        DialogIAPShop.EventButtonBuyGemsPressed.Listen(this, productId => Buy(productId));
        DialogIAPShop.EventButtonBuySpecialOfferPressed.Listen(this, EvButtonBuySpecialOfferPressed);
        DialogIAPShopSpecialOfferSlotDragon.EventButtonBuyPressed.Listen(this, EvButtonBuySpecialOfferPressed);
    }

    static void Buy(string productId, string offerId = "")
    {
        // The store's events are static, so a failure reaches their listeners even when no store
        // exists, including the one above that passes it on.
        if (StoreIAP.IsSingletonCreated) StoreIAP.singleton.PurchaseProduct(productId, offerId);
        else StoreIAP.EventPurchaseFailed.FastInvoke(productId);
    }

    /// <summary>The counter of gems is left to those that fly.</summary>
    void EvPrePurchaseSuccess(StoreIAP.ItemType type, int quantity, string offerId)
    {
        // Only gem packs use the quantity: a piggy bank is valued by its content, an offer by its
        // own award. An offer id that finds nothing yields 0 gems.
        int gems = type switch
        {
            StoreIAP.ItemType.Gems => quantity,
            StoreIAP.ItemType.Piggy => BreakPiggyBank(),
            _ => _SpecialOffers.GetSpecialOffer(offerId) is { } offer ? HandOver(offer) : 0,
        };
        _GemsNo.Earn(gems);
        // Must stay in the same frame as the event, because StoreIAP notes the transaction right
        // after it and the two have to be written together.
        SaveGame.Save();
        if (type == StoreIAP.ItemType.Piggy) EventPiggyBankDestroyed.SafeInvoke(gems);
    }

    int BreakPiggyBank()
    {
        int finds = SaveGame.File.CollectableGet(_PiggyBankBonusItem._ID);
        // Taken before the bank is emptied and the counter raised, since both feed the sum.
        // Content 200 with 5 finds and 2 broken banks gives 200 + 10 + 40 = 250.
        var payout = new PiggyPayout(_PiggyNo.RealValue, finds, _PiggyBankDestroyedCounter.Value);
        _PiggyNo.Dec(payout.Content, payout.Content);
        _PiggyBankDestroyedCounter.ApplyChange(1);
        return payout.Total;
    }

    /// <summary>Grants all but the gems, and returns those.</summary>
    int HandOver(InAppSpecialOfferSO offer)
    {
        var save = SaveGame.File;
        _SpecialOffers.SetSpecialOfferPurchased(offer, save);
        if (offer._ShowUnlockedDecorationsInGate)
            Preferences.SetString(InAppSpecialOfferContainerSO.PP_INIT_DECORATIONS, offer._ID);
        foreach (var bone in offer._Bones) save.AddBone(bone);
        return offer._AwardNumGems;
    }

    /// <summary>Tells those who show a purchase.</summary>
    void SetPurchase(string productId, int quantity, string offerId)
    {
        var offer = OfferProducts.Contains(productId) ? _SpecialOffers.GetSpecialOffer(offerId) : null;
        // Skipped while the shop is showing, and for an offer with bones, whose chest ShopRoutes
        // opens on the event below.
        if (!DialogIAPShop.IsShowing && offer is not { HasBones: true }) _GemsNo.ResetCounter();
        // Product ids count from 1 and the event from 0: GemPack01 is pack 0, GemPack06 is pack 5.
        for (int pack = 0; pack < GemPacks; pack++)
            if (productId == GemPack + (pack + 1)) EventPurchasedGemsPackSuccess.FastInvoke(quantity, pack);
        if (offer is null) return;
        InAppSpecialOfferContainerSO.EventSpecialOfferPurchased.FastInvoke(offer);
        EventSpecialOfferPurchased.FastInvoke(offer);
    }
}
