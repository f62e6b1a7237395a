namespace Kroxy.Engine;

/// <summary>Where particles are born, in the coordinates of their object. Move it or resize it with <c>with</c>.</summary>
public readonly record struct ParticleShape(ParticleShape.EKind Kind, Vector2 Size, Vector2 Position = default)
{
    /// <summary>A disc and a ring are ellipses where width and height differ.</summary>
    public enum EKind { Disc, Ring, Box }

    public static ParticleShape Disc(float radius) => new(EKind.Disc, new(2 * radius));
    public static ParticleShape Ring(float radius) => new(EKind.Ring, new(2 * radius));
    public static ParticleShape Box(float width, float height) => new(EKind.Box, new(width, height));

    /// <summary>A point of the shape; on a disc or ring it lies in the direction in which the particle flies.</summary>
    internal Vector2 Draw(Vector2 heading) => Position + Size / 2 * Kind switch
    {
        EKind.Disc => heading * MathF.Sqrt(new Spread(0, 1).Draw()),
        EKind.Ring => heading,
        _ => new Vector2(new Spread(-1, 1).Draw(), new Spread(-1, 1).Draw()),
    };
}
