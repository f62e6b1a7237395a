namespace Kroxy.Engine;

/// <summary>A stretch of time with markers on it, in the order of their times.</summary>
interface ITimeline
{
    float Length { get; }
    bool Loop { get; }
    int MarkerCount { get; }

    float TimeOfMarker(int index);
}

/// <summary>Whoever shows what a <see cref="Playhead"/> passes.</summary>
interface IPlayheadOwner
{
    void OnMoved();
    void OnMarker(int index);
    void OnEnded();
}

/// <summary>Moves along a timeline and stops at every marker exactly once a pass, however long the step.</summary>
sealed class Playhead(IPlayheadOwner owner)
{
    /// <summary>Sixtieths do not add up exactly; without this, half a second would take 31 steps.</summary>
    const float Slack = 1e-4f;

    ITimeline? m_pLine;
    int m_nNextMarker, m_nJumps;

    public float Time { get; private set; }
    public bool IsPlaying { get; private set; }

    public float NormalizedTime
    {
        get => m_pLine is { Length: > 0 and var length } ? Time / length : 0;
        set => Seek(Maths.Clamp01(value) * (m_pLine?.Length ?? 0));
    }

    public void Start(ITimeline line)
    {
        m_pLine = line;
        IsPlaying = true;
        Seek(0);
    }

    public void Stop()
    {
        IsPlaying = false;
        m_nJumps++;
    }

    public void Advance(float seconds)
    {
        if (!IsPlaying || m_pLine is not { } line || seconds == 0) return;
        if (seconds < 0)
        {
            GoBack(line, -seconds);
            return;
        }

        float goal = Time + seconds;
        while (PassMarkers(line, goal))
        {
            if (goal + Slack < line.Length) MoveTo(goal);
            else if (!line.Loop || line.Length <= 0) End(line.Length);
            else
            {
                goal = MathF.Max(0, goal - line.Length);
                m_nNextMarker = 0;
                continue;
            }
            return;
        }
    }

    /// <summary>False if a marker's listener has stopped or moved the playhead, and so has the last word.</summary>
    bool PassMarkers(ITimeline line, float goal)
    {
        int jumps = m_nJumps;
        while (jumps == m_nJumps && m_nNextMarker < line.MarkerCount && line.TimeOfMarker(m_nNextMarker) <= goal + Slack)
        {
            int marker = m_nNextMarker++;
            MoveTo(line.TimeOfMarker(marker));
            owner.OnMarker(marker);
        }
        return jumps == m_nJumps;
    }

    void GoBack(ITimeline line, float seconds)
    {
        float goal = Time - seconds;
        Seek(line.Loop && line.Length > 0 ? Maths.Repeat(goal, line.Length) : MathF.Max(goal, 0));
        if (goal <= 0 && !line.Loop) End(0);
        else owner.OnMoved();
    }

    void Seek(float time)
    {
        Time = time;
        m_nJumps++;
        m_nNextMarker = 0;
        while (m_nNextMarker < m_pLine?.MarkerCount && m_pLine.TimeOfMarker(m_nNextMarker) < time) m_nNextMarker++;
    }

    void MoveTo(float time)
    {
        Time = time;
        owner.OnMoved();
    }

    void End(float time)
    {
        IsPlaying = false;
        MoveTo(time);
        owner.OnEnded();
    }
}
