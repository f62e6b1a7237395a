using System.Diagnostics;
using Kroxy.Content;
using Kroxy.Engine.Desktop;
using Raylib_cs;

namespace Kroxy.Bench;

/// <summary>
/// One thing to measure. To add one, derive from this in a file under Scenarios; it is found by its class's name.
/// </summary>
abstract class Scenario : IDisposable
{
    const int SmallHeight = 400;

    readonly DrawList m_pList = new();
    DesktopHost? m_pHost;

    /// <summary>The window has the shape of the whole world instead of a usual one.</summary>
    public static bool IsBroad { get; set; }

    public bool MissedAGoal { get; private set; }

    protected static string Executable => Path.Combine(AppContext.BaseDirectory, "Kroxy.Bench");

    /// <summary>Usually the first that a player sees. A small one spares a processor that has to do the drawing.</summary>
    protected virtual Vector2? WindowSize => null;

    /// <summary>The window, opened when it is first asked for. It does not wait for the monitor.</summary>
    protected DesktopHost Host
    {
        get
        {
            if (m_pHost is not null) return m_pHost;
            m_pHost = new(GetType().Name, size: IsBroad ? Broad(WindowSize ?? new(0, SmallHeight)) : WindowSize);
            Raylib.ClearWindowState(ConfigFlags.VSyncHint);
            Raylib.PollInputEvents();
            return m_pHost;
        }
    }

    /// <summary>Runs a scenario in a process of its own and returns its exit code.</summary>
    public static int RunApart(string scenario)
    {
        using var process = Process.Start(Executable, IsBroad ? ["broad", scenario] : [scenario]);
        process.WaitForExit();
        return process.ExitCode;
    }

    /// <summary>Sets the scene, measures and reports.</summary>
    /// <param name="arguments">What follows the scenario's name on the command line.</param>
    public abstract void Run(string[] arguments);

    public void Dispose()
    {
        App.Shutdown();
        m_pHost?.Dispose();
    }

    /// <summary>As broad as the park is drawn at most: 4800 of the screen's pixels.</summary>
    static Vector2 Broad(Vector2 size) => size with { X = MathF.Round(size.Y * 4800 / Screen.Height) };

    /// <summary>A whole frame of the game: a step, drawing, showing.</summary>
    protected void Frame()
    {
        App.Step();
        Host.Draw();
        Raylib.SwapScreenBuffer();
    }

    /// <summary>A frame that takes its sixtieth of a second, for as long as other threads are at work.</summary>
    protected void FrameInTime()
    {
        long started = Stopwatch.GetTimestamp();
        Frame();
        var left = TimeSpan.FromSeconds(Time.UnscaledDelta) - Stopwatch.GetElapsedTime(started);
        if (left > TimeSpan.Zero) Thread.Sleep(left);
    }

    /// <summary>A frame without the graphics card: a step and the draw list. It needs no window.</summary>
    protected void Logic()
    {
        App.Step();
        Stage.Draw(m_pList);
    }

    /// <summary>Lets time pass, as fast as it goes.</summary>
    protected void Play(int frames)
    {
        for (int frame = 0; frame < frames; frame++) Logic();
    }

    /// <summary>Goes straight into a sample park, and plays until it is built.</summary>
    protected KroxyParkManager OpenPark(SamplePark sample)
    {
        Frame();
        GameContent.Register();
        sample.Store();
        Opening.Scene(KroxyParkManager.SceneName);
        while (!KroxyParkManager.singleton.InitCompleted) Frame();
        return KroxyParkManager.singleton;
    }

    /// <summary>Plays until everything on the screen is painted.</summary>
    protected void AwaitPictures()
    {
        do FrameInTime();
        while (!Host.IsPictureComplete);
    }

    protected void Report(string what, double value, string unit, double? atMost = null)
    {
        MissedAGoal |= value > atMost;
        string verdict = atMost is null ? "" : $"{(value > atMost ? "MISSED" : "met")}: at most {atMost}";
        Console.WriteLine($"{GetType().Name,-18} {what,-34} {value,9:0.###} {unit,-6} {verdict}".TrimEnd());
    }

    /// <summary>One line for a thing with several values.</summary>
    protected void Report(string what, string values, bool met)
    {
        MissedAGoal |= !met;
        Console.WriteLine($"{GetType().Name,-18} {what,-34} {values} {(met ? "met" : "MISSED")}");
    }

    /// <summary>Reports a frame's time, and that it must not allocate.</summary>
    protected void Report(string what, FrameCost cost, double? millisecondsAtMost = null)
    {
        Report(what, cost.Milliseconds, "ms", millisecondsAtMost);
        Report($"{what}, allocated", cost.Bytes, "bytes", atMost: 0);
    }

    /// <summary>Holds what is in view to the goals that every screen has.</summary>
    protected void ReportScreen(string name)
    {
        Report($"{name}: logic and draw list", FrameCost.Of(Logic), millisecondsAtMost: 2);
        Frame();
        Report($"{name}: draw calls", Host.DrawCalls, "", atMost: 60);
    }

    /// <summary>
    /// With nothing switched off. A dropped coin, a newcomer and a sound are new objects and cost memory; a steady frame is
    /// any in which, and right before which, nothing was made.
    /// </summary>
    protected void ReportAllocations(int frames)
    {
        var sounds = new RecordingSoundDevice();
        Speakers.Device = sounds;
        HashSet<object> known = [];
        (long all, int steady, int eventful, int lastMade) = (0, 0, 0, -1);
        HasGrown();
        for (int frame = 0; frame < frames; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Logic();
            long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            if (bytes == 0) continue;
            all += bytes;
            if (HasGrown()) lastMade = frame;
            if (frame - lastMade <= 1) eventful++;
            else steady++;
        }
        Report("frames that make something", 100.0 * eventful / frames, "%", atMost: 3);
        Report("allocated, mean of all frames", (double)all / frames, "bytes");
        Report("steady frames that allocate", steady, $"/{frames}", atMost: 10);   // a list may outgrow its room

        bool HasGrown() => Scenes.FindAll<Component>(includeInactive: true).Concat<object>(sounds.Started).Count(known.Add) > 0;
    }
}
