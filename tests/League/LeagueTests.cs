/*
 * Plays wins and losses through the game's own save and report calls, then compares the park, the
 * league's replies and its database. Tests start with Begin, since the player must be known and
 * the game booted before anything is sent. Win changes the park and sends the report without
 * waiting, so the tests poll the database before they move the clock or stop the server. Time is
 * driven by hand, which lets a test pass a season's end, repeat it or go back behind it.
 */
using Kroxy.Wire;
using Microsoft.Data.Sqlite;

namespace Kroxy.Tests.League;

/// <summary>Scores and seasons, between the game and its real services.</summary>
public sealed class LeagueTests : OnlineTest
{
    /// <summary>
    /// This is 9,490 days, hundreds of times the 14 days with which these tests pass a season's
    /// end.
    /// </summary>
    static readonly TimeSpan Years = TimeSpan.FromDays(26 * 365);

    [WorldFact]
    public void A_score_counts_once_whatever_was_refused_late_or_repeated()
    {
        Begin();
        Time.Device.Advance(TimeSpan.FromHours(1));
        // Both results are refused at first, so the 20 - 4 = 16 points have to outlast the restart
        // and arrive afterwards.
        Server.Trial.Fail = true;
        Win(20);
        Win(-4, tournaments: 1);
        Host.Run(1);
        Server.Trial.Fail = false;
        Restart();
        Until(() => Server.Database.Number("SELECT score FROM scores") == 16);
        Assert.Equal((16, 1), (SaveGame.File._ArenaMultiplayerRating, SaveGame.File._NumTournamentWins));

        var report = new ScoreReport(HerokuSessionManager.HerokuId, 16, 0, 1, "DE", "r");
        // The same report sent three times counts once: 16 + 16 = 32, not 64.
        for (int i = 0; i < 3; i++) Assert.Equal(32, Envelope.Read<PlayerScore>(Ask("incScore", report)).Score);
        // A new report name makes this count, and the total stops at zero: 32 - 90 gives 0, not
        // -58. The pickaxes have the same floor.
        Assert.Equal(0, Envelope.Read<PlayerScore>(Ask("incScore", report with { Pts = -90, Paxe = -2, Report = "s" })).Score);
        Assert.Equal(0, Server.Database.Number("SELECT pickaxes FROM scores"));
        var late = report with { Cro = 1, Report = "t", Tournament = 1 };
        Assert.Equal(1, Envelope.Read<PlayerScore>(Ask("incScore", late)).Crowns);
    }

    [WorldFact]
    public void Nobody_reports_more_than_battles_can_give()
    {
        Begin();
        var report = new ScoreReport(HerokuSessionManager.HerokuId, 5000, 0, 0, "DE", "r", IsFirst: true);
        Assert.Equal("fail", Ask("incScore", report with { Pts = 500_000 }));
        Assert.Equal("fail", Ask("incScore", report with { Uid = Server.AddPlayer() }));
        Assert.Equal("fail", Ask("getScores", new BoardQuery(report.Uid, null, 0, 9, 8)));
        Assert.Equal("fail", Ask("getFriendScores", new FriendBoardQuery(null!)));
        Assert.Equal("fail", Ask("incScore", report));
        // The very report that was just refused passes an hour later, so the limit grows with time
        // and a refusal does not use up the report's name.
        Time.Device.Advance(TimeSpan.FromHours(1));
        Assert.NotEqual("fail", Ask("incScore", report));
        report = report with { Report = "s", IsFirst = false };
        // Once it is no longer the first report, 5000 points are too many even though the same
        // number has just passed; 16 are accepted under the same name.
        Assert.Equal("fail", Ask("incScore", report));
        Assert.NotEqual("fail", Ask("incScore", report with { Pts = 16 }));
    }

    [WorldFact]
    public void A_board_shows_the_best_and_the_players_own_surroundings()
    {
        Begin();
        // Scores run from 90 down to 51, alternating between the regions, so the player with 0
        // comes 41st in the world.
        for (int i = 0; i < 40; i++)
            Server.Database.Run("INSERT INTO scores (uid, region, score) VALUES ($1, $2, $3)",
                Server.AddPlayer(), i % 2 == 0 ? "DE" : "FR", 90 - i);
        // All are called Tim, but the one listed as a child, who leads the board, must appear with
        // an empty name.
        Server.Database.Run("UPDATE players SET alias = 'Tim'; INSERT INTO children VALUES (2)");

        var world = Board(new(HerokuSessionManager.HerokuId, null, 0, 0, 99));
        // The ten best are followed by places 36 to 41, the player's own and the five above it.
        Assert.Equal([.. Enumerable.Range(1, 10), .. Enumerable.Range(36, 6)], world.Leaderboard!.Select(entry => entry.Pos));
        Assert.Equal((HerokuSessionManager.HerokuId, 0), (world.Leaderboard![^1].Id, world.Leaderboard[^1].Sc));
        Assert.Equal(["", "Tim"], world.Leaderboard.Take(2).Select(entry => entry.Al));

        var region = Board(new(HerokuSessionManager.HerokuId, "FR", 0, 80, 99));
        // The odd steps of the loop went to FR, hence 90 - 1, 90 - 3 and so on.
        Assert.Equal([89, 87, 85, 83, 81], region.Leaderboard!.Select(entry => entry.Sc).Take(5));
        Assert.Contains(region.Leaderboard!, entry => entry.Id == HerokuSessionManager.HerokuId);

        Board Board(BoardQuery query) => Envelope.Read<Board>(Ask("getScores", query));
    }

    [WorldFact]
    public void A_season_ends_once_and_its_gems_are_paid_once()
    {
        Begin();
        Win(320);
        Until(() => Server.Database.Number("SELECT score FROM scores") == 320);
        Time.Device.Advance(TimeSpan.FromDays(14));
        HerokuLeague.GetCurrentSeason();
        Until(() => HerokuLeague.IsNewSeason);
        var summary = HerokuLeague.singleton.Summary!;
        // The rating falls by a fifth of what lies above 100: 220 / 5 = 44, and 320 - 44 = 276.
        // The other ratings in these tests fit the same sum.
        Assert.Equal((20, 320, 276), (summary._GemsReward, summary._StartScore, summary._FinalScore));

        // The league does not hear that they are paid, and another season passes.
        Server.Trial.Fail = true;
        HerokuLeague.SeasonConsumed();
        SaveGame.Save();
        Host.Run(1);
        Server.Trial.Fail = false;
        // This builds on the lowered rating: 276 + 24 = 300.
        Win(24);
        Until(() => Server.Database.Number("SELECT score FROM scores") == 300);
        Time.Device.Advance(TimeSpan.FromDays(14));
        Restart();
        Until(() => HerokuLeague.IsNewSeason);
        // The reward is 20 again, not 40: the unheard payment is not added to that of the next
        // season.
        Assert.Equal((20, 300), (HerokuLeague.singleton.Summary!._GemsReward, HerokuLeague.singleton.Summary._StartScore));

        HerokuLeague.SeasonConsumed();
        // The game must not ask again before the league has marked the results as seen, or the old
        // season could still be announced.
        Until(() => Server.Database.Number("SELECT count(*) FROM season_results WHERE NOT seen") == 0);
        HerokuLeague.GetCurrentSeason();
        Host.Run(1);
        Assert.False(HerokuLeague.IsNewSeason);
    }

    [WorldFact]
    public void A_season_lowers_the_ratings_once_however_often_the_clock_passes_its_end()
    {
        Begin();
        Win(800);
        Until(() => Server.Database.Number("SELECT score FROM scores") == 800);
        // The first step forward ends the season, 800 - 140 = 660. Going back does not restore the
        // points, and reaching the same end again takes no more.
        for (int tries = 0; tries < 3; tries++)
        {
            foreach (int days in (int[])[14, -14])
            {
                Time.Device.Shift(TimeSpan.FromDays(days));
                Assert.Equal(660, Score());
            }
        }
        // From the starting date, the first 14 days reach the end that has already been settled;
        // only the next 14 bring a new one, 660 - 112 = 548.
        foreach (int score in (int[])[660, 548])
        {
            Time.Device.Shift(TimeSpan.FromDays(14));
            Assert.Equal(score, Score());
        }
    }

    [WorldFact]
    public void A_clock_that_was_years_behind_costs_neither_rating_nor_the_result_of_the_season()
    {
        Begin();
        Win(800);
        Until(() => Server.Database.Number("SELECT score FROM scores") == 800);
        Time.Device.Shift(-Years);
        Assert.Equal(800, Score());
        Time.Device.Shift(Years);
        Assert.Equal(800, Score());

        Time.Device.Shift(-Years);
        // This time points are won while the clock is wrong, so the score is written at the old
        // date and must still be settled once at the right one: 810 - 142 = 668.
        Win(10);
        Until(() => Server.Database.Number("SELECT score FROM scores") == 810);
        Time.Device.Shift(Years + TimeSpan.FromDays(14));
        Assert.Equal(668, Score());
        Assert.Equal(668, Server.Database.Number("SELECT next_score FROM season_results"));
    }

    [WorldFact]
    public void Seasons_that_a_wrong_clock_has_kept_open_end_together_and_lower_the_ratings_once()
    {
        Begin();
        Win(800);
        Until(() => Server.Database.Number("SELECT score FROM scores") == 800);
        // Two more players are left in seasons before the open one. Without such rows the same
        // shifts leave the rating at 800, as the test above shows.
        foreach (int ago in (int[])[1, 2])
            Server.Database.Run("""
                INSERT INTO scores (uid, region, score, season) SELECT $1, '', 500, season - $2 FROM open_season
                """, Server.AddPlayer(), ago);
        for (int start = 0; start < 3; start++)
        {
            Time.Device.Shift(-Years);
            // The answer is not needed; the request makes the league work while its clock is years
            // behind.
            Score();
            Time.Device.Shift(Years);
            Assert.Equal(660, Score());
        }
        // Counted after the third return, so that seasons settled again would show as extra rows.
        Assert.Equal(2, Server.Database.Number("SELECT count(*) FROM season_results"));
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_league_that_has_lost_its_memory_learns_the_rating_from_the_park(bool hasOldCopy)
    {
        Begin();
        Win(1700, tournaments: 1);
        Until(() => Server.Database.Number("SELECT score FROM scores") == 1700);
        Server.Stop();
        Win(-6);   // which the old league never hears
        string file = Path.Combine(Server.Options.Folder, "services.db"), copy = file + ".spare";
        // The copy is readable but outdated: the league must end at the park's 1694, not at 1000
        // or at 1000 - 6 = 994.
        if (hasOldCopy) Change(copy, "UPDATE scores SET score = 1000");
        else File.WriteAllText(copy, "damaged");
        File.WriteAllText(file, "damaged");
        Host.Run(1);
        Server.Start();
        if (hasOldCopy) StayAway(TimeSpan.FromSeconds(1));   // still known there, the player reports at the next occasion
        Until(() => Server.Database.Number("SELECT score FROM scores") == 1694);
        ExpectError("damaged");
        Host.Run(1);
        // The park keeps its own numbers: the loss of 6 is not taken twice, nor the tournament
        // counted again.
        Assert.Equal((1694, 1), (SaveGame.File._ArenaMultiplayerRating, SaveGame.File._NumTournamentWins));
    }

    static void Change(string database, string sql)
    {
        // Without pooling, disposing the connection closes the file, so that the server can open
        // it afterwards.
        using var connection = new SqliteConnection($"Data Source={database};Pooling=false");
        connection.Open();
        new SqliteCommand(sql, connection).ExecuteNonQuery();
    }

    /// <summary>
    /// Asks the server directly as player 1, so the answer does not depend on what the game has
    /// heard.
    /// </summary>
    int Score() => Server.Ask<PlayerScore>(1, "league/getScore", new PlayerId(1)).Score;

    /// <summary>As the arena does it.</summary>
    static void Win(int points, int tournaments = 0)
    {
        // Points are a change, not a total. The park's rating and the report must both get it, or
        // the game and the league drift apart.
        var save = SaveGame.File;
        save.SetArenaMultiplayerRating(save._ArenaMultiplayerRating + points, save.GetArenaMultiplayerRatingLeagueRange());
        save.SetArenaTournametWins(save._NumTournamentWins + tournaments);
        HerokuLeaderboards.ReportScoreChange(points, tournaments, 0);
        SaveGame.Save();
    }

    void Begin()
    {
        Server.BePlayer();
        Agree(new SamplePark(xp: 40, coins: 100, gems: 10));
        Boot();
    }

    string Ask(string destination, object message)
    {
        string? answer = null;
        // An answer without a body becomes an empty string, because null means that none has come
        // yet and the wait would go on.
        NetTransporter.SendDataLeague(destination, Envelope.Write(message), (_, _, body) => answer = body ?? "");
        Until(() => answer is not null);
        return answer!;
    }
}
