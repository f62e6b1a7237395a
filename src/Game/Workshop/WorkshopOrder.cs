namespace Kroxy.Workshop;

/// <summary>Whether a cage can take one more dinosaur, or else what would make room.</summary>
public enum CageVacancy { Free, Upgrade, Merge, Release, None }

/// <summary>What a crate tells the workshop: whose bones to bring, and how it stands with their cage.</summary>
public sealed record WorkshopOrder(DinosaurSO Species, CageVacancy Room)
{
    public WorkshopOrder(DinosaurSO species, KroxyParkCell_Cage? cage) : this(species, RoomIn(cage)) { }

    static CageVacancy RoomIn(KroxyParkCell_Cage? cage) =>
        cage is not { IsCurrentLevelCageFull: true } ? CageVacancy.Free
        : !cage.IsMaxLevelUpgrade ? CageVacancy.Upgrade
        : cage.GetCanMergeDinos() ? CageVacancy.Merge
        : cage.NumTotems < SaveFile.cDinoCage.MaxGolds ? CageVacancy.Release
        : CageVacancy.None;
}
