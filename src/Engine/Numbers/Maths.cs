namespace Kroxy.Engine;

/// <summary>The arithmetic that all rules agree on: interpolation clamps, halves round to the even neighbour.</summary>
public static class Maths
{
    public static float Clamp01(float value) => value < 0 ? 0 : value > 1 ? 1 : value;

    public static int Round(float value) => (int)MathF.Round(value);
    public static int Floor(float value) => (int)MathF.Floor(value);
    public static int Ceiling(float value) => (int)MathF.Ceiling(value);

    public static float Lerp(float from, float to, float t) => LerpUnclamped(from, to, Clamp01(t));
    public static Vector2 Lerp(Vector2 from, Vector2 to, float t) => LerpUnclamped(from, to, Clamp01(t));
    public static float LerpUnclamped(float from, float to, float t) => from + (to - from) * t;
    public static Vector2 LerpUnclamped(Vector2 from, Vector2 to, float t) => from + (to - from) * t;

    /// <summary>How far a value lies between two ends, from 0 to 1; 0 if the ends are equal.</summary>
    public static float InverseLerp(float from, float to, float value) => from == to ? 0 : Clamp01((value - from) / (to - from));

    /// <summary>From 0 to 1 with a soft start and a soft end.</summary>
    public static float SmoothStep(float t) => (t = Clamp01(t)) * t * (3 - 2 * t);

    /// <summary>A value wrapped into 0 up to the length.</summary>
    public static float Repeat(float value, float length) => value - MathF.Floor(value / length) * length;

    /// <summary>A triangle wave between 0 and the length.</summary>
    public static float PingPong(float value, float length) => length - MathF.Abs(Repeat(value, 2 * length) - length);

    public static float MoveTowards(float current, float target, float step) =>
        MathF.Abs(target - current) <= step ? target : current + MathF.Sign(target - current) * step;

    public static Vector2 MoveTowards(Vector2 current, Vector2 target, float step) =>
        Vector2.Distance(current, target) <= step ? target : current + Direction(target - current) * step;

    /// <summary>The vector at length 1; no vector stays none.</summary>
    public static Vector2 Direction(Vector2 vector) => vector.LengthSquared() > 1e-10f ? Vector2.Normalize(vector) : default;

    /// <summary>Degrees from one direction to another, counter-clockwise, between -180 and 180.</summary>
    public static float SignedAngle(Vector2 from, Vector2 to) =>
        float.RadiansToDegrees(MathF.Atan2(from.X * to.Y - from.Y * to.X, Vector2.Dot(from, to)));

    public static Vector2 Rotate(Vector2 vector, float degrees) =>
        Vector2.Transform(vector, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));

    /// <summary>One step of a spring that reaches its target in about the smooth time and never passes it.</summary>
    public static float SmoothDamp(float current, float target, ref float velocity, float smoothTime, float maxSpeed, float delta)
    {
        smoothTime = MathF.Max(smoothTime, 1e-4f);
        float omega = 2 / smoothTime;
        float offset = Math.Clamp(current - target, -maxSpeed * smoothTime, maxSpeed * smoothTime);
        float push = (velocity + omega * offset) * delta;
        float decay = MathF.Exp(-omega * delta);
        float next = current - offset + (offset + push) * decay;
        velocity = (velocity - omega * push) * decay;
        if (target > current != next > target) return next;
        velocity = 0;
        return target;
    }
}
