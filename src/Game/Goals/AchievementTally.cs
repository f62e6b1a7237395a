namespace Kroxy.Goals;

/// <summary>What the cages of a save add up to, as far as goals ask.</summary>
sealed class AchievementTally
{
    readonly Dictionary<string, int> m_GoldStatuesNo = [];

    /// <summary>A level once seen goes on counting after that dinosaur has left.</summary>
    readonly Dictionary<string, int> _DinoLevel = [];

    /// <summary>Built cages whose box has been opened.</summary>
    public int TotalSpeciesNo { get; private set; }

    /// <summary>Built cages, opened or not.</summary>
    public int TotalSpeciesNoBoxed { get; private set; }

    public bool DinoWasCombined { get; private set; }

    public int LevelOf(string species) => _DinoLevel.GetValueOrDefault(species);
    public int TotemsOf(string species) => m_GoldStatuesNo.GetValueOrDefault(species);

    /// <summary>For another save, which must not profit from this one's dinosaurs.</summary>
    public void Forget()
    {
        _DinoLevel.Clear();
        DinoWasCombined = false;
    }

    public void Recount(SaveFile save)
    {
        m_GoldStatuesNo.Clear();
        TotalSpeciesNo = TotalSpeciesNoBoxed = 0;
        foreach (var (species, cage) in save._Cages)
        {
            if (cage.isUnderConstruction()) continue;
            TotalSpeciesNoBoxed++;
            if (cage._FirstTime) continue;
            TotalSpeciesNo++;
            m_GoldStatuesNo[species] = cage._GoldsNo;
            foreach (var dino in cage._Dinos) _DinoLevel[species] = Math.Max(LevelOf(species), dino._Level);
            DinoWasCombined |= LevelOf(species) >= 2;
        }
    }
}
