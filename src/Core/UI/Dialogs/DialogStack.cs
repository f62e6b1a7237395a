namespace Kroxy.UI;

/// <summary>The open dialogs from bottom to top, and which of them has the focus.</summary>
sealed class DialogStack
{
    readonly List<TDialog> m_vOpenedDialogs = [];

    public IReadOnlyList<TDialog> Dialogs => m_vOpenedDialogs;
    public TDialog? Top => m_vOpenedDialogs.Count > 0 ? m_vOpenedDialogs[^1] : null;
    public TDialog? Focus { get; private set; }

    /// <summary>
    /// The object whose place among its siblings is the dialog's place in the picture: its holder, if it has one.
    /// </summary>
    public static SceneObject PlaceOf(TDialog dialog) => dialog.Object.Parent?.Get<DialogOnDemand>()?.Object ?? dialog.Object;

    public static void BringToFront(TDialog dialog) => PlaceOf(dialog).SiblingIndex = int.MaxValue;

    public void Add(TDialog dialog)
    {
        if (!m_vOpenedDialogs.Contains(dialog)) m_vOpenedDialogs.Add(dialog);
    }

    /// <summary>Takes a dialog out and passes its focus on to the new top.</summary>
    public void Remove(TDialog dialog)
    {
        m_vOpenedDialogs.Remove(dialog);
        if (Focus != dialog) return;
        Focus = null;
        SetFocusOn(Top);
    }

    public void SetFocusOn(TDialog? dialog)
    {
        if (dialog == Focus) return;
        Focus?.EvLostFocus();
        Focus = dialog;
        if (dialog is null) return;
        dialog.EvGotFocus();
        BringToFront(dialog);
        if (Top is null) return;
        m_vOpenedDialogs.Remove(dialog);
        m_vOpenedDialogs.Add(dialog);
    }

    public bool IsBelowModal(TDialog dialog) =>
        m_vOpenedDialogs.SkipWhile(opened => opened != dialog).Skip(1).Any(above => above is { _IsModal: true, IsHiding: false });

    /// <summary>Finds the topmost modal dialog that is not leaving, and keeps the player from all below it.</summary>
    public TDialog? SettleModal(TDialog? arriving, TDialog? leaving)
    {
        TDialog? modal = null;
        for (int i = m_vOpenedDialogs.Count - 1; i >= 0; i--)
        {
            var dialog = m_vOpenedDialogs[i];
            // One that is still moving takes no taps, or its buttons could be pressed twice.
            dialog.Interactable = modal is null && dialog._DialogInOut?.IsTransitioning != true;
            bool stays = dialog.IsAlive && dialog != leaving && (dialog == arriving || !dialog.IsHiding);
            if (dialog._IsModal && stays) modal ??= dialog;
        }
        return modal;
    }
}
