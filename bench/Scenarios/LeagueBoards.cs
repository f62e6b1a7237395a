/*
 * Starts the game's services in a temporary folder, fills their database and times requests for
 * the world's board and a region's board, one after another over HTTP. Run owns the folder and
 * blocks until Measure is done. Measure first creates the asking player through the service, then
 * lets Populate write all the others straight into the database.
 */
using System.Diagnostics;
using System.Text;
using Kroxy.Server;
using Kroxy.Wire;

namespace Kroxy.Bench;

/// <summary>The services alone, with 100,000 players in one league, of whom a thousand look at a board.</summary>
sealed class LeagueBoards : Scenario
{
    const int Players = 100_000, Questions = 1000;

    public override void Run(string[] arguments)
    {
        string folder = Directory.CreateTempSubdirectory("kroxy-bench-").FullName;
        // Measure disposes of client and server before its task ends, so the folder is deleted
        // only after they have let go of it, even when the measuring fails.
        try { Measure(new ServerOptions(folder)).Wait(); }
        finally { Directory.Delete(folder, recursive: true); }
    }

    async Task Measure(ServerOptions options)
    {
        await using var server = await GameServer.TryStartAsync(options) ?? throw new IOException("The services are taken.");
        var deployment = Deployment.Open(options.Folder);
        using var client = new HttpClient { BaseAddress = server.Address };
        client.DefaultRequestHeaders.Add(Envelope.TokenHeader, deployment.Token);
        client.DefaultRequestHeaders.Add(Envelope.PlayerHeader, new string('1', 64));
        // This must come before Populate, whose rows begin at uid 2 and leave 1 to the player
        // created here.
        int own = Envelope.Read<PlayerId>(await Ask("main/create_player", new PlayerId(0))).Uid;
        Populate(server.Database);

        foreach (string? region in (string?[])[null, "DE"])
        {
            double[] times = new double[Questions];
            // The ref makes the loop variable the array's own element, so that assigning to it
            // stores the time.
            foreach (ref double time in times.AsSpan())
            {
                long started = Stopwatch.GetTimestamp();
                // Waits by blocking, as a ref local cannot live across an await. The time covers
                // writing the question and reading the whole answer as text, but not decoding it.
                Ask("league/getScores", new BoardQuery(own, region, 0, 0, 99)).Wait();
                time = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
            }
            Array.Sort(times);
            string board = region is null ? "the world's board" : "a region's board";
            Report(board, times[Questions / 2], "ms", atMost: 10);
            // Of 1000 sorted times this is the one at index 990, where the slowest ten begin.
            Report($"{board}, slowest in a hundred", times[Questions * 99 / 100], "ms");
        }

        async Task<string> Ask(string path, object message)
        {
            using var body = new StringContent(Envelope.Write(message), Encoding.UTF8, Envelope.PlainType);
            using var answer = await client.PostAsync(path, body);
            return await answer.Content.ReadAsStringAsync();
        }
    }

    /// <summary>Everybody is in the lowest league, and so ahead of a player who has just begun.</summary>
    static void Populate(Database database) => database.Run($$"""
        WITH RECURSIVE ids(id) AS (SELECT 2 UNION ALL SELECT id + 1 FROM ids WHERE id < {{Players}})
        INSERT INTO players (uid, time, alias) SELECT id, '2026-01-01', 'Player ' || id FROM ids;
        INSERT INTO scores (uid, region, score) SELECT uid, iif(uid % 4, 'US', 'DE'), 1 + uid % 99 FROM players WHERE uid > 1;
        INSERT INTO backups (uid, time, stat, data, save, dress)
            SELECT uid, time, '{"xp":20,"like":300}', '', 'park', '' FROM players WHERE uid > 1;
        """);
}
