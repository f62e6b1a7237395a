namespace Kroxy.Multidig;

/// <summary>The island that the player digs on alone. Every blow counts at once, and the save keeps the land.</summary>
public sealed class LocalIslandDig : Component, IIslandDig
{
    const int SetOfPickaxes = 10;

    public GameplaySO _Gameplay = null!;

    /// <summary>The portal, which counts the visits.</summary>
    public LocationSO _Location = null!;

    IslandMap? m_pMap;
    int m_nDay;

    static SaveFile.cMultiDigLocal Record => SaveGame.File.MultidigLocal;

    public MultiDigIslandSO Island => _Gameplay.GetMultiDigLocalIsland(Record._IslandIndex)!;
    public IslandMap Map => m_pMap ??= ReadMap();
    public bool IsMapKnown => true;
    public bool IsHazy => false;
    public int Slot => 0;

    /// <summary>A visit ends with the day on which it began: on the next, another island lies there.</summary>
    public int SecondsLeft => LocalIslandCycle.Now is { IsActive: true } today && today.Days == m_nDay ? today.SecondsLeft : 0;

    public (int Found, int All) Bones => (Map.Bones.Count(bone => bone.State != BuriedBone.EState.Buried), Map.Bones.Count);
    public int CoinsLeft { get => Record._CoinsLeftNo; set => Record._CoinsLeftNo = Math.Max(0, value); }
    public int PiggysLeft { get => Record._PiggysLeftNo; set => Record._PiggysLeftNo = Math.Max(0, value); }

    /// <summary>Throws new land, which stays until the save asks for another.</summary>
    public static void Renew(MultiDigIslandSO island)
    {
        var plan = new IslandPlan(island, bigBones: true);
        (Record._CoinsLeftNo, Record._PiggysLeftNo) = (island._CoinsNo, island._PiggysNo);
        (Record._Bones, Record._DecoMap, Record._StoneMap) = (plan.ServerBones, plan.DecoMap, []);
        Record._MapReady = true;
    }

    public int AddPickaxes(int left) => left + SetOfPickaxes;

    public void TryDig(int cell, Action<bool> answer)
    {
        Map.Dug[cell] = Slot;
        Record._StoneMap.Add(cell);
        foreach (var bone in Map.Bones)
            if (bone.State == BuriedBone.EState.Buried && IsDugFree(bone)) bone.Win();
        SaveGame.Save();
        answer(true);
    }

    protected override void OnStarted()
    {
        m_nDay = LocalIslandCycle.Now.Days;
        SaveGame.File._LocationVisitCounter.Add(_Location._ID, 1);
    }

    /// <summary>Bones that were dug free earlier are in their chests since then.</summary>
    IslandMap ReadMap()
    {
        if (!Record._MapReady) Renew(Island);
        var map = new IslandMap(Island, bigBones: true);
        map.Bury(Record._Bones);
        map.Decorate(Record._DecoMap);
        foreach (int cell in Record._StoneMap) map.Dug[cell] = Slot;
        m_pMap = map;
        foreach (var bone in map.Bones)
            if (IsDugFree(bone)) bone.State = BuriedBone.EState.Gone;
        return map;
    }

    bool IsDugFree(BuriedBone bone) => bone.Cells.All(Map.Dug.ContainsKey);
}
