namespace Kroxy.Engine;

/// <summary>The pictures of a button. Without a pressed one it dips instead; without a disabled one it turns grey.</summary>
public sealed record ButtonLooks(Sprite Normal, Sprite? Pressed = null, Sprite? Disabled = null) : IShared;

/// <summary>Something to press. It needs a pointer target on its object or below it.</summary>
public sealed class Button : Component, IPointerDown, IPointerUp, IPointerClick, IPointerHover, IPointerShape
{
    const float HoverScale = 1.03f, DipScale = 0.94f;

    public readonly CallList _Pressed = new();

    /// <summary>Called as the pointer goes down, for what should not wait for the release.</summary>
    public readonly CallList _Down = new();

    /// <summary>Called by a click while the button is not interactable.</summary>
    public readonly CallList _Refused = new();

    /// <summary>Told of a click that nobody has answered with a sound, and whether the button was interactable.</summary>
    public static Action<bool>? Unheard { get; set; }

    bool m_bHeld, m_bHovered;
    int m_nSoundsBefore;

    public bool Interactable { get; set => Change(ref field, value); } = true;

    /// <summary>The picture that shows the button's state. It swells under the pointer, so it should be a child.</summary>
    public Image? Face { get; set => Change(ref field, value); }

    public ButtonLooks? Looks { get; set => Change(ref field, value); }

    /// <summary>Holds label and icon: sinks with the face and pales when the button is disabled.</summary>
    public Group? Content { get; set => Change(ref field, value); }

    /// <summary>The pixels by which the content sinks.</summary>
    public float PressShift { get; set; } = 7;

    public PointerShape Shape => Interactable ? PointerShape.Hand : PointerShape.Arrow;

    /// <summary>Does what a click does.</summary>
    public void Press()
    {
        m_nSoundsBefore = Speakers.Started;
        if (Interactable) Answer();
    }

    public void OnPointerDown(Pointer pointer)
    {
        Change(ref m_bHeld, true);
        m_nSoundsBefore = Speakers.Started;
        if (Interactable) _Down.Invoke();
    }

    public void OnPointerUp(Pointer pointer) => Change(ref m_bHeld, false);
    public void OnPointerHover(bool inside) => Change(ref m_bHovered, inside);
    public void OnPointerClick(Pointer pointer) => Answer();

    protected override void OnHidden()
    {
        m_bHeld = m_bHovered = false;
        ShowState();
    }

    void Answer()
    {
        bool works = Interactable;
        (works ? _Pressed : _Refused).Invoke();
        if (Speakers.Started == m_nSoundsBefore) Unheard?.Invoke(works);
    }

    void Change<T>(ref T stored, T value)
    {
        stored = value;
        ShowState();
    }

    void ShowState()
    {
        bool down = m_bHeld && Interactable;
        bool sinks = Looks?.Pressed is not null;
        if (Content is not null)
        {
            Content.Transform.AnchoredPosition = new(0, down && sinks ? -PressShift : 0);
            (Content.Grey, Content.Alpha) = Interactable ? (0f, 1f) : (1f, 0.7f);
        }

        if (Face is null) return;
        if (Looks is not null) Face.Sprite = (!Interactable ? Looks.Disabled : down ? Looks.Pressed : null) ?? Looks.Normal;
        if (Face.Object.Get<Group>() is { } whole) whole.Grey = Interactable || Looks?.Disabled is not null ? 0 : 1;
        Face.Transform.Scale = new(down && !sinks ? DipScale : m_bHovered && Interactable ? HoverScale : 1);
    }
}
