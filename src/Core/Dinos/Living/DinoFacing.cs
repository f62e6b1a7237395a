namespace Kroxy.Dinos;

/// <summary>The side a dinosaur faces: the way it moves, with a little slack so that a trembling hand does not spin it.</summary>
struct DinoFacing
{
    const float Slack = 0.05f;

    float m_fLookDir, m_fPrevX;

    public readonly bool IsRight => m_fLookDir > 0;

    public void Follow(float x) => (m_fLookDir, m_fPrevX) = (Math.Clamp(m_fLookDir + x - m_fPrevX, -Slack, Slack), x);

    public void Turn(bool right, float x) => (m_fLookDir, m_fPrevX) = (right ? Slack : -Slack, x);
}
