namespace Kroxy.Framework;

/// <summary>Playing with regard to the mixer.</summary>
public static class AudioSourceExtensions
{
    public static void ExtPlay(this AudioSource source) => source.Play();

    /// <summary>Plays a clip once; begun while the mixer is silent, it stays silent when the mixer opens.</summary>
    public static void ExtPlayOneShot(this AudioSource source, AudioClip? clip, string mixerVolumeID) =>
        source.PlayOneShot(clip, source.GetMixerVolumeScale(mixerVolumeID));

    /// <summary>0 at -80 dB and 1 at 0 dB; 1 if the source has no such mixer level.</summary>
    public static float GetMixerVolumeScale(this AudioSource source, string mixerVolumeID) =>
        source.Output is { } group && group.Parameter == mixerVolumeID ? group.Decibels / 80 + 1 : 1;
}
