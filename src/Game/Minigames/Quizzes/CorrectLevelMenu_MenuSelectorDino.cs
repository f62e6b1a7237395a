namespace Kroxy.Minigames;

/// <summary>The dinosaurs that wait to be sorted. Each can be pulled out once, onto an empty place.</summary>
public sealed class CorrectLevelMenu_MenuSelectorDino : SlotStrip<(DinosaurSO Species, int Level)>
{
    const float GrowthInHand = 1.2f;

    public CorrectLevelManager _Quiz = null!;

    CorrectLevelStageSlot? m_pLastSlot;

    protected override bool DragsOut => true;

    protected override void Bind(StripSlot slot, (DinosaurSO Species, int Level) dino)
    {
        // The sizes are a clue, here as on the stage; no box is taller than its picture, so all stand on the grass.
        var place = _Quiz._Slots[0];
        slot.Object.Name = $"Aged{dino.Level}";
        slot.ShowDino(dino.Species, dino.Level - 1, _Quiz._SpecialDinosActive);
        var (picture, room) = (slot._Sprite, slot._Sprite.Transform.Size * place.RoomFor(dino.Level) / place._DinoRoot.Size);
        var fit = room / picture.Sprite!.Size;
        picture.Transform.Size = picture.Sprite.Size * MathF.Min(fit.X, fit.Y);

        // The puppet is painted while it waits, so that it stands there the moment it is dropped.
        Pictures.Order(dino.Species.GetSkeletalTemplate(dino.Level - 1)!.Prototype);
    }

    protected override Vector2 CarriedSize(StripSlot slot) => _Quiz._Slots[0].RoomFor(this[slot].Level) * GrowthInHand;

    protected override void OnCarried(StripSlot slot, Vector2 point) => Offer(PlaceAt(point));

    protected override void OnReleased(StripSlot slot) => Offer(null);

    protected override bool OnDropped(StripSlot slot, Vector2 point)
    {
        if (PlaceAt(point) is not { } place) return false;
        slot.Visible = false;
        place.SetDino(this[slot].Species, this[slot].Level, _Quiz._SpecialDinosActive);
        return true;
    }

    CorrectLevelStageSlot? PlaceAt(Vector2 point)
    {
        foreach (var place in _Quiz._Slots)
            if (place.Takes(point)) return place;
        return null;
    }

    void Offer(CorrectLevelStageSlot? place)
    {
        m_pLastSlot?.CanBeSelected(false);
        (m_pLastSlot = place)?.CanBeSelected(true);
    }
}
