namespace Kroxy.Server;

/// <summary>Each player's rating, the crowns of the current tournament, and the golden pickaxes.</summary>
sealed class Scores(Database database, Seasons seasons, ServerOptions options) : IModule
{
    const int ReportsKept = 10_000, CrowdedStart = 28;

    /// <summary>The seconds of battles that a new player may have behind them: enough for the highest league.</summary>
    const int Past = 20 * 60;

    public SchemaStep[] Tables =>
    [
        new(12, """
            CREATE TABLE scores (
                uid INTEGER PRIMARY KEY REFERENCES players ON DELETE CASCADE, region TEXT NOT NULL,
                score INTEGER NOT NULL DEFAULT 0, pickaxes INTEGER NOT NULL DEFAULT 0,
                crowns INTEGER NOT NULL DEFAULT 0, tournament INTEGER NOT NULL DEFAULT 0,
                season INTEGER NOT NULL DEFAULT 0, paced INTEGER NOT NULL DEFAULT 0);
            CREATE INDEX scores_of_the_world ON scores (score DESC, uid);
            CREATE INDEX scores_of_regions ON scores (region, score DESC, uid);
            CREATE TABLE score_reports (report TEXT PRIMARY KEY);
            """),
        new(22, """
            CREATE TABLE crowns (
                tournament INTEGER NOT NULL, uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, crowns INTEGER NOT NULL);
            CREATE INDEX crowns_of_tournaments ON crowns (tournament, uid);
            CREATE INDEX crowns_of_players ON crowns (uid);
            INSERT INTO crowns SELECT tournament, uid, crowns FROM scores WHERE crowns > 0;
            ALTER TABLE scores DROP COLUMN crowns;
            ALTER TABLE scores RENAME COLUMN tournament TO heard;
            """),
    ];

    DateTimeOffset Now => options.Clock.GetUtcNow();

    public void AddRoutes(Routes routes)
    {
        routes.Add<ScoreReport>(Access.Self, Roles.League, "incScore", Count);
        routes.Add<PlayerId>(Access.Self, Roles.League, "getScore", player => Of(player.Uid));
        routes.Add<PlayerId>(Access.Self, Roles.League, "getCrowns", player => new PlayerCrowns(Of(player.Uid).Crowns));
        routes.Add<TimerQuery>(Access.Anyone, Roles.League, "getEventTimers", TellTimers);
    }

    /// <summary>The tournament whose crowns count now.</summary>
    int Tournament => Calendar.Tournament(Now).Number;

    /// <summary>As a value in a query: the crowns of a player in the current tournament.</summary>
    public string CrownsOf(string uid) =>
        $"(SELECT coalesce(sum(crowns), 0) FROM crowns WHERE tournament = {Tournament} AND uid = {uid})";

    public void SetCrowns(int uid, int crowns) => database.Together(() =>
    {
        database.Run("DELETE FROM crowns WHERE tournament = $1 AND uid = $2", Tournament, uid);
        return database.Run("INSERT INTO crowns VALUES ($1, $2, $3)", Tournament, uid, crowns);
    });

    /// <summary>What the league remembers may be out of date, so every player's next report tells all that they have.</summary>
    public void AskAgain() => database.Run("UPDATE scores SET heard = 0, paced = 0");

    /// <summary>A player who has never fought stands at 0. A message without a region leaves the known one.</summary>
    public PlayerScore Of(int uid, string? region = null) => database.Together(() =>
    {
        seasons.Turn();
        database.Run(
            "INSERT OR IGNORE INTO scores (uid, region, paced, score) SELECT uid, region, $2, $3 FROM players WHERE uid = $1",
            uid, Now.ToUnixTimeSeconds() - Past, options.Trial.Crowd ? CrowdedStart : 0);
        if (Require.Optional(region) is { Length: > 0 } here)
            database.Run("UPDATE scores SET region = $2 WHERE uid = $1 AND region <> $2", uid, here);
        return database.Rows(row => new PlayerScore(uid, row.GetInt32(0), row.GetInt32(1), IsNew: row.GetInt32(2) == 0),
            $"SELECT score, {CrownsOf("$1")}, heard FROM scores WHERE uid = $1", uid)
            is [var known] ? known : throw new RefusalException();
    });

    /// <summary>
    /// Counts a report once. Whoever wins or loses points takes part in the season, or in a later one if only a wrong clock has
    /// brought this one back. The league may have lost its memory, or the player comes from another one: so the first report
    /// tells all that they have. Each tournament keeps its own crowns, so none are lost to one that was fought while the clock
    /// was wrong.
    /// </summary>
    PlayerScore Count(ScoreReport report) => database.Together(() =>
    {
        var before = Of(report.Uid, report.Region);
        if (before.IsNew != report.IsFirst) return before;
        if (database.Run("INSERT OR IGNORE INTO score_reports VALUES ($1)", Require.Text(report.Report)) == 0) return before;
        database.Run("DELETE FROM score_reports WHERE rowid <= last_insert_rowid() - $1", ReportsKept);
        int tournament = report.Tournament > 0 ? Math.Min(report.Tournament, Tournament) : Tournament;
        if (report.IsFirst) database.Run("DELETE FROM crowns WHERE tournament = $1 AND uid = $2", tournament, report.Uid);
        if (report.Cro > 0) database.Run("INSERT INTO crowns VALUES ($1, $2, $3)", tournament, report.Uid, report.Cro);
        database.Run("""
            UPDATE scores SET
                score = min(max(iif(heard, score, 0) + $2, 0), 1000000),
                pickaxes = max(iif(heard, pickaxes, 0) + $3, 0), heard = 1,
                season = iif($2 = 0 OR (season > $4 AND $4 IN closed_seasons), season, $4), paced = $5
            WHERE uid = $1
            """,
            report.Uid, report.Pts, report.Paxe, seasons.Open, Pace(report));
        return Of(report.Uid);
    });

    /// <summary>
    /// Refuses what no battles can have given: a win brings 16 points at most and takes a while, and a crown takes five wins.
    /// Returns until when the player's time is used up, in Unix seconds.
    /// </summary>
    long Pace(ScoreReport report)
    {
        const int SecondsPerWin = 10, PointsPerWin = 16, SecondsPerCrown = 5 * SecondsPerWin, LongestAway = 4 * 3600;
        long now = Now.ToUnixTimeSeconds();
        long latest = now + SecondsPerCrown;
        long used = database.Rows(row => row.GetInt64(0), "SELECT paced FROM scores WHERE uid = $1", report.Uid)[0];
        if (used > latest) used = now;   // the clock was wrong then
        used = Math.Max(used, now - LongestAway) + (Math.Max(0L, report.Cro) + Math.Max(0L, report.Paxe)) * SecondsPerCrown
            + (Math.Max(0L, report.Pts) + PointsPerWin - 1) / PointsPerWin * SecondsPerWin;
        Require.That(used <= latest);
        return used;
    }

    EventTimers TellTimers(TimerQuery query)
    {
        Require.That(query.TimerID == "Tournament3");
        var round = Calendar.Tournament(Now);
        return new(new(query.TimerID, round.TotalWaitTime, round.Number), round.WaitTime, round.ActiveTime, round.AliveTime);
    }
}
