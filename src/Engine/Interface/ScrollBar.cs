namespace Kroxy.Engine;

/// <summary>
/// The upright track beside a scroll view, or below one if it is turned a quarter to the left. Its thumb can be dragged; it
/// shows only while there is more to see.
/// </summary>
public sealed class ScrollBar : Component, IPointerDown, IPointerDrag
{
    const float ShortestThumb = 56;

    float m_fGrip;

    public ScrollView View { get; set; } = null!;
    public Transform Thumb { get; set; } = null!;

    /// <summary>Hides the bar.</summary>
    public Group Group { get; set; } = null!;

    float Travel => Transform.Size.Y - Thumb.Size.Y;

    /// <summary>1 at the beginning of the content, 0 at its end.</summary>
    float Position
    {
        get => View.Horizontal ? 1 - View.HorizontalPosition : View.VerticalPosition;
        set
        {
            if (View.Horizontal) View.HorizontalPosition = 1 - value;
            else View.VerticalPosition = value;
        }
    }

    public void OnPointerDown(Pointer pointer)
    {
        m_fGrip = Transform.ToLocal(pointer.Position).Y - Thumb.LocalPosition.Y;
        if (MathF.Abs(m_fGrip) > Thumb.Size.Y / 2) m_fGrip = 0;
        OnDrag(pointer);
    }

    public void OnDrag(Pointer pointer) => Position =
        Maths.InverseLerp(-Travel / 2, Travel / 2, Transform.ToLocal(pointer.Position).Y - m_fGrip - Transform.Rect.Center.Y);

    protected override void Arrange()
    {
        Group.TakesPointer = Along(View.Range) > 0;
        Group.Alpha = Group.TakesPointer ? 1 : 0;
        if (!Group.TakesPointer) return;

        float share = Along(View.Transform.Size) / Along(View.ContentBounds.Size);
        Thumb.Size = Thumb.Size with { Y = MathF.Max(ShortestThumb, Transform.Size.Y * share) };
        Thumb.LocalPosition = Transform.Rect.Center + new Vector2(0, (Maths.Clamp01(Position) - 0.5f) * Travel);
    }

    float Along(Vector2 size) => View.Horizontal ? size.X : size.Y;
}
