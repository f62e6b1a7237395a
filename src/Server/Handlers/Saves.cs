using System.Text.Json.Nodes;

namespace Kroxy.Server;

/// <summary>Each player's cloud save and latest backups. The services never look inside them.</summary>
sealed class Saves(Database database, Players players, ServerOptions options) : IModule
{
    public const int LongestSave = 2 << 20;

    const int LongestNote = 4096;
    const int BackupsKept = 24;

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

    /// <summary>A save that was damaged on its way never replaces a good one.</summary>
    public string Store(SaveUpload upload)
    {
        string save = Require.Text(upload.Save, LongestSave);
        string dress = Require.Optional(upload.Save_1, LongestSave);
        Require.That(upload.Crc == Envelope.Crc(save) && (dress == "" || upload.Crc_1 == Envelope.Crc(dress)));
        database.Run(
            "REPLACE INTO saves VALUES ($1, $2, $3, $4, $5, $6, $7)", players.Known(upload.Uid), options.Clock.GetUtcNow(),
            Require.Optional(upload.Guid), Require.Optional(upload.Name), upload.Wgt, save, dress);
        return Routes.Done;
    }

    public string BackUp(SaveBackup backup) => database.Together(() =>
    {
        database.Run(
            "INSERT INTO backups VALUES (NULL, $1, $2, $3, $4, $5, $6)", players.Known(backup.Uid), options.Clock.GetUtcNow(),
            NoteOf(backup.Stat), NoteOf(backup.Data),
            Require.Text(backup.Save, LongestSave), Require.Optional(backup.Save_1, LongestSave));
        database.Run(
            "DELETE FROM backups WHERE id IN (SELECT id FROM backups WHERE uid = $1 ORDER BY id DESC LIMIT -1 OFFSET $2)",
            backup.Uid, BackupsKept);
        return Routes.Done;
    });

    // A note is only parsed here, so here is where half a character or a doubled key shows.
    static string NoteOf(JsonObject? note)
    {
        try { return Require.Optional(note?.ToJsonString(), LongestNote); }
        catch (Exception failure) when (failure is InvalidOperationException or ArgumentException)
        {
            throw new RefusalException();
        }
    }

    static StoredSave Checked(int uid, string guid, DateTimeOffset time, string save, string dress) =>
        new(uid, guid, time.UtcDateTime, save, CrcOf(save), dress, CrcOf(dress));

    static string CrcOf(string text) => text == "" ? "" : Envelope.Crc(text);
}
