namespace Kroxy.Shop;

/// <summary>The dialogs of the shop, its offers and the ads, and the events that open them.</summary>
public sealed class ShopRoutes : Component
{
    public static readonly Route Shop = new("DialogIAPShop") { Excuse = "ID_MENTOR_SHOP_LATER" };
    public static readonly Route ShopForCoins = Shop with { Excuse = "ID_MENTOR_NO_COINS" };
    public static readonly Route ShopForGems = Shop with { Excuse = "ID_MENTOR_NO_GEMS" };
    public static readonly Route ShopAfterPrompt = Shop with { AfterNextHide = true };
    public static readonly Route IAPShopDragonChest = new("DialogIAPShopDragonChest");
    public static readonly Route IAPShopSpecialOffertReward = new("DialogIAPShopSpecialOffertReward");

    protected override void OnCreated()
    {
        DialogInfo.EventButtonGoToShopPressed.Listen(this, Shop.Open);
        QelInAppGameSpecific.EventNoCoins.Listen(this, ShopForCoins.Open);
        QelInAppGameSpecific.EventNoGems.Listen(this, ShopForGems.Open);
        KroxyTopPanelCoins.EventPressed.Listen(this, Shop.Open);
        KroxyTopPanelGems.EventPressed.Listen(this, Shop.Open);
    }
}
