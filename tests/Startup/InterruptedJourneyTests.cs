/*
 * Disturbs journeys between places with pauses, Escape, long absences and shutdowns, and checks
 * that the game arrives, keeps its gems and restarts only at home. The constructor enters the park
 * and sets 777 unsaved gems, which serve as the mark of lost or kept progress. PesterUntilArrival
 * disturbs a running journey frame by frame, while ComeHomeToRestart and AssertSoundPark follow a
 * due restart to its end and inspect the new park.
 */
namespace Kroxy.Tests.Startup;

/// <summary>Escape, the task bar and the window's close button in the middle of a journey.</summary>
public sealed class InterruptedJourneyTests : GameTest
{
    /// <summary>Takes in every kind of journey: over the park, instead of it, to a dig site, again, and to a friend.</summary>
    static readonly Place[] Tour =
    [
        Place.Incubator, Place.Park, Place.Puzzle, Place.Park, Place.DigSiteSelector, Place.DigSite, Place.DigSite, Place.Park,
        Place.DigSiteSelector, Place.SpecialDigSite, Place.Park, Place.SpectatorPark, Place.Park,
    ];

    /// <summary>
    /// The sample save has 120 gems, so a 777 found later can only come from this amount, carried
    /// over or saved on the way.
    /// </summary>
    public InterruptedJourneyTests()
    {
        BootIntoPark(SampleSaves.Grown());
        Shared.Gems.Init(777, int.MaxValue);   // not saved yet
    }

    /// <summary>
    /// Empty when nothing plays, so a silent park fails the comparison with "park".
    /// </summary>
    static string Music => MusicManager.singleton._SelectedAudioSource is { IsPlaying: true } heard ? heard.Clip!.Name : "";

    [WorldFact]
    public void Escape_and_minimising_at_every_frame_change_nothing()
    {
        foreach (var place in Tour)
        {
            Assert.True(KroxyParkFader.GoTo(place));
            PesterUntilArrival(place);
        }
        Park._ParkCamera.FastTravelTo(-12);
        // Fast travel stays within the park but counts as a journey, so it is pestered in the same
        // way.
        Assert.Same(Journeys.FastTravel, KroxyParkFader.Underway);
        PesterUntilArrival(Place.Park);
        Assert.Equal(777, Shared.Gems.RealValue);
    }

    [WorldFact]
    public void A_long_absence_at_any_stage_leads_home_to_a_new_and_sound_park()
    {
        foreach (var (place, frames) in (ReadOnlySpan<(Place, int)>)
            [(Place.DigSiteSelector, 5), (Place.Incubator, 12), (Place.Arena, 13), (Place.Lottery, 25), (Place.Puzzle, 45)])
        {
            KroxyParkFader.GoTo(place);
            Host.Step(frames);
            // Guards the frame counts above: a journey that had already ended would make the
            // absence prove nothing.
            Assert.NotNull(KroxyParkFader.Underway);
            StayAway(TimeSpan.FromHours(2));
            // The journey is finished first even after two hours away. The restart comes with the
            // next arrival in the park.
            Until(() => KroxyParkFader.Underway is null);
            ComeHomeToRestart();
            AssertSoundPark();
        }
    }

    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_that_was_paid_for_is_played_to_its_end_before_a_restart(bool serverIsBack)
    {
        KroxyParkFader.GoTo(Place.Superminer);
        Until(() => KroxyParkFader.Underway is null);
        // Two reasons for a restart are tried: a server that returned after an offline start, and
        // a long absence. Neither may break off the game.
        TimeManager.IsOffline = serverIsBack;
        StayAway(serverIsBack ? TimeSpan.Zero : TimeSpan.FromHours(2));
        Host.Run(2);
        Assert.Equal(Place.Superminer, Places.Current);

        // Earned while the restart is due, and expected after it: 777 + 1 = 778.
        Shared.Gems.Earn(1);
        ComeHomeToRestart();
        AssertSoundPark(gems: 778);
    }

    [WorldTheory]
    [InlineData(Place.Incubator, 3)]
    [InlineData(Place.Arena, 13)]
    [InlineData(Place.SpectatorPark, 15)]
    public void Closing_the_window_on_the_way_keeps_everything(Place place, int frames)
    {
        KroxyParkFader.GoTo(place);
        Host.Step(frames);
        Assert.NotNull(KroxyParkFader.Underway);
        App.Shutdown();
        Assert.Equal(777, Stored._BillsNo);
    }

    [WorldFact]
    public void A_reload_covers_the_screen_and_starts_over_with_what_was_played()
    {
        int covered = 0;
        // Counts the covered screen for the reload alone, as other journeys raise the same event.
        KroxyParkFader.EventFadeInCompleted += journey => covered += journey == Journeys.Reload ? 1 : 0;
        KroxyParkManager.EventGameNeedReload.FastInvoke(KroxyParkManager.singleton);
        PressPlay();
        Assert.Equal(1, covered);
        AssertSoundPark();
    }

    void PesterUntilArrival(Place place)
    {
        // Has no step of its own, since pressing a key moves the game on. The limit of 600 lets a
        // stuck journey fail at the assertion below and not hang.
        for (int frame = 0; frame < 600 && KroxyParkFader.Underway is not null; frame++)
        {
            App.Pause(true);
            App.Pause(false);
            Host.Press(Key.Escape);
        }
        Host.Run(0.5f);
        Assert.Equal((place, true, 0), (Places.Current, KroxyGameInput.IsActive, DialogManager.singleton.NumOpenedDialogs));
    }

    /// <summary>Play was pressed long ago.</summary>
    void ComeHomeToRestart()
    {
        KroxyParkFader.GoTo(Place.Park);
        // The loader has to be seen first. The old park would otherwise fulfil the next wait
        // before the restart has begun.
        Until(() => Scenes.IsLoaded(Loader.SceneName));
        Until(() => IsInPark);
    }

    void AssertSoundPark(int gems = 777)
    {
        Host.Run(2);
        Assert.Equal((Place.Park, true, gems, "park"), (Places.Current, KroxyGameInput.IsActive, Shared.Gems.RealValue, Music));
        Assert.True(Park.IsParkEnabled && !Find("Curtain").IsActive);
    }
}
