/*
 * Checks the requests of the staff against the services and their database. A request sent as 0
 * carries the staff's rights, while one sent under a player's number has that player's. The tests
 * cover who is refused, how players are searched, which backups are kept and which player numbers
 * are reserved. BackUp gives players the progress and the parks that the searches look for.
 */
using System.Text.Json.Nodes;
using Kroxy.Wire;

namespace Kroxy.Tests.Support;

/// <summary>What the services do for those who look after them, and for nobody else.</summary>
public sealed class StaffServiceTests : OnlineTest
{
    [WorldFact]
    public void Without_the_staff_key_every_staff_request_is_refused()
    {
        int ann = Server.AddPlayer();
        BackUp(ann, park: "1", xp: 7);
        (string Path, object Message)[] requests =
        [
            ("console/backup_get_players", new BackupSearch("", true, null)), ("console/get_backup", new PlayerId(ann)),
            ("main/get_backup", new PlayerId(ann)), ("main/get_player", new PlayerId(ann)),
            ("console/set_rscore", new NewScore(ann, 5, "PL")), ("main/set_score", new NewScore(ann, 5, "PL")),
            ("console/set_crowns", new NewCrowns(ann, 3)), ("league/getGiftsDebug", new PlayerId(ann)),
            ("console/set_support_file", new SupportParcel(HerokuSessionManager.EncodeDinoID(ann), "f", "k")),
            ("main/remove_player", new PlayerId(ann)),
        ];
        // Ann asks about herself here, and even that is refused, so the refusal depends on the
        // sender and not on whom the request concerns.
        Assert.All(requests, request => Assert.Equal("fail", Server.Ask(ann, request.Path, request.Message)));
        // The same list again, now from the staff. Its order matters: remove_player has to stay
        // last, because the requests before it need Ann to exist.
        Assert.All(requests, request => Assert.NotEqual("fail", Server.Ask(0, request.Path, request.Message)));
        // She is gone now, so the request that has just succeeded fails even for the staff.
        Assert.Equal("fail", Server.Ask(0, "main/get_player", new PlayerId(ann)));
    }

    /// <summary>
    /// The players are Ann with 7 and Hanna with 9. Case does not count, so "ANN" finds Ann; "an"
    /// is a part of both names but the whole of neither; and a least progress of 8 leaves Hanna.
    /// The alias with the quote is looked up as plain text and matches nobody.
    /// </summary>
    [WorldTheory]
    [InlineData("", false, 0, 2)]
    [InlineData("ANN", false, 0, 1)]
    [InlineData("an", true, 0, 2)]
    [InlineData("an", false, 0, 0)]
    [InlineData("an", true, 8, 1)]
    [InlineData("'; DROP TABLE players; --", true, 0, 0)]
    public void Players_are_found_by_name_and_progress(string alias, bool part, int xp, int found)
    {
        foreach (var (name, progress) in (ReadOnlySpan<(string, int)>)[("Ann", 7), ("Hanna", 9)])
        {
            int player = Server.AddPlayer();
            Server.Ask(player, "main/set_alias", new PlayerAlias(player, name, "PL"));
            BackUp(player, park: "1", progress);
        }
        var search = new BackupSearch(alias, part, new("", xp, 0));
        Assert.Equal(found, Server.Ask<cBackup>(0, "console/backup_get_players", search)._Players.Length);
    }

    [WorldFact]
    public void The_last_backup_of_a_lost_park_outlives_all_those_of_the_next()
    {
        int ann = Server.AddPlayer();
        BackUp(ann, park: "lost", xp: 80);
        BackUp(ann, park: "lost", xp: 81);
        for (int xp = 0; xp < 30; xp++) BackUp(ann, park: "new", xp);
        var found = Server.Ask<cBackup>(0, "console/backup_get_players", new BackupSearch(null, false, null, ann));
        // Six backups of the new park remain, the newest first, and after them the last one of the
        // lost park. The 80 is gone, because 81 is a later backup of that same park.
        Assert.Equal([29, 28, 27, 26, 25, 24, 81], found._Players[0]._Backup.Select(backup => backup._XP));
    }

    [WorldFact]
    public void Nobody_becomes_one_of_the_made_up_players_and_whoever_was_one_before_is_left_alone()
    {
        // With 499 taken the count would go on at 500; the answer 510 shows that the numbers
        // between are passed over.
        Server.Database.Run("INSERT INTO players (uid, time) VALUES (499, '')");
        Assert.Equal(510, Server.Ask<PlayerId>(Server.AddPlayer(), "main/create_player", new { }).Uid);

        // The staff may set a score for 501, which is made up, but not for 511, which lies beyond
        // the reserved numbers.
        Assert.Equal("ok", Server.Ask(0, "main/set_score", new NewScore(501, 400, "PL")));
        Assert.Equal(400, Server.Ask<PlayerScore>(0, "league/getScore", new PlayerId(501)).Score);
        Assert.Equal("fail", Server.Ask(0, "main/set_score", new NewScore(511, 400, "PL")));
        // A key makes 501 the number of a real player, and from then on the staff's request is
        // refused.
        Server.Database.Run("INSERT INTO player_keys VALUES ('a real player', 501)");
        Assert.Equal("fail", Server.Ask(0, "main/set_alias", new PlayerAlias(501, "Creative Director", null)));
    }

    /// <summary>
    /// Backups with the same park share a guid and so count as one park's history, while xp is the
    /// progress that searches filter by. The result is asserted here, so a refused backup shows up
    /// at once and not as a wrong count later.
    /// </summary>
    void BackUp(int player, string park, int xp) => Assert.Equal("ok", Server.Ask(player, "main/backup_save",
        new SaveBackup(player, "save", "dress",
            new JsonObject { ["xp"] = xp }, new JsonObject { ["guid"] = park, ["sys"] = "1e99" })));
}
