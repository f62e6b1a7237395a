namespace Kroxy.Mining;

/// <summary>Breaks open under a shovel, a rock, a blast or a laser, or when it lands, and lets out what is in it.</summary>
public sealed class MineItem_Container : MineItem_Moving, IPointerDown
{
    public Template<MineItem> _Item = null!;

    public override EType Type => EType.CONTAINER;

    public void OnPointerDown(Pointer pointer)
    {
        if (IsWaiting) TryDig();
    }

    public override void Hit(EMineHit kind, MinePiece source)
    {
        if (kind is EMineHit.Blast or EMineHit.Laser || kind == EMineHit.Item && source is MineItem_Rock) Explode();
    }

    protected internal override void EvDiggingCompleted() => Explode();

    protected override bool CheckCanMoveToCell(GridPoint place, GridPoint direction) =>
        Grid.IsOpen(place) && !Grid.Holds(place, EType.ROCK) && !Grid.Holds(place, EType.DYNAMITE);

    protected override void EvMovingDownCompleted()
    {
        EvEndMoving();
        Explode();
    }

    void Explode()
    {
        DestroyItem();
        Grid.Release(_Item, Place);
        Grid.Play(Grid._Bursts._FxContainerExploded, Transform.Position);
    }
}
