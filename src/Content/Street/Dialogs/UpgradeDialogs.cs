/*
 * Lays out the three dialogs in which a building's next level is bought. Register hands Dialogs a
 * builder for each dialog type; the builder first creates an UpgradeSheet, which makes the frame,
 * the picture and the buy button, and then adds its value rows. The widgets that come back, as
 * results or out arguments, go into the dialog's fields beside the shared counters and settings it
 * works from. The rows argument must equal the number of Value, Bar and Week calls that follow,
 * because the sheet fixes its height from it before a row exists.
 */
namespace Kroxy.Content;

/// <summary>The dialogs of the ticket booth, the bank and the food booths.</summary>
static class UpgradeDialogs
{
    public static void Register()
    {
        Dialogs.Register<DialogTicketBooth>(TicketBooth);
        Dialogs.Register<DialogDinoBank>(Bank);
        Dialogs.Register<DialogUpgradeObject>(FoodBooth);
        // This dialog serves every kind of food booth, so a sample has no subject until InitDialog
        // is given one; popcorn's upgrades and miniature stand for the rest.
        Dialogs.Sample<DialogUpgradeObject>(dialog =>
        {
            var popcorn = Economy.Named<KroxyFoodBoothSettingsSO>("popcorn");
            dialog.InitDialog(new() { _Upgrades = popcorn._Upgrades, _SellingObjectMiniature = popcorn._SellingObjectMiniature });
        });
    }

    static void TicketBooth(DialogTicketBooth dialog)
    {
        var sheet = new UpgradeSheet(
            dialog, "ID_TICKETS_TITLE", rows: 3, rowHeight: 140, dialog.Close, dialog.EvBtnUpgradePressed);
        (dialog._Offer, dialog._Gameplay, dialog._TicketBooth) = (sheet.Offer, Shared.Gameplay, Economy.One<TicketBoothSO>());
        (dialog._LikesNo, dialog._CoinsInBooth) = (Shared.Likes, Shared.BoothCoins);
        // The returned image is the bar's fill, while the two out texts are the label on the bar
        // and the gain at the row's right end.
        dialog._TimeProgressBar = sheet.Bar(
            "Hours", "icons;clock", "ID_TICKETS_HOURS", Hue.Blue, out dialog._CurrentActivityText, out dialog._NextActivityText);
        dialog._ProgressBar = sheet.Bar(
            "Till", "icons;coins", "ID_TICKETS_TILL", Hue.Yellow, out dialog._Progress, out dialog._ExtraGoldCapacity);
        sheet.Week("ID_TICKETS_WEEK");
    }

    static void Bank(DialogDinoBank dialog)
    {
        var sheet = new UpgradeSheet(dialog, "ID_BANK_TITLE", rows: 1, rowHeight: 124, dialog.Close, dialog.EvBtnUpgradePressed);
        (dialog._Offer, dialog._DinoBank, dialog._CoinsNo) = (sheet.Offer, Economy.One<DinoBankSO>(), Shared.Coins);
        dialog._MaxCoinsInTheBank = MuseumContent.MaxCoinsInTheBank;
        sheet.Value("Capacity", "icons;coins", "ID_BANK_CAPACITY", out dialog._CurrentCapacityText, out dialog._NextCapacityText);
        // Added after the sheet has filled its picture, so it follows the scene's own children. It
        // is in neither of the offer's lists of roots, and starts hidden.
        dialog._NeedUpgradeRoot = sheet.Picture.AddPicture("Hint", "ui;tooltip").Box(20, 20, 566, 104).Object.Hidden();
        dialog._NeedUpgradeRoot.AddParagraph("Label", "ID_BANK_NEED_UPGRADE", Styles.Light with { Size = 24 })
            .Fill(28, 16, 28, 20);
    }

    static void FoodBooth(DialogUpgradeObject dialog)
    {
        var sheet = new UpgradeSheet(
            dialog, Words.None, rows: 3, rowHeight: 116, dialog.EvBtnBackToParkPressed, dialog.OnBtnBuyPressed);
        (dialog._Offer, dialog._ObjectNameText) = (sheet.Offer, dialog.Title);
        // The lookup goes by name, and the ! does not check anything: if the child were renamed,
        // the field would hold null.
        dialog._GoHomeButton = dialog.Object.Find("ButtonClose")!;
        dialog._TutorialFoodBoothUpgrade = Shared.Tutorials[KroxyTutorialSO.eTutorialID.FoodBoothUpgrade];
        sheet.Value("Income", "icons;clock", "ID_FOOD_INCOME", out dialog._CurrentIncomeText, out dialog._UpgradeIncomeText);
        sheet.Value("Till", "icons;coins", "ID_FOOD_HOLDS", out dialog._CurrentMaxCoinsText, out dialog._UpgradeMaxCoinsText);
        // Value returns the row's icon, kept here so that the dialog can replace the popcorn with
        // the food of the booth being shown.
        dialog._CurrentObjectMiniature = sheet.Value("Portion", "icons;popcorn", "ID_FOOD_PORTION",
            out dialog._CurrentObjectValueText, out dialog._UpgradeObjectValueText);
    }
}
