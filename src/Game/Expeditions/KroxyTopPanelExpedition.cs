/*
 * Decides when the top panel's marker calls the player to the expeditions. A newly unlocked trip
 * raises a flag, and that flag or a trip ready to collect makes ShouldVisit true, provided the
 * time has been updated. State changes and flag changes both offer the marker anew; the flag falls
 * once the camera arrives there.
 */
namespace Kroxy.Expeditions;

/// <summary>Calls the player to the expeditions: one is back, or a new one can be sent.</summary>
public sealed class KroxyTopPanelExpedition() : KroxyTopPanelColumnMarker(column: -2)
{
    public BoolVariable _ExpeditionUnlocked = null!;

    bool m_bIsNewExpedition;

    protected override bool ShouldVisit =>
        TimeManager.IsTimeUpdated && (m_bIsNewExpedition || ExpeditionManager.IsAnyReadyToCollect);

    protected override bool IsKnown => _ExpeditionUnlocked.Value;

    protected override void OnCreated()
    {
        base.OnCreated();
        ExpeditionManager.EventExpeditionStateChanged.Listen(this, (_, _) => Offer(ShouldVisit));
        ExpeditionManager.EventNewExpeditionUnlocked.Listen(this, (_, _) => SetNew(true));
        KroxyParkManager.EventCameraTransitionToCellCompleted.Listen(this, EvCameraEndsMoving);
    }

    protected override void EvParkInitCompleted(KroxyParkManager park)
    {
        base.EvParkInitCompleted(park);
        if (_Fader.IsTransitioning) m_bIsNewExpedition = false;   // the news has been told
    }

    void EvCameraEndsMoving(KroxyParkManager park, KroxyCameraPark camera)
    {
        // Arrival counts only while the marker is active and the camera was heading for its
        // target, so other camera moves leave the news standing.
        if (IsActive && CameraHeadsThere) SetNew(false);
    }

    void SetNew(bool isNew)
    {
        m_bIsNewExpedition = isNew;
        Offer(ShouldVisit);
    }
}
