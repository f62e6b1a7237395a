namespace Kroxy.Engine;

/// <summary>What a kind of particle looks like and how it moves; systems share it, and vary it with <c>with</c>.</summary>
public sealed record ParticleLook : IShared
{
    /// <summary>Grows quickly and shrinks away.</summary>
    public static readonly Curve Pop = Curve.Through((0, 0), (0.2f, 1), (1, 0));

    /// <summary>Stays for most of its life and then goes.</summary>
    public static readonly Curve Linger = Curve.Through((0.6f, 1), (1, 0));

    static readonly Curve Steady = Curve.Constant(1);

    /// <summary>Each particle shows one of them, unless they are <see cref="Frames"/>.</summary>
    public Sprite[] Sprites { get; init; } = [Sprite.White];

    /// <summary>Each particle shows all the sprites in turn.</summary>
    public bool Frames { get; init; }

    /// <summary>Each particle has one of them.</summary>
    public Color[] Colors { get; init; } = [Color.White];

    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>Seconds.</summary>
    public Spread Life { get; init; } = 1;

    public Spread Speed { get; init; }

    /// <summary>Degrees: 0 is right, 90 is up.</summary>
    public Spread Direction { get; init; } = (0, 360);

    /// <summary>Units a second that it gains downward in a second; below 0 it rises.</summary>
    public float Gravity { get; init; }

    /// <summary>How quickly the air slows it: at 1, to about a third in a second.</summary>
    public float Drag { get; init; }

    public Spread Size { get; init; } = 1;
    public Spread Rotation { get; init; }

    /// <summary>Degrees a second.</summary>
    public Spread Spin { get; init; }

    /// <summary>Somersaults a second, as a falling slip of paper makes them.</summary>
    public Spread Flutter { get; init; }

    public Curve SizeOverLife { get; init; } = Steady;
    public Curve AlphaOverLife { get; init; } = Linger;
}
