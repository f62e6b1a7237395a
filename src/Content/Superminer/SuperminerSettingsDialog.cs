/*
 * Lays out the dialog in which the player chooses how to steer the mines. Register hands Build to
 * Dialogs, and Build fills the frame from the top: a picture, four switches, and a foot shared by
 * the help text and the makers' numbers. The controls are stored in the dialog's fields and call
 * its methods, so this class keeps no state. The heights of the parts depend on each other through
 * RowHeight and PictureRoom.
 */
namespace Kroxy.Content;

/// <summary>A card for each way of steering. At its foot the makers' numbers take the place of the help.</summary>
static class SuperminerSettingsDialog
{
    const float RowHeight = 138, PictureRoom = 250;

    public static void Register() => Dialogs.Register<DialogSuperminerSettings>(Build);

    static void Build(DialogSuperminerSettings dialog)
    {
        var body = dialog.AddFrame("ID_SUPERMINER_CONTROLS", height: 1140, close: dialog.HideDialog, Hue.Blue);
        AddCrossing(body.AddCard("Banner", Cards.Width(), PictureRoom + 6).Pin(Anchor.Top, 0, 6).AddScenery("View"));
        AddSwitch(dialog, body, "Tap", "ID_SUPERMINER_TAP", SuperminerSettings.Tap);
        AddSwitch(dialog, body, "Swipe", "ID_SUPERMINER_SWIPE", SuperminerSettings.Swipes);
        AddSwitch(dialog, body, "PressCell", "ID_SUPERMINER_PRESS_CELL", SuperminerSettings.PressCell);
        // Of the four switches this one gets its own words for on and off, as it chooses a side;
        // the others keep what Switch brings along.
        var side = AddSwitch(dialog, body, "DrillLeft", "ID_SUPERMINER_DRILL_LEFT", SuperminerSettings.DrillLeft);
        (side._LIDOn, side._LIDOff) = ("ID_SUPERMINER_TRUE", "ID_SUPERMINER_FALSE");

        // The foot starts below the picture and exactly four rows: 250 + 4 * 138 + 10 = 812. A
        // fifth switch needs a 5 here, or it would lie under the foot.
        var foot = body.Add("Foot").Fill(12, PictureRoom + 4 * RowHeight + 10, 12, 4);
        dialog._Help = foot.AddParagraph("Help", "ID_SUPERMINER_KEYS", Styles.Prose with { Size = 26 }).Object;
        // Fills the same foot as the help, so only one of the two may be shown at a time. It
        // starts hidden.
        var makers = dialog._MakersRoot = foot.Add("Makers").Fill().Hidden();
        dialog._FuelCost = AddNumber(makers, "FuelCost", y: 38, dialog.OnButtonFuelCostMinus, dialog.OnButtonFuelCostPlus);
        dialog._InitLaser = AddNumber(makers, "InitLaser", y: -38, dialog.OnButtonLaserMinus, dialog.OnButtonLaserPlus);
    }

    /// <summary>The miner in a gallery, between the two ways he could go.</summary>
    static void AddCrossing(SceneObject view)
    {
        const float Cell = 142;
        view.AddPicture("Cave", "mine;earth_background");
        // Only the rows above and below are filled with sand, and the middle one stays open as the
        // gallery. Adding 3 keeps the sum from going below zero, where % would give a negative
        // rest: column -2 in row -1 gives 0 and thus sand 1, column 0 in row 1 gives sand 2.
        for (int column = -2; column <= 2; column++)
            foreach (int row in (int[])[-1, 1])
                view.AddPicture("Sand", $"mine;earth_sand_{(column + row + 3) % 3 + 1}").Sized(Cell)
                    .At(column * Cell, row * Cell);
        view.AddIcon("Coins", "mine;earth_coin", Cell).At(-2 * Cell, 0);
        view.AddIcon("Gems", "mine;earth_gem", Cell).At(2 * Cell, 0);
        view.AddIcon("Miner", "mine;miner_side", Cell + 16);
        foreach (int side in (int[])[-1, 1])
            view.AddPicture("Arrow", side < 0 ? "ui;arrow_left" : "ui;arrow_right").At(side * (Cell - 8), 0)
                .Object.Add(new Bob { Reach = new(6 * side, 0), Period = 1.2f, UnscaledTime = true });
    }

    static DialogSuperminerSettings.Switch AddSwitch(
        DialogSuperminerSettings dialog, SceneObject body, string name, string textId, SuperminerSettings.Setting setting)
    {
        // The place comes from the number of switches added so far: -244 for the first, -382 for
        // the second. So the order of the calls is the order on the card, and the row may join the
        // list only after this.
        var card = body.AddCard(name, Cards.Width(), RowHeight + 6)
            .Pin(Anchor.Top, 0, 6 - PictureRoom - dialog._Switches.Count * RowHeight);
        var row = card.Add(new DialogSuperminerSettings.Switch { _Setting = setting, _LIDLabel = textId });
        row._Label = card.AddLabel("Label", Words.None, Styles.Body, TextAlign.Left)
            .Box(left: 36, top: 20, width: 390, height: 42);
        // The note's text is found by the name of the label's text with _NOTE behind it, so a new
        // switch needs both texts.
        card.AddParagraph("Note", $"{textId}_NOTE", Styles.Note with { Size = 22 }, TextAlign.Left)
            .Box(left: 36, top: 58, width: 400, height: 60);
        row._Toggle = card.AddSwitch("Switch", row.OnChanged).At(Anchor.Right, -96, 4);
        dialog._Switches.Add(row);
        return row;
    }

    /// <summary>
    /// Returns the label between the buttons, which starts empty for the dialog to write the number
    /// into. Rows are 72 high and the two callers set them 76 apart.
    /// </summary>
    static Text AddNumber(SceneObject parent, string name, float y, Action minus, Action plus)
    {
        var row = parent.Add(name).Sized(540, 72).At(0, y);
        row.AddRoundButton("ButtonMinus", Hue.Red, "ui;sign_minus", minus).At(Anchor.Left, 50, 0).Scaled(0.7f);
        row.AddRoundButton("ButtonPlus", Hue.Green, "ui;sign_plus", plus).At(Anchor.Right, -50, 0).Scaled(0.7f);
        return row.AddLabel("Label", Words.None).Fill(100, 0, 100, 0);
    }
}
