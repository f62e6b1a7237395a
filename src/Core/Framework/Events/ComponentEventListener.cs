namespace Kroxy.Framework;

/// <summary>
/// Spare: the game uses the overrides of <see cref="Component"/>, such as <c>OnShown</c>. Tells when it is shown and
/// hidden.
/// </summary>
public sealed class ComponentEventListener : Component
{
    public QelEvent EventOnShown, EventOnHidden;

    protected override void OnShown() => EventOnShown.FastInvoke();
    protected override void OnHidden() => EventOnHidden.FastInvoke();
}
