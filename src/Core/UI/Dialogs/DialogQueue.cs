namespace Kroxy.UI;

/// <summary>
/// Dialogs that were asked for and wait for the backdrop or for their pictures. They appear in the order asked.
/// </summary>
sealed class DialogQueue
{
    readonly List<(TDialog Dialog, PictureOrder Pictures)> m_vWaiting = [];

    /// <summary>The dialog that waits for the backdrop to fade in.</summary>
    TDialog? m_pModalDialogToShow;

    public void Add(TDialog dialog, bool afterBackdrop)
    {
        Remove(dialog);
        m_vWaiting.Add((dialog, Pictures.Order(dialog.Object)));
        if (afterBackdrop) m_pModalDialogToShow = dialog;
        ShowReady();
    }

    /// <summary>False if the dialog was not waiting.</summary>
    public bool Remove(TDialog dialog) => m_vWaiting.RemoveAll(entry => entry.Dialog == dialog) > 0;

    public void StopWaitingForBackdrop()
    {
        m_pModalDialogToShow = null;
        ShowReady();
    }

    public void ShowReady()
    {
        while (m_vWaiting is [var (dialog, pictures), ..] && dialog != m_pModalDialogToShow && pictures.IsReady)
        {
            m_vWaiting.RemoveAt(0);
            dialog.ShowDialog();
        }
    }
}
