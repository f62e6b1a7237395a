using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>Draws the game: into the window, on its desk, or into a picture file.</summary>
sealed class WindowView : IDisposable
{
    /// <summary>
    /// Double scale begins and ends at different heights, so that neither dragging the window's edge nor a journey to a screen
    /// that leaves room for its frame repaints to and fro.
    /// </summary>
    const float DoubleAbove = 1.12f * Screen.Height, SingleBelow = 1.04f * Screen.Height;

    readonly Atlas m_pAtlas = new(new PageTextures());
    readonly QuadBatch m_pBatch;
    bool m_bOwnPointer;

    public WindowView()
    {
        m_pBatch = new(m_pAtlas);
        Pictures.Atlas = m_pAtlas;
    }

    public int DrawCalls => m_pBatch.DrawCalls;
    public int PagesPerCall { set => m_pBatch.PagesPerCall = value; }
    public bool IsComplete => m_pAtlas.IsComplete;

    public void SkipFrame() => m_pAtlas.TakeInPainted();

    public void DrawWindow()
    {
        float height = Desk.PlaceOfScreen(Screen.WindowSize).Height;
        m_pAtlas.Scale = height > (m_pAtlas.Scale == 1 ? DoubleAbove : SingleBelow) ? 2 : 1;
        DrawGame(Screen.WindowSize);
        DrawPointer();
    }

    /// <summary>Draws all that the window shows until nothing is missing, as large as the game lays it out.</summary>
    public void SaveShot(string file)
    {
        var size = Vector2.Round(Screen.Window.Size);
        var target = Raylib.LoadRenderTexture((int)size.X, (int)size.Y);
        Rlgl.EnableFramebuffer(target.Id);
        for (DrawGame(size); !IsComplete; DrawGame(size)) Thread.Sleep(250);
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

    void DrawGame(Vector2 size)
    {
        m_pAtlas.BeginFrame();
        m_pBatch.BeginPicture();
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        Stage.Draw(m_pBatch);
        m_pBatch.Flush();
    }

    /// <summary>Raylib takes no picture for the pointer, so the system's gives way to one that is drawn.</summary>
    void DrawPointer()
    {
        bool own = Raylib.IsCursorOnScreen() && Desk.Main?.DrawPointer(m_pBatch, GameWindow.MouseInWindow) == true;
        m_pBatch.Flush();
        if (own && !m_bOwnPointer) Raylib.HideCursor();
        if (!own && m_bOwnPointer) Raylib.ShowCursor();
        m_bOwnPointer = own;
    }
}
