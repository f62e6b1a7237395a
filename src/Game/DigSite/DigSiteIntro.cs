namespace Kroxy.DigSite;

/// <summary>
/// The very first dig: the mentor explains, a hand scratches until the player has got the idea, and a finger
/// shows the way out to one who lingers at full boxes.
/// </summary>
public sealed class DigSiteIntro : Component
{
    /// <summary>Until the first bone lies in its box, the dig site shows where a carried one belongs.</summary>
    public static bool HighlightsBoxes;

    public KroxyDigSiteManager _DigSite = null!;
    public PaluchMove _PiasekDigger = null!;
    public Template<KroxyTutorialArrow> _TutorialHandMovingSand = null!, _TutorialFinger = null!;
    public float _TutorialMinDistanceMovingSand = 2;
    public float _TutorialIntroDelayShowMentor = 2, _DelayShowExit = 4;
    public string _LIDTutorialIntroMentorText = "";
    public Rect _TutorialSubject;

    public void Begin()
    {
        KroxyDigSiteObject_Bone.EventPickedBone.Listen(this, _DigSite.HighlightBoxPlace);
        StartRoutine(Teach());
        StartRoutine(ShowWayOut());
    }

    IEnumerator<Wait> Teach()
    {
        yield return KroxyParkFader.Arrival;
        using (KroxyGameInput.Hold(this)) yield return Wait.Seconds(_TutorialIntroDelayShowMentor);
        yield return TutorialSteps.Say(_LIDTutorialIntroMentorText, _TutorialSubject);

        var hand = _TutorialHandMovingSand.Instantiate(Object);
        yield return Wait.Until(() => _PiasekDigger.TotalDistanceScratched >= _TutorialMinDistanceMovingSand);
        hand.Hide();
    }

    // The finger hangs on the sign, and so comes and goes with it.
    IEnumerator<Wait> ShowWayOut()
    {
        yield return KroxyDigSitePage.EventAllBoxesFull.Next();
        yield return Wait.Seconds(_DelayShowExit);
        _TutorialFinger.Instantiate(Scenes.FindAll<KroxyDigSiteButtonExit>()[0]._Button.Object);
    }
}
