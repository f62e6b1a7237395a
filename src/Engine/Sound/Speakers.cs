namespace Kroxy.Engine;

/// <summary>Everything that sounds at the moment, and the device it comes out of.</summary>
public static class Speakers
{
    /// <summary>Beyond these, a new one-shot takes the place of the oldest: a shower of coins must not become a roar.</summary>
    public const int MostOneShots = 32, MostOneShotsOfAClip = 6;

    static readonly List<Voice> m_vVoices = [];

    /// <summary>Without one the game plays silently.</summary>
    public static ISoundDevice? Device { get; set; }

    /// <summary>The volume of everything, but for sources that ignore it.</summary>
    public static float ListenerVolume { get; set; } = 1;

    /// <summary>What sounds now, the oldest first.</summary>
    public static IReadOnlyList<Voice> Voices => m_vVoices;

    /// <summary>How many sounds have begun.</summary>
    public static int Started { get; private set; }

    internal static Voice? Start(AudioSource source, AudioClip clip, float? oneShotScale)
    {
        if (!source.CanPlay || clip.Length <= 0) return null;
        var voice = oneShotScale is null ? new(source, clip, source.Loop) : source.OneShotVoice(clip);
        voice.Begin(oneShotScale);
        if (voice.IsOneShot)
        {
            MakeRoom(clip, MostOneShotsOfAClip);
            MakeRoom(null, MostOneShots);
        }
        m_vVoices.Add(voice);
        Started++;
        Device?.Start(voice);
        return voice;
    }

    internal static bool IsPlaying(AudioSource source)
    {
        foreach (var voice in m_vVoices)
            if (voice.Source == source) return true;
        return false;
    }

    internal static void Cut(Voice voice)
    {
        if (m_vVoices.Remove(voice)) Device?.Cut(voice);
    }

    internal static void Cut(AudioSource source)
    {
        for (int i = m_vVoices.Count - 1; i >= 0; i--)
            if (m_vVoices[i].Source == source) Cut(m_vVoices[i]);
    }

    internal static void Step()
    {
        for (int i = m_vVoices.Count - 1; i >= 0; i--)
        {
            var voice = m_vVoices[i];
            voice.Advance();
            if (!voice.Source.CanPlay) Cut(voice);
            else if (voice.IsOver) m_vVoices.RemoveAt(i);
            else if (voice.Follow()) Device?.Adjust(voice);
        }
    }

    /// <summary>Cuts the oldest one-shot of a clip, or of any, if there are as many as allowed.</summary>
    static void MakeRoom(AudioClip? clip, int most)
    {
        Voice? oldest = null;
        int count = 0;
        foreach (var voice in m_vVoices)
        {
            if (!voice.IsOneShot || clip is not null && voice.Clip != clip) continue;
            oldest ??= voice;
            count++;
        }
        if (count >= most) Cut(oldest!);
    }
}
