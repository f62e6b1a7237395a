namespace Kroxy.UI;

/// <summary>The tune of a screen for which the park's music falls silent. It comes and goes with the curtain.</summary>
public sealed class ScreenMusic : Component
{
    public AudioSource _Source = null!;
    public float _FadeSeconds;

    protected override void OnStarted()
    {
        _Source.Volume = 0;
        _Source.Play();
        _Source.FadeTo(1, _FadeSeconds);
        KroxyParkFader.EventJourneyBegan.Listen(this, journey =>
        {
            if (journey.To != journey.From) _Source.FadeTo(0, _FadeSeconds / 2);
        });
    }
}
