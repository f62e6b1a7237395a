/*
 * InitDialog picks the question's text; either button then hides the dialog and raises its own
 * static event, so listeners need no reference to the dialog.
 */
namespace Kroxy.Services;

/// <summary>Asks whether the player would like reminders. Whoever opened it switches them on.</summary>
public sealed class DialogNotifications : TDialog
{
    public enum EType { EXPEDITION, CAGE_WAKE_UP }

    public static QelEvent EventBtnYesPressed, EventBtnNoPressed;

    public Text _Text = null!;
    public string _LIDExpedition = "", _LIDCageWakeUp = "";

    public void InitDialog(EType type)
    {
        // Unchecked, an undefined value such as 2 would get the cage text; here the old text
        // stays.
        if (!Enum.IsDefined(type)) Log.Error($"DlgExpeditionNotificationsAlert -> Open -> Uknown Type = {type}");
        else _Text.Value = LocalizationManager.singleton[type == EType.EXPEDITION ? _LIDExpedition : _LIDCageWakeUp];
    }

    public void EvBtnYesPressed()
    {
        // Closing comes first, so listeners run after HideDialog has been called.
        Close();
        EventBtnYesPressed.FastInvoke();
    }

    public void EvBtnNoPressed()
    {
        Close();
        EventBtnNoPressed.FastInvoke();
    }

    public void Close() => HideDialog();
}
