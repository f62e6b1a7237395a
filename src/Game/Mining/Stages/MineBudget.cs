using static Kroxy.Mining.MineStageSettings;

namespace Kroxy.Mining;

/// <summary>The types of cell that one dig has on offer, each until as many are made as its stage allows.</summary>
sealed class MineBudget(MineStageSettings stage, bool piggyUnlocked)
{
    readonly Dictionary<MineCellType, int> m_vCreated = [];

    readonly List<CellSettings> m_vOffered = [.. stage._CellsSettings.Where(cell =>
        (piggyUnlocked || cell._Type != MineCellType.SAND_GEM_DUST) && cell._MaxNumCells > 0
        && Dice.Value <= cell._ProbWeightOnAwake)];

    /// <summary>The types on offer that have not reached their minimum.</summary>
    public List<MineCellType> Lacking =>
        [.. m_vOffered.Where(cell => m_vCreated.GetValueOrDefault(cell._Type) < cell._MinNumCells).Select(cell => cell._Type)];

    public void DecNumAvailableCells(MineCellType type)
    {
        int created = m_vCreated[type] = m_vCreated.GetValueOrDefault(type) + 1;
        m_vOffered.RemoveAll(cell => cell._Type == type && created >= cell._MaxNumCells);
    }

    /// <summary>By weight among the types that fit; any type if none does.</summary>
    public MineCellType GetRandomAvailableCellType(Func<MineCellType, bool> fits) =>
        DrawAmong(fits) ?? (m_vOffered.Count > 0 ? Dice.Pick(m_vOffered)._Type : MineCellType.EMPTY);

    /// <summary>The ground that holds a thing in its place.</summary>
    public MineCellType GetAvailableSandType() =>
        DrawAmong(type => type is MineCellType.SAND or MineCellType.SAND_COIN) ?? MineCellType.SAND;

    MineCellType? DrawAmong(Func<MineCellType, bool> fits)
    {
        var candidates = m_vOffered.FindAll(cell => fits(cell._Type));
        float drawn = Dice.Range(0, candidates.Sum(cell => cell._ProbWeight)), total = 0;
        return (candidates.Find(cell => (total += cell._ProbWeight) >= drawn) ?? candidates.LastOrDefault())?._Type;
    }
}
