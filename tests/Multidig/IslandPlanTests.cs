/*
 * Throws an IslandPlan from an island's settings, feeds its flat lists to an IslandMap and checks
 * that both agree. The other tests use a tiny or hand-filled island to show what happens to bones
 * without room, to the sonar and to bad data.
 */
namespace Kroxy.Tests.Multidig;

/// <summary>How islands are thrown, and what their maps make of it.</summary>
public sealed class IslandPlanTests : WorldTest
{
    [WorldFact]
    public void Every_island_hides_all_its_bones_and_their_map_can_be_read_back()
    {
        foreach (var island in Economy.All<MultiDigIslandSO>())
        {
            bool isLocal = island._ID.StartsWith("local");
            var plan = new IslandPlan(island, isLocal);
            var map = new IslandMap(island, isLocal);
            map.Bury(plan.ServerBones);
            map.Decorate(plan.DecoMap);

            // With ten bones and one to three extra ones, the count must lie between 11 and 13.
            int fewest = island._Dinosaur!._AllBones.Length + island._MinMaxExtraBones.Min;
            Assert.InRange(map.Bones.Count, fewest, fewest + island._MinMaxExtraBones.Max - island._MinMaxExtraBones.Min);
            // The plan's lists are flat pairs: cell and bone number here, bone number and cell
            // count below. Hence the halving further down.
            Assert.Equal(plan.BoneMap, map.Bones.SelectMany(bone => bone.Cells.SelectMany(cell => new[] { cell, bone.Index })));
            Assert.Equal(plan.BonesCount, map.Bones.SelectMany(bone => new[] { bone.Index, bone.Cells.Count }));
            Assert.Equal(island._DeconNo, map.Decorations.Count);
            Assert.All(map.Decorations.Values, lot => Assert.InRange(lot, 1, 99));
            int taken = plan.BoneMap.Count / 2 + island._DeconNo;   // nothing lies on another
            Assert.Equal(map.Size - taken, map.FreeCells().Count);
        }
    }

    [WorldFact]
    public void A_bone_that_fits_nowhere_is_left_out_and_keeps_its_number()
    {
        BoneSO plank = new() { _ID = "plank", _Width = 2, _Height = 2 }, chip = new() { _ID = "chip", _Width = 1, _Height = 1 };
        var species = new DinosaurSO { _AllBones = [plank, chip] };
        var island = new MultiDigIslandSO { _Width = 1, _Height = 1, _DeconNo = 5, _Dinosaur = species };
        var plan = new IslandPlan(island, bigBones: false);
        ExpectError("Bad Guard");
        // Cell 0 belongs to bone 2, and bone 2 has one cell. The chip keeps its second number
        // though the plank is missing, and no cell remains for the five decorations.
        Assert.Equal([0, 2, 2, 1], [.. plan.BoneMap, .. plan.BonesCount, .. plan.DecoMap]);
    }

    [WorldFact]
    public void The_sonar_hears_only_bones_that_can_still_be_won_and_clouds_part_around_the_players_own_holes()
    {
        var island = Economy.Named<MultiDigIslandSO>("local_1");
        var map = new IslandMap(island, bigBones: true);
        map.Bury([new() { index = 1, id = island._Dinosaur!._AllBones[0]._ID, pi = 0 }]);   // two by two
        // The bone covers columns 0 and 1, so cell 4 is three steps away. Here -1 stands for null.
        Assert.Equal([0, 0, 1, 3, 7], new[] { 0, 10, 2, 4, 8 }.Select(cell => map.DistanceToBone(cell) ?? -1));
        map.Bones[0].State = BuriedBone.EState.Gone;
        Assert.Null(map.DistanceToBone(0));

        (map.Dug[40], map.Dug[0]) = (3, 4);
        // Hole 40 opens itself and all cells within two steps, 1 + 4 + 8. The hole at 0 is another
        // player's and adds nothing.
        Assert.Equal(13, map.ExploredBy(3).Count);
        Assert.Contains(map.PlaceOf(42), map.ExploredBy(3));
    }

    [WorldFact]
    public void Bones_that_do_not_belong_on_the_island_are_refused()
    {
        var island = Economy.All<MultiDigIslandSO>()[0];
        var map = new IslandMap(island, bigBones: false);
        string id = island._Dinosaur!._AllBones[0]._ID;
        map.Bury([new() { id = id, pi = map.Size }, new() { id = id, pi = -1 }, new() { id = "nonsense" }, new()]);
        // Read as pairs of cell and lot, two have a cell off the island, the pair for cell 3 has
        // its lot raised to 0, and the last number has no partner.
        map.Decorate([-1, 5, map.Size, 5, 3, int.MinValue, 0]);
        Assert.Equal((0, 1, 0), (map.Bones.Count, map.Decorations.Count, map.Decorations[3]));
    }
}
