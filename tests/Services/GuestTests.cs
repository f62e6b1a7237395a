/*
 * Checks the limits that the server sets for players who talk to it by script. Requests go through
 * Server.Ask, where "fail" is the refusal, or through OtherGame, which holds a line open: Say
 * sends and Hear takes the next answer of a kind. OpenDoor admits other computers, and isGuest:
 * true makes a call come from one. Rations are per hour or minute, so tests advance Time.Device to
 * renew them. Each test starts with the players Ann, Bob and Eve, and some write rows straight
 * into the database.
 */
using System.Net.Sockets;
using System.Net.WebSockets;
using Kroxy.Wire;

namespace Kroxy.Tests.Services;

/// <summary>
/// Whether somebody with the invitation and a script can spoil the game for the family. Eve speaks to the services without
/// a game.
/// </summary>
public sealed class GuestTests : OnlineTest
{
    readonly int m_nAnn, m_nBob, m_nEve;

    public GuestTests() => (m_nAnn, m_nBob, m_nEve) = (Server.AddPlayer(), Server.AddPlayer(), Server.AddPlayer());

    [WorldFact]
    public void Who_is_added_unasked_shows_a_name_and_nothing_else()
    {
        using OtherGame ann = OtherGame.Online(Server, m_nAnn, "Ann"), eve = OtherGame.Online(Server, m_nEve, "Eve");
        // Ann needs a backup to be found, or the refusal below would prove nothing.
        Server.Ask(m_nAnn, "main/backup_save", new SaveBackup(m_nAnn, "park", "", null, null));
        eve.Say("addFriend", $"\"fuid\":{m_nAnn}");
        // The expected state sets just id, name and Waits, so everything else about Ann has to be
        // at its default.
        Assert.Equal(new FriendState(m_nAnn, "Ann", Waits: true), Assert.Single(eve.HearFriends()));
        foreach (string path in (string[])["main/get_last_backup", "main/get_alias", "league/getGiftsData"])
            Assert.Equal("fail", Server.Ask(m_nEve, path, new PlayerId(m_nAnn)));

        ann.Say("getFriends", "\"fbids\":[]");
        Assert.Empty(ann.HearFriends());   // she does not even hear of it
        // Now both have added each other: each list shows the other as present and no longer
        // waiting, and the backup refused before is handed out.
        ann.Say("addFriend", $"\"fuid\":{m_nEve}");
        foreach (var game in (OtherGame[])[ann, eve])
            Assert.Equal((1, false), game.HearFriends() is [var friend] ? (friend.Cs, friend.Waits) : default);
        Assert.Equal("park", Server.Ask<LastBackup>(m_nEve, "main/get_last_backup", new PlayerId(m_nAnn))._Save);

        // One side is enough to end a friendship: Ann's list is empty as well.
        eve.Say("removeFriend", $"\"fuid\":{m_nAnn}");
        Assert.Empty(ann.HearFriends());
    }

    /// <summary>Bob is a friend of both.</summary>
    [WorldFact]
    public void A_childs_name_is_for_those_whom_it_has_added_too()
    {
        (Server.Trial.Only, Server.Trial.Fail) = ("set_alias", true);   // so the game's login has to say it
        Boot(age: 8);
        (SaveGame.File._PlayerName, int child) = ("Ann", HerokuSessionManager.HerokuId = m_nAnn);
        Backend.PlayerKey = TestServer.KeyOf(child);
        HerokuSessionManager.Init();
        UntilHeard(() => HerokuFriends.IsOnline);
        // A friendship is two rows, one for each direction. The child and Eve are both joined to
        // Bob but not to each other.
        Server.Database.Run("INSERT INTO friendships VALUES ($1, $2), ($2, $1), ($2, $3), ($3, $2)", child, m_nBob, m_nEve);
        // The gift in Bob's park is a third place where the child's name could show, as Eve may
        // look at Bob's gifts.
        Server.Ask(child, "league/addGift", new GiftParcel(child, "", m_nBob, "Park1"));

        using var eve = OtherGame.Online(Server, m_nEve, "Eve");
        eve.Say("addFriend", $"\"fuid\":{child}");
        // Eve's own request is not enough: in all three places she gets the made-up DinoId. The
        // real name appears once the child adds her too.
        Assert.Equal(Enumerable.Repeat(HerokuSessionManager.DinoId, 3), Names());
        HerokuSessionManager.AddHerokuFriend(m_nEve);
        Assert.Equal(["Ann", "Ann", "Ann"], Names());

        // Asks anew on each call, by the friend list, the player's card and the gift list, so both
        // checks cover the same three ways.
        string[] Names()
        {
            string listed = eve.HearFriends().Single(friend => friend.Id == child).Al;
            eve.Say("getFriend", $"\"fuid\":{child}");
            string shown = Envelope.Read<PlayerCard>(eve.Hear("evGetFriend")).Alias;
            return [listed, shown, Server.Ask<ParkGifts>(m_nEve, "league/getGiftsData", new PlayerId(m_nBob)).Gifts![0].Al!];
        }
    }

    [WorldFact]
    public void Whoever_counts_up_ids_learns_few_names()
    {
        for (int child = 0; child < 30; child++) Server.AddPlayer();
        Server.Database.Run("UPDATE players SET alias = 'Child ' || uid");
        // Gives each player an account with the same number as the uid, so that the lookup by
        // account ids further down has something it could find.
        Server.Database.Run("INSERT INTO accounts SELECT 'fb', uid, uid FROM players");
        // The three players of the constructor and the 30 children.
        int[] everybody = [.. Enumerable.Range(1, 33)];

        using var eve = OtherGame.Online(Server, m_nEve, "Eve");
        foreach (int player in everybody) eve.Say("getFriend", $"\"fuid\":{player}");
        // All 33 questions get an answer, but after 20 names the rest are empty.
        Assert.Equal(20, everybody.Count(_ => eve.Hear("evGetFriend") != ""));
        // With the ration used up, the other ways are closed as well: adding a friend, looking up
        // accounts and asking for scores, where Eve finds only herself.
        eve.Say("addFriend", $"\"fuid\":{m_nAnn}");
        eve.Say("getFriends", $"\"fbids\":{Envelope.Write(everybody)}");
        Assert.Empty(eve.HearFriends());
        var board = Server.Ask<Board>(m_nEve, "league/getFriendScores", new FriendBoardQuery(everybody));
        Assert.Equal(m_nEve, Assert.Single(board.Leaderboard!).Id);

        // An hour later the ration is renewed.
        Time.Device.Advance(TimeSpan.FromHours(1));
        eve.Say("getFriend", $"\"fuid\":{m_nAnn}");
        Assert.NotEqual("", eve.Hear("evGetFriend"));
    }

    [WorldFact]
    public void The_players_of_another_computer_learn_few_names_together()
    {
        Server.OpenDoor();
        Server.Database.Run("UPDATE players SET alias = 'Child'");
        // Bob goes first and takes 15 of the 20 names, which leaves 5 for Eve: guests share one
        // ration.
        Assert.Equal((15, 5), (Learn(m_nBob, isGuest: true), Learn(m_nEve, isGuest: true)));
        // On the server's own computer each player has a separate ration, so both get all 15.
        Assert.Equal((15, 15), (Learn(m_nAnn, isGuest: false), Learn(Server.AddPlayer(), isGuest: false)));

        int Learn(int player, bool isGuest)
        {
            using var game = OtherGame.Online(Server, player, "Child", isGuest);
            // Most of these ids have no player behind them, as the constructor adds only three;
            // such questions are answered and counted like the others.
            for (int friend = 1; friend <= 15; friend++) game.Say("getFriend", $"\"fuid\":{friend}");
            return Enumerable.Range(0, 15).Count(_ => game.Hear("evGetFriend") != "");
        }
    }

    [WorldFact]
    public void Whoever_adds_a_friend_has_asked_for_one_name()
    {
        int[] family = [.. Enumerable.Range(0, 15).Select(_ => Server.AddPlayer())];
        using var ann = OtherGame.Online(Server, m_nAnn, "Ann");
        foreach (int friend in family)
        {
            // Looking at a card and then adding that player makes 30 requests for 15 people.
            // Counted one by one they would pass the ration of 20, so the pair has to count as one
            // name.
            ann.Say("getFriend", $"\"fuid\":{friend}");
            ann.Say("addFriend", $"\"fuid\":{friend}");
        }
        Assert.All(family, _ => Assert.NotEqual("", ann.Hear("evFriendAdded")));
    }

    [WorldFact]
    public void A_friend_puts_one_message_a_minute_on_the_desktop()
    {
        Server.Database.Run("INSERT INTO friendships VALUES ($1, $2), ($2, $1), ($1, $3), ($3, $1)", m_nAnn, m_nBob, m_nEve);
        Server.Ask(m_nAnn, "push/registerToken", new PushToken("token", m_nAnn, "none"));
        // Ann's messages still arrive below, so this attempt must have left her token in place.
        Server.Ask(m_nEve, "push/unregisterToken", new PushToken("token", m_nEve, "none"));   // it is not hers
        using var ann = OtherGame.Online(Server, m_nAnn, "Ann");
        // Of 20 messages within the same minute one gets through. Bob's is counted separately and
        // is not held up by Eve's.
        Send(m_nEve, "first", times: 20);
        Send(m_nBob, "Bob's", times: 1);
        Time.Device.Advance(TimeSpan.FromMinutes(1));
        Send(m_nEve, "second", times: 20);
        // Hear takes the messages in order, so a second "first" getting through would show up here
        // in place of Bob's.
        foreach (string words in (string[])["first", "Bob's", "second"])
            Assert.Equal(words, Envelope.Read<PushNews>(ann.Hear("evPush")).Message);

        void Send(int sender, string words, int times)
        {
            // Ann is named twice as receiver and must still get the message once.
            for (; times > 0; times--)
                Server.Ask(sender, "push/sendMessage", new PushMessage([m_nAnn, m_nAnn], "", "", words));
        }
    }

    [WorldFact]
    public void Whoever_fills_the_disk_loses_their_own()
    {
        Server.Ask(m_nAnn, "main/backup_save", new SaveBackup(m_nAnn, "park", "", null, null));
        // The two texts make 260 KiB together, and a backup of that size is refused.
        Assert.Equal("fail", Server.Ask(
            m_nEve, "main/backup_save", new SaveBackup(m_nEve, new('x', 200 << 10), new('x', 60 << 10), null, null)));
        // Five backups of 20 MiB are written past the service, which would not accept them at that
        // size.
        for (int backup = 0; backup < 5; backup++)   // as many small ones would
            Server.Database.Run("INSERT INTO backups VALUES (NULL, $1, '2025-06-02', '', '', zeroblob(20 << 20), '')", m_nEve);
        Assert.Equal("ok", Server.Ask(m_nBob, "main/backup_save", new SaveBackup(m_nBob, "park", "", null, null)));
        // Storing Bob's backup made room at Eve's expense only: two of her five are left, while
        // Ann's older one stays.
        Assert.Equal((1, 1, 2), (Count("backups", m_nAnn), Count("backups", m_nBob), Count("backups", m_nEve)));

        // Of 15 tokens 10 are kept; the limit is per player.
        for (int token = 0; token < 15; token++) Server.Ask(m_nEve, "push/registerToken", new PushToken($"{token}", m_nEve, "x"));
        Assert.Equal(10, Count("push_tokens", m_nEve));
    }

    [WorldFact]
    public void Nobody_flushes_out_the_purchases_of_others()
    {
        // A purchase for a player who does not exist is refused and not stored.
        Assert.Equal("fail", Buy(player: 4711, "nobody's"));
        Assert.Equal("ok", Buy(m_nAnn, "Ann's"));
        for (int number = 0; number < 110; number++) Buy(m_nEve, $"{number}");
        // Eve's 110 purchases are trimmed to 100 among her own, so Ann's single one survives
        // although it is older.
        Assert.Equal((1, 100), (Count("purchases", m_nAnn), Count("purchases", m_nEve)));

        string Buy(int player, string transaction) =>
            Server.Ask(player, "console/register_purchase", new PurchaseRecord(player, "gems", "1", transaction, false, null));
    }

    [WorldFact]
    public void New_players_are_rationed_for_each_other_computer_and_never_at_home()
    {
        Server.OpenDoor();
        // ToDictionary sends all the requests at once and keeps the answers. A lazy query would
        // create players again whenever it is read.
        var answers = Enumerable.Range(100, 30).ToDictionary(game => game, game => Create(game, isGuest: true));
        Assert.Equal(20, answers.Count(answer => answer.Value != "fail"));
        // Runs after the guests have used up their 20, to show that the server's own computer has
        // no part in that ration.
        Assert.All(Enumerable.Range(200, 30), game => Assert.NotEqual("fail", Create(game, isGuest: false)));
        Time.Device.Advance(TimeSpan.FromHours(1));
        Assert.NotEqual("fail", Create(300, isGuest: true));

        string Create(int game, bool isGuest) => Server.Ask(game, "main/create_player", new { }, isGuest);
    }

    [WorldFact]
    public void One_computer_takes_no_more_than_its_share_of_the_lines_and_of_the_memory()
    {
        Server.OpenDoor();
        List<TcpClient> lines = [.. Enumerable.Range(0, 60).Select(_ => new TcpClient())];
        foreach (var line in lines) line.Connect(Server.Options.Listen!);
        // Connecting succeeds even for lines the server will not keep, so the test waits until it
        // has ended 10 of the 60.
        Assert.True(SpinWait.SpinUntil(() => lines.Count(IsCut) == 10, TimeSpan.FromSeconds(5)));
        // The 50 lines still held do not keep the server's own computer from being answered.
        Assert.NotEqual("fail", Server.Ask(m_nAnn, "main/get_alias", new PlayerId(m_nAnn)));
        lines.ForEach(line => line.Dispose());

        var large = new SaveUpload(m_nEve, "", new('x', 3 << 20), "", "", "", 0, "");
        // Eight uploads of 3 MiB are sent at the same time, to load the memory and not only the
        // limit for one request.
        var answers = Enumerable.Range(0, 8).AsParallel().WithDegreeOfParallelism(8)
            .Select(_ => Server.Ask(m_nEve, "main/send_save", large));
        Assert.All(answers, answer => Assert.Equal("fail", answer));
        // From the server's own computer the refusal is an answer, "fail"; for a guest the request
        // itself breaks off with an exception.
        Assert.Throws<HttpRequestException>(() => Server.Ask(m_nEve, "main/send_save", large, isGuest: true));
    }

    [WorldFact]
    public void The_servers_own_computer_is_never_short_of_lines()
    {
        Server.OpenDoor();
        List<OtherGame> games = [.. Enumerable.Range(0, 550).Select(_ => new OtherGame(Server, m_nAnn, Roles.Presence))];
        // There is no assertion because a refused line throws when it is opened. The 550 lines
        // stay open until the guest is in, so that they really compete.
        using var guest = OtherGame.Online(Server, m_nBob, "Bob", isGuest: true);
        games.ForEach(game => game.Dispose());
    }

    [WorldFact]
    public void The_makers_rooms_and_the_staffs_tools_are_for_the_servers_own_computer()
    {
        Server.OpenDoor();
        // The same question without a player id is answered on the server's own computer, so the
        // refusal is due to where it comes from.
        Assert.Equal("fail", Server.Ask(player: 0, "main/get_player", new PlayerId(m_nAnn), isGuest: true));
        Assert.NotEqual("fail", Server.Ask(player: 0, "main/get_player", new PlayerId(m_nAnn)));
        // The failed connection arrives wrapped in an AggregateException, so the test looks at the
        // inner one.
        Assert.IsType<WebSocketException>(
            Assert.Throws<AggregateException>(() => new OtherGame(Server, m_nEve, Roles.Rooms, isGuest: true)).InnerException);
        // The same guest may open a presence line, which shows that the role was refused and not
        // the player.
        using var presence = new OtherGame(Server, m_nEve, Roles.Presence, isGuest: true);
    }

    /// <summary>The server has ended the line.</summary>
    internal static bool IsCut(TcpClient line)
    {
        // A socket that is ready to read but has no bytes has been closed by the other side. A
        // line that was reset may throw instead, and that counts as cut too.
        try { return line.Client.Poll(0, SelectMode.SelectRead) && line.Available == 0; }
        catch (SocketException) { return true; }
    }

    /// <summary>
    /// A table name cannot be an SQL parameter, so it is put into the text; the player is passed as
    /// one.
    /// </summary>
    int Count(string table, int player) => Server.Database.Number($"SELECT count(*) FROM {table} WHERE uid = $1", player);
}
