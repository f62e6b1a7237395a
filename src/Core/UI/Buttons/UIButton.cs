namespace Kroxy.UI;

/// <summary>
/// A button whose pressed look is a group going out. Even the shortest tap plays the whole look before it springs back.
/// </summary>
public sealed class UIButton : Component, IPointerDown, IPointerUp, IPointerClick
{
    public ObjectInOutGroup? _ButtonAnimation;
    public CallList _OnClick = new();

    bool m_bPointerDown;

    public CallList onClick { get => _OnClick; set => _OnClick = value; }

    /// <summary>Off, the button still gives way under a press, but springs back and does nothing.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            if (!value && m_bPointerDown) Release();
        }
    } = true;

    public void OnPointerDown(Pointer pointer)
    {
        m_bPointerDown = true;
        _ButtonAnimation?.StartTransitionOut();
    }

    public void OnPointerUp(Pointer pointer) => Release();

    public void OnPointerClick(Pointer pointer)
    {
        if (Interactable) _OnClick.Invoke();
    }

    protected override void OnCreated() => _ButtonAnimation?.EventTransitionOutCompleted.AddEvent(EvTransitionOutCompleted);

    protected override void OnHidden()
    {
        if (m_bPointerDown) Release();
    }

    void Release()
    {
        m_bPointerDown = false;
        if (_ButtonAnimation is not { } look || !look.IsInState(ObjectInOutGroup.EState.OUT)) return;
        // Starting the transition would switch a hidden button back on.
        bool hidden = !look.Object.IsActiveSelf;
        look.StartTransitionIn();
        if (hidden) look.Object.SetActive(false);
    }

    void EvTransitionOutCompleted(ObjectInOutGroup look)
    {
        if (!m_bPointerDown || !Interactable) Release();
    }
}
