using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Tutorials;

/// <summary>
/// A find that opens a house. Back in the park the camera goes there, the mentor explains, and the house is asked to open; a
/// game that was closed in between goes on from the park.
/// </summary>
public sealed class KroxyTutorial_UnlockPlaceByCollectable : KroxyTutorial_DigSiteCollectable
{
    /// <summary>Asks the house to open; it answers with <see cref="EvUnlockCompleted"/>.</summary>
    public QelEvent EventUnlockPlace;

    public int _PlaceParkPositionX = -2;
    public float _DelayShowMentorToUnlock = 1;
    public string? _LIDMentorTextPark;
    public BoolVariable? _UnlockVariable;

    Cue? m_pUnlocked;

    KroxyParkCellObject_UnlockablePlace? House =>
        CellAhead?.Object.GetAllInChildren<KroxyParkCellObject_UnlockablePlace>().Find(house => house._Tutorial == this);

    public void EvUnlockCompleted() => m_pUnlocked?.Give();

    protected override IEnumerator<Wait> Steps()
    {
        if (!IsCollectableCollected)
        {
            yield return Wait.For(Find());
            EventCollectableCompleted.FastInvoke(this);
        }
        yield return Lead(OpenPlace());
    }

    IEnumerator<Wait> OpenPlace()
    {
        if (ThePark._ParkCamera.DestParkPosition.X != _PlaceParkPositionX)
        {
            yield return CameraMovesTo(_PlaceParkPositionX);
            yield return Pause(_DelayShowMentorToUnlock);
            if (_LIDMentorTextPark is { } text) yield return Say(text, AreaOf(House?.Object));
        }
        m_pUnlocked = new();
        EventUnlockPlace.FastInvoke();
        yield return m_pUnlocked;
        EvTutorialCompleted();
        _UnlockVariable?.Value = true;
    }
}
