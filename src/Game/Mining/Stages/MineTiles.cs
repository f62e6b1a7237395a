namespace Kroxy.Mining;

/// <summary>The earth of a mine, with the rims and shadows of its tunnels. The grid's middle lies on this object.</summary>
public sealed class MineTiles : Component
{
    /// <summary>The pictures of one theme.</summary>
    public sealed record Set(Sprite[] Rims, Sprite[] OtherRims, Sprite[] Shadows, Sprite OuterRock) : IShared;

    /// <summary>How many cells of earth lie below and beside the grid: one of wall, the others of darker outer rock.</summary>
    const int Below = 5, Beside = 30;

    /// <summary>So far to the side the rock lies close; here and there it reaches one cell farther.</summary>
    const int CloseRock = 3;

    public TileLayer _Shadow = null!, _Ground = null!, _Wall = null!, _Outer = null!;
    public Func<string, Set> _SetOfTheme = null!;

    Set m_pSet = null!;
    bool[,] m_tOpen = new bool[0, 0];
    int m_nSeed;

    /// <summary>Begins anew with solid earth everywhere.</summary>
    public void Lay(MineStageSettings stage)
    {
        var (columns, rows) = (stage._NumColumns, stage._NumRows);
        GridPoint first = new(-Beside, -Below), end = new(columns + Beside, Math.Max(rows, stage._SurfaceRowIndex));
        (m_pSet, m_tOpen, m_nSeed) = (_SetOfTheme(stage._Theme), new bool[columns, end.Y], Dice.Range(0, 1000));

        _Shadow.Cover(new(0, 0), new(2 * columns, 2 * end.Y));
        _Ground.Cover(new(2 * first.X, 2 * first.Y), new(2 * end.X, 2 * end.Y - 1), m_pSet.Rims[MineRims.Solid]);
        Surround(_Wall, gap: 0);
        Surround(_Outer, gap: 1);
        _Shadow.Origin = _Ground.Origin = _Wall.Origin = _Outer.Origin = new Vector2(columns, rows) / -2;
        _Ground.Spare = [.. m_pSet.Rims, .. m_pSet.OtherRims, .. m_pSet.Shadows];

        void Surround(TileLayer rock, int gap)
        {
            rock.Cover(first, end with { Y = rows });
            for (int column = first.X; column < end.X; column++)
                for (int row = first.Y; row < rows; row++)
                {
                    int beside = Math.Max(-column, column - columns + 1);
                    int reach = CloseRock + (IsOther(Math.Abs(column), row) ? 1 : 0);
                    if (Math.Max(beside, -row) > gap && beside <= reach) rock[column, row] = m_pSet.OuterRock;
                }
        }
    }

    /// <summary>The earth above the grid can be opened too, for a shaft.</summary>
    public void SetOpen(int column, int row, bool open)
    {
        if (m_tOpen[column, row] == open) return;
        m_tOpen[column, row] = open;
        for (int x = 2 * column - 1; x <= 2 * column + 2; x++)
            for (int y = 2 * row - 1; y <= 2 * row + 2; y++)
                if (Contains(x >> 1, y >> 1) && _Ground.Contains(x, y))
                    Refresh(x, y);
    }

    void Refresh(int x, int y)
    {
        var (column, row, corner) = (x / 2, y / 2, new GridPoint(x % 2 * 2 - 1, y % 2 * 2 - 1));
        int? rim = IsWall(column, row) ? MineRims.Solid : MineRims.Of(
            corner, IsWall(column + corner.X, row), IsWall(column, row + corner.Y), IsWall(column + corner.X, row + corner.Y));
        _Ground[x, y] = rim is { } edge ? RimsAt(x, y)[edge] : null;
        _Shadow[x, y] = rim is { } shade and not MineRims.Solid ? m_pSet.Shadows[shade] : null;
    }

    // A tile keeps its look for the whole dig, so that no rim twitches when a neighbour is dug.
    Sprite[] RimsAt(int x, int y) => IsOther(x, y) ? m_pSet.OtherRims : m_pSet.Rims;

    bool IsOther(int x, int y) => (x * 73 + y * 151 + m_nSeed) * (x + y + 7) % 11 >= 6;

    bool IsWall(int column, int row) => !Contains(column, row) || !m_tOpen[column, row];

    bool Contains(int column, int row) => column >= 0 && column < m_tOpen.GetLength(0) && row >= 0 && row < m_tOpen.GetLength(1);
}
