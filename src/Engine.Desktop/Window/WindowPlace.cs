using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>Remembers the window's size and place from one run to the next, and whether it filled the monitor.</summary>
sealed class WindowPlace
{
    const string Key = "Window";

    /// <summary>What title bar and task bar leave of the monitor's height.</summary>
    const float DesktopShare = 0.91f;

    /// <summary>How much of the window's upper edge must lie on a monitor, or the player could not take hold of it.</summary>
    const float Grip = 80;

    public static readonly Vector2 SmallestWindow = Vector2.Truncate(Screen.Size / 4);

    enum EState { Plain, Maximised, FullScreen }

    /// <summary>
    /// Where the window goes from the full screen in which the game has begun. Raylib may not know: it hears of a window's place
    /// from the desktop, and that can take longer than the start.
    /// </summary>
    static Rect? m_pWayOut;

    Rect m_pPlain;
    EState m_eState;

    /// <summary>Puts the window where it last was; at first in the middle, broad and as tall as the desktop allows.</summary>
    public WindowPlace()
    {
        int[] stored = [.. Preferences.GetString(Key).Split(' ').Select(word => int.TryParse(word, out int number) ? number : 0)];
        if (stored is [var x, var y, > 0 and var width, > 0 and var height, var state])
            (m_pPlain, m_eState) = (OnMonitor(new(x, y, width, height)), (EState)state);
        else m_pPlain = InMiddle(DesktopHost.BroadWindow(FirstHeight()));
        Apply(m_pPlain);
    }

    static Rect CurrentMonitor => Monitor(Raylib.GetCurrentMonitor());

    /// <summary>Has a window of this size in the middle, without remembering it.</summary>
    public static void TakeForOnce(Vector2 size) => Apply(InMiddle(size));

    public static void ToggleFullScreen()
    {
        Raylib.ToggleBorderlessWindowed();
        if (m_pWayOut is { } window) Apply(window);
        m_pWayOut = null;
    }

    public void RestoreState()
    {
        if (m_eState == EState.Maximised) Raylib.MaximizeWindow();
        if (m_eState == EState.FullScreen)
        {
            Raylib.ToggleBorderlessWindowed();
            m_pWayOut = m_pPlain;
        }
    }

    /// <summary>Notes what the player has changed, at once: the game may never be closed in order.</summary>
    public void Watch()
    {
        if (Raylib.IsWindowMinimized()) return;
        var before = (m_pPlain, m_eState);
        m_eState = Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) ? EState.FullScreen
            : Raylib.IsWindowMaximized() ? EState.Maximised
            : EState.Plain;
        if (m_eState == EState.Plain)
            m_pPlain = new(Raylib.GetWindowPosition(), new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));
        if (before != (m_pPlain, m_eState)) Preferences.SetString(Key,
            $"{m_pPlain.Left:0} {m_pPlain.Bottom:0} {m_pPlain.Width:0} {m_pPlain.Height:0} {(int)m_eState}");
    }

    static Rect Monitor(int number) =>
        new(Raylib.GetMonitorPosition(number), new(Raylib.GetMonitorWidth(number), Raylib.GetMonitorHeight(number)));

    static float FirstHeight()
    {
        float room = CurrentMonitor.Height * DesktopShare;
        return room is > 0.95f * Screen.Height and < 1.05f * Screen.Height ? Screen.Height : room;   // the crispest size
    }

    /// <summary>No wider than the monitor.</summary>
    static Rect InMiddle(Vector2 size) =>
        Rect.Around(CurrentMonitor.Center, size with { X = MathF.Min(size.X, CurrentMonitor.Width) });

    /// <summary>A window whose monitor is gone or has shrunk keeps its shape on another.</summary>
    static Rect OnMonitor(Rect window)
    {
        if (Enumerable.Range(0, Raylib.GetMonitorCount()).Any(monitor => Holds(Monitor(monitor), window))) return window;
        var room = CurrentMonitor.Size * DesktopShare / window.Size;
        return InMiddle(Vector2.Round(window.Size * MathF.Min(1, MathF.Min(room.X, room.Y))));
    }

    static bool Holds(Rect monitor, Rect window)
    {
        var edge = monitor.Intersection(window with { Size = new(window.Width, Grip) });
        return edge is { Width: >= Grip, Height: >= Grip } && window.Width <= monitor.Width && window.Height <= monitor.Height;
    }

    static void Apply(Rect window)
    {
        var size = Vector2.Max(window.Size, SmallestWindow);
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)window.Left, (int)window.Bottom);
    }
}
