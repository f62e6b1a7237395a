using System.Diagnostics;
using Kroxy.Content;
using static Kroxy.Mining.MineCellType;

namespace Kroxy.Bench;

/// <summary>The miner's last mine in its scene: as it is dealt, and then brim-full of explosives.</summary>
class ChainReaction : Scenario
{
    const int Chains = 20, WarmUpChains = 20;

    static readonly MineStageSettings.CellSettings[] Powder =
        [Cells(SAND_BOMB, 5), Cells(DYNAMITE, 1), Cells(EXPLOSIVE_GAS, 1), Cells(SAND_COIN, 1), Cells(ROCK, 1)];

    protected virtual Place Mine => Place.Superminer;

    public override void Run(string[] arguments)
    {
        Frame();
        GameContent.Register();
        var park = SampleSaves.Huge();
        (park.Save.SelectedLocationID, park.Save._DungeonTutorialShowed) = ("mine_snow", true);
        park.Store();
        Opening.Scene(Mine.SceneName);
        Play(frames: 3600);
        AwaitPictures();
        var dig = Scenes.FindAll<MineDig>().Single();
        Report("at rest", FrameCost.Of(Logic), millisecondsAtMost: 1);
        Frame();
        Report("draw calls", Host.DrawCalls, "", atMost: 10);

        int blasts = 0;
        dig.Stage._CellsSettings = Powder;
        for (int chain = 0; chain < WarmUpChains; chain++) BlowUp(dig);
        dig._Grid.EventExploded.Listen(dig, _ => blasts++);
        var times = Enumerable.Range(0, Chains).SelectMany(_ => BlowUp(dig)).Order().ToList();
        Report($"blasts in {dig._Grid.Cells.Count} cells", (double)blasts / Chains, "");
        Report("in a chain, mean", times.Average(), "ms", atMost: 1);
        Report("in a chain, slowest in twenty", times[times.Count * 19 / 20], "ms", atMost: 1);
    }

    static MineStageSettings.CellSettings Cells(MineCellType type, float weight) =>
        new() { _Type = type, _ProbWeight = weight, _MaxNumCells = 1000, _NumCoins = 1 };

    /// <summary>Deals anew, and times the frames from a blast in the middle of the view until all is still.</summary>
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

/// <summary>The same in the largest mine of the map, all of which is in view.</summary>
sealed class DungeonChain : ChainReaction
{
    protected override Place Mine => Place.SpecialDigSite;
}

/// <summary>The same in the drill's deep shaft.</summary>
sealed class DrillChain : ChainReaction
{
    protected override Place Mine => Place.Superdrill;
}
