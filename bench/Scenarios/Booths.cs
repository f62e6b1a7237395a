using Kroxy.Content;

namespace Kroxy.Bench;

/// <summary>The huge park at its gate and at a food booth, with the tills filling.</summary>
sealed class Booths : Scenario
{
    public override void Run(string[] arguments)
    {
        var park = OpenPark(SampleSaves.Huge());
        Measure("gate", park.GetCell(0)!);
        Measure("food booth", park.GetFoodBooth(0)!);
    }

    void Measure(string name, KroxyParkCell cell)
    {
        cell.ParkManager._ParkCamera.MoveToParkCellNow(cell.ParkPosition);
        Play(frames: 60 * Time.StepsPerSecond);
        AwaitPictures();
        ReportScreen(name);
    }
}
