namespace Kroxy.UI;

/// <summary>The dark sheet behind the top modal dialog. While it fades in, the player's input is off.</summary>
sealed class DialogBackdrop
{
    readonly ObjectInOutGroup m_pBlack;
    readonly Action m_pFadedIn;
    IDisposable? m_pInputHold;

    public DialogBackdrop(ObjectInOutGroup black, Action fadedIn)
    {
        (m_pBlack, m_pFadedIn) = (black, fadedIn);
        black.Object.SetActive(true);
        black.EventTransitionInCompleted += EvBlackTransitionInCompleted;
    }

    public bool IsIn => m_pBlack.IsInState(ObjectInOutGroup.EState.IN);
    public bool HoldsInput => m_pInputHold is not null;

    /// <summary>Lies down right behind a dialog; given none, fades away.</summary>
    public void Behind(TDialog? dialog)
    {
        if (dialog is null)
        {
            m_pBlack.StartTransitionOut();
            GiveInputBack();
            return;
        }
        m_pBlack.Object.SiblingIndex = int.MaxValue;
        m_pBlack.Object.SiblingIndex = DialogStack.PlaceOf(dialog).SiblingIndex;
        if (IsIn) return;
        m_pInputHold ??= KroxyGameInput.Hold(m_pBlack);
        m_pBlack.StartTransitionIn();
    }

    void GiveInputBack()
    {
        m_pInputHold?.Dispose();
        m_pInputHold = null;
    }

    void EvBlackTransitionInCompleted(ObjectInOutGroup black)
    {
        GiveInputBack();
        m_pFadedIn();
    }
}
