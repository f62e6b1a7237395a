namespace Kroxy.Park;

/// <summary>Takes a hatched or rebuilt dinosaur to its cage, and has one built for the first of its kind.</summary>
public sealed class DinoDeliveries
{
    readonly KroxyParkManager m_pPark;

    internal DinoDeliveries(KroxyParkManager park) => m_pPark = park;

    /// <summary>The record of the cage, for which builders are called if there is none yet.</summary>
    public static SaveFile.cDinoCage OrderCage(DinosaurSO species)
    {
        string id = species._ID.ToString();
        SaveGame.File.CreateCage(id);
        var record = SaveGame.File.getCage(id)!;
        record._DinoID = id;
        if (!record._Ready && string.IsNullOrEmpty(record._UnderConstructionTime))
            record._UnderConstructionTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(species._MinutesToConstruct));
        return record;
    }

    public void Deliver(DinosaurSO species, SaveFile.cZooDino dino, bool fromEgg = false)
    {
        var cell = AddNewDinoToCage(species, dino, fromEgg);
        if (!m_pPark.IsParkEnabled) m_pPark.FocusCellOnParkEnabled = cell;
    }

    KroxyParkCell AddNewDinoToCage(DinosaurSO species, SaveFile.cZooDino dino, bool fromEgg)
    {
        if (m_pPark.GetCage(species) is { } cage)
        {
            if (fromEgg) cage.AddNewDinoFromEgg(dino);
            else cage.AddNewDinoFromReconstruction(dino);
            return cage;
        }
        if (m_pPark.GetCageUnderConstruction(species) is { } site)
        {
            site.InitNumDinosInBox();
            return site;
        }
        return m_pPark.Row.Extend(species, OrderCage(species));
    }
}
