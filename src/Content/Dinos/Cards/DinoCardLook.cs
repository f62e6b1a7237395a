/*
 * Lays out a dinosaur's card and stores in the dialog the pieces it will fill. Picture builds the
 * upper half, a habitat with the portrait inside and the ribbon across its lower edge; Build then
 * adds a grid of six values. Unknown marks lie over what they stand for, and nothing is hidden
 * here, so the dialog has to choose what shows.
 */
namespace Kroxy.Content;

/// <summary>The dinosaur's card: the animal at home, its level on a ribbon, and its battle values below.</summary>
static class DinoCardLook
{
    public static void Build(DialogDinoCard dialog)
    {
        var body = dialog.AddFrame(Words.None, height: 1090, dialog.Close, Hue.Blue);
        (dialog._Gameplay, dialog._Header, dialog._LIDLevel) = (Shared.Gameplay, dialog.Title, "ID_DINO_CARD_LEVEL");
        Picture(dialog, body);

        // Two cards of 306 with a spacing of -6 make 606, the width of the habitat above.
        var values = body.AddGrid("Values", columns: 2, spacing: -6).Pin(Anchor.Bottom, 0, 4);
        dialog._HP = values.AddStat("Health", "icons;health", "ID_STAT_HEALTH");
        dialog._Power = values.AddStat("Power", "icons;power", "ID_STAT_POWER");
        dialog._Speed = values.AddStat("Speed", "icons;speed", "ID_STAT_SPEED");
        dialog._Defense = values.AddStat("Defence", "icons;defence", "ID_STAT_DEFENCE");

        // Index 0 holds the picture for one attack, so a count is one more than its index.
        dialog._NumAttacksSprite = ["ui;attacks_1", "ui;attacks_2", "ui;attacks_3"];
        var attacks = values.AddStatCard("Attacks", "ID_STAT_ATTACKS");
        dialog._NumAttacksImage = attacks.AddPicture("Value", dialog._NumAttacksSprite[0]).At(0, -18);
        dialog._AttacksUnknown = attacks.AddIcon("Unknown", "icons;question", 52).At(0, -18).Object;
        values.AddStatCard("Totems", "ID_STAT_TOTEMS")
            .AddTotemStand("Stand", Color.Rgb(0xb9b4cf), out dialog._Totems).At(0, -41).Scaled(0.3f);
    }

    static void Picture(DialogDinoCard dialog, SceneObject body)
    {
        dialog._Habitat = body.AddHabitat("Habitat", horizon: 190, zoom: 0.9f).Sized(606, 490).Pin(Anchor.Top, 0, 0);
        // The Habitat component sits on the wooden frame; the portrait belongs in the frame's
        // child "View", whose mask cuts it off. Renaming that child in AddFramedView makes this
        // lookup fail.
        var view = dialog._Habitat.Object.Find("View")!;
        dialog._DinoIcon = view.AddPortrait("Portrait", youngest: 0.62f).Fill(34, 30, 34, 72);
        dialog._DinoIcon._Pastimes = ["happy", "roar"];
        dialog._LooksUnknown = view.AddIcon("Unknown", "icons;question", 260).Object;

        var ribbon = body.AddRibbon("Level", Words.None, Hue.Red, width: 500).At(Anchor.Top, 0, -478);
        var words = ribbon.Find("Label")!;
        // Number and name share the ribbon's label area: the number keeps 210 free on the right,
        // the name 176 on the left.
        dialog._Level = words.AddLabel("Number", Words.None, Styles.On(Hue.Red, 30)).Fill(0, 0, 210, 0);
        dialog._LevelName = words.AddLabel("Name", Words.None, Styles.On(Hue.Red, 30)).Fill(176, 0, 4, 0).Tinted(Palette.Gold);
    }
}
