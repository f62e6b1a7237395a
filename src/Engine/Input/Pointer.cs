namespace Kroxy.Engine;

/// <summary>The finger: the left mouse button. Positions are screen pixels.</summary>
public sealed class Pointer : IShared
{
    internal Pointer() { }

    public Vector2 Position { get; internal set; }

    /// <summary>Where it was a step ago.</summary>
    public Vector2 Previous { get; internal set; }

    public Vector2 PressPosition { get; internal set; }
    public bool IsDown { get; internal set; }

    /// <summary>The press has moved far enough to be no tap any more.</summary>
    public bool HasMoved { get; internal set; }

    /// <summary>The press was taken away (input went off, the game paused) rather than let go.</summary>
    public bool WasCancelled { get; internal set; }

    /// <summary>The press has been answered while it was held. So it goes on, but ends without a click.</summary>
    public bool IsAnswered { get; set; }

    /// <summary>Seconds since the press began.</summary>
    public float Age { get; internal set; }

    /// <summary>The frontmost object that was under the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The press began on a piece of interface.</summary>
    public bool IsOverUI { get; internal set; }

    /// <summary>The way since the last step.</summary>
    public Vector2 Delta => Position - Previous;

    /// <summary>The way since the press began.</summary>
    public Vector2 Travel => Position - PressPosition;

    public Vector2 WorldPosition => Camera.Main?.ScreenToWorld(Position) ?? Position;
}

/// <summary>Gives its object an area that the pointer can hit. The nearest object at or above it that listens is told.</summary>
public interface IPointerTarget
{
    /// <summary>Whether a point in the object's own coordinates hits.</summary>
    bool Covers(Vector2 point);
}

public interface IPointerDown { void OnPointerDown(Pointer pointer); }

/// <summary>Comes to whoever took the press, wherever the pointer is by then, and also when the press is cancelled.</summary>
public interface IPointerUp { void OnPointerUp(Pointer pointer); }

/// <summary>Comes after the release, if that was over the same object and nothing was dragged.</summary>
public interface IPointerClick { void OnPointerClick(Pointer pointer); }

/// <summary>The pointer has come over the object or left it, pressed or not.</summary>
public interface IPointerHover { void OnPointerHover(bool inside); }

/// <summary>Takes a press that moves. If another object held the press, that one is released first.</summary>
public interface IPointerDrag
{
    void OnDragBegin(Pointer pointer) { }
    void OnDrag(Pointer pointer) { }
    void OnDragEnd(Pointer pointer) { }
}

/// <summary>Takes the wheel while the pointer is over it; positive notches are away from the player.</summary>
public interface IPointerWheel { void OnWheel(float notches); }

/// <summary>On interface that floats over the world: the wheel still pinches and twists through it.</summary>
public interface IPassesGestures;

/// <summary>The mouse pointer: a hand points at what can be clicked, and opens over what can be carried.</summary>
public enum PointerShape { Arrow, Hand, Open, Fist }

/// <summary>Beside whatever takes the press: the thing can be picked up.</summary>
public interface IPointerCarry { bool CanBeCarried { get; } }

/// <summary>Beside whatever takes the press: the thing names the pointer's shape itself, and is not lifted under it.</summary>
public interface IPointerShape { PointerShape Shape { get; } }
