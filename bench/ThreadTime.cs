using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Kroxy.Bench;

/// <summary>What the calling thread has had of a processor. However busy the machine is, that stays the same.</summary>
static class ThreadTime
{
    /// <summary>CLOCK_THREAD_CPUTIME_ID.</summary>
    static readonly int OwnClock = OperatingSystem.IsMacOS() ? 16 : 3;

    /// <summary>By the clock on the wall.</summary>
    public static double WallMilliseconds => Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;

    public static double Milliseconds
    {
        get
        {
            if (OperatingSystem.IsWindows()) return WallMilliseconds;   // which has no such clock
            GetTime(OwnClock, out var time);
            return time.Seconds * 1000.0 + time.Nanoseconds / 1e6;
        }
    }

    /// <summary>What an action takes of the calling thread.</summary>
    public static double Of(Action action)
    {
        double started = Milliseconds;
        action();
        return Milliseconds - started;
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int GetTime(int clock, out Instant time);

    struct Instant
    {
        public long Seconds, Nanoseconds;
    }
}
