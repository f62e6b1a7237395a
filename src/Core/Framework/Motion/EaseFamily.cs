namespace Kroxy.Framework;

/// <summary>
/// Three curves from one shape: as it is it eases in, turned about its middle it eases out, and half of each eases in
/// and out. Each gives the share of the way that is done after <c>t</c> of <c>d</c> seconds.
/// </summary>
/// <param name="shape">The way in, from (0, 0) to (1, 1).</param>
/// <param name="halfShape">For swinging curves, a wider swing that still looks right at half the size.</param>
public class EaseFamily(Func<float, float> shape, Func<float, float>? halfShape = null)
{
    readonly Func<float, float> m_pHalf = halfShape ?? shape;

    public float EaseIn(float t, float d) => shape(t / d);
    public float EaseOut(float t, float d) => 1 - shape(1 - t / d);

    public float EaseInOut(float t, float d)
    {
        float halves = t / (d * 0.5f);
        return halves < 1 ? m_pHalf(halves) / 2 : 1 - m_pHalf(2 - halves) / 2;
    }
}

/// <summary>The curves of a spring.</summary>
public sealed class ElasticFamily() : EaseFamily(p => Swing(p, 0.3f), p => Swing(p, 0.45f))
{
    /// <summary>A blow that dies away: it begins and ends at 0.</summary>
    public float Punch(float t, float d) => t == d ? 0 : float.Exp2(-10 * t / d) * MathF.Sin(t / d * MathF.Tau / 0.3f);

    static float Swing(float p, float period) => p == 0 ? 0 : float.Exp2(10 * (p - 1)) * MathF.Cos((p - 1) * MathF.Tau / period);
}
