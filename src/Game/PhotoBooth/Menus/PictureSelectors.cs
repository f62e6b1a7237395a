/*
 * Turns several kinds of things into single-picture stickers. The generic base does the binding,
 * sizing, making and restoring; a subclass supplies the list on offer, a sprite and a key for each
 * item. The key goes into the sticker at Make and is compared with the stored record at Restore,
 * so both must use the same KeyOf.
 */
namespace Kroxy.PhotoBooth;

/// <summary>Offers things that are one picture each.</summary>
public abstract class PhotoBoothPictureSelector<T> : PhotoBoothMenuSelector<T, PhotoBoothItem_Picture>
{
    protected abstract Sprite SpriteOf(T item);
    /// <summary>
    /// Must be unique within the strip and stay the same between sessions: Restore takes the first
    /// slot whose key matches, and a renamed item is no longer found.
    /// </summary>
    protected abstract string KeyOf(T item);

    protected override void Bind(StripSlot slot, T item) => slot._Sprite.Sprite = _PhotoBoothItem.Component.Sharp(SpriteOf(item));
    protected override Vector2 SizeOf(T item) => _PhotoBoothItem.Component.SizeOf(SpriteOf(item));

    protected override PhotoBoothItem_Picture Make(StripSlot slot)
    {
        var sticker = _Manager.Add(_PhotoBoothItem);
        sticker.Init(SpriteOf(this[slot]), KeyOf(this[slot]));
        return sticker;
    }

    /// <summary>
    /// Only what is on offer now can match, so a stored sticker whose item has since left the list
    /// gives null.
    /// </summary>
    protected override PhotoBoothItem_Picture? Restore(PhotoBoothItemSaveData record) =>
        m_vSlots.Find(slot => KeyOf(this[slot]) == record._JSonDeliveredClass) is { } found ? Make(found) : null;
}

/// <summary>Bangs, hearts and sparkles.</summary>
public sealed class PhotoBoothMenu_MenuSelectorAction : PhotoBoothPictureSelector<Sprite>
{
    public Sprite[] _Sprites = [];

    protected override IEnumerable<Sprite> Available() => _Sprites;
    protected override Sprite SpriteOf(Sprite item) => item;
    protected override string KeyOf(Sprite item) => item.Name;
}

/// <summary>The finds of which the player still has one.</summary>
public sealed class PhotoBoothMenu_MenuSelectorTrash : PhotoBoothPictureSelector<TrashSO>
{
    public GameplaySO _Gameplay = null!;

    /// <summary>
    /// OfType also drops null results, so a held ID for which GetTrash finds nothing leaves no
    /// empty slot.
    /// </summary>
    protected override IEnumerable<TrashSO> Available() =>
        SaveGame.File._Trashe._Items.Where(held => held.Value > 0).Select(held => _Gameplay.GetTrash(held.Key)).OfType<TrashSO>();

    protected override Sprite SpriteOf(TrashSO item) => item.Sprite;
    protected override string KeyOf(TrashSO item) => item._ID;
}

/// <summary>The famous guests whom the player has met.</summary>
public sealed class PhotoBoothMenu_MenuSelectorVip : PhotoBoothPictureSelector<KroxyHumanGenderSO>
{
    public GameplaySO _Gameplay = null!;

    protected override IEnumerable<KroxyHumanGenderSO> Available() =>
        _Gameplay._VIPs._Items.Where(guest => SaveGame.File.isDiscoveredID(guest.ID));

    protected override Sprite SpriteOf(KroxyHumanGenderSO item) => item.Front;
    protected override string KeyOf(KroxyHumanGenderSO item) => item.ID;
}

/// <summary>The looks of one theme that the player has reached or bought.</summary>
public sealed class PhotoBoothMenu_MenuSelectorDecoration : PhotoBoothPictureSelector<ObjectSelectableTypeData>
{
    public ObjectSelectableTypeDataContainer _DecorationCotainer = null!;
    public CurrencyVariable _XPNo = null!;

    /// <summary>
    /// Both conditions must hold. A look that is not sold needs only its XP, while a sold one needs
    /// the purchase and the XP as well.
    /// </summary>
    protected override IEnumerable<ObjectSelectableTypeData> Available() => _DecorationCotainer._Types.Where(look =>
        (!look._UnlockableByIAP || SaveGame.File.IsObjectSelectableTypePurchased(look.AssetName))
        && _XPNo.IsAvailable(look.UnlockXP));

    protected override Sprite SpriteOf(ObjectSelectableTypeData item) => item.LoadMiniature() ?? Sprite.Placeholder;
    protected override string KeyOf(ObjectSelectableTypeData item) => item.AssetName;

    /// <summary>
    /// The shadow is added here because Restore also ends in Make, so new and reloaded stickers
    /// both get it. A missing offset counts as zero.
    /// </summary>
    protected override PhotoBoothItem_Picture Make(StripSlot slot)
    {
        var (sticker, look) = (base.Make(slot), this[slot]);
        if (look._PhotoBoothHasShadow) sticker.CastShadow(look._PhotoBoothShadowOffset ?? default, look._PhotoBoothShadowScale);
        return sticker;
    }
}
