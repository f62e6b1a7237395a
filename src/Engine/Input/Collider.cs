namespace Kroxy.Engine;

/// <summary>An area of an object that can be tapped, and asked whether a point or a circle touches it.</summary>
public abstract class Collider : Component, IPointerTarget
{
    /// <summary>The upright rectangle around the area, in the world.</summary>
    public Rect WorldBounds => Bounds.Transformed(Transform.Matrix);

    /// <summary>The rectangle around the area, in the object's coordinates.</summary>
    public abstract Rect Bounds { get; }

    public virtual bool Covers(Vector2 point) => Nearest(point) == point;

    public bool Contains(Vector2 worldPoint) => Covers(Transform.ToLocal(worldPoint));

    public bool Touches(Vector2 worldCenter, float radius) =>
        Vector2.Distance(NearestInWorld(worldCenter), worldCenter) <= radius;

    /// <summary>Exact for upright boxes and for circles, and for pictures as far as their grid goes.</summary>
    public bool Overlaps(Collider other) =>
        other is CircleCollider { WorldBounds: var circle } ? Touches(circle.Center, circle.Width / 2)
        : this is CircleCollider ? other.Overlaps(this)
        : WorldBounds.Overlaps(other.WorldBounds) && (this, other) switch
        {
            (SpriteCollider one, SpriteCollider another) => one.Reaches(another) || another.Reaches(one),
            (SpriteCollider picture, _) => picture.Reaches(other) || Contains(other.WorldBounds.Center),
            (_, SpriteCollider) => other.Overlaps(this),
            _ => true,
        };

    /// <summary>The point of the area nearest to a given one, both in the object's coordinates.</summary>
    protected abstract Vector2 Nearest(Vector2 point);

    Vector2 NearestInWorld(Vector2 worldPoint) => Transform.ToWorld(Nearest(Transform.ToLocal(worldPoint)));
}

public sealed class BoxCollider : Collider
{
    public Rect Box { get; set; } = Rect.Around(default, Vector2.One);

    public override Rect Bounds => Box;

    protected override Vector2 Nearest(Vector2 point) => Box.Clamp(point);
}

public sealed class CircleCollider : Collider
{
    public Vector2 Center { get; set; }
    public float Radius { get; set; } = 0.5f;

    public override Rect Bounds => Rect.Around(Center, new(2 * Radius));

    protected override Vector2 Nearest(Vector2 point) => Maths.MoveTowards(Center, point, Radius);
}
