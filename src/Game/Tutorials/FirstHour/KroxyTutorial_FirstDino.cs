using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Tutorials;

/// <summary>
/// What the mentor says of the first dinosaur. The intro has her say it as soon as the box is open; this lesson makes up for it
/// in a game that ended before her last word.
/// </summary>
public sealed class KroxyTutorial_FirstDino : KroxyTutorialSO
{
    const float SecondsBeforeMentor = 2;

    [LocalizationID] public string _MentorText = "";

    internal Wait Greet(KroxyParkCell_Cage home) => Say(_MentorText, AreaOfDinos(home));

    /// <summary>An older save does not tell, but whoever has a ticket booth is past it.</summary>
    protected override bool IsOver(SaveFile save) => base.IsOver(save) || save.isTutorialCompleted(eTutorialID.TicketBooth);

    protected override IEnumerator<Wait> Steps() { yield return Lead(ReturnToFirstDino()); }

    IEnumerator<Wait> ReturnToFirstDino()
    {
        if (ThePark.GetCage(0) is { } home)
        {
            yield return CameraMovesTo(home.ParkPosition.X);
            yield return Pause(SecondsBeforeMentor);
            yield return Greet(home);
        }
        EvTutorialCompleted();
    }
}
