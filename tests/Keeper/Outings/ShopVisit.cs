/*
 * Takes the free offer if there is one, then opens the payment dialog for gems and goes no
 * further.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>The shop, for what it gives away.</summary>
sealed class ShopVisit(Hands hands, Manners manners) : Outing(hands, manners)
{
    public override float Pull => 0.2f;

    protected override Place Place => Place.Park;
    protected override SceneObject? Door => Scenes.Find("TopPanel/Coins");

    /// <summary>
    /// The shop is a dialog over the park and not a place of its own, so the dialog is awaited
    /// instead of an arrival.
    /// </summary>
    protected override bool Enter() => Hands.Until(() => Hands.Dialog is DialogIAPShop { IsActive: true });

    protected override bool Stay()
    {
        if (Tap("Offer/ButtonFree", patience: 1) && Tap("DialogIAPShopDragonChest/ButtonOpen"))
            Soon(() =>
            {
                // Rewards may come one after another; each is closed until the shop itself is the
                // dialog again. Whether this succeeds does not decide the visit.
                if (Hands.Dialog is DialogIAPShopSpecialOffertReward { IsActive: true }) Hands.Press(Key.Escape);
                return Hands.Dialog is DialogIAPShop;
            }, patience: 60);
        return LookAtPrice();
    }

    /// <summary>Gems for money are for another day.</summary>
    bool LookAtPrice()
    {
        if (Scenes.Find("Gems1/ButtonBuy") is not { } gems || !Hands.ScrollTo(gems) || !Hands.Tap(gems)) return false;
        return Hands.Until(() => Hands.Dialog is DialogPayment { IsActive: true });
    }
}
