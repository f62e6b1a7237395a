namespace Kroxy.UI;

/// <summary>
/// Spare: the game uses the backdrop of a modal <see cref="TDialog"/>. Keeps taps from a piece of interface while any
/// dialog is open.
/// </summary>
public sealed class KroxyGraphicRaycasterController : Component
{
    public Group _Raycaster = null!;

    protected override void OnCreated()
    {
        DialogManager.EventDialogStartShowing.Listen(this, EvDialogStartShowing);
        DialogManager.EventDialogEndHiding.Listen(this, EvDialogEndHiding);
    }

    void EvDialogStartShowing(DialogManager dialogs, TDialog dialog)
    {
        if (dialogs.NumOpenedDialogs > 0) _Raycaster.TakesPointer = false;
    }

    void EvDialogEndHiding(DialogManager dialogs, TDialog dialog)
    {
        if (dialogs.NumOpenedDialogs == 0) _Raycaster.TakesPointer = true;
    }
}
