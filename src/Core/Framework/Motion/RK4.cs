namespace Kroxy.Framework;

/// <summary>A damped spring that follows a target, worked out by the classical fourth-order method.</summary>
public sealed class RK4
{
    public float Target;

    /// <summary>Stiffness and damping.</summary>
    public float k = 46, b = 3;

    /// <summary>X is the position, Y the velocity.</summary>
    Vector2 m_vState;

    public float getValue() => m_vState.X;
    public void setTarget(float target) => Target = target;
    public void Reset(float position, float velocity) => m_vState = new(position, velocity);
    public void FixedStep() => Step(0.02f);

    public void Step(float deltaTime)
    {
        if (deltaTime <= float.Epsilon) return;
        var first = Slope(m_vState);
        var second = Slope(m_vState + first * deltaTime / 2);
        var third = Slope(m_vState + second * deltaTime / 2);
        var fourth = Slope(m_vState + third * deltaTime);
        m_vState += (first + 2 * (second + third) + fourth) / 6 * deltaTime;
    }

    Vector2 Slope(Vector2 state) => new(state.Y, -b * state.Y - k * (state.X - Target));
}
