namespace Kroxy.UI;

/// <summary>The park's sound effects: it also follows the settings dialog, and says so when the bank is full.</summary>
public sealed class KroxySfxManagerPark : KroxySfxManager
{
    /// <summary>Coins that bounce off a full bank each take a free one of these, which limits the clatter.</summary>
    public AudioSource[] _SfxMaxValue = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyCollectedResource.EventStartMaxAnimation.Listen(this, EvResourcesMaxValue);
        DialogSettings.EventButtonSfxPressed.Listen(this, UpdateSfxMixer);
    }

    void EvResourcesMaxValue(KroxyCollectedResource resource)
    {
        if (resource._Type is KroxyCollectedResource.EType.COIN or KroxyCollectedResource.EType.PIGGY) PlayMaxValue();
    }

    void PlayMaxValue() => Array.Find(_SfxMaxValue, static source => !source.IsPlaying)?.Play();
}
