namespace Kroxy.Workshop;

/// <summary>Whether a cage can take one more dinosaur, or else what would make room.</summary>
public enum CageVacancy { Free, Upgrade, Merge, Release, None, Unopened }

/// <summary>What a crate tells the workshop: whose bones to bring, and how it stands with their cage.</summary>
public sealed record WorkshopOrder(DinosaurSO Species, CageVacancy Room)
{
    /// <param name="cage">Null while it is being built: then the dinosaurs gather in a box.</param>
    public WorkshopOrder(DinosaurSO species, KroxyParkCell_Cage? cage) : this(species, RoomFor(species, cage)) { }

    static CageVacancy RoomFor(DinosaurSO species, KroxyParkCell_Cage? cage) =>
        SaveGame.File.getCage($"{species._ID}") is not { } record || record.isCapacityAvailable() ? CageVacancy.Free
        : cage is null or { HasDinoBox: true } ? CageVacancy.Unopened
        : !cage.IsMaxLevelUpgrade ? CageVacancy.Upgrade
        : cage.GetCanMergeDinos() ? CageVacancy.Merge
        : cage.NumTotems < SaveFile.cDinoCage.MaxGolds ? CageVacancy.Release
        : CageVacancy.None;
}
