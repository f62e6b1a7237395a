namespace Kroxy.Park;

/// <summary>
/// Spare: the game uses a <see cref="KroxyParkButton"/>. A thing on a cell that gives way under the finger and answers a
/// tap. Dragging the park across it is no tap.
/// </summary>
public class KroxyParkCellObjectButton : KroxyParkCellObject, IPointerDown, IPointerUp, IPointerClick, IPointerDrag
{
    /// <summary>Out is the pressed look.</summary>
    public ObjectInOutGroup? _ButtonAnimation;

    public Collider _Collider = null!;
    public AudioClip? _SfxClick;

    public bool Interactable { get => _Collider.Enabled; set => _Collider.Enabled = value; }

    public virtual void OnPointerDown(Pointer pointer) => _ButtonAnimation?.StartTransitionOut();
    public virtual void OnPointerUp(Pointer pointer) => _ButtonAnimation?.StartTransitionIn();
    public virtual void OnDragBegin(Pointer pointer) => OnPointerUp(pointer);
    public virtual void OnPointerClick(Pointer pointer) => EvButtonPressed();

    protected virtual void EvButtonPressed() => KroxySfxManager.PlayOnceSfx(_SfxClick);
}
