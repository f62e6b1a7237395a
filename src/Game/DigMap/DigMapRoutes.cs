/*
 * Links presses in the park and on the map to places and dialogs, all set up in OnCreated. The
 * vehicle leads to the map, an open location to its dig site and the back button to the park, each
 * through the fader, while the hangar and locked spots open a dialog instead.
 */
namespace Kroxy.DigMap;

/// <summary>The ways from the garage over the map to the dig sites, and the dialogs on them.</summary>
public sealed class DigMapRoutes : Component
{
    public static readonly Route Hangar = new("DialogHangar");

    protected override void OnCreated()
    {
        KroxyParkCellObject_Hangar.EventPressed.Listen(this, _ => Hangar.Open<DialogHangar>(it => it.InitDialog()));
        KroxyParkCellObject_Vehicle.EventPressed.Listen(this, _ => KroxyParkFader.GoTo(Place.DigSiteSelector));
        KroxyDigSiteSelector_LocationNormal.EventPressed.Listen(this, _ => KroxyParkFader.GoTo(Place.DigSite));
        KroxyDigSiteSelector_LocationSpecial.EventPressed.Listen(this, _ => KroxyParkFader.GoTo(Place.SpecialDigSite));
        KroxyDigSiteSelector_ButtonBack.EventPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Park));
        // Heard on KroxyDigSiteSelector_Location, unlike open locations, whose normal and special
        // types lead to different places.
        KroxyDigSiteSelector_Location.EventPressedLocked.Listen(this,
            _ => RouteTo.Info.Open<DialogInfo>(it => it.InitDialogForDigSiteSelectorLocationLocked()));
        KroxyDigSiteSelector_LockedArea.EventPressed.Listen(this,
            _ => RouteTo.Info.Open<DialogInfo>(it => it.InitDialogForDigSiteSelectorAreaLocked()));
    }
}
