/*
 * Blasts the four neighbouring cells when this ground is destroyed: a blast or the trigger event
 * arms it with a delay, a rock destroys it at once, and DestroyCell then calls Grid.Explode.
 */
namespace Kroxy.Mining;

/// <summary>Ground that takes its four neighbours with it, however it is destroyed. A remote one also obeys a trigger.</summary>
public sealed class MineCell_SandBomb : MineCell_Sand
{
    public float _VelocityRockHitMuliplier = 0.1f, _DelayRemoteExplosion = 0.3f;
    public GameEvent? _TriggerEvent;

    public override void Init(GridPoint place, MineGrid grid)
    {
        base.Init(place, grid);
        _TriggerEvent?._Actions += EvRemoteDetonationActivated;
    }

    public override void Hit(EMineHit kind, MinePiece source)
    {
        // The delay lets neighbouring bombs go off one after another, instead of nesting each
        // other's DestroyCell in one call.
        if (kind == EMineHit.Blast) Arm(Wait.Seconds(_DelayTimeChainExplosion), DestroyCell);
        else if (!IsArmed || !WaitsOut(kind)) base.Hit(kind, source);
    }

    protected override void EvHitByItem(MineItem_Moving item)
    {
        if (item.Type != MineItem.EType.ROCK) return;
        item.CurrentVelocity *= _VelocityRockHitMuliplier;
        DestroyCell();
    }

    protected override void DestroyCell()
    {
        base.DestroyCell();
        Grid.Explode(this);
    }

    protected override void OnDestroyed() => _TriggerEvent?._Actions -= EvRemoteDetonationActivated;

    /// <summary>
    /// Read as Laser || (Drill &amp;&amp; no trigger): once armed, a bomb with a trigger event
    /// still passes a drill to base.Hit.
    /// </summary>
    bool WaitsOut(EMineHit kind) => kind == EMineHit.Laser || kind == EMineHit.Drill && _TriggerEvent is null;

    void EvRemoteDetonationActivated()
    {
        if (!IsDestroyed) Arm(Wait.Seconds(_DelayRemoteExplosion), DestroyCell);
    }
}
