using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>Draws the game: into the window, on paper, or into a picture file.</summary>
sealed class WindowView : IDisposable
{
    /// <summary>
    /// Double scale begins and ends at different heights, so that dragging the window's edge does not repaint to and fro.
    /// </summary>
    const float DoubleAbove = 1.12f * Screen.Height, SingleBelow = 1.06f * Screen.Height;

    static readonly Raylib_cs.Color Paper = new(0xff, 0xfd, 0xf2);

    readonly Atlas m_pAtlas = new(new PageTextures());
    readonly QuadBatch m_pBatch;

    public WindowView()
    {
        m_pBatch = new(m_pAtlas);
        Pictures.Atlas = m_pAtlas;
    }

    public int DrawCalls => m_pBatch.DrawCalls;
    public bool IsComplete => m_pAtlas.IsComplete;

    public void SkipFrame() => m_pAtlas.TakeInPainted();

    public void DrawWindow()
    {
        var viewport = GameWindow.Viewport;
        m_pAtlas.Scale = viewport.Height > (m_pAtlas.Scale == 1 ? DoubleAbove : SingleBelow) ? 2 : 1;
        Raylib.ClearBackground(Paper);
        Draw((int)viewport.Left, (int)viewport.Bottom, (int)viewport.Width, (int)viewport.Height);
    }

    /// <summary>Draws until nothing is missing, at the screen's own size whatever the window's.</summary>
    public void SaveShot(string file)
    {
        var target = Raylib.LoadRenderTexture(Screen.Width, Screen.Height);
        Rlgl.EnableFramebuffer(target.Id);
        for (Draw(0, 0, Screen.Width, Screen.Height); !IsComplete; Draw(0, 0, Screen.Width, Screen.Height)) Thread.Sleep(250);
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

    void Draw(int x, int y, int width, int height)
    {
        m_pAtlas.BeginFrame();
        Rlgl.Viewport(x, y, width, height);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(x, y, width, height);
        m_pBatch.DrawStage();
        Rlgl.DisableScissorTest();
    }
}
