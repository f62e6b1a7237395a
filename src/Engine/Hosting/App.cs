namespace Kroxy.Engine;

/// <summary>The running program as a host drives it: steps, pauses, and the end.</summary>
public static class App
{
    /// <summary>A service that does not answer holds up the end no longer than this.</summary>
    static readonly TimeSpan QuitPatience = TimeSpan.FromSeconds(2);

    /// <summary>Raised when the game's code has had its turn: after a step, a pause or the end. Storage commits here.</summary>
    public static event Action? Settled;

    /// <summary>Raised some ten times a second while the game is minimised and nothing else runs.</summary>
    public static event Action? Idled;

    /// <summary>Raised when every object is gone: the time to close files and devices.</summary>
    public static event Action? Ended;

    /// <summary>The most pictures that a host draws in a second.</summary>
    public static int PicturesPerSecond { get; set => field = Math.Max(1, value); } = Time.StepsPerSecond;

    public static bool IsPaused { get; private set; }

    /// <summary>The game has asked to end; the host answers with <see cref="Shutdown"/>.</summary>
    public static bool WantsToQuit { get; private set; }

    public static bool IsShuttingDown { get; private set; }

    public static void Quit() => WantsToQuit = true;

    /// <summary>One sixtieth of a second.</summary>
    public static void Step()
    {
        MainThread.Claim();
        Time.BeginStep();
        Scenes.BeginStep();
        Lifecycle.BeginStep();
        Input.BeginStep();
        Log.Guard(InputField.ServeFocused);
        MainThread.RunPosted();
        Lifecycle.StartNewcomers();
        Lifecycle.Ticks.Run();
        Routine.RunDue(endOfFrame: false);
        Lifecycle.Animations.Run();
        Lifecycle.LateTicks.Run();
        Routine.RunDue(endOfFrame: true);
        Lifecycle.RemoveDestroyed();
        Scenes.EndStep();
        Lifecycle.Arrange();
        Speakers.Step();
        Log.Guard(Settled);
    }

    /// <summary>What a host calls instead of <see cref="Step"/> while paused.</summary>
    public static void Idle()
    {
        MainThread.RunPosted();
        Log.Guard(Idled);
        Log.Guard(Settled);
    }

    /// <summary>Minimising is a pause; restoring the window ends it.</summary>
    public static void Pause(bool paused)
    {
        if (paused == IsPaused) return;
        IsPaused = paused;
        if (paused) Input.LetGo();
        Speakers.Device?.Pause(paused);
        foreach (var component in Everyone()) component.TellPaused(paused);
        Log.Guard(Settled);
    }

    public static void Focus(bool focused)
    {
        foreach (var component in Everyone()) component.TellFocused(focused);
    }

    /// <summary>
    /// The end of the game, whatever has brought it about. A thread that is inside a native library while the program goes can
    /// crash it. So first everybody stops and what is under way may finish; then come the objects, the files, the services and
    /// the sound; and the window, which the host closes after this.
    /// </summary>
    public static void Shutdown()
    {
        if (IsShuttingDown) return;
        IsShuttingDown = true;
        Pause(true);
        foreach (var component in Everyone()) component.TellQuit();
        Log.Guard(Settled);
        MainThread.WaitForJobs(QuitPatience);
        MainThread.RunPosted();
        Scenes.CloseAll();
        Scenes.Survivors.Clear();
        Log.Guard(Settled);
        Log.Guard(Ended);
        MainThread.TakeNoMoreJobs();
        MainThread.WaitForJobs(QuitPatience);   // whoever hung was called off by OnDestroyed
    }

    static List<Component> Everyone()
    {
        var components = Scenes.FindAll<Component>();
        components.Sort(Lifecycle.ByOrder);
        return components;
    }
}
