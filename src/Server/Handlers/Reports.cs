/*
 * Collects events and errors in two tables of bounded size. Event batches and single battle
 * reports both end in NoteEvents, error reports in NoteError. Each of the two checks its message,
 * inserts, then deletes by distance from the id just inserted, so the insert has to come first.
 */
namespace Kroxy.Server;

/// <summary>The latest errors and analytics events of the household's games. Older ones make room.</summary>
sealed class Reports(Database database, TimeProvider clock) : IModule
{
    const int LongestReport = 16_000, LongestDetails = 1000;
    const int LargestBatch = 100;
    const int ErrorsKept = 500;
    const int EventsKept = 10_000;

    public SchemaStep[] Tables =>
    [
        new(6, """
            CREATE TABLE IF NOT EXISTS events (
                id INTEGER PRIMARY KEY, time TEXT NOT NULL, uid INTEGER NOT NULL, name TEXT NOT NULL, details TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS errors (
                id INTEGER PRIMARY KEY, time TEXT NOT NULL,
                version TEXT NOT NULL, dino_id TEXT NOT NULL, device TEXT NOT NULL, message TEXT NOT NULL);
            """),
    ];

    public void AddRoutes(Routes routes)
    {
        routes.Add<AnalyticsBatch>(Access.Anyone, Roles.Analytics, "events", NoteEvents);
        // Wraps a battle report as a batch of one event, named after the message, with the report
        // written out as its details.
        foreach (string battle in (string[])["ev_battleStarted", "ev_battleEscaped"])
            routes.Add<BattleReport>(Access.Player, Roles.Analytics, battle, (caller, report) =>
                NoteEvents(caller, new(caller.Uid, [new(battle, Envelope.Write(report))])));
        routes.Add<ErrorReport>(Access.Anyone, Roles.Multiplayer, "ExceptionLog", NoteError);
    }

    /// <summary>The beginning of an overlong report is better than none.</summary>
    public string NoteError(ErrorReport report) => database.Together(() =>
    {
        Require.That(report.Message is { Length: > 0 });
        // substr cuts the device and the message to 16,000 characters each, so a long one is
        // shortened, not refused.
        database.Run("INSERT INTO errors VALUES (NULL, $1, $2, $3, substr($4, 1, $6), substr($5, 1, $6))", clock.GetUtcNow(),
            Require.Optional(report.Version), Require.Optional(report.Id), report.Info ?? "", report.Message, LongestReport);
        // After the insert of id 1200, ids up to 700 go and 701 to 1200 stay.
        database.Run("DELETE FROM errors WHERE id <= last_insert_rowid() - $1", ErrorsKept);
        return Routes.Done;
    });

    public string NoteEvents(Caller caller, AnalyticsBatch batch) => database.Together(() =>
    {
        // Refuses a batch that is null, empty or over 100 events before any of it is stored.
        Require.That(batch.Events is { Length: > 0 and <= LargestBatch });
        foreach (var happening in batch.Events)
            database.Run("INSERT INTO events VALUES (NULL, $1, $2, $3, substr($4, 1, $5))", clock.GetUtcNow(), caller.Uid,
                Require.Text(happening?.Name), happening?.Details ?? "", LongestDetails);
        // Once after the loop is enough, since the last event has the highest id of the batch.
        database.Run("DELETE FROM events WHERE id <= last_insert_rowid() - $1", EventsKept);
        return Routes.Done;
    });
}
