namespace Kroxy.UI;

/// <summary>
/// Spare: the game uses the overrides of <see cref="Component"/>, such as <c>OnShown</c>. Tells others of the moments in
/// its object's life.
/// </summary>
public sealed class ObjectInspectorEvents : Component
{
    public QelEvent EventAwake, EventOnEnable, EventOnDisable, EventOnDestroy;

    /// <summary>The object's picture has come into the camera's view, or left it.</summary>
    public QelEvent EventOnBecameVisible, EventOnBecameInvisible;

    bool m_bVisible;

    bool IsInView => Object.Get<SpriteRenderer>() is { Enabled: true } picture
        && Camera.Main?.View.Overlaps(picture.Bounds.Transformed(Transform.Matrix)) == true;

    protected override void OnCreated() => EventAwake.FastInvoke();
    protected override void OnShown() => EventOnEnable.FastInvoke();
    protected override void LateTick() => SetVisible(IsInView);
    protected override void OnDestroyed() => EventOnDestroy.FastInvoke();

    protected override void OnHidden()
    {
        SetVisible(false);
        EventOnDisable.FastInvoke();
    }

    void SetVisible(bool visible)
    {
        if (visible == m_bVisible) return;
        m_bVisible = visible;
        (visible ? EventOnBecameVisible : EventOnBecameInvisible).FastInvoke();
    }
}
