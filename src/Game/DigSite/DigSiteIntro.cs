namespace Kroxy.DigSite;

/// <summary>The very first dig: the mentor explains, and a hand scratches until the player has got the idea.</summary>
public sealed class DigSiteIntro : Component
{
    public KroxyDigSiteManager _DigSite = null!;
    public PaluchMove _PiasekDigger = null!;
    public Template<KroxyTutorialArrow> _TutorialHandMovingSand = null!;
    public float _TutorialMinDistanceMovingSand = 2;
    public float _TutorialIntroDelayShowMentor = 2;
    public string _LIDTutorialIntroMentorText = "";

    public void Begin()
    {
        KroxyDigSiteObject_Bone.EventPickedBone.Listen(this, _DigSite.HighlightBoxPlace);
        StartRoutine(Teach());
    }

    IEnumerator<Wait> Teach()
    {
        yield return Wait.Until(() => KroxyParkFader.Underway is null);
        using (KroxyGameInput.Hold(this)) yield return Wait.Seconds(_TutorialIntroDelayShowMentor);
        yield return TutorialSteps.Say(_LIDTutorialIntroMentorText);

        var hand = _TutorialHandMovingSand.Instantiate(Object);
        yield return Wait.Until(() => _PiasekDigger.TotalDistanceScratched >= _TutorialMinDistanceMovingSand);
        hand.Hide();
    }
}
