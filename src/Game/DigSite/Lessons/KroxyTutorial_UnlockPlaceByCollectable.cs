using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.DigSite;

/// <summary>
/// A find that opens a house. Back in the park the camera goes there, the mentor explains, and the house is asked to open.
/// </summary>
public sealed class KroxyTutorial_UnlockPlaceByCollectable : KroxyTutorial_DigSiteCollectable
{
    public int _PlaceParkPositionX = -2;
    public float _DelayShowMentorToUnlock = 1;
    public string? _LIDMentorTextPark;
    public BoolVariable? _UnlockVariable;

    KroxyParkCellObject_UnlockablePlace? House =>
        CellAhead?.Object.GetAllInChildren<KroxyParkCellObject_UnlockablePlace>().Find(house => house._Tutorial == this);

    protected override IEnumerator<Wait> Use() { yield return Lead(OpenPlace()); }

    IEnumerator<Wait> OpenPlace()
    {
        if (ThePark._ParkCamera.DestParkPosition.X != _PlaceParkPositionX)
        {
            yield return CameraMovesTo(_PlaceParkPositionX);
            yield return Pause(_DelayShowMentorToUnlock);
            if (_LIDMentorTextPark is { } text) yield return Say(text, AreaOf(House?.Object));
        }
        var house = House!;
        var unlocked = house.EventUnlocked.Next();
        house.UnlockBuildingInPark();
        yield return unlocked;
        EvTutorialCompleted();
        _UnlockVariable?.Value = true;
    }
}
