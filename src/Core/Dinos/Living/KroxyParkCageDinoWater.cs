namespace Kroxy.Dinos;

/// <summary>A dinosaur in a tank. The surface stays where it is, so a throw lifts the figure out of the water.</summary>
public sealed class KroxyParkCageDinoWater : KroxyParkCageDino
{
    /// <summary>The height of the surface above the foot of the tank.</summary>
    public float _Offset;

    public WaterDino _Swimmer = null!;

    protected override void Tick()
    {
        base.Tick();
        if (Figure is not null) _Swimmer.Swim(this, surface: Cage.GlobalPosition.Y + _Offset);
    }
}
