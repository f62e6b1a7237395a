/*
 * Questions the race services directly, without the game's screens, as twelve players who share
 * one drawn island. The constructor asks which island is on and keeps the join request for it in
 * m_pJoin, from which Cells and Standing read where to dig. Join, Dig and Times wrap the requests.
 * A refused join or question is answered with "fail", a refused dig with the status Failed. Tests
 * advance Time.Device to end a race, and need a newly drawn request to join the next one.
 */
using System.Text.Json.Nodes;
using Kroxy.Wire;

namespace Kroxy.Tests.Multidig;

/// <summary>The digging race as the services referee it.</summary>
public sealed class RaceServerTests : OnlineTest
{
    const string Arena = "arena10";

    /// <summary>
    /// The request that every player joins with, replaced when a new island is on. Its BoneMap is a
    /// flat list of cell and bone in turn: [7,1,8,1,9,4] would make Cells 7 and 8, because bone 4
    /// is beyond the first three.
    /// </summary>
    RaceJoin m_pJoin;

    public RaceServerTests()
    {
        for (int player = 1; player <= 12; player++) Server.AddPlayer();
        // Comes after the players are added, since it asks in the name of player 1.
        m_pJoin = Draw(Times(1).Config.IslandID);
    }

    /// <summary>The cells of the first three bones.</summary>
    int[] Cells => [.. Envelope.Read<int[]>(m_pJoin.BoneMap!).Chunk(2).Where(pair => pair[1] <= 3).Select(pair => pair[0])];

    /// <summary>Where a rock or a tree stands.</summary>
    int Standing => Envelope.Read<int[]>(m_pJoin.DecoMap!)[0];

    [WorldFact]
    public void Ten_who_dig_the_same_cells_at_once_get_each_cell_and_each_bone_once()
    {
        // Answers keep the order of the players, so the seat of player n is seats[n - 1], which
        // the check after the restart relies on.
        var seats = AtOnce(Enumerable.Range(1, 10), Join);
        Assert.Equal(Enumerable.Range(0, 10), seats.Select(seat => seat.RoomIndex).Order());
        Assert.Single(seats.DistinctBy(seat => seat.RoomID));

        // Ten tries for each cell, and ten for a cell where something stands, which must all fail.
        var tries =
            from cell in Cells.Append(Standing)
            from player in Enumerable.Range(1, 10)
            select (Player: player, Cell: cell);
        var digs = AtOnce(tries, it => (it.Player, Answer: Dig(it.Player, it.Cell)))
            .Where(dig => dig.Answer.Status != MoveResult.Failed).ToList();
        // Equal as sorted lists, so no cell is missing, none is dug twice and the obstacle is not
        // among them.
        Assert.Equal(Cells.Order(), digs.Select(dig => dig.Answer.Index).Order());
        var won = digs.Where(dig => dig.Answer.Status == MoveResult.Bone).ToList();
        Assert.Equal([1, 2, 3], won.Select(dig => dig.Answer.BoneIndex).Order());

        // What follows must come from storage, not from the memory of the running server.
        Server.Stop();
        Server.Start();
        var setup = Server.Ask<JsonObject>(1, "multiplayer/GetRoomSetup", new RoomQuestion(Arena, 1));
        foreach (int player in Enumerable.Range(1, 10))
            Assert.Equal(won.Where(dig => dig.Player == player).Select(dig => dig.Answer.BoneIndex).Order(),
                setup[$"player:{seats[player - 1].RoomIndex}:won"]!.AsArray().Select(bone => (int)bone!).Order());
        var state = Server.Ask<RoomDigs>(1, "multiplayer/GetRoom", new RoomQuestion(Arena, 1));
        // Each of the three bones has no cell left to dig.
        Assert.Equal((Cells.Length, 3), (state.Map.Count, state.BoneCounter.Values.Count(left => left == 0)));
        // Only digs that succeeded count as moves, not the ten tries for each cell.
        Assert.Equal(Cells.Length, Times(1).Moves_no);
    }

    [WorldFact]
    public void A_seat_is_kept_for_the_day_and_is_worth_nothing_to_others()
    {
        var first = Join(1);
        Assert.Equal(first, Join(1));
        // Players 2 to 10, who fill the room's ten seats, so that the eleventh opens another room
        // at seat 0.
        foreach (int player in Enumerable.Range(2, 9)) Join(player);
        var eleventh = Join(11);
        Assert.Equal((true, 0), (eleventh.RoomID != first.RoomID, eleventh.RoomIndex));

        (string Path, object Message)[] intrusions =
        [
            ("GetRoomSetup", new RoomQuestion(Arena, first.RoomID)), ("GetRoom", new RoomQuestion(Arena, first.RoomID)),
            ("GetBoneMap", new RoomQuestion(Arena, first.RoomID)), ("GetRoom", new RoomQuestion("arena9", eleventh.RoomID)),
            ("GetKey", new KeyQuestion($"{Arena}:room:{first.RoomID}:hash")),
            ("GetKey", new KeyQuestion($"{Arena}:room:x:hash")),
            ("GetKey", new KeyQuestion($"{Arena}:room:{eleventh.RoomID}:map")), ("GetKey", new KeyQuestion("staff.key")),
            ("TryMove", new RaceMove(Arena, first.RoomID, 0, 0)),
        ];
        // Player 11 sits in the other room. Questions about the first room, another arena, a
        // malformed room, a key that is not given out and a dig next door must all fail.
        foreach (var (path, message) in intrusions)
            Assert.Equal("fail", Server.Ask(11, $"multiplayer/{path}", message));

        // Whatever seat the message claims, the dig is the caller's.
        Server.Ask(2, "multiplayer/TryMove", new RaceMove(Arena, first.RoomID, Cells[0], Player: 0));
        var state = Server.Ask<RoomDigs>(1, "multiplayer/GetRoom", new RoomQuestion(Arena, first.RoomID));
        // Player 2 came second and has seat 1; had the claimed seat counted, this would be 0.
        Assert.Equal(1, state.Map[Cells[0]]);

        string guid = Times(1).GUID;
        Time.Device.Advance(TimeSpan.FromDays(1));
        Assert.NotEqual(guid, Times(1).GUID);
        Assert.Equal("fail", Server.Ask(1, "multiplayer/GetRoom", new RoomQuestion(Arena, first.RoomID)));
        Assert.Equal("fail", Server.Ask(2, "multiplayer/PlayerJoin", m_pJoin));   // that was yesterday's island
        m_pJoin = Draw(Times(2).Config.IslandID);
        // Seats start afresh with the new race: yesterday player 2 had seat 1.
        Assert.Equal(0, Join(2).RoomIndex);
    }

    [WorldFact]
    public void New_rooms_push_out_none_of_the_running_race()
    {
        var seat = Join(1);
        // Copies the one race as rooms 2 to 51.
        Server.Database.Run("INSERT INTO races SELECT value, race, map FROM races, json_each($1)",
            Envelope.Write(Enumerable.Range(2, 50)));
        // Fills seats 0 to 9 of all 51 rooms; OR IGNORE leaves the seat that player 1 already has
        // as it is.
        Server.Database.Run("INSERT OR IGNORE INTO seats SELECT room, value, NULL, '' FROM races, json_each($1)",
            Envelope.Write(Enumerable.Range(0, 10)));
        // With 51 full rooms, the next player must get a new one, and player 1 must still find the
        // old seat.
        Assert.Equal(52, Join(2).RoomID);
        Assert.Equal(seat, Join(1));
    }

    [WorldFact]
    public void Nobody_is_sent_to_an_island_without_a_bone_left()
    {
        var first = Join(1);
        Assert.Equal((22, 22), (first.BonesLeft, Times(1).Bones_left));
        foreach (int cell in Envelope.Read<int[]>(m_pJoin.BoneMap!).Chunk(2).Select(pair => pair[0]))
        {
            Dig(1, cell);
            Time.Device.Advance(TimeSpan.FromSeconds(0.5));
        }
        // Player 1 keeps the seat in the exhausted room and sees 0 bones, while player 2, who has
        // not joined, gets null rather than a number.
        Assert.Equal((0, 0, null), (Join(1).BonesLeft, Times(1).Bones_left, Times(2).Bones_left));
        var second = Join(2);
        Assert.Equal((true, 0, 22), (second.RoomID != first.RoomID, second.RoomIndex, second.BonesLeft));
    }

    [WorldFact]
    public void The_mark_of_a_room_changes_with_every_player_and_every_dig()
    {
        List<string> marks = [];
        foreach (int player in (int[])[1, 2])
        {
            Join(player);
            Look();
        }
        Dig(1, Cells[0]);
        Look();
        Dig(2, Cells[0]);   // too late
        Look();
        // Two joins and one dig make three different marks; the late dig changes nothing, so the
        // fourth look repeats the third.
        Assert.Equal((4, 3), (marks.Count, marks.Distinct().Count()));
        Assert.Equal(m_pJoin.DecoMap, Server.Ask(1, "multiplayer/GetKey", new KeyQuestion($"{Arena}:room:1:decomap")));

        void Look() => marks.Add(Server.Ask(1, "multiplayer/GetKey", new KeyQuestion($"{Arena}:room:1:hash")));
    }

    [WorldFact]
    public void Islands_that_make_no_sense_are_refused()
    {
        // Each differs from the good request in one respect. For example, [0,1,0,1] names cell 0
        // twice, [0,1,1] leaves a cell without its bone, and the Replace in DecoMap puts an
        // obstacle on a bone's cell.
        RaceJoin[] bad =
        [
            m_pJoin with { IslandSize = 1_000_000 }, m_pJoin with { Alias = "" },
            m_pJoin with { BoneMap = "[0,1,0,1]" }, m_pJoin with { BoneMap = "[0,1,1]" }, m_pJoin with { BoneMap = "{" },
            m_pJoin with { DecoMap = "[]" }, m_pJoin with { DecoMap = "[11]" }, m_pJoin with { DecoMap = null },
            m_pJoin with { DecoMap = m_pJoin.DecoMap!.Replace($"[{Standing},", $"[{Cells[0]},") },
            m_pJoin with { BonesCount = "[1,2]" }, m_pJoin with { ServerBones = "[]" }, m_pJoin with { ServerBones = "[null]" },
            Bend("skull", "jaw"), Bend("\"pi\":", "\"pi\":1"), Bend("\"ox\":", "\"ox\":9"),
            Bend("\"index\":2,", "\"index\":1,"),
        ];
        // A Replace that finds nothing returns the same text, and the record would equal the good
        // one. This makes sure that each change took hold.
        Assert.DoesNotContain(m_pJoin, bad);
        foreach (var join in bad) Assert.Equal("fail", Server.Ask(1, "multiplayer/PlayerJoin", join));
        // The unchanged request is still accepted, so the refusals were due to the changes.
        Join(1);

        RaceJoin Bend(string old, string changed) =>
            m_pJoin with { ServerBones = m_pJoin.ServerBones!.Replace(old, changed) };
    }

    [WorldFact]
    public void Only_while_the_race_runs_can_one_join_and_dig()
    {
        Join(1);
        // ActiveTime is what remains of the race in seconds, so this moves exactly to its end.
        // Digging and joining stop there, but the results can still be read.
        Time.Device.Advance(TimeSpan.FromSeconds(Times(1).ActiveTime));
        Assert.Equal(MoveResult.Failed, Dig(1, Cells[0]).Status);
        Assert.Equal("fail", Server.Ask(2, "multiplayer/PlayerJoin", m_pJoin));
        var results = Server.Ask<JsonObject>(1, "multiplayer/GetRoomSetup", new RoomQuestion(Arena, 1));
        Assert.Equal("Ann", (string?)results["player:0:alias"]);

        Time.Device.Advance(TimeSpan.FromSeconds(Times(1).AliveTime));
        var next = Times(1);
        Assert.True(next is { WaitTime: > 0, Moves_no: 0 });
        // All three count from now: the next race first has to start, then ends, and is cleared
        // away last.
        Assert.True(next.WaitTime < next.ActiveTime && next.ActiveTime < next.AliveTime);
        Assert.Equal("fail", Server.Ask(1, "multiplayer/PlayerJoin", m_pJoin));
    }

    static RaceJoin Draw(string island) => new RaceTicket(Shared.Gameplay.GetMultiDigIsland(island)!).Request("Ann");

    /// <summary>
    /// Runs each request as its own task so that they can overlap, and blocks until all are
    /// answered. WhenAll keeps the answers in the order of the input.
    /// </summary>
    static TAnswer[] AtOnce<T, TAnswer>(IEnumerable<T> those, Func<T, TAnswer> ask) =>
        Task.WhenAll(those.Select(one => Task.Run(() => ask(one)))).Result;

    RaceTimes Times(int player) =>
        Server.Ask<RaceTimes>(player, "main/GetArenaAciveTime2", new RaceQuestion(player, Arena, -1));

    RaceSeat Join(int player) => Server.Ask<RaceSeat>(player, "multiplayer/PlayerJoin", m_pJoin);

    /// <summary>
    /// Names room 1 whoever digs, so it suits only players who sit there.
    /// </summary>
    MoveResult Dig(int player, int cell) =>
        Server.Ask<MoveResult>(player, "multiplayer/TryMove", new RaceMove(Arena, 1, cell, Player: 0));
}
