/*
 * Fills the shop card of an offer without a countdown, and sells a dragon's bones through the
 * store. Init asks the subclass for its offer, then hides the card or fills it. A press on the
 * dragon's card only announces the wish to buy; the result comes back through
 * QelInAppGameSpecific.EventSpecialOfferPurchased, and closing the reward dialog takes the card
 * away. Both answers are compared with the offer that Init chose.
 */
namespace Kroxy.Shop;

/// <summary>The card of an offer that has no clock: a set of the season, or a dragon's chest.</summary>
public abstract class DialogIAPShopSpecialOfferSlot : Component
{
    public Image _Miniature = null!;
    public Text _Description = null!, _PriceText = null!;
    public SceneObject _ButtonBuyRoot = null!;
    public AudioClip _SfxBtnPressedAvailable = null!;

    protected DialogIAPShop m_pDialogIAPShop = null!;
    protected InAppSpecialOfferSO? m_pSelectedSpecialOffer;

    /// <summary>
    /// Without a manager the subclass is not asked, and the card hides as if it had nothing to
    /// sell.
    /// </summary>
    public void Init(DialogIAPShop shop, KroxyInAppSpecialOfferManager? offers)
    {
        (m_pDialogIAPShop, m_pSelectedSpecialOffer) = (shop, offers is null ? null : InitSpecialOffer(offers));
        Object.SetActive(m_pSelectedSpecialOffer is not null);
        if (m_pSelectedSpecialOffer is not { } offer) return;
        (_Miniature.Sprite, _Description.Value) = (offer.Miniature, offer.Description);
        InitAvailable(offer);
    }

    public abstract void OnButtonPurchaseClick();

    /// <summary>The offer that it has to sell, if any.</summary>
    protected abstract InAppSpecialOfferSO? InitSpecialOffer(KroxyInAppSpecialOfferManager offers);

    protected abstract void InitAvailable(InAppSpecialOfferSO offer);

    /// <summary>
    /// Hides the button but leaves the card, which the dragon's card needs until its reward has
    /// been seen.
    /// </summary>
    protected void ShowAsBought()
    {
        KroxySfxManager.PlayOnceSfx(_SfxBtnPressedAvailable);
        _ButtonBuyRoot.SetActive(false);
    }
}

/// <summary>Sells, through the store, the bones of a dragon of which the player has found one.</summary>
public sealed class DialogIAPShopSpecialOfferSlotDragon : DialogIAPShopSpecialOfferSlot
{
    public static QelEvent<InAppSpecialOfferSO> EventButtonBuyPressed, EventPurchasedDragon;

    public InAppSpecialOfferSO[] _SpecialOffersSettings = [];
    public Text _Bones = null!;

    public override void OnButtonPurchaseClick()
    {
        if (m_pSelectedSpecialOffer is not { } offer) return;
        m_pDialogIAPShop.ProccessingVisible = true;
        EventButtonBuyPressed.FastInvoke(offer);
    }

    protected override InAppSpecialOfferSO? InitSpecialOffer(KroxyInAppSpecialOfferManager offers)
    {
        // StartIAP does more than test: it sets IsActive and may write a start date into the save.
        // Find stops at the first success, so the array's order is the priority and later dragons
        // stay untouched.
        var offer = Array.Find(_SpecialOffersSettings, dragon => dragon.StartIAP(TimeManager.Now, SaveGame.File));
        offer?.IsActive = false;   // or the park's offer button would pass it over from now on
        return offer is { HasBones: true } ? offer : null;
    }

    protected override void InitAvailable(InAppSpecialOfferSO offer)
    {
        _PriceText.Value = offer.PriceText;
        _Bones.Set(offer._Bones.Length);
    }

    protected override void OnCreated()
    {
        QelInAppGameSpecific.EventSpecialOfferPurchased.Listen(this, EvPurchaseSuccesfull);
        DialogIAPShopSpecialOffertReward.EventBtnClosePressed.Listen(this, EvButtonRewardsSummaryClosePressed);
    }

    void EvPurchaseSuccesfull(InAppSpecialOfferSO offer)
    {
        // The event comes for other bought offers too, and those must not mark this card as
        // bought.
        if (offer != m_pSelectedSpecialOffer) return;
        ShowAsBought();
        QelAnalytics.Custom("Dragon.Purchase.Bones");
        EventPurchasedDragon.FastInvoke(offer);
    }

    void EvButtonRewardsSummaryClosePressed(InAppSpecialOfferSO offer)
    {
        if (offer == m_pSelectedSpecialOffer) Object.SetActive(false);
    }
}
