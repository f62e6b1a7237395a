using System.Diagnostics;
using Kroxy.Content;
using static Kroxy.Mining.MineCellType;

namespace Kroxy.Bench;

/// <summary>
/// The largest grid, which is the miner's, and the largest that is in view as a whole, each in its scene: as it is dealt,
/// and then with two cells of three an explosive.
/// </summary>
sealed class ChainReaction : Scenario
{
    const int Chains = 20, WarmUpChains = 20;

    static readonly MineStageSettings.CellSettings[] Powder = [.. new[] { SAND_BOMB, SAND_BOMB, SAND_BOMB, SAND_BOMB, SAND_BOMB,
        DYNAMITE, EXPLOSIVE_GAS, SAND_COIN, ROCK }.CountBy(type => type).Select(kind =>
            new MineStageSettings.CellSettings { _Type = kind.Key, _ProbWeight = kind.Value, _MaxNumCells = 400, _NumCoins = 1 })];

    public override void Run(string[] arguments)
    {
        Frame();
        GameContent.Register();
        var park = SampleSaves.Huge();
        (park.Save.SelectedLocationID, park.Save._DungeonTutorialShowed) = ("mine_snow", true);
        park.Store();
        Measure("miner", Place.Superminer);
        Measure("dungeon", Place.SpecialDigSite);
    }

    void Measure(string name, Place mine)
    {
        if (Scenes.FindAll<MineDig>().Any()) KroxyParkFader.GoTo(mine);
        else Opening.Scene(mine.SceneName);
        Play(frames: 3600);
        AwaitPictures();
        var dig = Scenes.FindAll<MineDig>().Single();
        Report($"{name}: at rest", FrameCost.Of(Logic), millisecondsAtMost: 1);
        Frame();
        Report($"{name}: draw calls", Host.DrawCalls, "", atMost: 20);

        int blasts = 0;
        dig.Stage._CellsSettings = Powder;
        for (int chain = 0; chain < WarmUpChains; chain++) BlowUp(dig);
        dig._Grid.EventExploded.Listen(dig, _ => blasts++);
        var times = Enumerable.Range(0, Chains).SelectMany(_ => BlowUp(dig)).Order().ToList();
        Report($"{name}: blasts in a chain", (double)blasts / Chains, "");
        Report($"{name}: chain, mean", times.Average(), "ms", atMost: 1);
        Report($"{name}: chain, slowest in 20", times[times.Count * 19 / 20], "ms", atMost: 1);
    }

    /// <summary>Deals anew, and answers the times of the frames from a blast in the middle of the view until all is still.</summary>
    List<double> BlowUp(MineDig dig)
    {
        var grid = dig._Grid;
        dig.DigAgain();
        Play(frames: 300);

        List<double> times = [];
        grid.DropDynamite(grid.NearestPlace(Camera.Main!.Transform.Position));
        while (!grid.IsStill)
        {
            long start = Stopwatch.GetTimestamp();
            Logic();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return times;
    }
}
