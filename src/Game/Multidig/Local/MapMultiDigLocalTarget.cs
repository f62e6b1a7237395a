namespace Kroxy.Multidig;

/// <summary>Tells the portal on the map which island lies behind it, and lights it on the days for digging.</summary>
public sealed class MapMultiDigLocalTarget : Component
{
    public float _UpdateTime = 0.5f;

    /// <summary>The light of each island.</summary>
    public SceneObject[] _Activated = [];

    public SceneObject _PortalActivedRoot = null!, _PortalDeactivatedRoot = null!;
    public IntVariable _PortalTarget = null!;
    public BoolVariable _PortalActive = null!;

    public void UpdateTarget()
    {
        var today = LocalIslandCycle.Now;
        if (_PortalTarget.Value != today.Level) _PortalTarget.SetValue(today.Level);
        if (_PortalActive.Value != today.IsActive) _PortalActive.Value = today.IsActive;
        _PortalActivedRoot.SetActive(today.IsActive);
        _PortalDeactivatedRoot.SetActive(!today.IsActive);
        for (int i = 0; i < _Activated.Length; i++) _Activated[i].SetActive(i == today.Level);
    }

    protected override void OnCreated() => _PortalActive.Value = false;
    protected override void OnStarted() => CallEvery(0, _UpdateTime, UpdateTarget);
}
