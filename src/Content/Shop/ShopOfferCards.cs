/*
 * Builds the offer cards of the shop and ties each to the slot component that runs it. The regular
 * offer has a layout of its own with a banner, a timer and two buttons, while the season and
 * dragon offers share AddRow. That method puts the slot on a card and fills its common fields, so
 * anything that reaches for slot.Object has to come after it. Pictures and names stay empty here
 * and are left to the slots.
 */
namespace Kroxy.Content;

/// <summary>The cards of the offers: the running one with its whole banner, the others in a row each.</summary>
static class ShopOfferCards
{
    /// <summary>
    /// TextLeft clears the miniature of a row, which spans 24 to 272 and so leaves a gap of 14.
    /// </summary>
    const float BannerHeight = 349, RowHeight = 226, TextLeft = 286;

    public static DialogIAPShopSpecialOfferSlotRegular AddRegular(SceneObject list)
    {
        var card = list.AddCard("Offer", Cards.Width(), BannerHeight + 136);
        var slot = card.Add<DialogIAPShopSpecialOfferSlotRegular>();
        // No sprite and no size yet: Box gives it the area of the banner, and the slot holds it
        // for the picture.
        slot._SpecialOfferMiniature = card.AddIcon("Banner", null, 0).Box(12, 12, Dialogs.BodyWidth, BannerHeight);
        card.AddTimer("Time", out slot._SpecialOfferTimeLeft, width: 310).Pin(Anchor.TopLeft, 34, -24);
        card.AddIcon("Tag", "icons;offer", 92).At(Anchor.TopRight, -66, -66).Object
            .Add(new Sway { Degrees = 8, Period = 2.4f, UnscaledTime = true });

        slot._SpecialOfferDescription = card.AddLabel("Name", Words.None, Styles.Body, TextAlign.Left)
            .Box(36, BannerHeight + 20, 316, 42);
        var contents = card.AddRow("Contents", spacing: 22).Pin(Anchor.BottomLeft, 34, 26);
        slot._SpecialOfferRewardRoot = contents.AddAmount("Gems", "icons;gem", out slot._SpecialOfferRewardGems);
        // Relies on AddAmount naming its picture "Icon"; under another name Find would have
        // nothing to give.
        slot._SpecialOfferRewardGemsIcon = slot._SpecialOfferRewardRoot.Find("Icon")!.Transform;
        slot._BonesRoot = contents.AddAmount("Bones", "icons;bone", out slot._Bones);

        // The priced and the free button lie in the same corner and call the same method. The slot
        // gets the root of each, so that it can show the one that fits the offer.
        var buy = AddBuyButton(card, "ButtonBuy", Hue.Yellow, Words.None, slot.OnButtonPressed);
        (slot._SpecialOfferPriceRoot, slot._SpecialOfferPrice) = (buy.Object, buy.Label);
        slot._SpecialOfferFreeRoot = AddBuyButton(card, "ButtonFree", Hue.Green, "ID_SHOP_FREE", slot.OnButtonPressed).Object;
        return slot;
    }

    public static T AddSeason<T>(SceneObject list, string name, InAppSpecialOfferSO offer) where T : ShopSeasonSlot, new()
    {
        var slot = Economy.Fill(new T { _SpecialOfferSettings = offer, _SfxBtnPressedNoGems = "sfx/ui/button_disabled" });
        // AddRow puts the slot on its card, and the note below needs that card through
        // slot.Object.
        slot._PriceTag = AddRow(list, name, slot).WithIcon("icons;gem").Priced(inGems: true);
        slot.Object.AddLabel("Note", "ID_PHOTO_SEASON_SET", Styles.Note, TextAlign.Left).Box(TextLeft, 72, 294, 34);
        return slot;
    }

    public static DialogIAPShopSpecialOfferSlotDragon AddDragon(SceneObject list)
    {
        // This slot gets the whole list of dragon offers, where a season slot gets a single one.
        var slot = new DialogIAPShopSpecialOfferSlotDragon { _SpecialOffersSettings = ShopContent.Dragons._SpecialOffers };
        AddRow(list, "Dragon", slot);
        // Pin counts upwards, so -72 is the same height as the 72 given to Box for the season
        // note.
        slot.Object.AddAmount("Bones", "icons;bone", out slot._Bones, size: 28).Pin(Anchor.TopLeft, TextLeft, -72);
        return slot;
    }

    public static Button AddBuyButton(SceneObject card, string name, Hue hue, Words words, Action pressed) =>
        card.AddSmallButton(name, hue, words, pressed).Pin(Anchor.BottomRight, -18, 14);

    /// <summary>
    /// Returns the button so that the caller can still dress it, as AddSeason does with the gem
    /// icon and price tag.
    /// </summary>
    static Button AddRow(SceneObject list, string name, DialogIAPShopSpecialOfferSlot slot)
    {
        var card = list.AddCard(name, Cards.Width(), RowHeight);
        card.Add(slot);
        slot._SfxBtnPressedAvailable = "sfx/ui/purchase";
        // The view is 248 by 176 (226 - 50), smaller than the picture of 330 placed in it.
        slot._Miniature = card.AddScenery("View").Box(24, 24, 248, RowHeight - 50).AddIcon("Picture", null, 330);
        slot._Description = card.AddLabel("Name", Words.None, Styles.Body, TextAlign.Left).Box(TextLeft, 28, 294, 42);
        var buy = AddBuyButton(card, "ButtonBuy", Hue.Yellow, Words.None, slot.OnButtonPurchaseClick);
        (slot._ButtonBuyRoot, slot._PriceText) = (buy.Object, buy.Label);
        return buy;
    }
}
