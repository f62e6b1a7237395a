namespace Kroxy.Park;

/// <summary>A point of the ways that visitors walk. Nobody seeks a path: each point names those that may follow it.</summary>
public class KroxyNavPoint : KroxyParkCellObject
{
    /// <summary>Only its size counts: a visitor aims at any spot of so large a patch around the point.</summary>
    public Rect _Area = new(0, 0, 0.5f, 0.5f);

    /// <summary>One that is named twice is taken twice as often.</summary>
    public KroxyNavPoint[] _NextPoints = [];

    public Vector2 Position => Transform.Position;
    public bool CellIsActive => Cell is { IsCellActive: true };

    /// <summary>Drawn anew at every read.</summary>
    public virtual Vector2 PositionForHuman => Dice.In(Rect.Around(Position, _Area.Size));
}

/// <summary>A point at a cell's border, where the way goes on into the neighbouring cell.</summary>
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
