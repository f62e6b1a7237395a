namespace Kroxy.UI;

/// <summary>Asks whether the player really wants to leave.</summary>
public sealed class DialogExitGame : TDialog
{
    public static QelEvent EventButtonExitGamePresse;

    public void OnButtonYesPressed()
    {
        Time.Scale = 1;
        HideDialog();
        EventButtonExitGamePresse.FastInvoke();
    }
}
