using TextData = Kroxy.PhotoBooth.PhotoBoothItem_Text.TextData;

namespace Kroxy.Content;

/// <summary>The six kinds of sticker. Stored pictures know them by their names: never change one.</summary>
static class PhotoStickers
{
    const float LetterScale = 0.5f;

    public static readonly Template<PhotoBoothItem_Picture> Action = new("Action", top => Picture(top)),
        Trash = new("Trash", top => Picture(top)),
        Decoration = new("Decoration", top => Picture(top)._MinMaxSize = new(2.6f, 5.6f)),
        Vip = new("Vip", top => Picture(top)._OffersFlips = false);

    public static readonly Template<PhotoBoothItem_Dino> Dino = new("Dino", top =>
    {
        var sticker = new PhotoBoothItem_Dino { _Greeting = "happy" };
        sticker._Dino = Body(top, sticker).AddDinoSticker("Figure");
    });

    public static readonly Template<PhotoBoothItem_Text> Text = new("Text", Bubble);

    /// <summary>Stored pictures know a bubble by its place here: add new ones at the end.</summary>
    public static (TextData Bubble, Sprite Miniature)[] Bubbles => field ??=
    [
        .. ((TextData[])
        [
            Talk, Shout, Think, Heart, new("booth;bubble_caption", Margin: new(84, 66), Lift: 5),
            new("booth;bubble_cloud", Margin: new(130, 130), Lift: 0),
            Shout with { Icon = "icons;heart" }, Think with { Icon = "icons;burger" }, Talk with { Icon = "emoticons;laugh_1" },
            Heart with { Icon = "emoticons;love_1" },
        ]).Select(bubble => (bubble, Miniature(bubble))),
    ];

    static TextData Talk => new("booth;bubble_talk", Margin: new(100, 130), Lift: 25);
    static TextData Think => new("booth;bubble_think", Margin: new(120, 150), Lift: 23);
    static TextData Shout => new("booth;bubble_shout", Margin: new(160, 170), Lift: 20);
    static TextData Heart => new("booth;bubble_heart", Margin: new(130, 140), Lift: 23);

    /// <summary>Gives a sticker what all have, and returns the parent for what is seen of it.</summary>
    static SceneObject Body(SceneObject top, PhotoBoothItem sticker)
    {
        top.Add<SortingGroup>();
        sticker._Lag = top.Add("Lag").Add<StickerLag>();
        var root = sticker._Lag.Object.Add("Item");
        (sticker._ItemRoot, sticker._Blinking) = (root.AddInOut(0.3f).Grows(root), root.Add<Group>());
        (sticker._BlinkColor, sticker._MinScale) = (Color.White.WithAlpha(0.78f), 0.3f);
        top.Add(sticker);
        return root;
    }

    static PhotoBoothItem_Picture Picture(SceneObject top)
    {
        var sticker = new PhotoBoothItem_Picture();
        var mirrored = Body(top, sticker).Add("Mirrored");
        sticker._Shadow = mirrored.Add("Shadow").Hidden();
        sticker._Shadow.Add(new SpriteRenderer { Sprite = "effects;shadow", PixelsPerUnit = 122 });
        sticker._Sprite = mirrored.Add("Picture").Add(new SpriteRenderer { Centered = true });
        sticker._ItemCollider = sticker._Sprite.Object.Add<SpriteCollider>();
        return sticker;
    }

    static void Bubble(SceneObject top)
    {
        var sticker = new PhotoBoothItem_Text { _LIDInvitation = "ID_PHOTO_BUBBLE", _MaxTimForDoubleClick = 0.4f };
        var pixels = Body(top, sticker).Add("Pixels").Scaled(0.01f);
        var paper = pixels.Add("Bubble");
        sticker._Background = paper.Add<Image>();
        (sticker._Box, sticker._Outline) = (paper.Add<BoxCollider>(), paper.Add<SpriteCollider>());
        sticker._Icon = pixels.AddIcon("Icon", null, 116);

        // Written large and shown small, so that the letters stay sharp in an enlarged bubble.
        var words = pixels.Add("Words").Sized(720, 0).Scaled(LetterScale);
        var label = words.Add(new Text { Style = Styles.Heading with { Size = 72, LineHeight = 1.15f }, Wrap = true }).Verbatim();
        var caret = words.Add("Caret").Sized(4, 80).Add(new Image { Color = Palette.Link, Enabled = false });
        sticker._Text = words.Add(new InputField { Label = label, Caret = caret, CharacterLimit = 80 });
        sticker._Text._Changed.Add(_ => sticker.AutosizeBackground());
    }

    static Sprite Miniature(TextData bubble)
    {
        var (paper, icon) = (bubble.Background, bubble.Icon ?? "icons;pencil");
        var middle = paper.Bounds.Center + new Vector2(0, bubble.Lift);
        var place = Matrix3x2.CreateTranslation(-icon.Bounds.Center) * Matrix3x2.CreateScale(0.85f)
            * Matrix3x2.CreateTranslation(middle);
        return Sprite.Compose($"{paper} with {icon}", paper.Bounds, (paper, Matrix3x2.Identity), (icon, place));
    }
}
