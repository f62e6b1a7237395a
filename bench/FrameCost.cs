using System.Diagnostics;

namespace Kroxy.Bench;

/// <summary>What a steady frame takes: its median time, and what the main thread allocates on average.</summary>
readonly record struct FrameCost(double Milliseconds, double Bytes)
{
    const int Frames = 100, FramesInATurn = 10;

    /// <summary>Long enough for the compiler to have finished with the hot code.</summary>
    static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(2);

    public static FrameCost Of(Action frame) => Compare(frame)[0];

    /// <summary>Measures several kinds of frame in turns, so that whatever else the machine does hits them alike.</summary>
    public static FrameCost[] Compare(params Action[] kinds)
    {
        var warming = Stopwatch.StartNew();
        for (int frame = 0; frame < Frames || warming.Elapsed < WarmUp; frame++) kinds[frame % kinds.Length]();

        var times = Array.ConvertAll(kinds, _ => new double[Frames]);
        var bytes = new long[kinds.Length];
        for (int first = 0; first < Frames; first += FramesInATurn)
            for (int kind = 0; kind < kinds.Length; kind++)
                bytes[kind] += Clock(kinds[kind], times[kind].AsSpan(first, FramesInATurn));
        return [.. times.Select((each, kind) => new FrameCost(each.Order().ElementAt(Frames / 2), (double)bytes[kind] / Frames))];
    }

    static long Clock(Action frame, Span<double> times)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        foreach (ref double time in times)
        {
            long started = Stopwatch.GetTimestamp();
            frame();
            time = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
        }
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
