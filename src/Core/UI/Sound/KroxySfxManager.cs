/*
 * Turns requests for sound into playback on a set of audio sources. The static methods raise
 * private static events, and from OnCreated on an instance listens to those and to the events of
 * KroxySfxManagerController and PlayOnceSfxFromSfxManager. Plain clips go through the default
 * player or an override, clips with settings through a second player, and PlaySfx clips through
 * one copied source each. The mixer level is set in OnStarted and again when the loader completes.
 */
namespace Kroxy.UI;

/// <summary>
/// Plays the sound effects that anybody asks for through its static operations. Without a live one they are lost.
/// </summary>
public class KroxySfxManager : Component
{
    const string Level = "SfxVolume";

    static QelEvent<AudioClip?> EventPlayOnceSfx;
    static QelEvent<AudioClip, SfxSettingsSO> EventPlayOnceSfxSettings;
    static QelEvent<AudioClip> EventPlaySfx;
    static QelEvent EventPlayButtonActivePressed, EventPlayButtonDisabledPressed;

    public MixerGroup _SFXMixer = null!;
    public AudioSource _SfxDefaultPlayer = null!;
    public AudioSource _SfxSettingsDefaultPlayer = null!;
    public AudioSource _SfxBtnCloseDialogPressed = null!;
    public AudioSource _SfxBtnActivePressed = null!;
    public AudioSource _SfxBtnDisabledPressed = null!;
    public AudioSource _SfxMenuSelectActivePressed = null!;
    public AudioSource _SfxMenuSelectDisabledPressed = null!;

    /// <summary>Each plays its own clip in place of the one that its object is named after.</summary>
    public AudioSource[] _SfxOverrides = [];

    /// <summary>
    /// Keyed by the name of the source's object, which EvPlayOnceSfx compares with the clip's name.
    /// </summary>
    readonly Dictionary<string, AudioSource> m_vAudioSourcesOverrided = [];
    /// <summary>
    /// Filled by EvPlaySfx on a clip's first request; idle entries are cleared when a fader
    /// transition in completes.
    /// </summary>
    readonly Dictionary<AudioClip, AudioSource> m_vAudioSourcesInstances = [];

    /// <summary>Plays a clip over whatever sounds already, itself included.</summary>
    public static void PlayOnceSfx(AudioClip? clip)
    {
        if (clip is not null) EventPlayOnceSfx.FastInvoke(clip);
    }

    /// <summary>Plays a clip once at a volume and pitch of its own.</summary>
    public static void PlayOnceSfx(AudioClip? clip, SfxSettingsSO? settings)
    {
        if (clip is not null && settings is not null) EventPlayOnceSfxSettings.FastInvoke(clip, settings);
    }

    /// <summary>Plays a clip that starts over instead of overlapping itself.</summary>
    public static void PlaySfx(AudioClip? clip)
    {
        if (clip is not null) EventPlaySfx.FastInvoke(clip);
    }

    public static void PlayButtonActivePressed() => EventPlayButtonActivePressed.FastInvoke();
    public static void PlayButtonDisabledPressed() => EventPlayButtonDisabledPressed.FastInvoke();

    protected override void OnCreated()
    {
        // With two sources of the same object name, the later one wins.
        foreach (var source in _SfxOverrides) m_vAudioSourcesOverrided[source.Object.Name] = source;
        ListenForClips();
        ListenForButtons();
        KroxyParkFader.EventTransitionInCompleted.Listen(this, EvFaderTransitionInCompleted_CheckInstances);
        // Ends the silence that OnStarted sets while the loading scene is up.
        Loader.EventLoaderCompleted.Listen(this, UpdateSfxMixer);
    }

    protected override void OnStarted()
    {
        // The park is built behind the loading screen, and nobody should hear that.
        if (Scenes.IsLoaded(Loader.SceneName)) _SFXMixer.Decibels = MixerGroup.Silent;
        else UpdateSfxMixer();
    }

    /// <summary>Applies the player's mute setting.</summary>
    protected void UpdateSfxMixer() =>
        _SFXMixer.Decibels = Preferences.GetInt(DialogSettings.MuteSfx) != 0 ? MixerGroup.Silent : MixerGroup.Full;

    /// <summary>
    /// Takes the clip assigned to the source itself, so buttons and overrides choose their sound by
    /// the source alone.
    /// </summary>
    static void PlayOwnClip(AudioSource source) => source.ExtPlayOneShot(source.Clip, Level);

    void ListenForClips()
    {
        EventPlayOnceSfx.Listen(this, EvPlayOnceSfx);
        EventPlayOnceSfxSettings.Listen(this, EvPlayOnceSfxSettings);
        EventPlaySfx.Listen(this, EvPlaySfx);
        KroxySfxManagerController.EventPlaySfx.Listen(this, EvPlayOnceSfx);
        PlayOnceSfxFromSfxManager.EventPlaySfx.Listen(this, EvPlayByAddress);
        PlayOnceSfxFromSfxManager.EventPlaySfxDonDestroyOnLoad.Listen(this, EvPlayByAddress);
    }

    void ListenForButtons()
    {
        Answer(ref EventPlayButtonActivePressed, _SfxBtnActivePressed);
        Answer(ref EventPlayButtonDisabledPressed, _SfxBtnDisabledPressed);

        Answer(ref KroxySfxManagerController.EventPlayButtonActivePressed, _SfxBtnActivePressed);
        Answer(ref KroxySfxManagerController.EventPlayButtonDisabledPressed, _SfxBtnDisabledPressed);
        Answer(ref KroxySfxManagerController.EventPlayButtonCloseDialogPressed, _SfxBtnCloseDialogPressed);
        Answer(ref KroxySfxManagerController.EventPlayMenuSelectActivePressed, _SfxMenuSelectActivePressed);
        Answer(ref KroxySfxManagerController.EventPlayMenuSelectDisabledPressed, _SfxMenuSelectDisabledPressed);

        Answer(ref PlayOnceSfxFromSfxManager.EventButtonActivePressed, _SfxBtnActivePressed);
        Answer(ref PlayOnceSfxFromSfxManager.EventButtonDisabledPressed, _SfxBtnDisabledPressed);
        Answer(ref PlayOnceSfxFromSfxManager.EventButtonCloseDialogPressed, _SfxBtnCloseDialogPressed);
        Answer(ref PlayOnceSfxFromSfxManager.EventButtonActiveSelected, _SfxMenuSelectActivePressed);
        Answer(ref PlayOnceSfxFromSfxManager.EventButtonDisabledSelected, _SfxMenuSelectDisabledPressed);

        // Takes the event by ref, so that Listen works on the static field itself and not on a
        // copy of its value.
        void Answer(ref QelEvent request, AudioSource sound) => request.Listen(this, () => PlayOwnClip(sound));
    }

    void EvPlayOnceSfx(AudioClip? clip)
    {
        // The static PlayOnceSfx filters out null, but the controller's event passes it through to
        // here.
        if (clip is null) return;
        // For example, a clip named Tap plays the clip of an override whose object is named Tap;
        // without one it goes to the default player.
        if (m_vAudioSourcesOverrided.TryGetValue(clip.Name, out var replacement)) PlayOwnClip(replacement);
        else _SfxDefaultPlayer.ExtPlayOneShot(clip, Level);
    }

    void EvPlayByAddress(string address) => EvPlayOnceSfx(AudioClip.Find(address));

    void EvPlayOnceSfxSettings(AudioClip clip, SfxSettingsSO settings)
    {
        // A separate player takes the volume and pitch, so the default player keeps its own.
        // Overrides are not looked up on this path.
        _SfxSettingsDefaultPlayer.Volume = settings._Volume;
        _SfxSettingsDefaultPlayer.Pitch = settings._Pitch;
        _SfxSettingsDefaultPlayer.PlayOneShot(clip);
    }

    void EvPlaySfx(AudioClip clip)
    {
        // The first request copies the default player and keeps the copy under this clip; later
        // ones find that source and start it over.
        if (!m_vAudioSourcesInstances.TryGetValue(clip, out var source))
        {
            source = m_vAudioSourcesInstances[clip] = Copier.Copy(_SfxDefaultPlayer, Object);
            source.Clip = clip;
        }
        source.Play();
    }

    void EvFaderTransitionInCompleted_CheckInstances(KroxyParkFader fader)
    {
        foreach (var (clip, source) in m_vAudioSourcesInstances)
        {
            // A source still sounding is kept, so its sound is not cut off; a later pass can
            // remove it once idle.
            if (source.IsPlaying) continue;
            // Dictionary allows Remove during enumeration, but adding an entry here would make the
            // loop throw. Without the removal, the next PlaySfx of this clip would find a
            // destroyed source.
            m_vAudioSourcesInstances.Remove(clip);
            Destroy(source.Object);
        }
    }
}
