namespace Kroxy.Server;

/// <summary>Who is friends with whom. A friendship always holds both ways.</summary>
sealed class Friendships(Database database) : IModule
{
    public SchemaStep[] Tables =>
    [
        new(4, """
            CREATE TABLE IF NOT EXISTS friendships (
                uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
                friend INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
                PRIMARY KEY (uid, friend));
            """),
    ];

    public List<int> Of(int uid) => database.Rows(row => row.GetInt32(0), "SELECT friend FROM friendships WHERE uid = $1", uid);

    public bool Are(int one, int other) =>
        database.Number("SELECT count(*) FROM friendships WHERE uid = $1 AND friend = $2", one, other) > 0;

    public void Add(int one, int other) =>
        database.Run("INSERT OR IGNORE INTO friendships VALUES ($1, $2), ($2, $1)", one, other);

    public void Remove(int one, int other) =>
        database.Run("DELETE FROM friendships WHERE (uid = $1 AND friend = $2) OR (uid = $2 AND friend = $1)", one, other);
}
