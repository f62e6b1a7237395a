/*
 * Holds live particles in a list and carries them from birth to death. Add draws each particle's
 * random values once and fixes them in the caller's space; Advance ages and moves all of them and
 * drops the spent; Draw derives size, frame and alpha from age and changes no particle. The look
 * is passed in on each call, so its curves, drag and frames also act on particles already in the
 * air.
 */
using System.Runtime.InteropServices;

namespace Kroxy.Engine;

/// <summary>The particles that one <see cref="ParticleSystem"/> has in the air, oldest first.</summary>
sealed class ParticleSwarm
{
    readonly List<Particle> m_vParticles = [];

    public int Count => m_vParticles.Count;

    public void Clear() => m_vParticles.Clear();

    public void Add(ParticleLook look, ParticleShape shape, Color color, in Matrix3x2 space)
    {
        var heading = Maths.Rotate(Vector2.UnitX, look.Direction.Draw());
        // Size and gravity are plain numbers that the matrix cannot transform, so they take its
        // mean scale: at scale 120 the determinant is 14400 and the unit 120.
        float unit = MathF.Sqrt(MathF.Abs(space.GetDeterminant()));
        m_vParticles.Add(new Particle
        {
            Position = Vector2.Transform(shape.Draw(heading), space),
            Velocity = Vector2.TransformNormal(heading * look.Speed.Draw(), space),
            Gravity = look.Gravity * unit,
            Size = look.Size.Draw() * unit / look.PixelsPerUnit,
            Life = look.Life.Draw(),
            Rotation = look.Rotation.Draw(),
            Spin = look.Spin.Draw(),
            Flutter = look.Flutter.Draw(),
            Color = color * look.Colors[Random.Shared.Next(look.Colors.Length)],
            Sprite = look.Sprites[Random.Shared.Next(look.Sprites.Length)],
        });
    }

    public void Advance(ParticleLook look, float seconds)
    {
        if (Count == 0) return;
        var particles = CollectionsMarshal.AsSpan(m_vParticles);
        // Exponential decay makes the slowing independent of the frame rate: two half steps keep
        // as much speed as one whole.
        float kept = MathF.Exp(-look.Drag * seconds);
        int living = 0;
        foreach (ref var particle in particles)
        {
            particle.Age += seconds;
            particle.Velocity = particle.Velocity * kept - new Vector2(0, particle.Gravity * seconds);
            particle.Position += particle.Velocity * seconds;
            // Survivors close up towards the front in their old order; living never passes the
            // particle being read, so nothing unread is overwritten.
            if (particle.Age < particle.Life) particles[living++] = particle;
        }
        CollectionsMarshal.SetCount(m_vParticles, living);
    }

    public void Draw(ParticleLook look, DrawList list)
    {
        // Taken before the loop, which overwrites both for each particle.
        var (toScreen, tint) = (list.Matrix, list.Tint);
        foreach (ref var particle in CollectionsMarshal.AsSpan(m_vParticles))
        {
            float spent = Maths.InverseLerp(0, particle.Life, particle.Age);
            float size = particle.Size * look.SizeOverLife.Evaluate(spent);
            var scale = new Vector2(size, size * MathF.Cos(particle.Age * particle.Flutter * MathF.Tau));
            // The factor keeps the index in range at the very end: with 4 sprites, 3.996 gives 3.
            var sprite = look.Frames ? look.Sprites[(int)(spent * 0.999f * look.Sprites.Length)] : particle.Sprite;
            var pose = new JointPose(particle.Rotation + particle.Spin * particle.Age, particle.Position, scale);
            list.Matrix = pose.About(default) * toScreen;
            list.Tint = tint * particle.Color * Color.White.WithAlpha(look.AlphaOverLife.Evaluate(spent));
            list.Add(sprite, sprite.Bounds);
        }
    }

    struct Particle
    {
        public Vector2 Position, Velocity;
        public float Age, Life, Gravity, Size, Rotation, Spin, Flutter;
        public Color Color;
        public Sprite Sprite;
    }
}
