namespace Kroxy.Multidig;

/// <summary>An island as it is thrown for a new game: the bones of a dinosaur, some of them twice, and the scenery.</summary>
public sealed class IslandPlan
{
    const int Tries = 1000;

    readonly MultiDigIslandSO m_pIsland;
    readonly bool m_bBigBones;
    readonly HashSet<int> m_vTaken = [];

    /// <summary>Bones on an island that the player digs on alone are larger.</summary>
    public IslandPlan(MultiDigIslandSO island, bool bigBones)
    {
        (m_pIsland, m_bBigBones) = (island, bigBones);
        int index = 0;
        foreach (var bone in DrawBones(island)) Bury(bone, ++index);
        Decorate();
    }

    public List<MultiDigView.cServerBone> ServerBones { get; } = [];

    /// <summary>Pairs: a cell, and the bone below it.</summary>
    public List<int> BoneMap { get; } = [];

    /// <summary>Pairs: a bone, and the number of its cells.</summary>
    public List<int> BonesCount { get; } = [];

    /// <summary>Pairs: a cell, and the lot that picks what stands on it.</summary>
    public List<int> DecoMap { get; } = [];

    static List<BoneSO> DrawBones(MultiDigIslandSO island)
    {
        var bones = island._Dinosaur?.GetAllBones() ?? [];
        List<BoneSO> pool = [.. bones];
        var (min, max) = island._MinMaxExtraBones;
        for (int extra = Math.Min(Dice.Range(min, max + 1), pool.Count); extra > 0; extra--) bones.Add(pool.RemoveRandom());
        return bones;
    }

    void Bury(BoneSO bone, int index)
    {
        bool turned = Dice.Value > 0.5f;
        var steps = IslandMap.Footprint(bone, m_bBigBones, turned);
        for (int i = 0; i < Tries; i++)
        {
            int x = Dice.Range(0, m_pIsland._Width), y = Dice.Range(0, m_pIsland._Height);
            if (!Array.TrueForAll(steps, step => IsFree(x + step.x, y + step.y))) continue;
            foreach (var step in steps)
            {
                int cell = CellAt(x + step.x, y + step.y);
                m_vTaken.Add(cell);
                BoneMap.AddRange([cell, index]);
            }
            BonesCount.AddRange([index, steps.Length]);
            ServerBones.Add(new()
            {
                index = index, id = bone._ID, pi = CellAt(x, y), r = turned,
                ox = Maths.Round((float)steps.Average(step => step.x) * 256),
                oy = Maths.Round((float)steps.Average(step => step.y) * 256),
            });
            return;
        }
        Log.Error($"Bad Guard: {bone._ID} finds no room on {m_pIsland._ID}.");
    }

    void Decorate()
    {
        var land = Enumerable.Range(0, m_pIsland._Width * m_pIsland._Height);
        List<int> free = [.. land.Except(m_vTaken).Except(m_pIsland._Path)];
        for (int i = Math.Min(m_pIsland._DeconNo, free.Count); i > 0; i--)
            DecoMap.AddRange([free.RemoveRandom(), Dice.Range(1, 100)]);
    }

    bool IsFree(int x, int y) => x < m_pIsland._Width && y < m_pIsland._Height && !m_vTaken.Contains(CellAt(x, y));
    int CellAt(int x, int y) => x + y * m_pIsland._Width;
}
