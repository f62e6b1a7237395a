namespace Kroxy.UI;

/// <summary>Follows the player around the game and tells the music what to do.</summary>
public sealed class MusicCues(MusicManager music)
{
    static QelEvent EventFightBegan, EventFightOver, EventHushed, EventUnhushed;

    /// <summary>The blows begin: their music takes over from that of the preparation.</summary>
    public static void BeginFight() => EventFightBegan.FastInvoke();

    public static void EndFight() => EventFightOver.FastInvoke();

    /// <summary>For a feature that makes music of its own for a while.</summary>
    public static void Hush() => EventHushed.FastInvoke();

    public static void Unhush() => EventUnhushed.FastInvoke();

    public void Subscribe()
    {
        LoginWithFB.EventPlayPressed.Listen(music, music.FadeOut);
        Loader.EventLoaderCompleted.Listen(music, EvLoaderCompleted);
        HerokuSessionManager.EventRestartRequested.Listen(music, music.EvRestartRequested);

        KroxyParkFader.EventJourneyBegan.Listen(music, EvJourneyBegan);
        EventHushed.Listen(music, music.FadeOut);
        EventUnhushed.Listen(music, music.FadeIn);
        EventFightBegan.Listen(music, () => music.SwitchTo(music._MusicArenaBattlePath));
        EventFightOver.Listen(music, () => music.SwitchTo(music._MusicArenaPreparationPath));
    }

    /// <summary>Null where it is silent.</summary>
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
        if (track == TrackOf(journey.From)) return;
        if (track is null) music.FadeOut();
        else music.SwitchTo(track);
    }

    void EvLoaderCompleted()
    {
        music.UpdateMuteMusic();
        music.PlayAudioClip(music._MusicParkPath);
    }
}
