using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Tutorials;

/// <summary>
/// A tutorial about something in a cage. It begins when the player looks at a cage that is fit for it: at once, or after a
/// moment to take in what has just made the cage so.
/// </summary>
public abstract class CageLesson : KroxyTutorialSO
{
    protected abstract float SecondsAfterNews { get; }

    protected abstract bool Fits(KroxyParkCell_Cage cage);

    /// <summary>The next time that a cage becomes fit.</summary>
    protected virtual Cue News() => KroxyParkCell_Cage.EventNewDinoInCage.Next((cage, _) => Fits(cage));

    /// <summary>The camera is held for as long as this lasts.</summary>
    protected abstract IEnumerator<Wait> Teach(KroxyParkCell_Cage cage);

    protected sealed override IEnumerator<Wait> Steps()
    {
        while (IsActive)
        {
            // The news may come while the park is hidden, so somebody has to listen all the time.
            var news = News();
            Meanwhile(Hear(news));
            yield return CameraReaches(cell => cell is KroxyParkCell_Cage cage && Fits(cage), News);
            yield return Lead(Begin((KroxyParkCell_Cage)CellAhead!, news.IsGiven));
        }
    }

    static IEnumerator<Wait> Hear(Cue news) { yield return news; }

    IEnumerator<Wait> Begin(KroxyParkCell_Cage cage, bool isNews)
    {
        if (isNews) yield return Pause(SecondsAfterNews);
        if (cage != CellAhead || !Fits(cage)) yield break;
        cage.ParkManager.CameraMovementActive = false;
        try { yield return Wait.For(Teach(cage)); }
        finally { cage.ParkManager.CameraMovementActive = true; }
    }
}
