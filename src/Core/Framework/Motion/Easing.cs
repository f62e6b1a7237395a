/*
 * Turns elapsed time into a share of the way done, and uses that share to move a property from
 * where it stands to a target. Each EaseType is an index into one table of curves, which ease
 * looks up and calls. The public tweens supply only a reader, a writer and a blend, while the
 * private Tween steps once a frame. Being iterators, they do nothing until a routine steps them,
 * and the start value is read at that first step.
 */
namespace Kroxy.Framework;

/// <summary>The curves by which things start and stop, and routines that move one property along one of them.</summary>
public static class Easing
{
    /// <summary>
    /// The order must match m_tCurves, which is indexed by these values: SineIn is 1, ElasticIn 22,
    /// Punch 25 and BackIn 26. Add or move a name only together with its curve.
    /// </summary>
    public enum EaseType
    {
        Linear,
        SineIn, SineOut, SineInOut,
        QuadIn, QuadOut, QuadInOut,
        CubicIn, CubicOut, CubicInOut,
        QuartIn, QuartOut, QuartInOut,
        QuintIn, QuintOut, QuintInOut,
        ExpoIn, ExpoOut, ExpoInOut,
        CircIn, CircOut, CircInOut,
        ElasticIn, ElasticOut, ElasticInOut, Punch,
        BackIn, BackOut, BackInOut,
        BounceIn, BounceOut, BounceInOut,
    }

    /// <summary>The curve that does not ease.</summary>
    public static class Linear
    {
        public static float EaseNone(float t, float d) => t / d;
    }

    public static readonly EaseFamily Sinusoidal = new(p => 1 - MathF.Cos(p * MathF.PI / 2));
    public static readonly EaseFamily Quadratic = new(p => p * p);
    public static readonly EaseFamily Cubic = new(p => p * p * p);
    public static readonly EaseFamily Quartic = new(p => p * p * p * p);
    public static readonly EaseFamily Quintic = new(p => p * p * p * p * p);
    /// <summary>
    /// At p = 0 the power would be 2^-10, about 0.001, so the start is set to exactly 0.
    /// </summary>
    public static readonly EaseFamily Exponential = new(p => p == 0 ? 0 : float.Exp2(10 * (p - 1)));
    public static readonly EaseFamily Circular = new(p => 1 - MathF.Sqrt(1 - p * p));
    public static readonly ElasticFamily Elastic = new();
    public static readonly EaseFamily Back = new(p => WindUp(p, 1.70158f), p => WindUp(p, 2.5949094f));
    public static readonly EaseFamily Bounce = new(p => 1 - Fall(1 - p));

    /// <summary>
    /// Must stand below the families: static fields are set in textual order, and a family that is
    /// still null has no methods to bind.
    /// </summary>
    static readonly Func<float, float, float>[] m_tCurves =
    [
        Linear.EaseNone, .. Three(Sinusoidal), .. Three(Quadratic), .. Three(Cubic), .. Three(Quartic), .. Three(Quintic),
        .. Three(Exponential), .. Three(Circular), .. Three(Elastic), Elastic.Punch, .. Three(Back), .. Three(Bounce),
    ];

    /// <summary>The share of the way that is done after <paramref name="t"/> seconds. An unknown type is linear.</summary>
    public static float ease(EaseType type, float t, float duration) =>
        m_tCurves[(uint)type < m_tCurves.Length ? (int)type : 0](t, duration);

    /// <summary>Shows in every frame the share of the seconds that has passed, and 1 at the end.</summary>
    public static Wait Over(float seconds, Action<float> show) =>
        Wait.For(Tween(() => 0, show, Maths.Lerp, 1f, seconds, EaseType.Linear, delay: 0));

    public static IEnumerator<Wait> TweenAnchoredPosition(
        Transform target, Vector2 to, float time, EaseType type, float delay = 0) =>
        Tween(() => target.AnchoredPosition, at => target.AnchoredPosition = at, Maths.Lerp, to, time, type, delay);

    public static IEnumerator<Wait> TweenPosition(Transform target, Vector2 to, float time, EaseType type, float delay = 0) =>
        Tween(() => target.Position, at => target.Position = at, Maths.Lerp, to, time, type, delay);

    public static IEnumerator<Wait> TweenLocalScale(Transform target, Vector2 to, float time, EaseType type, float delay = 0) =>
        Tween(() => target.Scale, scale => target.Scale = scale, Maths.Lerp, to, time, type, delay);

    /// <summary>Turns the shorter way round.</summary>
    public static IEnumerator<Wait> TweenLocalRotation(Transform target, float to, float time, EaseType type, float delay = 0) =>
        Tween(() => target.Rotation, turn => target.Rotation = turn, Turn, to, time, type, delay);

    public static IEnumerator<Wait> TweenCanvasGroup(
        Group target, float to, float time, EaseType type, float delay = 0, Action? onDone = null) =>
        Tween(() => target.Alpha, alpha => target.Alpha = alpha, Maths.Lerp, to, time, type, delay, onDone);

    public static IEnumerator<Wait> TweenImageAlpha(
        Renderer target, float to, float time, EaseType type, float delay = 0, Action? onDone = null) =>
        Tween(() => target.Alpha, alpha => target.Alpha = alpha, Maths.Lerp, to, time, type, delay, onDone);

    /// <summary>
    /// Writes the whole colour, alpha included, so the target must carry the alpha the renderer is
    /// to end with.
    /// </summary>
    public static IEnumerator<Wait> TweenImageColor(
        Renderer target, Color to, float time, EaseType type, float delay = 0, Action? onDone = null) =>
        Tween(() => target.Color, color => target.Color = color, Color.Lerp, to, time, type, delay, onDone);

    public static IEnumerator<Wait> TweenTextColor(
        Renderer target, Color to, float time, EaseType type, float delay = 0, Action? onDone = null) =>
        TweenImageColor(target, to, time, type, delay, onDone);

    /// <summary>The start is read before the delay. The blend clamps, so no tween overshoots, whatever its curve.</summary>
    static IEnumerator<Wait> Tween<T>(
        Func<T> read, Action<T> write, Func<T, T, float, T> blend, T to,
        float time, EaseType type, float delay, Action? onDone = null)
    {
        var from = read();
        if (delay > 0) yield return Wait.Seconds(delay);
        // With a time of 0 or less the loop is skipped, so the end value is written at once and
        // nothing is divided by zero.
        for (float elapsed = 0; elapsed < time; elapsed += Time.Delta)
        {
            write(blend(from, to, ease(type, elapsed, time)));
            yield return Wait.NextFrame;
        }
        // The last frame seldom lands on the full time, so the end is written exactly. Punch ends
        // at a share of 0 and so returns to its start.
        write(type == EaseType.Punch ? from : to);
        onDone?.Invoke();
    }

    /// <summary>
    /// From 350 to 10 the difference of -340 becomes 20, so the turn runs up towards 370, and Tween
    /// then writes 10, the same angle.
    /// </summary>
    static float Turn(float from, float to, float share) => from + MathF.IEEERemainder(to - from, 360) * Maths.Clamp01(share);

    /// <summary>
    /// In, out, in-out: the order in which EaseType names each family.
    /// </summary>
    static Func<float, float, float>[] Three(EaseFamily family) => [family.EaseIn, family.EaseOut, family.EaseInOut];

    /// <summary>
    /// Below 0 until p passes overshoot / (overshoot + 1), about 0.63 for 1.70158, so a BackIn
    /// tween stays at its start until then.
    /// </summary>
    static float WindUp(float p, float overshoot) => p * p * ((overshoot + 1) * p - overshoot);

    /// <summary>A ball that falls from 0 to 1 and bounces three times.</summary>
    static float Fall(float p)
    {
        // Each arm is a parabola about the top of one bounce, and neighbours meet at 1. At p = 1,
        // 2.75 - 2.625 = 0.125, and 0.984375 + 0.015625 = 1.
        var (top, height) = (p * 2.75f) switch
        {
            < 1 => (0, 0),
            < 2 => (1.5f, 0.75f),
            < 2.5f => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        float sinceTop = p * 2.75f - top;
        return height + sinceTop * sinceTop;
    }
}
