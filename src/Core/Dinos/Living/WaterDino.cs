namespace Kroxy.Dinos;

/// <summary>Tints a swimmer, lets it nose up and down along its way, and splashes when it breaks the surface.</summary>
public sealed class WaterDino : Component
{
    const float MaxPitch = 28, PitchSpeed = 3;

    public Template<ParticleSystem> _FxSplash = null!;
    public AudioClip? _SfxSplash;

    Vector2 m_vPrevPosition;

    /// <summary>How far the middle of the body is below the surface; negative in the air.</summary>
    public float WaterDepth { get; private set; }

    public void Swim(KroxyParkCageDino dino, float surface)
    {
        var position = dino._DinoRoot.Position;
        var way = position - m_vPrevPosition;
        m_vPrevPosition = position;
        dino.Figure.WaterLine = surface;

        float climb = dino._Animator.Grabbed ? 0 : Maths.SignedAngle(Vector2.UnitX, new(MathF.Abs(way.X) + 0.001f, way.Y));
        dino._Posture.Pitch = Maths.Lerp(dino._Posture.Pitch, Math.Clamp(climb, -MaxPitch, MaxPitch), PitchSpeed * Time.Delta);

        bool wasInAir = WaterDepth < 0;
        WaterDepth = surface - position.Y;
        if (wasInAir == WaterDepth < 0) return;
        var splash = _FxSplash.Instantiate(dino.Object.Parent, position with { Y = surface });
        splash.Transform.Scale = new(MathF.Sqrt(dino._Posture.Girth));
        dino._Animator.PlaySound(_SfxSplash);
    }
}
