namespace Kroxy.UI;

/// <summary>The dark sheet behind the top modal dialog. While it fades in, the player's input is off.</summary>
sealed class DialogBackdrop
{
    readonly ObjectInOutGroup m_pBlack;
    readonly Action m_pFadedIn;
    bool m_bHoldsInput;

    public DialogBackdrop(ObjectInOutGroup black, Action fadedIn)
    {
        (m_pBlack, m_pFadedIn) = (black, fadedIn);
        black.Object.SetActive(true);
        black.EventTransitionInCompleted += EvBlackTransitionInCompleted;
    }

    public bool IsIn => m_pBlack.IsInState(ObjectInOutGroup.EState.IN);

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
        m_bHoldsInput = true;
        KroxyGameInput.IsActive = false;
        m_pBlack.StartTransitionIn();
    }

    /// <summary>However a fade-in ends, the player must not be left without input.</summary>
    public void GiveInputBack()
    {
        if (!m_bHoldsInput) return;
        m_bHoldsInput = false;
        KroxyGameInput.IsActive = true;
    }

    void EvBlackTransitionInCompleted(ObjectInOutGroup black)
    {
        GiveInputBack();
        m_pFadedIn();
    }
}
