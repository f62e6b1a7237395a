using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Kroxy.Server;

/// <summary>
/// The boards: the best of a division, in the world or in a region, with the player's own surroundings; and the friends.
/// </summary>
sealed class Boards(Database database, Scores scores, TrialSwitches trial) : IModule
{
    const int ShortBoard = 20, Best = 10, Neighbours = 5, MostFriends = 1000;

    public SchemaStep[] Tables => [new(15, "CREATE INDEX backups_of_players ON backups (uid, id);")];

    /// <summary>A child's name is for friends, whose games know it. The park's figures come with the latest backup.</summary>
    string Entries => $"""
        SELECT p.uid, iif(p.uid IN children, '', p.alias), coalesce(nullif(s.region, ''), nullif(p.region, ''), '-'),
            coalesce(s.score, 0), iif(s.tournament = {scores.Tournament}, s.crowns, 0), coalesce(s.pickaxes, 0),
            (SELECT stat FROM backups WHERE uid = p.uid ORDER BY id DESC LIMIT 1)
        FROM players p LEFT JOIN scores s USING (uid)
        """;

    public void AddRoutes(Routes routes)
    {
        routes.Add<BoardQuery>(Access.Self, Roles.League, "getScores", ShowDivision);
        routes.Add<FriendBoardQuery>(Access.Player, Roles.League, "getFriendScores", ShowFriends);
    }

    /// <summary>The player always stands on it, also when the own rating has just left the division.</summary>
    Board ShowDivision(BoardQuery query) => database.Together(() =>
    {
        Require.That(query.Sc_min <= query.Sc_max);
        int own = scores.Of(query.Uid, query.Region).Score;
        string region = Require.Optional(query.Region);
        var division = new Division(region, Math.Min(query.Sc_min, own), Math.Max(query.Sc_max, own));
        int place = PlaceOf(query.Uid, own, division);
        BoardEntry[] entries = place <= ShortBoard
            ? Places(division, 1, ShortBoard)
            : [.. Places(division, 1, Best), .. Places(division, place - Neighbours, 2 * Neighbours + 1)];
        if (trial.Crowd) entries = Crowd.Join(entries, own, division.Lowest, division.Highest, region);
        return new Board(region == "" ? "global" : region, entries);
    });

    Board ShowFriends(FriendBoardQuery query)
    {
        Require.That(query.Uids?.Length <= MostFriends);
        var friends = database.Rows(
            ReadEntry, $"{Entries} WHERE p.uid IN (SELECT value FROM json_each($1))", Envelope.Write(query.Uids));
        if (trial.Crowd) friends.AddRange(query.Uids.Except(friends.Select(friend => friend.Id)).Select(Crowd.Friend));
        return new("friends", [.. friends]);
    }

    int PlaceOf(int uid, int score, Division division) => 1 + database.Number(
        $"SELECT count(*) FROM scores WHERE {division.Condition} AND (score > $2 OR uid < $4)",
        division.Region, score, division.Highest, uid);

    BoardEntry[] Places(Division division, int first, int count)
    {
        var entries = database.Rows(ReadEntry, $"""
            {Entries} WHERE p.uid IN (
                SELECT uid FROM scores WHERE {division.Condition} ORDER BY score DESC, uid LIMIT $4 OFFSET $5)
            ORDER BY s.score DESC, s.uid
            """, division.Region, division.Lowest, division.Highest, count, first - 1);
        return [.. entries.Select((entry, index) => entry with { Pos = first + index })];
    }

    static BoardEntry ReadEntry(SqliteDataReader row)
    {
        var park = row.IsDBNull(6) || row.GetString(6) == "" ? null : JsonNode.Parse(row.GetString(6));
        return new(row.GetInt32(0), row.GetString(1), row.GetString(2), Pos: 0, row.GetInt32(3), Figure("like"), Figure("xp"),
            row.GetInt32(4), row.GetInt32(5), Figure("totem"));

        int Figure(string name) => park?[name] is JsonValue value && value.TryGetValue(out int figure) ? figure : 0;
    }

    /// <summary>The players of a region, or of the world, between two ratings.</summary>
    sealed record Division(string Region, int Lowest, int Highest)
    {
        /// <summary>With the region as $1 and the ratings as $2 and $3.</summary>
        public string Condition => Region == "" ? "score BETWEEN $2 AND $3" : "region = $1 AND score BETWEEN $2 AND $3";
    }
}
