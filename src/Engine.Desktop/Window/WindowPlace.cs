using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>Remembers the window's size and place from one run to the next, and whether it filled the monitor.</summary>
sealed class WindowPlace
{
    const string Key = "WindowPlace";

    /// <summary>How much of the window's upper edge must lie on a monitor, or the player could not take hold of it.</summary>
    const float Grip = 80;

    enum EState { Plain, Maximised, FullScreen }

    Rect m_pPlain;
    EState m_eState;

    /// <summary>False if nothing is remembered, or if the monitor that it was on is gone.</summary>
    public bool Restore()
    {
        int[] stored = [.. Preferences.GetString(Key).Split(' ').Select(word => int.TryParse(word, out int number) ? number : 0)];
        if (stored is not [var x, var y, > 0 and var width, > 0 and var height, var state]) return false;
        if (!Enumerable.Range(0, Raylib.GetMonitorCount()).Any(monitor => Holds(monitor, new(x, y, width, height)))) return false;
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition(x, y);
        (m_pPlain, m_eState) = (new(x, y, width, height), (EState)state);
        return true;
    }

    /// <summary>Only a window that shows can be made to fill its monitor.</summary>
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

    static bool Holds(int monitor, Rect window)
    {
        var size = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var room = new Rect(Raylib.GetMonitorPosition(monitor), size);
        var edge = room.Intersection(window with { Size = new(window.Width, Grip) });
        return edge is { Width: >= Grip, Height: >= Grip } && window.Height <= room.Height;
    }
}
