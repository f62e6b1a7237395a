using static Kroxy.Services.HerokuSessionManager;

namespace Kroxy.Tests.Services;

/// <summary>Who is playing: Dino IDs, new players and sign-ins.</summary>
public sealed class SessionTests : OnlineTest
{
    readonly List<string> m_vHeard = [];

    public SessionTests()
    {
        EventSessionStarted += () => m_vHeard.Add("started");
        EventHerokuLoggedIn += () => m_vHeard.Add("signed in");
        EventCloudDataChanged += (id, save) => m_vHeard.Add($"cloud {id} {save._CloudSave != ""}");
    }

    [WorldFact]
    public void Dino_ids_come_back_and_slips_are_noticed()
    {
        foreach (int id in new[] { 1, 9, 10, 123, 99_999, int.MaxValue })
        {
            Assert.Matches("^[0-9a-f]{2}-[0-9a-f]{4}-[0-9a-f]{4}$", EncodeDinoID(id));
            Assert.Equal(id, DecodeDinoID(EncodeDinoID(id).ToUpperInvariant().Replace("-", "")));
        }
        Assert.StartsWith("15-", EncodeDinoID(123));
        Assert.Equal("Player #Local", UserName);
        Assert.All(new[] { "Local", "", "15", "15-0000-0000-0", "15" + EncodeDinoID(124)[2..] },
            slip => Assert.Equal(-1, DecodeDinoID(slip)));
    }

    [WorldFact]
    public void Play_makes_exactly_one_player_though_the_server_refuses_at_first()
    {
        Boot();
        Server.Trial.Fail = true;
        Init();
        Host.Run(6);
        Assert.Equal(0, HerokuId);
        Assert.Equal(["started"], m_vHeard);

        Server.Trial.Fail = false;
        Host.Run(11);
        Init();
        Host.Run(6);
        Assert.Equal((1, 1), (HerokuId, Server.Database.Number("SELECT count(*) FROM players")));
    }

    [WorldFact]
    public void A_failed_sign_in_keeps_the_id_and_announces_no_cloud_save()
    {
        Server.BePlayer();
        Boot();
        SaveUtils.BeginSignIn();
        Server.Trial.Fail = true;
        SignIn("Ann");
        Assert.Equal(["started"], m_vHeard);
        Assert.Equal((1, false), (HerokuId, SaveUtils.CloudLogin));
    }

    [WorldTheory]
    [InlineData(false, "cloud 1 True,signed in")]
    [InlineData(true, "started,signed in")]
    public void Signing_in_brings_the_accounts_player_and_its_save_unless_that_is_damaged(bool damaged, string heard)
    {
        SampleSaves.New().Store();
        Boot();
        SignIn("Ann");
        SaveGame.SaveAndUpload();
        Host.Step(3);
        LogoutGPGS();
        Server.BePlayer();
        m_vHeard.Clear();

        Server.Trial.WrongCrc = damaged;
        SignIn("ANN");
        Assert.Equal((1, heard), (HerokuId, string.Join(",", m_vHeard)));
    }

    [WorldFact]
    public void A_sign_in_without_a_server_is_made_up_for_and_the_park_reaches_the_cloud()
    {
        SampleSaves.New().Store();
        Boot();
        Server.Stop();
        Until(() => !IsInternetConnection);
        SaveUtils.BeginSignIn();
        SignIn("Ann");

        Server.Start();
        Until(() => m_vHeard.Contains("signed in"));
        SaveGame.SaveAndUpload();
        Until(() => Server.Database.Number("SELECT uid FROM saves") == HerokuId);
    }

    [WorldFact]
    public void A_refused_sign_in_leaves_the_last_accounts_save_alone_and_is_asked_again()
    {
        SampleSaves.New().Store();
        Boot();
        SignIn("Ann");
        SaveGame.SaveAndUpload();
        Until(() => SavesInTheCloud().Count == 1);
        string anns = SavesInTheCloud()[0];
        LogoutGPGS();

        (Server.Trial.Only, Server.Trial.Fail) = ("sign_in_social", true);
        SignIn("Bob");
        Shared.Coins.Add(1, 1);
        SaveGame.SaveAndUpload();
        Host.Run(1);
        Assert.True(IsSignInUnconfirmed);

        Server.Trial.Fail = false;
        Until(() => !IsSignInUnconfirmed);
        SaveGame.SaveAndUpload();
        Until(() => SavesInTheCloud().Count == 2);
        Assert.Equal((2, anns), (HerokuId, SavesInTheCloud()[0]));

        List<string> SavesInTheCloud() => Server.Database.Rows(row => row.GetString(0), "SELECT save FROM saves ORDER BY uid");
    }

    [WorldFact]
    public void An_id_from_another_database_is_given_up_and_its_new_owner_left_alone()
    {
        SampleSaves.New().Store();
        Boot();
        Init();
        UntilHeard(() => HerokuFriends.IsOnline);
        Server.Stop();
        UntilHeard(() => !HerokuSocketClient.IsConnected);
        foreach (string file in Directory.GetFiles(Server.Options.Folder, "services.db*")) File.Delete(file);
        Server.Start();
        int stranger = Server.AddPlayer();

        UntilHeard(() => HerokuId > stranger && HerokuFriends.IsOnline);

        Assert.Equal(1, Server.Database.Number("SELECT count(*) FROM players WHERE uid = $1 AND alias = ''", stranger));
    }

    [WorldFact]
    public void Settings_that_were_refused_are_asked_for_again()
    {
        (Server.Trial.Only, Server.Trial.Fail) = ("get_settings", true);
        Boot();
        Host.Run(1);
        Assert.False(RemoteSettingsLoader.IsChallengeEnabled);
        Server.Trial.Fail = false;
        Until(() => RemoteSettingsLoader.IsChallengeEnabled);
    }

    [WorldFact]
    public void A_silent_sign_in_never_asks()
    {
        Boot();
        LocalAccounts.Picker = _ => Assert.Fail("The player was asked.");
        LoginToGPGS(silent: true);
        Host.Step(3);
        Assert.False(CloudLoggedIn || HerokuAccountGPGS.IsEnabled);
    }

    [WorldTheory]
    [InlineData("DE", 15, true)]
    [InlineData("de", 16, false)]
    [InlineData("US", 12, true)]
    [InlineData("US", 13, false)]
    public void Children_are_neither_signed_in_nor_counted_nor_registered(string region, int age, bool underage)
    {
        Device.Current = new QuietDevice { Region = region };
        Boot(age);
        NotificationsManager.singleton.IsEnabled = true;
        SignIn("Ann");
        QelAnalytics.Custom("Dug", new Dictionary<string, object> { ["bones"] = 3 });
        QelAnalytics.FlushEvents();
        Host.Step(3);

        int expected = underage ? 0 : 1;
        Assert.Equal(!underage, CloudLoggedIn);
        Assert.Equal(expected, Server.Database.Number("""SELECT count(*) FROM events WHERE details = '{"bones":3}'"""));
        Assert.Equal(expected, Server.Database.Number("SELECT count(*) FROM push_tokens"));
    }

    [WorldFact]
    public void The_push_token_follows_the_player_to_another_account_also_after_a_restart()
    {
        Boot();
        NotificationsManager.singleton.IsEnabled = true;
        SignIn("Ann");
        LogoutGPGS();
        Restart();
        NotificationsManager.singleton.IsEnabled = true;
        SignIn("Bob");
        Assert.Equal([2], Server.Database.Rows(row => row.GetInt32(0), "SELECT uid FROM push_tokens"));
    }

    [WorldTheory]
    [InlineData("switches reminders off")]
    [InlineData("turns out to be eight")]
    public void The_push_token_is_taken_back_when_a_player(string does)
    {
        Boot();
        NotificationsManager.singleton.IsEnabled = true;
        SignIn("Ann");
        Assert.Equal(1, Server.Database.Number("SELECT count(*) FROM push_tokens"));

        Server.Trial.Fail = true;
        if (does.StartsWith("switches")) NotificationsManager.singleton.IsEnabled = false;
        else ParentalControl.EvAgeChanged(8);
        Host.Run(1);
        Server.Trial.Fail = false;
        Until(() => Server.Database.Number("SELECT count(*) FROM push_tokens") == 0);
    }

    [WorldFact]
    public void Social_friends_are_the_computers_other_accounts_that_play()
    {
        int bob = Server.AddPlayer();
        Server.Database.Run("INSERT INTO accounts VALUES ('fb', $1, $2)", LocalAccounts.Named("Bob").Id, bob);
        LocalAccounts.Named("Cleo");
        Boot();
        LocalAccounts.Picker = choice => choice.Create("Ann");
        LoginToFB();
        Until(() => FacebookEnabled);
        GetFriendsFB();
        Host.Step(5);
        Assert.Equal([bob], HerokuAccountFacebook.FriendsList);

        LogoutFB();
        Assert.False(FacebookEnabled || HerokuAccountFacebook.IsPluginLoggedIn);
    }
}
