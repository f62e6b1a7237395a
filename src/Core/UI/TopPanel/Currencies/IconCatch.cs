namespace Kroxy.UI;

/// <summary>Makes a currency's icon jump each time a sprite of its kind lands on it.</summary>
public sealed class IconCatch : Component
{
    public KroxyCollectedResource.EType _Type;
    public ObjectInOutGroup _Bounce = null!;

    protected override void OnShown() => KroxyCollectedResource.EventAnimToBankCompleted += EvLanded;
    protected override void OnHidden() => KroxyCollectedResource.EventAnimToBankCompleted -= EvLanded;

    void EvLanded(KroxyCollectedResource sprite, bool full)
    {
        if (sprite._Type == _Type) _Bounce.Replay();
    }
}
