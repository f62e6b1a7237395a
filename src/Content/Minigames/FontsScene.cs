/*
 * Lays out the sign painter's screen around a FontsManager, and furnishes the dialog in which a
 * font is chosen. Build creates the manager first; AddSign and AddDesk then store the labels and
 * the input they make in its fields and bind its handlers. List does the same for DialogFonts,
 * with one row as the model for a recycling list.
 */
namespace Kroxy.Content;

/// <summary>The sign painter's meadow: a big sign, a dinosaur that admires it, and a desk at which its words are typed.</summary>
static class FontsScene
{
    /// <summary>
    /// SignY is used by both the sign and the dialog's _Sign, so they move together. Rows are 100
    /// apart but 112 tall, so neighbours overlap by 12.
    /// </summary>
    const float SignY = 390, RowPitch = 100;

    public static void Build(Scene scene)
    {
        scene.Add("Camera").Add(new Camera { FillsWindow = true });
        var screen = scene.AddScreen(Place.Fonts);
        var painter = screen.Add<FontsManager>();
        screen.AddGround("Air", Color.Rgb(0x8fd3ea));
        var meadow = screen.Add("Meadow").At(Anchor.TopLeft, 0, 0);
        PainterMeadow.Build(meadow);
        meadow.Glue("buildings;easel", 570, 930, scale: 1.15f);
        var admirer = meadow.Dino(eDinoID.Dino4, level: 2, 220, 920, scale: -0.8f);
        painter._OnPainted.Add(() => admirer.PlayOnce("happy"));

        AddSign(screen.Add("Sign").Sized(720, 326).At(Anchor.Top, 0, -SignY), painter);
        AddDesk(screen.AddPanel("Desk", "ui;card_wood").Sized(730, 370).Pin(Anchor.Bottom, 0, 10), painter);
        screen.AddHead(Place.Fonts, Hue.Blue);
    }

    public static void List(DialogFonts dialog)
    {
        var body = dialog.AddFrame("ID_FONTS_TITLE", height: 790, dialog.CloseDialog, Hue.Blue);
        body.Parent!.At(Anchor.Bottom, 0, 395);
        // The sign hangs SignY below the top, while this rectangle counts from the bottom, hence
        // the subtraction. At 620 by 240 it is smaller than the sign's 720 by 326.
        dialog._Sign = Rect.Around(new(Screen.Center.X, Screen.Height - SignY), new(620, 240));
        dialog._Empty = body.AddEmptyNote("Empty", "icons;brush", "ID_FONTS_NONE");

        var list = body.AddScrollView("Fonts").Fill(-12, -6, -28, -8);
        var row = list.Items.Add("Font").Sized(Cards.Width() - 16, RowPitch + 12).At(-10, 0);
        // Added before the card, because the card's button binds to this item's handler.
        var item = row.Add<FontItem>();
        var card = row.AddPictureButton("ButtonSelect", "ui;row_light", item.OnButtonSelectPressed).Fill().Inside;
        item._HeaderText = card.AddLabel("Letters", Words.Plain("Aa"), Styles.On(Hue.Blue, 48))
            .Box(left: 30, top: 20, width: 90, height: 68);
        item._DescriptionText = card.AddLabel("Name", Words.None, Styles.Body with { Size = 26 }, TextAlign.Left)
            .Fill(136, 16, 92, 20).Verbatim();
        item._SelectedRoot = card.AddIcon("Chosen", "ui;tick", 60).At(Anchor.Right, -60, 2).Object;
        // The row built above holds only placeholders, "Aa" and an empty name; FillRow is hooked
        // on to give each row its real content.
        dialog._Rows = list.Recycles(row, RowPitch);
        dialog._Rows._Fill.Add(dialog.FillRow);
    }

    static void AddSign(SceneObject sign, FontsManager painter)
    {
        sign.AddMarquee("Board", bulbs: 11).Scaled(1.76f);
        painter._RichText = sign.AddParagraph("Sample", Words.None, Styles.On(Hue.Blue, 88)).Fill(96, 82, 96, 92).Verbatim();
        sign.AddTapArea("ButtonText", painter.ObButtonTextPressed);
    }

    static void AddDesk(SceneObject desk, FontsManager painter)
    {
        painter._Text = desk.AddInput("Words", "ID_FONTS_HINT", limit: 24, width: 640).At(Anchor.Top, 0, -88);
        // Typing and finishing go to different handlers. Both are attached after _Text is set, so
        // neither can run while that field is still empty.
        painter._Text._Changed.Add(painter.EvTextChanged);
        painter._Text._Ended.Add(painter.EvEnterTextCompleted);
        painter._SelectedFontName = desk.AddLabel("FontName", Words.None, Styles.Note with { Size = 28 })
            .Across(142, 50, margin: 50).Verbatim();
        desk.AddButton("ButtonFonts", Hue.Blue, "ID_FONTS_TITLE", painter.OnButtonShowSystemFonts, width: 440)
            .WithIcon("icons;brush").At(Anchor.Bottom, 0, 104);
    }
}
