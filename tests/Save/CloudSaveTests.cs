/*
 * Runs the cloud save code against a test server with a database, with one player signed in. The
 * constructor starts a park of 500 coins and downloads once, while the cloud is still empty;
 * UploadElsewhere then plays the other computer, mostly with 900 coins, so the coins in the cloud
 * tell whose park is there. Requests are only answered while the host steps, so Settle or Download
 * must come before a check of their outcome. m_nQuestions and m_nRestarts count how often the
 * player was asked, or a restart was requested without asking.
 */
using System.Text.Json.Nodes;

namespace Kroxy.Tests.Save;

/// <summary>One signed-in player against the real services; the "other computer" uploads straight to them.</summary>
public sealed class CloudSaveTests : SaveTest
{
    readonly TestServer m_pServer = new();
    int m_nQuestions;
    int m_nRestarts;

    public CloudSaveTests()
    {
        m_pServer.BePlayer();
        _ = SystemManager.singleton;
        HerokuSessionManager.singleton.Object.Get<HerokuAccountGPGS>()!.Network = new SignedIn();
        SaveUtils.EventVersionConflict += () => m_nQuestions++;
        SaveUtils.EventRestartRequested += () => m_nRestarts++;
        // The loader scene is built empty, so that a test can load it without setting off the real
        // loading.
        Scenes.ReplaceBuilder(Loader.SceneName, _ => { });
        Start(Park(500, 1, 2));
        // Without this first look at the cloud, the uploads of the tests would still have to wait
        // for one.
        Download();
    }

    /// <summary>
    /// Reads the database directly, past the client and the faults set in Trial, so it shows what
    /// is stored even when downloads are made to fail. The tests take null to mean that nothing was
    /// uploaded.
    /// </summary>
    SaveFile? InTheCloud => Json.Read<SaveFile>(CloudText.UnpackSave(Column("save", "saves").FirstOrDefault("")));

    static string UploadedId => Preferences.GetString(CloudHistory.UploadedIdKey);

    [WorldFact]
    public void Only_forced_saves_go_up_and_the_newest_waits_its_turn()
    {
        // A plain save stays on this computer.
        SaveGame.Save();
        Settle();
        Assert.Null(InTheCloud);

        for (int i = 0; i < 3; i++)
        {
            Shared.Coins.Add(1, 1);
            SaveGame.SaveAndUpload();
        }
        // No step has run yet, so nothing can have been accepted. Of the three saves the last must
        // win: 500 and three times 1 makes 503.
        Assert.Equal("", UploadedId);
        Settle();

        Assert.Equal((503, Stored._SaveId), (InTheCloud!._CoinsNo, UploadedId));
        // Unpack leaves the shortened keys as they are, whereas UnpackSave, used by InTheCloud,
        // gives the full names back.
        Assert.DoesNotContain("_CoinsNo", CloudText.Unpack(Column("save", "saves")[0]));
    }

    [WorldFact]
    public void What_the_service_refuses_does_not_count_and_the_next_save_tries_again()
    {
        m_pServer.Trial.Fail = true;

        SaveGame.SaveAndUpload();
        Settle();

        // A refusal must leave no trace of success, neither the id nor the two times, or the next
        // save would not try again.
        Assert.Equal(("", DateTime.MinValue, false), (UploadedId, BackupSave.BackupTime, Preferences.Has("GPGS_SaveTime")));

        m_pServer.Trial.Fail = false;
        SaveGame.SaveAndUpload();
        Settle();
        Assert.Equal((Stored._SaveId, 1), (UploadedId, Column("save", "backups").Count));
    }

    [WorldFact]
    public void Closing_the_window_uploads_and_remembers_it()
    {
        SaveFile? uploaded = null;
        HerokuCloudSave_Platform.EventSaveAccepted += _ => uploaded = InTheCloud;
        Shared.Coins.Add(1, 1);

        // No Settle follows, so the shutdown itself has to see the upload through. The handler
        // reads the cloud at the moment of acceptance.
        App.Shutdown();

        Assert.Equal((501, UploadedId), (uploaded!._CoinsNo, uploaded._SaveId));
    }

    /// <summary>
    /// The wording of each case steers the set-up through Contains and EndsWith, so a changed text
    /// changes the test. A save that names our last upload as its _BranchId continues our park and
    /// is taken with a restart, but only if it is found in time and we have not saved since.
    /// Otherwise the player is asked. Equal, own and damaged saves are passed over.
    /// </summary>
    [WorldTheory]
    [InlineData("another park", 1, 0)]
    [InlineData("the same park", 0, 0)]
    [InlineData("our own", 0, 0)]
    [InlineData("our upload continued", 0, 1)]
    [InlineData("our upload continued, found late", 1, 0)]
    [InlineData("our upload continued, but so did we", 1, 0)]
    [InlineData("damaged", 0, 0)]
    public void A_cloud_save_is_passed_over_or_taken_or_asked_about(string what, int questions, int restarts)
    {
        SaveGame.SaveAndUpload();
        Settle();
        var theirs = Stored;
        theirs._CoinsNo = what == "the same park" ? 500 : 900;
        theirs._BranchId = what.Contains("continued") ? UploadedId : "";
        UploadElsewhere(theirs, what == "our own" ? HerokuSessionManager.PlayerGUID : "elsewhere");
        m_pServer.Trial.WrongCrc = what == "damaged";
        if (what.EndsWith("so did we")) SaveGame.Save();

        SaveUtils.DownloadOnArrival();
        // Five seconds pass before the answer is handled; by then the player may be playing, so a
        // silent restart is out of the question.
        if (what.EndsWith("late")) Time.Device.Advance(TimeSpan.FromSeconds(5));
        Settle();

        // A conflict stands exactly when the player was asked or a restart was requested.
        Assert.Equal((questions, restarts, questions + restarts > 0), (m_nQuestions, m_nRestarts, SaveUtils.IsConflict));
    }

    [WorldFact]
    public void The_chosen_cloud_save_is_what_is_played_after_the_restart()
    {
        SaveGame.DressRoomFile.SupportDecorationGive("hat_cap");
        string theirId = UploadElsewhere(Park(900))._SaveId!;
        Download();
        // While the question is open, an upload must not overwrite the save that it is about.
        SaveGame.SaveAndUpload();
        Settle();
        Assert.Equal(900, InTheCloud!._CoinsNo);

        SaveUtils.RestartWithCloudSave();
        Settle();
        SaveUtils.ReplaceLocalSave();
        Start();

        // The save taken over remembers the cloud save as its branch but carries this player's own
        // id.
        Assert.Equal((900, theirId, HerokuSessionManager.PlayerGUID), (Shared.Coins.RealValue, Stored._BranchId, Stored._Guid));
        // The hat was given only here, so its absence shows that the dress room was replaced along
        // with the park.
        Assert.Equal((0, false, false),
            (SaveGame.DressRoomFile.NumAvailableItems("hat_cap"), SaveUtils.IsConflict, SaveUtils.ReloadCloudData));
    }

    [WorldFact]
    public void A_game_that_was_left_open_uploads_nothing_over_what_was_played_elsewhere()
    {
        SaveGame.SaveAndUpload();
        Settle();
        UploadElsewhere(Park(900));
        // The first attempt finds the foreign save and holds back without a word; the second one
        // asks. Neither may touch the 900 coins.
        foreach (int questions in (int[])[0, 1])
        {
            SaveGame.SaveAndUpload();
            Settle();
            Assert.Equal((questions, 900), (m_nQuestions, InTheCloud!._CoinsNo));
        }
    }

    [WorldFact]
    public void Back_from_a_second_accounts_park_the_first_accounts_is_asked_about()
    {
        SaveGame.SaveAndUpload();
        Settle();
        var (first, guid) = (InTheCloud!, HerokuSessionManager.PlayerGUID);
        UploadElsewhere(Park(900));
        Download();
        SaveUtils.ReplaceLocalSave();
        Start();
        Assert.Equal(1, m_nQuestions);

        // The first park returns under our own id, which would normally be passed over. Here
        // another park has been taken since, so it must be asked about and not overwritten.
        UploadElsewhere(first, guid);
        Download();
        SaveGame.SaveAndUpload();
        Settle();
        Assert.Equal((2, 500), (m_nQuestions, InTheCloud!._CoinsNo));
    }

    [WorldFact]
    public void The_save_that_ours_was_taken_from_is_not_asked_about_again()
    {
        UploadElsewhere(Park(900));
        Download();
        SaveUtils.ReplaceLocalSave();
        Start();
        // The park has moved on from the cloud save since taking it. The branch still names that
        // save, so the one question counted below is from the first download.
        Shared.Coins.Add(1, 1);
        SaveGame.Save();

        Download();

        Assert.Equal((1, 0, false), (m_nQuestions, m_nRestarts, SaveUtils.IsConflict));
    }

    [WorldTheory]
    [InlineData(true, 900)]
    [InlineData(false, 500)]
    public void An_upload_waits_for_what_a_download_finds(bool playedElsewhere, int coinsInTheCloud)
    {
        if (playedElsewhere) UploadElsewhere(Park(900));

        SaveUtils.DownloadOnArrival();
        // Asked for while the download is still under way, so the upload may go out only if
        // nothing foreign turns up.
        SaveGame.SaveAndUpload();
        Settle();

        Assert.Equal(coinsInTheCloud, InTheCloud!._CoinsNo);
    }

    [WorldTheory]
    [InlineData("refused")]
    [InlineData("damaged")]
    public void A_download_that_failed_does_not_cost_the_other_computers_park(string failure)
    {
        UploadElsewhere(Park(900));
        (m_pServer.Trial.Only, m_pServer.Trial.Fail, m_pServer.Trial.WrongCrc) = ("get_save", failure == "refused", true);
        // The faults are limited to get_save, so an upload could get through. What protects the
        // other park is that the client holds back when it could not see the cloud.
        SaveUtils.DownloadOnArrival();
        Settle();
        SaveGame.SaveAndUpload();
        Settle();
        Assert.Equal((0, 900), (m_nQuestions, InTheCloud!._CoinsNo));

        m_pServer.Trial.Fail = m_pServer.Trial.WrongCrc = false;
        SaveGame.SaveAndUpload();
        Settle();
        // With the download working again the foreign park is seen at last, and the player is
        // asked.
        Assert.Equal((1, 900), (m_nQuestions, InTheCloud!._CoinsNo));
    }

    [WorldFact]
    public void A_cloud_save_that_stays_damaged_is_replaced_in_the_end()
    {
        UploadElsewhere(Park(900));
        m_pServer.Trial.WrongCrc = true;
        SaveUtils.ForgetCloud();
        // Two attempts respect the unreadable save and the third replaces it, so that a broken
        // cloud save cannot block uploads for good.
        foreach (int coinsInTheCloud in (int[])[900, 900, 500])
        {
            SaveGame.SaveAndUpload();
            Settle();
            Assert.Equal(coinsInTheCloud, InTheCloud!._CoinsNo);
        }

        // An upload from elsewhere gives no leave to overwrite the next one unseen.
        UploadElsewhere(Park(901));
        (m_pServer.Trial.Only, m_pServer.Trial.Fail) = ("get_save", true);
        SaveUtils.DownloadOnArrival();
        SaveGame.SaveAndUpload();
        Settle();
        Assert.Equal(901, InTheCloud!._CoinsNo);
    }

    [WorldFact]
    public void A_cloud_save_with_a_hole_is_no_park_and_gives_way_in_the_end()
    {
        UploadElsewhere(Park(900));
        // Puts a dinosaur with the value null before the real one. The text stays valid JSON, so
        // the hole has to be noticed in the content.
        string json = Json.Write(Park(900)).Replace($"\"{Raptor}\":{{", $"\"Dino9\":null,\"{Raptor}\":{{");
        Assert.Equal(1, m_pServer.Database.Run("UPDATE saves SET save = $1", CloudText.PackSave(json)));
        SaveUtils.ForgetCloud();
        for (int tries = 0; tries < 3; tries++)
        {
            SaveGame.SaveAndUpload();
            Settle();
        }
        // Like a damaged save, it gives way within three attempts, and the player is never asked
        // about it.
        Assert.Equal((0, 500), (m_nQuestions, InTheCloud!._CoinsNo));
    }

    [WorldFact]
    public void A_cloud_save_that_could_not_be_played_is_not_taken_unasked_over_and_over()
    {
        SaveGame.SaveAndUpload();
        Settle();
        var theirs = Stored;
        theirs._BranchId = UploadedId;
        // As a continuation of our upload it is taken unasked, but with no cage left it cannot be
        // played, and the start falls back on the park kept here.
        theirs._Cages.Clear();
        UploadElsewhere(theirs);
        SaveUtils.DownloadOnArrival();
        Settle();
        SaveUtils.ReplaceLocalSave();
        Start();

        SaveUtils.DownloadOnArrival();
        Settle();

        // The second download meets the same save and must ask; another silent restart would go
        // round for ever.
        Assert.Equal((1, 1, 1), (m_nRestarts, m_nQuestions, SaveGame.File._Cages.Count));
    }

    [WorldFact]
    public void A_chosen_save_from_before_the_first_cage_does_not_pass_for_a_damaged_one()
    {
        // The save has a finished tutorial step but no cage, which is a real early state and not
        // damage.
        UploadElsewhere(new() { _CoinsNo = 7, _TutorialCompleted = ["SecondGo"] });
        Download();
        SaveUtils.ReplaceLocalSave();
        Start();

        Assert.Equal((7, false), (Shared.Coins.RealValue, LocalSave.WasRestored));
    }

    [WorldFact]
    public void A_park_that_was_lost_here_is_offered_by_the_cloud_and_not_overwritten_there()
    {
        SaveGame.SaveAndUpload();
        Settle();
        Preferences.SetString(LocalSave.SaveKey, "broken");
        Preferences.SetString(LocalSave.GoodCopyKey, "broken too");
        Start();
        // A game that has not begun is not uploaded at all, so the intro is completed to make the
        // new park one that could overwrite the cloud.
        Shared.Tutorials[KroxyTutorialSO.eTutorialID.Intro].EvTutorialCompleted();

        Download();
        SaveGame.SaveAndUpload();
        Settle();

        Assert.Equal((1, 500), (m_nQuestions, InTheCloud!._CoinsNo));
    }

    [WorldFact]
    public void The_question_comes_back_until_the_player_has_answered_it()
    {
        UploadElsewhere(Park(900));
        Download();
        // Dropping the conflict is no answer, so the same save asks again. Ignoring it is one, and
        // holds until a new sign-in.
        SaveUtils.DropConflict();
        Download();
        Assert.Equal(2, m_nQuestions);

        SaveUtils.IgnoreConflict();
        Download();
        Assert.Equal(2, m_nQuestions);

        SaveUtils.BeginSignIn();
        Download();
        Assert.Equal(3, m_nQuestions);
    }

    [WorldFact]
    public void The_download_of_the_session_start_does_not_swallow_the_loaders()
    {
        UploadElsewhere(Park(900));

        // Starts a download of its own, which is still under way when the next one is asked for.
        // The two must raise one question together.
        HerokuSessionManager.Init();
        Download();

        Assert.Equal((1, 900), (m_nQuestions, SaveUtils.CoCloudSave!._CoinsNo));
    }

    [WorldFact]
    public void A_game_that_has_not_begun_is_not_uploaded()
    {
        // The constructor's park was kept as the good copy and could otherwise be brought back in
        // place of the empty save.
        Preferences.Delete(LocalSave.GoodCopyKey);
        Start(new SaveFile());
        SaveGame.SaveAndUpload();
        Settle();
        Assert.Null(InTheCloud);
    }

    [WorldFact]
    public void Nothing_is_uploaded_behind_the_start_screen_or_for_a_child()
    {
        Scenes.Load(Loader.SceneName);
        SaveGame.SaveAndUpload();
        // The loader is gone again before the steps run, so a save that was merely put off would
        // show up in the cloud.
        Scenes.Unload(Loader.SceneName);
        Settle();
        SaveUtils.ApplyAge(underage: true);
        SaveGame.SaveAndUpload();
        Settle();

        Assert.Null(InTheCloud);
    }

    [WorldFact]
    public void A_backup_goes_out_once_an_hour_with_long_names_and_figures()
    {
        // The minutes add up to 0, 59 and 60, so only the first and last turns make a backup, and
        // the second save of a turn never adds one.
        foreach (var (minutes, backups) in new[] { (0, 1), (59, 1), (1, 2) })
        {
            Time.Device.Advance(TimeSpan.FromMinutes(minutes));
            SaveGame.SaveAndUpload();
            SaveGame.SaveAndUpload();
            Settle();
            Assert.Equal(backups, Column("save", "backups").Count);
        }

        // Plain Unpack is enough to read the coins, which proves that backups keep the full names.
        Assert.Equal(500, Json.Read<SaveFile>(CloudText.Unpack(Column("save", "backups")[1]))!._CoinsNo);
        Assert.Equal(Stored.GetFileMetric(), (int)JsonNode.Parse(Column("stat", "backups")[1])!["wgt"]!);
    }

    [WorldFact]
    public void Each_error_is_reported_once_and_no_warning_ever()
    {
        Log.Error("The gate is stuck");
        Log.Error("The gate is stuck");
        Log.Warning("The gate squeaks");
        Settle();

        Assert.Equal(["Error: The gate is stuck\n"], Column("message", "errors"));
        ExpectError("stuck");
    }

    List<string> Column(string column, string table) =>
        m_pServer.Database.Rows(row => row.GetString(0), $"SELECT {column} FROM {table}");

    /// <summary>
    /// Six steps are enough for a request, its answer and what follows from it.
    /// </summary>
    void Settle() => Host.Step(6);

    void Download()
    {
        SaveUtils.DownloadSave();
        Settle();
    }

    /// <summary>
    /// Changes the given save and returns it, so the caller can read the new _SaveId. It uploads
    /// through a HerokuCloudSave of its own, past SaveUtils, so nothing that holds back this
    /// computer's uploads applies. Both computers use the same HerokuId, so only the guid tells
    /// them apart.
    /// </summary>
    SaveFile UploadElsewhere(SaveFile save, string guid = "elsewhere")
    {
        (save._Guid, save._SaveId, save._TimeStamp) = (guid, Guid.NewGuid().ToString(), 1234);
        var coded = new HerokuSave { _CloudSave = CloudText.Pack(SaveKeys.Shipped.Shorten(Json.Write(save))), _Guid = guid };
        new SceneObject("Other computer").Add<HerokuCloudSave>().UploadSave(HerokuSessionManager.HerokuId, "Rex", coded);
        Settle();
        return save;
    }

    /// <summary>
    /// Answers at once, inside the call, so signing in costs the tests no steps. After SignOut the
    /// answer is null.
    /// </summary>
    sealed class SignedIn : ISocialNetwork
    {
        public SocialUser? User { get; private set; } = new("1", "Anna");

        public void SignIn(bool silent, Action<SocialUser?> done) => done(User);
        public void SignOut() => User = null;
        public void GetFriends(Action<IReadOnlyList<SocialUser>> done) => done([]);
    }
}
