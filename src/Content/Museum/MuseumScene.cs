/*
 * Builds the album's scene: camera, wall, hall and paper, then a scrolling list with four
 * sections, and the page component that gets the templates, the finds and guests, and the
 * sections' roots. Things are added from back to front, so the head with its back button comes
 * last, when the page it calls exists.
 */
namespace Kroxy.Content;

/// <summary>The album: one long page in the middle of the hall.</summary>
static class MuseumScene
{
    const float PageWidth = 672;

    /// <summary>
    /// As wide as the page, which is why the finds' section has a single column. Past the row's
    /// margin of 16 there remain 656: four everyday finds of 120 and one trade of 176, without
    /// gaps.
    /// </summary>
    static readonly Template Shelf = new("Shelf", root =>
    {
        root.Sized(PageWidth, 178).AddPicture("Board", "booth;shelf").Sized(512, 86)
            .Pin(Anchor.BottomLeft, 0, -22).SliceScale = 0.78f;
        root.AddRow("Row").Pin(Anchor.Left, 16, 0);
    });

    public static void Build(Scene scene)
    {
        scene.Add("Camera").Add(new Camera { FillsWindow = true });
        var screen = scene.AddScreen(Place.Collectables);
        screen.AddGround("Wall", Color.Rgb(0xa84a68));
        screen.Add("Hall").Fill().Add(new Panorama { Sprite = "rooms;museum" });
        screen.AddPicture("Paper", "events;album_paper").Fill(-8, 214, -8, -100);
        var list = screen.AddScrollList("Album").Fill(8, 238, 8, 0);
        var album = list.Items;
        album.Get<Layout>()!.Padding = new(0, 12);
        screen.Add(new WheelReach { View = list });

        // The initialiser runs from top to bottom and each Section call appends to the album, so
        // the order of those four lines is the order on the page.
        var page = screen.Add(new KroxyCollectablesPage
        {
            _ItemsCollections = Shared.Gameplay._Trash,
            _VIPContainer = Shared.Gameplay._VIPs,
            _Album = list,
            _SfxNewest = "sfx/digsite/bone_place",
            _ShelfTemplate = Shelf,
            _ItemTemplate = MuseumEntries.Everyday,
            _SpecialItemTemplate = MuseumEntries.Treasure,
            _KeepsakeTemplate = MuseumEntries.Keepsake,
            _GroupItemTemplate = MuseumEntries.Trade,
            _VipItemTemplate = MuseumEntries.Guest,
            _SpecialItemsRoot = Section(album, "Treasures", "ID_MUSEUM_TREASURES", columns: 3),
            _ItemsRoot = Section(album, "Finds", "ID_MUSEUM_FINDS", columns: 1),
            _VipItemsRoot = Section(album, "Guests", "ID_MUSEUM_GUESTS", columns: 4),
            _KeepsakesRoot = Section(album, "Keepsakes", "ID_MUSEUM_KEEPSAKES", columns: 5),
        });
        screen.AddPageHead(Screens.TitleOf(Place.Collectables), Hue.Red, page.onBackButton);
    }

    static SceneObject Section(SceneObject album, string name, Words title, int columns)
    {
        // The heading is already a child when the count is read, so 1 means the first section.
        // Later ones find 3 or more and get 28 more height, as space below the grid before them.
        album.Add("Heading").Sized(PageWidth, album.Children.Count == 1 ? 80 : 108)
            .AddSection("Ribbon", title, width: 440).Pin(Anchor.Bottom, 0, -4);
        return album.AddGrid(name, columns);
    }
}
