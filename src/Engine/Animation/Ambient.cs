namespace Kroxy.Engine;

/// <summary>A small endless movement of scenery, about wherever the object stands when it first moves.</summary>
public abstract class Ambient : Component
{
    float? m_fPhase;

    /// <summary>The seconds of one round.</summary>
    public float Period { get; set; } = 3;

    /// <summary>Goes on while game time stands still.</summary>
    public bool UnscaledTime { get; set; }

    /// <summary>Moves by the difference between two points of the round (0 to 1), so other code can move it too.</summary>
    protected abstract void Move(float from, float to);

    protected static float Wave(float phase) => MathF.Sin(phase * MathF.Tau);

    protected override void Animate()
    {
        // Where it stands decides where in the round it begins, so that a row of palms does not move as one.
        float phase = m_fPhase ?? Maths.Repeat(Vector2.Dot(Transform.Position, new(0.37f, 0.61f)), 1);
        float next = phase + (UnscaledTime ? Time.UnscaledDelta : Time.Delta) / Period;
        Move(m_fPhase ?? 0, next);
        m_fPhase = Maths.Repeat(next, 1);
    }
}

/// <summary>Leans to and fro, like a plant in the wind.</summary>
public sealed class Sway : Ambient
{
    public float Degrees { get; set; } = 3;

    protected override void Move(float from, float to) => Transform.Rotation += Degrees * (Wave(to) - Wave(from));
}

/// <summary>Floats to and fro, like a balloon.</summary>
public sealed class Bob : Ambient
{
    public Vector2 Reach { get; set; } = new(0, 0.05f);

    protected override void Move(float from, float to) => Transform.AnchoredPosition += Reach * (Wave(to) - Wave(from));
}

/// <summary>Swells and shrinks, like something that wants to be tapped.</summary>
public sealed class Pulse : Ambient
{
    public float Amount { get; set; } = 0.05f;

    protected override void Move(float from, float to) => Transform.Scale *= (1 + Amount * Wave(to)) / (1 + Amount * Wave(from));
}

/// <summary>Turns round once a period; clockwise if that is negative.</summary>
public sealed class Spin : Ambient
{
    protected override void Move(float from, float to) => Transform.Rotation = (Transform.Rotation + 360 * (to - from)) % 360;
}
