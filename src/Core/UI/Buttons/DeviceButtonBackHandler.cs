/*
 * Hands a back press reported by DialogManager to whichever of three optional kinds of button the
 * screen has set.
 */
namespace Kroxy.UI;

/// <summary>Lets Escape press a screen's back button while no dialog is open.</summary>
public sealed class DeviceButtonBackHandler : Component
{
    public Button? _ButtonUI;
    public KroxyParkButton? _ButtonPark;
    public UIButton? _ButtonCustomUI;

    protected override void OnCreated() => DialogManager.EventDeviceButtonBackPressed.Listen(this, EvDeviceButtonBackPressed);

    void EvDeviceButtonBackPressed(DialogManager dialogs)
    {
        // Each check also fails on null. They run in turn, so a button hidden by an earlier one's
        // handler stays unpressed.
        if (_ButtonUI is { Object.IsActive: true }) _ButtonUI.Press();
        if (_ButtonPark is { Object.IsActive: true, Interactable: true }) _ButtonPark.onClick.Invoke();
        if (_ButtonCustomUI is { Object.IsActive: true, Interactable: true }) _ButtonCustomUI.onClick.Invoke();
    }
}
