/*
 * Keeps the exit button in step with the dig. EvInitComplted has to run before a barred click,
 * since it supplies the site manager that such a click reads and the tutorial find that bars the
 * way. After that, a closed dialog, full boxes or a completed tutorial leads to Refresh, which
 * derives visibility and paleness from the fields. Being barred does not hide the button: it stays
 * clickable, so that a click can explain why.
 */
namespace Kroxy.DigSite;

/// <summary>
/// The way out. In the very first dig it comes once the boxes are full. While a tutorial's find lies in the field it is barred,
/// and says so to whoever tries. It makes way for dialogs.
/// </summary>
public sealed class KroxyDigSiteButtonExit : Component
{
    public static QelEvent EventPressed;

    public ObjectInOutGroup _InOut = null!;
    public KroxyTutorialSO _TutorialIntro = null!;
    public Button _Button = null!;

    /// <summary>Pale while the way is barred.</summary>
    public Group _Look = null!;

    [LocalizationID] public string _LIDBarred = "";

    KroxyDigSiteManager m_pSite = null!;
    KroxyTutorial_DigSiteCollectable? m_pActiveTutorialCollectable;
    bool m_bAllBoxesFull, m_bLeaving;

    /// <summary>
    /// One assignment sets both, so a button on its way out no longer takes clicks.
    /// </summary>
    bool Visible { set => _InOut.StartTransition(_Button.Interactable = value); }

    bool MayLeave => (_TutorialIntro.IsCompleted || m_bAllBoxesFull) && !m_bLeaving;
    bool IsBarred => m_pActiveTutorialCollectable is not null;

    public void OnPointerClick()
    {
        if (_InOut.IsTransitioning) return;
        if (IsBarred)
        {
            // The find's area is passed along only once its cell is dug; until then the mentor
            // speaks without one.
            DialogManager.ShowMentor(_LIDBarred, m_pSite.TutorialCell is { isDigged: true } cell ? cell.Area : null);
            return;
        }
        EventPressed.FastInvoke();
        Visible = false;
    }

    protected override void OnCreated()
    {
        DialogManager.EventDialogStartShowing.Listen(this, (_, _) => Visible = false);
        DialogManager.EventDialogEndHiding.Listen(this, (_, _) => Refresh());
        // Nothing sets this back: when a dialog has hidden, Refresh runs and would otherwise bring
        // the button in again.
        DialogDigSiteExit.EventButtonReturnToParkPressed.Listen(this, () => m_bLeaving = true);
        DialogDigSiteExit.EventButtonDigAgainPressed.Listen(this, () => m_bLeaving = true);
        KroxyDigSitePage.EventInitCompleted.Listen(this, EvInitComplted);
        KroxyDigSitePage.EventAllBoxesFull.Listen(this, EvAllBoxesFull);
        KroxyTutorial_DigSiteCollectable.EventCollectableCompleted.Listen(this, EvCollectableCompleted);
    }

    void Refresh()
    {
        // If one of two dialogs closes, the count is still 1 and the button stays away.
        Visible = MayLeave && DialogManager.singleton.NumOpenedDialogs == 0;
        _Look.Alpha = IsBarred ? 0.5f : 1;
    }

    void EvInitComplted(KroxyDigSitePage page)
    {
        m_pSite = page._DigSiteManager;
        m_pActiveTutorialCollectable = m_pSite.BuriedTutorial;
        _InOut.SetState(MayLeave);
        Refresh();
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
