/*
 * Turns text into a mine and a mine back into text, so that a test can compare whole grids at a
 * glance. PlanOf and DrawingOf both write the top row first, while the plan and the cells count
 * rows from the bottom. Draw rebuilds the one Grid made in the constructor, and Settle waits until
 * nothing moves and no dig is under way.
 */
using static Kroxy.Mining.MineCellType;

namespace Kroxy.Tests.Mining;

/// <summary>The base of tests that draw a small grid, act on it, and look at the drawing again.</summary>
public abstract class GroundTest : WorldTest
{
    protected static readonly MineRules Plain = new(false, SandHitByRockBecameWeak: true, false, GravityActive: true, false);

    protected static readonly Dictionary<char, MineCellType> Legend = new()
    {
        ['.'] = EMPTY, ['#'] = SAND, ['%'] = SAND_WEAK, ['$'] = SAND_COIN, ['B'] = SAND_BOMB, ['R'] = SAND_BOMB_REMOTE,
        ['O'] = ROCK, ['!'] = DYNAMITE, ['^'] = DYNAMITE_FLY, ['C'] = CONTAINER, ['g'] = EXPLOSIVE_GAS, ['~'] = WATER,
        ['T'] = TRIGGER, ['L'] = TRIGGER_LASER,
    };

    protected GroundTest()
    {
        GameContent.Register();
        new SceneObject("Camera").Add<Camera>().ViewWidth = 12;
        Grid = MineGrounds.AddGrid(new SceneObject("Mine"));
    }

    protected MineGrid Grid { get; }
    protected MineLaser Laser => Find("Laser").Get<MineLaser>()!;

    /// <summary>The rows from the top, with a slash between them.</summary>
    protected string Drawing => DrawingOf(Grid);

    /// <summary>
    /// Cells run row by row from the bottom, so the chunks are reversed to put the top row first.
    /// </summary>
    internal static string DrawingOf(MineGrid grid) =>
        string.Join('/', grid.Cells.Chunk(grid.NumColumns).Reverse().Select(row => string.Concat(row.Select(Sign))));

    internal static MinePlan PlanOf(string drawing)
    {
        string[] rows = drawing.Split('/');
        var plan = new MinePlan(rows[0].Length, rows.Length);
        // Row 0 is the last one in the text: in "#O/.$" the place (1, 0) is the coin. The first
        // row sets the width.
        foreach (var place in plan.Places) plan[place] = Legend[rows[^(place.Y + 1)][place.X]];
        return plan;
    }

    protected void Draw(string drawing, MineRules? rules = null) =>
        Grid.Build(PlanOf(drawing), rules ?? Plain, MineGrounds.Of("earth"));

    protected void Tap(int column, int row) => Host.Tap(Grid.ScreenPointOf(new(column, row)));

    protected void Settle() => Until(() => Grid.IsStill && !Grid.IsDigging, what: Drawing);

    /// <summary>
    /// Things come before the ground they lie in, and a rock before any other thing, so a cell with
    /// a rock and gas is drawn as "O".
    /// </summary>
    static char Sign(MineCell cell) => cell.Find<MineItem>() switch
    {
        _ when cell.Find<MineItem_Rock>() is not null => 'O',
        MineItem_DynamiteFly => '^',
        MineItem_Dynamite => '!',
        MineItem_Container => 'C',
        MineItem_Gas => 'g',
        MineItem_Water => '~',
        MineItem_Trigger => 'T',
        _ => Legend.First(sign => sign.Value == cell.Type).Key,
    };
}
