/*
 * Lays out the factory hall around one FactoryPage. Build creates the page first, since
 * FactoryMachine and AddDesk write the parts they make into its fields and bind clicks to its
 * methods. AddDesk makes a slot for each FactoryItem through AddCard, which in turn adds a row for
 * each raw material needed through AddNeed.
 */
namespace Kroxy.Content;

/// <summary>The hall: three hoppers feed the machine, and a desk of products slides up before it.</summary>
static class FactoryScene
{
    const float CardWidth = 250, CardHeight = 304;

    public static void Build(Scene scene)
    {
        scene.Add("Camera").Add(new Camera { FillsWindow = true });
        var screen = scene.AddScreen(Place.Factory);
        var page = screen.Add(new FactoryPage
        {
            _DynamiteVehicle = Shared.Gameplay._DynamiteVehicle,
            _Sites = Array.FindAll(Shared.Gameplay._Lokacje, site => site._Name is not ("Mine" or "Portal")),
        });
        screen.AddGround("Wall", Color.Rgb(0x8785d3));
        screen.Add("Hall").Fill().Add(new Panorama { Sprite = "rooms;workshop" });
        // 375 is the middle of the desk's width of 750, and 880 is its upper edge, so the
        // machine's feet stand right at the desk.
        FactoryMachine.Build(screen.Add("Machine").At(Anchor.TopLeft, 375, -880), page);
        AddDesk(screen.Add("Desk").Box(0, 880, width: 750, height: 454), page);
        screen.AddPageHead(Screens.TitleOf(Place.Factory), Hue.Red, page.onBackButton);
    }

    static void AddDesk(SceneObject desk, FactoryPage page)
    {
        desk.AddPicture("Board", "rooms;factory_desk").Fill(-25, 0, -25, 0);   // its edges show in a broad window only
        // The shift of 470 is more than the desk's height of 454, so the desk leaves the view
        // entirely.
        page._SelectorInOut = desk.AddInOut(0.35f).Slides(desk, 0, -470);
        // Cards are 250 wide but step by 238, so neighbours overlap by 12. Three of them fit the
        // desk: they start at 12, 250 and 488, and the last ends at 738.
        page._Slots = [.. Economy.All<FactoryItem>().Select((item, place) =>
            AddCard(desk.Add($"{item._Type}").Box(12 + 238 * place, 24, width: CardWidth, height: CardHeight), item, page))];
        var start = page._ButtonGreen = desk
            .AddBigButton("ButtonStart", Hue.Green, "ID_FACTORY_MAKE", page.EvBtnStartProductionPressed).At(Anchor.Bottom, 0, 68);
        start._Refused.Add(page.EvBtnStartProductionRefused);
        page._Batch = start.Object.Add(new FactoryBatch
        {
            _Count = start.Object.AddLabel("Count", Words.None, Styles.Shout with { Size = 54 })
                .At(Anchor.Right, 62, 4).Sized(120, 70),
        });
    }

    static FactoryScrollItemSlot AddCard(SceneObject root, FactoryItem item, FactoryPage page)
    {
        var slot = root.Add(new FactoryScrollItemSlot { _Item = item, _ColorHeld = Palette.Ink, _ColorLacking = Palette.Bad });
        var card = root.AddPictureButton("ButtonSelect", "ui;card_wood", slot.EvBtnSelectPressed).Fill().Inside;
        slot._Name = card.AddLabel("Name", Words.None, Styles.Body with { Size = 28 }).Across(30, 42, margin: 30);
        slot._Miniature = card.AddIcon("Product", item._Miniature, 100).At(Anchor.Top, 0, -122);
        slot._AmountRoot = slot._Miniature.Object.AddCountPlate(out slot._Amount, width: 120).Pin(Anchor.BottomRight, 64, -6);
        // Rows start at 174 and step by 48, so two of them end at 270, inside the card's height of
        // 304.
        slot._Resources = [.. item._RequiredResources.Select((need, line) =>
            AddNeed(card.Add("Need").Across(174 + 48 * line, 48, margin: 30), need._FactoryResource, page))];

        slot._StateSelected = card.AddPicture("Selected", "rooms;panel_selected").Fill(-2).Hidden().Object;
        slot._StateSelected.AddPicture("Tick", "ui;tick").Scaled(0.9f).At(Anchor.TopRight, -36, -24);
        return slot;
    }

    /// <summary>
    /// The row has a click of its own, which asks the page for the source of this raw material,
    /// apart from the card's click that selects the item. Icon and amount start empty.
    /// </summary>
    static FactoryScrollItemSlot.RequiredResource AddNeed(SceneObject row, FactoryReasource resource, FactoryPage page) => new(
        row,
        row.AddIcon("Icon", null, 50).At(Anchor.Left, 30, 0),
        row.AddLabel("Amount", Words.None, Styles.Body with { Size = 28 }).Fill(58, 0, 0, 0),
        row.AddTapArea("Lacking", () => page.TellSource(resource)).Object);
}
