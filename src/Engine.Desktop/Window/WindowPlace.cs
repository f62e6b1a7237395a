using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>Remembers the window's size and place from one run to the next, and whether it filled the monitor.</summary>
sealed class WindowPlace
{
    const string Key = "Window";

    /// <summary>How much of the window's upper edge must lie on a monitor, or the player could not take hold of it.</summary>
    const float Grip = 80;

    enum EState { Plain, Maximised, FullScreen }

    Rect m_pPlain;
    EState m_eState;

    /// <summary>False if nothing is remembered.</summary>
    public bool Restore()
    {
        int[] stored = [.. Preferences.GetString(Key).Split(' ').Select(word => int.TryParse(word, out int number) ? number : 0)];
        if (stored is not [var x, var y, > 0 and var width, > 0 and var height, var state]) return false;
        (m_pPlain, m_eState) = (new(x, y, width, height), (EState)state);
        if (!Enumerable.Range(0, Raylib.GetMonitorCount()).Any(monitor => Holds(Monitor(monitor), m_pPlain)))
            m_pPlain = Moved(m_pPlain.Size, Monitor(Raylib.GetCurrentMonitor()));
        Apply(m_pPlain);
        return true;
    }

    public void RestoreState()
    {
        if (m_eState == EState.Maximised) Raylib.MaximizeWindow();
        if (m_eState == EState.FullScreen) Raylib.ToggleBorderlessWindowed();
    }

    public void Watch()
    {
        if (Raylib.IsWindowMinimized()) return;
        m_eState = Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) ? EState.FullScreen
            : Raylib.IsWindowMaximized() ? EState.Maximised
            : EState.Plain;
        if (m_eState == EState.Plain)
            m_pPlain = new(Raylib.GetWindowPosition(), new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));
    }

    public void Store() => Preferences.SetString(Key,
        $"{m_pPlain.Min.X:0} {m_pPlain.Min.Y:0} {m_pPlain.Width:0} {m_pPlain.Height:0} {(int)m_eState}");

    public static Rect Monitor(int number) =>
        new(Raylib.GetMonitorPosition(number), new(Raylib.GetMonitorWidth(number), Raylib.GetMonitorHeight(number)));

    public static void Apply(Rect window)
    {
        Raylib.SetWindowSize((int)window.Width, (int)window.Height);
        Raylib.SetWindowPosition((int)window.Left, (int)window.Bottom);
    }

    static bool Holds(Rect monitor, Rect window)
    {
        var edge = monitor.Intersection(window with { Size = new(window.Width, Grip) });
        return edge is { Width: >= Grip, Height: >= Grip } && window.Width <= monitor.Width && window.Height <= monitor.Height;
    }

    /// <summary>A window whose monitor is gone or has shrunk keeps its shape on another.</summary>
    static Rect Moved(Vector2 size, Rect monitor)
    {
        var room = monitor.Size * GameWindow.DesktopShare / size;
        return Rect.Around(monitor.Center, Vector2.Round(size * MathF.Min(1, MathF.Min(room.X, room.Y))));
    }
}
