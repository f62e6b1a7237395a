using Kroxy.Content;

namespace Kroxy.Bench;

/// <summary>40 full cages with 300 dinosaurs and the crowd that they draw, seen from the middle in the broadest window.</summary>
sealed class HugePark : Scenario
{
    /// <summary>Long enough for every dinosaur to have walked, rested and done its tricks.</summary>
    const int SettlingFrames = 20 * 60 * Time.StepsPerSecond;

    const int WatchedFrames = 5 * 60 * Time.StepsPerSecond;

    /// <summary>Shaped like the broadest monitors, of 32:9.</summary>
    protected override Vector2? WindowSize => new(1280, 360);

    public override void Run(string[] arguments)
    {
        var park = OpenPark(SampleSaves.Huge());
        park._ParkCamera.MoveToParkCellNow(park.GetCage(21)!.ParkPosition);
        Play(SettlingFrames);
        AwaitPictures();

        ReportAllocations(WatchedFrames);
        Report("visitors, with children", park.Object.GetAllInChildren<KroxyPerson>().Count, "");
        Report("logic and draw list", FrameCost.Of(Logic).Milliseconds, "ms", atMost: 1);
        Report("frame", FrameCost.Compare(Frame)[0].Milliseconds, "ms");
        Report("draw calls", Host.DrawCalls, "", atMost: 10);
        Report("cells awake", park.GetAllCells().Count(cell => cell.IsCellActive), "", atMost: 9);   // those in view
    }
}
