using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Kroxy.Server;

/// <summary>
/// The boards: the best of a division, in the world or in a region, with the player's own surroundings; and the friends.
/// </summary>
sealed class Boards(Database database, Scores scores, Friendships friendships, TrialSwitches trial) : IModule
{
    const int ShortBoard = 20, Best = 10, Neighbours = 5, MostFriends = 1000;

    public SchemaStep[] Tables => [new(15, "CREATE INDEX backups_of_players ON backups (uid, id);")];

    /// <summary>A child's name is for friends, whose games know it. The park's figures come with the latest backup.</summary>
    string Entries => $"""
        SELECT p.uid, iif(p.uid IN children, '', p.alias), coalesce(nullif(s.region, ''), nullif(p.region, ''), '-'),
            coalesce(s.score, 0), {scores.CrownsOf("p.uid")}, coalesce(s.pickaxes, 0),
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
        var division = new Division(
            Require.Optional(query.Region), Math.Min(query.Sc_min, own), Math.Max(query.Sc_max, own), query.Uid, own);
        int place = database.Number($"SELECT {division.Ahead}", division.Values) + 1;
        bool isNearTop = place <= ShortBoard;
        var entries = List(division, division.Best(isNearTop ? ShortBoard : Best), first: 1);
        if (!isNearTop) entries = [.. entries, .. List(division, division.Around(Neighbours), place - Neighbours)];
        if (trial.Crowd) entries = Crowd.Join(entries, own, division.Lowest, division.Highest, division.Region);
        return new Board(division.Region == "" ? "global" : division.Region, entries);
    });

    /// <summary>Whoever is not the player's friend is left out.</summary>
    Board ShowFriends(Caller caller, FriendBoardQuery query)
    {
        Require.That(query.Uids?.Length <= MostFriends);
        var known = friendships.Of(caller.Uid).Append(caller.Uid).Intersect(query.Uids);
        var friends = database.Rows(
            ReadEntry, $"{Entries} WHERE p.uid IN (SELECT value FROM json_each($1))", Envelope.Write(known));
        if (trial.Crowd) friends.AddRange(query.Uids.Except(friends.Select(friend => friend.Id)).Select(Crowd.Friend));
        return new("friends", [.. friends]);
    }

    BoardEntry[] List(Division division, string players, int first)
    {
        string sql = $"{Entries} WHERE p.uid IN ({players}) ORDER BY s.score DESC, s.uid";
        return [.. database.Rows(ReadEntry, sql, division.Values).Select((entry, index) => entry with { Pos = first + index })];
    }

    static BoardEntry ReadEntry(SqliteDataReader row)
    {
        var park = row.IsDBNull(6) || row.GetString(6) == "" ? null : JsonNode.Parse(row.GetString(6));
        return new(row.GetInt32(0), row.GetString(1), row.GetString(2), Pos: 0, row.GetInt32(3), Figure("like"), Figure("xp"),
            row.GetInt32(4), row.GetInt32(5), Figure("totem"));

        int Figure(string name) => park?[name] is JsonValue value && value.TryGetValue(out int figure) ? figure : 0;
    }

    /// <summary>
    /// The players of a region, or of the world, between two ratings, as one of them sees them. Of equals the older player
    /// comes first. A list follows an index from its top or from that player, and so takes no longer when there are many.
    /// </summary>
    sealed record Division(string Region, int Lowest, int Highest, int Uid, int Score)
    {
        public object[] Values => [Region, Lowest, Highest, Uid, Score];

        /// <summary>How many are better.</summary>
        public string Ahead => $"""
            (SELECT count(*) {Between("$5 + 1", "$3")}) + (SELECT count(*) {Between("$5", "$5")} AND uid < $4)
            """;

        public string Best(int count) => $"SELECT uid {Between("$2", "$3")} ORDER BY score DESC, uid LIMIT {count}";

        public string Around(int count) => $"""
            SELECT * FROM (SELECT uid {Between("$5", "$3")} AND (score > $5 OR uid <= $4)
                ORDER BY score, uid DESC LIMIT {count + 1})
            UNION ALL
            SELECT * FROM (SELECT uid {Between("$2", "$5")} AND (score < $5 OR uid > $4)
                ORDER BY score DESC, uid LIMIT {count})
            """;

        string Between(string lowest, string highest) =>
            $"FROM scores WHERE {(Region == "" ? "" : "region = $1 AND ")}score BETWEEN {lowest} AND {highest}";
    }
}
