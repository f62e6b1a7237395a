namespace Kroxy.Engine;

/// <summary>A window on a larger child, moved by dragging and by the wheel. Its own rectangle is the view.</summary>
public sealed class ScrollView : Component, IPointerTarget, IPointerDrag, IPointerWheel, IDrawScope
{
    const float SpeedLeftAfterASecond = 0.1f, RestSpeed = 5, SpringSeconds = 0.1f, WheelPixels = 110, WheelEase = 0.25f;

    public readonly CallList _DragBegan = new(), _DragEnded = new();

    Vector2 m_vGrabbedAt, m_vOffsetAtGrab, m_vLastOffset, m_vWheelWay;
    long m_nPlacedInFrame = -1;

    /// <summary>The child that moves.</summary>
    public Transform Content { get; set; } = null!;

    /// <summary>Sideways instead of up and down.</summary>
    public bool Horizontal { get; set; }

    /// <summary>Can be pulled past its ends, and springs back.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>How fast the content moves, in pixels a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragged { get; private set; }

    /// <summary>How far the content reaches beyond the view.</summary>
    public Vector2 Range => Vector2.Max(ContentBounds.Size - Transform.Size, Vector2.Zero);

    /// <summary>The pixels scrolled away from the content's left and upper edge.</summary>
    public Vector2 Offset
    {
        get => new(Transform.Rect.Left - ContentBounds.Left, ContentBounds.Top - Transform.Rect.Top);
        set
        {
            MoveTo(value);
            (Velocity, m_vWheelWay, m_nPlacedInFrame) = (default, default, Time.Frame);
        }
    }

    /// <summary>0 at the left end, 1 at the right; it may be set beyond either.</summary>
    public float HorizontalPosition
    {
        get => Range.X > 0 ? Offset.X / Range.X : 0;
        set => Offset = Offset with { X = value * Range.X };
    }

    /// <summary>1 at the top, 0 at the bottom; it may be set beyond either.</summary>
    public float VerticalPosition
    {
        get => Range.Y > 0 ? 1 - Offset.Y / Range.Y : 1;
        set => Offset = Offset with { Y = (1 - value) * Range.Y };
    }

    /// <summary>The content's rectangle in the view's coordinates.</summary>
    public Rect ContentBounds => new(Content.LocalPosition + Content.Rect.Min * Content.Scale, Content.Size * Content.Scale);

    /// <summary>Turns a way of the content into a change of the offset, and back.</summary>
    Vector2 Axis => Horizontal ? new(-1, 0) : new(0, 1);

    public bool Covers(Vector2 point) => Transform.Rect.Contains(point);

    public void OnDragBegin(Pointer pointer)
    {
        (IsDragged, m_vWheelWay, m_vGrabbedAt) = (true, default, Transform.ToLocal(pointer.Position));
        m_vOffsetAtGrab = m_vLastOffset = Offset;
        _DragBegan.Invoke();
    }

    public void OnDrag(Pointer pointer)
    {
        var wanted = m_vOffsetAtGrab + (Transform.ToLocal(pointer.Position) - m_vGrabbedAt) * Axis;
        var beyond = Beyond(wanted);
        var give = Elastic ? beyond / (Vector2.Abs(beyond) / Transform.Size + Vector2.One) / 2 : default;
        MoveTo(wanted - beyond + give);
    }

    public void OnDragEnd(Pointer pointer)
    {
        IsDragged = false;
        _DragEnded.Invoke();
    }

    public void OnWheel(float notches)
    {
        var goal = Offset + m_vWheelWay - Vector2.Abs(Axis) * notches * WheelPixels;
        (m_vWheelWay, Velocity) = (goal - Beyond(goal) - Offset, default);
    }

    void IDrawScope.Apply(ref DrawState state) => state.Clip = Mask.Narrowed(state, Transform);

    protected override void OnHidden() => (IsDragged, Velocity, m_vWheelWay) = (false, default, default);

    protected override void LateTick()
    {
        if (IsDragged) MeasureSpeed();
        else if (m_vWheelWay != default) FollowWheel();
        else if (m_nPlacedInFrame == Time.Frame) return;
        else if (Beyond(Offset) is var beyond && beyond.Length() > 0.01f) SpringBack(beyond);
        else if (Velocity != default) Glide();
    }

    void MeasureSpeed()
    {
        Velocity = Vector2.Lerp(Velocity, (Offset - m_vLastOffset) * Axis / Time.UnscaledDelta, 0.3f);
        m_vLastOffset = Offset;
    }

    void FollowWheel()
    {
        var step = m_vWheelWay.Length() < 1 ? m_vWheelWay : m_vWheelWay * WheelEase;
        m_vWheelWay -= step;
        MoveTo(Offset + step);
    }

    void SpringBack(Vector2 beyond)
    {
        float speed = Vector2.Dot(Velocity, Axis);
        float left = Maths.SmoothDamp(beyond.X + beyond.Y, 0, ref speed, SpringSeconds, float.MaxValue, Time.UnscaledDelta);
        if (!Elastic || MathF.Abs(left) < 0.1f) (left, speed) = (0, 0);
        Velocity = Axis * speed;
        MoveTo(Offset - beyond + Vector2.Abs(Axis) * left);
    }

    void Glide()
    {
        bool caught = Input.Pointer is { IsDown: true, Pressed: { } pressed } && pressed.IsInside(Object);
        Velocity *= caught || Velocity.Length() < RestSpeed ? 0 : MathF.Pow(SpeedLeftAfterASecond, Time.UnscaledDelta);
        var next = Offset + Velocity * Axis * Time.UnscaledDelta;
        MoveTo(next);
        if (!Elastic && Beyond(next) != default) SpringBack(Beyond(next));
    }

    Vector2 Beyond(Vector2 offset) => (offset - Vector2.Clamp(offset, default, Range)) * Vector2.Abs(Axis);

    void MoveTo(Vector2 offset) => Content.AnchoredPosition += (offset - Offset) * new Vector2(-1, 1);
}

/// <summary>Lets the wheel move a list from anywhere on this object, such as the scenery beside the list.</summary>
public sealed class WheelReach : Component, IPointerWheel
{
    public required ScrollView View { get; init; }

    public void OnWheel(float notches) => View.OnWheel(notches);
}
