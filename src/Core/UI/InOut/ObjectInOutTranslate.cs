namespace Kroxy.UI;

/// <summary>Slides its object from one point to another; the curve may overshoot.</summary>
public class ObjectInOutTranslate : ObjectInOut
{
    public Vector2 _PositionFrom, _PositionTo;
    public Curve _Anim = Curve.Linear;

    /// <summary>The points count from the object's anchors in its parent, and not in the world.</summary>
    public bool _LocalCoordinateSystem = true;

    /// <summary>Changes the ends and, given a progress, shows that at once.</summary>
    public void SetFromTo(Vector2 from, Vector2 to, float? progress = null)
    {
        (_PositionFrom, _PositionTo) = (from, to);
        if (progress is { } now) SetTransition(now);
    }

    public override void SetTransition(float progress)
    {
        var place = _PositionFrom + WayAt(progress);
        if (_LocalCoordinateSystem) Transform.AnchoredPosition = place;
        else Transform.Position = place;
    }

    protected virtual Vector2 WayAt(float progress) => (_PositionTo - _PositionFrom) * _Anim.Evaluate(progress);
}

/// <summary>A slide that swings out: its way is turned about the starting point by a curve of degrees.</summary>
public sealed class ObjectInOutTranslateAngle : ObjectInOutTranslate
{
    public Curve _AngleZ = Curve.Constant(0);

    protected override Vector2 WayAt(float progress) => Maths.Rotate(base.WayAt(progress), _AngleZ.Evaluate(progress));
}
