using static Kroxy.Tutorials.TutorialSteps;

namespace Kroxy.Tutorials;

/// <summary>At the garage a star flies up to the top panel, and waits there to be pressed.</summary>
public sealed class KroxyTutorial_AchievementButton : KroxyTutorialSO
{
    /// <summary>Asks the jeep to send the star off.</summary>
    public static QelEvent EventEmitXP;

    [LocalizationID] public string _MentorTextAchievements = "";
    public GridPoint cell_pos = new(-1);

    protected override IEnumerator<Wait> Steps()
    {
        Meanwhile(ShowWayAfterOpening(cell_pos));
        yield return CameraReaches(cell_pos);
        yield return Lead(PresentStar());
    }

    IEnumerator<Wait> PresentStar()
    {
        yield return Say(_MentorTextAchievements);
        EventEmitXP.FastInvoke();
        yield return KroxyTopPanelXp.EventPressed.Next();
        EvTutorialCompleted();
    }
}
