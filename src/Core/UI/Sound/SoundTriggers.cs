namespace Kroxy.UI;

/// <summary>Asks for a sound effect each time it is shown.</summary>
public sealed class KroxySfxManagerPlayOnAwake : Component
{
    public AudioClip? _SfxOnAwake;

    protected override void OnShown() => KroxySfxManager.PlayOnceSfx(_SfxOnAwake);
}

/// <summary>
/// Spare: the game uses <see cref="KroxySfxManagerPlayOnAwake"/>. Starts its object's audio source each time it is shown.
/// </summary>
public sealed class AudioPlayOnEnable : Component
{
    protected override void OnShown() => Object.Get<AudioSource>()?.Play();
}

/// <summary>
/// Spare: the game uses <see cref="KroxySfxManager.PlayOnceSfx"/>. Plays its object's audio source once and takes the
/// object away when the sound is over.
/// </summary>
public sealed class DestroyAudioOnStopPlaying : Component
{
    AudioSource? m_pAduioSource;

    /// <summary>Lets the sound ring out across a change of scenes.</summary>
    public bool SfxDontDestroyOnLoad { get; set; }

    protected override void OnStarted()
    {
        m_pAduioSource = Object.Get<AudioSource>();
        m_pAduioSource?.ExtPlayOneShot(m_pAduioSource.Clip, "SfxVolume");
        if (SfxDontDestroyOnLoad) Object.SurviveLoads();
    }

    protected override void Tick()
    {
        if (m_pAduioSource is { IsPlaying: true }) return;
        Enabled = false;
        Destroy(Object);
    }
}
