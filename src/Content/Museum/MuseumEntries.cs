/*
 * Holds the templates from which the album's page makes its entries: finds, treasures, keepsakes,
 * trades and guests. The three kinds of finds go through Entry, which lays one picture each for
 * locked, discovered and held on the same spot and makes the whole entry a button; the templates
 * then add plates and sparks. Pictures and numbers are mostly left blank, and the references
 * stored in each component are the way to fill them.
 */
namespace Kroxy.Content;

/// <summary>What the album's page is made of.</summary>
static class MuseumEntries
{
    public static readonly Template<TrashBestiaryItem> Everyday = new("Find", root =>
    {
        var entry = Entry(root.Sized(120, 178), new TrashBestiaryItem(), size: 118, y: 28);
        // Only the held count is stored in the entry. The discovered state has its own plate with
        // a fixed "×0", as a find that is known but not held has no other number.
        Count(entry._StateAvailable, out entry._NumItemsAvailable).At(0, -48);
        Count(entry._StateDiscovered, out var none).At(0, -48);
        none.Value = "×0";
        entry._FXNew = root.AddNewSpark(size: 64).At(36, 68);
    });

    /// <summary>
    /// The frame is added before Entry so that the pictures lie over it. The bonus text starts at
    /// 228 and is 62 high, which just fills the 290 of the entry.
    /// </summary>
    public static readonly Template<TrashBestiaryItem> Treasure = new("Treasure", root =>
    {
        root.Sized(214, 290).AddPicture("Frame", "events;album_slot").Sized(190, 228).Pin(Anchor.Top);
        // T is inferred as SpecialTrashBestiaryItem, so _Value and _Description can be set below,
        // although the template is typed by the plain item.
        var entry = Entry(root, new SpecialTrashBestiaryItem(), size: 124, y: 52);
        Count(entry._StateAvailable, out entry._NumItemsAvailable).At(70, 132);
        Count(entry._StateAvailable, out entry._Value, width: 112).At(0, -44);
        entry._Description = root.AddParagraph("Bonus", Words.None, Styles.Body with { Size = 24, LineHeight = 1.05f })
            .Across(228, 62, margin: 14);
        entry._FXNew = root.AddNewSpark(size: 64).At(-70, 128);
    });

    /// <summary>Once found, it stays in full colour.</summary>
    public static readonly Template<TrashBestiaryItem> Keepsake = new("Keepsake", root =>
    {
        root.Sized(130).AddPicture("Frame", "ui;inset").Fill(2);
        var entry = Entry(root, new TrashBestiaryItem(), size: 88, y: 0);
        // Must follow Entry, which tints this picture to an alpha of 0.45.
        entry._ImageDiscovered.Alpha = 1;
        entry._StateLocked.AsSilhouette().Get<Group>()!.Alpha = 0.2f;
        entry._FXNew = root.AddNewSpark(size: 64).At(44, 44);
    });

    public static readonly Template<TrashBestiaryGroup> Trade = new("Trade", root =>
    {
        var card = root.Sized(176, 178).Add("Card").Sized(176, 184).At(6, 0);
        // The group is made before the card's parts, because they fill its fields and the button
        // needs its OnCollectClicked.
        var group = root.Add(new TrashBestiaryGroup { _GemsNo = Shared.Gems, _SfxCollect = "sfx/currency/gem" });
        group._LockedRoot = card.AddPicture("Locked", "ui;inset").Fill(10).Object;
        // Scaled by 0.68, the width of 220 comes to about 150 and fits the inset, which is 156
        // wide.
        group._LockedRoot.AddBar("Progress", Hue.Green, out group._ProgressBar, width: 220).At(0, -38).Scaled(0.68f);
        group._Progress = group._LockedRoot.AddLabel("Held", Words.None, Styles.Caption with { Size = 24 })
            .At(0, -37).Sized(100, 36);
        group._UnlockedRoot = card.AddCard("Unlocked", 176, 184, Palette.Ready);
        group._UnlockedRoot.AddSmallButton("ButtonCollect", Hue.Green, Words.None, group.OnCollectClicked, width: 160).At(0, -34)
            .Inside.AddIcon("Tick", "ui;sign_tick", 46).At(0, 6);
        // Hangs on the card, not on one of its two states, so the reward is seen both before and
        // after the row is complete. Added last, it lies over them.
        card.AddAmount("Reward", "icons;gem", out group._Reward, size: 38).At(0, 42);
        group._CollectFx = Effects.Burst(card.Add("Stars").Scaled(122), Particles.Stars, 14).OnCall();
    });

    public static readonly Template<CollectablesVipSlot> Guest = new("Guest", root =>
    {
        var frame = root.Sized(164, 196).AddPicture("Frame", "events;album_slot").Sized(158, 190);
        frame.SliceScale = 158f / 180;
        // Both pictures are children of this masked window, 112 high, and their origin lies 150
        // below its anchor, so a guest is seen only as far as the figure reaches up into it.
        var window = frame.Object.Add("Window").Box(24, 20, width: 110, height: 112).Add<Mask>().Object;
        var slot = root.Add<CollectablesVipSlot>();
        (slot._StateLocked, slot._StateDiscovered) = (Feet("Locked").AsSilhouette(), Feet("Met"));
        slot._ImageLocked = slot._StateLocked.Add("Picture").Add<Image>();
        slot._ImageDiscovered = slot._StateDiscovered.Add("Picture").Add<Image>();

        SceneObject Feet(string name) => window.Add(name).At(0, -150).Scaled(0.68f);
    });

    /// <summary>
    /// Adds the three states without hiding any; choosing one is left to the entry. The icons get
    /// no sprite here.
    /// </summary>
    static T Entry<T>(SceneObject root, T entry, float size, float y) where T : TrashBestiaryItem
    {
        root.Add(entry);
        (entry._StateLocked, entry._StateDiscovered, entry._StateAvailable) =
            (root.Add("Locked"), root.Add("Discovered"), root.Add("Held"));
        entry._ImageLocked = entry._StateLocked.AddIcon("Picture", null, size).At(0, y);
        // Pale, so that a find once owned differs from one still held.
        entry._ImageDiscovered = entry._StateDiscovered.AddIcon("Picture", null, size).At(0, y)
            .Tinted(Color.White.WithAlpha(0.45f));
        entry._ImageAvailable = entry._StateAvailable.AddIcon("Picture", null, size).At(0, y);
        // The button sits on the root, not on a state, so a press reaches the entry whichever
        // state is shown.
        root.Add<HitArea>().Object.Add<Button>().Calls(entry.EvItemPressed);
        return entry;
    }

    /// <summary>
    /// Pinned to the centre, so that the offsets callers add count from there: At(0, -48) is 48
    /// below the middle.
    /// </summary>
    static SceneObject Count(SceneObject parent, out Text number, float width = 80) =>
        parent.AddCountPlate(out number, width).Pin(Anchor.Center);
}
