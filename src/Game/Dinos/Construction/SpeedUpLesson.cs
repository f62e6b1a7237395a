/*
 * Runs a scripted lesson on one building site. Begin freezes the camera and starts Teach, which
 * lets the mentor speak, then shows the button, shade and arrow in turn. Nothing is undone when
 * Teach ends: Stop has to be called to give the park back.
 */
namespace Kroxy.Dinos;

/// <summary>During the intro, the first building site teaches that gems finish it at once.</summary>
public sealed class SpeedUpLesson : Component
{
    const float SecondsBeforeMentor = 2;

    public string _LIDTutorialFirstSpeedUp = "";
    public float _DelayAfterBtnSpeedUpVisible = 0.6f, _DelayShowTutorialArrow = 1;
    public KroxyTutorialArrow _Arrow = null!;

    /// <summary>Keeps the button together, to be lifted above the shade.</summary>
    public SortingGroup _Spotlight = null!;

    KroxyParkCell_CageUnderConstruction? m_pSite;
    bool m_bMentorSpeaks;

    public void Begin(KroxyParkCell_CageUnderConstruction site)
    {
        m_pSite = site;
        site.ParkManager.CameraMovementActive = false;
        DialogMentor.EventMentorEndHiding.Listen(this, _ => m_bMentorSpeaks = false);
        StartRoutine(Teach(site));
    }

    public void Stop()
    {
        // The site doubles as the sign of a running lesson, so a second Stop, or one before Begin,
        // changes nothing.
        if (m_pSite?.ParkManager is not { } park) return;
        m_pSite = null;
        StopAllRoutines();
        _Spotlight.Override = null;
        _Arrow.Hide();
        park.BlackVisible = false;
        park.CameraMovementActive = true;
    }

    IEnumerator<Wait> Teach(KroxyParkCell_CageUnderConstruction site)
    {
        yield return Wait.For(HoldInput(SecondsBeforeMentor));
        // Raised before the mentor is shown; otherwise the wait below would be over at once.
        m_bMentorSpeaks = true;
        DialogManager.ShowMentor(_LIDTutorialFirstSpeedUp);
        yield return Wait.Until(() => !m_bMentorSpeaks);

        site._Sign.ShowButton();
        yield return Wait.For(HoldInput(_DelayAfterBtnSpeedUpVisible));
        site.ParkManager.BlackVisible = true;
        _Spotlight.Override = new(SortingLayers.Spotlight, 1);
        KroxyParkCell_CageUnderConstruction.EventStartTutorialSpeedUp.FastInvoke(site);
        yield return Wait.Seconds(_DelayShowTutorialArrow);
        _Arrow.Show();
    }

    IEnumerator<Wait> HoldInput(float seconds)
    {
        // The hold lasts as long as this routine: input returns when the seconds are up.
        using var hold = KroxyGameInput.Hold(this);
        yield return Wait.Seconds(seconds);
    }
}
