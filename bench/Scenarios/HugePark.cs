using Kroxy.Content;
using Kroxy.Visitors;

namespace Kroxy.Bench;

/// <summary>40 full cages with 300 dinosaurs and the crowd that they draw, seen from a cage in the middle of the row.</summary>
sealed class HugePark : Scenario
{
    /// <summary>Long enough for every dinosaur to have walked, rested and done its tricks.</summary>
    const int SettlingFrames = 20 * 60 * Time.StepsPerSecond;

    const int WatchedFrames = 5 * 60 * Time.StepsPerSecond;

    public override void Run(string[] arguments)
    {
        Frame();
        GameContent.Register();
        SampleSaves.Huge().Store();
        Opening.Scene(KroxyParkManager.SceneName);
        var park = KroxyParkManager.singleton;
        while (!park.InitCompleted) Frame();
        park._ParkCamera.MoveToParkCellNow(park.GetCage(21)!.ParkPosition);
        for (int frame = 0; frame < SettlingFrames; frame++) Logic();
        AwaitPictures();

        ReportAllocations();
        Report("visitors, with children", park.Object.GetAllInChildren<KroxyPerson>().Count, "");
        Report("logic and draw list", FrameCost.Of(Logic).Milliseconds, "ms", atMost: 0.5);
        Report("frame", FrameCost.Of(Frame).Milliseconds, "ms");
        Report("draw calls", Host.DrawCalls, "", atMost: 10);
        Report("cells awake", park.GetAllCells().Count(cell => cell.IsCellActive), "", atMost: 3);
    }

    /// <summary>
    /// With nothing switched off. A dropped coin, a newcomer and a sound are new objects and cost memory; a steady frame is
    /// any in which, and right before which, nothing was made.
    /// </summary>
    void ReportAllocations()
    {
        var sounds = new RecordingSoundDevice();
        Speakers.Device = sounds;
        HashSet<object> known = [];
        (long all, int steady, int eventful, int lastMade) = (0, 0, 0, -1);
        HasGrown();
        for (int frame = 0; frame < WatchedFrames; frame++)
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
        Report("frames that make something", 100.0 * eventful / WatchedFrames, "%", atMost: 2);
        Report("allocated, mean of all frames", (double)all / WatchedFrames, "bytes");

        // Not quite none: a figure that plays a clip for the very first time binds it, once for the whole run.
        Report("steady frames that allocate", steady, $"/{WatchedFrames}", atMost: 10);

        bool HasGrown() => Scenes.FindAll<Component>(includeInactive: true).Concat<object>(sounds.Started).Count(known.Add) > 0;
    }
}
