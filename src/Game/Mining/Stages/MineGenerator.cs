/*
 * Turns a stage's settings into a plan in three passes that share one plan and one budget:
 * triggers, then the cells still empty, then extra cells towards the minimums. The passes write
 * through Create, which counts the cell and may at once fill a neighbour to hold it. Their order
 * matters: Fill skips what the triggers put down, and TopUp overwrites only empty cells and plain
 * sand.
 */
using static Kroxy.Mining.MineCellType;

namespace Kroxy.Mining;

/// <summary>Plans a new mine for every dig, in which everything lies still until the player disturbs it.</summary>
public sealed class MineGenerator
{
    readonly MineStageSettings m_pStage;
    readonly MineBudget m_pBudget;
    readonly MinePlan m_pPlan;

    MineGenerator(MineStageSettings stage, bool piggyUnlocked) => (m_pStage, m_pBudget, m_pPlan) =
        (stage, new(stage, piggyUnlocked), new(stage._NumColumns, stage._NumRows, stage._GravityActive));

    int TopRow => m_pStage._NumRows - 1;

    /// <param name="piggyUnlocked">Gem dust is of no use without the piggy bank.</param>
    public static MinePlan Generate(MineStageSettings stage, bool piggyUnlocked)
    {
        var generator = new MineGenerator(stage, piggyUnlocked);
        generator.PlaceTriggers();
        generator.Fill();
        generator.TopUp();
        return generator.m_pPlan;
    }

    void PlaceTriggers()
    {
        foreach (var triggers in m_pStage._CellsSettingsPriority.Where(cell => cell._Type.IsTrigger))
            foreach (var place in Shuffled(m_pPlan.Places.Where(place => place.Y == 0)).Take(triggers._MaxNumCells))
                Create(triggers._Type, place);
    }

    void Fill()
    {
        // Emptiness is checked on reaching each place, because an earlier Create may have put a
        // support there.
        foreach (var place in m_pStage._UseLegacyCreateDungeon ? m_pPlan.Places : Shuffled(m_pPlan.Places))
            if (m_pPlan[place] == EMPTY)
                Create(m_pBudget.GetRandomAvailableCellType(type => CanBePlacedOnInit(type, place)), place);
    }

    void TopUp()
    {
        // Each round adds one cell of a lacking type. It ends when none is lacking, or when the
        // drawn type fits nowhere, even if others are still short.
        while (m_pBudget.Lacking is [_, ..] lacking)
        {
            var type = Dice.Pick(lacking);
            List<GridPoint> places = [.. m_pPlan.Places.Where(place => CanGiveWay(place, type))];
            if (places.Count == 0) return;
            Create(type, Dice.Pick(places));
        }
    }

    // A thing must not take the place of the ground that holds another, nor hang over one.
    bool CanGiveWay(GridPoint place, MineCellType type) => m_pPlan[place] is EMPTY or SAND
        && (type.IsGround || (CanBePlacedOnInit(type, place) && !HoldsItem(Above(place)) && !HoldsItem(Below(place))));

    /// <summary>
    /// The first arm takes every rock without gravity: in 5 columns and 10 rows, it keeps to
    /// columns 1 to 3 and rows 1 to 8.
    /// </summary>
    bool CanBePlacedOnInit(MineCellType type, GridPoint place) => type switch
    {
        ROCK when !m_pStage._GravityActive =>
            place.X > 0 && place.X < m_pStage._NumColumns - 1 && place.Y > 0 && place.Y < TopRow,
        ROCK when place.Y == 0 => !m_pStage._RockHitBottomDestroyed,
        ROCK or DYNAMITE or CONTAINER => !HoldsItem(Below(place)),
        DYNAMITE_FLY => place.Y < m_pStage._MaxRowToCreate && !HoldsItem(Above(place)),
        SAND_BOMB or SAND_BOMB_REMOTE => place.Y < TopRow,
        SAND_WEAK => place.Y < TopRow - 1,
        TRIGGER or TRIGGER_LASER => place.Y == 0,
        _ => true,
    };

    void Create(MineCellType type, GridPoint place)
    {
        m_pPlan[place] = type;
        m_pBudget.DecNumAvailableCells(type);
        switch (type)
        {
            // The gravity condition binds this label alone; gas and water get ground below them
            // either way.
            case ROCK or DYNAMITE or CONTAINER when m_pStage._GravityActive:
            case EXPLOSIVE_GAS or WATER:
                Support(Below(place));
                break;
            case DYNAMITE_FLY:
                Support(Above(place));
                break;
            case TRIGGER or TRIGGER_LASER when !m_pPlan[place.X, TopRow].IsGround:
                Create(ROCK, place with { Y = TopRow });
                break;
        }
    }

    void Support(GridPoint place)
    {
        // Only ground is created here, which needs no support itself, so the recursion ends. With
        // the sand types used up it is SAND, even past its maximum.
        if (m_pPlan.Contains(place) && m_pPlan[place] == EMPTY) Create(m_pBudget.GetAvailableSandType(), place);
    }

    /// <summary>
    /// Places outside the plan hold nothing, so the bottom and top rows need no special case.
    /// </summary>
    bool HoldsItem(GridPoint place) => m_pPlan.Contains(place) && m_pPlan[place].HoldsItem;

    static IEnumerable<GridPoint> Shuffled(IEnumerable<GridPoint> places) => places.OrderBy(_ => Dice.Value);

    static GridPoint Above(GridPoint place) => place with { Y = place.Y + 1 };

    static GridPoint Below(GridPoint place) => place with { Y = place.Y - 1 };
}
