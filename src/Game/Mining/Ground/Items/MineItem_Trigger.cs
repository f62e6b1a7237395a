namespace Kroxy.Mining;

/// <summary>A plunger in the bottom row. Only a rock can press it, once; what then goes off listens to its event.</summary>
public sealed class MineItem_Trigger : MineItem
{
    public GameEvent? _TriggerEvent, _TriggerInitialized;

    public override EType Type => EType.DYNAMITE;

    public override void Hit(EMineHit kind, MinePiece source)
    {
        if (kind == EMineHit.Item && source is MineItem_Rock) ActivateTrigger();
    }

    internal override void EvPlaced() => _TriggerInitialized?.Raise();

    void ActivateTrigger()
    {
        DestroyItem();
        Grid.Play(Grid._Bursts._Triggered, Transform.Position);
        _TriggerEvent?.Raise();
    }
}
