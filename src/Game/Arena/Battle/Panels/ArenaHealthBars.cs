namespace Kroxy.Arena;

/// <summary>The health of a side's fighter; it jumps, and changes colour when little is left.</summary>
public sealed class ArenaHealthProgressBarUI : Component
{
    public Image _HealthProgressbar = null!;
    public Sprite _Full = null!, _Low = null!;
    public float _LowBelow = 0.3f;

    public void SetNormalizedHealth(float health) =>
        (_HealthProgressbar.Fill, _HealthProgressbar.Sprite) = (health, health < _LowBelow ? _Low : _Full);
}

/// <summary>Lies behind the health, and shows for a moment what the last blow took away.</summary>
public sealed class ArenaHealthDamageProgressBarUI : Component
{
    public Image _HealthProgressbar = null!;
    public Curve _LerpAnim = Curve.EaseIn;
    public float _VisibleTime = 1, _VisibleTimeOnDinoKilled = 0.25f;

    float m_fTimer, m_fFadeTimer = 1, m_fCurrentHealth, m_fDestHealth;

    public void SetNormalizedDamage(float damage, float health, bool visible)
    {
        (m_fTimer, m_fFadeTimer) = (0, health > 0 ? _VisibleTime : _VisibleTimeOnDinoKilled);
        _HealthProgressbar.Fill = m_fCurrentHealth = Maths.Clamp01(damage + health);
        m_fDestHealth = health;
        Object.SetActive(visible);
    }

    protected override void Tick()
    {
        m_fTimer += Time.Delta;
        _HealthProgressbar.Fill = Maths.Lerp(m_fCurrentHealth, m_fDestHealth, _LerpAnim.Evaluate(m_fTimer / m_fFadeTimer));
        if (m_fTimer >= m_fFadeTimer) Object.SetActive(false);
    }
}
