namespace Kroxy.Park;

/// <summary>The jeep before the garage: it drives off to the dig sites with the player, and is back when they are.</summary>
public sealed class ParkJeep : Component
{
    public Puppet _Vehicle = null!;
    public AudioClip? _SfxStart;
    public ParticleSystem _Exhaust = null!;

    /// <summary>Units a second, every second.</summary>
    public float _Acceleration = 4.5f;

    public float _WheelRadius = 0.3f;

    protected override void OnCreated()
    {
        KroxyParkFader.EventJourneyBegan.Listen(this, journey =>
        {
            if (journey.To == Place.DigSiteSelector && IsShown) StartRoutine(Drive());
        });
    }

    /// <summary>Ends when the park is hidden.</summary>
    IEnumerator<Wait> Drive()
    {
        var place = _Vehicle.Transform;
        var home = place.LocalPosition;
        KroxySfxManager.PlayOnceSfx(_SfxStart);
        _Exhaust.Play();
        try
        {
            for (float time = 0; ; time += Time.Delta)
            {
                float way = _Acceleration * time * time / 2, roll = float.RadiansToDegrees(way / _WheelRadius);
                place.LocalPosition = home + new Vector2(-way, 0.02f * MathF.Sin(time * 30));
                _Vehicle.TurnPart("wheel1", roll);
                _Vehicle.TurnPart("wheel2", roll);
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            place.LocalPosition = home;
            _Exhaust.Stop();
            _Exhaust.Clear();
        }
    }
}
