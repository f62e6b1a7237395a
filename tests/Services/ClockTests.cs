/*
 * Tests TimeManager and the session's pause and restart rules by moving Time.Device, the
 * computer's clock, by hand. TimeManager.Now follows that clock, NowUTC the server's, and a new
 * day begins at four. Restarts are counted and lead to an empty scene, so a test can go on after
 * one. StayAway plays an absence; other tests let the clock jump or leave the window open.
 */
namespace Kroxy.Tests.Services;

/// <summary>The game's clock, with a server and without, and through pauses.</summary>
public sealed class ClockTests : OnlineTest
{
    int m_nRestarts;

    public ClockTests()
    {
        // An empty Loader scene keeps a restart from booting the whole game again in the middle of
        // a test.
        Scenes.ReplaceBuilder(Loader.SceneName, _ => { });
        HerokuSessionManager.EventRestartRequested += () => m_nRestarts++;
    }

    [WorldFact]
    public void The_park_lives_by_its_own_computer_whatever_the_services_say_or_whether_they_are_there()
    {
        Server.Stop();
        Scenes.Load(SystemScene.Name);
        Host.Run(5);
        Time.Device.Shift(TimeSpan.FromMinutes(20));   // in sleep no seconds pass
        Restart();
        AssertAbout(Time.Device.Now, TimeManager.Now);
        Assert.Equal(0, TimeManager.GetDaysCounter());

        // A server two hours behind shows which clock each property follows: after the update Now
        // still agrees with the computer, and only NowUTC goes with the server.
        var elsewhere = DeviceClock.StoppedAt(Time.Device.GetUtcNow().AddHours(-2));
        Server.Start(elsewhere);
        Until(() => TimeManager.IsTimeUpdated, seconds: 20);
        AssertAbout(Time.Device.Now, TimeManager.Now);
        AssertAbout(elsewhere.GetUtcNow().UtcDateTime, TimeManager.NowUTC);
    }

    [WorldTheory]
    [InlineData(59, 0)]
    [InlineData(61, 1)]
    public void The_day_begins_at_four(int minutesAfterThree, int day)
    {
        // 59 minutes after three is 3:59 and still day 0; 61 is 4:01 and day 1. A DateTime without
        // a kind is taken as local, so four means four on the player's clock.
        var moment = new DateTimeOffset(new DateTime(2018, 10, 11, 3, 0, 0).AddMinutes(minutesAfterThree));
        Time.Device.Advance(moment - Time.Device.GetUtcNow());
        Boot();
        Assert.Equal(day, TimeManager.GetDaysCounter());
    }

    [WorldFact]
    public void Only_a_real_date_restarts_a_game_that_plays_offline()
    {
        Boot();
        TimeManager.IsOffline = true;
        // The server answers, but with "fail" in place of a date. That is logged as a parse error
        // and must not end the offline game.
        Server.Trial.Fail = true;
        StayAway(TimeSpan.Zero);
        Host.Step(3);
        ExpectError("Failed Parse = fail");
        Assert.Equal(0, m_nRestarts);

        Server.Trial.Fail = false;
        // The same short absence now brings a readable date, and this alone causes the restart.
        StayAway(TimeSpan.Zero);
        Host.Step(3);
        Assert.Equal(1, m_nRestarts);
    }

    /// <summary>
    /// From noon, 59 minutes are short and 61 are long. In the third case 3.9 hours is 3:54, so ten
    /// minutes lead past four and restart the game despite the short pause.
    /// </summary>
    [WorldTheory]
    [InlineData(12, 59, false)]
    [InlineData(12, 61, true)]
    [InlineData(3.9, 10, true)]
    public void A_resume_is_announced_in_order_unless_the_pause_was_long_or_a_day_began(double hour, int minutes, bool restarts)
    {
        Time.Device.Advance(Time.Device.Now.Date.AddDays(1).AddHours(hour) - Time.Device.Now);
        Boot();
        var heard = new List<string>();
        // The handlers are added in the reverse of the expected order, so the order heard comes
        // from the events and not from the subscriptions.
        HerokuSessionManager.EventPostOnApplicationPause += paused => heard.Add($"post {paused}");
        HerokuSessionManager.EventOnApplicationPause += paused => heard.Add($"on {paused}");
        HerokuSessionManager.EventPreOnApplicationPause += paused => heard.Add($"pre {paused}");
        var left = TimeManager.Now;

        StayAway(TimeSpan.FromMinutes(minutes));

        AssertAbout(left.AddMinutes(minutes), TimeManager.Now);
        // With a restart the resume is not announced at all: only the three events of the pause
        // are heard.
        Assert.Equal("pre True,on True,post True" + (restarts ? "" : ",pre False,on False,post False"), string.Join(",", heard));
        Assert.Equal(restarts ? 1 : 0, m_nRestarts);
    }

    [WorldTheory]
    [InlineData(10, false, "True,False", 0)]
    [InlineData(61, false, "True", 1)]
    [InlineData(61, true, "True", 1)]
    public void A_computer_that_slept_counts_as_an_absence(int minutes, bool secondsRunOn, string pauses, int restarts)
    {
        Time.Device.Advance(Time.Device.Now.Date.AddDays(1).AddHours(12) - Time.Device.Now);
        Boot();
        var heard = new List<bool>();
        HerokuSessionManager.EventOnApplicationPause += heard.Add;

        var awake = TimeSpan.FromSeconds(Time.Real);
        // The new clock starts earlier by the time already run and is then advanced by it. Its
        // count of seconds thus continues where the old one stood, while its date has jumped by
        // the minutes slept. With secondsRunOn the date does not jump here.
        Time.Device = DeviceClock.StoppedAt(Time.Device.GetUtcNow().AddMinutes(secondsRunOn ? 0 : minutes) - awake);
        Time.Device.Advance(awake);
        if (secondsRunOn)
        {
            // Here the seconds pass together with the date, so the absence shows only in the pause
            // and resume that follow.
            Time.Device.Advance(TimeSpan.FromMinutes(minutes));
            App.Pause(true);   // as the window does after a standstill
            App.Pause(false);
        }
        Host.Step(5);
        Assert.Equal((pauses, restarts), (string.Join(",", heard), m_nRestarts));
    }

    [WorldTheory]
    [InlineData(4, 0, 9, 0)]
    [InlineData(4, 0, 11, 1)]
    [InlineData(4, 6, 6, 0)]
    [InlineData(12, 0, 11, 0)]
    public void Whoever_comes_back_to_an_open_window_on_a_new_day_gets_a_fresh_start(
        int hour, int minutesBeforeKey, int minutesAfterKey, int restarts)
    {
        // The clock starts a minute before the hour. In the first two cases the key comes at 3:59
        // and the move at 4:08 or 4:10; only the longer idle time restarts. In the third the key
        // comes at 4:05, after the day began. At noon no day begins at all.
        Time.Device.Advance(Time.Device.Now.Date.AddDays(1).AddHours(hour).AddMinutes(-1) - Time.Device.Now);
        Boot();
        Host.Run(minutesBeforeKey * 60);
        Input.Strike(Key.Left);
        Host.Run(minutesAfterKey * 60);
        // The new day alone restarts nothing; the game waits for the player's next input.
        Assert.Equal(0, m_nRestarts);
        Input.Move(new(100, 100));
        Host.Step(2);
        Assert.Equal(restarts, m_nRestarts);
    }

    [WorldFact]
    public void A_server_that_kept_silent_is_asked_again_without_being_told_to()
    {
        bool failed = false;
        var patience = NetTransporter.Timeout;
        (Server.Trial.Silent, NetTransporter.Timeout) = (true, TimeSpan.FromMilliseconds(50));
        Scenes.Load(SystemScene.Name);
        TimeManager.EventServerTimeUpdateFailed += () => failed = true;
        Until(() => failed);

        (Server.Trial.Silent, NetTransporter.Timeout) = (false, patience);
        // Nothing in the test asks again; the game has to do so itself within 16 seconds.
        Until(() => TimeManager.IsTimeUpdated, seconds: 16);
    }

    [WorldFact]
    public void Remote_settings_reach_the_balance_and_the_version_checks()
    {
        Boot();
        Host.Step(3);
        Assert.True(RemoteSettingsLoader.IsChallengeEnabled && AppInfo.IsAppVersionUpToDate() && !AppInfo.IsUpdateRequired());
        int coins = Shared.Gameplay._StartMoney;

        // "StartGems " is recognised in spite of the space at its end. Coins are not mentioned and
        // keep their value, and a time scale of 0.5 halves the booth's activity time.
        RemoteSettings.Apply(
            """{"StartGems ":99,"IncomeTimeScale":0.5,"1CurrentVersion_Android":"99.01","1MinVersion_Android":"99"}""");

        var booth = Economy.One<TicketBoothSO>()._TicketBoothLevels[1];
        Assert.Equal(
            (99, coins, booth._ActivityTime / 2), (Shared.Gameplay._StartBills, Shared.Gameplay._StartMoney, booth.ActivityTime));
        Assert.True(!RemoteSettingsLoader.IsChallengeEnabled && !AppInfo.IsAppVersionUpToDate() && AppInfo.IsUpdateRequired());
    }

    [WorldFact]
    public void Stored_dates_and_countdowns_keep_their_form()
    {
        var date = new DateTime(2020, 1, 1, 0, 30, 5);
        Assert.Equal("1/1/2020 12:30:05 AM", UtilTime.SaveTime(date));
        // Accepts the narrow no-break space before AM that some cultures write. A text that is no
        // date, as on the next line, gives the current time.
        Assert.Equal(date, UtilTime.LoadTime("1/1/2020 12:30:05\u202fAM"));
        Assert.Equal(TimeManager.Now, UtilTime.LoadTime("yesterday"));
        // 90061 seconds are 86400 + 3600 + 60 + 1, one of each unit.
        UtilTime.CalcTime(90061, out int days, out int hours, out int minutes, out int seconds);
        Assert.Equal("01d 01h 01m 01s", UtilTime.FormatTime(days, hours, minutes, seconds));
        // The form without days does not fold 100 hours into days, and a negative second keeps its
        // sign before the padding.
        Assert.Equal("100h 00m -03s", UtilTime.FormatTime(100, 0, -3));
    }

    /// <summary>
    /// Allows for the frames that pass between setting a clock and reading it.
    /// </summary>
    static void AssertAbout(DateTime expected, DateTime actual) => Assert.Equal(expected, actual, TimeSpan.FromSeconds(0.2));
}
