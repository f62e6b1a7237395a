namespace Kroxy.Startup;

/// <summary>
/// What the navigator announces. "Fade in" is the moment the screen is covered and the old scenes still live; "fade out" is
/// the moment it is open again. Who treats many journeys alike listens to the three general events.
/// </summary>
public abstract class FaderEvents : Component
{
    /// <summary>A journey sets off, has covered the screen, has opened it again. They precede the journey's own events.</summary>
    public static QelEvent<Journey> EventJourneyBegan, EventJourneyCovered, EventJourneyOpened;

    /// <summary>Raised first of all whenever the screen is covered or open again.</summary>
    public static QelEvent<KroxyParkFader> EventTransitionInCompleted, EventTransitionOutCompleted;

    /// <summary>These two mark the moment the screen begins to open.</summary>
    public static QelEvent<KroxyParkFader> EventFadeOutToParkFirstTimeStart, EventFadeOutFromFastTravel;

    // Into and out of the game, and fades within one place.
    public static QelEvent<KroxyParkFader>
        EventFadeOutToParkFirstTimeCompleted,
        EventFadeInFromParkToReloadGameCompleted,
        EventFadeInToCompleteCageConstructionCompleted, EventFadeOutFromCompleteCageConstructionCompleted,
        EventFadeInToStartPuzzleCompleted, EventFadeOutToStartPuzzleCompleted;

    // Places over the park, and a friend's park.
    public static QelEvent<KroxyParkFader>
        EventFadeInFromParkToDigSiteSelectorCompleted, EventFadeOutFromParkToDigSiteSelectorCompleted,
        EventFadeInFromDigSiteSelectorToParkCompleted, EventFadeOutFromDigSiteSelectorToParkCompleted,
        EventFadeInFromParkToExpeditionsCompleted, EventFadeOutFromParkToExpeditionsCompleted,
        EventFadeInFromExpeditionsToParkCompleted, EventFadeOutFromExpeditionsToParkCompleted,
        EventFadeInFromParkToCollectablesCompleted, EventFadeOutFromParkToCollectablesCompleted,
        EventFadeInFromCollectablesToParkCompleted, EventFadeOutFromCollectablesToParkCompleted,
        EventFadeInFromParkToDinoBestiaryCompleted, EventFadeOutFromParkToDinoBestiaryCompleted,
        EventFadeInFromDinoBestiaryToParkCompleted, EventFadeOutFromDinoBestiaryToParkCompleted,
        EventFadeInFromParkToReconstructionCompleted, EventFadeOutFromParkToReconstructionCompleted,
        EventFadeInFromReconstructionToParkCompleted, EventFadeOutFromReconstructionToParkCompleted,
        EventFadeInFromParkToIncubatorCompleted, EventFadeOutFromParkToIncubatorCompleted,
        EventFadeInFromIncubatorToParkCompleted, EventFadeOutFromIncubatorToParkCompleted,
        EventFadeInFromParkToMultidigCompleted, EventFadeOutFromParkToMultidigCompleted,
        EventFadeInFromMultidigToParkCompleted, EventFadeOutFromMultidigToParkCompleted,
        EventFadeInFromParkToMultidigLocalCompleted, EventFadeOutFromParkToMultidigLocalCompleted,
        EventFadeInFromMultidigLocalToParkCompleted, EventFadeOutFromMultidigLocalToParkCompleted,
        EventFadeInFromParkToSpectatorParkCompleted, EventFadeOutFromParkToSpectatorParkCompleted,
        EventFadeInFromSpectatorParkToParkCompleted, EventFadeOutFromSpectatorParkToParkCompleted;

    // Dig sites.
    public static QelEvent<KroxyParkFader>
        EventFadeInFromDigSiteSelectorToDigSiteCompleted, EventFadeOutFromDigSiteSelectorToDigSiteCompleted,
        EventFadeInFromDigSiteToParkCompleted, EventFadeOutFromDigSiteToParkCompleted,
        EventFadeInFromSpecialDigSiteToParkCompleted,
        EventFadeInFromDigSiteToDigSiteAgainCompleted, EventFadeOutFromDigSiteToDigSiteAgainCompleted;

    // Places instead of the park.
    public static QelEvent<KroxyParkFader>
        EventFadeInFromParkToMultiplayerCompleted, EventFadeOutFromParkToMultiplayerCompleted,
        EventFadeInFromMultiplayerToParkCompleted, EventFadeOutFromMultiplayerToParkCompleted,
        EventFadeInFromParkToArenaCompleted, EventFadeOutFromParkToArenaCompleted,
        EventFadeInFromArenaToParkCompleted, EventFadeOutFromArenaToParkCompleted,
        EventFadeInFromParkToPhotoBoothCompleted, EventFadeOutFromParkToPhotoBoothCompleted,
        EventFadeInFromPhotoBoothToParkCompleted, EventFadeOutFromPhotoBoothToParkCompleted,
        EventFadeInFromParkToLotteryCompleted, EventFadeOutFromParkToLotteryCompleted,
        EventFadeInFromLotteryToParkCompleted, EventFadeOutFromLotteryToParkCompleted,
        EventFadeInFromParkToDinoLairCompleted, EventFadeOutFromParkToDinoLairCompleted,
        EventFadeInFromDinoLairToParkCompleted, EventFadeOutFromDinoLairToParkCompleted,
        EventFadeInFromParkToPuzzleCompleted, EventFadeOutFromParkToPuzzleCompleted,
        EventFadeInFromPuzzleToParkCompleted, EventFadeOutFromPuzzleToParkCompleted,
        EventFadeInFromParkToMinigameCorrectLevelCompleted, EventFadeOutFromParkToMinigameCorrectLevelCompleted,
        EventFadeInFromMinigameCorrectLevelToParkCompleted, EventFadeOutFromoMinigameCorrectLevelToParkCompleted,
        EventFadeInFromParkToMinigameCorrectDinoCompleted, EventFadeOutFromParkToMinigameCorrectDinoCompleted,
        EventFadeInFromMinigameCorrectDinoToParkCompleted, EventFadeOutFromoMinigameCorrectDinoToParkCompleted,
        EventFadeInFromParkToMinigameCorrectDinoShadowCompleted, EventFadeOutFromParkToMinigameCorrectDinoShadowCompleted,
        EventFadeInFromMinigameCorrectDinoShadowToParkCompleted, EventFadeOutFromoMinigameCorrectDinoShadowToParkCompleted,
        EventFadeInFromParkToSuperminerCompleted, EventFadeOutFromParkToSuperminerCompleted,
        EventFadeInFromSuperminerToParkCompleted, EventFadeOutFromSuperminerToParkCompleted,
        EventFadeInFromParkToSuperdrillCompleted, EventFadeOutFromParkToSuperdrillCompleted,
        EventFadeInFromSuperdrillToParkCompleted, EventFadeOutFromSuperdrillToParkCompleted,
        EventFadeInFromParkToFontsCompleted, EventFadeOutFromParkToFontsCompleted,
        EventFadeInFromFontsToParkCompleted, EventFadeOutFromoFontsToParkCompleted;
}
