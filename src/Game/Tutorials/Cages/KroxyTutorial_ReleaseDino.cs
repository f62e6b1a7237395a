using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Tutorials;

/// <summary>A cage can take no more: the mentor sends the player to its board, where a dinosaur can be let go.</summary>
public sealed class KroxyTutorial_ReleaseDino : CageLesson
{
    public float _DelayShowMentor = 2;
    public string _LIDMentorTextBeforeRelease = "";

    protected override float SecondsAfterNews => _DelayShowMentor;

    protected override bool Fits(KroxyParkCell_Cage cage) => cage.IsMaxDinosInCage && !cage.HasDinoBox;

    protected override IEnumerator<Wait> Teach(KroxyParkCell_Cage cage)
    {
        yield return Say(_LIDMentorTextBeforeRelease, AreaOfDinos(cage));
        cage.StartTutorialReleaseDino();
        yield return KroxyParkCell_Cage.EventInfoBoardPressed.Next();
        cage.DinoLairInteractable = true;
        EvTutorialCompleted();
    }
}
