namespace Kroxy.Engine;

/// <summary>Makes its object's rectangle take the pointer, without showing anything.</summary>
public sealed class HitArea : Component, IPointerTarget
{
    /// <summary>Pixels by which the area is larger than the rectangle on every side.</summary>
    public float Margin { get; set; }

    public bool Covers(Vector2 point) => Transform.Rect.Grown(Margin).Contains(point);
}
