namespace Kroxy.Engine;

/// <summary>One value of a <see cref="Clip"/> over time.</summary>
abstract class Track
{
    /// <summary>How the value goes from each key to the next.</summary>
    public Curve Ease { get; set; } = Curve.EaseInOut;

    public abstract void Apply(float time);
}

/// <summary>Keys in the order of their times. Without a way to mix two values, each holds until the next key.</summary>
sealed class Track<T>(Action<T> set, (float Time, T Value)[] keys, Func<T, T, float, T>? mix) : Track
{
    public override void Apply(float time)
    {
        int next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        var from = keys[Math.Max(next - 1, 0)];
        if (mix is null || next == 0 || next == keys.Length) set(from.Value);
        else set(mix(from.Value, keys[next].Value, Ease.Evaluate(Maths.InverseLerp(from.Time, keys[next].Time, time))));
    }
}
