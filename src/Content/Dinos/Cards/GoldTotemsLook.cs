/*
 * Lays out the dialog about a cage's golden totems and stores its changeable texts and totems in
 * the dialog. Shrine fills the framed view at the top; below it, Gifts builds a table row by row
 * through Row and Amount, one number for this cage and one for the park. The same column constants
 * place the headings, the amounts and the total, which keeps them in line.
 */
namespace Kroxy.Content;

/// <summary>The totems in a wheel of light, over a table of their gifts: to this cage, and to the whole park.</summary>
static class GoldTotemsLook
{
    /// <summary>
    /// Column centres, measured from the middle of a row. They lie 172 apart, so columns of 164
    /// leave a gap of 8.
    /// </summary>
    const float OwnColumn = 32, ParkColumn = 204, ColumnWidth = 164;

    public static void Build(DialogGoldTotems dialog)
    {
        var body = dialog.AddFrame("ID_TOTEMS_TITLE", height: 1140, dialog.Close, Hue.Purple);
        dialog._Gameplay = Shared.Gameplay;
        // Arguments are evaluated from left to right, so view is already set by the framed view
        // when it is passed on as the last one.
        Shrine(dialog, body.AddFramedView("Shrine", Palette.Deep(Hue.Purple), out var view).Across(0, 310, -12), view);

        var table = body.AddColumn("Gifts", spacing: -12).Pin(Anchor.Bottom, 0, 100);
        var head = table.Add("Head").Sized(610, 64);
        head.AddParagraph("Own", "ID_TOTEMS_THIS_CAGE", Styles.Note).At(OwnColumn, 0).Sized(ColumnWidth, 48);
        head.AddParagraph("Park", "ID_TOTEMS_ALL_DINOS", Styles.Note).At(ParkColumn, 0).Sized(ColumnWidth, 48);

        (dialog._LifeBonus, dialog._LifeBonusAllDinos) = Gifts(table, "Health", "icons;health", "ID_STAT_HEALTH");
        (dialog._AttackBonus, dialog._AttackBonusAllDinos) = Gifts(table, "Power", "icons;power", "ID_STAT_POWER");
        (dialog._SpeedBonus, dialog._SpeedBonusAllDinos) = Gifts(table, "Speed", "icons;speed", "ID_STAT_SPEED");
        (dialog._ShieldBonus, dialog._ShieldBonusAllDinos) = Gifts(table, "Defence", "icons;defence", "ID_STAT_DEFENCE");
        // Likes have a number for this cage alone, so the row is built without Gifts and its park
        // column stays empty.
        dialog._LikesBonus = Amount(Row(table, "Likes", "icons;heart", "ID_STAT_LIKES"), "Own", OwnColumn);

        var total = body.Add("Total").Pin(Anchor.Bottom, 0, 50).Sized(Dialogs.BodyWidth, 56);
        total.AddLabel("Caption", "ID_TOTEMS_IN_PARK", Styles.Note, TextAlign.Right).Fill(20, 0, 176, 0);
        total.AddPlate("Plate", "icons;totem", out dialog._NumTotalTotems, width: 150).At(ParkColumn + 4, -4);
        body.AddParagraph("Hint", "ID_START_HINT_11", Styles.Note).Pin(Anchor.Bottom).Sized(Dialogs.BodyWidth, 48);
    }

    static void Shrine(DialogGoldTotems dialog, SceneObject shrine, SceneObject view)
    {
        view.AddRays(size: 760, period: 60, Palette.Gold.WithAlpha(0.75f));
        view.AddIcon("Glow", "effects;glow", 440).Tinted(Palette.Gold.WithAlpha(0.6f)).Object.Add<Pulse>();
        view.AddTotemStand("Stand", Color.White, out dialog._Totems).At(0, -70).Scaled(0.95f);
        // Periods of 2.4, 2.9 and 3.4 seconds keep the totems from swaying in step.
        foreach (var (place, totem) in dialog._Totems.Index()) totem.Add(new Sway { Degrees = 2, Period = 2.4f + place * 0.5f });
        // The ribbon hangs on the frame and not in the view, where the mask would cut it off.
        dialog._DinoName = shrine.AddRibbon("Species", Words.None, Hue.Purple, width: 480).At(Anchor.Bottom, 0, 4)
            .Find("Label")!.Get<Text>()!;
    }

    static (Text Own, Text Park) Gifts(SceneObject table, string name, Sprite icon, Words caption)
    {
        var row = Row(table, name, icon, caption);
        return (Amount(row, "Own", OwnColumn), Amount(row, "Park", ParkColumn));
    }

    static SceneObject Row(SceneObject table, string name, Sprite icon, Words caption)
    {
        // The count is taken before the row joins the table. The head is already in it, so Health
        // sees 1 and is light, Power sees 2 and is dark, and so on in turn.
        var row = table.AddListRow(name, dark: table.Children.Count % 2 == 0, height: 104);
        row.AddIcon("Icon", icon, 64).At(Anchor.Left, 60, 0);
        row.AddLabel("Caption", caption, Styles.Body with { Size = 28 }, TextAlign.Left).At(Anchor.Left, 184, 2).Sized(168, 50);
        return row;
    }

    static Text Amount(SceneObject row, string name, float x) =>
        row.AddLabel(name, Words.None, Styles.Heading).At(x, 2).Sized(ColumnWidth - 24, 50).Tinted(Palette.Good);
}
