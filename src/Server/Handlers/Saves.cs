using System.Text.Json.Nodes;

namespace Kroxy.Server;

/// <summary>Each player's cloud save and latest backups. The services never look inside them.</summary>
sealed class Saves(Database database, Players players, ServerOptions options) : IModule
{
    public const int LongestSave = 2 << 20;

    const int LongestNote = 4096;

    /// <summary>Many times the largest park.</summary>
    const int LongestBackup = 256 << 10;

    const int BackupsKept = 24, MostMegabytes = 64;

    /// <summary>The last of each park, which has an id of its own, comes before the others.</summary>
    const string WorthKeeping =
        "row_number() OVER (PARTITION BY iif(data = '', '', data ->> 'guid') ORDER BY id DESC) > 1, id DESC";

    const string NoParks = "'', ''", Size = "octet_length(save) + octet_length(dress)";

    public SchemaStep[] Tables =>
    [
        new(2, """
            CREATE TABLE IF NOT EXISTS saves (
                uid INTEGER PRIMARY KEY REFERENCES players ON DELETE CASCADE, time TEXT NOT NULL,
                guid TEXT NOT NULL, name TEXT NOT NULL, weight INTEGER NOT NULL, save TEXT NOT NULL, dress TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS backups (
                id INTEGER PRIMARY KEY, uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, time TEXT NOT NULL,
                stat TEXT NOT NULL, data TEXT NOT NULL, save TEXT NOT NULL, dress TEXT NOT NULL);
            """),
    ];

    public void AddRoutes(Routes routes)
    {
        routes.Add<PlayerId>(Access.Self, Roles.Main, "get_save", Get);
        routes.Add<SaveUpload>(Access.Self, Roles.Main, "send_save", Store);
        routes.Add<SaveBackup>(Access.Self, Roles.Main, "backup_save", BackUp);
        routes.Add<PlayerId>(Access.Friend, Roles.Main, "get_last_backup", GetLastBackup);
    }

    /// <summary>Always the whole save, whatever check value the game says it has.</summary>
    public StoredSave Get(PlayerId player)
    {
        int uid = players.Known(player.Uid);
        var found = database.Rows(
            row => Checked(uid, row.GetString(0), row.GetDateTimeOffset(1), row.GetString(2), row.GetString(3)),
            "SELECT guid, time, save, dress FROM saves WHERE uid = $1", uid);
        return found is [var save] ? options.Trial.Spoil(save) : Checked(uid, "", options.Clock.GetUtcNow(), "", "");
    }

    /// <summary>
    /// A save that was damaged on its way never replaces a good one, and none replaces a save that its sender has not seen.
    /// </summary>
    public string Store(SaveUpload upload) => database.Together(() =>
    {
        string save = Require.Text(upload.Save, LongestSave);
        string dress = Require.Optional(upload.Save_1, LongestSave);
        Require.That(upload.Crc == Envelope.Crc(save) && (dress == "" || upload.Crc_1 == Envelope.Crc(dress)));
        Require.That(upload.Seen is null || upload.Seen == CrcOf(SaveOf(upload.Uid)));
        database.Run(
            "REPLACE INTO saves VALUES ($1, $2, $3, $4, $5, $6, $7)", players.Known(upload.Uid), options.Clock.GetUtcNow(),
            Require.Optional(upload.Guid), Require.Optional(upload.Name), upload.Wgt, save, dress);
        return Routes.Done;
    });

    string SaveOf(int uid) =>
        database.Rows(row => row.GetString(0), "SELECT save FROM saves WHERE uid = $1", uid).FirstOrDefault("");

    /// <summary>When all are full, whoever has left the most has to make room.</summary>
    public string BackUp(SaveBackup backup) => database.Together(() =>
    {
        database.Run(
            "INSERT INTO backups VALUES (NULL, $1, $2, $3, $4, $5, $6)", players.Known(backup.Uid), options.Clock.GetUtcNow(),
            NoteOf(backup.Stat), NoteOf(backup.Data),
            Require.Text(backup.Save, LongestBackup), Require.Optional(backup.Save_1, LongestBackup - backup.Save.Length));
        Keep(backup.Uid, BackupsKept);
        while (database.Number($"SELECT sum({Size}) >> 20 FROM backups") >= MostMegabytes)
        {
            int largest = database.Number($"SELECT uid FROM backups GROUP BY uid ORDER BY sum({Size}) DESC LIMIT 1");
            Keep(largest, database.Number("SELECT count(*) FROM backups WHERE uid = $1", largest) / 2);
        }
        return Routes.Done;
    });

    void Keep(int uid, int count) => database.Run($"""
        DELETE FROM backups
        WHERE id IN (SELECT id FROM backups WHERE uid = $1 ORDER BY {WorthKeeping} LIMIT -1 OFFSET $2)
        """, uid, count);

    /// <summary>
    /// The latest backups of a player, newest first. An earlier park that was lost is among them. Their parks are left out unless
    /// they are wanted.
    /// </summary>
    public List<Backup> BackupsOf(int uid, int most, bool withParks = false) => Backups(withParks ? "save, dress" : NoParks,
        $"WHERE id IN (SELECT id FROM backups WHERE uid = $1 ORDER BY {WorthKeeping} LIMIT $2) ORDER BY id DESC", uid, most);

    /// <summary>The latest of every player without the park itself, whoever played last first.</summary>
    public List<Backup> LatestBackups() =>
        Backups(NoParks, "WHERE id IN (SELECT max(id) FROM backups GROUP BY uid) ORDER BY id DESC");

    List<Backup> Backups(string parks, string which, params object[] values) => database.Rows(
        row => new Backup(row.GetInt32(0), row.GetDateTimeOffset(1), Note(row.GetString(2)), Note(row.GetString(3)),
            row.GetString(4), row.GetString(5)),
        $"SELECT uid, time, stat, data, {parks} FROM backups {which}", values);

    static JsonObject Note(string text) => text == "" ? [] : JsonNode.Parse(text)!.AsObject();

    /// <summary>For friends who want to see the park. Refused while there is none.</summary>
    public LastBackup GetLastBackup(PlayerId player) => database.Rows(
        row => new LastBackup(player.Uid, row.GetString(0), CrcOf(row.GetString(0)), row.GetString(1), CrcOf(row.GetString(1))),
        "SELECT save, dress FROM backups WHERE uid = $1 ORDER BY id DESC LIMIT 1", player.Uid).FirstOrDefault()
        ?? throw new RefusalException();

    // A note is only parsed here, so here is where half a character shows, and to the count a doubled key.
    static string NoteOf(JsonObject? note)
    {
        try { return note is null or { Count: 0 } ? "" : Require.Text(note.ToJsonString(), LongestNote); }
        catch (Exception failure) when (failure is InvalidOperationException or ArgumentException)
        {
            throw new RefusalException();
        }
    }

    static StoredSave Checked(int uid, string guid, DateTimeOffset time, string save, string dress) =>
        new(uid, guid, time.UtcDateTime, save, CrcOf(save), dress, CrcOf(dress));

    static string CrcOf(string text) => text == "" ? "" : Envelope.Crc(text);

    /// <param name="Stat">Figures of the park.</param>
    /// <param name="Data">What the game knew of its player.</param>
    public sealed record Backup(int Uid, DateTimeOffset Time, JsonObject Stat, JsonObject Data, string Save, string Dress);
}
