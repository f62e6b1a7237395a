namespace Kroxy.Content;

/// <summary>The sounds of the first screens. They go round the mixer, which keeps the park silent while it is built.</summary>
public sealed class TitleSounds : Component
{
    public AudioSource _Source = null!;

    /// <summary>Adds one to a screen whose buttons should click.</summary>
    public static TitleSounds On(SceneObject screen) => screen.Add(new TitleSounds { _Source = screen.Add<AudioSource>() });

    public void Play(AudioClip? clip)
    {
        if (Preferences.GetInt(DialogSettings.MuteSfx) == 0) _Source.PlayOneShot(clip, 0.8f);
    }

    protected override void OnCreated()
    {
        foreach (var button in Object.GetAllInChildren<Button>(includeInactive: true))
        {
            button._Pressed.Add(() => Play("sfx/ui/button"));
            button._Refused.Add(() => Play("sfx/ui/button_disabled"));
        }
    }
}
