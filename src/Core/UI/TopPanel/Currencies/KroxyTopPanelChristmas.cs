/*
 * Puts an on/off switch on its base's fading panel: IsElementActive follows the event variable,
 * and each settings update applies it to the object.
 */
namespace Kroxy.UI;

/// <summary>The candy of the winter event.</summary>
public sealed class KroxyTopPanelChristmas() : KroxyTopPanelPassingValue(KroxyCollectedResource.EType.XMAS)
{
    public BoolVariable _SpecialEventWinterEnabled = null!;

    public override bool IsElementActive => _SpecialEventWinterEnabled.Value;

    protected override void OnCreated()
    {
        base.OnCreated();
        RemoteSettingsLoader.EventUpdated.Listen(this, _ => SetVisible(IsElementActive));
    }
}
