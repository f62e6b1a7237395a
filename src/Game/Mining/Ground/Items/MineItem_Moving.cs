using static Kroxy.Mining.MineGrid;

namespace Kroxy.Mining;

/// <summary>
/// A thing that falls, slides or rises, a cell at a time. On its way it is in two cells, so that nothing
/// takes the room it needs or drops onto it too early.
/// </summary>
public abstract partial class MineItem_Moving : MineItem
{
    public bool IsMoving { get; private set; }
    public bool IsWaiting => !IsMoving && !IsDigging && !IsDestroyed;

    /// <summary>Cells a second.</summary>
    public Vector2 CurrentVelocity { get; set; }

    /// <summary>The ends of its present or last step.</summary>
    public GridPoint StartCellPosition { get; private set; }

    /// <inheritdoc cref="StartCellPosition"/>
    public GridPoint DestCellPosition { get; private set; }

    public GridPoint CurrentDirection => Heading(StartCellPosition, DestCellPosition);
    public virtual bool GravityActive => Grid.Rules.GravityActive;

    /// <summary>Whether the thing moves only when it is pushed, however much room there is.</summary>
    protected virtual bool TourqueEnabled => false;

    /// <summary>The way it goes when it is let.</summary>
    protected virtual GridPoint Pull => Down;

    public override void Init(GridPoint place, MineGrid grid)
    {
        base.Init(place, grid);
        (StartCellPosition, DestCellPosition, CurrentVelocity) = (place, place, default);
    }

    /// <summary>Sets out for a cell in its row or column, which feels it coming first.</summary>
    public virtual void MoveToCell(GridPoint place)
    {
        int step = ++m_nSteps;
        (StartCellPosition, DestCellPosition, m_fTimerChangingColumn) = (Place, place, 0);
        Bump(place);
        if (IsDestroyed || step != m_nSteps) return;   // what it ran into has sent it on a way of its own
        if (Type == EType.ROCK && IsRockInTheWay(place, CurrentDirection))   // or has let another rock in first
        {
            Transform.Position = Grid.CalcCellPosition(Place);
            if (IsMoving) EvEndMoving();
            return;
        }
        StopDigging();
        Grid[place]!.AddItem(this);
        EvStartMoving();
    }

    internal override void EvRoomAt(GridPoint room)
    {
        if (!IsWaiting || !GravityActive || room != Place + Pull || !CheckCanMoveToCell(room, Pull)) return;
        CurrentVelocity = new(0, Pull == Up ? _VericalSpeedInitValue : 0);
        MoveToCell(room);
    }

    internal override void Retire()
    {
        Grid[DestCellPosition]?.RemoveItem(this);
        Stop();
        base.Retire();
    }

    /// <summary>One of the four ways, sideways first; none between a cell and itself.</summary>
    protected static GridPoint Heading(GridPoint from, GridPoint to) =>
        to.X != from.X ? new(Math.Sign(to.X - from.X), 0) : new(0, Math.Sign(to.Y - from.Y));

    protected virtual bool CheckCanMoveToCell(GridPoint place, GridPoint direction) =>
        Grid.IsOpen(place) && !IsRockInTheWay(place, direction);

    /// <summary>A rock that is leaving in the same direction can be followed.</summary>
    protected bool IsRockInTheWay(GridPoint place, GridPoint direction) => Grid[place]?.Items.OfType<MineItem_Rock>()
        .Where(rock => rock != this)
        .Any(rock => !rock.IsMoving || rock.CurrentDirection != direction || rock.DestCellPosition == place) == true;

    protected virtual void Bump(GridPoint place) => Grid[place]?.Hit(EMineHit.Item, this);

    protected virtual void EvStartMoving()
    {
        if (!IsMoving) Grid.Moving.Add(this);
        IsMoving = true;
        var way = CurrentDirection;
        if (way != m_pShownDirection) Show(way == Down ? "Fall" : way == Up ? "Rise" : way == Left ? "Left" : "Right");
        m_pShownDirection = way;
        Grid.EventStartMoving.FastInvoke(this);
        Grid.Loosen(StartCellPosition);
    }

    protected virtual void EvEndMoving()
    {
        Stop();
        Grid.EventEndMoving.FastInvoke(this);
    }

    /// <summary>The thing can fall no further.</summary>
    protected virtual void EvMovingDownCompleted()
    {
        var below = Place + Down;
        EvEndMoving();
        PlayFxEndFalling(Grid.Holds(below, EType.ROCK) ? Grid._Bursts._FxHitRock : Grid._Bursts._FxHitSand);
        Bump(below);
        bool slippery = Grid.Rules.SlipperyRocks && GravityActive && Grid.Holds(below, EType.ROCK);
        if (slippery && IsWaiting && Grid[below]!.GetItemMoving() is null) SlideOff();
    }

    /// <summary>The thing can rise or slide no further.</summary>
    protected virtual void EvBlocked(GridPoint by)
    {
        EvEndMoving();
        Bump(by);
    }

    /// <summary>Leaves to a side from which it can drop; between two, chance decides.</summary>
    protected void SlideOff()
    {
        bool left = CanSlide(Left), right = CanSlide(Right);
        if (!left && !right) return;
        CurrentVelocity = default;
        MoveToCell(Place + (left && (!right || Dice.Value <= 0.5f) ? Left : Right));
    }

    protected virtual bool CanSlide(GridPoint side) => CheckCanMoveToCell(Place + side, side)
        && CheckCanMoveToCell(Place + side + Down, Down) && Grid[Place + side + Up]?.GetItemMoving(Down) is null;

    protected void PlayFxEndFalling(MineBursts.Burst burst)
    {
        if (Type == EType.PLAYER) return;
        Show("Land");
        Grid.Play(burst, Transform.Position - new Vector2(0, 0.5f));
    }

    // Whatever it does last, it does in the cell where it is seen.
    private protected override void LeaveCells()
    {
        var (from, to) = (Place, IsMoving ? DestCellPosition : Place);
        if (IsMoving) EvEndMoving();
        Place = Grid.NearestPlace(Transform.Position);
        Grid.RemoveItem(from, this);
        Grid.RemoveItem(to, this);
    }

    void Stop()
    {
        (IsMoving, m_pShownDirection) = (false, default);
        Grid.Moving.Remove(this);
    }
}
