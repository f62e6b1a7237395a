/*
 * Runs the game against a test server and checks how friendships, sign-ins, names and lost
 * connections reach both ends of the line. xUnit builds the class anew for every test case, so the
 * constructor's boot and sign-on come before each of them. The game itself is driven through its
 * managers and its screen, while an OtherGame, mostly made by Join, holds a second connection and
 * reads what the server sends there. UntilHeard stands between an action and its check where the
 * result arrives later.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.Services;

/// <summary>Friends who see each other come and go.</summary>
public sealed class PresenceTests : OnlineTest
{
    /// <summary>
    /// Returns once the game counts as online, so that no test acts on a channel that is still
    /// being opened.
    /// </summary>
    public PresenceTests()
    {
        Boot();
        HerokuSessionManager.Init();
        UntilHeard(() => HerokuFriends.IsOnline);
    }

    [WorldFact]
    public void Friends_see_each_other_come_and_go()
    {
        int bob = Server.AddPlayer();
        // Bob joins before the friendship exists, so the game has to learn that he is online when
        // it adds him and not from his arrival.
        using var other = Join(bob);
        Server.AddFriend(bob, HerokuSessionManager.HerokuId);
        HerokuSessionManager.AddHerokuFriend(bob);
        UntilHeard(() => HerokuFriends.IsFriendOnline(bob));
        Assert.Equal("Bob", HerokuFriends.GetFriend(bob)?._Alias);

        // A pause reaches the friend as conStatus 0 and the return as conStatus 1. The game has to
        // be connected again before the second message is awaited, as nothing would send it
        // earlier.
        App.Pause(true);
        Assert.Equal("""{"conStatus":0}""", other.Hear("evConStatus"));
        App.Pause(false);
        UntilHeard(() => HerokuSocketClient.IsConnected);
        Assert.Equal("""{"conStatus":1}""", other.Hear("evConStatus"));

        // The using declaration disposes the same game again at the end of the method, so
        // OtherGame has to bear a second Dispose.
        other.Dispose();
        UntilHeard(() => !HerokuFriends.IsFriendOnline(bob));
        // A list fetched while Bob is away gives him a _MaxPower of 0. That makes the last wait
        // meaningful: a value above 0 must then have come with his second arrival.
        HerokuSessionManager.GetHerokuFriends();
        UntilHeard(() => HerokuFriends.GetFriend(bob)?._MaxPower == 0);
        using var back = Join(bob);
        UntilHeard(() => HerokuFriends.GetFriend(bob) is { _IsOnline: true, _MaxPower: > 0 });
    }

    [WorldFact]
    public void The_makers_overlay_befriends_a_dino_id_and_shows_who_is_online()
    {
        int bob = Server.AddPlayer();
        using var other = Join(bob);
        Server.AddFriend(bob, HerokuSessionManager.HerokuId);
        Host.Press(Key.F2);
        Tap("Overlay/ButtonCopy");
        Assert.Equal(HerokuSessionManager.DinoId, Clipboard.Text);

        // The clipboard held the player's own ID after the copy button. It is overwritten with
        // Bob's, so the paste enters a friend and not the player.
        Clipboard.Text = HerokuSessionManager.EncodeDinoID(bob);
        Tap("Overlay/NewFriend");
        Host.Press(Key.Paste);
        Tap("Overlay/ButtonAdd");
        var list = Find("Overlay/FriendList").Get<Text>()!;
        UntilHeard(() => list.Value == "Bob is online");

        Server.Stop();
        UntilHeard(() => list.Value == "Bob is away");
    }

    [WorldFact]
    public void Signing_in_for_friends_meets_those_who_signed_in_before_and_they_hear_of_it()
    {
        int bob = Server.AddPlayer();
        // The row goes straight into the table, which makes Bob somebody who signed in before
        // without running a second sign-in.
        Server.Database.Run("INSERT INTO accounts VALUES ('fb', $1, $2)", LocalAccounts.Named("Bob").Id, bob);
        using var other = Join(bob);
        // Both rounds sign in, meet Bob and sign out, but NameBack runs for Ann alone. The wait at
        // the end of a round keeps the next one from taking the old friendship for a new one.
        foreach (string name in (string[])["Ann", "Annie"])
        {
            LocalAccounts.Picker = choice => choice.Create(name);
            HerokuSessionManager.LoginToFB();
            if (name == "Ann") NameBack(other);   // and knows her from then on
            UntilHeard(() => HerokuFriends.IsFriendOnline(bob));
            Assert.Equal(HerokuSessionManager.HerokuId,
                Server.Database.Number("SELECT uid FROM accounts WHERE sid = $1", LocalAccounts.Named(name).Id));
            HerokuSessionManager.LogoutFB();
            UntilHeard(() => !HerokuFriends.IsFriend(bob));
        }
        // The one getFriends request was sent by NameBack in the first round. Its answer is read
        // here, after both sign-outs, and holds the state at the time of asking, hence Cs 1.
        var met = Assert.Single(other.HearFriends());
        Assert.Equal((HerokuSessionManager.HerokuId, 1), (met.Id, met.Cs));
    }

    [WorldTheory]
    [InlineData("signs out")]
    [InlineData("signs out while the server refuses")]
    [InlineData("turns out to be eight")]
    public void Friendships_by_account_end_on_both_sides_when_a_player(string does)
    {
        // The id is kept from the start because the checks below need the player who signed in,
        // whatever HerokuId says afterwards.
        int ann = HerokuSessionManager.HerokuId, bob = Server.AddPlayer();
        Server.Database.Run("INSERT INTO accounts VALUES ('fb', $1, $2)", LocalAccounts.Named("Bob").Id, bob);
        using var other = Join(bob);
        LocalAccounts.Picker = choice => choice.Create("Ann");
        HerokuSessionManager.LoginToFB();
        NameBack(other);
        UntilHeard(() => HerokuFriends.IsFriendOnline(bob));
        Assert.Single(other.HearFriends());

        // True for the second case alone, whose text ends with "refuses". The third does not start
        // with "signs" and so ends the friendship through the age of 8.
        Server.Trial.Fail = does.EndsWith("refuses");
        if (does.StartsWith("signs")) HerokuSessionManager.LogoutFB();
        else ParentalControl.EvAgeChanged(8);
        // The game runs while Fail is still set, so a sign-out that met a refusal has to succeed
        // in the wait after Fail is cleared.
        Host.Run(1);
        Server.Trial.Fail = false;
        Until(() => Server.Database.Number("SELECT count(*) FROM accounts WHERE uid = $1", ann) == 0);
        Assert.Empty(other.HearFriends());

        // Naming Ann's id outright must not bring the ended friendship back.
        other.Say("getFriends", $"\"fbids\":[{ann}]");
        Assert.Empty(other.HearFriends());
        UntilHeard(() => !HerokuFriends.IsFriend(bob));
    }

    [WorldFact]
    public void A_new_name_reaches_friends_while_its_bearer_stays_online()
    {
        int bob = Server.AddPlayer();
        using var other = Join(bob);
        // The name changes on the open connection and before the friendship, so the friend can
        // learn it only from what the server holds by then.
        HerokuLeaderboards.SetAlias("Newname");
        Host.Step(3);
        Server.AddFriend(bob, HerokuSessionManager.HerokuId);
        HerokuSessionManager.AddHerokuFriend(bob);
        Assert.Equal("Newname", Assert.Single(other.HearFriends()).Al);
    }

    [WorldFact]
    public void A_message_with_a_doubled_key_is_refused_and_the_rooms_go_on()
    {
        using var bench = new OtherGame(Server, player: 0, Roles.Rooms);
        // The message is written by hand because "a" stands in it twice, which an ordinary object
        // could not produce.
        bench.Say("""{"type":"Command","cmd":"JoinRoom","data":{"a":1,"a":2}}""");
        Assert.Equal(Envelope.Refusal, bench.Hear());
    }

    [WorldFact]
    public void The_socket_bench_joins_a_room_and_is_answered()
    {
        Scenes.Load(nameof(WebSocketTest));
        var heard = Find("Panel/LastMessage").Get<Text>()!;
        Press("Create");
        Press("Connect");
        // Pairs a button with a piece of the answer that must show up in LastMessage. After
        // JoinRoom, for instance, the text has to contain "room-US" before PvtMessage is pressed.
        foreach (var (button, answer) in new[]
            { ("JoinRoom", "room-US"), ("PvtMessage", "fail"), ("SrvMessage", "\"Server\""), ("RoomMessage", "\"Room\"") })
        {
            Press(button);
            UntilHeard(() => heard.Value.Contains(answer));
        }
        Press("Diconnect");
        // Passes only if the button becomes active again after the disconnection, since Press
        // waits for that.
        Press("Connect");

        void Press(string button)
        {
            UntilHeard(() => Find($"Panel/{button}").IsActive);
            Host.Step();
            Tap($"Panel/{button}");
        }
    }

    [WorldFact]
    public void Nobody_speaks_for_another()
    {
        using var other = Join(Server.AddPlayer());
        // The uid is that of the game under test and not of the connection that speaks, so no
        // friendship may come of it.
        other.Say($$"""{"cmd":"addFriend","uid":{{HerokuSessionManager.HerokuId}},"fuid":{{Server.AddPlayer()}}}""");
        other.Say("not JSON");
        other.Say("""{"cmd":"getFriends","uid":2}""");
        // Waiting for the answer to the last message gives the two before it their turn; a count
        // taken at once could be 0 merely for being early. It also shows that the line outlived
        // the text that is not JSON.
        other.Hear("evGetFriends");
        Assert.Equal(0, Server.Database.Number("SELECT count(*) FROM friendships"));
    }

    [WorldFact]
    public void The_channel_comes_back_with_the_server()
    {
        Server.Stop();
        UntilHeard(() => !HerokuSocketClient.IsConnected);
        Host.Run(10);
        Assert.False(SystemManager.IsInternetConnection || HerokuSocketClient.Ping());

        // Set before the start, so that the server has the second player from its first moment and
        // the game finds a friend online without any further step here.
        Server.Trial.SecondPlayer = true;
        Server.Start();
        UntilHeard(() => HerokuFriends.Friends.Any(friend => friend._IsOnline));
    }

    /// <summary>A game that is told of a newcomer asks the network for its friends again.</summary>
    void NameBack(OtherGame other)
    {
        // Waits for the row in named_friends before reading evNamed, then asks with the newcomer's
        // id in fbids. The answer is left unread for the caller, who fetches it with HearFriends.
        int me = HerokuSessionManager.HerokuId;
        UntilHeard(() => Server.Database.Number("SELECT count(*) FROM named_friends WHERE uid = $1", me) > 0);
        other.Hear("evNamed");
        other.Say("getFriends", $"\"fbids\":[{me}]");
    }

    /// <summary>
    /// The name is "Bob" whatever the id, which the checks of alias and overlay text rely on.
    /// </summary>
    OtherGame Join(int id) => OtherGame.Online(Server, id, "Bob");
}
