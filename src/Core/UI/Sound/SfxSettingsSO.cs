namespace Kroxy.UI;

/// <summary>A way to play a sound: softer, higher or lower than it was recorded.</summary>
public sealed class SfxSettingsSO : Asset
{
    public float _Pitch = 1;
    public float _Volume = 1;

    public void PlayOnece(AudioClip? clip) => KroxySfxManager.PlayOnceSfx(clip, this);
}
