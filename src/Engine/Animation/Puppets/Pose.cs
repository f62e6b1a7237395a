namespace Kroxy.Engine;

/// <summary>Where the parts of one puppet stand. Nothing is worked out until somebody looks.</summary>
sealed class Pose(Rig rig)
{
    readonly JointPose[] m_vFadingFrom = new JointPose[rig.Root + 1];
    readonly Matrix3x2[] m_vMatrices = new Matrix3x2[rig.Root + 1];
    readonly float[] m_vExtraTurns = new float[rig.Root + 1];

    MotionClip.Key[]?[]? m_vTracks;
    float m_fTime, m_fFadeLeft, m_fFadeLength;
    bool m_bStale = true;

    public Rig Rig => rig;
    public bool[] Hidden { get; } = new bool[rig.Root + 1];

    /// <summary>For each joint, from the picture at rest to the picture as posed.</summary>
    public ReadOnlySpan<Matrix3x2> Matrices
    {
        get
        {
            if (m_bStale) WorkOut();
            return m_vMatrices;
        }
    }

    /// <summary>Turns to another clip, fading over from wherever the parts are, even from the middle of another fade.</summary>
    public void Follow(MotionClip? clip, float fade)
    {
        if (m_vTracks is null) fade = 0;
        for (int joint = 0; joint <= rig.Root && fade > 0; joint++) m_vFadingFrom[joint] = Keyed(joint);
        m_vTracks = clip is null ? null : rig.TracksOf(clip);
        m_fFadeLeft = m_fFadeLength = fade;
        MoveTo(0);
    }

    public void MoveTo(float time) => (m_fTime, m_bStale) = (time, true);

    public void Fade(float seconds)
    {
        if (m_fFadeLeft > 0) (m_fFadeLeft, m_bStale) = (m_fFadeLeft - seconds, true);
    }

    public void Turn(int joint, float degrees) => (m_vExtraTurns[joint], m_bStale) = (degrees, true);

    void WorkOut()
    {
        m_bStale = false;
        m_vMatrices[rig.Root] = Own(rig.Root, default);
        foreach (int joint in rig.ParentsFirst)
            m_vMatrices[joint] = Own(joint, rig.Parts[joint].Pivot) * m_vMatrices[rig.Parents[joint]];
    }

    Matrix3x2 Own(int joint, Vector2 pivot)
    {
        var keyed = Keyed(joint);
        return (keyed with { Turn = keyed.Turn + m_vExtraTurns[joint] }).About(pivot);
    }

    JointPose Keyed(int joint)
    {
        var now = m_vTracks?[joint] is { } keys ? MotionClip.Sample(keys, m_fTime) : JointPose.Rest;
        if (m_fFadeLeft <= 0) return now;

        // After a somersault the part must not wind all the way back.
        var before = m_vFadingFrom[joint];
        before = before with { Turn = now.Turn + MathF.IEEERemainder(before.Turn - now.Turn, 360) };
        return JointPose.Mix(now, before, Maths.SmoothStep(m_fFadeLeft / m_fFadeLength));
    }
}
