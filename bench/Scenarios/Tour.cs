using System.Diagnostics;
using System.Runtime;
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
    const int MostMegabytes = 700, FramesPerCell = 10;

    static readonly Place[] Screens = [.. Enum.GetValues<Place>().Except([Place.Outside, Place.Park])];

    readonly List<double> m_vWaysBack = [];

    // Its pictures take the most of the memory, so a small window would not do.
    protected override Vector2? WindowSize => new(1920, 1080);

    public override void Run(string[] arguments)
    {
        GCSettings.LatencyMode = GCLatencyMode.Interactive;   // as the game has it
        OpenPark(SampleSaves.Huge());
        var first = Screens.ToDictionary(place => place, place => Visit(place, () => { }));
        WalkAlongStreet();
        ReportMemory("one tour");

        foreach (var place in Screens)
        {
            FrameCost cost = default;
            double second = Visit(place, () => cost = AtRest());
            Report($"{place}", Math.Min(first[place], second), cost);
        }
        WalkAlongStreet();
        Report("Park", m_vWaysBack.Order().ElementAt(m_vWaysBack.Count / 2), AtRest());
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
        while (!curtain.IsInState(ObjectInOutGroup.EState.IN)) Logic();
        var watch = Stopwatch.StartNew();
        while (curtain.IsInState(ObjectInOutGroup.EState.IN)) FrameInTime();
        double seconds = watch.Elapsed.TotalSeconds;
        while (KroxyParkFader.Underway is not null) Logic();
        return seconds;
    }

    /// <summary>As fast as nobody does it, and back to the gate.</summary>
    void WalkAlongStreet()
    {
        var park = KroxyParkManager.singleton;
        foreach (var cell in park.GetAllCells().OrderByDescending(cell => Math.Abs(cell.ParkPosition.X)))
        {
            park._ParkCamera.MoveToParkCellNow(cell.ParkPosition);
            for (int frame = 0; frame < FramesPerCell; frame++) FrameInTime();
        }
    }

    FrameCost AtRest() => FrameCost.Of(Logic, warmUp: 0.2);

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
