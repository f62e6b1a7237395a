namespace Kroxy.Framework;

/// <summary>Spare: the game uses <see cref="Spin"/>. Spins its object.</summary>
public sealed class RotateLocalEuler : Component
{
    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float _RotationSpeed;

    /// <summary>Instead of spinning, turns once by up to that many degrees either way.</summary>
    public bool _OneRandomRotation;

    float m_fStartSpeed, m_fTargetSpeed, m_fTimer, m_fLerpTime;
    bool m_bLerp;

    public void SetSpeed(float speed) => (_RotationSpeed, m_bLerp) = (speed, false);

    /// <summary>Changes the speed evenly over some seconds, and keeps the new one.</summary>
    public void SetSpeedLerp(float startSpeed, float targetSpeed, float seconds)
    {
        if (seconds <= 0.01f) SetSpeed(targetSpeed);
        else (m_bLerp, m_fStartSpeed, m_fTargetSpeed, m_fLerpTime, m_fTimer) = (true, startSpeed, targetSpeed, seconds, 0);
    }

    protected override void OnStarted()
    {
        if (!_OneRandomRotation) return;
        Transform.Rotation += _RotationSpeed * Dice.Range(-1f, 1f);
        Enabled = false;
    }

    protected override void Tick()
    {
        m_fTimer += Time.Delta;
        float speed = m_bLerp ? Maths.Lerp(m_fStartSpeed, m_fTargetSpeed, m_fTimer / m_fLerpTime) : _RotationSpeed;
        Transform.Rotation = (Transform.Rotation + speed * Time.Delta) % 360;
    }
}
