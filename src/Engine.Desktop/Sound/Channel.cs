using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>A voice on the device: an effect played from memory, or a loop or a piece of music streamed from its file.</summary>
abstract class Channel : IDisposable
{
    const float LongestDecoded = 10;

    bool m_bBegun;

    /// <summary>A channel that has not begun yet; none if the file cannot be decoded.</summary>
    public static Channel? Open(Voice voice, DecodedClips clips)
    {
        if (voice.Loops || voice.Clip.Length > LongestDecoded)
        {
            var music = Raylib.LoadMusicStream(voice.Clip.FilePath);
            music.Looping = voice.Loops;
            if (Raylib.IsMusicValid(music)) return new Streamed(music);
        }
        else if (clips.Get(voice.Clip) is { } sound) return new Decoded(Raylib.LoadSoundAlias(sound));
        Log.Once(LogLevel.Error, $"Sound -> \"{voice.Clip}\" cannot be decoded.");
        return null;
    }

    /// <summary>Holds the channel where it is, or lets it play.</summary>
    public void Hold(bool held)
    {
        if (m_bBegun) Pause(held);
        else if (!held) Begin();
        m_bBegun |= !held;
    }

    public abstract void Set(float volume, float pitch);

    /// <summary>Keeps it supplied; false when it has played to its end.</summary>
    public abstract bool Feed();

    public abstract void Dispose();

    protected abstract void Begin();
    protected abstract void Pause(bool paused);

    sealed class Decoded(Sound sound) : Channel
    {
        public override void Set(float volume, float pitch)
        {
            Raylib.SetSoundVolume(sound, volume);
            Raylib.SetSoundPitch(sound, pitch);
        }

        public override bool Feed() => Raylib.IsSoundPlaying(sound);
        public override void Dispose() => Raylib.UnloadSoundAlias(sound);

        protected override void Begin() => Raylib.PlaySound(sound);

        protected override void Pause(bool paused)
        {
            if (paused) Raylib.PauseSound(sound);
            else Raylib.ResumeSound(sound);
        }
    }

    sealed class Streamed(Music music) : Channel
    {
        public override void Set(float volume, float pitch)
        {
            Raylib.SetMusicVolume(music, volume);
            Raylib.SetMusicPitch(music, pitch);
        }

        public override bool Feed()
        {
            Raylib.UpdateMusicStream(music);
            return Raylib.IsMusicStreamPlaying(music);
        }

        public override void Dispose() => Raylib.UnloadMusicStream(music);

        protected override void Begin() => Raylib.PlayMusicStream(music);

        protected override void Pause(bool paused)
        {
            if (paused) Raylib.PauseMusicStream(music);
            else Raylib.ResumeMusicStream(music);
        }
    }
}

/// <summary>Effects that have been heard once stay decoded; all of them together are some 70 MB.</summary>
sealed class DecodedClips : IDisposable
{
    readonly Dictionary<AudioClip, Sound> m_vSounds = [];

    public Sound? Get(AudioClip clip)
    {
        if (!m_vSounds.TryGetValue(clip, out var sound)) sound = m_vSounds[clip] = Raylib.LoadSound(clip.FilePath);
        return Raylib.IsSoundValid(sound) ? sound : null;
    }

    public void Dispose()
    {
        foreach (var sound in m_vSounds.Values) Raylib.UnloadSound(sound);
    }
}
