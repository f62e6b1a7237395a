/*
 * Teaches merging in a cage that holds a pair: the mentor speaks, a finger shows the drag, and the
 * lesson waits until a merge is completed. CageLesson chooses the cage and starts Teach right
 * after Fits has held, which is why the pair is taken as present.
 */
using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Tutorials;

/// <summary>The first twins: a finger drags one onto the other until the player does.</summary>
public sealed class KroxyTutorial_ConnectDinos : CageLesson
{
    public float _DelayShowMentor = 2, _DelayShowMentorMerginCompleted = 2;
    public string _LIDMentorTextBeforeMerge = "", _LIDMentorTextAfterMerge = "";
    public Template<KroxyTutorialFinger_ConnectDinos> _TutorialFinger = null!;

    protected override float SecondsAfterNews => _DelayShowMentor;

    protected override bool Fits(KroxyParkCell_Cage cage) => cage.GetCanMergeDinos();

    protected override IEnumerator<Wait> Teach(KroxyParkCell_Cage cage)
    {
        var twins = cage.GetDinosToMerge()!;
        yield return Say(_LIDMentorTextBeforeMerge, AreaOfDinos(cage));
        var finger = _TutorialFinger.Instantiate(cage.ParkManager.Object);
        finger.Init(twins._Dino2, twins._Dino1);
        cage.DinoLairInteractable = cage.DinoInfoBoardInteractable = false;
        try { yield return KroxyParkCell_Cage.EventMergingCompleted.Next(); }
        finally
        {
            // Runs also when the lesson is stopped halfway, so neither the finger nor the locked
            // lair and board outlast it. The cage may be gone by then.
            Component.Destroy(finger.Object);
            if (cage.IsAlive) cage.DinoLairInteractable = cage.DinoInfoBoardInteractable = true;
        }
        EvTutorialCompleted();
        yield return Pause(_DelayShowMentorMerginCompleted);
        yield return Say(_LIDMentorTextAfterMerge, AreaOfDinos(cage));
    }
}
