namespace Kroxy.Mining;

// Where things are, and what is there. Outside the grid every answer is no.
public sealed partial class MineGrid
{
    /// <summary>The four neighbours, in the order in which a blast reaches them.</summary>
    public static readonly GridPoint[] Sides = [new(0, -1), new(0, 1), new(-1, 0), new(1, 0)];

    public int NumColumns { get; private set; }
    public int NumRows { get; private set; }

    /// <summary>Row by row from the bottom.</summary>
    public IReadOnlyList<MineCell> Cells => m_vCells;

    public bool CanDestroyCell => Array.Exists(m_vCells, static cell => cell.IsDestructable);

    Vector2 FirstCell => Transform.Position - new Vector2(NumColumns - 1, NumRows - 1) / 2;

    public MineCell? this[GridPoint place] =>
        (uint)place.X < NumColumns && (uint)place.Y < NumRows ? m_vCells[place.Y * NumColumns + place.X] : null;

    /// <summary>The middle of a cell in the world.</summary>
    public Vector2 CalcCellPosition(GridPoint place) => FirstCell + new Vector2(place.X, place.Y);

    public Vector2 ScreenPointOf(GridPoint place) => Camera.Main!.WorldToScreen(CalcCellPosition(place));

    /// <summary>The cell under a point of the world; the grid's edge still belongs to it.</summary>
    public GridPoint? GlobalPositionToCellPosition(Vector2 world) =>
        NumColumns > 0 && Rect.Around(Transform.Position, new(NumColumns, NumRows)).Contains(world) ? NearestPlace(world) : null;

    public GridPoint NearestPlace(Vector2 world) => new(
        Math.Clamp(Maths.Round(world.X - FirstCell.X), 0, NumColumns - 1),
        Math.Clamp(Maths.Round(world.Y - FirstCell.Y), 0, NumRows - 1));

    /// <summary>No ground is there, though a thing may be.</summary>
    public bool IsOpen(GridPoint place) => this[place] is { Type: MineCellType.EMPTY };

    /// <summary>Whether there is neither ground nor a thing.</summary>
    public bool IsEmptyCell(GridPoint place) => this[place] is { Type: MineCellType.EMPTY, NumItems: 0 };

    /// <summary>A find behind it can be reached: through gas and water, but past nothing solid.</summary>
    public bool IsClear(GridPoint place) => IsOpen(place) && !Holds(place, MineItem.EType.ROCK)
        && !Holds(place, MineItem.EType.DYNAMITE) && !Holds(place, MineItem.EType.CONTAINER);

    /// <summary>The ground or the rock there is giving way.</summary>
    public bool IsBeingDug(GridPoint place) =>
        this[place] is { } cell && (cell.IsDigging || cell.Find<MineItem_Rock>() is { IsDigging: true });

    public bool Holds(GridPoint place, MineItem.EType type) => this[place]?.HasItemType(type) == true;

    public bool IsDestructableCell(GridPoint place) => this[place] is { IsDestructable: true };

    /// <summary>Where the tutorial's hand carries the dynamite.</summary>
    public MineCell? GetRandomEmptyCellForDynamite() =>
        PickCell(cell => IsEmptyCell(cell.Place) && Sides.Any(side => IsDestructableCell(cell.Place + side)));

    /// <summary>Where the tutorial's hand carries the radar.</summary>
    public MineCell? GetRandomEmptyCellForRadar() => PickCell(cell => cell.HasItemType(MineItem.EType.ROCK));

    MineCell? PickCell(Predicate<MineCell> fits) => Array.FindAll(m_vCells, fits) is [_, ..] cells ? Dice.Pick(cells) : null;
}
