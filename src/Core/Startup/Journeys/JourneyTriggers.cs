namespace Kroxy.Startup;

/// <summary>What sets off a journey in the core. The ways to the features and back are in their routes.</summary>
static class JourneyTriggers
{
    public static void RegisterEvents(KroxyParkFader fader)
    {
        DialogExitGame.EventButtonExitGamePresse.Listen(fader, () => KroxyParkFader.Go(Journeys.Exit));
        KroxyCameraPark.EventFastTravelBegin.Listen(fader, _ => KroxyParkFader.Go(Journeys.FastTravel));
        KroxyParkManager.EventFadeInToCompleteCageConstruction.Listen(fader, _ => KroxyParkFader.Go(Journeys.CageConstruction));
        KroxyParkManager.EventGameNeedReload.Listen(fader, _ => KroxyParkFader.Go(Journeys.Reload));
    }
}
