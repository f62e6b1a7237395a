namespace Kroxy.Dinos;

/// <summary>
/// Where a figure can be picked up: its trunk, its neck and its head. A box would let the air around a big dinosaur take
/// the presses meant for a small one behind it.
/// </summary>
public sealed class DinoTouchArea : Component, IPointerTarget
{
    public bool Covers(Vector2 point)
    {
        var figure = Object.Get<DinoFigure>()!;
        var (body, grip) = (figure.Bounds, figure.Measures._Grip);
        var fromTrunk = (point - new Vector2(body.Center.X, grip.Y * 0.55f)) / new Vector2(body.Width * 0.52f, grip.Y * 0.72f);
        if (fromTrunk.LengthSquared() <= 1) return true;

        var neck = Transform.ToLocal(figure.HeadPosition) - grip;
        var nearest = grip + neck * Maths.Clamp01(Vector2.Dot(point - grip, neck) / neck.LengthSquared());
        return Vector2.Distance(point, nearest) <= MathF.Sqrt(body.Width * body.Height) * (figure._Level == 1 ? 0.4f : 0.28f);
    }
}
