/*
 * Edits one selected sticker through a floating row of buttons. Selection, closing and deletion
 * all go through Select, which detaches the old sticker before Open attaches the new one. The
 * button handlers and wheel gestures pass their work to SelectedObject and do nothing while it is
 * null. LateTick then moves the row after the sticker and refreshes the button locks if the
 * sticker has reported a change.
 */
namespace Kroxy.PhotoBooth;

/// <summary>The row of buttons that follows the sticker being edited. While it is open, the wheel sizes and turns that.</summary>
public sealed class PhotoBoothMenu_MenuSettings : Component, IPassesGestures
{
    const float FollowRate = 20;

    public static QelEvent<PhotoBoothMenu_MenuSettings> EventItemSelected;

    public ObjectInOutGroup _Fader = null!;
    public Layout _Row = null!;
    public Button _ButtonIncSortOrder = null!, _ButtonDecSortOrder = null!, _ButtonIncScale = null!, _ButtonDecScale = null!;
    public SceneObject _ButtonFlipVertical = null!, _ButtonFlipHorizontal = null!, _OptionText = null!;

    /// <summary>The part of the screen in which the row stays, and its distance from the sticker.</summary>
    public Rect _Room;

    public float _Gap = 20;

    /// <summary>Tell of the wheel until it has sized and turned something, and of the keys during the typing.</summary>
    public ObjectInOutGroup _WheelHint = null!, _TypingHint = null!;

    /// <summary>
    /// The first is set by a change and cleared by RefreshLocks. The two gesture flags are never
    /// reset, so the wheel hint stays away once both have been used. The last tells whether the row
    /// has caught up with its sticker.
    /// </summary>
    bool m_bLocksStale, m_bPinched, m_bTwisted, m_bHasArrived;

    public PhotoBoothItem? SelectedObject { get; private set; }

    public void EvButtonClosePressed() => Select(null);
    public void EvButtonDeletePressed() => SelectedObject?.Delete();
    public void EvButtonIncScale() => SelectedObject?.IncScale();
    public void EvButtonDecScale() => SelectedObject?.DecScale();
    public void EvButtonIncSortingOrder() => SelectedObject?.Reorder(1);
    public void EvButtonDecSortingOrder() => SelectedObject?.Reorder(-1);
    public void EvButtonFlipVertical() => SelectedObject?.FlipVertical();
    public void EvButtonFlipHorizontal() => SelectedObject?.FlipHorizontal();
    public void EvButtonTextPressed() => (SelectedObject as PhotoBoothItem_Text)?.OpenKeyboard();

    protected override void OnCreated()
    {
        PhotoBoothItem.EventSelected.Listen(this, Select);
        PhotoBoothManager.EventBackgroundPressed.Listen(this, EvButtonClosePressed);
        PhotoBoothManager.EventItemDeleted.Listen(this, (_, _) => Select(null));
        // The outline would otherwise be in the photo; the listener below brings it back.
        PhotoBoothCamera.EventScreenshotStart.Listen(this, () => SelectedObject?.OutlineVisible = false);
        PhotoBoothCamera.EventScreenshotEnd.Listen(this, (_, _) => SelectedObject?.OutlineVisible = true);
        // These subscriptions name no owner, unlike the Listen calls, so OnDestroyed has to remove
        // them or the gestures would go on calling a destroyed row.
        Gestures.Pinched += EvPinched;
        Gestures.Twisted += EvTwisted;
    }

    protected override void OnDestroyed()
    {
        Gestures.Pinched -= EvPinched;
        Gestures.Twisted -= EvTwisted;
    }

    protected override void LateTick()
    {
        bool typing = InputField.Focused is not null;
        _WheelHint.StartTransition(SelectedObject is not null && !typing && !(m_bPinched && m_bTwisted));
        _TypingHint.StartTransition(SelectedObject is not null && typing);
        if (SelectedObject is not { } item) return;
        // Several changes in one frame cost a single refresh this way, since looking for
        // neighbours walks the sticker list.
        if (m_bLocksStale) RefreshLocks(item);

        // Under the pointer it holds still, or a growing sticker would push "larger" away between two clicks. But on its way it
        // passes below a pointer that rests on the sticker.
        bool pointedAt = m_bHasArrived && _Row.Transform.Rect.Contains(_Row.Transform.ToLocal(Input.Pointer.Position));
        // Typing, or a pointer held down outside the UI as when dragging a sticker, lets the row
        // follow even from under the pointer.
        if (pointedAt && !typing && !(Input.Pointer.IsDown && !Input.Pointer.IsOverUI)) return;
        var goal = SettingsPosition(item);
        // Each frame covers a share of the remaining way: at 60 frames a second 20 / 60, or a
        // third. Unscaled time keeps the row moving when game time is slowed or stopped.
        Transform.Position = Maths.Lerp(Transform.Position, goal, FollowRate * Time.UnscaledDelta);
        m_bHasArrived = Vector2.Distance(Transform.Position, goal) < _Gap;
    }

    void Select(PhotoBoothItem? item)
    {
        // Selecting the same sticker again must not replay the fade or break off the typing.
        if (item == SelectedObject) return;
        SelectedObject?.OutlineVisible = false;
        SelectedObject?.EventChanged.RemoveEvent(EvItemChanged);
        InputField.Focused?.EndTyping();
        // The property is assigned before either branch runs, so listeners of EventItemSelected
        // already find the new sticker in it.
        if ((SelectedObject = item) is null) _Fader.StartTransitionOut();
        else Open(item!);
    }

    void Open(PhotoBoothItem item)
    {
        item.OutlineVisible = true;
        item.EventChanged.Listen(this, EvItemChanged);
        _ButtonFlipVertical.SetActive(item.Flips.Vertical);
        _ButtonFlipHorizontal.SetActive(item.Flips.Horizontal);
        _OptionText.SetActive(item is PhotoBoothItem_Text { HasText: true });
        RefreshLocks(item);
        // The buttons switched above change the row's size, which SettingsPosition reads, so the
        // layout cannot wait for its usual turn.
        _Row.ArrangeNow();
        Transform.Position = SettingsPosition(item);
        _Fader.Replay();
        EventItemSelected.FastInvoke(this);
    }

    /// <summary>Above the sticker, or below it if there is no room.</summary>
    Vector2 SettingsPosition(PhotoBoothItem item)
    {
        var (sticker, half) = (item.WorldBounds.Transformed(Camera.Main!.Matrix).Grown(_Gap), _Row.Transform.Size / 2);
        // Shrinking the room by half the row lets the clamp work on the row's centre and still
        // keep its edges inside.
        var room = Rect.Between(_Room.Min + half, _Room.Max - half);
        float above = sticker.Top + half.Y, below = sticker.Bottom - half.Y;
        // With limits of 500 and -500, above at 510 and below at 70 choose below. A sticker so
        // large that above is 550 and below is -550 fits neither way, so above is taken and
        // clamped to 500.
        return room.Clamp(new(sticker.Center.X, above <= room.Top || below < room.Bottom ? above : below));
    }

    void RefreshLocks(PhotoBoothItem item)
    {
        m_bLocksStale = false;
        // Only an overlapping sticker counts as a neighbour, so a button locks when a move in its
        // direction would change nothing visible.
        _ButtonIncSortOrder.Interactable = item.Manager.NeighbourOf(item, 1) is not null;
        _ButtonDecSortOrder.Interactable = item.Manager.NeighbourOf(item, -1) is not null;
        (_ButtonIncScale.Interactable, _ButtonDecScale.Interactable) = (!item.IsMaxScale, !item.IsMinScale);
    }

    void EvItemChanged() => m_bLocksStale = true;

    void EvPinched(float spread)
    {
        SelectedObject?.Pinch(spread);
        // A gesture made with nothing selected does not count as learnt.
        m_bPinched |= SelectedObject is not null;
    }

    void EvTwisted(float degrees)
    {
        SelectedObject?.RotateObject(degrees);
        m_bTwisted |= SelectedObject is not null;
    }
}
