using Kroxy.Content;
using Kroxy.Startup;

namespace Kroxy.Bench;

/// <summary>A bone carried over the skeleton of a dragon, the animal with the most parts.</summary>
sealed class CarriedBone : Scenario
{
    public override void Run(string[] arguments)
    {
        var park = OpenPark(SampleSaves.Huge());
        park._ParkCamera.MoveToParkCellNow(new(-1));
        Scenes.Find("CrateDino51")!.Get<KroxyParkCellObject_Crate>()!.OnPointerClick();
        while (KroxyParkFader.Underway is not null) Frame();
        Play(frames: 5 * Time.StepsPerSecond);
        AwaitPictures();
        Input.Press(Screen.PointOf(Scenes.Find("Truck/dino51_skull")!));
        Input.Move(Screen.Center);
        Play(frames: Time.StepsPerSecond);
        ReportScreen("carrying");
    }
}
