namespace Kroxy.Content;

/// <summary>A comic without words, pasted together from the booth's own things: an egg hatches and sees the world.</summary>
static class PhotoComic
{
    const float PageScale = 0.98f;

    /// <summary>The windows of each page, from its upper left corner, y down.</summary>
    static readonly Rect[][] Windows =
    [
        [new(44, 44, 662, 486), new(44, 566, 662, 490)],
        [new(44, 44, 662, 420), new(44, 500, 313, 556), new(393, 500, 313, 556)],
        [new(44, 44, 342, 476), new(390, 44, 316, 476), new(44, 556, 316, 500), new(364, 556, 342, 500)],
    ];

    /// <summary>A cut-out, with its middle so far from the middle of the window's foot; a negative scale mirrors.</summary>
    readonly record struct Cut(Sprite Picture, float X, float Y, float Scale);

    static (string Background, Cut[] Cuts)[][] Story =>
    [
        [
            ("jungle", [new("dinos;dino1_4", 130, 160, 1.05f), new("eggs;plain_nest", -170, 120, 0.8f),
                new("booth;sticker_puzzled", 0, 350, 0.8f)]),
            ("jungle", [new("booth;sticker_boom", -170, 200, 1.9f), new("dinos;dino2_1", -170, 160, -1.3f),
                new("dinos;dino1_4", 170, 190, 1.05f), new("booth;sticker_sweat", 90, 380, -0.7f)]),
        ],
        [
            ("beach", [new("dinos;dino2_2", -110, 140, -1.1f), new("dinos;dino1_4", 150, 140, 0.9f),
                new("booth;sticker_hearts", 10, 310, 0.75f)]),
            ("snow", [new("buildings;snowman", -80, 170, 0.9f), new("dinos;dino2_3", 50, 130, 0.85f)]),
            ("halloween", [new("booth;sticker_ghost", -60, 340, 0.9f), new("dinos;dino2_3", 30, 140, -0.85f),
                new("booth;sticker_sweat", 90, 300, 0.5f)]),
        ],
        [
            ("stage", [new("dinos;dino2_4", 0, 160, 0.85f), new("booth;sticker_notes", -90, 360, 0.65f)]),
            ("space", [new("dinos;dino2_5", 0, 220, -0.72f), new("booth;sticker_sparkle", -80, 390, 0.5f)]),
            ("birthday", [new("dinos;dino2_6", -10, 170, -0.6f), new("booth;sticker_hearts", 40, 340, 0.5f)]),
            ("castle", [new("booth;sticker_rainbow", 0, 390, 1.1f), new("dinos;dino2_6", 40, 150, 0.55f),
                new("eggs;plain_nest", -100, 80, 0.5f)]),
        ],
    ];

    static ComicBookPageDataSO[] Pages => field ??= [.. Story.Select((page, number) => new ComicBookPageDataSO
    {
        _Spites = [.. page.Zip(Windows[number], (panel, window) => Paste(panel.Background, panel.Cuts, window.Size))],
    })];

    public static PhotoBoothComicBook Build(SceneObject screen)
    {
        var comic = screen.Add(new PhotoBoothComicBook { _Pages = Pages });
        var book = screen.Add("Comic").Fill();
        book.AddGround("Table", Palette.Drawer.WithAlpha(0.96f));
        comic._ComicBookRoot = book.AddInOut().Fades().StartsOut();
        book.AddRibbon("Title", "ID_PHOTO_COMIC", Hue.Purple).At(Anchor.Top, 0, -66);
        book.AddCloseButton(comic.EvButtonComicBookClosePressed).At(Anchor.TopRight, -66, -65);

        var page = book.Add("Page").Sized(750, 1100).Scaled(PageScale).At(0, -2);
        comic._PageTurn = page.AddInOut(0.3f).Fades().Slides(page, 90, 0);
        comic._Page = page.Add(new ComicBookPage { _PageLayouts = [.. Windows.Select((_, index) => AddLayout(page, index))] });

        var foot = book.Add("Foot").Sized(380, 120).Pin(Anchor.Bottom, 0, 2);
        comic._ButtonPrevious = foot.AddPictureButton("ButtonPrevious", "ui;arrow_left", comic.EvButtonPreviousPressed)
            .Pin(Anchor.Left);
        comic._ButtonNext = foot.AddPictureButton("ButtonNext", "ui;arrow_right", comic.EvButtonNextPressed)
            .Pin(Anchor.Right).OnEnter();
        comic._PageNumber = foot.AddLabel("Number", Words.None, Styles.Outlined with { Size = 36 });
        return comic;
    }

    static ComicBookPage.PageLayout AddLayout(SceneObject page, int index)
    {
        var layout = page.Add($"Layout{index}").Fill().Hidden();
        Image[] images = [.. Windows[index].Select(window =>
            layout.AddIcon("Window", null, 0).Box(window.Min.X, window.Min.Y, window.Width, window.Height))];
        layout.AddPicture("Paper", $"booth;comic_{index + 1}");
        return new(layout, images);
    }

    static Sprite Paste(string background, Cut[] cuts, Vector2 window)
    {
        Sprite scenery = $"booth;bg_{background}";
        float cover = MathF.Max(window.X / scenery.Size.X, window.Y / scenery.Size.Y);
        Cut[] layers = [new(scenery, 0, scenery.Size.Y * cover / 2, cover), .. cuts];
        return Sprite.Compose($"comic {background}", new(new(-window.X / 2, 0), window), [.. layers.Select(cut => (cut.Picture,
            Matrix3x2.CreateTranslation(-cut.Picture.Bounds.Center) * Matrix3x2.CreateScale(cut.Scale, MathF.Abs(cut.Scale))
            * Matrix3x2.CreateTranslation(cut.X, cut.Y)))]);
    }
}
