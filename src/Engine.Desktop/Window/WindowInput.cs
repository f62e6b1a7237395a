using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>Collects the window's events and reports mouse and keyboard to <see cref="Input"/>.</summary>
sealed class WindowInput
{
    static readonly (KeyboardKey Pressed, Key Means)[] Keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.Tab, Key.Tab), (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
        (KeyboardKey.PageUp, Key.PageUp), (KeyboardKey.PageDown, Key.PageDown),
        (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down),
        (KeyboardKey.F1, Key.F1), (KeyboardKey.F2, Key.F2),
    ];

    /// <summary>Raylib's numbers for events that a program can play back.</summary>
    const uint ButtonUp = 5, TouchUp = 14, TouchDown = 15;

    readonly List<KeyboardKey> m_vStruck = [];
    Vector2 m_vMouse;
    bool m_bDown, m_bLeftHeld;

    bool Alt => Held(KeyboardKey.LeftAlt);
    bool Shift => Held(KeyboardKey.LeftShift) || Held(KeyboardKey.RightShift);

    /// <summary>Not with the right Alt, which some systems report as Control and Alt while it types a letter.</summary>
    bool Control => OperatingSystem.IsMacOS()
        ? Held(KeyboardKey.LeftSuper) || Held(KeyboardKey.RightSuper)
        : (Held(KeyboardKey.LeftControl) || Held(KeyboardKey.RightControl)) && !Held(KeyboardKey.RightAlt);

    /// <summary>Takes the step whose picture has been on the screen since the last poll.</summary>
    public void Poll(long frameSeen)
    {
        bool released = PollWatchingButton();
        if (OperatingSystem.IsLinux()) LetGoAtEdge(ref released);
        m_vStruck.Clear();
        for (int key; (key = Raylib.GetKeyPressed()) != 0;) m_vStruck.Add((KeyboardKey)key);
        ReadMouse(released, frameSeen);
        for (int letter; (letter = Raylib.GetCharPressed()) != 0;) Input.Type(letter);
        foreach (var key in m_vStruck) Strike(key, frameSeen);
        foreach (var (pressed, means) in Keys)
            if (means is >= Key.Backspace and <= Key.PageDown && Raylib.IsKeyPressedRepeat(pressed)) Input.Strike(means);
    }

    /// <summary>
    /// Raylib only tells where the button is after a poll, so a touchpad's tap between two polls would leave no trace.
    /// But a release also lifts its "touch": we put one down beforehand and see whether it is still there.
    /// </summary>
    static bool PollWatchingButton()
    {
        Raylib.PlayAutomationEvent(new() { Type = TouchDown });
        Raylib.PollInputEvents();
        bool released = !Raylib.IsMouseButtonDown(MouseButton.Left);
        Raylib.PlayAutomationEvent(new() { Type = TouchUp });
        return released;
    }

    /// <summary>
    /// X11 no longer tells of a release outside of the window once the pointer's shape has changed under the button. So a
    /// press ends where it leaves the window, and if it comes back, its real end is no click.
    /// </summary>
    void LetGoAtEdge(ref bool released)
    {
        if (m_bDown && !Raylib.IsCursorOnScreen())
        {
            Raylib.PlayAutomationEvent(new() { Type = ButtonUp });
            m_bLeftHeld = true;
        }
        else if (Raylib.IsMouseButtonDown(MouseButton.Left)) m_bLeftHeld = false;
        else if (released && m_bLeftHeld) released = m_bLeftHeld = false;
    }

    void ReadMouse(bool released, long frameSeen)
    {
        var mouse = GameWindow.Mouse;
        bool down = Raylib.IsMouseButtonDown(MouseButton.Left);
        if (mouse != m_vMouse) Input.Move(mouse);
        if ((down || released) && !m_bDown && Screen.Shown.Contains(mouse)) Input.Press(mouse, frameSeen);
        if (!down && (released || m_bDown)) Input.Release(mouse);
        (m_vMouse, m_bDown) = (mouse, down);
        if (Raylib.GetMouseWheelMove() is not 0 and var notches) Input.Wheel(notches, twist: Shift);
    }

    void Strike(KeyboardKey key, long frameSeen)
    {
        if (key == KeyboardKey.F11 || key == KeyboardKey.Enter && (Alt || Held(KeyboardKey.RightAlt)))
            WindowPlace.ToggleFullScreen();
        else if (Control && key == KeyboardKey.A) Input.Strike(Key.SelectAll);
        else if (Control && key == KeyboardKey.C) Input.Strike(Key.Copy);
        else if (Control && key == KeyboardKey.V) Input.Strike(Key.Paste);
        else
            foreach (var (pressed, means) in Keys)
                if (pressed == key) Input.Strike(means, frameSeen);
    }

    /// <summary>Down at any time since the last poll: a quick hand has let go of Alt again before we see its Enter.</summary>
    bool Held(KeyboardKey key) => Raylib.IsKeyDown(key) || Raylib.IsKeyReleased(key) || m_vStruck.Contains(key);
}
