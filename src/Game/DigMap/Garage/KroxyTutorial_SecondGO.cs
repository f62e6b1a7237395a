using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.DigMap;

/// <summary>Sends the player on a second dig.</summary>
public sealed class KroxyTutorial_SecondGO : KroxyTutorialSO
{
    /// <summary>Asks the jeep for an arrow on its button.</summary>
    public static QelEvent EventShowcaseSecondGO;

    public GridPoint cell_pos = new(-1);

    protected override IEnumerator<Wait> Steps()
    {
        Meanwhile(ShowWayAfterOpening(cell_pos));
        Meanwhile(PointAtJeep());
        yield return KroxyParkFader.EventFadeInCompleted.Next(
            way => way is (Place.DigSiteSelector, Place.DigSite or Place.SpecialDigSite));
        EvTutorialCompleted();
    }

    // The player may stroll off to a mine or a quiz first, and then comes back to a new park without the arrow.
    IEnumerator<Wait> PointAtJeep()
    {
        while (true)
        {
            yield return CameraReaches(cell_pos);
            EventShowcaseSecondGO.FastInvoke();
            yield return KroxyParkManager.EventInitCompleted.Next();
        }
    }
}
