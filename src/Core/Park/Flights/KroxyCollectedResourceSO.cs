namespace Kroxy.Park;

/// <summary>How one kind of currency flies to its counter. Distances are screen pixels.</summary>
public sealed class KroxyCollectedResourceSO : Asset
{
    public KroxyCollectedResource.EType _Type;

    /// <summary>The seconds of the fastest flight.</summary>
    public float _Duration = 1;

    /// <summary>The radius of the burst.</summary>
    public float _SpreadPower;

    /// <summary>How far out in the burst a sprite is; 0 at both ends, or it misses the counter.</summary>
    public Curve _SpreadCurve = Curve.Arc;

    /// <summary>How much of the way it has come, from 0 to 1.</summary>
    public Curve _FlyCurve = Curve.Linear;

    /// <summary>The currency whose counter grows at the landing.</summary>
    public CurrencyVariable? _ResourceNo;

    public AudioClip? _SfxAnimCollectedCompleted;

    /// <summary>The seconds of the fall from a full counter.</summary>
    public float _FallTime = 0.25f;

    /// <summary>Scales the direction of the bounce to its velocity.</summary>
    public Vector2 _MaxValVelocity;

    /// <summary>The most degrees by which the bounce turns aside.</summary>
    public int _MaxValAngle = 45;

    /// <summary>How far past the counter the bounce begins.</summary>
    public float _TargetOffset = 10;

    /// <summary>The opacity over the fall.</summary>
    public Curve _MaxValueFade = Curve.EaseInOut;

    public float _Gravity = 9.81f;
}
