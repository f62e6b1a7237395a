/*
 * Builds the sample dialog with a message, three crate rows and two buttons. Gallery registers it
 * under Name, and the last button of the buttons page opens it. The close button, LATER and OPEN
 * ALL all just hide it, and the prices on the rows have no action.
 */
namespace Kroxy.Content;

/// <summary>A dialog with a little of everything, to copy from.</summary>
static class GalleryDialog
{
    public const string Name = "DialogGallery";

    public static void Build(TDialog dialog)
    {
        var body = dialog.AddFrame(Words.Plain("DAILY FINDS"), height: 900, close: dialog.HideDialog);
        body.AddParagraph("Message", Words.Plain("The diggers found three crates.\nWhich one shall we open first?"))
            .Across(20, 104, 30);

        var crates = body.AddColumn("Crates", spacing: 2).Pin(Anchor.Top, 0, -138);
        AddCrate(crates, "Leaf crate", "icons;daily_1", Hue.Green, 0.38f, "icons;coin", 250)
            .AddAlert().At(Anchor.TopLeft, 26, -30);
        AddCrate(crates, "Star crate", "icons;daily_2", Hue.Blue, 0.65f, "icons;coin", 900);
        AddCrate(crates, "Nest basket", "icons;egg_basket", Hue.Purple, 0.92f, "icons;gem", 15);

        var buttons = body.AddButtonRow();
        buttons.AddButton("ButtonLater", Hue.Blue, Words.Plain("LATER"), dialog.HideDialog);
        buttons.AddButton("ButtonOpen", Hue.Green, Words.Plain("OPEN ALL"), dialog.HideDialog, width: 304);
    }

    /// <summary>
    /// Returns the row so that the caller can add to it, as the first crate does with its alert.
    /// </summary>
    static SceneObject AddCrate(SceneObject list, string name, Sprite icon, Hue hue, float filled, Sprite currency, int price)
    {
        // The children are counted before the new row joins them, so the counts 0, 1 and 2 make
        // the rows light, dark and light.
        var row = list.AddListRow(name, dark: list.Children.Count % 2 == 1);
        row.AddSlot("Slot", icon).At(Anchor.Left, 68, 0);
        row.AddLabel("Name", Words.Plain(name), align: TextAlign.Left).Box(135, 26, 240, 46);
        row.AddThinBar("Bar", hue, out var fill).Box(123, 68, 222, 52);
        row.AddPriceButton("ButtonBuy", currency).At(Anchor.Right, -125, 0).Label.Set(price);
        fill.Fill = filled;
        return row;
    }
}
