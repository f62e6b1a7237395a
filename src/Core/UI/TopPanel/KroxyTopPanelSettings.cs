namespace Kroxy.UI;

/// <summary>The cogwheel that leads to the settings.</summary>
public sealed class KroxyTopPanelSettings : KroxyTopPanelButton
{
    public static QelEvent EventPressed;

    public override void OnPointerDown() => EventPressed.FastInvoke();
}
