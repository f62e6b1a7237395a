/*
 * Waits, through CageLesson, for a cage with a totem and highlights its totems until a totem
 * button is pressed; the finally block ends that even if the lesson is cut short.
 */
namespace Kroxy.Tutorials;

/// <summary>The first gold totem stands in the spotlight until it is tapped.</summary>
public sealed class KroxyTutorial_FirstTotem : CageLesson
{
    public float _DelayShowBlack = 2;

    protected override float SecondsAfterNews => _DelayShowBlack;

    protected override bool Fits(KroxyParkCell_Cage cage) => cage.NumTotems > 0;
    /// <summary>
    /// Replaces the default cue, which listens for new dinosaurs.
    /// </summary>
    protected override Cue News() => KroxyParkCell_Cage.EventNewTotemInCage.Next();

    protected override IEnumerator<Wait> Teach(KroxyParkCell_Cage cage)
    {
        cage.StartTutorialTotems();
        try { yield return KroxyParkCell_Cage.EventButtonTotemsPressed.Next(); }
        finally { cage.EndTutorialTotems(); }
        EvTutorialCompleted();
    }
}
