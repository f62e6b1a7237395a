/*
 * Measures three views of the huge park in one run: the depot, a bone held in the hand, and the
 * map. Measure lets each view settle before it reports, so neither fades nor unpainted pictures
 * count.
 */
using Kroxy.Content;

namespace Kroxy.Bench;

/// <summary>The depot with all 41 crates, a bone carried over a dragon's skeleton, and the whole map.</summary>
sealed class BonesAndMap : Scenario
{
    public override void Run(string[] arguments)
    {
        var park = OpenPark(SampleSaves.Huge());
        park._ParkCamera.MoveToParkCellNow(new(-1));
        Measure("depot");

        Scenes.Find("CrateDino51")!.Get<KroxyParkCellObject_Crate>()!.OnPointerClick();
        Settle();
        Input.Press(Screen.PointOf(Scenes.Find("Truck/dino51_skull")!));
        Input.Move(Screen.Center);
        Measure("carrying a bone");

        KroxyParkFader.GoTo(Place.Park);
        KroxyParkFader.GoTo(Place.DigSiteSelector);
        Measure("map");
    }

    void Settle()
    {
        while (KroxyParkFader.Underway is not null) Frame();
        // These steps draw nothing, so the painting is awaited after them.
        Play(frames: 5 * Time.StepsPerSecond);
        AwaitPictures();
    }

    void Measure(string what)
    {
        Settle();
        ReportScreen(what);
    }
}
