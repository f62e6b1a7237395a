using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Arena;

/// <summary>Opens a house of battle once the player has enough XP: the camera goes there, and the mentor explains.</summary>
public abstract class KroxyTutorial_UnlockArenaPlace : KroxyTutorialSO
{
    public int _UnlockXP = 25;
    public CurrencyVariable _XPNo = null!;
    public int _PlaceParkPositionX = -3;
    public string _LIDMentorText = "";

    Cue? m_pUnlocked;

    /// <summary>The services may ask for another XP.</summary>
    public int UnlockXP => RemoteSettings.GetInt(RemoteKey, _UnlockXP);

    protected virtual string RemoteKey => "";

    /// <summary>The house's answer, when it has opened.</summary>
    public void EvUnlockCompleted() => m_pUnlocked?.Give();

    /// <summary>Asks the house to open.</summary>
    protected abstract void UnlockPlace();

    protected override IEnumerator<Wait> Steps()
    {
        while (!_XPNo.IsAvailable(UnlockXP)) yield return _XPNo.EventRealValueChanged.Next();

        if (Places.Current is not (Place.Outside or Place.Park)) yield return Wait.For(PlayerComesBy());
        yield return Lead(OpenPlace());
    }

    // Home to the street, or to the house itself: whoever comes home to their cages is not dragged away from them.
    IEnumerator<Wait> PlayerComesBy()
    {
        using var sign = Signpost.To(cell => cell.ParkPosition.X == _PlaceParkPositionX);
        while (true)
        {
            var arrived = KroxyParkFader.EventJourneyOpened.Next();
            yield return arrived.Or(KroxyParkManager.EventCameraTransitionToCellBegin.Next());
            if (Places.Current != Place.Park) continue;
            int column = ThePark._ParkCamera.DestParkPosition.X;
            if (arrived.IsGiven ? column < 0 : column == _PlaceParkPositionX) break;
        }
        yield return Wait.NextFrame;   // the other houses' lessons have to hear it, too, before this one moves the camera
    }

    IEnumerator<Wait> OpenPlace()
    {
        if (ThePark._ParkCamera is var eye && (eye.IsTransitioning || eye.DestParkPosition.X != _PlaceParkPositionX))
            yield return CameraMovesTo(_PlaceParkPositionX);
        m_pUnlocked = new();
        UnlockPlace();
        yield return m_pUnlocked;
        var house = CellAhead?.Object.GetAllInChildren<KroxyParkCellObject_UnlockablePlace>().Find(it => it._Tutorial == this);
        yield return Say(_LIDMentorText, AreaOf(house?.Object));
        EvTutorialCompleted();
    }
}

public sealed class KroxyTutorial_Arena : KroxyTutorial_UnlockArenaPlace
{
    public static QelEvent EventUnlockPlace;

    protected override string RemoteKey => "UnlockXP_Arena";

    protected override void UnlockPlace() => EventUnlockPlace.FastInvoke();
}
