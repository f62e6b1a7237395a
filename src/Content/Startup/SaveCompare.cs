/*
 * Builds the dialog in which a player chooses between the local and the cloud save. Build lays out
 * two like columns, each a SaveSummary that the dialog fills, with a button under each.
 * BuildConfirmation adds a second sheet on top, which asks for a typed word before the choice goes
 * through. The dialog object holds all state; the methods here only make parts and wire them to
 * its handlers.
 */
namespace Kroxy.Content;

/// <summary>The looks of the choice between two parks: a card for each, and the sheet that asks "really?".</summary>
public static class SaveCompare
{
    public static void Register()
    {
        Dialogs.Register<DialogSaveCompare>(Build);
        Dialogs.Sample<DialogSaveCompare>(dialog => dialog.InitDialog(SaveUtils.CoLocalSave));
    }

    static void Build(DialogSaveCompare dialog)
    {
        var body = dialog.AddFrame("ID_SAVE_COMPARE_TITLE", height: 1010, hue: Hue.Blue);
        body.AddParagraph("Message", "ID_SAVE_COMPARE_TEXT", Styles.Prose).Across(4, 118, margin: 8);
        // The columns are 296 wide and stand 148 to either side of the middle, so they meet there
        // without overlapping. The buttons below use the same distances to stay under their
        // columns.
        dialog._Local = AddColumn(body, "Local", -148, "icons;local_save", "ID_SAVE_COMPARE_LOCAL");
        dialog._Cloud = AddColumn(body, "Cloud", 148, "icons;cloud_save", "ID_SAVE_COMPARE_CLOUD");
        body.AddButton("ButtonKeep", Hue.Blue, "ID_SAVE_COMPARE_KEEP", dialog.OnBtnNoPressed).At(Anchor.Bottom, -148, 100);
        body.AddButton("ButtonLoad", Hue.Blue, "ID_SAVE_COMPARE_LOAD", dialog.OnBtnLoadPressed).At(Anchor.Bottom, 148, 100);
        dialog._PlayerId = body.AddLabel("PlayerId", Words.None, Styles.Note).At(Anchor.Bottom, 0, 20).Sized(500, 34);
        BuildConfirmation(dialog);
        // The device's back button does the same as Cancel on the confirmation sheet.
        dialog._OnDeviceButtonBack.Add(dialog.OnBtnCancelPressed);
    }

    /// <summary>
    /// Makes one save's card. Texts that depend on the save start empty and go into the
    /// SaveSummary, while icon and place name are fixed here.
    /// </summary>
    static SaveSummary AddColumn(SceneObject body, string name, float x, Sprite icon, Words place)
    {
        var column = body.Add(name).Sized(296, 510).Pin(Anchor.Top, x, -164);
        column.AddPicture("Card", "ui;inset").Fill(4);
        // The negative margin lets the glow reach 4 beyond the column, and so 8 beyond the inset
        // card, which is drawn in by 4.
        var glow = column.AddPicture("Glow", "ui;card_wood").Fill(-4).Object;
        column.AddIcon("Icon", icon, 104).At(Anchor.Top, 0, -104);
        column.AddLabel("Place", place).Across(156, 44, margin: 36);
        // Scaling takes the width from 440 to 308, so the ribbon juts out 6 on either side of the
        // 296 wide column.
        var ribbon = column.AddRibbon("Recommended", "ID_SAVE_COMPARE_RECOMMENDED", Hue.Green, 440)
            .At(Anchor.Top, 0, -6).Scaled(0.7f);
        return column.Add(new SaveSummary
        {
            _Owner = column.AddLabel("Owner", Words.None, Styles.Note).Across(194, 34, margin: 36).Verbatim(),
            _Likes = AddValue(column, "Likes", "icons;heart", 262),
            _Gems = AddValue(column, "Gems", "icons;gem", 326),
            _XP = AddValue(column, "XP", "icons;xp", 390),
            _Date = column.AddLabel("Date", Words.None, Styles.Note).Across(430, 40, margin: 40),
            _LIDNow = "ID_SAVE_COMPARE_NOW",
            _LIDMinutes = "ID_SAVE_COMPARE_MINUTES",
            _LIDHours = "ID_SAVE_COMPARE_HOURS",
            _LIDDays = "ID_SAVE_COMPARE_DAYS",
            _RecommendedBG = glow,
            _RecommendedText = ribbon,
        });
    }

    /// <summary>
    /// Takes the distance down from the column's top and negates it, since At counts upwards: 262
    /// becomes -262. The callers step by 64, which sets the room for one plate.
    /// </summary>
    static Text AddValue(SceneObject column, string name, Sprite icon, float top)
    {
        column.AddPlate(name, icon, out var number, width: 212).At(Anchor.Top, 4, -top);
        return number;
    }

    /// <summary>
    /// Must run after the body is built, so that the shade lies over both columns and their
    /// buttons.
    /// </summary>
    static void BuildConfirmation(DialogSaveCompare dialog)
    {
        var shade = dialog.Object.AddShade("Confirm", Palette.Night.WithAlpha(0.6f));
        var sheet = shade.AddPaper("Sheet").Sized(680, 680);
        // One group fades the shade and pops the sheet together. It starts out, so the sheet stays
        // away until the dialog calls for it.
        dialog._DialogConfirm = shade.AddInOut().Fades().Pops(sheet).StartsOut();
        sheet.AddTitle("ID_SAVE_COMPARE_CONFIRM_TITLE");
        var body = sheet.AddBody();
        body.AddParagraph("Message", "ID_SAVE_COMPARE_CONFIRM_TEXT", Styles.Prose).Across(4, 170, margin: 8);
        // Words.Plain shows the word as it is, where a bare string would be taken for a text ID.
        // The capitals are for display only and do not change the constant.
        var word = Words.Plain(DialogSaveCompare.ConfirmationWord.ToUpperInvariant());
        body.AddLabel("Word", word, Styles.Heading with { Size = 52 }).Tinted(Palette.Bad).Across(176, 70);
        // The limit of 12 must not fall below the length of the confirmation word, or it could not
        // be typed in full.
        dialog._InputField = body.AddInput("Input", "ID_SAVE_COMPARE_CONFIRM_HINT", limit: 12, width: 400)
            .At(Anchor.Top, 0, -306);
        dialog._InputField._Changed.Add(dialog.OnTextChanged);
        // Submitting from the keyboard calls the same handler as the OK button, whichever of the
        // two OK buttons is showing.
        dialog._InputField._Submitted.Add(_ => dialog.OnBtnYesPressed());

        var buttons = body.AddButtonRow();
        buttons.AddButton("ButtonCancel", Hue.Blue, "ID_SAVE_COMPARE_CANCEL", dialog.OnBtnCancelPressed, 260);
        // Two buttons stand for one: the working one starts hidden and the greyed one, which has
        // no handler, is shown until the dialog swaps them.
        dialog._OkButton = buttons.AddButton("ButtonOk", Hue.Red, "ID_OK", dialog.OnBtnYesPressed, 260).Object.Hidden();
        dialog._OkGrayedButton = buttons.AddButton("ButtonOkGrayed", Hue.Red, "ID_OK", width: 260).Disabled().Object;
    }
}
