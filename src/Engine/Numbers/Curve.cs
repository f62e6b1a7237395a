namespace Kroxy.Engine;

/// <summary>A smooth line through keys; before the first and after the last it keeps their values.</summary>
public sealed class Curve(params Curve.Key[] keys) : IShared
{
    /// <summary>A point of the curve, with the slopes at which the line arrives and leaves.</summary>
    public readonly record struct Key(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);

    public static readonly Curve Linear = new(new(0, 0, 1, 1), new(1, 1, 1, 1));
    public static readonly Curve EaseInOut = new(new(0, 0), new(1, 1));
    public static readonly Curve EaseIn = new(new(0, 0), new(1, 1, 2, 2));
    public static readonly Curve EaseOut = new(new(0, 0, 2, 2), new(1, 1));

    /// <summary>Shoots a tenth past 1 and settles back.</summary>
    public static readonly Curve Overshoot = new(new(0, 0, 4.7f, 4.7f), new(1, 1));

    /// <summary>Up to 1 in the middle and down again, like a thrown ball.</summary>
    public static readonly Curve Arc = new(new(0, 0, 4, 4), new(0.5f, 1), new(1, 0, -4, -4));

    /// <summary>A curve that eases from each point to the next.</summary>
    public static Curve Through(params (float Time, float Value)[] points) =>
        new([.. points.Select(p => new Key(p.Time, p.Value))]);

    public static Curve Constant(float value) => new(new Key(0, value));

    public float Evaluate(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        for (int i = 1; i < keys.Length; i++)
            if (time < keys[i].Time) return Between(keys[i - 1], keys[i], time);
        return keys[^1].Value;
    }

    static float Between(Key a, Key b, float time)
    {
        float span = b.Time - a.Time, t = (time - a.Time) / span, u = 1 - t;
        return u * u * ((1 + 2 * t) * a.Value + t * span * a.SlopeOut) + t * t * ((1 + 2 * u) * b.Value - u * span * b.SlopeIn);
    }
}
