using static Kroxy.Mining.MineGrid;

namespace Kroxy.Superminer;

/// <summary>The figure that is steered through a mine. It never falls, steps into free cells and hits all others.</summary>
public abstract class SuperminerPlayer : MineItem_Moving, IDigger
{
    public QelEvent<SuperminerPlayer> EventPlayerStartMoving;

    /// <summary>One of them is shown.</summary>
    public SceneObject _Up = null!, _Down = null!, _Left = null!, _Right = null!;

    /// <summary>Shows the ways it can go, until it first does something.</summary>
    public SceneObject _Hint = null!;

    /// <summary>Cells a second.</summary>
    public float _Velocity = 5;

    /// <summary>What was asked while it was on its way, oldest first.</summary>
    protected readonly Queue<GridPoint> m_vCachedMoveDirection = [];

    public override EType Type => EType.PLAYER;
    public override bool GravityActive => false;

    public abstract bool CanPlay { get; }
    public virtual bool HasWork => true;
    public bool MovesRocks => true;
    public bool IsOver => !CanPlay || !HasWork;

    /// <summary>The cell that it walks to, or is to hit.</summary>
    public GridPoint TargetCellPosition { get; private set; }

    protected override bool TourqueEnabled => true;

    public abstract void Pay(MinePiece piece);
    public abstract void Refill();

    public override void Init(GridPoint place, MineGrid grid)
    {
        base.Init(place, grid);
        TargetCellPosition = place;
        m_vCachedMoveDirection.Clear();
        RotateTowards(Down);
        _Hint.SetActive(true);
        Refill();
    }

    /// <summary>The miner outlives the ground, for the next dig.</summary>
    public override void Dispose() { }

    /// <summary>One step or one hit: now, or when it has arrived.</summary>
    public void Move(GridPoint direction)
    {
        if (IsMoving) m_vCachedMoveDirection.Enqueue(direction);
        else Act(direction);
    }

    /// <summary>Goes to a cell in its row or column in one movement; if that is not free, up to it, and hits it.</summary>
    public virtual void MoveTowardCell(GridPoint place)
    {
        var direction = Heading(Place, place);
        var stop = Grid.IsEmptyCell(place) ? place : place + Heading(place, Place);
        TargetCellPosition = place;
        RotateTowards(direction);
        CurrentVelocity = new Vector2(direction.X, direction.Y) * _Velocity;
        if (stop == Place) HitCell(place);
        else MoveToCell(stop);
    }

    /// <summary>Whether a key that is held down should wait, rather than waste a tool.</summary>
    public virtual bool IsBusyToward(GridPoint direction) => IsMoving;

    protected virtual void Act(GridPoint direction)
    {
        if (Grid[Place + direction] is not null) MoveTowardCell(Place + direction);
    }

    protected virtual void HitCell(GridPoint place) { }

    protected override void EvStartMoving()
    {
        base.EvStartMoving();
        EventPlayerStartMoving.FastInvoke(this);
    }

    protected override void EvEndMoving()
    {
        base.EvEndMoving();
        while (!IsMoving && m_vCachedMoveDirection.TryDequeue(out var direction)) Act(direction);
        if (!IsMoving && TargetCellPosition != Place) HitCell(TargetCellPosition);
    }

    protected void RotateTowards(GridPoint direction)
    {
        _Hint.SetActive(false);
        _Up.SetActive(direction == Up);
        _Down.SetActive(direction == Down);
        _Left.SetActive(direction == Left);
        _Right.SetActive(direction == Right);
    }
}
