using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Kroxy.Engine.Desktop;

/// <summary>The window, and where in it the game's screen lies.</summary>
sealed unsafe class GameWindow : IDisposable
{
    const int IconSide = 128;

    /// <summary>
    /// Errors after which there will be no window: no OpenGL, none of its version, no fitting pixels, no desktop. Raylib goes on
    /// and crashes then, so they are the last chance to say why. Once the window is open they are harmless: a clipboard without any
    /// text has the same number as unfitting pixels.
    /// </summary>
    static readonly string[] FinalErrors = [.. new[] { 65542, 65543, 65545, 65550 }.Select(code => $"GLFW: Error: {code} ")];

    bool m_bOpen = true;

    public GameWindow(string title, Vector2? size)
    {
        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")))
            throw new NoWindowException("The game cannot open its window: there is no display (DISPLAY is not set).");
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&OnRaylibLog);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow
            | ConfigFlags.HiddenWindow | (OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0));
        Raylib.InitWindow(Screen.Width / 2, Screen.Height / 2, title);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize((int)WindowPlace.SmallestWindow.X, (int)WindowPlace.SmallestWindow.Y);
        if (size is { } wanted) WindowPlace.TakeForOnce(wanted);
        else Place = new();
        ShowEmpty();   // still hidden, so that its buffers have grown with it when it appears
        Place?.RestoreState();
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        ShowEmpty();
    }

    /// <summary>Where the window was and will be again; null if its size was asked for, as that is for once.</summary>
    public WindowPlace? Place { get; }

    public static Vector2 Size => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>The mouse among the window's pixels, from the lower left.</summary>
    public static Vector2 MouseInWindow => new Vector2(Raylib.GetMouseX(), Raylib.GetScreenHeight() - Raylib.GetMouseY())
        * Raylib.GetRenderHeight() / Math.Max(Raylib.GetScreenHeight(), 1);

    /// <summary>The mouse in the pixels of the game's screen.</summary>
    public static Vector2 Mouse => Screen.Window.At(MouseInWindow / Screen.WindowSize);

    /// <summary>The icon is painted like any other picture, and arrives a moment later.</summary>
    public void SetIcon(Sprite icon) => MainThread.Aside(() =>
    {
        using var painting = new PaintJob(icon, scale: 1).Run()[0];
        var small = Shrunk(painting);
        MainThread.Post(() =>
        {
            using (small)
                if (m_bOpen) Raylib.SetWindowIcon(new()
                {
                    Data = (void*)small.GetPixels(), Width = IconSide, Height = IconSide,
                    Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
                });
        });
    });

    public void Dispose()
    {
        m_bOpen = false;
        // Raylib lets go of the system's gamepad library, whose own thread would go on in code that is no longer there.
        if (OperatingSystem.IsWindows()) NativeLibrary.TryLoad("xinput1_4.dll", out _);
        Raylib.CloseWindow();
    }

    static void ShowEmpty()
    {
        Raylib.PollInputEvents();
        Raylib.ClearBackground(new(0x18, 0x28, 0x3e));
        Raylib.SwapScreenBuffer();
    }

    static SKBitmap Shrunk(Painting painting)
    {
        var small = new SKBitmap(IconSide, IconSide, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var large =
            SKImage.FromPixelCopy(new(painting.CellWidth, painting.CellHeight, SKColorType.Rgba8888), painting.Bytes);
        using var target = small.PeekPixels();
        large.ScalePixels(target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return small;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnRaylibLog(int level, sbyte* format, sbyte* arguments)
    {
        string text = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (text.StartsWith("SHADER", StringComparison.Ordinal)) Log.Error($"Raylib -> {text}");
        else Log.Info($"Raylib -> {text}");
        if (!Raylib.IsWindowReady() && FinalErrors.Any(text.StartsWith))
            DesktopHost.GiveUp(new("The game cannot open its window: it needs a desktop with OpenGL 3.3."));
    }
}
