namespace Kroxy.Content;

/// <summary>The small cards for the levels of a species: in a cage's dialog, and a little wider in the bestiary.</summary>
public static class LevelCards
{
    static readonly Vector2 InDialog = new(Cards.Width(across: 3), 196), InBestiary = new(234, 196);

    /// <summary>Somebody of this level lives in the cage.</summary>
    public static readonly Template<DinoBestiaryCard> Present = new("Card", root => Open(root, InDialog, share: 0.9f));

    /// <summary>Discovered, but not in the cage: a faded memory.</summary>
    public static readonly Template<DinoBestiaryCard> Absent = new("AbsentCard", root =>
        Open(root, InDialog, share: 0.9f).Add(new Group { Grey = 0.85f, Alpha = 0.7f }));

    public static readonly Template<DinoBestiaryCard> Locked = new("LockedCard", root => Closed(root, InDialog, share: 0.9f));

    public static readonly Template<DinoBestiaryCard> Discovered = new("Card", root => Open(root, InBestiary, share: 1.2f));
    public static readonly Template<DinoBestiaryCard> Undiscovered = new("LockedCard", root =>
        Closed(root, InBestiary, share: 1.2f));

    static SceneObject Open(SceneObject root, Vector2 size, float share)
    {
        var card = root.Sized(size.X, size.Y).Add<DinoBestiaryCard>();
        var inside = root.AddPictureButton("Button", "ui;row_light", card.onPointerClick).Fill().Inside;
        card._Habitat = inside.AddScenery("View").Fill(17).AddLandscape(horizon: 72, zoom: 0.32f, walled: false);
        Furnish(card, inside, Hue.Blue, share);
        return root;
    }

    static void Closed(SceneObject root, Vector2 size, float share)
    {
        var card = root.Sized(size.X, size.Y).Add<DinoBestiaryCard>();
        var inside = root.AddPictureButton("Button", "ui;row_dark", card.onPointerClick).Fill().Inside;
        Furnish(card, inside, Hue.Grey, share);
        card._ItemImage._Silhouette = true;
        card._HiddenImage = inside.AddIcon("Secret", "icons;question", 104);
        inside.AddIcon("Lock", "ui;lock", 46).At(Anchor.BottomRight, -40, 42);
    }

    /// <summary>The figures will be shown at a share of their room: so that is made as much smaller or larger.</summary>
    static void Furnish(DinoBestiaryCard card, SceneObject inside, Hue disc, float share)
    {
        var room = (card.Transform.Size - new Vector2(34, 50)) / share;
        card._ItemImage = inside.AddPortrait("Portrait", youngest: 0.78f).Sized(room.X, room.Y).Pin(Anchor.Bottom, 0, 28);
        var badge = inside.AddIcon("Level", Palette.Picture("round", disc), 54).At(Anchor.TopLeft, 30, -30).Object;
        card._LevelNumber = badge.AddLabel("Number", Words.None, Styles.On(disc, 26)).Fill(0, 0, 0, 8);
    }
}
