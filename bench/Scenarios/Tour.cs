using System.Diagnostics;
using Kroxy.Content;
using Kroxy.Startup;
using Kroxy.UI;

namespace Kroxy.Bench;

/// <summary>
/// Twice into every screen and along the whole street of the largest park: how long the curtain stays closed, what a frame
/// takes when all is still, and how much memory it all needs. The first tour also paints what is not on disk yet.
/// </summary>
sealed class Tour : Scenario
{
    const double LongestWait = 0.5, SlowestFrame = 1;
    const int MostMegabytes = 700, FramesPerCell = 15;

    static readonly Place[] Screens = [.. Enum.GetValues<Place>().Except([Place.Outside, Place.Park])];

    readonly List<double> m_vWaysBack = [];

    protected override int? WindowHeight => 400;

    public override void Run(string[] arguments)
    {
        OpenPark(SampleSaves.Huge());
        var first = Screens.ToDictionary(place => place, place => Visit(place, () => { }));
        WalkAlongStreet();
        ReportMemory("one tour");

        foreach (var place in Screens)
        {
            FrameCost cost = default;
            double second = Visit(place, () => cost = FrameCost.Of(Logic));
            Report($"{place}", Math.Min(first[place], second), cost);
        }
        Report("Park", m_vWaysBack.Order().ElementAt(m_vWaysBack.Count / 2), WalkAlongStreet());
        ReportMemory("two tours");
    }

    /// <summary>Goes there and back, and returns how long it took to get there.</summary>
    double Visit(Place place, Action whatToDoThere)
    {
        if (place is Place.DigSite or Place.SpecialDigSite or Place.MultidigLocal) Travel(Place.DigSiteSelector);
        if (place == Place.DinoLair) KroxyParkManager.singleton.GetCage(1)!.OnButtonLairPressed();
        double wait = Travel(place);
        Settle();
        whatToDoThere();
        m_vWaysBack.Add(Travel(Place.Park));
        return wait;
    }

    /// <summary>Returns the seconds for which the curtain stays closed.</summary>
    double Travel(Place place)
    {
        KroxyParkFader.GoTo(place);
        var curtain = Scenes.FindAll<Curtain>(includeInactive: true).Single()._Fader;
        while (!curtain.IsInState(ObjectInOutGroup.EState.IN)) FrameInTime();
        var watch = Stopwatch.StartNew();
        while (curtain.IsInState(ObjectInOutGroup.EState.IN)) FrameInTime();
        double seconds = watch.Elapsed.TotalSeconds;
        while (KroxyParkFader.Underway is not null) Logic();
        return seconds;
    }

    /// <summary>Ends at the gate, and returns what a frame takes in the slowest of the park's cells.</summary>
    FrameCost WalkAlongStreet()
    {
        var park = KroxyParkManager.singleton;
        var costs = park.GetAllCells().OrderByDescending(cell => Math.Abs(cell.ParkPosition.X)).Select(cell =>
        {
            park._ParkCamera.MoveToParkCellNow(cell.ParkPosition);
            for (int frame = 0; frame < FramesPerCell; frame++) FrameInTime();
            return FrameCost.Of(Logic);
        });
        return costs.MaxBy(cost => cost.Milliseconds);
    }

    void Settle()
    {
        Play(frames: Time.StepsPerSecond);
        AwaitPictures();
    }

    void Report(string screen, double wait, FrameCost cost) => Report(screen,
        $"ready in {wait:0.00} s; {cost.Milliseconds:0.000} ms and {cost.Bytes:0} bytes a frame",
        met: wait <= LongestWait && cost.Milliseconds <= SlowestFrame && cost.Bytes == 0);

    void ReportMemory(string after)
    {
        using var process = Process.GetCurrentProcess();
        Report($"most memory in {after}", process.PeakWorkingSet64 >> 20, "MB", atMost: MostMegabytes);
    }
}
