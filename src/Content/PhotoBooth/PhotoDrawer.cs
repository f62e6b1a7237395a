namespace Kroxy.Content;

/// <summary>The drawer below the picture: fourteen tabs, and the strip of the one that is open.</summary>
sealed class PhotoDrawer
{
    const float TabsHeight = 112, TabWidth = 116, SlotSize = 162, ArrowRoom = 52;

    readonly PhotoBoothManager m_pPicture;
    readonly PhotoBoothMenu_MainMenu m_pMenu;
    readonly SceneObject m_pStrips;

    PhotoDrawer(SceneObject drawer, PhotoBoothManager picture)
    {
        drawer.AddSheet("Paper", PhotoScene.Paper).Solid();
        drawer.AddSheet("Edge", Palette.Drawer).Across(0, 5);
        drawer.AddPicture("Card", "ui;card").Fill(-26, TabsHeight - 18, -26, -40);
        (m_pPicture, m_pStrips) = (picture, drawer.Add("Strips").Fill(0, TabsHeight, 0, 0));
        var bar = drawer.Add("Bar").Fill();
        var tabs = bar.AddScrollStrip("Tabs", spacing: -8).Across(6, TabsHeight - 8, margin: ArrowRoom);
        m_pMenu = drawer.Add(new PhotoBoothMenu_MainMenu
        {
            _Bar = drawer.Add<CategoryBar>(), _ScrollRect = tabs, _Invitation = AddInvitation(m_pStrips),
            _ArrowLeft = AddArrow(bar, tabs, side: -1), _ArrowRight = AddArrow(bar, tabs, side: 1),
            _Fader = bar.AddInOut(0.2f).Fades().Slides(bar, 0, -TabsHeight / 2),
        });
    }

    public static Sprite[] Backgrounds => Sheet("bg", "beach studio jungle castle space stage birthday snow halloween");

    public static void Build(SceneObject drawer, PhotoBoothManager picture) => new PhotoDrawer(drawer, picture).AddTabs();

    static Sprite[] Sheet(string kind, string names) =>
        [.. names.Split(' ').Select(name => Pictures.Get($"booth;{kind}_{name}"))];

    void AddTabs()
    {
        var gameplay = Shared.Gameplay;
        Stickers("Dinos", "ID_HOME_DINOS", "dino_heads;dino2", PhotoStickers.Dino,
            new PhotoBoothMenu_MenuSelectorDino { _Gameplay = gameplay }, whenEmpty: "ID_PHOTO_NO_DINOS");
        m_pMenu._Backgrounds = Scenery("Backgrounds", "ID_PHOTO_BACKGROUNDS", "icons;photo",
            new PhotoBoothMenu_MenuSelectorSceneBgr { _Manager = m_pPicture, _SceneBackgrounds = Backgrounds });
        m_pMenu._Seasons =
        [
            (PhotoBoothContent.Halloween, Looks("Halloween", "ID_PHOTO_HALLOWEEN", "buildings;pumpkin", "photo_halloween")),
            (PhotoBoothContent.Christmas, Looks("Christmas", "ID_PHOTO_CHRISTMAS", "buildings;christmas-tree", "photo_christmas")),
        ];
        Stickers("Actions", "ID_PHOTO_EFFECTS", "booth;sticker_boom", PhotoStickers.Action, new PhotoBoothMenu_MenuSelectorAction
        {
            _Sprites = Sheet("sticker", "hearts boom sparkle notes rainbow fire lightning splash zzz puzzled sweat anger"),
        });
        Stickers("Texts", "ID_PHOTO_BUBBLES", "icons;chat", PhotoStickers.Text,
            new PhotoBoothMenu_MenuSelectorText { _Text = PhotoStickers.Bubbles });
        var overlays = Sheet("over", "frame hearts film confetti");
        Scenery("Overlays", "ID_PHOTO_FRAMES", Swatch(overlays[0]), new PhotoBoothMenu_MenuSelectorSceneOverlay
        {
            _Manager = m_pPicture, _SceneOverlay = [(null, Swatch()), .. overlays.Select(one => ((Sprite?)one, Swatch(one)))],
        });
        Stickers("Finds", "ID_MUSEUM_FINDS", "trash;duck", PhotoStickers.Trash,
            new PhotoBoothMenu_MenuSelectorTrash { _Gameplay = gameplay }, whenEmpty: "ID_PHOTO_NO_FINDS");
        Stickers("Guests", "ID_MUSEUM_GUESTS", "icons;crown_gold", PhotoStickers.Vip,
            new PhotoBoothMenu_MenuSelectorVip { _Gameplay = gameplay }, whenEmpty: "ID_PHOTO_NO_GUESTS");
        Looks("Benches", "ID_PHOTO_BENCHES", "path;balloon-stand", "photo_bench");
        Looks("Bushes", "ID_PHOTO_PLANTS", "habitats;meadow3", "photo_bush");
        Looks("Columns", "ID_PHOTO_PILLARS", "path;signpost", "photo_column");
        Looks("Gates", "ID_PHOTO_GATES", "buildings;gate-palace", "gate");
        Looks("Statues", "ID_PHOTO_STATUES", "cage;totem1", "statue");
    }

    CategoryButton Looks(string name, string says, Sprite icon, string theme) =>
        Stickers(name, says, icon, PhotoStickers.Decoration, new PhotoBoothMenu_MenuSelectorDecoration
        {
            _DecorationCotainer = Economy.Named<ObjectSelectableTypeDataContainer>(theme), _XPNo = Shared.XP,
        });

    CategoryButton Stickers<T, TItem>(
        string name, string says, Sprite icon, Template<TItem> kind, PhotoBoothMenuSelector<T, TItem> strip,
        string? whenEmpty = null)
        where TItem : PhotoBoothItem
    {
        (strip._Manager, strip._PhotoBoothItem, strip._CreateDeltaOffsetRange) = (m_pPicture, kind, 12);
        m_pPicture._Sources.Add(strip);
        m_pStrips.AddSlotStrip(name, strip, frame: null, SlotSize);
        strip._SfxTap = null;   // the sticker makes the sound
        strip._Slot._Sprite.Sized(SlotSize - 16);
        if (whenEmpty is not null)
            strip._Empty = strip._Fader.Object.AddParagraph("Empty", whenEmpty, Styles.Prose).Fill(40).Object;
        return Tab(name, says, icon, strip);
    }

    CategoryButton Scenery(string name, string says, Sprite icon, SlotStrip strip)
    {
        var slot = m_pStrips.AddSlotStrip(name, strip, frame: "ui;card", SlotSize + 14)._Slot;
        slot._Sprite.Sized(110, 132).Object.Parent!.Wide(154);
        slot.Wide(142);
        return Tab(name, says, icon, strip);
    }

    CategoryButton Tab(string name, string says, Sprite icon, SlotStrip strip)
    {
        strip._ScrollRect.AddBarBelow(length: 710);   // an old park has three hundred dinosaurs
        strip._ScrollRect.Content.AnchoredPosition = new(0, 13);
        return m_pMenu._ScrollRect.Items.AddCategory($"Tab{name}", says, m_pMenu._Bar, icon, strip, TabWidth);
    }

    /// <summary>A small picture of an overlay before a plain sky.</summary>
    static Sprite Swatch(Sprite? overlay = null)
    {
        const float Scale = 0.24f;
        var sheet = new Rect(0, -900, 750, 900) * Scale;
        Sprite[] layers = overlay is null ? ["booth;bg_beach"] : ["booth;bg_beach", overlay];
        return Sprite.Compose($"swatch of {overlay}", sheet, [.. layers.Select(layer => (layer, Matrix3x2.CreateScale(Scale)))]);
    }

    static ObjectInOutGroup AddInvitation(SceneObject strips)
    {
        var note = strips.Add("Invitation").Fill();
        note.AddIcon("Hand", "ui;hand_point", 120).At(Anchor.Left, 84, 14)
            .Object.Add(new Bob { Reach = new(0, 8), Period = 1.2f });
        note.AddParagraph("Words", "ID_PHOTO_INVITATION", Styles.Body, TextAlign.Left).Fill(170, 24, 30, 24);
        return note.AddInOut(0.15f).Fades();
    }

    static SceneObject AddArrow(SceneObject bar, ScrollView tabs, int side) => bar
        .AddPictureButton(side < 0 ? "ButtonLeft" : "ButtonRight", side < 0 ? "ui;arrow_left" : "ui;arrow_right",
            () => tabs.OnWheel(-5 * side))
        .At(Anchor.Top, side * (Screen.Width - ArrowRoom) / 2, -62).Scaled(0.66f).Object;
}
