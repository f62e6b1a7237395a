/*
 * Swings the chest's lid open and shut, with sounds, for a find thrown in.
 */
namespace Kroxy.DigSite;

/// <summary>The chest into which finds are thrown.</summary>
public sealed class ItemsBox : Component
{
    const float OpenDegrees = 50, SwingSeconds = 0.2f;

    public AudioClip _BoxOpen = null!, _BoxClosed = null!, _ThrowIntoBox = null!;
    public Transform _ItemBoxLid = null!;

    bool m_LidOpen;

    /// <summary>Opens for a moment, unless it is open.</summary>
    public void OpenItemBoxLid()
    {
        // A call during a swing is dropped, sounds included: a second Swing would take a half-open
        // angle for the shut one.
        if (!m_LidOpen) StartRoutine(Swing());
    }

    IEnumerator<Wait> Swing()
    {
        m_LidOpen = true;
        KroxySfxManager.PlayOnceSfx(_BoxOpen);
        KroxySfxManager.PlayOnceSfx(_ThrowIntoBox);
        float shut = _ItemBoxLid.Rotation;
        yield return TurnLid(shut + OpenDegrees, delay: 0.2f);
        // With both delays and turns, a swing lasts 0.2 + 0.2 + 0.7 + 0.2 = 1.3 seconds.
        yield return TurnLid(shut, delay: 0.7f);
        KroxySfxManager.PlayOnceSfx(_BoxClosed);
        m_LidOpen = false;
    }

    Wait TurnLid(float degrees, float delay) =>
        Wait.For(Easing.TweenLocalRotation(_ItemBoxLid, degrees, SwingSeconds, Easing.EaseType.SineInOut, delay));
}
