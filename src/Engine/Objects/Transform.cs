using System.Runtime.InteropServices;

namespace Kroxy.Engine;

/// <summary>
/// An object's place, turn and scale, and the rectangle it takes up. Things in the world leave the rectangle empty,
/// so that anchors and pivot mean nothing to them; pieces of the interface are laid out by it.
/// </summary>
public sealed class Transform
{
    static readonly Vector2 Middle = new(0.5f);

    Matrix3x2 m_vMatrix;
    Vector2 m_vSize;
    bool m_bStale = true;

    internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }
    public Transform? Parent => Object.Parent?.Transform;

    /// <summary>Degrees, counter-clockwise, against the parent.</summary>
    public float Rotation { get; set => Change(ref field, value); }

    /// <summary>Against the parent; a negative part mirrors.</summary>
    public Vector2 Scale { get; set => Change(ref field, value); } = Vector2.One;

    /// <summary>The corners of the parent's rectangle that this one holds on to: (0, 0) lower left, (1, 1) upper right.</summary>
    public Vector2 AnchorMin { get; set => Change(ref field, value); } = Middle;

    /// <inheritdoc cref="AnchorMin"/>
    public Vector2 AnchorMax { get; set => Change(ref field, value); } = Middle;

    /// <summary>The point of the own rectangle that is placed, turned and scaled about.</summary>
    public Vector2 Pivot { get; set => Change(ref field, value); } = Middle;

    /// <summary>The way from the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get; set => Change(ref field, value); }

    /// <summary>How much larger the rectangle is than the space between its anchors.</summary>
    public Vector2 SizeDelta { get; set => Change(ref field, value); }

    public Vector2 Size
    {
        get
        {
            if (m_bStale) Refresh();
            return m_vSize;
        }
        set => SizeDelta = value - AnchorSpan;
    }

    /// <summary>The own rectangle in own coordinates, whose origin is the pivot.</summary>
    public Rect Rect => new(-Pivot * Size, Size);

    /// <summary>The place in the parent's coordinates.</summary>
    public Vector2 LocalPosition
    {
        get => AnchorPoint + AnchoredPosition;
        set => AnchoredPosition = value - AnchorPoint;
    }

    /// <summary>The place in world units; below a canvas, in screen pixels.</summary>
    public Vector2 Position
    {
        get => Matrix.Translation;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    /// <summary>The turn with those of all parents.</summary>
    public float WorldRotation
    {
        get => Rotation + (Parent?.WorldRotation ?? 0);
        set => Rotation = value - (Parent?.WorldRotation ?? 0);
    }

    /// <summary>The scale with those of all parents.</summary>
    public Vector2 WorldScale => Scale * (Parent?.WorldScale ?? Vector2.One);

    /// <summary>From own coordinates to the world's.</summary>
    public Matrix3x2 Matrix
    {
        get
        {
            if (m_bStale) Refresh();
            return m_vMatrix;
        }
    }

    Vector2 AnchorSpan => Parent is { } parent ? parent.Size * (AnchorMax - AnchorMin) : default;
    Vector2 AnchorPoint => Parent is { } parent ? AnchorPointIn(parent) : default;

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, Matrix);

    /// <summary>A world point in own coordinates; the origin while the object is scaled to nothing.</summary>
    public Vector2 ToLocal(Vector2 world) => Matrix3x2.Invert(Matrix, out var back) ? Vector2.Transform(world, back) : default;

    internal void CopyFrom(Transform other) =>
        (Rotation, Scale, AnchorMin, AnchorMax, Pivot, AnchoredPosition, SizeDelta) =
        (other.Rotation, other.Scale, other.AnchorMin, other.AnchorMax, other.Pivot, other.AnchoredPosition, other.SizeDelta);

    /// <summary>Takes the place, turn and scale that come out as this matrix under the present parent.</summary>
    public void PlaceAt(Matrix3x2 world)
    {
        if (!Matrix3x2.Invert(Parent?.Matrix ?? Matrix3x2.Identity, out var back)) return;
        var local = world * back;
        LocalPosition = local.Translation;
        float determinant = local.GetDeterminant();
        if (determinant == 0) return;
        var across = new Vector2(local.M11, local.M12) * MathF.Sign(determinant);
        float width = across.Length() * MathF.Sign(determinant);
        Scale = new(width, determinant / width);
        Rotation = float.RadiansToDegrees(MathF.Atan2(across.Y, across.X));
    }

    internal void Invalidate()
    {
        if (m_bStale) return;
        m_bStale = true;
        foreach (var child in CollectionsMarshal.AsSpan(Object.ChildList)) child.Transform.Invalidate();
    }

    Vector2 AnchorPointIn(Transform parent) => parent.Size * (AnchorMin + (AnchorMax - AnchorMin) * Pivot - parent.Pivot);

    void Change<T>(ref T stored, T value) where T : IEquatable<T>
    {
        if (stored.Equals(value)) return;
        stored = value;
        Invalidate();
    }

    void Refresh()
    {
        var (sin, cos) = Rotation == 0 ? (0, 1) : MathF.SinCos(float.DegreesToRadians(Rotation));
        Vector2 across = new Vector2(cos, sin) * Scale.X, up = new Vector2(-sin, cos) * Scale.Y, at = AnchoredPosition;
        m_vSize = SizeDelta;
        if (Parent is { } parent)
        {
            if (parent.m_bStale) parent.Refresh();
            m_vSize += parent.m_vSize * (AnchorMax - AnchorMin);
            at = Vector2.Transform(AnchorPointIn(parent) + at, parent.m_vMatrix);
            (across, up) = (Vector2.TransformNormal(across, parent.m_vMatrix), Vector2.TransformNormal(up, parent.m_vMatrix));
        }
        m_vMatrix = Matrix3x2.Create(across, up, at);
        m_bStale = false;
    }
}
