namespace Kroxy.UI;

/// <summary>Closes a ring like an iris.</summary>
public sealed class ObjectInOutUICircle : ObjectInOut
{
    public Curve _Anim = Curve.Linear;
    public Ring _UICircle = null!;

    /// <summary>The ring's thickness when out (X) and when in (Y).</summary>
    public Vector2 _Thickness = new(400, 1250);

    public override void Init(ObjectInOutGroup group)
    {
        base.Init(group);
        SetTransition(0);
    }

    public override void SetTransition(float progress) =>
        _UICircle.Thickness = Maths.Lerp(_Thickness.X, _Thickness.Y, _Anim.Evaluate(progress));
}
