using Kroxy.Content;
using Kroxy.Street;

namespace Kroxy.Bench;

/// <summary>The huge park at its gate and at a food booth, with the tills filling.</summary>
sealed class Booths : Scenario
{
    public override void Run(string[] arguments)
    {
        Frame();
        GameContent.Register();
        SampleSaves.Huge().Store();
        Opening.Scene(KroxyParkManager.SceneName);
        var park = KroxyParkManager.singleton;
        while (!park.InitCompleted) Frame();
        Measure("gate", park.GetCell(0)!);
        Measure("food booth", park.GetFoodBooth(0)!);
    }

    void Measure(string name, KroxyParkCell cell)
    {
        cell.ParkManager._ParkCamera.MoveToParkCellNow(cell.ParkPosition);
        for (int frame = 0; frame < 60 * Time.StepsPerSecond; frame++) Logic();
        AwaitPictures();
        Report($"{name}: logic and draw list", FrameCost.Of(Logic), millisecondsAtMost: 2);
        Frame();
        Report($"{name}: draw calls", Host.DrawCalls, "", atMost: 60);
    }
}
