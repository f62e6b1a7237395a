namespace Kroxy.Multidig;

/// <summary>The island that the player digs on alone. Every blow counts at once, and the save keeps the land.</summary>
public sealed class LocalIslandDig : Component, IIslandDig
{
    const int OwnSlot = 0;

    public GameplaySO _Gameplay = null!;

    /// <summary>The portal, which counts the visits.</summary>
    public LocationSO _Location = null!;

    IslandMap? m_pMap;
    int m_nDay;

    static SaveFile.cMultiDigLocal Record => SaveGame.File.MultidigLocal;

    public MultiDigIslandSO Island => _Gameplay.GetMultiDigLocalIsland(Record._IslandIndex)!;
    public IslandMap Map => m_pMap ??= ReadMap(Island);
    public bool IsMapKnown => true;
    public bool IsHazy => false;
    public int Slot => OwnSlot;

    /// <summary>A visit ends with the day on which it began: on the next, another island lies there.</summary>
    public int SecondsLeft => LocalIslandCycle.Now is { IsActive: true } today && today.Days == m_nDay ? today.SecondsLeft : 0;

    public (int Found, int All) Bones => (Map.Bones.Count(bone => bone.State != BuriedBone.EState.Buried), Map.Bones.Count);
    public int CoinsLeft { get => Record._CoinsLeftNo; set => Record._CoinsLeftNo = Math.Max(0, value); }
    public int PiggysLeft { get => Record._PiggysLeftNo; set => Record._PiggysLeftNo = Math.Max(0, value); }
    public int PickaxesLeft { get => Record._PickaxesLeftNo; set => Record._PickaxesLeftNo = value; }

    /// <summary>The save's land is that of this day, so whatever is left of it and of the pickaxes there still counts.</summary>
    public static bool Knows(LocalIslandCycle today) =>
        Record._MapReady && Record._IslandIndex == today.Level && SaveGame.File._MultidigLocalZeroTimerPlayed == today.Days;

    /// <summary>Throws new land, which stays until the save asks for another. A set of pickaxes comes with it.</summary>
    public static void Renew(MultiDigIslandSO island)
    {
        var plan = new IslandPlan(island, bigBones: true);
        (Record._CoinsLeftNo, Record._PiggysLeftNo) = (island._CoinsNo, island._PiggysNo);
        (Record._Bones, Record._DecoMap, Record._StoneMap) = (plan.ServerBones, plan.DecoMap, []);
        (Record._PickaxesLeftNo, Record._MapReady) = (IIslandDig.PickaxesInSet, true);
    }

    /// <summary>The save's land. Bones that were dug free earlier are in their chests since then.</summary>
    public static IslandMap ReadMap(MultiDigIslandSO island)
    {
        var map = new IslandMap(island, bigBones: true);
        map.Bury(Record._Bones);
        map.Decorate(Record._DecoMap);
        foreach (int cell in Record._StoneMap) map.Dug[cell] = OwnSlot;
        foreach (var bone in map.Bones)
            if (IsDugFree(bone, map)) bone.State = BuriedBone.EState.Gone;
        return map;
    }

    public void TryDig(int cell, Action<bool> answer)
    {
        Map.Dug[cell] = Slot;
        Record._StoneMap.Add(cell);
        foreach (var bone in Map.Bones)
            if (bone.State == BuriedBone.EState.Buried && IsDugFree(bone, Map)) bone.Win();
        answer(true);
    }

    public void AskForBones(Action<bool> answer) => answer(!Map.IsDugUp(pickaxesLeft: 0));

    protected override void OnStarted()
    {
        if (!Record._MapReady) Renew(Island);   // a maker has opened the scene by itself
        m_nDay = LocalIslandCycle.Now.Days;
        SaveGame.File._LocationVisitCounter.Add(_Location._ID, 1);
    }

    static bool IsDugFree(BuriedBone bone, IslandMap map) => bone.Cells.All(map.Dug.ContainsKey);
}
