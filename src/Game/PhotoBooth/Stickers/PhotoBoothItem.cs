namespace Kroxy.PhotoBooth;

/// <summary>A sticker. Its middle lies on its object's point: it is sized, turned and flipped about that.</summary>
public abstract partial class PhotoBoothItem : Component, IPointerDown, IPointerDrag, IPointerCarry
{
    public static QelEvent<PhotoBoothItem> EventSelected;

    /// <summary>The sticker was moved, sized, turned, flipped, reordered or written on, or has come to rest.</summary>
    public QelEvent EventChanged;

    /// <summary>Holds what is seen. It springs up when the sticker is placed, and shrinks away when that is deleted.</summary>
    public ObjectInOutGroup _ItemRoot = null!;

    public StickerLag _Lag = null!;
    public Group _Blinking = null!;
    public Color _BlinkColor = Color.White;
    public float _BlinkTime = 0.5f, _MinScale = 0.1f, _MaxScale = 2, _DeltaScale = 0.1f;

    protected bool m_bFlippedVertical, m_bFlippedHorizontal;
    Vector2 m_vDragOffset;
    float m_fBlink;

    public PhotoBoothManager Manager { get; set; } = null!;

    public int SortingOrder
    {
        get => Object.Sorting?.Order ?? 0;
        set => Object.Sorting = new(SortingLayers.Zoo, value);
    }

    /// <summary>The middle of the sticker, which stays in the picture: beyond that, the menus would cover it for good.</summary>
    public Vector2 Position
    {
        get => Transform.Position;
        set
        {
            Transform.Position = Manager.Frame.Clamp(value);
            EventChanged.FastInvoke();
        }
    }

    public float Scale => Transform.Scale.X;
    public bool IsMaxScale => Scale >= _MaxScale;
    public bool IsMinScale => Scale <= _MinScale;
    public bool CanBeCarried => true;

    /// <summary>The one being edited blinks.</summary>
    public bool OutlineVisible
    {
        get;
        set => (field, m_fBlink, _Blinking.Tint) = (value, 0, Color.White);
    }

    /// <summary>Whether it offers to be mirrored, and to be stood on its head.</summary>
    public virtual (bool Vertical, bool Horizontal) Flips => (true, true);

    /// <summary>What it covers, as if it were neither moved, sized nor turned.</summary>
    public Rect Bounds { get; protected set; }

    public Vector2 Size { get => Bounds.Size; protected set => Bounds = Rect.Around(default, value); }
    public Rect WorldBounds => Bounds.Transformed(Transform.Matrix);

    protected Vector2 Mirror => new(m_bFlippedVertical ? -1 : 1, m_bFlippedHorizontal ? -1 : 1);
    protected abstract string Key { get; }

    List<Collider> Shapes => field ??= Object.GetAllInChildren<Collider>(includeInactive: true).FindAll(shape => shape.Enabled);

    /// <summary>Brings it to the top, to be edited.</summary>
    public void Select()
    {
        Manager.BringToTop(this);
        EventSelected.FastInvoke(this);
        EventChanged.FastInvoke();
    }

    public void OnPointerDown(Pointer pointer)
    {
        m_vDragOffset = Position - pointer.WorldPosition;
        Select();
    }

    public void OnDrag(Pointer pointer) => Position = pointer.WorldPosition + m_vDragOffset;

    public bool Overlaps(PhotoBoothItem other)
    {
        foreach (var own in Shapes)
            foreach (var foreign in other.Shapes)
                if (own.Overlaps(foreign)) return true;
        return false;
    }

    public virtual PhotoBoothItemSaveData GetSaveData() => new()
    {
        _TemplateName = Object.Name, _Pos = [Position.X, Position.Y, 0], _Scale = Scale, _Angle = Transform.Rotation,
        _SortOrd = SortingOrder, _FlipVertical = m_bFlippedVertical, _FlipHorizontal = m_bFlippedHorizontal,
        _JSonDeliveredClass = Key,
    };

    public void ProcessSaveData(PhotoBoothItemSaveData record)
    {
        Flip(record._FlipVertical, record._FlipHorizontal);
        Position = new(record._Pos[0], record._Pos[1]);
        SetScale(record._Scale);
        RotateObject(record._Angle);
        _Lag.CatchUp();
    }

    protected abstract void ShowFlips();

    protected override void OnCreated()
    {
        // What it overlaps is known only once it has its full size.
        _ItemRoot.EventTransitionInCompleted.Listen(this, _ => EventChanged.FastInvoke());
        _Lag.EventCaughtUp.Listen(this, () => EventChanged.FastInvoke());
        PhotoBoothCamera.EventScreenshotStart.Listen(this, Pose);
    }

    /// <summary>No photo catches it halfway in, out or round.</summary>
    protected virtual void Pose()
    {
        _Lag.CatchUp();
        _ItemRoot.SetState(shown: Manager.Items.Contains(this));
    }

    protected override void Tick()
    {
        if (!OutlineVisible) return;
        m_fBlink += Time.Delta / _BlinkTime;
        _Blinking.Tint = Color.Lerp(Color.White, _BlinkColor, Maths.SmoothStep(Maths.PingPong(m_fBlink, 1)));
    }
}
