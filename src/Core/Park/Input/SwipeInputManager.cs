/*
 * Passes each stroke that Gestures reports through EvSwiped to the method for its direction, which
 * raises the matching static event with the same pointer, so listeners need no reference to this
 * component.
 */
namespace Kroxy.Park;

/// <summary>Turns swipes into one event per direction, and keeps the length of a swipe in step with its setting.</summary>
public sealed class SwipeInputManager : Component
{
    public static QelEvent<Pointer> EventSwipeLeft, EventSwipeRight, EventSwipeUp, EventSwipeDown;

    /// <summary>The pixels a stroke must cover.</summary>
    public FloatVariable _TouchSwipeThreshold = null!;

    public void OnSwipeLeft(Pointer finger) => EventSwipeLeft.FastInvoke(finger);
    public void OnSwipeRight(Pointer finger) => EventSwipeRight.FastInvoke(finger);
    public void OnSwipeUp(Pointer finger) => EventSwipeUp.FastInvoke(finger);
    public void OnSwipeDown(Pointer finger) => EventSwipeDown.FastInvoke(finger);

    protected override void OnCreated()
    {
        // Applies the present setting by hand, so that the threshold is right before the first
        // change is reported.
        EvTouchSwipeThresholdChanged(_TouchSwipeThreshold.Value);
        _TouchSwipeThreshold.onValueChanged.Listen(this, EvTouchSwipeThresholdChanged);
    }

    /// <summary>
    /// Paired with OnHidden: a handler left behind would go on raising events while this is hidden,
    /// and one more would be added at the next showing, doubling each swipe.
    /// </summary>
    protected override void OnShown() => Gestures.Swiped += EvSwiped;
    protected override void OnHidden() => Gestures.Swiped -= EvSwiped;

    void EvTouchSwipeThresholdChanged(float pixels) => Gestures.SwipeThreshold = pixels;

    void EvSwiped(Pointer finger, SwipeDirection direction)
    {
        // Any other direction matches no case and raises nothing.
        switch (direction)
        {
            case SwipeDirection.Left: OnSwipeLeft(finger); break;
            case SwipeDirection.Right: OnSwipeRight(finger); break;
            case SwipeDirection.Up: OnSwipeUp(finger); break;
            case SwipeDirection.Down: OnSwipeDown(finger); break;
        }
    }
}
