namespace Kroxy.Park;

/// <summary>The park's camera: it rests on one cell of the row and moves to another by finger or on request.</summary>
public sealed class KroxyCameraPark : Component
{
    /// <summary>The object layers that can be tapped: as a rule, while looks are chosen, and while a tutorial leads.</summary>
    public const int LAYER_PARK_INTERACTABLE = 0, LAYER_PARK_DECORATION = 1, LAYER_TUTORIAL = 2;

    public const float CELL_SIZE_X = 6.5f;

    static GridPoint m_vStart;

    /// <summary>The navigator answers with its black fade.</summary>
    public static QelEvent<KroxyCameraPark> EventFastTravelBegin;

    /// <summary>The flag says that the move is a jump.</summary>
    public QelEvent<KroxyCameraPark, bool> EventTransitionToCellBegin, EventTransitionToCellCompleted;

    public Camera _Camera = null!;
    public ObjectInOutGroup _Black = null!, _MoverGroup = null!;
    public ObjectInOutTranslate _Mover = null!;
    public AudioClip? _SfxWipe;

    /// <summary>The first look at the park begins so much wider, and closes in at this speed.</summary>
    public float _ZoomOutExtraOrthographicSize = 6, _ZoomOutSpeed = 10;

    /// <summary>Screen widths a second, and screen widths.</summary>
    public FloatVariable _LongSwipeMinSpeed = null!, _LongSwipeMinDistance = null!;

    public float _SwipeMinTime = 0.1f, _SwipeMaxTime = 0.4f, _SwipeLongTime = 0.3f;
    public Vector2 _MinMaxSwipeSpeed = new(2, 6);
    public float _DragSpeed = 5, _MinDistSizePercentToSwitch = 0.25f;
    public float _MoveTimeToGate = 1, _MoveTimeCageEasyIn = 0.25f;

    /// <summary>Where the last glide of a fast travel from the right begins, against the cell before the goal.</summary>
    public Vector2 _BackToGateOffsetToGate;

    public float _MoveTimeButtonGoPressed = 4, _DelayTimeButtonGoPressed = 1;
    public Curve _AnimButtonGoPressed = Curve.EaseIn;

    KroxyParkManager m_pParkManager = null!;
    CameraControls? m_pControls;
    Curve m_pDefaultMovingAnimCurve = null!;
    float m_fDefaultMovingTime;

    /// <summary>The cell it rests on, or last rested on.</summary>
    public GridPoint ParkPosition { get; private set; }

    /// <summary>Where the current or last move leads.</summary>
    public GridPoint DestParkPosition { get; private set; }

    /// <summary>The column that the player will see next, also behind the fade on the way to a far one.</summary>
    public int Heading => FastTravel.IsUnderway ? Travel.Goal : DestParkPosition.X;

    public bool IsTransitioning => _MoverGroup.IsTransitioning;

    /// <summary>The cells awake on each side of the one that it rests on: at least half a cell more than is seen.</summary>
    public int Reach => Maths.Ceiling(_Camera.View.Width / CELL_SIZE_X / 2);

    /// <summary>Whether the player can move the view.</summary>
    public bool IsFree => m_pControls is { IsFree: true };

    /// <summary>A swipe's move is under way, so that the next swipe goes on from its goal.</summary>
    public bool SwipeActive { get; set; }

    /// <summary>Whether the view can be moved and the park's things can be tapped; a friend's are never.</summary>
    public bool Interactable { get; set => Allow(ref field, value); } = true;

    /// <summary>Whether scripts let the view be moved.</summary>
    public bool MovementActive { get; set => Allow(ref field, value); } = true;

    /// <summary>The player carries something, and so does not drag the view.</summary>
    public bool IsHandFull { get; set => Allow(ref field, value); }

    /// <summary>Leaves only what lies on <see cref="LAYER_TUTORIAL"/> to be tapped.</summary>
    public bool CameraTutorialActive { get; set => Allow(ref field, value); }

    /// <summary>Lets decorations be tapped, also while the rest of the park cannot.</summary>
    public bool DecorationsActive { get; set => Allow(ref field, value); }

    public bool BlackVisible
    {
        set
        {
            if (value) _Black.StartTransitionIn();
            else _Black.StartTransitionOut();
        }
    }

    FastTravel Travel => field ??= new(this);

    /// <summary>The cell on which the camera stands when the park is next built.</summary>
    public static void SetInitPos(GridPoint position) => m_vStart = position;

    public static void ResetInitPosition() => SetInitPos(default);

    public void Init(KroxyParkManager parkManager)
    {
        m_pParkManager = parkManager;
        m_pControls = new(this, parkManager);
        m_pControls.RegisterInputEvents();
        WhenDestroyed(m_pControls.UnregisterInputEvents);

        // Another save may have been loaded since, whose row is shorter.
        MoveToParkCellNow(parkManager.HasCell(m_vStart) ? m_vStart : default);
        ResetInitPosition();
        new CameraErrands(this).RegisterStaticEvents();
        new CameraPauses(this).RegisterStaticEvents();
        Travel.RegisterStaticEvents();
    }

    /// <summary>Glides to a cell; a position without one is ignored.</summary>
    public void MoveToParkCell(GridPoint position, float? time = null, Vector2 startOffset = default, Curve? curve = null)
    {
        if (m_pParkManager.GetCell(position) is not { } cell) return;
        SwipeActive = false;   // a swipe says so again; any other move cannot be turned by the next one
        _Mover._Anim = curve ?? m_pDefaultMovingAnimCurve;
        _MoverGroup.AnimationTime = time ?? m_fDefaultMovingTime;
        Aim(Transform.Position + startOffset, cell.GlobalPositionForCamera);
        _MoverGroup.StartTransitionIn();
        DestParkPosition = position;
        EventTransitionToCellBegin.FastInvoke(this, false);
    }

    /// <summary>Glides to a cell unless the camera is there, or on its way.</summary>
    public void TurnTo(KroxyParkCell cell)
    {
        if (cell.ParkPosition != DestParkPosition) MoveToParkCell(cell.ParkPosition);
    }

    public void MoveToParkCellNow(GridPoint position)
    {
        if (m_pParkManager.GetCell(position) is not { } cell) return;
        DestParkPosition = position;
        EventTransitionToCellBegin.FastInvoke(this, true);
        Aim(cell.GlobalPositionForCamera, cell.GlobalPositionForCamera);
        Arrive(instant: true);
    }

    /// <summary>Jumps to one cell and glides from there to another.</summary>
    public void MoveToParkCellEasyIn(GridPoint start, GridPoint destination, Vector2 startOffset, float time)
    {
        MoveToParkCellNow(start);
        MoveToParkCell(destination, time, startOffset);
    }

    /// <summary>Goes to a column, behind a fade if it is far; ignored while the player may not move the view.</summary>
    public void FastTravelTo(int column)
    {
        if (IsFree) Travel.To(column);
    }

    public void EvDeviceButtonBackPressed(DialogManager dialogs) => FastTravelTo(0);

    /// <summary>Off while another screen lies over the park.</summary>
    public void SetCameraActive(bool active)
    {
        Interactable = MovementActive = active;
        if (!active) MoveToParkCellNow(DestParkPosition);
        Object.SetActive(active);
    }

    protected override void OnCreated()
    {
        m_fDefaultMovingTime = _MoverGroup._TimeInOut;
        m_pDefaultMovingAnimCurve = _Mover._Anim;
        _MoverGroup.EventTransitionInCompleted.Listen(this, _ => Arrive(instant: false));
        Interactable = true;
    }

    protected override void Tick()
    {
        m_pParkManager?.Activity.Follow();
        m_pControls?.ReadKeys();
    }

    void Aim(Vector2 from, Vector2 to)
    {
        _Mover.SetFromTo(from, to);
        _MoverGroup.SetStateOut();
    }

    void Arrive(bool instant)
    {
        SwipeActive = false;
        ParkPosition = DestParkPosition;
        EventTransitionToCellCompleted.FastInvoke(this, instant);
    }

    void Allow(ref bool flag, bool value)
    {
        flag = value;
        int layer = CameraTutorialActive ? LAYER_TUTORIAL : LAYER_PARK_INTERACTABLE;
        int things = Interactable && !KroxySpectatorManager.SpectatorMode ? 1 << layer : 0;
        _Camera.PointerMask = things | (DecorationsActive ? 1 << LAYER_PARK_DECORATION : 0);
        if (!Interactable || !MovementActive || IsHandFull) m_pControls?.EndDrag();
    }
}
