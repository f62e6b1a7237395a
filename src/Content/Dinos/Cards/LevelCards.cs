namespace Kroxy.Content;

/// <summary>The small cards for the levels of a species.</summary>
public static class LevelCards
{
    public const float Width = 202, Height = 244;

    /// <summary>Somebody of this level lives in the cage.</summary>
    public static readonly Template<DinoBestiaryCard> Present = new("Card", root =>
        Build(root, "ui;slot_filled", Hue.Blue, Styles.Body));

    /// <summary>Discovered, but not in the cage: a faded memory.</summary>
    public static readonly Template<DinoBestiaryCard> Absent = new("AbsentCard", root =>
        Build(root, "ui;row_light", Hue.Grey, Styles.Note)._ItemImage.Object.Add(new Group { Grey = 0.75f }));

    public static readonly Template<DinoBestiaryCard> Locked = new("LockedCard", root =>
    {
        var card = Build(root, "ui;row_dark", Hue.Grey, Styles.Note, opens: false);
        card._ItemImage._Silhouette = true;
        var inside = card._ItemImage.Object.Parent!;
        card._HiddenImage = inside.AddIcon("Secret", "icons;question", 104).At(0, 14);
        inside.AddIcon("Lock", "ui;lock", 50).At(Anchor.TopRight, -36, -38);
    });

    static DinoBestiaryCard Build(SceneObject root, Sprite sheet, Hue rosette, TextStyle caption, bool opens = true)
    {
        var card = root.Sized(Width, Height).Add<DinoBestiaryCard>();
        var inside = opens ? root.AddPictureButton("Button", sheet, card.onPointerClick).Fill().Inside : Closed(root, sheet);
        card._ItemImage = inside.AddPortrait("Portrait", magnification: 160).Fill(11, 34, 11, 66);
        card._LevelName = inside.AddLabel("LevelName", Words.None, caption with { Size = 23 }).Across(Height - 60, 34, 24);

        var badge = inside.AddIcon("Level", Palette.Picture("round", rosette), 58).At(Anchor.TopLeft, 28, -28).Object;
        card._LevelNumber = badge.AddLabel("Number", Words.None, Styles.On(rosette, 27)).Fill(0, 0, 0, 8);
        return card;
    }

    /// <summary>A card that only answers a tap with a polite no.</summary>
    static SceneObject Closed(SceneObject root, Sprite sheet)
    {
        root.AddTapArea("Button", KroxySfxManager.PlayButtonDisabledPressed);
        return root.AddPicture("Face", sheet).Fill().Object;
    }
}
