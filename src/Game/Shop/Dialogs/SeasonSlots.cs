/*
 * Sells a season's offer through a price tag in gems instead of through the store. The card shows
 * only while the manager lists its offer. A paid purchase is recorded and saved, then announced by
 * the subclass, upon which the manager looks at its offers again.
 */
namespace Kroxy.Shop;

/// <summary>Sells the looks of a season for gems.</summary>
public abstract class ShopSeasonSlot(string season) : DialogIAPShopSpecialOfferSlot
{
    public InAppSpecialOfferSO _SpecialOfferSettings = null!;
    public int _Price = 300;
    public PriceTag _PriceTag = null!;
    public AudioClip _SfxBtnPressedNoGems = null!;

    public override void OnButtonPurchaseClick()
    {
        // Only a successful TryPay leads to the purchase; if either check fails, nothing is
        // recorded and the refusal sounds.
        if (_PriceTag.Price.IsAffordable && _PriceTag.TryPay()) EvPurchasedSpecialOffer();
        else KroxySfxManager.PlayOnceSfx(_SfxBtnPressedNoGems);
    }

    protected override InAppSpecialOfferSO? InitSpecialOffer(KroxyInAppSpecialOfferManager offers) =>
        offers.OnOffer.FirstOrDefault(offer => offer == _SpecialOfferSettings);

    protected override void InitAvailable(InAppSpecialOfferSO offer) => _PriceTag.Show(new(Gems: _Price));

    /// <summary>
    /// Each season has its own static event, since one declared in the base would be shared by
    /// both.
    /// </summary>
    protected abstract void FireEventPurchasedDecorations();

    void EvPurchasedSpecialOffer()
    {
        _SpecialOfferSettings.EvSpecialOfferPurchased(SaveGame.File);
        // EvSpecialOfferPurchased clears this only for a one-time offer. The manager's season
        // check relies on it alone to know that the looks are sold.
        SaveGame.File.GetSpecialOfferData(_SpecialOfferSettings._ID)._Available = false;
        Preferences.SetInt($"Purchased_{season}_dec", 1);
        SaveGame.Save();
        ShowAsBought();
        QelAnalytics.Custom($"{season}.Purchase.Decorations");
        // Comes last because the manager reads _Available again in its listener.
        FireEventPurchasedDecorations();
    }
}

public sealed class DialogIAPShopSpecialOfferSlotChristmas() : ShopSeasonSlot("Christmas")
{
    public static QelEvent EventPurchasedDecorations;

    protected override void FireEventPurchasedDecorations() => EventPurchasedDecorations.FastInvoke();
}

public sealed class DialogIAPShopSpecialOfferSlotHalloween() : ShopSeasonSlot("Halloween")
{
    public static QelEvent EventPurchasedDecorations;

    protected override void FireEventPurchasedDecorations() => EventPurchasedDecorations.FastInvoke();
}
