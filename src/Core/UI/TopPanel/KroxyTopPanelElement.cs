namespace Kroxy.UI;

/// <summary>A piece of the top panel, which is locked and unlocked with it.</summary>
public abstract class KroxyTopPanelElement : Component
{
    public KroxyTopPanel _TopPanel = null!;

    /// <summary>Lets presses through to the element, or not.</summary>
    public Group? _Raycaster;

    /// <summary>Whether it has anything to show at present.</summary>
    public virtual bool IsElementActive { get; protected set; } = true;

    public bool Interactable
    {
        get => _Raycaster is { TakesPointer: true };
        set => _Raycaster?.TakesPointer = value;
    }

    public void SetVisible(bool visible) => Object.SetActive(visible);

    /// <summary>Presents the element to the player for the first time.</summary>
    public virtual void Unlock() => SetVisible(true);

    protected override void OnCreated()
    {
        _TopPanel.EventDisabled.Listen(this, EvTopPanelDisabled);
        _TopPanel.EventEnabled.Listen(this, EvTopPanelEnabled);
    }

    protected void EvTopPanelDisabled() => Interactable = false;
    protected void EvTopPanelEnabled() => Interactable = true;
}
