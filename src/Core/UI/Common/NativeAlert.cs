namespace Kroxy.UI;

/// <summary>A box with one button, for trouble with the world outside the game.</summary>
public sealed class NativeAlert : TDialog
{
    public Text _Title = null!, _Message = null!, _Button = null!;

    Action? m_pPressed;

    /// <summary>A second alert takes the place of one that shows; both hear of the press.</summary>
    public static void ShowAlert(string title, string message, string button, Action? callback = null)
    {
        var alert = DialogManager.IsSingletonCreated ? DialogManager.singleton.ShowDialog<NativeAlert>() : null;
        if (alert is null)
        {
            Log.Warning($"{title}: {message}");
            callback?.Invoke();
            return;
        }
        (alert._Title.Value, alert._Message.Value, alert._Button.Value) = (title, message, button);
        alert.m_pPressed += callback;
    }

    public override void CloseDialog()
    {
        var pressed = m_pPressed;
        m_pPressed = null;
        HideDialog();
        pressed?.Invoke();
    }
}
