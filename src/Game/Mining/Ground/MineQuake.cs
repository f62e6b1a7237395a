namespace Kroxy.Mining;

/// <summary>Shakes the picture after a blast.</summary>
public sealed class MineQuake : Component
{
    /// <summary>In cells: for one blast, and for the longest chain.</summary>
    public float _Jolt = 0.06f, _Strongest = 0.12f;

    /// <summary>How much of it dies away in a second.</summary>
    public float _Fading = 0.25f;

    float m_fStrength;

    public void Jolt() => m_fStrength = Math.Min(m_fStrength + _Jolt, _Strongest);

    protected override void Tick()
    {
        m_fStrength = Maths.MoveTowards(m_fStrength, 0, _Fading * Time.UnscaledDelta);
        Camera.Main?.Shake = new(m_fStrength);
    }

    protected override void OnHidden() => Camera.Main?.Shake = default;
}
