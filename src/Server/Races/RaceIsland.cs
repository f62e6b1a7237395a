namespace Kroxy.Server;

/// <summary>
/// An island as the game's tables describe it. The map that a player brings has to keep to it, or the others would be cheated.
/// </summary>
sealed record RaceIsland(string _ID, int _Width, int _Height, int _DeconNo, string _Dinosaur, int[] _MinMaxExtraBones)
{
    static readonly Lazy<RaceIsland[]> m_vAll = new(() =>
    [
        .. from entry in Balance.Read<Gameplay>("GameplaySO")._MultiDigIslandsData
           join island in Balance.Read<RaceIsland[]>("MultiDigIslandSO") on entry._ID equals island._ID
           select island,
    ]);

    readonly Dictionary<string, Bone> m_vBones =
        Balance.Read<Bone[]>("BoneSO").Where(bone => bone._DinoID == _Dinosaur).ToDictionary(bone => bone._ID);

    /// <summary>The islands take turns.</summary>
    public static RaceIsland Of(Calendar.Round round) => m_vAll.Value[round.Number % m_vAll.Value.Length];

    public void Check(RaceMap map)
    {
        Require.That(map.Size == _Width * _Height && map.Decorations.Length == 2 * _DeconNo);
        Require.That(map.Bones.All(bone => bone is { Index: > 0, Id: not null }));
        Require.That(m_vBones.Keys.ToHashSet().SetEquals(map.Bones.Select(bone => bone.Id!)));
        Require.That(map.Bones.DistinctBy(bone => bone.Index).Count() == map.Bones.Length);
        int extra = map.Bones.Length - m_vBones.Count;
        Require.That(extra >= _MinMaxExtraBones[0] && extra <= _MinMaxExtraBones[1]);
        Require.That(map.Bones.Sum(bone => CheckCells(bone, map.BoneAt)) == map.BoneAt.Count);
    }

    /// <summary>A bone lies under a whole block of cells, which are counted.</summary>
    int CheckCells(RaceBone bone, Dictionary<int, int> boneAt)
    {
        var (_, width, height) = m_vBones[bone.Id!];
        if (bone.R) (width, height) = (height, width);
        Require.That(bone.Ox == 128 * (width - 1) && bone.Oy == 128 * (height - 1) && bone.Pi % _Width + width <= _Width);
        for (int i = 0; i < width * height; i++)
            Require.That(boneAt.GetValueOrDefault(bone.Pi + i % width + i / width * _Width) == bone.Index);
        return width * height;
    }

    sealed record Gameplay(Entry[] _MultiDigIslandsData);
    sealed record Entry(string _ID);

    sealed record Bone(string _ID, int _Width, int _Height)
    {
        public string _DinoID { get; init; } = "";
    }
}
