namespace Kroxy.PhotoBooth;

/// <summary>A strip of stickers. A tap puts one near the middle of the picture, a drag wherever the hand lets go.</summary>
public abstract class PhotoBoothMenuSelector<T, TItem> : SlotStrip<T>, IStickerSource where TItem : PhotoBoothItem
{
    /// <summary>How far into its spring a sticker first has its full size.</summary>
    const float SprungUp = 0.4f;

    public PhotoBoothManager _Manager = null!;
    public Template<TItem> _PhotoBoothItem = null!;

    /// <summary>How far from the middle a tap may put it, in tenths of a unit.</summary>
    public int _CreateDeltaOffsetRange = 5;

    protected override bool DragsOut => true;

    public PhotoBoothItem? Rebuild(PhotoBoothItemSaveData record) =>
        record._TemplateName == _PhotoBoothItem.Name ? Restore(record) : null;

    protected override void OnTapped(StripSlot slot) =>
        InstantiateItem(slot, _Manager.Frame.Center + new Vector2(Stray(), Stray()));

    protected override bool OnDropped(StripSlot slot, Vector2 point)
    {
        var place = Camera.Main!.ScreenToWorld(point);
        if (!_Manager.Frame.Contains(place)) return false;
        var spring = InstantiateItem(slot, place)._ItemRoot;
        spring.NormalizedTime = SprungUp;   // it was at its full size in the hand already
        spring.Sample();
        return true;
    }

    protected override Vector2 CarriedSize(StripSlot slot) => SizeOf(this[slot]) * Camera.Main!.PixelsPerUnit;

    /// <summary>What the player may use.</summary>
    protected abstract IEnumerable<T> Available();

    /// <summary>How large a new sticker is in the world.</summary>
    protected abstract Vector2 SizeOf(T item);

    protected abstract TItem Make(StripSlot slot);
    protected abstract TItem? Restore(PhotoBoothItemSaveData record);

    protected virtual TItem InstantiateItem(StripSlot slot, Vector2 position)
    {
        var item = Make(slot);
        item.Position = position;
        item.Select();
        item._ItemRoot.Replay();
        return item;
    }

    protected override void OnCreated() => DialogPhotoBoothErase.EventButtonYesPressed.Listen(this, ResetScroll);
    protected override void OnStarted() => Fill(Available());

    float Stray() => Dice.Range(-_CreateDeltaOffsetRange, _CreateDeltaOffsetRange) / 10f;
}
