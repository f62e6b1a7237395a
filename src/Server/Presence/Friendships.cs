namespace Kroxy.Server;

/// <summary>
/// Who is friends with whom. A friendship always holds both ways: by Dino ID it is made that way, and by social accounts it
/// counts once each has named the other.
/// </summary>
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
        new(19, """
            CREATE TABLE named_friends (
                uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, friend INTEGER NOT NULL, PRIMARY KEY (uid, friend));
            """),
    ];

    public List<int> Of(int uid) => database.Rows(row => row.GetInt32(0), "SELECT friend FROM friendships WHERE uid = $1", uid);

    public bool Are(int one, int other) => TrustedBy(one).Contains(other);

    /// <summary>All who may do with the player what friends may.</summary>
    public HashSet<int> TrustedBy(int uid) => [.. database.Rows(row => row.GetInt32(0), """
        SELECT friend FROM friendships WHERE uid = $1 UNION
        SELECT mine.friend FROM named_friends mine
        JOIN named_friends theirs ON theirs.uid = mine.friend AND theirs.friend = mine.uid
        WHERE mine.uid = $1
            AND (SELECT count(*) FROM accounts WHERE type = 'fb' AND uid IN (mine.uid, theirs.uid)) = 2
        """, uid)];

    /// <summary>The friends whom a game knows from a social network, in place of those that it named before.</summary>
    public void Name(int uid, int[] friends) => database.Together(() =>
    {
        database.Run("DELETE FROM named_friends WHERE uid = $1", uid);
        foreach (int friend in friends) database.Run("INSERT OR IGNORE INTO named_friends VALUES ($1, $2)", uid, friend);
        return friends.Length;
    });

    public void Add(int one, int other) =>
        database.Run("INSERT OR IGNORE INTO friendships VALUES ($1, $2), ($2, $1)", one, other);

    public void Remove(int one, int other) =>
        database.Run("DELETE FROM friendships WHERE (uid = $1 AND friend = $2) OR (uid = $2 AND friend = $1)", one, other);
}
