namespace Kroxy.Dinos;

/// <summary>The voice of a species, which deepens from level to level.</summary>
public sealed class DinoSfxSettingsSO : Asset
{
    public AudioClip? _ClipRoar;

    /// <summary>What a hatchling squeaks instead, if it is set.</summary>
    public AudioClip? _ClipBabyRoar;

    /// <summary>By level index; the last serves all higher levels.</summary>
    public SfxSettingsSO[] _SfxRoar = [];

    public void PlayRoar(int levelIndex)
    {
        if (_SfxRoar.Length == 0) return;
        var clip = levelIndex <= 0 ? _ClipBabyRoar ?? _ClipRoar : _ClipRoar;
        _SfxRoar[Math.Clamp(levelIndex, 0, _SfxRoar.Length - 1)].PlayOnece(clip);
    }
}
