namespace Kroxy.Visitors;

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

    /// <summary>A visitor has arrived, and does what this kind of point is for.</summary>
    public virtual void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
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

    public override void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
}

/// <summary>A fork whose second way is open only at times.</summary>
public sealed class KroxyNavPoint_Switch : KroxyNavPoint
{
    public bool _NoChildrenAllowed = true;
    public KroxyNavPoint[] _SecondaryNextPoints = [];

    public bool SecondaryNavPointsActive { get; set; }

    public override void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
}

/// <summary>Where visitors come in, and the only place where they leave.</summary>
public sealed class KroxyNavPoint_EnterPark : KroxyNavPoint
{
    public override void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
}

/// <summary>Here whoever has stayed long enough turns off toward the way out.</summary>
public sealed class KroxyNavPoint_ExitPark : KroxyNavPoint
{
    public KroxyNavPoint[] _ExitPoints = [];

    public override void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
}

/// <summary>A stretch of fence to watch the dinosaurs from.</summary>
public sealed class KroxyNavPoint_CageView : KroxyNavPoint
{
    public override void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
}

/// <summary>Here visitors make up their minds about a snack.</summary>
public sealed class KroxyNavPoint_FoodBooth : KroxyNavPoint
{
    public KroxyParkCell_FoodBooth _FoodBooth = null!;

    public override void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
}

/// <summary>There is nothing more to see.</summary>
public sealed class KroxyNavPoint_DeadEnd : KroxyNavPoint
{
    public override void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
}
