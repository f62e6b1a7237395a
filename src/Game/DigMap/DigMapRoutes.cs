namespace Kroxy.DigMap;

/// <summary>The dialogs of the garage and the map of dig sites, and the events that open them.</summary>
public sealed class DigMapRoutes : Component
{
    public static readonly Route Hangar = new("DialogHangar");

    protected override void OnCreated()
    {
        KroxyParkCellObject_Hangar.EventPressed.Listen(this, _ => Hangar.Open<DialogHangar>(it => it.InitDialog()));
        KroxyDigSiteSelector_Location.EventPressedLocked.Listen(this,
            _ => RouteTo.Info.Open<DialogInfo>(it => it.InitDialogForDigSiteSelectorLocationLocked()));
        KroxyDigSiteSelector_LockedArea.EventPressed.Listen(this,
            _ => RouteTo.Info.Open<DialogInfo>(it => it.InitDialogForDigSiteSelectorAreaLocked()));
    }
}
