namespace Kroxy.Content;

/// <summary>Builds strips of slots and the tabs that open them, for the screens on which things are picked from a row.</summary>
public static class Menus
{
    extension(SceneObject parent)
    {
        /// <summary>Over the whole parent, until it is given a place. Slots leave it upwards or downwards.</summary>
        /// <param name="frame">What lies behind each picture; none leaves them bare.</param>
        public T AddSlotStrip<T>(string name, T strip, Sprite? frame, float slotSize = 150) where T : SlotStrip
        {
            var sheet = parent.Add(name).Fill().Add(strip).Object.Add("Sheet").Fill();
            strip._Fader = sheet.AddInOut(0.2f).Fades().Slides(sheet, 0, -slotSize / 4).StartsOut();
            strip._ScrollRect = sheet.AddScrollStrip("List");
            strip._ScrollRect.Items.Get<Layout>()!.Padding = new(10, 0);
            strip._Slot = Slot(sheet.Add("Pattern").Sized(slotSize).Hidden(), frame, slotSize);
            (strip._SfxTap, strip._SfxPickUp) = ("sfx/ui/tab", "sfx/games/sticker_remove");
            return strip;
        }

        /// <summary>A tab with an icon. It is meant to stand 8 pixels deep in the upper edge of a card.</summary>
        public CategoryButton AddCategory(
            string name, string says, CategoryBar bar, Sprite icon, SlotStrip strip, float width = 132)
        {
            var tab = parent.AddPanel(name, "ui;tab_off").Sized(width, 104);
            var category = new CategoryButton { _Bar = bar, _Strip = strip };
            category._StateSelected = tab.AddPicture("Selected", "ui;tab_on").Fill().Hidden().Object;
            tab.AddIcon("Icon", icon, 70).At(0, -12);
            var badge = tab.AddPicture("Count", "ui;seat").Sized(52).At(Anchor.BottomRight, -22, 24).Hidden().Object;
            category._NumItems = badge.AddLabel("Value", Words.None, Styles.Body with { Size = 22 }).Fill(7);
            category._Marker = tab.AddAlert().At(Anchor.TopLeft, 26, -24).Hidden();
            AudioClip click = "sfx/ui/tab";
            tab.Add<Button>().Says(says).Calls(() => KroxySfxManager.PlayOnceSfx(click)).Calls(category.EvButtonPressed);
            return tab.Add(category);
        }
    }

    static StripSlot Slot(SceneObject place, Sprite? frame, float size)
    {
        place.Add<HitArea>();
        var card = place.Add("Card").Sized(size);
        if (frame is not null) card.AddPicture("Frame", frame).Fill();
        return place.Add(new StripSlot
        {
            _Sprite = card.AddIcon("Picture", null, size * (frame is null ? 0.9f : 0.7f)).At(0, 2),
            _StateSelected = card.AddIcon("Selected", "ui;tick", 54).At(Anchor.TopRight, -26, -26).Hidden().Object,
            _Fader = place.AddInOut(0.2f).Grows(card).Drives(place.Add<ObjectInOutScaleUILayoutElement>()),
        });
    }
}
