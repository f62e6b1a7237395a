using System.Diagnostics;

namespace Kroxy.Engine;

/// <summary>Runs the game without a window, on a clock that moves only with its steps, and plays it like a person.</summary>
public sealed class HeadlessHost
{
    static readonly TimeSpan StepLength = TimeSpan.FromTicks(TimeSpan.TicksPerSecond / Time.StepsPerSecond + 1);

    readonly Stopwatch m_pLife = Stopwatch.StartNew();
    TimeSpan m_pNextStep;

    public HeadlessHost(DateTimeOffset date)
    {
        Time.Device = DeviceClock.StoppedAt(date);
        MainThread.Claim();
    }

    /// <summary>How long a step holds the clock for work on other threads, so that a busy machine changes no outcome.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(30);

    /// <summary>Steps no faster than in a window, for a game that is played together with another.</summary>
    public bool IsLifelike { get; set; }

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            MainThread.WaitForJobs(Patience);
            if (IsLifelike) AwaitNextStep();
            Time.Device.Advance(StepLength);
            if (App.IsPaused) App.Idle();
            else App.Step();
        }
    }

    public void Run(float seconds) => Step(Steps(seconds));

    /// <summary>Steps until the condition holds; false if it still does not after so many seconds.</summary>
    public bool RunUntil(Func<bool> condition, float seconds = 30)
    {
        for (int left = Steps(seconds); left > 0 && !condition(); left--) Step();
        return condition();
    }

    public void Tap(Vector2 screenPoint) => Drag(screenPoint, screenPoint, 0);

    /// <summary>Presses, moves evenly for so many seconds, and lets go.</summary>
    public void Drag(Vector2 from, Vector2 to, float seconds)
    {
        Input.Press(from);
        Step();
        for (int i = 1, steps = Steps(seconds); i <= steps; i++)
        {
            Input.Move(Vector2.Lerp(from, to, (float)i / steps));
            Step();
        }
        Input.Release(to);
        Step();
    }

    public void Press(Key key)
    {
        Input.Strike(key);
        Step();
    }

    void AwaitNextStep()
    {
        var now = m_pLife.Elapsed;
        if (now < m_pNextStep) Thread.Sleep(m_pNextStep - now);
        m_pNextStep = (now < m_pNextStep ? m_pNextStep : now) + StepLength;
    }

    static int Steps(float seconds) => (int)MathF.Round(seconds * Time.StepsPerSecond);
}
