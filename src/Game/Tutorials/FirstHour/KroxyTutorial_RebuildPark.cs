using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Tutorials;

/// <summary>Home from the second dig, the player replaces the ruined gate. All later tutorials wait for this one.</summary>
public sealed class KroxyTutorial_RebuildPark : KroxyTutorialSO
{
    /// <summary>Asks the park to put the gate in the spotlight.</summary>
    public QelEvent EventShowcaseGate;

    [LocalizationID] public string _MentorText = "", _MentorTextConstructionCompleted = "";
    public float _DelayShowMentorGateCompleted = 1;

    internal static Rect? AreaOfGate => AreaOf(ThePark.GetCell<KroxyParkCell_Entrance>(new(0))!._DecorationGate._Root);

    protected override IEnumerator<Wait> Steps()
    {
        var comingHome = KroxyParkFader.EventFadeInCompleted.Next(way => way is (Place.DigSite, Place.Park));
        yield return comingHome.Or(KroxyParkManager.EventIntroCompleted.Next());
        if (comingHome.IsGiven) ThePark._ParkCamera.MoveToParkCellNow(new(0));
        yield return Lead(Rebuild());
    }

    IEnumerator<Wait> Rebuild()
    {
        if (CellAhead?.ParkPosition.X != 0) yield return CameraMovesTo(0);
        yield return Say(_MentorText, AreaOfGate);
        EventShowcaseGate.FastInvoke();
        yield return ObjectSelectableType.EventStartSwitchingObject.Next();
        EvTutorialCompleted();
        yield return Watch(ObjectSelectableType.EventSwitchingObjectCompleted.Next());
        yield return Pause(_DelayShowMentorGateCompleted);
        yield return Say(_MentorTextConstructionCompleted, AreaOfGate);
    }
}
