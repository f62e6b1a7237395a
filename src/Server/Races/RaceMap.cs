namespace Kroxy.Server;

/// <summary>What lies on an island of the race. It comes from a player's game, so nothing of it is taken on trust.</summary>
/// <param name="BoneAt">The number of the bone below each cell that has one.</param>
/// <param name="Decorations">Pairs of a cell and a lot.</param>
sealed record RaceMap(int Size, RaceBone[] Bones, Dictionary<int, int> BoneAt, int[] Decorations)
{
    const int LongestList = 32_000;

    /// <exception cref="RefusalException">The lists do not describe this island.</exception>
    public static RaceMap Read(RaceJoin join, RaceIsland island)
    {
        var map = new RaceMap(join.IslandSize, List<RaceBone>(join.ServerBones), Pairs(join.BoneMap), List<int>(join.DecoMap));
        map.CheckCells();
        island.Check(map);
        Require.That(Pairs(join.BonesCount).ToHashSet().SetEquals(map.BoneAt.Values.CountBy(bone => bone)));
        return map;
    }

    /// <summary>Whether a pickaxe gets into the ground there.</summary>
    public bool IsDiggable(int cell) => cell >= 0 && cell < Size && !DecorationCells.Contains(cell);

    IEnumerable<int> DecorationCells => Decorations.Where((_, i) => i % 2 == 0);

    void CheckCells()
    {
        Require.That(Decorations.Length % 2 == 0);
        int[] taken = [.. BoneAt.Keys, .. DecorationCells];
        Require.That(taken.Distinct().Count() == taken.Length && taken.All(cell => cell >= 0 && cell < Size));
    }

    static T[] List<T>(string? text) => Envelope.Read<T[]>(Require.Text(text, LongestList));

    static Dictionary<int, int> Pairs(string? text)
    {
        int[][] pairs = [.. List<int>(text).Chunk(2)];
        Require.That(pairs.All(pair => pair.Length == 2) && pairs.DistinctBy(pair => pair[0]).Count() == pairs.Length);
        return pairs.ToDictionary(pair => pair[0], pair => pair[1]);
    }
}
