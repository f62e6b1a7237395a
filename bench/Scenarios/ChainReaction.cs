using System.Diagnostics;
using Kroxy.Content;
using static Kroxy.Mining.MineCellType;

namespace Kroxy.Bench;

/// <summary>The largest mine, all of it in view: as it is dealt, and with two cells of three an explosive.</summary>
sealed class ChainReaction : Scenario
{
    const int Chains = 30, WarmUpChains = 30;

    static readonly MineCellType[] Powder = [SAND_BOMB, SAND_BOMB, DYNAMITE, EXPLOSIVE_GAS], Rubble = [SAND, SAND_COIN, ROCK];

    MineGrid m_pGrid = null!;
    MineTiles m_pTiles = null!;
    MineStageSettings m_pStage = null!;

    public override void Run(string[] arguments)
    {
        Frame();
        GameContent.Register();
        m_pStage = Economy.All<MineStageSettings>().MaxBy(stage => stage._NumColumns * stage._NumRows)!;
        var mine = new SceneObject("Mine");
        mine.Add<Camera>().ViewWidth = m_pStage._NumColumns + 1;
        (m_pGrid, m_pTiles) = (MineGrounds.AddGrid(mine), mine.AddMineTiles(MineOrder.Shadows, MineOrder.Walls));
        m_pGrid.EventCellChanged.Listen(m_pGrid, LayTiles);

        Build(MineGenerator.Generate(m_pStage, piggyUnlocked: true));
        Play(frames: 3600);
        AwaitPictures();
        Report("at rest", FrameCost.Of(Logic), millisecondsAtMost: 1);
        Frame();
        Report("draw calls", Host.DrawCalls, "", atMost: 10);

        for (int chain = 0; chain < WarmUpChains; chain++) BlowUp();
        var times = Enumerable.Range(0, Chains).SelectMany(_ => BlowUp()).Order().ToList();
        Report("in a chain, mean", times.Average(), "ms", atMost: 1);
        Report("in a chain, slowest in twenty", times[times.Count * 19 / 20], "ms", atMost: 1);
    }

    /// <summary>The times of the frames until all lies still again.</summary>
    List<double> BlowUp()
    {
        var plan = new MinePlan(m_pStage._NumColumns, m_pStage._NumRows);
        foreach (var place in plan.Places) plan[place] = Dice.Pick(place.X % 2 == 0 || place.Y % 3 == 0 ? Powder : Rubble);
        Build(plan);
        Logic();

        List<double> times = [];
        m_pGrid.DropDynamite(new(plan.NumColumns / 2, plan.NumRows / 2));
        while (!m_pGrid.IsStill)
        {
            long start = Stopwatch.GetTimestamp();
            Logic();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return times;
    }

    void Build(MinePlan plan)
    {
        m_pTiles.Lay(m_pStage);
        m_pGrid.Build(plan, new(SlipperyRocks: true, true, false, GravityActive: true, false), MineGrounds.Of(m_pStage._Theme));
        foreach (var place in plan.Places) LayTiles(place);
    }

    void LayTiles(GridPoint place) => m_pTiles.SetOpen(place.X, place.Y, m_pGrid.IsOpen(place));
}
