/*
 * Leads a new player over the map with an arrow and by disabling the first site's button. Init
 * hooks it to the map's events: arrival starts the first trip, and completing the second
 * location's tutorial leads on to the next site. Both end in PointAt, which replaces the arrow
 * before it. A paid dig at a normal site ends the pointing.
 */
namespace Kroxy.DigMap;

/// <summary>The map's part in the tutorials: it opens the first area, and points at the first two dig sites.</summary>
public sealed class MapLessons : Component
{
    public KroxyTutorialSO _TutorialIntro = null!, _TutorialSecondGO = null!, _TutorialSecondLocation = null!;
    public Template<KroxyTutorialArrow> _TutorialArrowTemplate = null!;
    public Vector2 _TutorialArrowOffset;
    public float _DelayShowArrow = 0.25f;

    KroxyDigSiteSelector m_pMap = null!;
    KroxyTutorialArrow? m_COTutorialArrow;

    KroxyDigSiteSelector_LocationArea FirstArea => m_pMap._LocationsArea[0];

    internal void Init(KroxyDigSiteSelector map)
    {
        m_pMap = map;
        KroxyParkFader.WhenOpened(this, Place.Park, Place.DigSiteSelector, EvArrived);
        KroxyDigSiteSelector_LocationNormal.EventPressed.Listen(this, EvTutorialLocationPressed);
        if (_TutorialSecondLocation.IsCompleted) return;
        _TutorialSecondLocation.EventCompleted.Listen(this, _ => StartRoutine(LeadToSecondLocation()));
        KroxyDigSiteSelector_LockedArea.EventReadyToUnlock.Listen(this, _ => CloseFirstLocation());
        // A lock that is ready from the start opens without raising EventReadyToUnlock, so it is
        // checked here. IsActive is set by the lock's Init, which must therefore run before this.
        if (map._LockedArea[0] is { IsActive: true, IsReadyToUnlock: true }) CloseFirstLocation();
    }

    /// <summary>Whoever cannot pay for the new site keeps the old one.</summary>
    void CloseFirstLocation()
    {
        if (!_TutorialSecondLocation.IsCompleted && new Price(m_pMap._LocationsArea[1]._DigSiteData.GetPrice()).IsAffordable)
            FirstArea._DigSite._Button.Interactable = false;
    }

    void EvArrived()
    {
        bool isFirstTrip = !_TutorialIntro.IsCompleted || !FirstArea.IsAvailable;
        if (isFirstTrip) CallAfter(m_pMap._DelayUnlockLocation, FirstArea.UnlockArea);
        if (isFirstTrip || _TutorialSecondGO.IsActive) StartRoutine(PointAt(FirstArea));
    }

    IEnumerator<Wait> LeadToSecondLocation()
    {
        yield return DialogMentor.EventMentorEndHiding.Next();
        yield return Wait.For(PointAt(m_pMap._LocationsArea[1]));
    }

    IEnumerator<Wait> PointAt(KroxyDigSiteSelector_LocationArea area)
    {
        // The area opens after the first delay alone, so on a first trip the arrow comes
        // _DelayShowArrow later.
        yield return Wait.Seconds(m_pMap._DelayUnlockLocation + _DelayShowArrow);
        m_COTutorialArrow?.Hide();
        m_COTutorialArrow = _TutorialArrowTemplate.Instantiate(Object, area._DigSite.Transform.Position + _TutorialArrowOffset);
    }

    void EvTutorialLocationPressed(KroxyDigSiteSelector_LocationNormal location)
    {
        // Also cancels a PointAt that is still waiting, which would otherwise bring up an arrow
        // after the press.
        StopAllRoutines();
        m_COTutorialArrow?.Hide();
        m_COTutorialArrow = null;
    }
}
