namespace Kroxy.UI;

/// <summary>Turns its object from one angle to another, in degrees.</summary>
public sealed class ObjectInOutRotate : ObjectInOut
{
    public float _EulerRotationFrom, _EulerRotationTo;
    public Curve _Anim = Curve.Linear;
    public bool _LocalCoordinateSystem = true;

    /// <summary>Takes the shorter way round, and never overshoots.</summary>
    public bool _UseSLerp;

    /// <summary>Changes the ends and, given a progress, shows that at once.</summary>
    public void SetFromTo(float from, float to, float? progress = null)
    {
        (_EulerRotationFrom, _EulerRotationTo) = (from, to);
        if (progress is { } now) SetTransition(now);
    }

    public override void SetTransition(float progress)
    {
        float way = _EulerRotationTo - _EulerRotationFrom, share = _Anim.Evaluate(progress);
        float angle = _EulerRotationFrom + (_UseSLerp ? MathF.IEEERemainder(way, 360) * Maths.Clamp01(share) : way * share);
        if (_LocalCoordinateSystem) Transform.Rotation = angle;
        else Transform.WorldRotation = angle;
    }
}
