/*
 * Puts the team requests to Server as several players and checks the replies and the team reports
 * read back. Each test adds its players, asks for the announced challenge and joins under its Id
 * before any stones are reported, since a report from a player outside the team fails. The helpers
 * at the end each send one request, with Series naming the challenge series. Teams stay on Server
 * between calls, so later assertions depend on the joins and reports before them.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.Coop;

/// <summary>The services' side of the team challenge.</summary>
public sealed class TeamServiceTests : OnlineTest
{
    const string Series = CoopReport.ChallengeID;

    [WorldFact]
    public void A_team_has_room_for_so_many_and_everybody_speaks_only_of_their_own_stones()
    {
        // Nine players must be more than the challenge admits, because players[room] serves as the
        // first one left outside.
        int[] players = [.. Enumerable.Range(0, 9).Select(_ => Server.AddPlayer())];
        var config = Announced(players[0]);
        int room = Shared.Gameplay.GetChallenge(config.ContractID)!._MaxCoop;

        Assert.Equal("0", Server.Ask(players[0], "multiplayer/Coop_TestRoom", new CoopTeam(Series, "Rex")));
        Assert.All(players[..room], player => Assert.Equal("OK", Join(player, "Rex", config.Id).Status));
        // The name is matched without regard to case, so "rex" meets the full team instead of
        // founding a new one. " REX " is accepted from a player who already belongs to it.
        Assert.Equal("FULL", Join(players[room], "rex", config.Id).Status);
        Assert.Equal("OK", Join(players[0], " REX ", config.Id).Status);
        Assert.Equal("1", Server.Ask(players[0], "multiplayer/Coop_TestRoom", new CoopTeam(Series, "Rex")));

        string other = HerokuSessionManager.EncodeDinoID(players[1]);
        Assert.Equal("ok", Report(players[0], "Rex", 7, other));
        // A report of 5 after 7 is answered "ok" but leaves the total at 7.
        Assert.Equal("ok", Report(players[0], "Rex", 5, other));   // overtaken on its way
        Assert.All((int[])[-1, int.MaxValue], stones => Assert.Equal("fail", Report(players[0], "Rex", stones, other)));
        Assert.Equal("fail", Report(players[room], "Rex", 99, other));

        var team = Team(players[1], "Rex")!;
        Assert.Equal((7, room), (team.Stones, team.Members.Count));
        Assert.Equal(HerokuSessionManager.EncodeDinoID(players[0]), team.Members[0].Id);
        Assert.Equal(config.Id, team.ChallengeId);
        Assert.Empty(Team(players[room], "Rex")!.Members);   // nobody looks into another's team
    }

    [WorldFact]
    public void A_teams_time_is_the_servers_and_its_members_find_it_after_their_week()
    {
        int ann = Server.AddPlayer(), bob = Server.AddPlayer();
        var config = Announced(ann);
        var joined = Join(ann, "Rex", config.Id);
        var due = UtilTime.LoadTime(joined.Due_time);
        int minutes = Shared.Gameplay.GetChallenge(config.ContractID)!._MinutesToComplete;
        Assert.Equal(minutes, (due - TimeManager.Now).TotalMinutes, 1.0);
        Assert.Equal("ok", Report(ann, "Rex", 3));

        // After seven days the old challenge takes no stones, yet joining it still answers, with a
        // due time that has passed.
        Time.Device.Advance(TimeSpan.FromDays(7));
        Assert.Equal("fail", Report(ann, "Rex", 4));
        Assert.NotEqual(config.Id, Announced(bob).Id);
        Assert.True(UtilTime.LoadTime(Join(bob, "Rex", config.Id).Due_time) < TimeManager.Now);
        // The same name under the new challenge is a separate team: it starts at 0 while the old
        // one keeps its 3.
        Join(bob, "Rex", Announced(bob).Id);
        Assert.Equal((3, 0), (Team(ann, "Rex")!.Stones, Team(bob, "Rex")!.Stones));
        // An unknown team comes back as a report with an empty challenge, not as null.
        Assert.Equal("", Team(bob, "Nobody")!.ChallengeId);
    }

    CoopConfig Announced(int player) =>
        Envelope.Read<CoopConfig>(Server.Ask(player, "main/Coop_GetCoopConfig", new CoopQuestion(player, Series)));

    CoopJoined Join(int player, string team, string? challenge) => Envelope.Read<CoopJoined>(Server.Ask(
        player, "multiplayer/Coop_JoinCreateRoom", new CoopJoin(Series, team, "somebody", "Ann", "0", 99, 1000, challenge)));

    string Report(int player, string team, int stones, string member = "") =>
        Server.Ask(player, "multiplayer/Coop_UpdateUserRoomData", new CoopStones(Series, team, member, stones));

    TeamReport? Team(int player, string name) =>
        TeamReport.Read(true, Server.Ask(player, "multiplayer/Coop_GetRoom", new CoopTeam(Series, name)));
}
