using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Hatchery;

/// <summary>A word from the mentor when the first special dinosaur has come home from the incubator.</summary>
public sealed class KroxyTutorial_FirstSpecialDino : KroxyTutorialSO
{
    public float _DelayShowMentor = 2;
    public string _LIDMentorText = "";

    protected override IEnumerator<Wait> Steps()
    {
        yield return KroxyParkManager.EventIncubatorButtonCollectEggPressed.Next((_, egg, _) => egg._Special);
        EvTutorialCompleted();
        yield return KroxyParkFader.EventFadeOutCompleted.Next(way => way is (Place.Incubator, Place.Park));
        yield return Lead(Admire());
    }

    IEnumerator<Wait> Admire()
    {
        yield return Pause(_DelayShowMentor);
        yield return Say(_LIDMentorText, CellAhead is KroxyParkCell_Cage cage ? AreaOfDinos(cage) : null);
    }
}
