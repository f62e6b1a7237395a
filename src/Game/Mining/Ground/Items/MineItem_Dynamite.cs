namespace Kroxy.Mining;

/// <summary>
/// A stick that goes off when its fuse has burnt, when it lands, or when something heavy runs into it. Blows and shots only
/// make it hiss.
/// </summary>
public class MineItem_Dynamite : MineItem_Moving, IPointerDown
{
    public override EType Type => EType.DYNAMITE;

    public void OnPointerDown(Pointer pointer)
    {
        if (IsWaiting) TryDig();
    }

    public override void Hit(EMineHit kind, MinePiece source)
    {
        if (kind == EMineHit.Blast) Arm(Wait.UnscaledSeconds(_DelayTimeChainExplosion), Explode);
        else if (kind == EMineHit.Laser && !IsArmed) Explode();
        else if (kind is EMineHit.Miner or EMineHit.Drill)
        {
            if (IsWaiting && !IsArmed) Show("Rattle");
        }
        else if (kind == EMineHit.Item && source != this && IsSetOffBy((MineItem_Moving)source)) Explode();
    }

    protected virtual bool IsSetOffBy(MineItem_Moving item) => item.Type is EType.ROCK or EType.DYNAMITE;

    protected internal override void EvDiggingCompleted() => Explode();

    protected override void EvMovingDownCompleted() => EvBlocked(Place + MineGrid.Down);

    // Weak sand gives way to it, and then it goes on.
    protected override void EvBlocked(GridPoint by)
    {
        base.EvBlocked(by);
        if (!IsMoving) Explode();
    }

    void Explode()
    {
        if (IsDestroyed) return;
        DestroyItem();
        Grid.Explode(this);
    }
}

/// <summary>A stick with wings: it rises where others fall, and anything in motion sets it off.</summary>
public sealed class MineItem_DynamiteFly : MineItem_Dynamite
{
    protected override GridPoint Pull => MineGrid.Up;

    protected override bool IsSetOffBy(MineItem_Moving item) => item.IsMoving;
}
