namespace Kroxy.Workshop;

/// <summary>Whether a cage can take one more dinosaur, or else what would make room.</summary>
public enum CageVacancy { Free, Upgrade, Merge, Release, None }

/// <summary>What a crate tells the workshop: whose bones to bring, and how it stands with their cage.</summary>
public static class WorkshopOrder
{
    const string SpeciesKey = "ReconstructionDinoID", RoomKey = "ReconstructionDinoMAX";
    const int Nobody = -1;

    /// <summary>False if the workshop has yet to fetch an order that comes first.</summary>
    public static bool Place(DinosaurSO species, KroxyParkCell_Cage? cage)
    {
        if (Preferences.GetInt(SpeciesKey, Nobody) >= (int)species._ID) return false;
        Preferences.SetInt(SpeciesKey, (int)species._ID);
        Preferences.SetInt(RoomKey, (int)RoomIn(cage));
        return true;
    }

    public static (eDinoID Species, CageVacancy Room) Take()
    {
        var order = ((eDinoID)Math.Max(Preferences.GetInt(SpeciesKey, Nobody), 0), (CageVacancy)Preferences.GetInt(RoomKey));
        Cancel();
        return order;
    }

    public static void Cancel() => Preferences.SetInt(SpeciesKey, Nobody);

    static CageVacancy RoomIn(KroxyParkCell_Cage? cage) =>
        cage is not { IsCurrentLevelCageFull: true } ? CageVacancy.Free
        : !cage.IsMaxLevelUpgrade ? CageVacancy.Upgrade
        : cage.GetCanMergeDinos() ? CageVacancy.Merge
        : cage.NumTotems < SaveFile.cDinoCage.MaxGolds ? CageVacancy.Release
        : CageVacancy.None;
}
