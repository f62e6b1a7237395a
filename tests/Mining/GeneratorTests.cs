/*
 * Generates random mines from the stage settings and checks what holds for each plan or for a
 * share of them, since no single grid can be foretold. The two static queries at the end yield one
 * text per broken rule, so a plan passes when both are empty. The last test builds small plans by
 * hand instead, and shows where Hide puts a find.
 */
using static Kroxy.Mining.MineCellType;

namespace Kroxy.Tests.Mining;

public sealed class GeneratorTests : WorldTest
{
    static readonly int GridsPerStage = Rounds.Usually(20);

    [WorldFact]
    public void Every_stage_keeps_its_budgets_holds_its_things_and_has_room_for_its_bones()
    {
        HashSet<MineCellType> met = [];
        foreach (var stage in Economy.All<MineStageSettings>())
            for (int grid = 0; grid < GridsPerStage; grid++)
            {
                var plan = MineGenerator.Generate(stage, piggyUnlocked: true);
                met.UnionWith(plan.Places.Select(place => plan[place]));
                AssertNone(BrokenBudgets(stage, plan).Concat(LooseThings(stage, plan)).Select(fault => $"{stage}: {fault}"));
                // Hide reserves the room it returns, so the calls add up: the bones, by turns two
                // by one and two by two, must fit side by side.
                for (int bone = 0; bone < stage._MaxNumBones; bone++)
                    Assert.True(plan.Hide(2, 1 + bone % 2) is not null, $"{stage} has no room for bone {bone}");
            }
        // Cuts both ways: a type that no grid contained fails here, and so does SAND_WEAK if the
        // generator ever places it.
        Assert.Equal([SAND_WEAK], Enum.GetValues<MineCellType>().Except(met));
    }

    [WorldFact]
    public void Beyond_the_first_mine_most_digs_have_explosives_that_set_one_another_off()
    {
        // Links are mutual, so a lone pair counts two cells. Reaching three takes a longer chain
        // or a second pair.
        AssertNone(
            from stage in Economy.All<MineStageSettings>().Where(stage => stage._StageID != "mine_meadow")
            let plans = Enumerable.Range(0, GridsPerStage).Select(_ => MineGenerator.Generate(stage, piggyUnlocked: true))
            where plans.Count(plan => plan.Places.Count(place => IsLinked(plan, place)) >= 3) < GridsPerStage / 2
            select $"{stage} has too few chains");

        static bool IsLinked(MinePlan plan, GridPoint place) =>
            Explodes(plan, place) && MineGrid.Sides.Any(side => Explodes(plan, place + side));

        // The whole "or" list is one pattern, so Contains guards all of it and the neighbours of a
        // rim cell may lie outside the plan.
        static bool Explodes(MinePlan plan, GridPoint place) =>
            plan.Contains(place) && plan[place] is SAND_BOMB or SAND_BOMB_REMOTE or DYNAMITE or DYNAMITE_FLY or EXPLOSIVE_GAS;
    }

    [WorldFact]
    public void A_mine_of_the_map_has_no_gravity_and_often_an_explosive_beside_a_rock_with_room_behind_it()
    {
        var stage = Economy.All<MineStageSettings>().Single(stage => stage._StageID.StartsWith("mine_") && !stage._GravityActive);
        var plans = Enumerable.Range(0, GridsPerStage).Select(_ => MineGenerator.Generate(stage, piggyUnlocked: true));
        Assert.InRange(plans.Count(plan => plan.Places.Any(place => CanBePushed(plan, place))), GridsPerStage / 4, GridsPerStage);

        // The explosive must be on one side and the empty cell on the opposite one, because a
        // blast drives the rock away from itself.
        static bool CanBePushed(MinePlan plan, GridPoint place) => plan[place] == ROCK && MineGrid.Sides.Any(side =>
            plan[place + side] is SAND_BOMB or DYNAMITE && plan[place.X - side.X, place.Y - side.Y] == EMPTY);
    }

    [WorldFact]
    public void There_is_no_gem_dust_without_the_piggy_bank()
    {
        var stage = new MineStageSettings { _CellsSettings = [new() { _Type = SAND_GEM_DUST, _MinNumCells = 5 }] };
        var plan = MineGenerator.Generate(stage, piggyUnlocked: false);
        Assert.All(plan.Places, place => Assert.Equal(EMPTY, plan[place]));
    }

    [WorldFact]
    public void A_find_lies_covered_above_the_fallen_rocks_and_clear_of_piles_and_other_finds()
    {
        // Only the middle row is left: the rock will fill the bottom, and a pile lies in the top.
        var plan = new MinePlan(2, 3) { [0, 0] = SAND, [0, 1] = SAND, [0, 2] = ROCK, [1, 2] = SAND_COIN };
        // The find takes the whole middle row, although (1, 1) was never filled, so the same call
        // finds no room the second time.
        Assert.Equal(new GridPoint(0, 1), plan.Hide(2, 1));
        Assert.Null(plan.Hide(2, 1));
        Assert.Null(new MinePlan(2, 2).Hide(1, 1));
        Assert.Null(new MinePlan(1, 2, gravity: false) { [0, 1] = ROCK }.Hide(1, 1));
    }

    /// <summary>
    /// A trigger must occur at least once. Another type may be missing unless its weight is 1, but
    /// once present it must reach its minimum: with a minimum of 3 and a weight of 0.5, none passes
    /// and two fail.
    /// </summary>
    static IEnumerable<string> BrokenBudgets(MineStageSettings stage, MinePlan plan) =>
        from cell in stage._CellsSettings.Concat(stage._CellsSettingsPriority)
        let count = plan.Places.Count(place => plan[place] == cell._Type)
        let least = cell._Type.IsTrigger ? 1 : cell._ProbWeightOnAwake == 1 || count > 0 ? cell._MinNumCells : 0
        where count < least || count > cell._MaxNumCells
        select $"{count} of {cell._Type}";

    /// <summary>
    /// Things held from outside the plan pass, which covers the floor, the ceiling and the (-1, -1)
    /// given to whatever needs no holder.
    /// </summary>
    static IEnumerable<string> LooseThings(MineStageSettings stage, MinePlan plan) =>
        from place in plan.Places
        let holder = plan[place] switch
        {
            ROCK or DYNAMITE or CONTAINER or WATER when stage._GravityActive => place with { Y = place.Y - 1 },
            DYNAMITE_FLY => place with { Y = place.Y + 1 },
            _ => new(-1, -1),
        }
        where plan.Contains(holder) && !plan[holder].IsGround
        select $"{plan[place]} at {place} is held by {plan[holder]}";
}
