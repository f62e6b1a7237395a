/*
 * Plays guests who flood the server and checks that the other players keep their teams, digging
 * and connections. Ann, Bob and Eve are made before the door is opened to other computers, and the
 * isGuest flag marks requests that come from outside. Some tests ask over HTTP-like paths through
 * Server.Ask, others hold lines open through OtherGame or bare TcpClient objects. Limits are read
 * off by counting: rows in the tables, accepted blows, or lines that were cut.
 */
using System.Net;
using System.Net.Sockets;
using Kroxy.Wire;

namespace Kroxy.Tests.Services;

/// <summary>
/// Whether a script on another computer can take the others' teams, bones and places, or wear the server out.
/// </summary>
public sealed class ScriptTests : OnlineTest
{
    const string Arena = RaceLine.ArenaID, Series = CoopReport.ChallengeID;

    readonly int m_nAnn, m_nBob, m_nEve;

    public ScriptTests()
    {
        (m_nAnn, m_nBob, m_nEve) = (Server.AddPlayer(), Server.AddPlayer(), Server.AddPlayer());
        Server.OpenDoor();
    }

    [WorldFact]
    public void Teams_without_end_push_out_none_that_runs_and_none_that_has_just_finished()
    {
        string week = AskForWeek();
        Found(m_nAnn, "Family", week);
        // Eve founds 501 teams in the same week, yet two remain in all: Ann's and one of hers.
        for (int team = 0; team <= 500; team++) Found(m_nEve, $"{team}", week);
        Assert.Equal((1, 2), (TeamsOfAnn, Teams));
        Assert.Equal("fail", Found(m_nEve, "of another challenge", week.Replace(Series, "another"), "another"));

        Time.Device.Advance(TimeSpan.FromDays(7));
        // The 2 teams left over and 498 finished ones make 500; Eve's new team is the 501st and
        // Ann's still stands. One more finished team and Bob's would make 503, but 502 remain and
        // Ann's is the one that went.
        AddFinished(498);
        Found(m_nEve, "next week's", AskForWeek());
        Assert.Equal((1, 501), (TeamsOfAnn, Teams));
        AddFinished(1);
        Found(m_nBob, "next week's second", AskForWeek());
        Assert.Equal((0, 502), (TeamsOfAnn, Teams));
    }

    [WorldFact]
    public void An_island_is_dug_at_the_pace_of_a_player_however_many_a_computer_makes_up()
    {
        // Eve and five more make six guests, who take turns in Dig.
        int[] madeUp = [m_nEve, .. Enumerable.Range(0, 5).Select(_ => Server.AddPlayer())];
        var times = Server.Ask<RaceTimes>(m_nAnn, "main/GetArenaAciveTime2", new RaceQuestion(m_nAnn, Arena, -1));
        var join = new RaceTicket(Shared.Gameplay.GetMultiDigIsland(times.Config.IslandID)!).Request("somebody");
        foreach (int player in (int[])[m_nAnn, .. madeUp]) Server.Ask(player, "multiplayer/PlayerJoin", join);
        // The bone map is a flat list of pairs whose first number is the cell: 5, 1, 9, 2 would
        // give the cells 5 and 9.
        var cells = new Queue<int>(Envelope.Read<int[]>(join.BoneMap!).Chunk(2).Select(pair => pair[0]));

        // The guests share one allowance: 10 of 30 blows count at first, 2 of 6 a second later,
        // and after an hour 10 of 12, so it does not grow past 10. Ann digs last, is no guest, and
        // still has all 10 of hers.
        Assert.Equal(10, Dig(madeUp, blows: 30));
        Time.Device.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal(2, Dig(madeUp, blows: 6));
        Time.Device.Advance(TimeSpan.FromHours(1));
        Assert.Equal((10, 10), (Dig(madeUp, blows: 12), Dig([m_nAnn], blows: 10)));

        // Counts the accepted blows. A cell leaves the queue only after success, so a refused blow
        // is followed by another at the same cell. The test uses up 10 + 2 + 10 + 10 = 32 cells;
        // with fewer in the map, Peek would throw.
        int Dig(int[] players, int blows) => Enumerable.Range(0, blows).Count(blow =>
        {
            int player = players[blow % players.Length];
            var move = new RaceMove(Arena, 1, cells.Peek(), 0);
            var answer = Envelope.Read<MoveResult>(Server.Ask(player, "multiplayer/TryMove", move, isGuest: player != m_nAnn));
            return answer.Status != MoveResult.Failed && cells.TryDequeue(out _);
        });
    }

    [WorldFact]
    public void Silent_lines_from_many_computers_make_room_for_whoever_has_the_invitation()
    {
        using var ann = OtherGame.Online(Server, m_nAnn, "Ann", isGuest: true);
        using var slow = new TcpClient();   // a game that has yet to say its first word
        slow.Connect(Server.Options.Listen!);
        // Ten loopback addresses with 50 lines each stand for ten computers and make 500
        // connections that say nothing. Port 0 lets the system choose a free one.
        List<TcpClient> silent =
        [
            .. from computer in Enumerable.Range(2, 10)
               from line in Enumerable.Range(0, 50)
               select new TcpClient(new IPEndPoint(IPAddress.Parse($"127.0.0.{computer}"), 0)),
        ];
        foreach (var line in silent) line.Connect(Server.Options.Listen!);
        // The server cuts lines in its own time, so the count is polled for up to a minute. The
        // slow game, equally silent but alone, must not be among those cut.
        Assert.True(SpinWait.SpinUntil(() => silent.Count(GuestTests.IsCut) > 100, TimeSpan.FromSeconds(60)));
        Assert.False(GuestTests.IsCut(slow));

        // Bob arrives after the flood and Ann was there before it; both must get an answer.
        using var bob = OtherGame.Online(Server, m_nBob, "Bob", isGuest: true);
        foreach (var game in (OtherGame[])[ann, bob])
        {
            game.Say("getFriends", "\"fbids\":[]");
            Assert.Empty(game.HearFriends());
        }
        silent.ForEach(line => line.Dispose());
    }

    [WorldFact]
    public void Who_never_reads_loses_the_line_before_the_server_keeps_much_for_them()
    {
        using OtherGame eve = new(Server, m_nEve, Roles.Battles, isGuest: true), deaf = new(Server, m_nBob, Roles.Battles);
        foreach (var game in (OtherGame[])[eve, deaf])
        {
            game.Say("""{"cmd":"create","max":1}""");
            game.Hear();
        }
        // 30 << 10 is 30,720 characters, so about 184,000 when passed on, and some 37 million over
        // the 200 messages.
        string text = new('<', 30 << 10);   // six times as long when it is passed on
        for (int i = 0; i < 200; i++) eve.Say($$"""{"cmd":"tell","data":"{{text}}"}""");
        // Messages already under way may still arrive, so the failure is expected somewhere within
        // 200 reads and not at the first.
        Assert.Throws<AggregateException>(() =>
        {
            for (int i = 0; i < 200; i++) deaf.Hear();
        });
    }

    int Teams => Server.Database.Number("SELECT count(*) FROM teams");
    int TeamsOfAnn => Server.Database.Number("SELECT count(*) FROM members WHERE uid = $1", m_nAnn);

    string AskForWeek() => Server.Ask<CoopConfig>(m_nAnn, "main/Coop_GetCoopConfig", new CoopQuestion(m_nAnn, Series)).Id!;

    /// <summary>
    /// Returns the raw answer, so that a refusal can be compared with "fail". Eve alone asks as a
    /// guest.
    /// </summary>
    string Found(int player, string name, string week, string series = Series) => Server.Ask(
        player, "multiplayer/Coop_JoinCreateRoom", new CoopJoin(series, name, "", "", "", 0, 0, week), isGuest: player == m_nEve);

    /// <summary>
    /// The member row takes its team from last_insert_rowid(), so the two inserts have to run
    /// together and in this order.
    /// </summary>
    void AddFinished(int teams)
    {
        for (; teams > 0; teams--)
            Server.Database.Run("""
                INSERT INTO teams VALUES (NULL, 'earlier', hex(randomblob(8)), 2, '2025-01-01');
                INSERT INTO members VALUES (last_insert_rowid(), $1, '', 0);
                """, m_nBob);
    }
}
