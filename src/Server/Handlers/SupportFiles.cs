namespace Kroxy.Server;

/// <summary>What support has left for players. They fetch their files one by one; each stays until it is used.</summary>
sealed class SupportFiles(Database database, PlayerKeys keys, Players players, Deployment deployment) : IModule
{
    public SchemaStep[] Tables =>
    [
        new(5, """
            CREATE TABLE IF NOT EXISTS support_files (dino_id TEXT PRIMARY KEY, file TEXT NOT NULL, key TEXT NOT NULL);
            """),
        new(16, """
            CREATE TABLE parcels (
                id INTEGER PRIMARY KEY, dino_id TEXT NOT NULL, file TEXT NOT NULL, key TEXT NOT NULL,
                restores INTEGER NOT NULL DEFAULT 0, has_park INTEGER NOT NULL DEFAULT 0);
            INSERT INTO parcels (dino_id, file, key) SELECT dino_id, file, key FROM support_files;
            DROP TABLE support_files;
            """),
    ];

    public void AddRoutes(Routes routes)
    {
        routes.Add<SupportParcel>(Access.Staff, Roles.Console, "set_support_file", Leave);
        routes.Add<SupportParcel>(Access.Player, Roles.Console, "get_support_file", Collect);
    }

    /// <summary>A park takes the place of one that still waits: days later, the second would undo what was played since.</summary>
    public string Leave(SupportParcel parcel) => database.Together(() =>
    {
        string dinoId = DinoIdOf(players.Writable(PlayerOf(parcel)));
        if (parcel.HasPark) database.Run("DELETE FROM parcels WHERE dino_id = $1 AND has_park", dinoId);
        database.Run("INSERT INTO parcels VALUES (NULL, $1, $2, $3, $4, $5)",
            dinoId, Require.Text(parcel.File, Saves.LongestSave), Require.Text(parcel.Key),
            parcel.RestoreId > 0 ? players.Known(parcel.RestoreId) : 0, parcel.HasPark);
        return Routes.Done;
    });

    /// <summary>
    /// The oldest file that the player has not used yet; parks first, or they would take back what others have given. Without
    /// a file the answer is empty. One that would turn the player into somebody who has been removed since is void.
    /// </summary>
    public object Collect(Caller caller, SupportParcel request) => database.Together<object>(() =>
    {
        Require.That(PlayerOf(request) == caller.Uid);
        string dinoId = DinoIdOf(caller.Uid);
        database.Run("DELETE FROM parcels WHERE key = $1", Require.Optional(request.Key));   // it may have changed the Dino ID
        var waiting = database.Rows(
            row => new SupportParcel(dinoId, row.GetString(0), row.GetString(1), row.GetInt32(2)),
            """
            SELECT file, key, restores FROM parcels
            WHERE dino_id = $1 AND (restores = 0 OR restores IN (SELECT uid FROM players))
            ORDER BY has_park DESC, id LIMIT 1
            """, dinoId);
        if (waiting is not [var parcel]) return "";
        if (parcel.RestoreId > 0) keys.Promise(caller, parcel.RestoreId);
        return parcel;
    });

    int PlayerOf(SupportParcel parcel) => DinoIds.Decode(parcel.Id, deployment.DinoIdMask);
    string DinoIdOf(int uid) => DinoIds.Encode(uid, deployment.DinoIdMask);
}
