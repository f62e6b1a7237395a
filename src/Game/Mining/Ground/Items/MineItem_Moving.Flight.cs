using static Kroxy.Mining.MineGrid;

namespace Kroxy.Mining;

// From the middle of one cell to the middle of the next.
public abstract partial class MineItem_Moving
{
    const float GRAVITY = 9.81f;

    /// <summary>A push that has lost all its force must still arrive.</summary>
    const float LeastSpeed = 0.5f;

    /// <summary>Under gravity a step sideways takes a fixed time.</summary>
    public float _ChangingColumnTime = 0.25f;

    public Curve _ChangingColumnTempo = Curve.Linear;

    /// <summary>The share of a step after which it has left its old cell.</summary>
    public float _MinLerpToChangeColumn = 0.9f, _MinLerpToChangeRow = 0.9f;

    public float _VericalSpeedInitValue, _VericalAcceleration, _VericalSpeedMaxValue = 10;

    float m_fTimerChangingColumn;
    int m_nSteps;
    GridPoint m_pShownDirection;

    Vector2 Axis => new(CurrentDirection.X, CurrentDirection.Y);

    protected internal virtual void UpdateMoving(float seconds)
    {
        Vector2 from = Grid.CalcCellPosition(StartCellPosition), to = Grid.CalcCellPosition(DestCellPosition);
        bool sideways = CurrentDirection.X != 0;
        Transform.Position = sideways ? Slide(from, to, seconds) : Transform.Position + Axis * Speed(seconds) * seconds;
        if (CurrentDirection != Up) KeepDistance(from);
        float way = Vector2.Dot(to - from, Axis), come = Vector2.Dot(Transform.Position - from, Axis);
        if (Place != DestCellPosition && come >= way * (sideways ? _MinLerpToChangeColumn : _MinLerpToChangeRow))
        {
            Place = DestCellPosition;
            Grid.RemoveItem(StartCellPosition, this);
            if (!IsMoving) return;
        }
        if (come >= way) Arrive();
    }

    /// <summary>How fast it falls or rises in this frame.</summary>
    protected virtual float Speed(float seconds)
    {
        bool falls = CurrentDirection == Down && GravityActive;
        if (falls) CurrentVelocity -= new Vector2(0, GRAVITY * seconds);
        if (CurrentDirection == Up)
            CurrentVelocity = new(0, Math.Min(CurrentVelocity.Y + _VericalAcceleration * seconds, _VericalSpeedMaxValue));
        return Math.Max(Vector2.Dot(CurrentVelocity, Axis), falls ? 0 : LeastSpeed);
    }

    /// <summary>The thing has reached the middle of a cell, and goes on from there if it can.</summary>
    protected virtual void Arrive()
    {
        bool drops = GravityActive && CurrentDirection.X != 0;
        var onward = drops ? Down : CurrentDirection;
        if (onward != default && !TourqueEnabled && CheckCanMoveToCell(Place + onward, onward))
        {
            MoveToCell(Place + onward);
            return;
        }
        Transform.Position = Grid.CalcCellPosition(Place);
        if (drops || onward == default) EvEndMoving();
        else if (onward == Down) EvMovingDownCompleted();
        else EvBlocked(Place + onward);
    }

    Vector2 Slide(Vector2 from, Vector2 to, float seconds)
    {
        if (!GravityActive)
            return Maths.MoveTowards(Transform.Position, to, Math.Max(Math.Abs(CurrentVelocity.X), LeastSpeed) * seconds);
        m_fTimerChangingColumn += seconds;
        float share = m_fTimerChangingColumn / _ChangingColumnTime;
        return share >= 1 ? to : Maths.Lerp(from, to, _ChangingColumnTempo.Evaluate(share));
    }

    // Whatever catches up with a thing ahead stays a cell behind it, and the two share their speed.
    void KeepDistance(Vector2 from)
    {
        if ((LeaderIn(DestCellPosition) ?? LeaderIn(DestCellPosition + CurrentDirection)) is not { } leader) return;
        float gap = Vector2.Dot(leader.Transform.Position - Transform.Position, Axis);
        if (gap is <= 0 or >= 1) return;
        CurrentVelocity = leader.CurrentVelocity = (CurrentVelocity + leader.CurrentVelocity) / 2;
        Transform.Position -= Axis * Math.Min(1 - gap, Vector2.Dot(Transform.Position - from, Axis));
    }

    MineItem_Moving? LeaderIn(GridPoint place) => Grid[place]?.GetItemMoving(CurrentDirection, except: this);
}
