using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>Runs the game in a window. Open it before loading scenes, so that their pictures are painted.</summary>
public sealed class DesktopHost : IDisposable
{
    const int IdleMilliseconds = 100, SparedPicturesPerSecond = 1;

    /// <summary>In seconds. Somewhat longer, and the computer slept: on Windows its seconds run on meanwhile.</summary>
    const double LongestStandstill = 60;

    static PosixSignalRegistration[]? m_vSignals;   // until the very end: Windows cannot take one back that is being answered

    readonly GameWindow m_pWindow;
    readonly WindowView m_pView;
    readonly WindowInput m_pInput = new();
    long m_nFrameDrawn, m_nFrameSeen, m_nNextWatch;
    int m_nMostPictures = Time.StepsPerSecond;
    bool m_bBegun, m_bMinimised, m_bFocused = true;
    volatile bool m_bOpen, m_bClosing;

    /// <summary>Opens the window: of this size for once, or as it last was, or broad and as tall as the monitor allows.</summary>
    /// <exception cref="NoWindowException">There is no display.</exception>
    public DesktopHost(string title, Sprite? icon = null, Vector2? size = null)
    {
        MainThread.Claim();
        NativeHeap.GiveBackLargeBlocks();
        m_vSignals = [CloseOn(PosixSignal.SIGTERM), CloseOn(PosixSignal.SIGINT), CloseOn(PosixSignal.SIGHUP)];
        m_pWindow = new(title, size);
        m_pView = new();
        Screen.WindowSize = GameWindow.Size;
        Clipboard.Connect(() => Raylib.GetClipboardText_() ?? "", Raylib.SetClipboardText);
        if (icon is not null) m_pWindow.SetIcon(icon);
        m_bOpen = true;
    }

    /// <summary>Raised after every step, and while the game is paused, after every idle turn.</summary>
    public event Action? Stepped;

    /// <summary>The draw calls that the last picture took.</summary>
    public int DrawCalls => m_pView.DrawCalls;

    /// <summary>Whether the last picture had nothing that was still waiting to be painted.</summary>
    public bool IsPictureComplete => m_pView.IsComplete;

    /// <summary>Ends the program, and first says why, where no window can open and nobody could catch an exception.</summary>
    public static Action<NoWindowException> GiveUp { get; set; } = failure => Environment.FailFast(failure.Message);

    bool IsOver => m_bClosing || App.WantsToQuit;

    /// <summary>The shape in which the game is best seen.</summary>
    public static Vector2 BroadWindow(float height) => Vector2.Round(new(height * 16 / 9, height));

    /// <summary>Plays until the window is closed, the game quits or a signal says so.</summary>
    public void Run()
    {
        var clock = new StepClock();
        long last = Stopwatch.GetTimestamp();
        while (!IsOver)
        {
            Poll();
            if (Stopwatch.GetElapsedTime(last).TotalSeconds > LongestStandstill && !App.IsPaused)
            {
                App.Pause(true);
                App.Pause(false);
            }
            last = Stopwatch.GetTimestamp();
            int due = clock.TakeDue();
            if (App.IsPaused) Idle();
            else if (due == 0) Thread.Sleep(1);
            else Play(due);
        }
        m_pWindow.Place?.Watch();
        Raylib.SetWindowState(ConfigFlags.HiddenWindow);   // what is still to be done is nothing to look at
    }

    /// <summary>
    /// Where the processor has to do the drawing, takes the way that is quickest for it, and for a scripted visit draws only a
    /// picture now and then.
    /// </summary>
    public void SpareSoftwareDrawing(bool isScripted)
    {
        if (!OpenGl.IsSoftware) return;
        m_pView.PagesPerCall = 1;
        if (isScripted) m_nMostPictures = SparedPicturesPerSecond;
    }

    /// <summary>Draws the game as it stands, without showing it yet.</summary>
    public void Draw() => m_pView.DrawWindow();

    /// <summary>
    /// Waits until all that is drawn is painted, and saves the screen as a PNG file. The game does not move meanwhile.
    /// </summary>
    public void SaveShot(string file) => m_pView.SaveShot(file);

    /// <summary>Shuts the game down, also after an exception, and closes the window.</summary>
    public void Dispose()
    {
        App.Shutdown();
        m_pView.Dispose();
        m_pWindow.Dispose();
        m_bOpen = false;
    }

    void Poll()
    {
        // A picture that has only just come up is not the one that the player has answered.
        m_pInput.Poll(m_nFrameSeen);
        m_nFrameSeen = m_nFrameDrawn;
        if (Time.Frame >= m_nNextWatch)
        {
            m_nNextWatch = Time.Frame + Time.StepsPerSecond;   // asking the desktop takes a moment
            m_pWindow.Place?.Watch();
        }
        if (Raylib.WindowShouldClose()) m_bClosing = true;
        if (m_bFocused != Raylib.IsWindowFocused()) App.Focus(m_bFocused = !m_bFocused);
        if (m_bMinimised != Raylib.IsWindowMinimized()) App.Pause(m_bMinimised = !m_bMinimised);
        if (!m_bMinimised) Screen.WindowSize = GameWindow.Size;
    }

    void Play(int steps)
    {
        for (; steps > 0 && !IsOver && !App.IsPaused; steps--)
        {
            App.Step();
            Stepped?.Invoke();
        }
        if (Time.Frame - m_nFrameDrawn >= Time.StepsPerSecond / Math.Min(App.PicturesPerSecond, m_nMostPictures)) Show();
        else m_pView.SkipFrame();
    }

    /// <summary>The first picture comes up once it is whole, so that nobody sees the game being put together.</summary>
    void Show()
    {
        m_nFrameDrawn = Time.Frame;
        Draw();
        m_bBegun |= IsPictureComplete;
        if (m_bBegun) Raylib.SwapScreenBuffer();
    }

    void Idle()
    {
        App.Idle();
        Stepped?.Invoke();
        Thread.Sleep(IdleMilliseconds);
    }

    PosixSignalRegistration CloseOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
    {
        if (!m_bOpen) return;   // nothing is left to be saved, and the signal ends whatever the program waits for
        context.Cancel = true;
        m_bClosing = true;
        // Windows ends the program as soon as it has been told that its console closes, or five seconds later.
        if (OperatingSystem.IsWindows() && signal != PosixSignal.SIGINT) Thread.Sleep(Timeout.Infinite);
    });
}
