namespace Kroxy.Multidig;

/// <summary>
/// Brings home the bones that the player has won in the race. The save knows which it has had, so one whose news was lost on
/// the way comes with the next, and none comes twice.
/// </summary>
public static class RacePrizes
{
    /// <summary>For a player who is not on the island any more.</summary>
    public static void Collect(MultiDigIslandSO island, RaceSetup setup)
    {
        var map = new IslandMap(island, bigBones: false);
        map.Bury(setup.Bones);
        Collect(map, setup.BonesOfMine);
    }

    public static void Collect(IslandMap map, List<int> won)
    {
        var had = SaveGame.File._MultiDigBonesWon;
        var owed = map.Bones.FindAll(bone => won.Contains(bone.Index) && !had.Contains(bone.Index));
        if (owed.Count == 0) return;
        foreach (var bone in owed)
        {
            had.Add(bone.Index);
            bone.Win();
        }
        SaveGame.Save();
    }
}
