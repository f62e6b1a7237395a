namespace Kroxy.UI;

/// <summary>
/// A button of the top panel. It acts as the pointer goes down, without waiting for the release, and steps into the shade for as
/// long as a press would do nothing. It is lit a moment early where all of the screen is: when a curtain opens, and when the last
/// dialog leaves for good; before a lesson, in which the player may only watch, it would flash.
/// </summary>
public abstract class KroxyTopPanelButton : KroxyTopPanelElement
{
    const float SecondsToShade = 0.2f;
    static readonly Color Shade = Color.Rgb(0x707d92);

    float m_fShade;

    protected virtual bool IsAtRest =>
        !Interactable && (!DialogManager.IsLastLeaving || TutorialSteps.IsLessonAhead)
        || !KroxyGameInput.IsActive && !KroxyParkFader.IsArriving;

    public abstract void OnPointerDown();

    protected override void Tick()
    {
        m_fShade = Maths.MoveTowards(m_fShade, IsAtRest ? 1 : 0, Time.UnscaledDelta / SecondsToShade);
        _Raycaster?.Tint = Color.Lerp(Color.White, Shade, m_fShade);
    }
}
