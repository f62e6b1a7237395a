namespace Kroxy.DigSite;

/// <summary>The to and fro with which things at the dig site ask to be looked at.</summary>
static class DigPulse
{
    /// <summary>Shows a share that eases from 0 to 1 and back, so many times, and ends on 0.</summary>
    public static IEnumerator<Wait> Run(Action<float> show, float halfCycle, int cycles, float delay = 0)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        for (float elapsed = 0; elapsed < 2 * halfCycle * cycles; elapsed += Time.Delta)
        {
            show(Easing.Sinusoidal.EaseInOut(Maths.PingPong(elapsed, halfCycle), halfCycle));
            yield return Wait.NextFrame;
        }
        show(0);
    }
}
