namespace Kroxy.Park;

/// <summary>Decides when finger, swipes, wheel and arrow keys reach the park's camera, and hands them on.</summary>
sealed class CameraControls(KroxyCameraPark camera, KroxyParkManager park)
{
    /// <summary>A touchpad's stroke comes as a shower of notches; it should not fling the view down the whole street.</summary>
    const float WheelRest = 0.22f;

    readonly CameraDrag m_pDrag = new(camera, park);
    readonly CameraSwipes m_pSwipes = new(camera, park);
    CameraKeys? m_pKeys;
    double m_fWheelReadyAt;

    /// <summary>Whether the player may move the view now. Behind the title screen input is on, but not for the park.</summary>
    public bool IsFree =>
        camera is { Interactable: true, MovementActive: true, IsHandFull: false }
        && KroxyGameInput.IsActive && KroxyParkFader.Underway is null;

    public void RegisterInputEvents()
    {
        Gestures.FingerDown += EvFingerDown;
        Gestures.FingerHeld += m_pDrag.Follow;
        Gestures.FingerUp += EvFingerUp;
        Gestures.Pinched += EvWheel;
        SwipeInputManager.EventSwipeLeft += EvSwipeLeft;
        SwipeInputManager.EventSwipeRight += EvSwipeRight;
    }

    public void UnregisterInputEvents()
    {
        Gestures.FingerDown -= EvFingerDown;
        Gestures.FingerHeld -= m_pDrag.Follow;
        Gestures.FingerUp -= EvFingerUp;
        Gestures.Pinched -= EvWheel;
        SwipeInputManager.EventSwipeLeft -= EvSwipeLeft;
        SwipeInputManager.EventSwipeRight -= EvSwipeRight;
    }

    public void EndDrag() => m_pDrag.Release();

    public void ReadKeys()
    {
        if (!Input.Pointer.IsDown) (m_pKeys ??= new(camera, park, m_pSwipes)).Read();
    }

    void EvWheel(float spread)
    {
        if (!IsFree || Input.Pointer.IsDown || Time.Unscaled < m_fWheelReadyAt) return;
        m_fWheelReadyAt = Time.Unscaled + WheelRest;
        m_pSwipes.Step(spread < 1 ? 1 : -1, camera._SwipeMaxTime);
    }

    void EvFingerDown(Pointer finger)
    {
        if (IsFree && !finger.IsOverUI) m_pDrag.Grab();
    }

    void EvFingerUp(Pointer finger) => EndDrag();
    void EvSwipeLeft(Pointer finger) => Swipe(finger, 1);
    void EvSwipeRight(Pointer finger) => Swipe(finger, -1);

    void Swipe(Pointer finger, int side)
    {
        if (IsFree && m_pDrag.IsHeld) m_pSwipes.Swipe(finger, side * (1 + m_pDrag.CellsPassed(side)));
    }
}
