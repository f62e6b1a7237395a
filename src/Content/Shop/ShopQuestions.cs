/*
 * Builds three dialogs that share one plan: a frame, a diorama of the shop with goods in it, some
 * text and a row of buttons. The invitation and the purse each serve both currencies, so their
 * builders supply the words or pictures for coins and for gems and leave the choice to the dialog.
 * The payment dialog gets a table from product ID to picture, with the special offers beside it.
 * The samples show one case of each.
 */
namespace Kroxy.Content;

/// <summary>The small dialogs around the shop: the way to it, a look into the purse, and the pretend store's question.</summary>
static class ShopQuestions
{
    public static void Register()
    {
        Dialogs.Register<DialogPreIAPShop>(BuildInvitation);
        Dialogs.Sample<DialogPreIAPShop>(dialog => dialog.InitDialog(DialogPreIAPShop.eOpenReason.Gems));
        Dialogs.Register<DialogCurrency>(BuildPurse);
        Dialogs.Sample<DialogCurrency>(dialog => dialog.InitDialog(Shared.Coins));
        Dialogs.Register<DialogPayment>(BuildPayment);
        // The sample has no offer behind it, and its callback ignores the answer.
        Dialogs.Sample<DialogPayment>(dialog =>
            dialog.InitDialog(new("GemPack02", 1.99m, PretendStore.PlayMoney, "", 6), offerId: "", _ => { }));
    }

    static void BuildInvitation(DialogPreIAPShop dialog)
    {
        // The title stays empty because it depends on the currency that ran out. The dialog gets
        // both sets of words and, further down, the title label to write them in.
        var body = dialog.AddFrame(Words.None, height: 770, close: dialog.OnNoButton, Hue.Purple);
        (dialog._CoinsTitleID, dialog._CoinsDescID) = ("ID_SHOP_NO_COINS_TITLE", "ID_SHOP_NO_COINS_TEXT");
        (dialog._BillsTitleID, dialog._BillsDescID) = ("ID_SHOP_NO_GEMS_TITLE", "ID_SHOP_NO_GEMS_TEXT");
        (dialog._CoinsPicture, dialog._BillsPicture) = ("offers;coins_3", "offers;gems_3");
        // The jar has no picture yet; the dialog holds it together with the two pictures it may
        // show.
        var shop = body.AddDiorama("shop");
        (dialog._TitleText, dialog._Picture) = (dialog.Title, shop.AddThing("Jar", null, x: 40, size: 150));
        shop.AddDino(eDinoID.Dino2, level: 1, x: -90, height: 110);
        dialog._DescText = body.AddMessage(Words.None, top: Dialogs.EmblemRoom);
        var buttons = body.AddButtonRow();
        buttons.AddSmallButton("ButtonNo", Hue.Blue, "ID_SHOP_NOT_NOW", dialog.OnNoButton, width: 220);
        buttons.AddButton("ButtonYes", Hue.Green, "ID_INFO_TO_SHOP", dialog.OnYesButton, width: 340).OnEnter();
    }

    static void BuildPurse(DialogCurrency dialog)
    {
        var body = dialog.AddFrame("ID_PURSE_TITLE", height: 770, close: dialog.CloseDialog, Hue.Purple);
        (dialog._GemsNo, dialog._CoinsNo) = (Shared.Gems, Shared.Coins);
        var shop = body.AddDiorama("shop");
        // Gems and coins stand in the same place, so one has to give way to the other. The roots
        // are the parents of the pictures, which lets the dialog switch the whole thing and not
        // just its image.
        dialog._GemsRoot = shop.AddThing("Gems", "offers;gems_3", x: 0, size: 160).Object.Parent!;
        dialog._CoinsRoot = shop.AddThing("Coins", "offers;coins_3", x: 0, size: 160).Object.Parent!;
        // Ends 76 below the emblem room, just above the note, which starts at 78.
        dialog._Value = body.AddLabel("Value", Words.None, Styles.Heading with { Size = 44 }).Across(Dialogs.EmblemRoom + 16, 60);
        body.AddLabel("Note", "ID_PURSE_NOTE", Styles.Note).Across(Dialogs.EmblemRoom + 78, 40);
        body.AddButtonRow().AddButton("ButtonOK", Hue.Green, "ID_OK", dialog.CloseDialog).OnEnter();
    }

    static void BuildPayment(DialogPayment dialog)
    {
        var body = dialog.AddFrame("ID_PAYMENT_TITLE", height: 830, close: dialog.CloseDialog, Hue.Purple);
        var shop = body.AddDiorama("shop");
        // Two pictures for two kinds of purchase: the goods on the diorama, and a wide one of 600
        // by 360 for an offer found in _Offers. Both start empty.
        dialog._Picture = shop.AddThing("Goods", null, x: 0, size: 160);
        (dialog._OfferPicture, dialog._Offers) = (shop.AddIcon("Offer", null, 0).Sized(600, 360), ShopContent.AllOffers);
        // The piggy bank is shown with the last of its five fillings.
        dialog._Pictures[QelInAppGameSpecific.PiggyBank] = "offers;piggy_jar_4";
        // The key is GemPack with the number appended, so number 2 leads to offers;gems_2. The
        // loop covers 1 to 6; a further pack needs a higher limit and a picture.
        for (int pack = 1; pack <= 6; pack++) dialog._Pictures[QelInAppGameSpecific.GemPack + pack] = $"offers;gems_{pack}";
        dialog._Price = body.AddLabel("Price", Words.None, Styles.Heading with { Size = 44 }).Across(Dialogs.EmblemRoom, 60);
        // Starts where the price label ends, 60 below the emblem room.
        body.AddMessage("ID_PAYMENT_TEXT", top: Dialogs.EmblemRoom + 60).Style = Styles.Prose with { Size = 30 };
        var buttons = body.AddButtonRow();
        buttons.AddSmallButton("ButtonCancel", Hue.Blue, "ID_SHOP_NOT_NOW", dialog.CloseDialog, width: 220);
        buttons.AddButton("ButtonBuy", Hue.Green, "ID_PAYMENT_BUY", dialog.OnButtonBuyPressed, width: 340);
    }
}
