using Kroxy.Content;
using Kroxy.Visitors;

namespace Kroxy.Bench;

/// <summary>40 full cages with 300 dinosaurs and the crowd that they draw, seen from a cage in the middle of the row.</summary>
sealed class HugePark : Scenario
{
    /// <summary>Long enough for every dinosaur to have walked, rested and done its tricks.</summary>
    const int SettlingFrames = 20 * 60 * Time.StepsPerSecond;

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

        Report("frames of a minute that allocate", Enumerable.Range(0, 60 * Time.StepsPerSecond).Count(_ => Allocates()), "");

        // A coin that drops and a visitor who comes or goes are new objects, and no steady frame.
        foreach (var visitor in KroxyHumanManager.singleton.ActiveHumans)
            (visitor.CanDropCoins, visitor.TimeCreate) = (false, double.MaxValue);

        // Starting a sound takes a few bytes, and whether anybody roars in the measured frames is chance.
        foreach (var source in Scenes.Roots.SelectMany(root => root.GetAllInChildren<AudioSource>())) source.Enabled = false;

        Report("visitors, with children", park.Object.GetAllInChildren<KroxyPerson>().Count, "");
        Report("logic and draw list", FrameCost.Of(Logic), millisecondsAtMost: 0.5);
        Report("frame", FrameCost.Of(Frame).Milliseconds, "ms");
        Report("draw calls", Host.DrawCalls, "", atMost: 10);
        Report("cells awake", park.GetAllCells().Count(cell => cell.IsCellActive), "", atMost: 3);
    }

    bool Allocates()
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        Logic();
        return GC.GetAllocatedBytesForCurrentThread() > before;
    }
}
