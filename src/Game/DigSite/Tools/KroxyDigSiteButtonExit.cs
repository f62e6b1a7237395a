namespace Kroxy.DigSite;

/// <summary>
/// The way out. It waits for the boxes to be full in the very first dig, and for a tutorial's find whenever one lies in the
/// field; and it makes way for dialogs.
/// </summary>
public sealed class KroxyDigSiteButtonExit : Component
{
    public static QelEvent EventPressed;

    public ObjectInOutGroup _InOut = null!;
    public KroxyTutorialSO _TutorialIntro = null!;
    public Button _Button = null!;

    KroxyTutorial_DigSiteCollectable? m_pActiveTutorialCollectable;
    bool m_bAllBoxesFull, m_bLeaving;

    bool Visible { set => _InOut.StartTransition(_Button.Interactable = value); }

    bool MayLeave => (_TutorialIntro.IsCompleted || m_bAllBoxesFull) && m_pActiveTutorialCollectable is null && !m_bLeaving;

    public void OnPointerClick()
    {
        if (_InOut.IsTransitioning) return;
        EventPressed.FastInvoke();
        Visible = false;
    }

    protected override void OnCreated()
    {
        DialogManager.EventDialogStartShowing.Listen(this, (_, _) => Visible = false);
        DialogManager.EventDialogEndHiding.Listen(this, (_, _) => Refresh());
        DialogDigSiteExit.EventButtonReturnToParkPressed.Listen(this, () => m_bLeaving = true);
        DialogDigSiteExit.EventButtonDigAgainPressed.Listen(this, () => m_bLeaving = true);
        KroxyDigSitePage.EventInitCompleted.Listen(this, EvInitComplted);
        KroxyDigSitePage.EventAllBoxesFull.Listen(this, EvAllBoxesFull);
        KroxyTutorial_DigSiteCollectable.EventCollectableCompleted.Listen(this, EvCollectableCompleted);
    }

    void Refresh() => Visible = MayLeave && DialogManager.singleton.NumOpenedDialogs == 0;

    void EvInitComplted(KroxyDigSitePage page)
    {
        m_pActiveTutorialCollectable = page._DigSiteManager.BuriedTutorial;
        _InOut.SetState(_Button.Interactable = MayLeave);
    }

    void EvAllBoxesFull(KroxyDigSitePage page)
    {
        m_bAllBoxesFull = true;
        Refresh();
    }

    void EvCollectableCompleted(KroxyTutorial_DigSiteCollectable tutorial)
    {
        if (tutorial == m_pActiveTutorialCollectable) m_pActiveTutorialCollectable = null;
        Refresh();
    }
}
