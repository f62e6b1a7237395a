namespace Kroxy.UI;

/// <summary>Grows its object to the scale it was designed at; the curve may overshoot.</summary>
public sealed class ObjectInOutScale : ObjectInOut
{
    public Curve _ScaleCurve = Curve.Linear;

    Vector2 m_vInitScale = Vector2.One;

    public override void Init(ObjectInOutGroup group)
    {
        base.Init(group);
        m_vInitScale = Transform.Scale;
    }

    public override void SetTransition(float progress) => Transform.Scale = m_vInitScale * _ScaleCurve.Evaluate(progress);
    public override void ResetComponent() => Transform.Scale = m_vInitScale;
}

/// <summary>Reads its object's scale straight from a curve.</summary>
public sealed class ObjectInOutScaleValue : ObjectInOut
{
    public Curve _ScaleCurveValue = Curve.Linear;

    public override void SetTransition(float progress) => Transform.Scale = new(_ScaleCurveValue.Evaluate(progress));
    public override void ResetComponent() { }
}

/// <summary>Squashes and stretches: a curve for each axis.</summary>
public sealed class ObjectInOutScaleAxis : ObjectInOut
{
    public Curve _ScaleCurveX = Curve.Linear, _ScaleCurveY = Curve.Linear;

    public override void SetTransition(float progress) =>
        Transform.Scale = new(_ScaleCurveX.Evaluate(progress), _ScaleCurveY.Evaluate(progress));

    public override void ResetComponent() { }
}

/// <summary>Scales its object between two ends and never beyond them.</summary>
public sealed class ObjectInOutScaleFromTo : ObjectInOut
{
    public Curve _ScaleCurve = Curve.Linear;
    public Vector2 _FromScale = Vector2.One, _ToScale = Vector2.One;

    /// <summary>Changes the ends and, given a progress, shows that at once.</summary>
    public void SetScaleFromTo(Vector2 from, Vector2 to, float? progress = null)
    {
        (_FromScale, _ToScale) = (from, to);
        if (progress is { } now) SetTransition(now);
    }

    public override void SetTransition(float progress) =>
        Transform.Scale = Maths.Lerp(_FromScale, _ToScale, _ScaleCurve.Evaluate(progress));

    public override void ResetComponent() { }
}

/// <summary>Grows the room that a rectangle takes in a layout, so that its neighbours make way.</summary>
public sealed class ObjectInOutScaleUILayoutElement : ObjectInOut
{
    /// <summary>Without one, the own rectangle.</summary>
    public Transform? _LayoutElement;

    public Curve _ScaleCurve = Curve.Linear;

    Vector2 m_vInitSize;

    Transform Element => _LayoutElement ?? Transform;

    public override void Init(ObjectInOutGroup group)
    {
        base.Init(group);
        m_vInitSize = Element.Size;
    }

    public override void SetTransition(float progress) => Element.Size = m_vInitSize * _ScaleCurve.Evaluate(progress);
    public override void ResetComponent() => Element.Size = m_vInitSize;
}
