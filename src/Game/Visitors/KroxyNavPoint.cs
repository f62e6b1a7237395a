namespace Kroxy.Visitors;

/// <summary>A point of the paths that visitors walk.</summary>
public class KroxyNavPoint : KroxyParkCellObject
{
    public Vector2 Position => Transform.Position;
}

/// <summary>A point at a cell's border, where the path goes on into the neighbouring cell.</summary>
public sealed class KroxyNavPoint_InOutCell : KroxyNavPoint
{
    public GridPoint _NextCellOffsetPos;

    /// <summary>The point on the other side of the border; none at the end of the row.</summary>
    public KroxyNavPoint_InOutCell? NextCellNavPoint { get; private set; }

    public void InitNextCellNavPoint(KroxyParkManager manager)
    {
        var (x, y) = _NextCellOffsetPos;
        NextCellNavPoint = manager.GetCell(Cell.ParkPosition.X + x, Cell.ParkPosition.Y + y)?.GetInOutCell(new(-x, -y));
    }
}
