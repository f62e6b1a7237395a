/*
 * Sorts the fader's older, route-specific events by journey, so that whoever holds a Journey can
 * find the two that belong to it. The lookup keeps no state and raises nothing itself; it only
 * picks from the events that FaderEvents declares. In their names a fade in is the curtain closing
 * and a fade out is the curtain opening, as in KroxyParkFader, where AnnounceCovered raises
 * EventFadeInCompleted and AnnounceOpened raises EventFadeOutCompleted. So the FadeIn event goes
 * first, as Covered, and the FadeOut event second, as Opened. Swapping them would tell listeners
 * of an arrival while the screen is still dark.
 */
using static Kroxy.Startup.FaderEvents;

namespace Kroxy.Startup;

using static Place;

/// <summary>Which of the navigator's events belong to which journey.</summary>
static class JourneyNews
{
    /// <summary>
    /// Arms are tried from the top by From and To, and a guard compares the whole journey where two
    /// share both ends: Reload has its own arm while Exit falls through to the last, as FastTravel
    /// does beside CageConstruction. A default half means no event for that moment, so a caller
    /// must expect it. The first entry has no Covered, since its curtain is shut at once without a
    /// journey's closing, and Reload has no Opened, since Travel ends once the screen is covered.
    /// Some events serve several ways: DigSiteSelector to MultidigLocal yields the pair named
    /// FromParkToMultidigLocal, through the arm that takes any start.
    /// </summary>
    public static (QelEvent<KroxyParkFader> Covered, QelEvent<KroxyParkFader> Opened) Of(Journey journey) => journey switch
    {
        (Outside, Park) => (default, EventFadeOutToParkFirstTimeCompleted),
        (Park, Outside) when journey == Journeys.Reload => (EventFadeInFromParkToReloadGameCompleted, default),
        (Park, Park) when journey == Journeys.CageConstruction =>
            (EventFadeInToCompleteCageConstructionCompleted, EventFadeOutFromCompleteCageConstructionCompleted),
        (Puzzle, Puzzle) => (EventFadeInToStartPuzzleCompleted, EventFadeOutToStartPuzzleCompleted),

        (Park, DigSiteSelector) =>
            (EventFadeInFromParkToDigSiteSelectorCompleted, EventFadeOutFromParkToDigSiteSelectorCompleted),
        (DigSiteSelector, Park) =>
            (EventFadeInFromDigSiteSelectorToParkCompleted, EventFadeOutFromDigSiteSelectorToParkCompleted),
        (Park, Expeditions) => (EventFadeInFromParkToExpeditionsCompleted, EventFadeOutFromParkToExpeditionsCompleted),
        (Expeditions, Park) => (EventFadeInFromExpeditionsToParkCompleted, EventFadeOutFromExpeditionsToParkCompleted),
        (Park, Collectables) => (EventFadeInFromParkToCollectablesCompleted, EventFadeOutFromParkToCollectablesCompleted),
        (Collectables, Park) => (EventFadeInFromCollectablesToParkCompleted, EventFadeOutFromCollectablesToParkCompleted),
        (Park, DinoBestiary) => (EventFadeInFromParkToDinoBestiaryCompleted, EventFadeOutFromParkToDinoBestiaryCompleted),
        (DinoBestiary, Park) => (EventFadeInFromDinoBestiaryToParkCompleted, EventFadeOutFromDinoBestiaryToParkCompleted),
        (Park, Reconstruction) => (EventFadeInFromParkToReconstructionCompleted, EventFadeOutFromParkToReconstructionCompleted),
        (Reconstruction, Park) => (EventFadeInFromReconstructionToParkCompleted, EventFadeOutFromReconstructionToParkCompleted),
        (Park, Incubator) => (EventFadeInFromParkToIncubatorCompleted, EventFadeOutFromParkToIncubatorCompleted),
        (Incubator, Park) => (EventFadeInFromIncubatorToParkCompleted, EventFadeOutFromIncubatorToParkCompleted),
        (Park, Multidig) => (EventFadeInFromParkToMultidigCompleted, EventFadeOutFromParkToMultidigCompleted),
        (Multidig, Park) => (EventFadeInFromMultidigToParkCompleted, EventFadeOutFromMultidigToParkCompleted),
        (_, MultidigLocal) => (EventFadeInFromParkToMultidigLocalCompleted, EventFadeOutFromParkToMultidigLocalCompleted),
        (MultidigLocal, Park) => (EventFadeInFromMultidigLocalToParkCompleted, EventFadeOutFromMultidigLocalToParkCompleted),
        (Park, SpectatorPark) => (EventFadeInFromParkToSpectatorParkCompleted, EventFadeOutFromParkToSpectatorParkCompleted),
        (SpectatorPark, Park) => (EventFadeInFromSpectatorParkToParkCompleted, EventFadeOutFromSpectatorParkToParkCompleted),

        (DigSiteSelector, DigSite or SpecialDigSite) =>
            (EventFadeInFromDigSiteSelectorToDigSiteCompleted, EventFadeOutFromDigSiteSelectorToDigSiteCompleted),
        (DigSite, Park) => (EventFadeInFromDigSiteToParkCompleted, EventFadeOutFromDigSiteToParkCompleted),
        (SpecialDigSite, Park) => (EventFadeInFromSpecialDigSiteToParkCompleted, EventFadeOutFromDigSiteToParkCompleted),
        (DigSite, DigSite) => (EventFadeInFromDigSiteToDigSiteAgainCompleted, EventFadeOutFromDigSiteToDigSiteAgainCompleted),

        (Park, Multiplayer) => (EventFadeInFromParkToMultiplayerCompleted, EventFadeOutFromParkToMultiplayerCompleted),
        (Multiplayer, Park) => (EventFadeInFromMultiplayerToParkCompleted, EventFadeOutFromMultiplayerToParkCompleted),
        (Park, Arena) => (EventFadeInFromParkToArenaCompleted, EventFadeOutFromParkToArenaCompleted),
        (Arena, Park) => (EventFadeInFromArenaToParkCompleted, EventFadeOutFromArenaToParkCompleted),
        (Park, PhotoBooth) => (EventFadeInFromParkToPhotoBoothCompleted, EventFadeOutFromParkToPhotoBoothCompleted),
        (PhotoBooth, Park) => (EventFadeInFromPhotoBoothToParkCompleted, EventFadeOutFromPhotoBoothToParkCompleted),
        (Park, Lottery) => (EventFadeInFromParkToLotteryCompleted, EventFadeOutFromParkToLotteryCompleted),
        (Lottery, Park) => (EventFadeInFromLotteryToParkCompleted, EventFadeOutFromLotteryToParkCompleted),
        (Park, DinoLair) => (EventFadeInFromParkToDinoLairCompleted, EventFadeOutFromParkToDinoLairCompleted),
        (DinoLair, Park) => (EventFadeInFromDinoLairToParkCompleted, EventFadeOutFromDinoLairToParkCompleted),
        (Park, Puzzle) => (EventFadeInFromParkToPuzzleCompleted, EventFadeOutFromParkToPuzzleCompleted),
        (Puzzle, Park) => (EventFadeInFromPuzzleToParkCompleted, EventFadeOutFromPuzzleToParkCompleted),
        (Park, MinigameCorrectLevel) =>
            (EventFadeInFromParkToMinigameCorrectLevelCompleted, EventFadeOutFromParkToMinigameCorrectLevelCompleted),
        (MinigameCorrectLevel, Park) =>
            (EventFadeInFromMinigameCorrectLevelToParkCompleted, EventFadeOutFromoMinigameCorrectLevelToParkCompleted),
        (Park, MinigameCorrectDino) =>
            (EventFadeInFromParkToMinigameCorrectDinoCompleted, EventFadeOutFromParkToMinigameCorrectDinoCompleted),
        (MinigameCorrectDino, Park) =>
            (EventFadeInFromMinigameCorrectDinoToParkCompleted, EventFadeOutFromoMinigameCorrectDinoToParkCompleted),
        (Park, MinigameCorrectDinoShadow) =>
            (EventFadeInFromParkToMinigameCorrectDinoShadowCompleted, EventFadeOutFromParkToMinigameCorrectDinoShadowCompleted),
        (MinigameCorrectDinoShadow, Park) =>
            (EventFadeInFromMinigameCorrectDinoShadowToParkCompleted, EventFadeOutFromoMinigameCorrectDinoShadowToParkCompleted),
        (Park, Superminer) => (EventFadeInFromParkToSuperminerCompleted, EventFadeOutFromParkToSuperminerCompleted),
        (Superminer, Park) => (EventFadeInFromSuperminerToParkCompleted, EventFadeOutFromSuperminerToParkCompleted),
        (Park, Superdrill) => (EventFadeInFromParkToSuperdrillCompleted, EventFadeOutFromParkToSuperdrillCompleted),
        (Superdrill, Park) => (EventFadeInFromSuperdrillToParkCompleted, EventFadeOutFromSuperdrillToParkCompleted),
        (Park, Fonts) => (EventFadeInFromParkToFontsCompleted, EventFadeOutFromParkToFontsCompleted),
        (Fonts, Park) => (EventFadeInFromFontsToParkCompleted, EventFadeOutFromoFontsToParkCompleted),

        _ => default,
    };
}
