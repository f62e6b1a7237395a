using System.Diagnostics;

namespace Kroxy.Bench;

/// <summary>
/// What a steady frame takes: the median of its time and of what the main thread allocates. Now and then a clock's digits
/// change or a guest arrives, which may cost a little.
/// </summary>
readonly record struct FrameCost(double Milliseconds, double Bytes)
{
    /// <summary>Long enough for the compiler to have finished with the hot code.</summary>
    const double WarmUpSeconds = 2;

    const int Frames = 100, FramesInATurn = 10;

    /// <summary>For what the main thread does alone: its time on a processor, whatever else the machine does.</summary>
    public static FrameCost Of(Action frame, double warmUp = WarmUpSeconds) =>
        Measure(static () => ThreadTime.Milliseconds, warmUp, frame)[0];

    /// <summary>For whole pictures, on which others work too: by the clock, and in turns, so that a busy machine hits all alike.</summary>
    public static FrameCost[] Compare(params Action[] kinds) =>
        Measure(static () => ThreadTime.WallMilliseconds, WarmUpSeconds, kinds);

    static FrameCost[] Measure(Func<double> clock, double warmUp, params Action[] kinds)
    {
        var warming = Stopwatch.StartNew();
        for (int frame = 0; frame < Frames || warming.Elapsed.TotalSeconds < warmUp; frame++) kinds[frame % kinds.Length]();

        double[][] times = Array.ConvertAll(kinds, _ => new double[Frames]);
        double[][] bytes = Array.ConvertAll(kinds, _ => new double[Frames]);
        for (int first = 0; first < Frames; first += FramesInATurn)
            for (int kind = 0; kind < kinds.Length; kind++)
                for (int frame = first; frame < first + FramesInATurn; frame++)
                    (times[kind][frame], bytes[kind][frame]) = Cost(kinds[kind], clock);
        return [.. times.Zip(bytes, (time, size) => new FrameCost(Median(time), Median(size)))];
    }

    static double Median(double[] values) => values.Order().ElementAt(values.Length / 2);

    static (double Milliseconds, double Bytes) Cost(Action frame, Func<double> clock)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        double started = clock();
        frame();
        return (clock() - started, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
