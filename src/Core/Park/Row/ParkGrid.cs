namespace Kroxy.Park;

/// <summary>Which cell stands at which park position. The entrance is (0, 0); only row 0 is built on.</summary>
public sealed class ParkGrid
{
    public const int POS_X_OFFSET = 256, POS_Y_OFFSET = 0, PARK_MAX_SIZE = 512;

    readonly Dictionary<GridPoint, KroxyParkCell> m_vSlots = [];
    readonly List<KroxyParkCell> m_vAllCells = [];

    /// <summary>In the order in which they were added.</summary>
    public IReadOnlyList<KroxyParkCell> Cells => m_vAllCells;

    public KroxyParkCell? this[GridPoint position] => m_vSlots.GetValueOrDefault(position);

    public static bool IsPosValid(GridPoint position) =>
        position.X + POS_X_OFFSET is >= 0 and < PARK_MAX_SIZE && position.Y + POS_Y_OFFSET is >= 0 and < PARK_MAX_SIZE;

    /// <summary>Where a cell of this size stands, leaning on its neighbour toward the entrance; the origin without one.</summary>
    public Vector2 CalcGlobalPosition(GridPoint position, Vector2 size)
    {
        int outward = position.X >= 0 ? 1 : -1;
        if (!IsPosValid(position) || this[position.Beside(-outward)] is not { } neighbour) return Vector2.Zero;
        return neighbour.GlobalPosition + new Vector2(outward * (neighbour._CellSize.X + size.X) / 2, 0);
    }

    internal bool Add(KroxyParkCell cell, GridPoint position)
    {
        if (!IsPosValid(position)) return false;
        m_vSlots[position] = cell;
        m_vAllCells.Add(cell);
        return true;
    }

    /// <summary>False for a cell that is not in the grid; another cell that has taken its slot stays.</summary>
    internal bool Remove(KroxyParkCell cell)
    {
        if (this[cell.ParkPosition] == cell) m_vSlots.Remove(cell.ParkPosition);
        return m_vAllCells.Remove(cell);
    }
}
