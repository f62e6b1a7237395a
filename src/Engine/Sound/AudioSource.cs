namespace Kroxy.Engine;

/// <summary>Plays its clip, and any number of one-shots beside it. It falls silent when it is hidden or destroyed.</summary>
public sealed class AudioSource : Component
{
    readonly List<Voice> m_vOneShots = [];
    float m_fFadeTarget, m_fFadeSpeed;
    Voice? m_pVoice;

    public AudioClip? Clip { get; set; }
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public bool Loop { get; set; }

    /// <summary>Starts the clip whenever the source is shown.</summary>
    public bool PlayOnShown { get; set; }

    /// <summary>Is heard whatever <see cref="Speakers.ListenerVolume"/> says.</summary>
    public bool IgnoreListenerVolume { get; set; }

    public MixerGroup? Output { get; set; }

    /// <summary>True while the clip or a one-shot sounds, with or without a sound device.</summary>
    public bool IsPlaying => Speakers.IsPlaying(this);

    internal bool CanPlay => Enabled && IsAlive && Object.IsActive;

    /// <summary>Starts the clip from its beginning.</summary>
    public void Play()
    {
        if (m_pVoice is not null) Speakers.Cut(m_pVoice);
        m_pVoice = Clip is null ? null : Speakers.Start(this, Clip, oneShotScale: null);
    }

    /// <summary>Plays a clip once, over whatever sounds already, at the volume and pitch the source has now.</summary>
    public void PlayOneShot(AudioClip? clip, float volumeScale = 1)
    {
        if (clip is not null) Speakers.Start(this, clip, volumeScale);
    }

    /// <summary>Ends the clip, all one-shots and a fade.</summary>
    public void Stop()
    {
        m_fFadeSpeed = 0;
        Speakers.Cut(this);
    }

    /// <summary>Moves the volume evenly while the clip plays, whatever the time scale.</summary>
    public void FadeTo(float volume, float seconds)
    {
        if (seconds <= 0) Volume = volume;
        m_fFadeTarget = volume;
        m_fFadeSpeed = seconds <= 0 ? 0 : MathF.Abs(volume - Volume) / seconds;
    }

    /// <summary>A voice that has played to its end serves again, so that roars and hops make no garbage.</summary>
    internal Voice OneShotVoice(AudioClip clip)
    {
        foreach (var voice in m_vOneShots)
            if (voice.Clip == clip && voice.IsOver) return voice;
        if (m_vOneShots.Count == Speakers.MostOneShots) m_vOneShots.RemoveAt(0);
        m_vOneShots.Add(new(this, clip, loops: false));
        return m_vOneShots[^1];
    }

    internal void AdvanceFade()
    {
        if (m_fFadeSpeed == 0) return;
        Volume = Maths.MoveTowards(Volume, m_fFadeTarget, m_fFadeSpeed * Time.UnscaledDelta);
        if (Volume == m_fFadeTarget) m_fFadeSpeed = 0;
    }

    protected override void OnShown()
    {
        if (PlayOnShown) Play();
    }

    protected override void OnHidden() => Stop();
}
