namespace Kroxy.Content;

/// <summary>The buttons that float beside the sticker being edited, and the hints that go with them.</summary>
static class PhotoTools
{
    const float Scale = 0.74f, HintHeight = 92;

    public static PhotoBoothMenu_MenuSettings Build(SceneObject screen)
    {
        var (wheel, typing) = (AddHint(screen, "WheelHint", "booth;mouse", "ID_PHOTO_HINT_WHEEL"),
            AddHint(screen, "TypingHint", "icons;pencil", "ID_PHOTO_HINT_TYPING"));
        var room = PhotoScene.Picture.Grown(-2);
        var tools = screen.Add("Tools").Add(new PhotoBoothMenu_MenuSettings
        {
            _WheelHint = wheel, _TypingHint = typing, _Gap = 6,
            _Room = Rect.Between(room.Min + new Vector2(0, HintHeight), room.Max),
        });
        var row = tools.Object.AddRow("Row", spacing: -8);
        row.Add<HitArea>();
        (tools._Row, tools._Fader) = (row.Get<Layout>()!, row.AddInOut(0.18f).Fades().Pops(row).StartsOut());

        Add("Delete", "ID_PHOTO_ERASE", Hue.Red, "bin", tools.EvButtonDeletePressed);
        tools._ButtonDecScale = Add("Smaller", "ID_PHOTO_SMALLER", Hue.Blue, "minus", tools.EvButtonDecScale);
        tools._ButtonIncScale = Add("Larger", "ID_PHOTO_LARGER", Hue.Blue, "plus", tools.EvButtonIncScale);
        tools._ButtonFlipVertical = Add("Mirror", "ID_PHOTO_MIRROR", Hue.Orange, "mirror", tools.EvButtonFlipVertical).Object.Parent!;
        tools._ButtonFlipHorizontal =
            Add("UpsideDown", "ID_PHOTO_UPSIDE_DOWN", Hue.Orange, "upside_down", tools.EvButtonFlipHorizontal).Object.Parent!;
        tools._ButtonDecSortOrder = Add("Backward", "ID_PHOTO_BACKWARD", Hue.Blue, "backward", tools.EvButtonDecSortingOrder);
        tools._ButtonIncSortOrder = Add("Forward", "ID_PHOTO_FORWARD", Hue.Blue, "forward", tools.EvButtonIncSortingOrder);
        tools._OptionText = Add("Write", "ID_PHOTO_WRITE", Hue.Yellow, "pencil", tools.EvButtonTextPressed).Object.Parent!;
        Add("Done", "ID_OK", Hue.Green, "tick", tools.EvButtonClosePressed);
        return tools;

        Button Add(string name, string says, Hue hue, string sign, Action pressed) => row.Add("Place").Sized(112 * Scale, 120 * Scale)
            .AddRoundButton($"Button{name}", hue, $"ui;sign_{sign}", pressed).Says(says).Scaled(Scale);
    }

    static ObjectInOutGroup AddHint(SceneObject screen, string name, Sprite icon, Words words)
    {
        var hint = screen.AddPicture(name, "ui;tooltip").Sized(600, HintHeight + 30)
            .At(Anchor.Bottom, 0, PhotoScene.Picture.Bottom + HintHeight / 2 - 24).Object;
        hint.AddIcon("Icon", icon, 60).At(Anchor.Left, 60, 16);
        hint.AddParagraph("Words", words, Styles.Light with { Size = 23, LineHeight = 1.15f }).Fill(96, 14, 30, 44);
        return hint.AddInOut(0.2f).Slides(hint, 0, -HintHeight).StartsOut();
    }
}
