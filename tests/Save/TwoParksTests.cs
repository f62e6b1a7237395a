/*
 * Plays one account from two sides: the game under test runs from the title screen, while
 * UploadElsewhere sends a second park to the same server. After Play the game either asks with
 * DialogSaveCompare, takes the cloud's park or keeps its own. The gems tell which park is in play,
 * and two counters record arrivals in the park and questions asked. Most tests therefore upload
 * first and press Play afterwards.
 */
namespace Kroxy.Tests.Save;

/// <summary>The account "Ann" is played here and in another profile, which uploads straight to the services.</summary>
public sealed class TwoParksTests : GameTest
{
    const string Dialog = nameof(DialogSaveCompare);
    /// <summary>
    /// GemsHere has to match the gems of SampleSaves.Grown; UploadElsewhere writes GemsThere into
    /// each save it sends. The two must differ, or the checks could not tell the parks apart.
    /// </summary>
    const int GemsHere = 120, GemsThere = 77;

    int m_nArrivals, m_nQuestions;

    public TwoParksTests()
    {
        KroxyParkManager.EventIntroCompleted += _ => m_nArrivals++;
        KroxyParkManager.EventCloudConflict += _ => m_nQuestions++;
        // Stored before the boot, so that the game comes up already signed in as Ann.
        Preferences.SetString($"Account_{SocialType.GPGS}", LocalAccounts.Named("Ann").Id);
        var park = SampleSaves.Grown();
        park.Save._NotificationsEnabled = true;
        BootToTitle(park);
    }

    /// <summary>
    /// Single also checks that the account has exactly one row; a second save beside the first
    /// would throw here.
    /// </summary>
    SaveFile InTheCloud => Json.Read<SaveFile>(
        CloudText.UnpackSave(Server.Database.Rows(row => row.GetString(0), "SELECT save FROM saves").Single()))!;

    /// <summary>
    /// The word has to be typed when the choice gives up the further developed park: keeping ours
    /// against the huge one, or loading the new one over ours.
    /// </summary>
    [WorldTheory]
    [InlineData("huge", "ButtonLoad", false, GemsThere)]
    [InlineData("huge", "ButtonKeep", true, GemsHere)]
    [InlineData("new", "ButtonLoad", true, GemsThere)]
    [InlineData("new", "ButtonKeep", false, GemsHere)]
    public void The_chosen_park_outlasts_a_restart_and_is_in_the_cloud(string other, string button, bool takesTheWord, int gems)
    {
        var theirs = SampleSaves.Named(other)!.Save;
        theirs._NotificationsEnabled = true;
        UploadElsewhere(theirs);
        PressPlay();
        UntilDialog(Dialog);
        // While the question is open, nobody has arrived in the park.
        Assert.Equal(0, m_nArrivals);

        Tap($"{Dialog}/{button}");
        if (takesTheWord) Confirm();
        Until(() => m_nArrivals == 1);
        Assert.Equal(gems, Shared.Gems.RealValue);

        // One more gem makes the chosen park differ from both earlier states, so the cloud can
        // only show it if the upload came after the choice.
        Shared.Gems.Add(1, 1);
        App.Pause(true);   // after a few seconds
        Host.Step(6);
        Assert.Equal(++gems, InTheCloud._BillsNo);
        // Two hours are long enough to restart the game, hence the second Play. The question count
        // must stay at 1.
        StayAway(TimeSpan.FromHours(2));
        PressPlay();
        Host.Run(1);
        Assert.Equal((gems, gems, 1), (Shared.Gems.RealValue, InTheCloud._BillsNo, m_nQuestions));
        // Both parks have notifications switched on and the game started twice, yet the token is
        // registered once.
        Assert.Equal(1, Server.Database.Number("SELECT count(*) FROM push_tokens"));
    }

    [WorldFact]
    public void An_unanswered_question_comes_again_and_the_cloud_is_left_alone()
    {
        UploadElsewhere(SampleSaves.New().Save);
        PressPlay();
        UntilDialog(Dialog);
        // Escape closes the question without an answer. Until there is one, our park must not be
        // uploaded, so the cloud keeps 77 gems.
        Host.Press(Key.Escape);
        StayAway(TimeSpan.FromHours(2));
        PressPlay();
        UntilDialog(Dialog);
        Assert.Equal((2, GemsThere), (m_nQuestions, InTheCloud._BillsNo));
    }

    [WorldTheory]
    [InlineData(1, false)]
    [InlineData(1, true)]
    [InlineData(600, false)]
    [InlineData(600, true)]
    public void A_save_that_continues_ours_is_taken_quietly_unless_we_played_on(int minutesAway, bool playedOn)
    {
        PressPlay();
        // The short absence brings our park to the cloud, which the other profile then continues.
        StayAway(TimeSpan.Zero);
        Host.Run(1);
        (Server.Trial.Fail, Server.Trial.Only) = (playedOn, "send_save");
        // Only send_save fails now, so this gem exists here and not in the cloud, and the two
        // parks have truly parted.
        if (playedOn) Shared.Gems.Add(1, 1);

        App.Pause(true);
        Host.Step(6);
        var continued = InTheCloud;
        // Names our last upload as the one this save grew from. It must be read before
        // UploadElsewhere, which replaces _SaveId.
        continued._BranchId = continued._SaveId;
        Server.Trial.Fail = false;
        UploadElsewhere(continued);
        StayAway(TimeSpan.FromMinutes(minutesAway));
        // An absence of 600 minutes restarts the game at the title; after one minute it is still
        // in the park and there is no Play to press.
        if (minutesAway > 60) PressPlay();
        Host.Run(1);
        Until(() => IsInPark);

        Assert.Equal(playedOn ? (GemsHere + 1, 1) : (GemsThere, 0), (Shared.Gems.RealValue, m_nQuestions));
    }

    [WorldFact]
    public void Who_signs_out_has_one_park_and_no_question()
    {
        UploadElsewhere(SampleSaves.New().Save);
        PressPlay();
        UntilDialog(Dialog);
        // Signing out while the question is open closes it, clears the conflict and lets the
        // player into the local park.
        HerokuSessionManager.LogoutGPGS();
        Until(() => m_nArrivals == 1);
        Assert.Equal((false, false, GemsHere), (IsOpen(Dialog), SaveUtils.IsConflict, Shared.Gems.RealValue));
    }

    [WorldFact]
    public void A_return_to_the_title_leaves_the_cloud_until_Play()
    {
        UploadElsewhere(SampleSaves.New().Save);
        // A minute's absence at the title must not fetch the cloud save; that waits for Play.
        StayAway(TimeSpan.FromMinutes(1));
        Host.Run(1);
        Assert.Null(SaveUtils.CoCloudSave);
    }

    [WorldFact]
    public void A_silent_cloud_does_not_keep_the_player_out()
    {
        (Server.Trial.Silent, Server.Trial.Only, Host.Patience) = (true, "get_save", TimeSpan.Zero);
        Tap(PlayButton);
        // The server never answers get_save here, so arriving within three seconds shows that the
        // wait for it is bounded.
        Until(() => IsInPark, seconds: 3);
    }

    [WorldFact]
    public void The_cloud_button_signs_out_and_in_through_the_picker()
    {
        PressPlay();
        const string button = "DialogSettings/ButtonSignIn";
        RouteTo.Settings.Open();
        Host.Run(1);
        var social = Find(button).Get<SocialButton>()!;
        Tap(button);
        Assert.False(HerokuSessionManager.CloudEnabled);

        Tap(button);
        UntilDialog(nameof(DialogPickAccount));
        Host.Press(Key.Escape);
        Host.Run(1);
        // Leaving the picker counts as a refusal: the button shows signed out and no login is left
        // pending.
        Assert.Equal((SocialButton.eSocialState.LoggedOut, false), (social.SocialState, SaveUtils.CloudLogin));

        Tap(button);
        UntilDialog(nameof(DialogPickAccount));
        Host.Run(1);
        Host.Press(Key.Escape);
        Host.Step(3);
        Tap(button);   // while the picker is still on its way out
        Host.Run(1);
        // Opening the picker again during its closing must not list the accounts twice.
        Assert.Single(Find("DialogPickAccount").GetAllInChildren<Button>(), row => row.Object.Name == "Account Ann");
        Tap("Account Ann");
        Host.Run(1);
        Assert.Equal((SocialButton.eSocialState.LoggedIn, false), (social.SocialState, SaveUtils.CloudLogin));
    }

    void Confirm()
    {
        Host.Run(0.5f);
        Input.Type("ZsP");
        Host.Step(2);
        // Three letters are not yet the whole word. Tapping the grayed button must neither close
        // the confirmation nor drop the cloud save.
        Tap($"{Dialog}/ButtonOkGrayed");
        Host.Run(1);
        Assert.True(Find($"{Dialog}/Confirm").IsActive && SaveUtils.IsCloudSaveReady);

        // The tap on the button took the focus from the input, so it is tapped again before the
        // last letter.
        Tap($"{Dialog}/Input");
        Input.Type("e");
        Host.Step(2);
        Tap($"{Dialog}/ButtonOk");
    }

    void UploadElsewhere(SaveFile save)
    {
        (save._BillsNo, save._Guid, save._SaveId, save._TimeStamp) = (GemsThere, "elsewhere", "theirs", 1234);
        var coded = new HerokuSave { _CloudSave = CloudText.PackSave(Json.Write(save)), _Guid = save._Guid };
        // A cloud component of its own, with the same player id, uploads past the save holder of
        // the game under test. The steps after it let the request through.
        new SceneObject("Other profile").Add<HerokuCloudSave>().UploadSave(HerokuSessionManager.HerokuId, "Ann", coded);
        Host.Step(6);
    }
}
