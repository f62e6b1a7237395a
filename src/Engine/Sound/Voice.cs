namespace Kroxy.Engine;

/// <summary>One sounding of a clip. The engine keeps its time, so the game behaves the same with and without a device.</summary>
public sealed class Voice
{
    const float LowestPitch = 0.05f;

    float? m_fOneShotVolume;

    internal Voice(AudioSource source, AudioClip clip, bool loops) => (Source, Clip, Loops) = (source, clip, loops);

    public AudioClip Clip { get; }
    public bool Loops { get; }

    /// <summary>What comes out: the clip's level, the source's volume, its group and the listener together.</summary>
    public float Volume { get; private set; }

    public float Pitch { get; private set; }

    /// <summary>Seconds of the clip that have been played.</summary>
    public float Played { get; private set; }

    internal AudioSource Source { get; }
    internal bool IsOneShot => m_fOneShotVolume is not null;
    internal bool IsOver => !Loops && Played >= Clip.Length;

    internal void Begin(float? oneShotScale)
    {
        (m_fOneShotVolume, Pitch, Played) = (Source.Volume * oneShotScale, MathF.Max(Source.Pitch, LowestPitch), 0);
        Follow();
    }

    internal void Advance()
    {
        Played += Time.UnscaledDelta * Pitch;
        if (!IsOneShot) Source.AdvanceFade();
    }

    /// <summary>Takes over the present levels, and says whether anything changed.</summary>
    internal bool Follow()
    {
        var before = (Volume, Pitch);
        float listener = Source.IgnoreListenerVolume ? 1 : Speakers.ListenerVolume;
        Volume = Maths.Clamp01(Clip.Level * (m_fOneShotVolume ?? Source.Volume) * (Source.Output?.Gain ?? 1) * listener);
        if (!IsOneShot) Pitch = MathF.Max(Source.Pitch, LowestPitch);
        return before != (Volume, Pitch);
    }
}
