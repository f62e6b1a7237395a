namespace Kroxy.Server;

/// <summary>What lies on an island of the race. It comes from a player's game, so nothing of it is taken on trust.</summary>
/// <param name="BoneAt">The number of the bone below each cell that has one.</param>
/// <param name="Decorations">Pairs of a cell and a lot.</param>
sealed record RaceMap(int Size, RaceBone[] Bones, Dictionary<int, int> BoneAt, int[] Decorations)
{
    const int LargestIsland = 400, LongestList = 32_000;

    /// <exception cref="RefusalException">The lists do not describe an island.</exception>
    public static RaceMap Read(RaceJoin join)
    {
        var map = new RaceMap(join.IslandSize, List<RaceBone>(join.ServerBones), Pairs(join.BoneMap), List<int>(join.DecoMap));
        Require.That(map.Size is > 0 and <= LargestIsland);
        map.CheckCells();
        map.CheckBones(Pairs(join.BonesCount));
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

    void CheckBones(Dictionary<int, int> sizes)
    {
        Require.That(Bones.Length > 0 && sizes.Values.Sum() == BoneAt.Count);
        foreach (var bone in Bones)
        {
            Require.That(bone is { Index: > 0 } && BoneAt.GetValueOrDefault(bone.Pi) == bone.Index);
            Require.Text(bone.Id);
            Require.That(sizes.Remove(bone.Index, out int size) && size == BoneAt.Values.Count(index => index == bone.Index));
            Require.That(IsWithin(bone.Ox, size) && IsWithin(bone.Oy, size));
        }
        Require.That(sizes.Count == 0);
    }

    static bool IsWithin(int middle, int size) => middle >= 0 && middle <= 128 * size;

    static T[] List<T>(string? text) => Envelope.Read<T[]>(Require.Text(text, LongestList));

    static Dictionary<int, int> Pairs(string? text)
    {
        int[][] pairs = [.. List<int>(text).Chunk(2)];
        Require.That(pairs.All(pair => pair.Length == 2) && pairs.DistinctBy(pair => pair[0]).Count() == pairs.Length);
        return pairs.ToDictionary(pair => pair[0], pair => pair[1]);
    }
}
