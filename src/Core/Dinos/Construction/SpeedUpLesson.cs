using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Dinos;

/// <summary>During the intro, the first building site teaches that gems finish it at once.</summary>
public sealed class SpeedUpLesson : Component
{
    const float SecondsBeforeMentor = 2;

    public string _LIDTutorialFirstSpeedUp = "";
    public float _DelayAfterBtnSpeedUpVisible = 0.6f, _DelayShowTutorialArrow = 1;
    public SceneObject _Button = null!;
    public Vector2 _TutorialArrowOffset = new(-1.3f, 0.45f);   // clear of the clock above the button

    Spotlight? m_pSpotlight;

    public void Begin(KroxyParkCell_CageUnderConstruction site) => StartRoutine(Teach(site));

    /// <summary>The camera stays on the cage: the intro frees it when the first dinosaur is out.</summary>
    public void Stop()
    {
        StopAllRoutines();
        if (m_pSpotlight is null) return;
        m_pSpotlight.Dispose();
        KroxyParkManager.singleton.CameraMovementActive = false;
    }

    IEnumerator<Wait> Teach(KroxyParkCell_CageUnderConstruction site)
    {
        site.ParkManager.CameraMovementActive = false;
        yield return Pause(SecondsBeforeMentor);
        yield return Say(_LIDTutorialFirstSpeedUp, AreaOfLawn);
        site._Sign.ShowButton();
        yield return Pause(_DelayAfterBtnSpeedUpVisible);
        m_pSpotlight = Spotlight.On(_Button, _Button.Transform.Position + _TutorialArrowOffset, _DelayShowTutorialArrow);
        KroxyParkCell_CageUnderConstruction.EventStartTutorialSpeedUp.FastInvoke(site);
    }
}
