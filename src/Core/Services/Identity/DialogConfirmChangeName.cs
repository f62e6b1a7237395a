namespace Kroxy.Services;

/// <summary>Warns that a name can be changed only once.</summary>
public sealed class DialogConfirmChangeName : TDialog
{
    public static QelEvent EventButtonConfirmPressed, EventButtonCancelPressed;

    public void OnButtonConfirmPressed()
    {
        EventButtonConfirmPressed.FastInvoke();
        HideDialog();
    }

    public void OnButtonCancelPressed()
    {
        EventButtonCancelPressed.FastInvoke();
        HideDialog();
    }
}
