namespace Kroxy.Park;

/// <summary>What the park does when the player leaves it and comes back, and when Escape is pressed in it.</summary>
sealed class ParkJourneys(KroxyParkManager park)
{
    public void RegisterEvents()
    {
        KroxyParkFader.EventJourneyCovered.Listen(park, EvJourneyCovered);
        DialogManager.EventDeviceButtonBackPressed.Listen(park, EvDeviceButtonBackPressed);
    }

    static string? AnalyticsName(Journey journey) => journey switch
    {
        (Place.Park, Place.PhotoBooth) => "Photobooth.Enter",
        (_, Place.MultidigLocal) => "ParkToMultidigLocal",
        (Place.Park, Place.Multiplayer or Place.Arena) => journey.Name,
        (Place.Park, var place) when place.LiesOverPark => journey.Name,
        (Place.DigSiteSelector or Place.Collectables or Place.DinoBestiary, _) => null,
        (var place, Place.Park) when place.LiesOverPark => journey.Name,
        _ => null,
    };

    void EvJourneyCovered(Journey journey)
    {
        if (journey.To == Place.Outside) return;
        // A park that is unloaded is built anew from the save, so it saves on every way out but the one into a race.
        if (journey.ReturnsToPark || (journey.LeavesPark && journey.To != Place.Multidig)) SaveGame.Save();
        if (AnalyticsName(journey) is { } name) QelAnalytics.Custom(name);

        if (journey.To == Place.DigSiteSelector) park._ParkCamera.MoveToParkCellNow(CameraErrands.Garage);
        if (journey.LeavesPark && journey.To.LiesOverPark) park.DisablePark();
        if (journey.ReturnsToPark && journey.From.LiesOverPark) park.EnablePark();
    }

    void EvDeviceButtonBackPressed(DialogManager dialogs)
    {
        if (!park.IsParkEnabled || !park.InitCompleted || Places.Current != Place.Park) return;
        if (park.GetCell(0) is { HasFocus: true }) dialogs.ShowDialog("DialogExitGame");
        else park._ParkCamera.EvDeviceButtonBackPressed(dialogs);
    }
}
