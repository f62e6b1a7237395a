namespace Kroxy.Server;

/// <summary>What support has left for a player: one file for each Dino ID.</summary>
sealed class SupportFiles(Database database) : IModule
{
    public SchemaStep[] Tables =>
    [
        new(5, """
            CREATE TABLE IF NOT EXISTS support_files (dino_id TEXT PRIMARY KEY, file TEXT NOT NULL, key TEXT NOT NULL);
            """),
    ];

    public void AddRoutes(Routes routes)
    {
        routes.Add<SupportParcel>(Access.Staff, Roles.Console, "set_support_file", Leave);
        routes.Add<SupportParcel>(Access.Anyone, Roles.Console, "get_support_file", Collect);
    }

    public string Leave(SupportParcel parcel)
    {
        database.Run("REPLACE INTO support_files VALUES ($1, $2, $3)",
            Require.Text(parcel.Id), Require.Text(parcel.File, Saves.LongestSave), Require.Text(parcel.Key));
        return Routes.Done;
    }

    /// <summary>Hands the file over once. Without one the answer is empty: the game would keep even "fail" as a file.</summary>
    public object Collect(SupportParcel request) => database.Rows<object>(
        row => new SupportParcel(request.Id, row.GetString(0), row.GetString(1)),
        "DELETE FROM support_files WHERE dino_id = $1 RETURNING file, key", Require.Text(request.Id)).FirstOrDefault("");
}
