namespace Kroxy.DigMap;

/// <summary>
/// Moves the map's camera up and down by finger, wheel and keys: it coasts, gives way a little at the ends and springs back.
/// Speeds are units a frame; rates are shares of what is left, a frame.
/// </summary>
public sealed class MapScrolling : Component
{
    const int RememberedMoves = 10;
    const float Near = 0.01f;

    public QelEvent EventGrabbed;

    public Camera _Camera = null!;

    /// <summary>How far past either end a drag can pull.</summary>
    public float _ExtraDragOffsetY = 4;

    public float _ExtraDragOffsetReturnSpeed = 5, _DecelerationRate = 1;

    /// <summary>The push of an arrow key or of a notch of the wheel.</summary>
    public float _Push = 0.15f;

    readonly Queue<float> m_vLastDeltaPosition = [];
    float m_fVelocity;
    bool m_bHeld, m_bMoving;

    public float MaxPosY { get; set; }
    public bool TakesInput { get; set; } = true;
    public float Y { get => Transform.Position.Y; set => Transform.Position = Transform.Position with { Y = value }; }

    /// <summary>Negative below the lower end.</summary>
    float Overshoot => Y - Math.Clamp(Y, 0, MaxPosY);

    public void SetPosition(float y) => Y = Math.Clamp(y, -_ExtraDragOffsetY, MaxPosY + _ExtraDragOffsetY);
    public void SetVelocity(float velocity) => (m_fVelocity, m_bMoving) = (velocity, velocity != 0);

    /// <summary>The map follows the finger, so the view goes the other way.</summary>
    public void UpdatePosition(float delta) =>
        SetPosition(Y - delta * (1 - Maths.Clamp01(MathF.Abs(Overshoot) / _ExtraDragOffsetY)));

    protected override void OnShown()
    {
        Gestures.FingerDown += OnFingerDown;
        Gestures.FingerHeld += OnFingerSet;
        Gestures.FingerUp += OnFingerUp;
        Gestures.Pinched += OnWheel;
    }

    protected override void OnHidden()
    {
        Gestures.FingerDown -= OnFingerDown;
        Gestures.FingerHeld -= OnFingerSet;
        Gestures.FingerUp -= OnFingerUp;
        Gestures.Pinched -= OnWheel;
    }

    protected override void Tick()
    {
        if (KroxyGameInput.IsActive && TakesInput && !DialogManager.IsAnyOpen)
        {
            if (Input.Take(Key.Up)) Push(2);
            if (Input.Take(Key.Down)) Push(-2);
        }
        if (!m_bMoving) return;
        m_fVelocity = Maths.Lerp(m_fVelocity, 0, _DecelerationRate);
        UpdatePosition(m_fVelocity);
        Y -= Maths.Lerp(0, Overshoot, _ExtraDragOffsetReturnSpeed);
        m_bMoving = MathF.Abs(m_fVelocity) >= Near || MathF.Abs(Overshoot) >= Near;
    }

    void Push(float upward)
    {
        if (!TakesInput || m_bHeld) return;
        EventGrabbed.FastInvoke();
        SetVelocity((m_bMoving ? m_fVelocity / 2 : 0) - upward * _Push);
    }

    void OnWheel(float pinch) => Push(MathF.Sign(pinch - 1));

    void OnFingerDown(Pointer finger)
    {
        if (!TakesInput || finger.IsOverUI) return;
        EventGrabbed.FastInvoke();
        (m_bHeld, m_bMoving) = (true, false);
        m_vLastDeltaPosition.Clear();
        m_vLastDeltaPosition.Enqueue(0);
    }

    void OnFingerSet(Pointer finger)
    {
        if (!m_bHeld) return;
        float delta = finger.Delta.Y / _Camera.PixelsPerUnit;
        if (m_vLastDeltaPosition.Count >= RememberedMoves) m_vLastDeltaPosition.Dequeue();
        m_vLastDeltaPosition.Enqueue(delta);
        UpdatePosition(delta);
    }

    void OnFingerUp(Pointer finger)
    {
        if (!m_bHeld) return;
        (m_bHeld, m_bMoving) = (false, KroxyParkFader.Underway is null);
        m_fVelocity = m_vLastDeltaPosition.Average();
    }
}
