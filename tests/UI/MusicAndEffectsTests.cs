/*
 * Checks which clips are audible as scenes load, journeys begin and mute settings change. Scenes
 * are registered here with nothing but the music and effects objects in them, and the game's
 * events are raised by hand. Heard reads the speakers' voices, so a clip that plays at zero volume
 * does not count.
 */
namespace Kroxy.Tests.UI;

/// <summary>What is heard where, and what the mute switches do to it.</summary>
public sealed class MusicAndEffectsTests : WorldTest
{
    public MusicAndEffectsTests()
    {
        // The loader's scene stays empty, since the tests raise its completion themselves.
        Scenes.Register(Loader.SceneName, _ => { });
        Scenes.Register("Sound", scene =>
        {
            Kroxy.Content.Sounds.BuildMusic(scene.Add("Music"));
            Kroxy.Content.Sounds.BuildEffects(scene.Add("Effects"));
        });
    }

    static string[] Heard => [.. Speakers.Voices.Where(voice => voice.Volume > 0).Select(voice => voice.Clip.Name)];

    [WorldTheory]
    [InlineData(0, 0, "park reward")]
    [InlineData(1, 0, "park")]
    [InlineData(0, 1, "reward")]
    public void After_a_silent_load_the_mute_settings_hold(int muteSfx, int muteMsx, string heard)
    {
        Preferences.SetInt("MuteSfx", muteSfx);
        Preferences.SetInt("MuteMsx", muteMsx);
        Scenes.Load(Loader.SceneName);
        Scenes.Load("Sound");
        Host.Step();
        // Effects asked for before the loader has completed are dropped, which is why season_end
        // is in none of the expected lists and the reward is.
        KroxySfxManager.PlayOnceSfx("sfx/jingles/season_end");
        Loader.EventLoaderCompleted.FastInvoke();
        KroxySfxManager.PlayOnceSfx("sfx/jingles/reward");
        Host.Run(1);
        Assert.Equal(heard.Split(' '), Heard);
    }

    [WorldFact]
    public void Effects_overlap_or_restart_and_are_heard_without_a_loader()
    {
        Scenes.Load("Sound");
        Host.Step();
        // Two rounds leave two voices of unlock, since PlayOnceSfx adds one each time, but a
        // single upgrade, since PlaySfx starts its sound over.
        for (int i = 0; i < 2; i++)
        {
            KroxySfxManager.PlayOnceSfx("sfx/ui/unlock");
            KroxySfxManager.PlaySfx("sfx/ui/upgrade");
        }
        Assert.Equal(["unlock", "unlock", "upgrade"], Heard);

        // Writing the preference alone tells nobody; the event of the settings button makes the
        // manager look at it.
        Preferences.SetInt("MuteSfx", 1);
        DialogSettings.EventButtonSfxPressed.FastInvoke();
        Host.Step();
        Assert.Empty(Heard);
    }

    [WorldFact]
    public void A_track_fades_out_before_the_last_one_asked_for_begins()
    {
        EnterPark();
        // At 0.3 seconds the park music is still fading. The fight then asks for another track,
        // and the last wish wins: the arena's own track is skipped and does not appear among the
        // started voices.
        SetOff(Place.Park, Place.Arena);
        Host.Run(0.3f);
        Assert.Equal(["park"], Heard);
        MusicCues.BeginFight();
        Host.Run(3);
        Assert.Equal(["park", "arena_battle"], Sounds.Started.Select(voice => voice.Clip.Name));
        Assert.Equal(0.5f, Assert.Single(Speakers.Voices).Volume);
    }

    [WorldFact]
    public void Leaving_during_a_party_starts_the_next_track_at_once()
    {
        EnterPark();
        // The music is already silent, so there is nothing to fade out and the dig track must be
        // heard within a tenth of a second.
        MusicCues.Hush();
        Host.Run(2);
        Assert.Empty(Heard);
        SetOff(Place.DigSiteSelector, Place.DigSite);
        Host.Run(0.1f);
        Assert.Equal(["dig"], Heard);
    }

    [WorldTheory]
    [InlineData(Place.Park, Place.Incubator, "park")]
    [InlineData(Place.DigSiteSelector, Place.DigSite, "")]
    [InlineData(Place.Park, Place.Lottery, "")]   // which has a tune of its own
    public void Only_the_park_music_plays_through_a_restart(Place from, Place to, string heard)
    {
        EnterPark();
        SetOff(from, to);
        Host.Run(2);
        // The restart empties the scene. Music that should go on has to survive the replacement,
        // while in the other cases the manager itself must be gone as well.
        HerokuSessionManager.EventRestartRequested.FastInvoke();
        Scenes.Replace(Loader.SceneName);
        Host.Step(2);
        Assert.Equal((heard, heard != ""), (string.Concat(Heard), MusicManager.IsSingletonCreated));
    }

    /// <summary>
    /// Raises only the event that a journey begins, with no change of scene. The two places must
    /// have a journey between them.
    /// </summary>
    static void SetOff(Place from, Place to) => KroxyParkFader.EventJourneyBegan.FastInvoke(Journeys.Between(from, to)!);

    /// <summary>
    /// The two seconds at the end let the park music fade in before a test changes it.
    /// </summary>
    void EnterPark()
    {
        Scenes.Load("Sound");
        Host.Step();
        Loader.EventLoaderCompleted.FastInvoke();
        Host.Run(2);
    }
}
