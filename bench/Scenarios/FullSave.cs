using System.Runtime;
using Kroxy.Content;
using Kroxy.Startup;

namespace Kroxy.Bench;

/// <summary>What saves of the largest park cost the main thread while it is played, with a profile's file behind them.</summary>
sealed class FullSave : Scenario
{
    const int Saves = 60, FramesBetween = 20;

    protected override Vector2? WindowSize => new(711, 400);

    public override void Run(string[] arguments)
    {
        GCSettings.LatencyMode = GCLatencyMode.Interactive;   // as the game has it
        Preferences.Open(nameof(FullSave));
        var opened = KroxyParkFader.EventJourneyOpened.Next();
        OpenPark(SampleSaves.Huge());
        while (!opened.IsGiven) FrameInTime();
        Play(frames: 2 * Time.StepsPerSecond);
        var plain = Measure(SaveGame.Save);
        var forced = Measure(SaveGame.SaveAndUpload);

        Report("dinosaurs", SaveGame.File._Cages.Values.Sum(cage => cage._Dinos.Count), "");
        Report("a save", plain);
        Report("a save that is also kept elsewhere", forced);
    }

    /// <summary>The first save, and the slowest frame of each: the one that saves or one soon after.</summary>
    List<double> Measure(Action save) => [.. Enumerable.Range(0, Saves).Select(_ =>
        Math.Max(ThreadTime.Of(() => { save(); Logic(); }), Enumerable.Range(0, FramesBetween).Max(_ => ThreadTime.Of(Logic))))];

    void Report(string what, List<double> slowest)
    {
        Report($"{what}, the first", slowest[0], "ms", atMost: 16);
        Report($"{what}, median", slowest.Order().ElementAt(Saves / 2), "ms", atMost: 5);
        Report($"{what}, slowest of the others", slowest.Skip(1).Max(), "ms", atMost: 16);
    }
}
