/*
 * Offers the park's residents as stickers, each at most once at a time. Make hides the slot of a
 * dinosaur that enters the picture, and EvItemDeleted shows it again through the slot index that
 * the sticker carries. Restore relies on the same visibility to see who is still free while stored
 * records are matched one after another.
 */
namespace Kroxy.PhotoBooth;

/// <summary>The dinosaurs that live in the park. One that is in the picture leaves the strip.</summary>
public sealed class PhotoBoothMenu_MenuSelectorDino : PhotoBoothMenuSelector<SaveFile.cZooDino, PhotoBoothItem_Dino>
{
    public GameplaySO _Gameplay = null!;

    protected override IEnumerable<SaveFile.cZooDino> Available() =>
        SaveGame.File.GetResidents(_Gameplay).Select(dino => dino.Record);

    protected override void Bind(StripSlot slot, SaveFile.cZooDino item) =>
        slot.ShowDino(SpeciesOf(item), item._Level - 1, item._Special);

    protected override Vector2 SizeOf(SaveFile.cZooDino item)
    {
        var species = SpeciesOf(item);
        // Levels count from one and templates from zero, so level 1 reads template 0. Dividing by
        // the puppet's pixels per unit turns the sprite's pixels into world units.
        float pixelsPerUnit = species.GetSkeletalTemplate(item._Level - 1)!.Prototype.Get<Puppet>()!.PixelsPerUnit;
        float scale = species._ArenaDinoScaleMultiplier * _PhotoBoothItem.Component._Enlargement;
        return species.GetSprite(item._Level - 1)!.Size / pixelsPerUnit * scale;
    }

    protected override PhotoBoothItem_Dino Make(StripSlot slot)
    {
        var sticker = _Manager.Add(_PhotoBoothItem);
        sticker.Init(SpeciesOf(this[slot]), this[slot], slot.Index);
        slot.Visible = false;
        return sticker;
    }

    /// <summary>The same dinosaur, whatever it has become; if it is gone, the likest one whom the picture does not show as well.</summary>
    protected override PhotoBoothItem_Dino? Restore(PhotoBoothItemSaveData record)
    {
        var free = m_vSlots.FindAll(slot => slot.Visible && Unlikeness(slot) is not null);
        // The GUID decides first. Otherwise residents named by any stored record are passed over,
        // so that a lost dinosaur's record cannot take one whose own record comes later. With
        // nobody left MinBy gives null and the record yields no sticker.
        var found = free.Find(slot => this[slot]._GUID == record._GUID)
            ?? free.FindAll(slot => !_Manager.SavedItems.Any(other => other._GUID == this[slot]._GUID)).MinBy(Unlikeness);
        return found is null ? null : Make(found);

        int? Unlikeness(StripSlot slot) => PhotoBoothItem_Dino.Unlikeness(this[slot], record._JSonDeliveredClass);
    }

    protected override PhotoBoothItem_Dino InstantiateItem(StripSlot slot, Vector2 position)
    {
        // Only this path greets; Restore calls Make directly, so reloaded dinosaurs stay quiet.
        var sticker = base.InstantiateItem(slot, position);
        sticker.Greet();
        return sticker;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        PhotoBoothManager.EventItemDeleted.Listen(this, EvItemDeleted);
    }

    void EvItemDeleted(PhotoBoothManager manager, PhotoBoothItem item)
    {
        if (item is PhotoBoothItem_Dino dino) m_vSlots[dino.SlotIndex].Visible = true;
    }

    DinosaurSO SpeciesOf(SaveFile.cZooDino dino) => _Gameplay.GetDino(dino._ID)!;
}
