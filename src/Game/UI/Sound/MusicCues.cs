/*
 * Turns events from all over the game into orders to the MusicManager. Subscribe connects them
 * with the manager as the listener, since this class is no component. On a journey, TrackOf gives
 * the track of both ends and only a difference changes the music. Battle music belongs to no
 * place, so separate events start it and bring the preparation track back.
 */
namespace Kroxy.UI;

/// <summary>Follows the player around the game and tells the music what to do.</summary>
sealed class MusicCues(MusicManager music)
{
    public void Subscribe()
    {
        LoginWithFB.EventPlayPressed.Listen(music, music.FadeOut);
        Loader.EventLoaderCompleted.Listen(music, EvLoaderCompleted);
        HerokuSessionManager.EventRestartRequested.Listen(music, music.EvRestartRequested);

        KroxyParkFader.EventJourneyBegan.Listen(music, EvJourneyBegan);
        KroxyParkCell_RaveParty.EventStartParty.Listen(music, _ => music.FadeOut());
        KroxyParkCell_RaveParty.EventStopParty.Listen(music, (_, _) => music.FadeIn());

        ArenaButtonStartBattle.EventButtonPressed.Listen(music, EvArenaStartBattlePressed);
        ArenaNetworkButtonStartBattle.EventButtonPressed.Listen(music, EvArenaStartBattlePressed);
        ArenaManager.EventPlayerWon.Listen(music, EvBattleCompleted);
        ArenaManager.EventPlayerLost.Listen(music, EvBattleCompleted);
        ArenaNetworkManager.EventPlayerWon.Listen(music, EvBattleCompleted);
        ArenaNetworkManager.EventPlayerLost.Listen(music, EvBattleCompleted);
        // The battle track starts at the button press, before an opponent is found, so closing the
        // matchmaker has to take it back.
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(music, EvBattleCancelled);
    }

    /// <summary>None where it is silent.</summary>
    string? TrackOf(Place place) => place switch
    {
        Place.DigSite or Place.Multidig or Place.MultidigLocal => music._MusicDiggingPath,
        Place.SpecialDigSite or Place.Superminer or Place.Superdrill => music._MusicMinePath,
        Place.Arena or Place.Multiplayer => music._MusicArenaPreparationPath,
        _ when place.HasTune => null,
        _ => music._MusicParkPath,
    };

    void EvJourneyBegan(Journey journey)
    {
        string? track = TrackOf(journey.To);
        // From DigSite to Multidig the track is the same and plays on without a break. Two places
        // with tunes of their own both give null, so nothing fades twice.
        if (track == TrackOf(journey.From)) return;
        if (track is null) music.FadeOut();
        else music.SwitchTo(track);
    }

    void EvArenaStartBattlePressed() => music.SwitchTo(music._MusicArenaBattlePath);
    void EvBattleCompleted(Component arena) => music.SwitchTo(music._MusicArenaPreparationPath);
    void EvBattleCancelled() => music.SwitchTo(music._MusicArenaPreparationPath);

    void EvLoaderCompleted()
    {
        // The mute setting is applied first, so that the opening track does not sound for a player
        // who has muted it.
        music.UpdateMuteMusic();
        music.PlayAudioClip(music._MusicParkPath);
    }
}
