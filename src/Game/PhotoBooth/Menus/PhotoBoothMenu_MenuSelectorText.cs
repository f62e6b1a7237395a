/*
 * Offers the speech bubbles from a fixed list, in which a slot's index is also the bubble's index
 * and the key in stored records. Reordering _Text would therefore turn stored bubbles into others.
 * Make leaves the slot visible, so one bubble can be used repeatedly.
 */
using TextData = Kroxy.PhotoBooth.PhotoBoothItem_Text.TextData;

namespace Kroxy.PhotoBooth;

/// <summary>The speech bubbles. Stored pictures know them by their place in the list.</summary>
public sealed class PhotoBoothMenu_MenuSelectorText : PhotoBoothMenuSelector<TextData, PhotoBoothItem_Text>
{
    /// <summary>Each with the picture of its slot.</summary>
    public (TextData Bubble, Sprite Miniature)[] _Text = [];

    protected override IEnumerable<TextData> Available() => _Text.Select(entry => entry.Bubble);
    protected override void Bind(StripSlot slot, TextData item) => slot._Sprite.Sprite = _Text[slot.Index].Miniature;
    protected override Vector2 SizeOf(TextData item) => item.Background.Size / Camera.Main!.PixelsPerUnit;

    protected override PhotoBoothItem_Text Make(StripSlot slot)
    {
        var sticker = _Manager.Add(_PhotoBoothItem);
        sticker.Init(this[slot], slot.Index);
        return sticker;
    }

    protected override PhotoBoothItem_Text? Restore(PhotoBoothItemSaveData record)
    {
        // Unreadable data, an index that is no number and one outside the strip all give null, so
        // the manager can go on to the next source.
        if (Json.Read<PhotoBoothItemSaveData_Text>(record._JSonDeliveredClass) is not { } stored
            || !int.TryParse(stored._SlotIndex, out int index) || m_vSlots.ElementAtOrDefault(index) is not { } slot) return null;
        var sticker = Make(slot);
        if (sticker.HasText) sticker.Text = stored._Text ?? "";
        return sticker;
    }
}
