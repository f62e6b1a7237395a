using System.Text;

namespace Kroxy.Engine;

/// <summary>The keys the game knows. Escape is a phone's back key.</summary>
public enum Key
{
    Escape, Enter, Backspace, Delete, Tab, Left, Right, Up, Down, Home, End, PageUp, PageDown, SelectAll, Copy, Paste, F1, F2,
}

/// <summary>What the player does. A host reports it at any time; the game hears of it at the start of a step.</summary>
public static class Input
{
    /// <summary>Things also come and go under a pointer that rests.</summary>
    const int StepsBetweenLooks = 12;

    enum EKind { Move, Press, Release, Wheel, Twist, Key, Text }

    readonly record struct Report(
        EKind Kind, Vector2 Point = default, float Notches = 0, Key Key = default, string Text = "", long? FrameSeen = null);

    static readonly Queue<Report> m_vReports = [];
    static readonly List<Key> m_vKeys = [];
    static bool m_bDispatching;

    public static Pointer Pointer { get; } = new();

    static PointerRouter Router { get; } = new(Pointer);

    /// <summary>The pixels a press must move to become a drag.</summary>
    public static float DragThreshold { get; set; } = 14;

    /// <summary>The switch for pointer and gestures. Turning it off releases a held press; keys still arrive.</summary>
    public static bool Enabled
    {
        get;
        set
        {
            field = value;
            if (!value && !m_bDispatching) LetGo();
        }
    } = true;

    /// <summary>While this is set, the pointer reaches only what lies inside it, and makes no gestures.</summary>
    public static SceneObject? Within
    {
        get;
        set
        {
            field = value;
            if (!m_bDispatching && IsPressShutOut) LetGo();
        }
    }

    static bool IsPressShutOut => Within is not null && Pointer.Pressed?.IsInside(Within) != true;

    /// <summary>Whether the player has done anything at all in this step, if only moved the pointer.</summary>
    public static bool IsInUse { get; private set; }

    /// <summary>The characters typed in this step.</summary>
    public static string Typed { get; private set; } = "";

    /// <summary>
    /// The step whose picture was on the screen when this step's press or key went down. It is the one before, unless a newer
    /// picture was being drawn at that moment.
    /// </summary>
    public static long FrameSeen { get; private set; }

    /// <summary>Whether the key went down in this step and nobody has taken it.</summary>
    public static bool WasStruck(Key key) => m_vKeys.Contains(key);

    /// <summary>Takes a key that went down in this step; whoever asks later finds it gone.</summary>
    public static bool Take(Key key) => m_vKeys.Remove(key);

    /// <summary>Takes a key for a thing, if a click could reach the thing too.</summary>
    public static bool Take(Key key, SceneObject thing) =>
        WasStruck(key) && Enabled && Stage.Pick(Screen.PointOf(thing))?.IsInside(thing) == true && Take(key);

    /// <summary>Ends a held press without a click or a swipe.</summary>
    public static void LetGo() => Lift(cancelled: true);

    public static void Move(Vector2 screenPoint) => m_vReports.Enqueue(new(EKind.Move, screenPoint));
    public static void Press(Vector2 screenPoint, long? frameSeen = null) =>
        m_vReports.Enqueue(new(EKind.Press, screenPoint, FrameSeen: frameSeen));
    public static void Release(Vector2 screenPoint) => m_vReports.Enqueue(new(EKind.Release, screenPoint));
    public static void Wheel(float notches, bool twist = false) =>
        m_vReports.Enqueue(new(twist ? EKind.Twist : EKind.Wheel, Notches: notches));
    public static void Strike(Key key, long? frameSeen = null) =>
        m_vReports.Enqueue(new(EKind.Key, Key: key, FrameSeen: frameSeen));
    public static void Type(string text) => m_vReports.Enqueue(new(EKind.Text, Text: text));

    /// <summary>By its number. Keyboards of other computers may send an emoji as two halves, which are no letters.</summary>
    public static void Type(int letter)
    {
        if (Rune.IsValid(letter)) Type(char.ConvertFromUtf32(letter));
    }

    internal static void BeginStep()
    {
        m_vKeys.Clear();
        IsInUse = m_vReports.Count > 0 || Pointer.IsDown;
        (Typed, FrameSeen) = ("", Time.Frame - 1);
        Pointer.Previous = Pointer.Position;
        m_bDispatching = true;

        var button = ReadUpToButton();
        bool looksAgain = Time.Frame % StepsBetweenLooks == 0 && Pointer.Position != default;
        if (!Enabled) Router.PassOver(null);
        else if (button is not null || Pointer.Delta != Vector2.Zero || looksAgain) Router.PassOver(Stage.Pick(Pointer.Position));
        if (Pointer.IsDown) Hold();
        if (button == EKind.Release) Lift(cancelled: !Enabled);
        if (button == EKind.Press && Enabled) Touch();

        m_bDispatching = false;
        if (!Enabled || IsPressShutOut) LetGo();
    }

    /// <summary>A step takes one press or one release, so that even the fastest tap is down for a step.</summary>
    static EKind? ReadUpToButton()
    {
        while (m_vReports.TryDequeue(out var report))
        {
            if (report.Kind <= EKind.Release) Pointer.Position = report.Point;
            FrameSeen = report.FrameSeen ?? FrameSeen;
            switch (report.Kind)
            {
                case EKind.Press or EKind.Release: return report.Kind;
                case EKind.Key: m_vKeys.Add(report.Key); break;
                case EKind.Text: Typed += report.Text; break;
                case EKind.Wheel or EKind.Twist when Enabled && !Router.Wheel(report.Notches) && Within is null:
                    Gestures.Wheel(report.Notches, report.Kind == EKind.Twist);
                    break;
            }
        }
        return null;
    }

    static void Touch()
    {
        LetGo();
        Pointer.PressPosition = Pointer.Previous = Pointer.Position;
        (Pointer.IsDown, Pointer.Age) = (true, 0);
        Pointer.HasMoved = Pointer.WasCancelled = Pointer.IsAnswered = false;
        Router.Down();
        if (Pointer.IsDown && Within is null) Gestures.Down(Pointer);
    }

    static void Hold()
    {
        Pointer.Age += Time.UnscaledDelta;
        Router.Held();
        if (Pointer.IsDown) Gestures.Held(Pointer);
    }

    static void Lift(bool cancelled)
    {
        if (!Pointer.IsDown) return;
        (Pointer.IsDown, Pointer.WasCancelled) = (false, cancelled);
        Router.Up();
        Gestures.Up(Pointer);
    }
}
