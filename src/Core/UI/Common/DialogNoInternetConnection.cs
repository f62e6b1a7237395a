namespace Kroxy.UI;

/// <summary>Says that what the player asked for needs a connection.</summary>
public sealed class DialogNoInternetConnection : TDialog
{
    public void EvBtnClosePressed() => HideDialog();
}
