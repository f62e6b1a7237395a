/*
 * Turns pointer events into a press animation and two call lists. A press sets m_bPointerDown and
 * starts the move out; lifting, dragging, hiding or disabling clears it through Release. Whichever
 * comes last, the release or the end of the move out, starts the way back.
 */
namespace Kroxy.Park;

/// <summary>A button in the park's world. Even the quickest tap shows the whole press; a drag across it is no tap.</summary>
public sealed class KroxyParkButton : Component, IPointerDown, IPointerUp, IPointerClick, IPointerDrag
{
    /// <summary>Out is the pressed look.</summary>
    public ObjectInOutGroup? _AnimationOnPointerDown;

    public Collider _Collider = null!;
    public CallList _OnClick = new(), _OnPointerDown = new();

    bool m_bPointerDown;
    bool m_bInteractable = true;

    public CallList onClick => _OnClick;

    public bool Interactable
    {
        get => m_bInteractable && KroxyGameInput.IsActive;
        set
        {
            _Collider.Enabled = m_bInteractable = value;
            // Reads the property, not the value, so a held button is also let go while game input
            // is off.
            if (!Interactable && m_bPointerDown) Release();
        }
    }

    public ObjectInOutGroup? AnimationOnPointerDown
    {
        get => _AnimationOnPointerDown;
        set
        {
            // Unsubscribes from the old animation first, so that setting the same one again does
            // not subscribe twice.
            UnregisterAnimEvents();
            _AnimationOnPointerDown = value;
            value?.EventTransitionOutCompleted += EvTransitionOutCompleted;
        }
    }

    public void UnregisterAnimEvents() => _AnimationOnPointerDown?.EventTransitionOutCompleted -= EvTransitionOutCompleted;

    public void OnPointerDown(Pointer pointer)
    {
        if (!Interactable) return;
        m_bPointerDown = true;
        _AnimationOnPointerDown?.StartTransitionOut();
        _OnPointerDown.Invoke();
    }

    public void OnPointerUp(Pointer pointer) => Release();
    public void OnDragBegin(Pointer pointer) => Release();

    public void OnPointerClick(Pointer pointer)
    {
        if (!Interactable) return;
        int sounds = Speakers.Started;
        _OnClick.Invoke();
        // The click sound plays only if no handler started a sound of its own, which the counter
        // shows.
        if (Speakers.Started == sounds) KroxySfxManager.PlayButtonActivePressed();
    }

    /// <summary>
    /// Assigning the field to its own property runs the setter, which subscribes to the animation.
    /// </summary>
    protected override void OnCreated() => AnimationOnPointerDown = _AnimationOnPointerDown;
    protected override void OnDestroyed() => UnregisterAnimEvents();

    protected override void OnHidden()
    {
        if (m_bPointerDown) Release();
    }

    void Release()
    {
        m_bPointerDown = false;
        // While still moving out, nothing starts here; EvTransitionOutCompleted brings it back.
        if (_AnimationOnPointerDown?.IsInState(ObjectInOutGroup.EState.OUT) == true) _AnimationOnPointerDown.StartTransitionIn();
    }

    void EvTransitionOutCompleted(ObjectInOutGroup press)
    {
        if (!m_bPointerDown || !Interactable) press.StartTransitionIn();
    }
}
