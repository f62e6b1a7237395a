/*
 * Connects the hatchery's events to screens: a press on a device's speed-up button opens the
 * dialog for that device, and the others travel between park and incubator.
 */
namespace Kroxy.Hatchery;

/// <summary>The way to the incubator and back, and its dialog.</summary>
public sealed class HatcheryRoutes : Component
{
    public static readonly Route SpeedUpEgg = new("DialogSpeedUpEgg");

    protected override void OnCreated()
    {
        IncubatorDevice.EventButtonSpeedUpPressed.Listen(this, device =>
            SpeedUpEgg.Open<DialogSpeedUpEgg>(it => it.InitDialog(device)));
        KroxyParkCellObject_Incubator.EventPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Incubator));
        // Waits for the collecting animation to end, so the journey does not cut it short.
        KroxyParkCellObject_Egg.EventAnimCollectCompleted.Listen(this, _ => KroxyParkFader.GoTo(Place.Incubator));
        KroxyIncubatorPage.EventButtonBackPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Park));
    }
}
