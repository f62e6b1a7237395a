namespace Kroxy.Park;

/// <summary>The way of one sprite: out in a burst, on to its counter and, if that is full, down in a fall.</summary>
struct Flight
{
    /// <summary>Each sprite takes up to so much longer, so that a burst arrives as a patter.</summary>
    const float MostDelay = 0.5f;

    readonly Vector2 m_vStartPosition, m_vTargetPosition, m_vSpreadOffset;
    Vector2 m_vPrevPosition, m_vVelocity;
    float m_fTimer;

    public Flight(Vector2 start, Vector2 target, float duration, float spreadPower)
    {
        // A point of a sphere, seen from the front: a burst with a dense rim and a few sprites inside.
        float depth = Dice.Range(-1f, 1f);
        m_vSpreadOffset = Dice.OnCircle * MathF.Sqrt(1 - depth * depth) * spreadPower * Dice.Range(0.5f, 1f);
        Position = m_vPrevPosition = m_vStartPosition = start;
        m_vTargetPosition = target;
        Duration = duration + Dice.Range(0f, MostDelay);
    }

    public Vector2 Position { get; private set; }

    /// <summary>The seconds of the flight, and from the bounce on those of the fall.</summary>
    public float Duration { get; private set; }

    public readonly float Progress => Maths.InverseLerp(0, Duration, m_fTimer);
    public readonly bool IsOver => m_fTimer >= Duration;

    // Frame time: what was gained must arrive also while a mentor holds the game.
    public void Fly(Curve fly, Curve spread)
    {
        float progress = Progress;
        m_fTimer += Time.UnscaledDelta;
        m_vPrevPosition = Position;
        Position = Maths.Lerp(m_vStartPosition, m_vTargetPosition, fly.Evaluate(progress))
            + m_vSpreadOffset * Maths.Clamp01(spread.Evaluate(progress));
    }

    public void SkipToEnd() => m_fTimer = Duration;

    public void Bounce(float offset, int mostDegrees, Vector2 velocity, float fallTime)
    {
        var direction = Maths.Direction(Position - m_vPrevPosition);
        Position = m_vTargetPosition + direction * offset;
        m_vVelocity = Maths.Rotate(direction, Dice.Range(-mostDegrees, mostDegrees + 1)) * velocity;
        (m_fTimer, Duration) = (0, fallTime);
    }

    public void Fall(float gravity)
    {
        m_fTimer += Time.UnscaledDelta;
        m_vVelocity.Y -= gravity * Time.UnscaledDelta;
        Position += m_vVelocity * Time.UnscaledDelta;
    }
}
