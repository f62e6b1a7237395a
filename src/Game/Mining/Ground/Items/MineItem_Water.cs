using static Kroxy.Mining.MineGrid;

namespace Kroxy.Mining;

/// <summary>Sinks through sand, which it softens or washes away, runs sideways toward a drop, and drains at the bottom.</summary>
public sealed class MineItem_Water : MineItem_Moving
{
    public float _SandSpeed = -2;
    public AudioSource _Flow = null!;

    public override EType Type => EType.WATER;

    internal override void EvPlaced()
    {
        if (!IsMoving) EvMovingDownCompleted();
    }

    protected override float Speed(float seconds)
    {
        CurrentVelocity = CurrentVelocity with { Y = _SandSpeed };
        return -_SandSpeed;
    }

    protected override bool CheckCanMoveToCell(GridPoint place, GridPoint direction)
    {
        bool soaks = direction == Down && Grid[place] is { Type: MineCellType.SAND or MineCellType.SAND_WEAK };
        return (soaks || Grid.IsOpen(place)) && !IsRockInTheWay(place, direction);
    }

    protected override bool CanSlide(GridPoint side) => base.CanSlide(side) && !Grid.Holds(Place + side, EType.WATER);

    // Water works on a cell once it is in it, not from outside.
    protected override void Bump(GridPoint place) { }

    protected override void Arrive()
    {
        if (CurrentDirection != Left) HitSelectedCell();
        if (IsMoving) base.Arrive();
    }

    protected override void EvStartMoving()
    {
        if (!IsMoving) _Flow.Play();
        base.EvStartMoving();
    }

    protected override void EvEndMoving()
    {
        _Flow.Stop();
        base.EvEndMoving();
    }

    protected override void EvMovingDownCompleted()
    {
        EvEndMoving();
        PlayFxEndFalling(Grid._Bursts._Splash);
        if (Place.Y == 0) DestroyItem();
        else SlideOff();
    }

    // The water steps out meanwhile, or it would go with the cell that it washes away.
    void HitSelectedCell()
    {
        Grid.RemoveItem(Place, this);
        base.Bump(Place);
        Grid[Place]!.AddItem(this);
    }
}
