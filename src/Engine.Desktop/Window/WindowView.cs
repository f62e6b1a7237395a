using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>Draws the game: into the window, on its desk, or into a picture file.</summary>
sealed class WindowView : IDisposable
{
    /// <summary>
    /// Double scale begins and ends at different heights, so that dragging the window's edge does not repaint to and fro.
    /// </summary>
    const float DoubleAbove = 1.12f * Screen.Height, SingleBelow = 1.06f * Screen.Height;

    static readonly Raylib_cs.Color Dusk = new(0x18, 0x28, 0x3e);

    readonly Atlas m_pAtlas = new(new PageTextures());
    readonly QuadBatch m_pBatch;
    readonly Desk? m_pDesk;
    bool m_bOwnPointer;

    public WindowView(Desk? desk)
    {
        (m_pBatch, m_pDesk) = (new(m_pAtlas), desk);
        Pictures.Atlas = m_pAtlas;
    }

    public int DrawCalls => m_pBatch.DrawCalls;
    public bool IsComplete => m_pAtlas.IsComplete;

    public void SkipFrame() => m_pAtlas.TakeInPainted();

    public void DrawWindow()
    {
        var (window, viewport) = (GameWindow.Size, GameWindow.Viewport);
        m_pAtlas.Scale = viewport.Height > (m_pAtlas.Scale == 1 ? DoubleAbove : SingleBelow) ? 2 : 1;
        BeginPicture();
        Screen.WindowSize = window;
        if (Screen.Shown != Screen.Window) DrawDesk(window);
        DrawGame(new(default, window), Screen.Window, viewport);
        DrawPointer(window);
    }

    /// <summary>Draws until nothing is missing, at the screen's own size whatever the window's, with all of the world that it shows.</summary>
    public void SaveShot(string file)
    {
        var target = Raylib.LoadRenderTexture((int)Screen.Shown.Width, Screen.Height);
        Rlgl.EnableFramebuffer(target.Id);
        for (DrawShot(); !IsComplete; DrawShot()) Thread.Sleep(250);
        var image = Raylib.LoadImageFromTexture(target.Texture);
        Rlgl.DisableFramebuffer();
        Raylib.UnloadRenderTexture(target);

        Raylib.ImageFlipVertical(ref image);
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        bool saved = Raylib.ExportImage(image, file);
        Raylib.UnloadImage(image);
        if (!saved) throw new IOException($"The picture cannot be saved as {file}.");
    }

    public void Dispose()
    {
        Pictures.Atlas = null;
        m_pAtlas.Dispose();
        m_pBatch.Dispose();
    }

    void Aim(Rect area, Rect? shown = null)
    {
        m_pBatch.Show(shown ?? Screen.Rect);
        Rlgl.Viewport((int)area.Left, (int)area.Bottom, (int)area.Width, (int)area.Height);
    }

    void BeginPicture()
    {
        m_pAtlas.BeginFrame();
        m_pBatch.BeginPicture();
    }

    void DrawShot()
    {
        BeginPicture();
        var all = new Rect(default, Screen.Shown.Size);
        DrawGame(all, Screen.Shown, all);
    }

    void DrawDesk(Vector2 window)
    {
        Raylib.ClearBackground(Dusk);
        Aim(new(default, window));
        m_pDesk?.Draw(m_pBatch, window);
        m_pBatch.Flush();
    }

    void DrawGame(Rect area, Rect shown, Rect screen)
    {
        Aim(area, shown);
        m_pBatch.Frame(Screen.Shown == Screen.Window ? area : screen);
        Stage.Draw(m_pBatch);
        m_pBatch.Flush();
        m_pBatch.Frame(null);
    }

    /// <summary>Raylib takes no picture for the pointer, so the system's gives way to one that is drawn.</summary>
    void DrawPointer(Vector2 window)
    {
        Aim(new(default, window));
        bool own = Raylib.IsCursorOnScreen() && m_pDesk?.DrawPointer(m_pBatch, window, GameWindow.MouseInWindow) == true;
        m_pBatch.Flush();
        if (own && !m_bOwnPointer) Raylib.HideCursor();
        if (!own && m_bOwnPointer) Raylib.ShowCursor();
        m_bOwnPointer = own;
    }
}
