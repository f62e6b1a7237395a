namespace Kroxy.UI;

/// <summary>
/// Spare: the game uses a <see cref="ParticleSystem"/>, mostly one of <c>Effects</c>. Scatters a handful of sprites about
/// a point: a <see cref="ParticleSystem"/> that is set by a few plain numbers.
/// </summary>
public sealed class SpriteParticleEmitter : Component
{
    const float FadeSeconds = 0.2f, EmitChance = 0.1f;

    public bool _Burst = true;

    /// <summary>Destroys the object when the last particle of a burst is gone.</summary>
    public bool _AutoKill = true;

    public int _BurstParticlesNo, _EmissionNo;
    public Sprite[] _Sprites = [];
    public float _MinEmitterSize = 0.25f, _MaxEmitterSize = 0.25f;
    public float _MinLife, _MaxLife;
    public float _MinVelocity, _MaxVelocity;

    /// <summary>The share of its speed that a particle keeps from one frame to the next.</summary>
    public float _VelocityDumping;

    /// <summary>Degrees a second.</summary>
    public float _MinRotation, _MaxRotation;

    ParticleSystem Particles => field ??= MakeParticles();

    public void EmitBurst(Vector2 position)
    {
        if (_Burst) Scatter(_BurstParticlesNo, position);
    }

    /// <summary>Meant to be called every frame; about one call in ten emits.</summary>
    public void Emit(Vector2 position)
    {
        if (Dice.Chance(EmitChance)) Scatter(_EmissionNo, position);
    }

    protected override void OnCreated() => Pictures.Order(_Sprites);

    void Scatter(int count, Vector2 position)
    {
        var centre = Transform.ToLocal(position);
        for (int i = 0; i < count; i++)
        {
            Particles.Shape = ParticleShape.Disc(new Spread(_MinEmitterSize, _MaxEmitterSize).Draw()) with { Position = centre };
            Particles.Emit(1);
        }
    }

    ParticleSystem MakeParticles()
    {
        float fadeFrom = Maths.Clamp01(1 - FadeSeconds / ((_MinLife + _MaxLife) / 2));
        var look = new ParticleLook
        {
            Sprites = _Sprites,
            Life = (_MinLife, _MaxLife),
            Speed = (_MinVelocity, _MaxVelocity),
            Drag = -MathF.Log(MathF.Max(_VelocityDumping, 1e-6f)) * Time.StepsPerSecond,
            Rotation = (0, 360),
            Spin = (_MinRotation, _MaxRotation),
            AlphaOverLife = Curve.Through((fadeFrom, 1), (1, 0)),
        };
        Object.Sorting = new(SortingLayers.Alerty);
        return Object.Add(new ParticleSystem
        {
            Look = look, WorldSpace = true, PlayOnShow = false, DestroyWhenDone = _Burst && _AutoKill,
        });
    }
}
