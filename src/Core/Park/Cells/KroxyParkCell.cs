namespace Kroxy.Park;

/// <summary>
/// One stretch of the park's row. It has the focus while the camera rests on it, is active while it is near enough to be
/// seen, and passes both on to whatever stands on it.
/// </summary>
public class KroxyParkCell : Component
{
    public QelEvent<KroxyParkCell> EventCellDestroyed, EventCellBecameActive, EventCellBecameDisabled;

    public Vector2 _CellSize = new(10, 10);

    /// <summary>From the cell's position to the point the camera centres on.</summary>
    public Vector2 _CameraOffset;

    public List<KroxyParkCellObject> _CellElements = [];
    public List<KroxyNavPoint> _NavPoints = [], _ExtraNavPoints = [];
    public List<KroxyNavPoint_InOutCell> _NavPointsInOutCell = [];

    /// <summary>Places for friends' gifts and for the hidden explorer; they hear of neither focus nor activity.</summary>
    public List<KroxyParkCellObject> _GiftSlots = [], _TobbelSlots = [];

    /// <summary>Places for the seasonal gift, known by their names.</summary>
    public List<Transform> _SpecialEventSlots = [];

    public List<Transform> _HidingPlacesEasy = [], _HidingPlacesHard = [];

    public KroxyParkManager ParkManager { get; private set; } = null!;
    public GridPoint ParkPosition { get; private set; }
    public bool HasFocus { get; private set; }
    public bool IsCellActive { get; private set; } = true;

    public Vector2 GlobalPosition => Transform.Position;
    public Vector2 GlobalPositionForCamera => GlobalPosition + _CameraOffset;

    /// <summary>Whether the player sees any of the cell: a broad window shows several.</summary>
    public bool IsInView => ParkManager.MainCamera.View is var view
        && MathF.Abs(GlobalPosition.X - view.Center.X) < (view.Width + _CellSize.X) / 2;

    /// <summary>Whether the player sees most of the cell.</summary>
    public bool IsMostlyInView => ParkManager.MainCamera.View is var view
        && MathF.Abs(GlobalPosition.X - view.Center.X) < view.Width / 2;

    public virtual string GiftSlotPrefixID => "Park";
    public virtual string SpecialEventPrefix => "_Park";

    public virtual void Init(KroxyParkManager manager, GridPoint parkPosition, Vector2 position)
    {
        ParkManager = manager;
        MoveCell(parkPosition, position);
        foreach (var thing in (KroxyParkCellObject[])
                 [.. _CellElements, .. _GiftSlots, .. _TobbelSlots, .. _NavPoints, .. _NavPointsInOutCell, .. _ExtraNavPoints])
            thing.Init(manager, this);
    }

    public void MoveCell(GridPoint parkPosition, Vector2 position) =>
        (ParkPosition, Transform.Position) = (parkPosition, position);

    public void DestroyCell()
    {
        TellAll(static thing => thing.CellOnDestroyed());
        Destroy(Object);
        EventCellDestroyed.FastInvoke(this);
    }

    public virtual void UpdateCell(float deltaTime)
    {
        foreach (var element in _CellElements) element.UpdateElement(deltaTime);
    }

    public virtual void CellOnGotFocus()
    {
        if (HasFocus) return;
        HasFocus = true;
        TellAll(static thing => thing.CellOnGotFocus());
    }

    public virtual void CellOnLostFocus()
    {
        if (!HasFocus) return;
        HasFocus = false;
        TellAll(static thing => thing.CellOnLostFocus());
    }

    public virtual void CellOnBecameActive()
    {
        if (IsCellActive) return;
        SetCellActive(true);
        OrderPictures();
        TellAll(static thing => thing.CellOnBecameActive());
        EventCellBecameActive.FastInvoke(this);
    }

    public virtual void CellOnBecameDisabled()
    {
        if (!IsCellActive) return;
        SetCellActive(false);
        TellAll(static thing => thing.CellOnBecameDisabled());
        EventCellBecameDisabled.FastInvoke(this);
    }

    /// <summary>A visitor stops to watch, and walks on.</summary>
    public virtual void HumanSpectatorStart(Component human) { }

    public virtual void HumanSpectatorEnd(Component human) { }

    /// <summary>Whether a point lies over this cell or a fifth of its width beside it.</summary>
    public bool IsInCellRect(Vector2 point) => MathF.Abs(point.X - GlobalPosition.X) < _CellSize.X / 5 + _CellSize.X * 0.5f;

    public virtual KroxyNavPoint? GetRandomHumanSpawnPointParkOpen() =>
        _NavPoints.Count > 1 ? Dice.Pick(_NavPoints) : _NavPoints.FirstOrDefault();

    public KroxyNavPoint? GetClosestNavPoint(Vector2 point) =>
        _NavPoints.MinBy(nav => Vector2.DistanceSquared(nav.Position, point));

    public KroxyNavPoint_InOutCell? GetInOutCell(GridPoint nextCellOffset) =>
        _NavPointsInOutCell.Find(nav => nav._NextCellOffsetPos == nextCellOffset);

    /// <summary>How the save names one of the seasonal gift's places.</summary>
    public string GetSpecialEventID(Transform slot) => $"{SpecialEventPrefix};{slot.Object.Name}";

    /// <summary>A cell wakes before it slides into view: time enough to have its pictures painted.</summary>
    internal void OrderPictures() => Pictures.Order(Object);

    protected virtual void SetCellActive(bool active)
    {
        IsCellActive = active;
        Object.SetActive(active);
    }

    void TellAll(Action<KroxyParkCellObject> news)
    {
        Tell(_CellElements, news);
        Tell(_NavPoints, news);
        Tell(_NavPointsInOutCell, news);
        Tell(_ExtraNavPoints, news);
    }

    static void Tell(IReadOnlyList<KroxyParkCellObject> things, Action<KroxyParkCellObject> news)
    {
        for (int i = 0; i < things.Count; i++) news(things[i]);
    }
}
