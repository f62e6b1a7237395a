/*
 * Sets up where sound goes: effects and music each have a mixer group, so each can be muted alone.
 * Register makes the music manager available as a template and gives buttons a default click,
 * while BuildEffects puts the effects manager and its sources on a given root. Source is the
 * common way to make an effect source, since it sets the output to Effects. Tune gives a single
 * screen its own looping music on the other group.
 */
namespace Kroxy.Content;

/// <summary>The two mixers, the music of each place, and the sounds of buttons and menus.</summary>
public static class Sounds
{
    /// <summary>
    /// Used both by the music manager and by the tunes of single screens, so that one can fade out
    /// as fast as the other fades in.
    /// </summary>
    const float MusicFadeSeconds = 0.8f;
    /// <summary>
    /// Each voice is a source of its own, so a second "bank full" sound can start while the first
    /// still rings.
    /// </summary>
    const int FullBankVoices = 2;

    /// <summary>Every source of a sound effect plays into this, or the player cannot mute it.</summary>
    public static MixerGroup Effects { get; } = new("SfxVolume");

    public static MixerGroup Music { get; } = new("MsxVolume");

    public static void Register()
    {
        Resources.Register("Singletons", new Template(nameof(MusicManager), BuildMusic));
        // The flag tells whether the pressed button works, which chooses between the active and
        // the disabled click.
        Button.Unheard = static works =>
        {
            if (works) KroxySfxManager.PlayButtonActivePressed();
            else KroxySfxManager.PlayButtonDisabledPressed();
        };
    }

    /// <summary>A source of sound effects on a child of its own.</summary>
    public static AudioSource Source(SceneObject parent, string name, AudioClip? clip = null) =>
        parent.Add(name).Add(new AudioSource { Clip = clip, Output = Effects });

    /// <summary>Small games bounce along; the mirror and the wheel turn to a waltz, as from a fairground organ.</summary>
    public static void Tune(SceneObject screen, Place place) => screen.Add(new ScreenMusic
    {
        _Source = screen.Add("Tune")
            .Add(new AudioSource
            {
                Clip = place is Place.Lottery or Place.DinoLair ? "music/dress_up" : "music/minigame",
                Loop = true, Output = Music, IgnoreListenerVolume = true,
            }),
        _FadeSeconds = MusicFadeSeconds,
    });

    /// <summary>
    /// The volume value and the action that starts it silent are made first, because the envelope
    /// refers to both. The envelope then moves the volume over 0.8 seconds, and the manager gets
    /// envelope and value alike.
    /// </summary>
    public static void BuildMusic(SceneObject root)
    {
        var volume = root.Add<ObjectInOutValue>();
        var startSilent = root.Add<ObjectInOutGroupAction_SetOut>();
        var envelope = root.Add(new ObjectInOutGroup
        {
            _TimeInOut = MusicFadeSeconds, _InOutComponents = [volume], _Actions = [startSilent],
        });
        root.Add(new MusicManager
        {
            _VolumeFader = envelope,
            _Volume = volume,
            _SelectedAudioSource = root.Add(new AudioSource { Loop = true, Output = Music }),
            _MSXMixer = Music,
            _MusicTitlePath = "music/title",
            _MusicParkPath = "music/park",
            _MusicDiggingPath = "music/dig",
            _MusicMinePath = "music/mine",
            _MusicArenaPreparationPath = "music/arena_prepare",
            _MusicArenaBattlePath = "music/arena_battle",
        });
    }

    /// <summary>
    /// The first two sources have no clip of their own and need one before they can play; the
    /// others are bound to one sound. Each source sits on a named child of the root, so they play
    /// independently.
    /// </summary>
    public static void BuildEffects(SceneObject root) => root.Add(new KroxySfxManagerPark
    {
        _SFXMixer = Effects,
        _SfxDefaultPlayer = Source(root, "Default"),
        _SfxSettingsDefaultPlayer = Source(root, "WithSettings"),
        _SfxBtnCloseDialogPressed = Source(root, "CloseDialog", "sfx/ui/back"),
        _SfxBtnActivePressed = Source(root, "ButtonActive", "sfx/ui/button"),
        _SfxBtnDisabledPressed = Source(root, "ButtonDisabled", "sfx/ui/button_disabled"),
        _SfxMenuSelectActivePressed = Source(root, "MenuActive", "sfx/ui/tab"),
        _SfxMenuSelectDisabledPressed = Source(root, "MenuDisabled", "sfx/ui/error"),
        _SfxMaxValue = [.. Enumerable.Range(0, FullBankVoices).Select(_ => Source(root, "BankFull", "sfx/currency/bank_full"))],
    });
}
