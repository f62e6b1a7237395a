namespace Kroxy.UI;

/// <summary>A button of the top panel. It acts as the pointer goes down, without waiting for the release.</summary>
public abstract class KroxyTopPanelButton : KroxyTopPanelElement
{
    public abstract void OnPointerDown();
}
