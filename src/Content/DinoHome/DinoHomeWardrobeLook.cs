/*
 * Builds the lower part of the dressing room. Build makes the wardrobe with one tab for the
 * dinosaurs and one for each entry in Drawers; every tab is paired with a strip of slots and joins
 * the same CategoryBar. The clothes' slots also get marks for stock and price through AddStock.
 * Build returns the bar, which AddPriceBoard needs for the board above the wardrobe.
 */
namespace Kroxy.Content;

using Slot = DinosaurDecorationSO.EType;

/// <summary>The wardrobe with its tabs and shelves, and the price board that rises above it.</summary>
static class DinoHomeWardrobeLook
{
    /// <summary>
    /// Height sets the wardrobe's size, how far it slides out and where the price board stands, so
    /// the three change together.
    /// </summary>
    const float Height = 404, TabsHeight = 92, SlotSize = 150, TabPitch = 119;

    /// <summary>
    /// The name is part of several keys: "Hat" gives the object TabHat, the text ID_HOME_HAT and
    /// the picture locked_hat_icon. Renaming one means renaming those too. The order here is the
    /// order of the tabs.
    /// </summary>
    static readonly (Slot Slot, string Name, string Icon)[] Drawers =
    [
        (Slot.HEAD, "Hat", "hat_pirate"), (Slot.EYES, "Glasses", "glasses_sun"), (Slot.LEGS, "Neck", "bow_tie"),
        (Slot.TORSO, "Outfit", "outfit_vest"), (Slot.TAIL, "Tail", "tail_bell"),
    ];

    public static CategoryBar Build(SceneObject screen, DinoHomeManager home)
    {
        var bar = screen.Add<CategoryBar>();
        // Lies outside the wardrobe, so it can be seen while that is slid away.
        var nobody = screen.AddPanel("NobodyHome", "ui;card_wood").Sized(680, 200).At(Anchor.Bottom, 0, 200).Hidden();
        nobody.AddParagraph("Message", "ID_HOME_EMPTY").Fill(50);
        var wardrobe = screen.Add("Wardrobe").Sized(Screen.Width, Height).Pin(Anchor.Bottom);
        wardrobe.AddPicture("Wood", "rooms;wardrobe").Fill(-25, 0, -25, 0).Solid();   // its sides show in a broad window only
        var (tabs, shelves) = (wardrobe.Add("Tabs").Across(0, TabsHeight), wardrobe.Add("Shelves").Fill(26, TabsHeight, 26, 0));

        var dinos = AddShelves(shelves, "Dinos", new DinoHomeMenuSelector_Dino { _Manager = home });
        var first = AddTab(tabs, "Dinos", bar, "dino_heads;dino2", dinos);
        screen.Add(new DinoHomeMenu_MainMenu
        {
            _Fader = wardrobe.AddInOut().Slides(wardrobe, 0, -Height),
            _Categories = bar,
            _ButtonDinos = first,
            _SpeciesIcon = first.Object.Find("Icon")!.Get<Image>()!,
            _NobodyHome = nobody,
        });
        foreach (var (slot, name, icon) in Drawers)
        {
            // Each drawer needs a container of its type in the gameplay data, since Find returns
            // null when none matches.
            var pieces = Array.Find(Shared.Gameplay._DinosaursDecorations._Containers, container => container._Type == slot)!;
            var clothes = new DinoHomeMenuSelector_Decoration { _Manager = home, _Decorations = pieces };
            AddShelves(shelves, name, clothes);
            clothes._Button = AddTab(tabs, name, bar, $"wear;{icon}_icon", clothes);
            clothes._Button._CountsSlots = false;
            // Has to follow AddShelves, which sets up the strip's slot that is extended here.
            AddStock(clothes._Slot, locked: $"wear;locked_{name.ToLowerInvariant()}_icon");
        }
        return bar;
    }

    static CategoryButton AddTab(SceneObject tabs, string name, CategoryBar bar, Sprite icon, SlotStrip strip)
    {
        // The count is read before the new tab is added, so it is this tab's index. With five
        // drawers and the dinosaurs' tab it runs from 0 to 5, and x from -2.5 * 119 = -297.5 to
        // 297.5. The row is centred because there is exactly one tab more than there are drawers;
        // a second extra tab would shift it.
        float x = (tabs.Children.Count - Drawers.Length / 2f) * TabPitch;
        string says = $"ID_HOME_{name.ToUpperInvariant()}";
        var tab = tabs.AddCategory($"Tab{name}", says, bar, icon, strip, width: TabPitch + 10).At(x, 4);
        tab.Object.Find("Icon")!.Sized(82).At(-4, -6);
        tab._NumItems.Object.Parent!.At(Anchor.TopRight, -24, -30);
        return tab;
    }

    static T AddShelves<T>(SceneObject shelves, string name, T strip) where T : SlotStrip
    {
        shelves.AddSlotStrip(name, strip, frame: null, SlotSize);
        // Slots of 150 with a spacing of -24 follow each other every 126 pixels. Taking 12 off
        // each side of the hit area leaves 126 as well, so neighbours' areas meet without
        // overlapping and a tap belongs to one slot.
        strip._ScrollRect.Items.Pin(Anchor.TopLeft, 0, -4).Get<Layout>()!.Spacing = new(-24, 2);
        strip._Slot.Object.Get<HitArea>()!.Margin = -12;   // the slots overlap by their air
        strip._Slot._StateSelected.At(Anchor.TopRight, -36, -26);
        strip._Slot._Sprite.Sized(110).At(0, 4);
        return strip;
    }

    static void AddStock(StripSlot slot, Sprite locked)
    {
        var card = slot._Sprite.Object.Parent!;
        var glow = card.AddIcon("Glow", "effects;glow", 190).Tinted(Palette.Gold.WithAlpha(0.75f)).Object;
        // Moves the glow behind the picture, which was already on the card.
        glow.SiblingIndex = 0;
        // The count and the NoItems icon share one corner, so just one of them should be seen at a
        // time. That icon starts without a picture, and the sprites below are the choices for it.
        var count = card.AddPicture("Count", "ui;seat").Sized(52).At(Anchor.BottomRight, -38, 28).Object;
        slot.Object.Add(new DinoHomeMenuSelector_DecorationBtn
        {
            _Slot = slot,
            _Glow = glow,
            _NumItemsRoot = count,
            _NumItems = count.AddLabel("Value", Words.None, Styles.Body with { Size = 24 }).Fill(7),
            _RootNoItems = card.AddIcon("NoItems", null, 40).At(Anchor.BottomRight, -38, 28),
            _SpriteNotUnlocked = locked,
            _SpriteCoins = "icons;coin",
            _SpriteGems = "icons;gem",
            _SpriteExpedition = "icons;helicopter",
        });
    }

    public static DinoHomeDlg_BuyDecoration AddPriceBoard(SceneObject offer, CategoryBar bar)
    {
        var panel = offer.Add(new DinoHomeDlg_BuyDecoration { _Categories = bar, _SfxBuy = "sfx/ui/purchase" });
        // Stands 404 + 56 = 460 pixels up and moves along when the wardrobe's height changes.
        var board = offer.AddPanel("Board", "ui;card").Sized(736, 128).At(Anchor.Bottom, 0, Height + 56);
        var buy = board.AddSmallButton("ButtonBuy", Hue.Green, "ID_HOME_BUY", panel.EvButtonBuyPressed, width: 210)
            .At(Anchor.Right, -210, 0);
        // Comes after the buy button because the price is given that button to dim.
        panel._Price = board.AddPrice("Price", coinsWidth: 210, gemsWidth: 134).At(Anchor.Left, 222, 2).Dims(buy);
        board.AddCloseButton(panel.EvButtonClosePressed).At(Anchor.Right, -66, 0).Scaled(0.86f);
        panel._Fader = board.AddInOut(0.2f).Fades().Pops(board).StartsOut();
        return panel;
    }
}
