namespace Kroxy.Startup;

/// <summary>Takes the player from one screen to another behind a fade.</summary>
public sealed class KroxyParkFader : Component
{
    /// <summary>Raised whenever the screen is covered, whatever the destination.</summary>
    public static QelEvent<KroxyParkFader> EventTransitionInCompleted;

    public static QelEvent<KroxyParkFader> EventFadeInFromParkToSpectatorParkCompleted;
    public static QelEvent<KroxyParkFader> EventFadeInFromSpectatorParkToParkCompleted;
    public static QelEvent<KroxyParkFader> EventFadeInFromParkToMinigameCorrectDinoShadowCompleted;
    public static QelEvent<KroxyParkFader> EventFadeInFromMinigameCorrectDinoShadowToParkCompleted;
    public static QelEvent<KroxyParkFader> EventFadeOutToParkFirstTimeStart;
    public static QelEvent<KroxyParkFader> EventFadeOutFromFastTravel;
}
