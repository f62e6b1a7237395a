namespace Kroxy.Engine;

public enum SwipeDirection { Left, Right, Up, Down }

/// <summary>The raw finger, whatever lies under it. Raised after the objects under it have been told.</summary>
public static class Gestures
{
    public static event Action<Pointer>? FingerDown;

    /// <summary>Every step while the finger is down.</summary>
    public static event Action<Pointer>? FingerHeld;

    /// <summary>A quick stroke; raised right before the same finger's <see cref="FingerUp"/>.</summary>
    public static event Action<Pointer, SwipeDirection>? Swiped;

    public static event Action<Pointer>? FingerUp;

    /// <summary>The wheel, as the factor by which two fingers would have spread.</summary>
    public static event Action<float>? Pinched;

    /// <summary>The wheel with Shift, as degrees counter-clockwise.</summary>
    public static event Action<float>? Twisted;

    /// <summary>The pixels a stroke must cover to be a swipe.</summary>
    public static float SwipeThreshold { get; set; } = 50;

    /// <summary>The seconds a stroke may take to be a swipe.</summary>
    public static float SwipeTime { get; set; } = 0.5f;

    internal static void Down(Pointer finger) => Raise(FingerDown, finger);
    internal static void Held(Pointer finger) => Raise(FingerHeld, finger);

    internal static void Up(Pointer finger)
    {
        if (!finger.WasCancelled && finger.Age <= SwipeTime && finger.Travel.Length() >= SwipeThreshold)
            Log.Guard(() => Swiped?.Invoke(finger, DirectionOf(finger.Travel)));
        Raise(FingerUp, finger);
    }

    internal static void Wheel(float notches, bool twist)
    {
        if (twist) Raise(Twisted, 7.5f * notches);
        else Raise(Pinched, MathF.Pow(1.1f, notches));
    }

    static SwipeDirection DirectionOf(Vector2 way) => MathF.Abs(way.X) >= MathF.Abs(way.Y)
        ? way.X < 0 ? SwipeDirection.Left : SwipeDirection.Right
        : way.Y < 0 ? SwipeDirection.Down : SwipeDirection.Up;

    static void Raise<T>(Action<T>? gesture, T value) => Log.Guard(gesture, value, nameof(Gestures));
}
