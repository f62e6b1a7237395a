/*
 * Routes two events, an egg collected and a reconstruction completed, into one delivery. An egg's
 * dinosaur is first created in its cage's record, while a rebuilt one arrives ready made. Deliver
 * then finds or builds the place for it in the park.
 */
namespace Kroxy.Park;

/// <summary>Takes a hatched or rebuilt dinosaur to its cage, and has one built for the first of its kind.</summary>
sealed class DinoDeliveries(KroxyParkManager park)
{
    public void RegisterStaticEvents()
    {
        KroxyIncubatorPage.EventButtonCollectPressed.Listen(park, EvIncubatorButtonCollectEggPressed);
        KroxyReconstructionPage.EventDinoCompleted.Listen(park, EvReconstructionDinoCompleted);
    }

    void Deliver(DinosaurSO species, SaveFile.cZooDino dino, bool fromEgg)
    {
        var cell = AddNewDinoToCage(species, dino, fromEgg);
        // With the park not enabled, the cell is remembered so that the park can focus it later.
        if (!park.IsParkEnabled) park.FocusCellOnParkEnabled = cell;
    }

    KroxyParkCell AddNewDinoToCage(DinosaurSO species, SaveFile.cZooDino dino, bool fromEgg)
    {
        // Tried in order: a standing cage, a site still being built, and only then a new cell.
        if (park.GetCage(species) is { } cage)
        {
            if (fromEgg) cage.AddNewDinoFromEgg(dino);
            else cage.AddNewDinoFromReconstruction(dino);
            return cage;
        }
        if (park.GetCageUnderConstruction(species) is { } site)
        {
            site.InitNumDinosInBox();
            return site;
        }
        return park.Row.Extend(species, RecordOf(species));
    }

    /// <summary>
    /// Runs twice for the first egg of a kind, here for the record and again when the row is
    /// extended, so CreateCage must keep an existing record or the new dinosaur would be lost.
    /// </summary>
    static SaveFile.cDinoCage RecordOf(DinosaurSO species)
    {
        string id = species._ID.ToString();
        SaveGame.File.CreateCage(id);
        var record = SaveGame.File.getCage(id)!;
        record._DinoID = id;
        return record;
    }

    void EvIncubatorButtonCollectEggPressed(KroxyEggsManager.EggData egg, SaveFile.cDinoCage? record)
    {
        KroxyParkManager.EventIncubatorButtonCollectEggPressed.FastInvoke(park, egg, record);
        if (park._Gameplay.GetDino(egg.DinoID) is not { } species) return;
        SaveGame.File.DiscoverID(egg.DinoID);
        record ??= RecordOf(species);
        // Set once: with 30 minutes to construct, an egg at 12:00 gives 12:30, and another at
        // 12:10 leaves that alone.
        if (!record._Ready && string.IsNullOrEmpty(record._UnderConstructionTime))
            record._UnderConstructionTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(species._MinutesToConstruct));
        record._AutoShow = true;
        var dino = egg.IsSpecial ? record.CreateSpecialDino(egg.DinoID) : record.CreateDino(egg.DinoID, 1);
        Deliver(species, dino, fromEgg: true);
    }

    void EvReconstructionDinoCompleted(bool first, DinosaurSO species, SaveFile.cZooDino dino) =>
        Deliver(species, dino, fromEgg: false);
}
