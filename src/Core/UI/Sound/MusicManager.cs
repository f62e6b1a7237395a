namespace Kroxy.UI;

/// <summary>Plays one track at a time and fades between them; <see cref="MusicCues"/> says which belongs where.</summary>
public sealed class MusicManager : TSingleton<MusicManager>
{
    /// <summary>The envelope: out is silence, in is full volume.</summary>
    public ObjectInOutGroup _VolumeFader = null!;

    public ObjectInOutValue _Volume = null!;
    public AudioSource _SelectedAudioSource = null!;
    public MixerGroup _MSXMixer = null!;
    public string _MusicTitlePath = "";
    public string _MusicParkPath = "";
    public string _MusicDiggingPath = "";
    public string _MusicMinePath = "";
    public string _MusicArenaPreparationPath = "";
    public string _MusicArenaBattlePath = "";

    string m_strSelectedAudioClip = "";
    string? m_strNextAudioClip;

    /// <summary>Applies the player's mute setting.</summary>
    public void UpdateMuteMusic() =>
        _MSXMixer.Decibels = Preferences.GetInt(DialogSettings.MuteMsx) != 0 ? MixerGroup.Silent : MixerGroup.Full;

    /// <summary>Starts a track from its beginning and fades it in.</summary>
    internal void PlayAudioClip(string path)
    {
        m_strNextAudioClip = null;
        m_strSelectedAudioClip = path;
        _SelectedAudioSource.Clip = AudioClip.Find(path);
        _SelectedAudioSource.Volume = 0;
        _SelectedAudioSource.Play();
        _VolumeFader.SetStateOut();
        FadeIn();
    }

    /// <summary>Fades out what is heard, if anything is, and then plays this track. The last request wins.</summary>
    internal void SwitchTo(string path)
    {
        FadeOut();
        if (_VolumeFader.IsInState(ObjectInOutGroup.EState.OUT)) PlayAudioClip(path);
        else m_strNextAudioClip = path;
    }

    /// <summary>The track goes on unheard.</summary>
    internal void FadeOut()
    {
        m_strNextAudioClip = null;
        _VolumeFader.StartTransitionOut();
        Enabled = true;
    }

    /// <summary>Brings the track back from where it has got to, unless another is about to take over.</summary>
    internal void FadeIn()
    {
        if (m_strNextAudioClip is not null) return;
        _VolumeFader.StartTransitionIn();
        Enabled = true;
    }

    /// <summary>
    /// The park's music plays on through a restart, if it is heard. Any other, or the silence behind another tune, has no business
    /// on the loading screen.
    /// </summary>
    internal void EvRestartRequested()
    {
        bool isHeard = _VolumeFader.IsInState(ObjectInOutGroup.EState.IN)
            || _VolumeFader.IsInState(ObjectInOutGroup.EState.TRANSITION_IN);
        if (m_strSelectedAudioClip != _MusicParkPath || !isHeard) Destroy(Object);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        DontDestroyOnLoad();
        _SelectedAudioSource.IgnoreListenerVolume = true;
        _VolumeFader.EventTransitionOutCompleted += EvFadedOut;
        new MusicCues(this).Subscribe();
    }

    protected override void SingletonStart()
    {
        if (_SelectedAudioSource.IsPlaying) return;
        UpdateMuteMusic();
        if (Scenes.IsLoaded(RodoUI.SceneName) || Scenes.IsLoaded(Loader.SceneName)) PlayAudioClip(_MusicTitlePath);
    }

    protected override void Tick()
    {
        _SelectedAudioSource.Volume = _Volume.Value;
        Enabled = _VolumeFader.IsTransitioning;
    }

    void EvFadedOut(ObjectInOutGroup envelope)
    {
        if (m_strNextAudioClip is { } next) PlayAudioClip(next);
    }
}
