/*
 * Follows the start of the game through the title into the park, with impatient taps, late
 * servers, pauses and shutdowns on the way. The constructor counts the arrivals in the park, and
 * many tests compare that count to show that Play worked once and was not undone by a restart.
 * BootToTitle waits for the title, while Start returns right after the opening, for tests that
 * interfere with the loading itself.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.Startup;

/// <summary>From the start of the program through the title into the park.</summary>
public sealed class LoaderTests : GameTest
{
    int m_nArrivals;

    /// <summary>
    /// Subscribed before the game starts, so the first arrival is counted too.
    /// </summary>
    public LoaderTests() => KroxyParkManager.EventIntroCompleted += _ => m_nArrivals++;

    static bool SaysNoConnection => Find("StartScreen/NoConnection").IsActive;

    [WorldFact]
    public void Two_taps_on_Play_enter_the_park_once()
    {
        int sessions = 0;
        HerokuSessionManager.EventSessionStarted += () => sessions++;
        BootToTitle(SampleSaves.Grown());
        Tap(PlayButton);
        Tap(PlayButton);
        Until(() => IsInPark);
        Assert.Equal((1, 1, true, "KroxyPark"), (sessions, m_nArrivals, KroxyGameInput.IsActive, Scenes.Active.Name));
    }

    [WorldFact]
    public void Escape_does_nothing_until_Play_is_up_then_closes_what_lies_over_it_and_then_asks()
    {
        int heardBehind = 0;
        DialogManager.EventDeviceButtonBackPressed += _ => heardBehind++;
        Start();
        while (Scenes.Find(PlayButton) is not { IsActive: true }) Host.Press(Key.Escape);
        // The alert lies over Play. The first Escape closes it and must not be heard by the
        // dialogs behind, so the count stays 0; the second one brings the question about leaving.
        NativeAlert.ShowAlert("Cannot open", "There is no browser.", "OK");
        Host.Run(1);
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.Equal((false, false, 0), (App.WantsToQuit, DialogManager.IsAnyOpen, heardBehind));
        Host.Press(Key.Escape);
        UntilDialog(nameof(DialogExitGame));
        Host.Run(1);
        Assert.False(App.WantsToQuit);
        Tap("DialogExitGame/ButtonYes");
        Until(() => App.WantsToQuit);
    }

    [WorldFact]
    public void Nobody_who_has_pressed_Play_is_asked_whether_they_are_leaving()
    {
        BootToTitle(SampleSaves.Grown());
        Tap(PlayButton);
        // Presses Escape at every step from the tap to the arrival, so a single unguarded moment
        // would open a dialog.
        while (!IsInPark)
        {
            Host.Press(Key.Escape);
            Assert.False(DialogManager.IsAnyOpen);
        }
    }

    [WorldFact]
    public void An_account_whose_file_cannot_be_read_stays_signed_in_and_keeps_nobody_from_the_park()
    {
        string id = LocalAccounts.Named("Ann").Id;
        Preferences.SetString($"Account_{SocialType.GPGS}", id);
        // Opened without sharing, so the game's own attempt to read the account fails for the
        // whole test.
        using var held = new FileStream(
            Path.Combine(UserFolder.Folder("accounts"), $"{id}.txt"), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        BootIntoPark(SampleSaves.Grown());
        Assert.True(HerokuSessionManager.CloudLoggedIn);
    }

    [WorldFact]
    public void A_player_who_is_new_here_fetches_the_park_from_the_title()
    {
        BootToTitle();
        Assert.False(Find("StartScreen/SignIn").IsActive);   // nobody has an account yet

        var account = LocalAccounts.Named("Ann");
        int ann = Server.AddPlayer();
        string park = CloudText.PackSave(Json.Write(SampleSaves.Grown().Save));
        // Ann's account is tied to her player first, then her park is uploaded as if from another
        // device.
        Server.Ask(ann, "main/sign_in_social", new SignIn(ann, account.Id, "gpgs"));
        Server.Ask(ann, "main/send_save", new SaveUpload(ann, "Ann", park, CloudText.CheckValue(park), "", "", 1, "there"));
        HerokuSessionManager.RestartGame();
        // Play is still up from before the restart. Without this second the next wait could end on
        // the old title.
        Host.Run(1);
        Until(() => IsPlayUp);
        Tap("StartScreen/SignIn/ButtonSignIn");
        UntilDialog(nameof(DialogPickAccount));
        Tap("Account Ann");
        Until(() => IsInPark);
        // Both the gems and the id are Ann's, so the game has taken over her player and not just
        // copied the park.
        Assert.Equal((120, ann), (Shared.Gems.RealValue, HerokuSessionManager.HerokuId));
    }

    [WorldFact]
    public void Minimising_at_every_frame_of_the_start_changes_nothing()
    {
        Start();
        for (int frame = 0; frame < 1000 && m_nArrivals == 0; frame++)
        {
            // Goes away for eleven seconds before every frame and taps Play whenever it is up. One
            // arrival must come of it.
            StayAway(TimeSpan.FromSeconds(11));
            if (IsPlayUp) Tap(PlayButton);
            Host.Step();
        }
        Assert.Equal((1, true, false), (m_nArrivals, KroxyGameInput.IsActive, TimeManager.IsOffline));
    }

    /// <summary>
    /// The frame counts stop the loading at different stages. The order of the cages in the stored
    /// save shows whether a half loaded park was written over it.
    /// </summary>
    [WorldTheory]
    [InlineData(1)]
    [InlineData(20)]
    [InlineData(45)]
    [InlineData(100)]
    public void Closing_the_window_while_loading_keeps_the_park(int frames)
    {
        Start();
        Host.Step(frames);
        App.Shutdown();
        Assert.Equal(SampleSaves.Grown().Save._DinoCagesOrder, Stored._DinoCagesOrder);
    }

    /// <param name="seconds">After the press on Play.</param>
    [WorldTheory]
    [InlineData(-2)]
    [InlineData(0.5f)]
    [InlineData(2)]
    [InlineData(10)]
    public void Services_that_come_late_cost_no_second_press_and_interrupt_nobody(float seconds)
    {
        Server.Stop();
        BootToTitle(SampleSaves.Grown());
        Assert.True(TimeManager.IsOffline && SaysNoConnection);
        // A negative value means before the press: with -2 the server returns two seconds after
        // the title is up, and the notice is gone before Play is tapped.
        if (seconds < 0) ComeBackAfter(-seconds);
        Assert.Equal(seconds > 0, SaysNoConnection);
        Tap(PlayButton);
        if (seconds > 0) ComeBackAfter(seconds);
        Until(() => IsInPark);
        Host.Run(5);
        // A server that returns after the press leaves the game offline for now. It must not
        // restart under the player, who has been in the park for five seconds.
        Assert.Equal((1, true, seconds > 0), (m_nArrivals, IsInPark, TimeManager.IsOffline));

        Shared.Gems.Add(7, 1);
        int gems = Shared.Gems.RealValue;
        // Coming home from another place is the occasion on which the game takes up the
        // connection. The gems won offline must survive that.
        KroxyParkFader.GoTo(Place.Incubator);
        UntilArrival();
        KroxyParkFader.GoTo(Place.Park);
        Until(() => IsInPark && TimeManager.IsTimeUpdated && HerokuSessionManager.HerokuId > 0);
        Assert.Equal(gems, Shared.Gems.RealValue);

        void ComeBackAfter(float seconds)
        {
            Host.Run(seconds);
            Server.Start();
            Host.Run(1);
        }
    }

    [WorldFact]
    public void A_night_at_the_title_costs_no_second_press()
    {
        BootToTitle(SampleSaves.Grown());
        StayAway(TimeSpan.FromHours(20));
        Host.Run(1);
        Tap(PlayButton);
        Until(() => IsInPark);
        Host.Run(5);
        // A positive time to the next day shows that the clock was set right again after twenty
        // hours at the title.
        Assert.True(IsInPark && TimeManager.GetTimeToNextNewDay() > TimeSpan.Zero);
    }

    [WorldFact]
    public void The_notice_follows_the_connection_while_Play_is_up()
    {
        BootToTitle();
        Assert.False(SaysNoConnection);
        Server.Stop();
        Until(() => SaysNoConnection);
        Server.Start();
        Until(() => !SaysNoConnection && Find("StartScreen/Hint").IsActive);
    }

    [WorldFact]
    public void A_long_pause_leads_through_the_title_back_into_the_park()
    {
        BootIntoPark(SampleSaves.Grown());
        // Leaves the game frozen and without input. The restart has to undo both, or the way back
        // into the park would stall.
        Time.Scale = 0;
        KroxyGameInput.IsActive = false;
        StayAway(TimeSpan.FromHours(2));
        PressPlay();
        // The second arrival is the one after the restart, and the 120 gems come from the save
        // without a conflict.
        Assert.Equal((2, false, 120), (m_nArrivals, SaveUtils.IsConflict, Shared.Gems.RealValue));
    }

    [WorldFact]
    public void A_game_that_is_too_old_offers_the_update_instead_of_Play()
    {
        Start();
        Until(() => KroxyParkManager.IsSingletonCreated);
        // Asks for a minimum version far above the current one after the title has begun to load,
        // so Play has to give way to the update button.
        RemoteSettings.Apply("""{"1MinVersion_Android": "99.00"}""");
        Host.Run(2);
        Tap("StartScreen/ButtonUpdate");
        Assert.False(IsPlayUp);
        Assert.Equal([new Uri(ContentFiles.PathOf("About.html"))], ((QuietDevice)Device.Current).Opened);
    }

    [WorldTheory]
    [InlineData("Unix 6.12.0.1", 6.12f)]
    [InlineData("Microsoft Windows NT 10.0.22631.0", 10f)]
    [InlineData("Unknown.", 0f)]
    public void The_systems_version_is_its_first_number(string description, float version) =>
        Assert.Equal(version, SystemPlatformManager.GetSystemVersion(description));

    static void Start()
    {
        Agree(SampleSaves.Grown());
        Opening.Game();
    }
}
