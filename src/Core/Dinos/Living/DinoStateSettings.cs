namespace Kroxy.Dinos;

/// <summary>How a dinosaur flies when the player flicks it upward.</summary>
public sealed class DinoStateSettingsThrow : Asset
{
    /// <summary>How it is stretched while it rises, and how fast.</summary>
    public Vector2 _DinoSpriteScaleMultiplier = new(1, 1.4f);

    public float _DinoSpriteScaleSpeed = 2;

    /// <summary>The smallest flick that throws, in thousandths of the screen's height.</summary>
    public float _MinDragDistToThrow = 4;

    /// <summary>The speed of the launch after a flick of the screen's whole height, and the most it can be.</summary>
    public float _VelocityMultiplier = 1000, _MaxVelocity = 51;

    public float _Gravity = 100, _GroundPosition;
    public AudioClip? _SfxThrow, _SfxLand;
}

/// <summary>How a frightened dinosaur runs.</summary>
public sealed class DinoStateSettingsScared : Asset
{
    public Vector2 _MinMaxTime = new(1, 3), _MinMaxVelocity = new(4, 6);

    /// <summary>How much faster than their clip legs can go; short ones limit the speed.</summary>
    public float _AnimSpeed = 3;
}

/// <summary>How dinosaurs make room for a newcomer, and run around one that is picked up again and again.</summary>
public sealed class DinoStateNewDinoRunAround : Asset
{
    /// <summary>Seconds; also how long a newcomer stays on the spot.</summary>
    public float _ActiveTime = 10;

    public float _DistanceFromDino = 1, _Velocity = 6;

    /// <summary>The circle lies on the ground, so it looks half as high as it is wide.</summary>
    public Vector2 Reach => new(_DistanceFromDino, _DistanceFromDino / 2);

    /// <summary>Degrees a second.</summary>
    public float _AngleVelocity = 10;

    /// <inheritdoc cref="DinoStateSettingsScared._AnimSpeed"/>
    public float _AnimSpeed = 3;
}
