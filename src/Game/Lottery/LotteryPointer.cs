namespace Kroxy.Lottery;

/// <summary>The tongue above the wheel. Each peg bends it aside until it slips over, ticks and springs back.</summary>
public sealed class LotteryPointer : Component
{
    const float TouchVolume = 0.25f, PitchSpread = 0.06f;

    /// <summary>In degrees of the wheel: a peg meets the tongue so far before the top, and lets go so far after it.</summary>
    public float _Meets, _LetsGo;
    /// <summary>The tongue's own degrees when the peg lets go.</summary>
    public float _Bend;
    public AudioSource _AudioSource = null!;
    public AudioClip _SfxCollisionEnter = null!, _SfxCollisionExit = null!;

    readonly RK4 m_pSpring = new() { k = 900, b = 16 };
    int? m_nSegment;
    /// <summary>How far the peg that touches it has bent it; none between two pegs.</summary>
    float? m_fPushed;

    /// <summary>A peg that still holds the tongue keeps its tip in the segment that is leaving.</summary>
    public int SegmentAt(float wheelAngle, int segments) => Maths.Floor((wheelAngle + _LetsGo) / 360 * segments) % segments;

    /// <summary>Tells it how the wheel stands now.</summary>
    public void Feel(float wheelAngle, int segments)
    {
        int segment = SegmentAt(wheelAngle, segments);
        if (m_nSegment is not null && m_nSegment != segment) SlipOver();
        m_nSegment = segment;

        float peg = MathF.IEEERemainder(360f / segments * segment - wheelAngle, 360);
        if (peg < -_Meets) return;
        if (m_fPushed is null) _AudioSource.PlayOneShot(_SfxCollisionEnter, TouchVolume);
        m_fPushed = _Bend * Maths.InverseLerp(-_Meets, _LetsGo, peg);
    }

    protected override void LateTick()
    {
        m_pSpring.Step(Time.Delta);
        if (m_fPushed > m_pSpring.getValue()) m_pSpring.Reset(m_fPushed.Value, velocity: 0);
        Transform.Rotation = m_pSpring.getValue();
    }

    void SlipOver()
    {
        m_fPushed = null;
        m_pSpring.Reset(_Bend, velocity: 0);
        _AudioSource.Pitch = Dice.Range(1 - PitchSpread, 1 + PitchSpread);
        _AudioSource.PlayOneShot(_SfxCollisionExit);
    }
}
