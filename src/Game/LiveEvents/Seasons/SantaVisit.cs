namespace Kroxy.LiveEvents;

/// <summary>
/// In winter Santa flies over as the park opens, twice a day at most, and leaves a present on one of its cells.
/// </summary>
public sealed class SantaVisit : Component
{
    const int HoursBetweenVisits = 12;

    public BoolVariable _SpecialEvent_Christmass = null!, _SpecialEvent_SantaAvailable = null!;
    public Template _Sleigh = null!;
    public Template<XMasGift> _ChristmassGift = null!;

    /// <summary>No present lies in the player's own park, and the last one came long enough ago.</summary>
    public static bool IsGiftDue => !KroxySpectatorManager.SpectatorMode
        && string.IsNullOrEmpty(SaveGame.File._SeasonGiftPlaceID2020)
        && HoursSinceGift is null or >= HoursBetweenVisits;

    static double? HoursSinceGift => (TimeManager.Now - DateText.Read(SaveGame.File._SeasonGiftDay2020))?.TotalHours;

    static IEnumerable<(KroxyParkCell Cell, Transform Slot)> Slots =>
        KroxyParkManager.singleton.GetAllCells().SelectMany(cell => cell._SpecialEventSlots.Select(slot => (cell, slot)));

    protected override void OnCreated()
    {
        _SpecialEvent_SantaAvailable.Value = false;
        KroxyParkManager.EventInitCompleted.Listen(this, EvParkInitCompleted);
    }

    void EvParkInitCompleted(KroxyParkManager park)
    {
        park.Opening.AddStep(() => Come(park));
        if (_SpecialEvent_Christmass.Value && !KroxySpectatorManager.SpectatorMode) RestoreGift();
    }

    void RestoreGift()
    {
        string? place = SaveGame.File._SeasonGiftPlaceID2020;
        if (Slots.FirstOrDefault(it => it.Cell.GetSpecialEventID(it.Slot) == place) is ({ } cell, var slot)) PutGift(cell, slot);
        else SaveGame.File._SeasonGiftPlaceID2020 = "";
    }

    IEnumerator<Wait> Come(KroxyParkManager park)
    {
        if (!_SpecialEvent_Christmass.Value || !_SpecialEvent_SantaAvailable.Value || !IsGiftDue) yield break;
        using var hold = KroxyGameInput.Hold(this);
        park.BlackVisible = true;
        _Sleigh.Instantiate(park._ParkCamera.Object);
        yield return KroxyParkIntroSanta.EventIntroCompleted.Next();
        park.BlackVisible = false;
        // Best where the player does not look.
        var slots = Slots.GroupBy(it => it.Cell.IsInView).MinBy(seen => seen.Key)?.ToList();
        if (slots is not null && Dice.Pick(slots) is var (cell, slot)) PutGift(cell, slot);
        SaveGame.File._SeasonGiftDay2020 = DateText.Invariant(TimeManager.Now);
        SaveGame.Save();
    }

    void PutGift(KroxyParkCell cell, Transform slot)
    {
        _ChristmassGift.Instantiate(slot.Object).Init(cell.ParkManager);
        SaveGame.File._SeasonGiftPlaceID2020 = cell.GetSpecialEventID(slot);
    }
}

/// <summary>The sleigh's flight over the park; its clip says when it is over.</summary>
public sealed class KroxyParkIntroSanta : Component
{
    public static QelEvent EventIntroCompleted;

    public AudioClip? _SfxSanta;

    public void OnAnimationCompleted()
    {
        Destroy(Object);
        EventIntroCompleted.FastInvoke();
    }

    protected override void OnCreated() => KroxySfxManager.PlayOnceSfx(_SfxSanta);
}
