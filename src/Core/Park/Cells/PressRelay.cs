namespace Kroxy.Park;

/// <summary>Passes on that a finger came down on a thing and left it again; for things that react but are no buttons.</summary>
public sealed class PressRelay : Component, IPointerDown, IPointerUp
{
    public CallList _Down = new(), _Up = new();

    public void OnPointerDown(Pointer pointer) => _Down.Invoke();
    public void OnPointerUp(Pointer pointer) => _Up.Invoke();
}
