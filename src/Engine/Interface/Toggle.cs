namespace Kroxy.Engine;

/// <summary>A switch, check box, radio button or tab. It needs a pointer target on its object or below it.</summary>
public sealed class Toggle : Component, IPointerClick
{
    /// <summary>Called whenever the state changes, by a click or through <see cref="IsOn"/>.</summary>
    public readonly CallList<bool> _Changed = new();

    /// <summary>Called when a click has changed the state.</summary>
    public readonly CallList _Clicked = new();

    public Image? Face { get; set; }
    public Sprite? OnSprite { get; set; }
    public Sprite? OffSprite { get; set; }
    public bool Interactable { get; set; } = true;

    /// <summary>Switching it on switches off the radio toggles among its siblings, and a click never switches it off.</summary>
    public bool IsRadio { get; set; }

    public bool IsOn
    {
        get => State;
        set
        {
            if (value == State) return;
            if (value && IsRadio) SwitchOffSiblings();
            Show(value);
            _Changed.Invoke(value);
        }
    }

    bool State { get; set; }

    /// <summary>Takes a state without telling anybody.</summary>
    public void Show(bool on)
    {
        State = on;
        Face?.Sprite = on ? OnSprite : OffSprite;
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (!Interactable || IsRadio && IsOn) return;
        IsOn = !IsOn;
        _Clicked.Invoke();
    }

    void SwitchOffSiblings()
    {
        foreach (var sibling in Object.Parent?.ChildList ?? [])
            if (sibling.Get<Toggle>() is { IsRadio: true } other) other.IsOn = false;
    }
}
