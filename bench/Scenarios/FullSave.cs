using System.Diagnostics;
using Kroxy.Content;

namespace Kroxy.Bench;

/// <summary>What a save of the largest park costs the main thread, with a profile's file behind it.</summary>
sealed class FullSave : Scenario
{
    public override void Run(string[] arguments)
    {
        Preferences.Open(nameof(FullSave));
        LocalSave.WriteSave(Json.Write(SampleSaves.Huge().Save));
        Scenes.Register("Saving", Saving.AddTo);
        Scenes.Load("Saving");

        var times = Enumerable.Range(0, 101).Select(_ => SaveOnce()).Order().ToList();

        Report("dinosaurs", SaveGame.File._Cages.Values.Sum(cage => cage._Dinos.Count), "");
        Report("save and its frame, median", times[50], "ms", atMost: 5);
        Report("save and its frame, slowest", times[^1], "ms");
    }

    static double SaveOnce()
    {
        long start = Stopwatch.GetTimestamp();
        SaveGame.Save();
        App.Step();
        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Preferences.Flush();
        return milliseconds;
    }
}
