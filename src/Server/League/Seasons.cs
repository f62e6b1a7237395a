namespace Kroxy.Server;

/// <summary>
/// The seasons of the league. The first message after the end of one closes it: whoever has fought in it gets a result to look
/// at, once, and all ratings move closer together.
/// </summary>
sealed class Seasons(Database database, TimeProvider clock) : IModule
{
    /// <summary>Ratings above 100 lose a fifth of the rest.</summary>
    const string NextScore = "iif(score > 100, 100 + (score - 100) * 4 / 5, score)";

    public SchemaStep[] Tables =>
    [
        new(13, """
            CREATE TABLE season_results (
                uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, season INTEGER NOT NULL,
                score INTEGER NOT NULL, next_score INTEGER NOT NULL, seen INTEGER NOT NULL DEFAULT 0,
                PRIMARY KEY (uid, season)) WITHOUT ROWID;
            CREATE TABLE open_season AS SELECT 0 AS season;
            """),
        new(21, """
            CREATE TABLE closed_seasons (season INTEGER PRIMARY KEY);
            INSERT INTO closed_seasons SELECT DISTINCT season FROM season_results;
            """),
    ];

    public void AddRoutes(Routes routes)
    {
        routes.Add<PlayerId>(Access.Self, Roles.League, "getSeasonId", _ => TellOpen());
        routes.Add<PlayerId>(Access.Self, Roles.League, "getSeasonData", TellClosed);
        routes.Add<SeasonsSeen>(Access.Self, Roles.League, "seasonsConsumed", NoteSeen);
    }

    public int Open => Now.Number;

    Calendar.Round Now => Calendar.Season(clock.GetUtcNow());

    /// <summary>
    /// Closes the last season if it is over. However often the clock goes back and forth, a season gives each player one result,
    /// and lowers the ratings once.
    /// </summary>
    public void Turn()
    {
        int last = database.Number("SELECT season FROM open_season");
        if (last == Open) return;
        database.Together(() =>
        {
            if (last < Open) Close(last);
            else database.Run("INSERT OR IGNORE INTO closed_seasons VALUES ($1)", Open);   // the clock was set back to it
            return database.Run("UPDATE open_season SET season = $1", Open);
        });
    }

    /// <summary>
    /// While the clock was behind, a later season than the last may have ended. So all end that somebody has fought in.
    /// </summary>
    void Close(int last)
    {
        const string Fought = "FROM scores WHERE season BETWEEN 1 AND $1";
        bool isNews = database.Run(
            $"INSERT OR IGNORE INTO closed_seasons SELECT season {Fought} UNION SELECT $2", Open - 1, last) > 0;
        string nextScore = isNews ? NextScore : "score";
        database.Run($"""
            INSERT OR IGNORE INTO season_results (uid, season, score, next_score)
            SELECT uid, season, score, {nextScore} {Fought}
            """, Open - 1);
        database.Run($"UPDATE scores SET score = {nextScore}");
    }

    SeasonInfo TellOpen() => new(Open, Now.Ends.UtcDateTime);

    ClosedSeasons TellClosed(PlayerId player)
    {
        Turn();
        return new(player.Uid, [.. database.Rows(
            row => new ClosedSeason(row.GetInt32(0), row.GetInt32(1), row.GetInt32(2)),
            "SELECT season, score, next_score FROM season_results WHERE uid = $1 AND NOT seen ORDER BY season", player.Uid)]);
    }

    /// <summary>Tells what is left.</summary>
    ClosedSeasons NoteSeen(SeasonsSeen message)
    {
        database.Run("UPDATE season_results SET seen = 1 WHERE uid = $1 AND season <= $2", message.Uid, message.Last);
        return TellClosed(new(message.Uid));
    }
}
