namespace Kroxy.Mining;

/// <summary>One cell of a cloud. Things fall through it; a blast or a laser sets it off.</summary>
public sealed class MineItem_Gas : MineItem
{
    /// <summary>The share of its way from the mother cloud that a new one drifts in a frame.</summary>
    const float Drift = 0.09f;

    public override EType Type => EType.GAS;

    public override void Hit(EMineHit kind, MinePiece source)
    {
        if (kind == EMineHit.Laser && !IsArmed) Explode();
        if (kind != EMineHit.Blast) return;
        Grid._Gas.Remove(this);
        Arm(Wait.UnscaledSeconds(_DelayTimeChainExplosion), Explode);
    }

    public override void Dispose()
    {
        Grid._Gas.Remove(this);
        base.Dispose();
    }

    internal override void EvPlaced() => Grid._Gas.Add(this);

    protected override void Animate() => Transform.Position = Maths.Lerp(Transform.Position, Grid.CalcCellPosition(Place), Drift);

    void Explode()
    {
        DestroyItem();
        Grid._Gas.Halt();
        Grid.Explode(this);
    }
}
