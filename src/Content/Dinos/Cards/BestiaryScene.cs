namespace Kroxy.Content;

/// <summary>The bestiary: a board for each species before the jungle, and one for the totems at the very end.</summary>
static class BestiaryScene
{
    const float Width = 724, CategoryHeight = 468, PerkWidth = Width - 52, PerkHeight = 176;
    const int TotemsInARow = 13;

    static readonly Template<DinoBestiaryCategory> Category = new("Category", root =>
    {
        root.Sized(Width, CategoryHeight).Pin(Anchor.Top);
        var cards = Board(root).AddGrid("Cards", columns: 3, spacing: Cards.Spacing - 4).At(0, -12);
        var unknown = Heading(root, "Unknown", Words.Plain("? ? ?")).Add(new Group { Grey = 1 }).Object;
        unknown.Find("Label")!.Get<Text>()!.Style = Styles.On(Hue.Grey, 30);
        var name = Heading(root, "Name", "ID_SCREEN_DINOBESTIARY").Hidden();
        root.Add(new DinoBestiaryCategory
        {
            _CardUnlockedTemplate = LevelCards.Discovered,
            _CardLockedTemplate = LevelCards.Undiscovered,
            _CardRoot = cards.Transform,
            _DinoNameRoot = name,
            _DinoNameText = name.Find("Label")!.Get<LocalizationText>()!,
        });
    });

    public static void Build(Scene scene)
    {
        scene.Add("Camera").Add(new Camera { FillsWindow = true });
        var screen = scene.AddScreen(Place.DinoBestiary);
        screen.AddGround("Leaves", Color.Rgb(0x7cc8a0));
        screen.Add("Jungle").Fill().Add(new Panorama { Sprite = "rooms;bestiary" });
        var list = screen.AddScrollList("List").Fill(0, 226, 0, 0);
        screen.Add(new WheelReach { View = list });
        screen.AddPicture("Beam", "rooms;bestiary_beam").At(Anchor.Top, 0, -223);
        var page = screen.Add(new KroxyDinoBestiaryPage
        {
            _Gameplay = Shared.Gameplay,
            _DinoCategoryTemplate = Category,
            _DinosCategoryRoot = list.Items.Add("Species").Sized(Width, 0).Transform,
            _Scroll = list,
            _ScrollToTotemsTime = 1.8f,
        });
        page._TotemsRoot = Totems(page, list.Items.Add("Totems"));
        screen.AddPageHead(Screens.TitleOf(Place.DinoBestiary), Hue.Green, page.onBackButton);
    }

    static SceneObject Board(SceneObject root) => root.AddPicture("Board", "ui;card_wood").Fill(0, 26, 0, -6).Object;

    static SceneObject Heading(SceneObject root, string name, Words words) =>
        root.AddSection(name, words, width: 470).At(Anchor.Top, 0, -42);

    static SceneObject Totems(KroxyDinoBestiaryPage page, SceneObject root)
    {
        var perks = Shared.Perks._Totems;
        var board = Board(root.Sized(Width, 200 + perks.Length * (PerkHeight + Cards.Spacing)));
        Heading(root, "Heading", "ID_STAT_TOTEMS");

        var sums = board.AddRow("Sums", spacing: 22).At(Anchor.Top, 0, -92);
        sums.AddAmount("Total", "icons;totem", out page._TotalNumTotems, size: 44);
        page._TotalTotemsStats = [Bonus("health"), Bonus("power"), Bonus("defence"), Bonus("speed")];

        var column = board.AddColumn("Perks", Cards.Spacing).Pin(Anchor.Bottom, 0, 28);
        foreach (var perk in perks) Perk(column, perk);
        return root;

        Text Bonus(string value)
        {
            sums.AddAmount(value, $"icons;{value}", out var number, size: 30);
            number.Style = Styles.Gain;
            return number;
        }
    }

    static void Perk(SceneObject column, TotemPerk perk)
    {
        var root = column.Add(perk.AssetName).Sized(PerkWidth, PerkHeight);
        var slot = root.Add(new DinoBestiaryPage_TotemSlot { _Perk = perk });
        var card = root.AddPictureButton("Button", "ui;row_light", slot.OnClick).Fill().Inside;
        var emblem = card.AddSlot("Emblem", perk.Icon, size: 136).At(Anchor.Left, 88, 0);
        slot._Icon = emblem.Find("Icon")!.Get<Image>()!;
        slot._ActiveMark = emblem.AddIcon("Tick", "ui;tick", 56).At(Anchor.BottomRight, -20, 24).Object;
        slot._LockedMark = emblem.AddIcon("Lock", "ui;lock", 50).At(Anchor.BottomRight, -20, 24).Object;

        card.AddLabel("Name", NameOf(perk), Styles.Body, TextAlign.Left).Box(164, 20, 232, 44);
        slot._Description = card.AddLabel("Gain", Words.None, Styles.Gain with { Size = 30 }).Box(396, 20, 96, 44);
        card.AddThinBar("Progress", Hue.Yellow, out slot._ProgressBar, width: 170).At(Anchor.TopRight, -100, -44);

        int count = perk._NumTotemsToActivate;
        float size = count > TotemsInARow ? 38 : MathF.Min(72, 484f / count);
        var row = card.AddGrid("Totems", TotemsInARow, spacing: -1).Pin(Anchor.Left, 160, -22);
        slot._Totems = [.. Enumerable.Range(0, count).Select(_ => Totem(row.Add("Place").Sized(size)))];
    }

    static Image Totem(SceneObject place)
    {
        place.AddIcon("Shadow", "icons;totem", 0).Fill().Object.Add(new Group { Silhouette = true, Tint = Color.Rgb(0xc3c1cc) });
        return place.AddIcon("Totem", "icons;totem", 0).Fill();
    }

    static Words NameOf(TotemPerk perk) => perk.AssetName switch
    {
        "piggy" => "ID_PERK_PIGGY_NAME",
        "daily_gift" => "ID_PERK_DAILY_GIFT_NAME",
        var battleValue => $"ID_STAT_{battleValue.ToUpperInvariant()}",
    };
}
