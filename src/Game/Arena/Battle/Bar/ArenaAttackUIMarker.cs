namespace Kroxy.Arena;

/// <summary>The marker that runs along a line of the timing bar, faster and faster, and faster on every further line.</summary>
public sealed class ArenaAttackUIMarker : Component
{
    public QelEvent EventMovingUpCompleted;

    public AudioClip? _SfxStart;

    /// <summary>Where it stood in the last steps, by their numbers.</summary>
    readonly float[] m_tPast = new float[16];

    ArenaAttackLine m_pLine = null!;
    float m_fDelay, m_fCurrentSpeed, m_fCurrentAcceleration;
    bool m_bStarted;

    /// <summary>From 0 to 1.</summary>
    public float CurrentPathPos { get; private set; }

    /// <summary>Where it stood in the picture that the player's press has answered.</summary>
    public float SeenPathPos => m_tPast[Math.Max(Input.FrameSeen, Time.Frame - m_tPast.Length) % m_tPast.Length];

    public bool IsMoving => m_bStarted && m_fDelay <= 0;

    public void StartMoving(float delay, ArenaDinoSettings settings, int lineIndex, ArenaAttackLine line)
    {
        m_fCurrentSpeed = settings._MarkerSpeed + settings._MarkerDeltaSpeedPerMutation * lineIndex;
        m_fCurrentAcceleration = settings._MarkerAccelaration + settings._MarkerDeltaAccelarationPerMutation * lineIndex;
        (m_pLine, m_fDelay, m_bStarted) = (line, delay, true);
        Transform.Scale = Vector2.SquareRoot(line.Transform.Scale);   // on a small line it stays easy to follow
        Object.SetActive(true);
        Array.Clear(m_tPast);
        Place(0);
    }

    public void StopMoving() => m_bStarted = false;

    public void Place(float pathPos)
    {
        m_pLine._FillAttackSlot.Fill = m_tPast[Time.Frame % m_tPast.Length] = CurrentPathPos = pathPos;
        Transform.Position = m_pLine.PointAt(pathPos);
    }

    // After pointer and keys have had their turn.
    protected override void Animate()
    {
        if (!m_bStarted) return;
        if (m_fDelay > 0)
        {
            if ((m_fDelay -= Time.Delta) <= 0) KroxySfxManager.PlayOnceSfx(_SfxStart);
            return;
        }
        m_fCurrentSpeed += m_fCurrentAcceleration * Time.Delta;
        Place(Maths.Clamp01(CurrentPathPos + m_fCurrentSpeed * Time.Delta));
        if (CurrentPathPos >= 1) EventMovingUpCompleted.FastInvoke();
    }
}
