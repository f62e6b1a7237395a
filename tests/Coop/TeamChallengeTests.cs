/*
 * Plays the team challenge through the real dialogs against a test server, from founding a team to
 * its rewards, its end and the next challenge. FoundTeam and LookAtTeam leave DialogChallengeInfo
 * open, and a test must Close it before it taps the marker again. HelpOut acts as a second player
 * straight on the server, ComeBackWhenTimeIsUp moves the clock and restarts, and SQL queries show
 * what the server has kept. Save is the file in use, which many checks compare with Stored.
 */
using Kroxy.Server;
using Kroxy.Wire;

[assembly: Kroxy.Tests.ChangingLabel("DialogChallenge(SignIn|Info)/Window/Title", "ID_CONTRACT_.*")]
[assembly: Kroxy.Tests.ChangingLabel("DialogChallengeSignIn/.*/Join/Text", "ID_COOP_JOIN_TEXT", "Wolfgang Mammoth")]
[assembly: Kroxy.Tests.ChangingLabel("DialogChallengeSignIn/.*/Create/Text", "ID_COOP_CREATE_TEXT", "Wolfgang Mammoth")]
[assembly: Kroxy.Tests.ChangingLabel(@"DialogChallengeInfo/.*/Task\d/Goal", "ID_COOP_TASK", "1000")]

namespace Kroxy.Tests.Coop;

/// <summary>The team challenge as a player takes it on.</summary>
public sealed class TeamChallengeTests : GameTest
{
    const string Button = "Markers/MarkerChallenge/Look/Button";

    static SaveFile Save => SaveGame.File;
    /// <summary>
    /// The panel is there while it is hidden, so inactive ones are searched too. Single throws when
    /// no park is loaded.
    /// </summary>
    static bool IsOffered => Scenes.FindAll<KroxyTopPanelChallenge>(includeInactive: true).Single().Object.IsActive;

    [WorldFact]
    public void A_player_founds_a_team_and_collects_what_it_reaches_once()
    {
        BootIntoPark(SampleSaves.Huge());
        FoundTeam("Rex");
        Assert.Equal(0, Shared.StonesNo.Value);

        var contract = Shared.CurrentChallenge.Value!;
        // Bob breaks all the stones for the first goal, so the reward is earned by the team while
        // the player has broken none. The dialog is closed and opened again to show it.
        HelpOut(stones: contract._Rewards[0]._Goal);
        Close("DialogChallengeInfo");
        LookAtTeam();
        int gems = Shared.Gems.RealValue;
        Tap("Task1/Reached/ButtonCollect");
        Assert.Equal(gems + contract._Rewards[0]._Reward, Stored._BillsNo);
        // The first reward has been taken and the second goal is not reached yet, so neither may
        // offer its button.
        Assert.False(Find("Task1/Reached").IsActive || Find("Task2/Reached").IsActive);
        Close("DialogChallengeInfo");
        Assert.Equal("Rex", Stored._ChallengeRoomID);

        // The same goals pay nothing in another team. That may be looked for at any time, and what waits here comes along.
        CoopReport.SendStones(contract._Rewards[1]._Goal, Park.Object, new());
        Host.Run(1);
        LookAtTeam();
        // Read again after the first reward, so that the sum below holds the second reward alone.
        // It is paid on leaving, without a tap on its button.
        gems = Shared.Gems.RealValue;
        TapAndWait("ButtonLeave");
        UntilDialog("DialogChallengeSignIn");
        Assert.Equal((gems + contract._Rewards[1]._Reward, ""), (Stored._BillsNo, Stored._ChallengeRoomID));
        HerokuSessionManager.RestartGame();
        PressPlay();
        FoundTeam("Kroxy");
        // The first two tasks stay marked as paid in the new team, and the third, which was never
        // reached, is still 0.
        Assert.Equal((2, 2, 0), (Save._ChallengeTaskStatus["0"], Save._ChallengeTaskStatus["1"], Save._ChallengeTaskStatus["2"]));
        Assert.Equal(contract._ID, Stored._ChallengeContractID);
        // Bob in Rex and the player in Kroxy; leaving has removed the player from the old team.
        Assert.Equal(2, Server.Database.Number("SELECT count(*) FROM members"));

        // The report of a dig was lost, and is sent again in the park.
        Close("DialogChallengeInfo");
        // The count changes on this side alone, as if its report had not arrived. Time has to pass
        // before SyncWithServer asks again, or the call would do nothing.
        Shared.StonesNo.SetValue(4);
        Host.Run(31);
        Only<KroxyTopPanelChallenge>().SyncWithServer();
        Until(() => Server.Database.Number("SELECT max(stones) FROM members JOIN teams ON id = team WHERE name = 'Kroxy'") == 4);

        // Who comes back to a team, or to another computer, goes on from there.
        Shared.StonesNo.SetValue(0);
        // The count was set to 0 on this side, so the 4 can come only from the server.
        LookAtTeam();
        Assert.Equal(4, Shared.StonesNo.Value);
    }

    [WorldFact]
    public void When_the_time_is_up_nothing_is_lost_to_a_silent_server_and_the_next_challenge_comes_after_the_last_reward()
    {
        BootIntoPark(SampleSaves.Huge());
        FoundTeam("Rex");
        HelpOut(stones: Shared.CurrentChallenge.Value!._Rewards[0]._Goal);
        ComeBackWhenTimeIsUp();
        Only<KroxyTopPanelChallenge>().SyncWithServer();   // too early to ask again
        Assert.True(Only<KroxyTopPanelChallenge>()._MarkerRoot.IsActive);

        // With the server failing, the tap must end in the dialog about the connection and leave
        // the team in the save, or the reward that waits would be lost.
        Server.Trial.Fail = true;
        Tap(Button);
        UntilDialog("DialogNoInternetConnection");
        Assert.Equal("Rex", Save._ChallengeRoomID);
        Close("DialogNoInternetConnection");
        Server.Trial.Fail = false;

        LookAtTeam();
        // Closing without collecting keeps the team. After the reward is collected, the same step
        // clears it and takes the offer away.
        Close("DialogChallengeInfo");
        Assert.Equal("Rex", Save._ChallengeRoomID);
        LookAtTeam();
        Tap("Task1/Reached/ButtonCollect");
        Close("DialogChallengeInfo");
        Assert.Equal("", Stored._ChallengeRoomID);
        Assert.False(IsOffered);
    }

    [WorldFact]
    public void A_challenge_that_ends_while_the_park_is_open_gives_way_to_the_next()
    {
        BootIntoPark(SampleSaves.Huge());
        Until(() => IsOffered);
        string? old = Save._ChallengeNextHash;
        // The challenge runs out with the park open and no restart. The tap makes the game notice,
        // which shows in a changed hash, and a team can then be founded in the new challenge.
        Time.Device.Advance(TimeSpan.FromDays(7));
        Host.Run(1);
        Tap(Button);
        Until(() => Save._ChallengeNextHash != old);
        Host.Run(1);
        FoundTeam("Rex");
    }

    [WorldFact]
    public void Who_leaves_a_team_of_last_week_takes_this_weeks_challenge()
    {
        var now = Time.Device.GetUtcNow();
        // Moves the clock to ten minutes before the challenge ends. The twenty minutes further
        // down then lead ten minutes past the end, with the team still in the save.
        Time.Device.Advance(Calendar.Coop(now).Ends - now - TimeSpan.FromMinutes(10));
        BootIntoPark(SampleSaves.Huge());
        FoundTeam("Rex");
        Time.Device.Advance(TimeSpan.FromMinutes(20));
        HerokuSessionManager.RestartGame();
        PressPlay();
        Until(() => IsOffered);
        LookAtTeam();
        TapAndWait("ButtonLeave");
        Close("DialogChallengeSignIn");
        FoundTeam("Kroxy");
    }

    [WorldFact]
    public void A_team_that_the_services_have_lost_gives_way_to_another()
    {
        BootIntoPark(SampleSaves.Huge());
        FoundTeam("Rex");
        // The save still names Rex, but the server no longer knows it. FoundTeam passes only if
        // the marker leads to the sign-in dialog again.
        Server.Database.Run("DELETE FROM teams");
        HerokuSessionManager.RestartGame();
        PressPlay();
        FoundTeam("Kroxy");
    }

    [WorldFact]
    public void The_best_of_a_team_that_reached_everything_holds_the_golden_pickaxe_until_the_next_challenge_ends()
    {
        BootIntoPark(SampleSaves.Huge());
        FoundTeam("Rex");
        CoopReport.SendStones(stones: 1000, Park.Object, new());
        Host.Run(1);
        Close("DialogChallengeInfo");
        LookAtTeam();
        // Collects tier by tier and stops at the first number without a button, so it does not
        // need to know how many there are.
        for (int tier = 1; Scenes.Find($"Task{tier}/Reached/ButtonCollect") is not null; tier++)
            Tap($"Task{tier}/Reached/ButtonCollect");
        ComeBackWhenTimeIsUp();
        LookAtTeam();
        Host.Run(1);
        Assert.Equal((1, 1), (Save.NumGoldenPickaxe, Server.Database.Number("SELECT pickaxes FROM scores")));

        Close("DialogChallengeInfo");
        HerokuSessionManager.RestartGame();
        PressPlay();
        FoundTeam("Rex");
        // This time the team has reached nothing when the time is up, so the pickaxe goes, in the
        // save and in the server's scores alike.
        ComeBackWhenTimeIsUp();
        LookAtTeam();
        Host.Run(1);
        Assert.Equal((0, 0), (Save.NumGoldenPickaxe, Server.Database.Number("SELECT pickaxes FROM scores")));
    }

    [WorldFact]
    public void Strangers_in_a_team_never_read_a_childs_own_name_and_the_child_not_theirs()
    {
        var park = SampleSaves.Huge();
        park.Save._PlayerName = "Timmy";
        BootIntoPark(park, age: 9);
        FoundTeam("Rex");
        string[] standIns = Economy.One<RaceNames>()._BotNames;
        // The name never reaches the server: what is stored is already one of the invented names.
        Assert.Contains(Server.Database.Rows(row => row.GetString(0), "SELECT alias FROM members").Single(), standIns);

        HelpOut(stones: 1);
        Close("DialogChallengeInfo");
        LookAtTeam();
        // ToDictionary throws on a key that comes twice, so this also demands exactly one row for
        // the player and one for Bob. The child sees its own name on its own row.
        var shown = Scenes.FindAll<ChallengePlayerItem>().ToDictionary(member => member.IsLocalPlayer, it => it._AliasText.Value);
        Assert.Equal("Timmy", shown[true]);
        Assert.Contains(shown[false], standIns);
    }

    [WorldFact]
    public void Who_has_become_too_young_since_joining_goes_by_another_name_there()
    {
        var park = SampleSaves.Huge();
        park.Save._PlayerName = "Timmy";
        BootIntoPark(park);
        FoundTeam("Rex");
        Assert.Equal("Timmy", Alias());
        // The alias on the server becomes empty some time after the change of age, hence the wait.
        // Shown must then give other players some name in its place.
        ParentalControl.EvAgeChanged(9);
        Until(() => Alias() == "");
        Assert.NotEqual("", Economy.One<RaceNames>().Shown("", isMe: false));

        string Alias() => Server.Database.Rows(row => row.GetString(0), "SELECT alias FROM members").Single();
    }

    /// <summary>
    /// Needs DialogChallengeInfo to be open, since Close waits for it. The save is uploaded before
    /// the clock moves, and eight days lead past the end of a challenge. After the restart the
    /// mentor's dialog comes first and has to be dismissed.
    /// </summary>
    void ComeBackWhenTimeIsUp()
    {
        Close("DialogChallengeInfo");
        SaveGame.SaveAndUpload();
        Time.Device.Advance(TimeSpan.FromDays(8));
        HerokuSessionManager.RestartGame();
        PressPlay();
        HearOutMentor();
        Until(() => IsOffered);
    }

    /// <summary>
    /// Needs a player without a team, for otherwise the marker opens another dialog. The button to
    /// create appears some time after the name is entered, so it is waited for.
    /// </summary>
    void FoundTeam(string name)
    {
        Until(() => IsOffered);
        Tap(Button);
        UntilDialog("DialogChallengeSignIn");
        Tap("DialogChallengeSignIn/TeamName");
        Input.Type(name);
        Host.Press(Key.Enter);
        Until(() => Scenes.Find("Create/ButtonCreate") is { IsActive: true });
        Tap("Create/ButtonCreate");
        UntilDialog("DialogChallengeInfo");
        Assert.Equal(name, Stored._ChallengeRoomID);
    }

    void LookAtTeam()
    {
        Until(() => IsOffered);   // not while the services are asked
        Tap(Button);
        UntilDialog("DialogChallengeInfo");
        // The dialog opens before its tasks are there, so the first task is the sign that it can
        // be used.
        Until(() => Scenes.Find("Task1") is not null);
    }

    /// <summary>Another player joins the team and breaks so many stones.</summary>
    void HelpOut(int stones)
    {
        // Call it after FoundTeam, as it takes the team and the accepted challenge from the
        // player's save. Joining comes first, because the stones are reported for a member of the
        // team.
        int bob = Server.AddPlayer();
        Server.Ask(bob, "multiplayer/Coop_JoinCreateRoom",
            new CoopJoin(CoopReport.ChallengeID, Save._ChallengeRoomID!, "", "Bob", "", 0, 0, Save._ChallengeAcceptedHash));
        Server.Ask(bob, "multiplayer/Coop_UpdateUserRoomData",
            new CoopStones(CoopReport.ChallengeID, Save._ChallengeRoomID!, "", stones));
    }

    /// <summary>She says good morning.</summary>
    void HearOutMentor()
    {
        UntilDialog("DialogMentor");
        // Each press may move the talk on by one step. The limit of four keeps a dialog that never
        // closes from holding the test here.
        for (int press = 0; press < 4 && IsOpen("DialogMentor"); press++)
        {
            Host.Press(Key.Enter);
            Host.Run(1);
        }
    }

    void Close(string dialog)
    {
        // Waits for the dialog to open first, so that Escape does not reach whatever is in front
        // before it.
        UntilDialog(dialog);
        Host.Press(Key.Escape);
        Until(() => !DialogManager.singleton.IsDialogVisible(dialog));
    }
}
