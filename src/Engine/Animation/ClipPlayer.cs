namespace Kroxy.Engine;

/// <summary>Keeps <see cref="Clip"/>s by name and plays one at a time. It stops when its object is switched off.</summary>
public sealed class ClipPlayer : Component, IClipPlayer, IPlayheadOwner
{
    readonly List<Clip> _Clips = [];
    readonly Playhead m_pHead;

    bool m_bDriven;
    Clip? m_pClip;

    public ClipPlayer() => m_pHead = new(this);

    /// <summary>A clip that does not loop has played to its end.</summary>
    public event Action<Clip>? Ended;

    public IReadOnlyList<Clip> Clips => _Clips;

    /// <summary>What <see cref="Play()"/> plays: the first clip added, unless it is set.</summary>
    public Clip? DefaultClip { get; set; }

    /// <summary>Plays the default clip whenever the player is shown.</summary>
    public bool PlayOnShow { get; set; }

    /// <summary>0 holds the clip where it is; below 0 it runs backwards and calls no markers.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Goes on while game time stands still.</summary>
    public bool UnscaledTime { get; set; }

    /// <summary>The clip that plays, or played last.</summary>
    public Clip? Current => m_pClip;

    public bool IsPlaying => m_pHead.IsPlaying;

    public float NormalizedTime
    {
        get => m_pHead.NormalizedTime;
        set
        {
            m_pHead.NormalizedTime = value;
            Sample();
        }
    }

    bool IClipPlayer.IsDriven { get => m_bDriven; set => m_bDriven = value; }

    /// <summary>Adds a clip, in place of one of the same name.</summary>
    public ClipPlayer Add(Clip clip)
    {
        Remove(clip.Name);
        _Clips.Add(clip);
        DefaultClip ??= clip;
        return this;
    }

    public void Remove(string name)
    {
        if (Find(name) is not { } clip) return;
        _Clips.Remove(clip);
        if (clip == DefaultClip) DefaultClip = null;
        if (clip == m_pClip) Stop();
    }

    public Clip? Find(string name)
    {
        foreach (var clip in _Clips)
            if (clip.Name == name) return clip;
        return null;
    }

    public void Play()
    {
        if (DefaultClip is not null) Play(DefaultClip);
    }

    public bool Play(string clip)
    {
        var found = Find(clip);
        if (found is null) Log.Once(LogLevel.Error, $"{this} has no clip \"{clip}\".");
        else Play(found);
        return found is not null;
    }

    /// <summary>Plays from the start, which shows at once.</summary>
    public void Play(Clip clip)
    {
        m_pClip = clip;
        m_pHead.Start(clip);
        Sample();
    }

    /// <summary>Leaves everything as it stands.</summary>
    public void Stop() => m_pHead.Stop();

    public void Rewind() => NormalizedTime = 0;

    /// <summary>Shows the present moment of the current clip; before any has played, the start of the default one.</summary>
    public void Sample() => (m_pClip ?? DefaultClip)?.Sample(m_pHead.Time);

    public void Advance(float seconds) => m_pHead.Advance(seconds * Speed * (m_pClip?.Speed ?? 0));

    protected override void OnShown()
    {
        if (PlayOnShow && !IsPlaying) Play();
    }

    protected override void OnHidden()
    {
        if (!Object.IsActive) Stop();
    }

    protected override void Animate()
    {
        if (!m_bDriven) Advance(UnscaledTime ? Time.UnscaledDelta : Time.Delta);
    }

    void IPlayheadOwner.OnMoved() => Sample();
    void IPlayheadOwner.OnMarker(int index) => Log.Guard(m_pClip!.CallOfMarker(index));
    void IPlayheadOwner.OnEnded() => Ended?.Invoke(m_pClip!);
}
