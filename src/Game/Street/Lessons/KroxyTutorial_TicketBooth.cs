/*
 * Runs the lesson that gets the ticket booth built. Steps waits for the camera to reach grid point
 * 0, lets Build run under Lead, and then shows the swiping hand. Build asks for the booth, sends
 * out the showcase event, and goes on when the booth reports that its construction is completed.
 */
using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Street;

/// <summary>Has the ticket booth built, which opens the park.</summary>
public sealed class KroxyTutorial_TicketBooth : KroxyTutorialSO
{
    /// <summary>Asks the covered booth to stand in the spotlight.</summary>
    public QelEvent EventShowcaseTicketBooth;

    [LocalizationID] public string _MentorTextToBuild = "", _MentorTextConstructionCompleted = "";
    public float _DelayToShowcaseTicketBooth = 1, _DelayAfterTicketBoothCompleted = 1, _DelayHandAfterTicketBoothCompleted = 1;

    static Rect? Booth => AreaOf(CellAhead!.Object.GetInChildren<KroxyParkCellObject_TicketBooth>()?.Object);

    protected override IEnumerator<Wait> Steps()
    {
        yield return CameraReaches(new GridPoint(0));
        yield return Lead(Build());
        KroxyUIManager.SetVisibleHandSwipeRight(0, -1, _DelayHandAfterTicketBoothCompleted);
    }

    IEnumerator<Wait> Build()
    {
        yield return Say(_MentorTextToBuild, Booth);
        yield return Pause(_DelayToShowcaseTicketBooth);
        EventShowcaseTicketBooth.FastInvoke();
        yield return KroxyParkCellObject_TicketBooth.EventConstructionCompleted.Next();
        yield return Pause(_DelayAfterTicketBoothCompleted);
        // What Say returns is yielded only after EvTutorialCompleted, so the lesson counts as
        // completed without waiting for the text to end.
        var heard = Say(_MentorTextConstructionCompleted, Booth);
        EvTutorialCompleted();
        yield return heard;
    }
}
