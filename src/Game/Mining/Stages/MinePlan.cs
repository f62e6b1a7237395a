namespace Kroxy.Mining;

/// <summary>A mine before it is built: the type of every cell, and where finds are hidden. Row 0 is the bottom.</summary>
public sealed class MinePlan(int columns, int rows, bool gravity = true)
{
    readonly MineCellType[,] m_tTypes = new MineCellType[columns, rows];
    readonly HashSet<GridPoint> m_vHiding = [];

    public int NumColumns => columns;
    public int NumRows => rows;

    /// <summary>Row after row from the top, each from the left.</summary>
    public IEnumerable<GridPoint> Places => Block(new(0, 0), columns, rows).OrderByDescending(place => place.Y);

    public MineCellType this[int column, int row]
    {
        get => m_tTypes[column, row];
        set => m_tTypes[column, row] = value;
    }

    public MineCellType this[GridPoint place]
    {
        get => this[place.X, place.Y];
        set => this[place.X, place.Y] = value;
    }

    public bool Contains(GridPoint place) => place.X >= 0 && place.X < columns && place.Y >= 0 && place.Y < rows;

    /// <summary>Takes a place for a find of so many cells and answers its lower left one; none if there is no room.</summary>
    public GridPoint? Hide(int width, int height)
    {
        List<GridPoint> corners = [.. Block(new(0, 0), columns - width + 1, rows - height + 1)
            .Where(corner => CanHideIn([.. Block(corner, width, height)]))];
        if (corners.Count == 0) return null;

        var chosen = Dice.Pick(corners);
        m_vHiding.UnionWith(Block(chosen, width, height));
        return chosen;
    }

    bool CanHideIn(GridPoint[] cells) => cells.All(IsFreeForFind) && cells.Any(cell => this[cell] != MineCellType.EMPTY);

    bool IsFreeForFind(GridPoint cell) => !m_vHiding.Contains(cell) && !this[cell].HoldsPile && !EndsUnderRock(cell);

    // The rocks of a column heap up at its bottom. Without gravity they stay where they are.
    bool EndsUnderRock(GridPoint cell) => cell.Y < GetNumRocksInColumn(cell.X) || (!gravity && this[cell] == MineCellType.ROCK);

    int GetNumRocksInColumn(int column) => Enumerable.Range(0, rows).Count(row => this[column, row] == MineCellType.ROCK);

    static IEnumerable<GridPoint> Block(GridPoint corner, int width, int height)
    {
        for (int row = 0; row < height; row++)
            for (int column = 0; column < width; column++)
                yield return new(corner.X + column, corner.Y + row);
    }
}
