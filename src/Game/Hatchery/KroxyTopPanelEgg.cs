/*
 * Listens to the manager's five egg events and asks NeedsAttention anew at each, ignoring what the
 * event carries. A ready egg may be announced many times without changing the outcome.
 */
namespace Kroxy.Hatchery;

/// <summary>Calls the player to the incubator: an egg is ready, or eggs wait while it stands empty.</summary>
public sealed class KroxyTopPanelEgg() : KroxyTopPanelColumnMarker(column: -2)
{
    /// <summary>The exclamation mark.</summary>
    public SceneObject _Marker = null!;

    public KroxyTutorialSO _TutorialIncubator = null!;

    protected override bool ShouldVisit => KroxyEggsManager.NeedsAttention;

    protected override bool IsKnown => _TutorialIncubator.IsCompleted;

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyEggsManager.EventIncubatorEggReadyToCollect.Listen(this, UpdateShouldVisitIncubator);
        KroxyEggsManager.EventIncubatorEggCollected.Listen(this, UpdateShouldVisitIncubator);
        KroxyEggsManager.EventIncubatorEggStartIncubating.Listen(this, UpdateShouldVisitIncubator);
        KroxyEggsManager.EventCageEggCollected.Listen(this, UpdateShouldVisitIncubator);
        KroxyEggsManager.EventDigSiteEggCollected.Listen(this, UpdateShouldVisitIncubator);
    }

    void UpdateShouldVisitIncubator<TEgg>(KroxyEggsManager eggs, TEgg egg)
    {
        // The column gets its answer first, then the mark follows IsActive. Until the incubator's
        // tutorial is completed the mark stays off, even if an egg is ready.
        Offer(ShouldVisit);
        _Marker.SetActive(IsActive && IsKnown);
    }
}
