/*
 * Turns journey and marker events into camera moves. Markers lead to their column by fast travel,
 * a trip to the dig sites pulls the view along after a pause, and the first entry zooms it in.
 * Once a journey is covered, the starting position for the next park is set on the camera's class
 * rather than on this camera, which may be replaced.
 */
namespace Kroxy.Park;

/// <summary>Where journeys and the top panel's markers send the park's camera.</summary>
public sealed class CameraErrands(KroxyCameraPark camera)
{
    /// <summary>Where the jeep stands, and the online arena, where the way to friends begins and ends.</summary>
    public static readonly GridPoint Garage = new(-1), FriendsCorner = new(-6);

    public void RegisterStaticEvents()
    {
        KroxyParkFader.EventJourneyBegan.Listen(camera, EvJourneyBegan);
        KroxyParkFader.EventJourneyCovered.Listen(camera, EvJourneyCovered);
        KroxyParkFader.EventFadeOutStart.Listen(camera, journey =>
        {
            if (journey == Journeys.FirstEntry) camera.StartRoutine(ZoomIn());
        });
        KroxyTopPanelCageBox.EventPressed.Listen(camera, marker => camera.FastTravelTo(marker.ParkPosition.X));
        KroxyTopPanelOpening.EventPressed.Listen(camera, marker => camera.FastTravelTo(marker.Column));
        KroxyTopPanelColumnMarker.EventPressed.Listen(camera, marker => camera.FastTravelTo(marker._ParkPositionX));
    }

    void EvJourneyBegan(Journey journey)
    {
        if (journey.To == Place.DigSiteSelector) camera.StartRoutine(FollowVehicle());
    }

    /// <summary>A park that is built anew begins where the player left it.</summary>
    void EvJourneyCovered(Journey journey)
    {
        // The order counts: a journey from one spectator park to another takes the first case.
        // Coming home begins at column -6; any other replacement keeps the cell for which the
        // camera is heading, even in mid-move.
        if (journey.To == Place.SpectatorPark) KroxyCameraPark.ResetInitPosition();
        else if (journey.From == Place.SpectatorPark) KroxyCameraPark.SetInitPos(FriendsCorner);
        else if (journey.To.ReplacesPark) KroxyCameraPark.SetInitPos(camera.DestParkPosition);
    }

    IEnumerator<Wait> FollowVehicle()
    {
        yield return Wait.Seconds(camera._DelayTimeButtonGoPressed);
        camera.MoveToParkCell(Garage.Beside(-1), camera._MoveTimeButtonGoPressed, curve: camera._AnimButtonGoPressed);
    }

    IEnumerator<Wait> ZoomIn()
    {
        var eye = camera._Camera;
        float size = eye.HalfHeight, extra = camera._ZoomOutExtraOrthographicSize;
        try
        {
            // Runs in game time: with half of the extra left, the view is still half the extra too
            // large. An extra of zero skips the loop, so nothing is divided by it.
            for (float left = extra; left > 0; left -= camera._ZoomOutSpeed * Time.Delta)
            {
                eye.HalfHeight = size + extra * Maths.SmoothStep(left / extra);
                yield return Wait.NextFrame;
            }
        }
        finally { eye.HalfHeight = size; }
    }
}
