/*
 * Builds the shop dialog as one scrolling list, filled from top to bottom in the order of the
 * calls. The offer cards and the piggy bank come from their own builders, while the gem and coin
 * packs are made here from the catalogue and from the settings. Each pack is a card plus a row
 * object that the dialog keeps in its tier arrays; AddPack fills what both kinds share, and the
 * caller adds price, sound and action. The position in the array is the tier that a button passes
 * back to the shop.
 */
namespace Kroxy.Content;

/// <summary>The shop from top to bottom: the offers, the piggy bank, packs of gems and packs of coins.</summary>
static class ShopLook
{
    const float PackHeight = 280;

    static readonly Color Lilac = Color.Rgb(0xe6dcff), Butter = Color.Rgb(0xfff0c2);

    static readonly Template Confetti = new("PackConfetti", top =>
    {
        // The burst is made in small units and enlarged a hundredfold, and it is sorted with the
        // currency in front so that the cards do not hide it.
        top.Scaled(100).Sorting = new(SortingLayers.CurrencyInFront);
        var burst = Effects.Burst(top, Particles.Confetti, 36, ParticleShape.Disc(0.3f));
        (burst.DestroyWhenDone, burst.UnscaledTime) = (true, true);
    });

    public static void Register()
    {
        Dialogs.Register<DialogIAPShop>(Build);
        Dialogs.Sample<DialogIAPShop>(shop => shop.InitDialog(KroxyInAppSpecialOfferManager.Current));
    }

    static void Build(DialogIAPShop shop)
    {
        // The settings assigned right after this must be in place before the shelves are built,
        // since the coin packs are counted from _InAppSettings.
        var body = shop.AddFrame("ID_SHOP_TITLE", height: 1220, close: shop.CloseDialog, Hue.Purple);
        (shop._GemsNo, shop._CoinsNo, shop._InAppSettings) = (Shared.Gems, Shared.Coins, Economy.One<QelInAppSettings>());
        (shop._SfxCoinsBoughtBig, shop._SfxCoinsBoughtSmall) = ("sfx/currency/coin_big", "sfx/currency/coin_small");
        shop._Scroll = body.AddFrameList("List", bottom: -14);
        var list = shop._Scroll.Items;

        shop._SpecialOfferRegular = ShopOfferCards.AddRegular(list);
        shop._SpecialOfferSlots =
        [
            ShopOfferCards.AddSeason<DialogIAPShopSpecialOfferSlotHalloween>(list, "Halloween", ShopContent.Halloween),
            ShopOfferCards.AddSeason<DialogIAPShopSpecialOfferSlotChristmas>(list, "Christmas", ShopContent.Christmas),
            ShopOfferCards.AddDragon(list),
        ];
        shop._PiggyBank = ShopPiggyCard.AddTo(list, shop);

        var gems = AddShelf(list, "GemPacks", "ID_SHOP_GEMS");
        // The order in the catalogue decides the tier: the first gem product becomes tier 0, and
        // so gets the first picture.
        var products = ShopContent.Catalog.Where(item => StoreIAP.TypeOf(item.Id) == StoreIAP.ItemType.Gems);
        shop._GemsTiersSettings = [.. products.Select((product, tier) => AddGemPack(shop, gems, tier, product))];
        var coins = AddShelf(list, "CoinPacks", "ID_SHOP_COINS");
        // Only the index matters here; there is one card for each entry of _GemToCoins.
        shop._CoinsTiersSettings = [.. shop._InAppSettings._GemToCoins.Select((_, tier) => AddCoinPack(shop, coins, tier))];

        // Added after the list and hidden at first. The negative margins let it reach beyond the
        // body on all four sides.
        shop._ProcessingPurchaseRoot = body.AddSheet("Processing", Palette.Cream.WithAlpha(0.6f)).Solid()
            .Fill(-8, -6, -28, -22).Hidden().Object;
        shop._ProcessingPurchaseRoot.AddPicture("Seat", "ui;card").Sized(200).Object.AddSpinner();
    }

    static SceneObject AddShelf(SceneObject list, string name, Words heading)
    {
        // The heading is an entry of the list by itself, with the grid as the next entry. Only the
        // grid is returned, since the packs go in there.
        list.Add($"{name}Heading").Sized(Cards.Width(), 96).AddSection("Ribbon", heading).At(0, -4);
        return list.AddGrid(name, columns: 3, Cards.Spacing);
    }

    /// <summary>
    /// The tier counts from 0 but names and pictures count from 1: tier 0 is "Gems1" with
    /// offers;gems_1, and its button still calls the shop with 0.
    /// </summary>
    static DialogIAPShop.TierSettingsGems AddGemPack(DialogIAPShop shop, SceneObject shelf, int tier, StoreCatalogItem product)
    {
        var row = new DialogIAPShop.TierSettingsGems { _InAppID = product.Id, _SfxPurchased = "sfx/ui/purchase" };
        var button = AddPack(
                shelf, $"Gems{tier + 1}", $"offers;gems_{tier + 1}", Lilac, Hue.Purple, row, across: 3, off: "ID_SHOP_SOLD_OUT")
            .Calls(() => shop.onBuyBillsButton(tier));
        (row._Price, row._FxTemplate) = (button.Label, Confetti);
        row._Price.Value = ShopContent.ListPrice(product.Id).Value;
        row._Reward.SetGrouped((long)product.Payout!);
        // Works only after AddPack, which sets the spawn point on the row.
        row._FxRoot = row._ResourceSpawnPoint.Object;
        return row;
    }

    static DialogIAPShop.TierSettingsCoins AddCoinPack(DialogIAPShop shop, SceneObject shelf, int tier)
    {
        var row = new DialogIAPShop.TierSettingsCoins();
        // With five packs, tier 0 gives min(3, 5 - 0) = 3 to a row, while tier 3 gives min(3, 5 -
        // 3) = 2, so the last two cards are wider.
        int across = Math.Min(3, shop._InAppSettings._GemToCoins.Length - tier / 3 * 3);   // a short last row is filled out
        var button = AddPack(
                shelf, $"Coins{tier + 1}", $"offers;coins_{tier + 1}", Butter, Hue.Yellow, row, across,
                off: "ID_SHOP_BANK_TOO_SMALL")
            .WithIcon("icons;gem").Calls(() => shop.onBuyCoinsButton(tier));
        row._Price = button.Priced(inGems: true);
        // The cover that replaces the button takes taps as well and makes the same call with the
        // same tier, so the shop also hears of a tap on a pack that is switched off.
        row._ButtonOff.Add(new Button { Face = row._ButtonOff.Get<Image>()! }).Calls(() => shop.onBuyCoinsButton(tier));
        return row;
    }

    /// <summary>Gives out the button across its foot.</summary>
    static Button AddPack(SceneObject shelf, string name, Sprite picture, Color tint, Hue hue,
        DialogIAPShop.TierSettings row, int across, Words off)
    {
        var card = shelf.AddCard(name, Cards.Width(across), PackHeight, tint);
        row._ResourceSpawnPoint = card.AddIcon("Picture", picture, 156).At(Anchor.Top, 0, -88).Transform;
        row._Reward = card.AddLabel("Amount", Words.None, Styles.On(hue, 36)).Across(132, 46, margin: 22);
        var button = card.AddSmallButton("ButtonBuy", Hue.Yellow, Words.None, width: 190).Pin(Anchor.Bottom, 0, 8);
        // As wide as the card and added after the button, at the same foot. It starts hidden and
        // the row keeps it, so that the dialog can show it with its reason.
        row._ButtonOff = card.AddPanel("Off", "ui;row_dark").Sized(Cards.Width(across), 112).Pin(Anchor.Bottom).Hidden();
        row._ButtonOff.AddParagraph("Label", off, Styles.Note with { LineHeight = 1.05f }).Fill(22, 18, 22, 20);
        return button;
    }
}
