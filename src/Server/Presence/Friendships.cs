namespace Kroxy.Server;

/// <summary>
/// Who is friends with whom: those who have both added each other by Dino ID, and those who both know each other by their
/// social accounts. Whoever has only been added, or named, shows nothing.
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

    /// <summary>All who may do with the player what friends may.</summary>
    public HashSet<int> Of(int uid) => [.. Players("""
        SELECT mine.friend FROM friendships mine
        JOIN friendships theirs ON theirs.uid = mine.friend AND theirs.friend = mine.uid
        WHERE mine.uid = $1
        UNION
        SELECT mine.friend FROM named_friends mine
        JOIN named_friends theirs ON theirs.uid = mine.friend AND theirs.friend = mine.uid
        WHERE mine.uid = $1
            AND (SELECT count(*) FROM accounts WHERE type = 'fb' AND uid IN (mine.uid, theirs.uid)) = 2
        """, uid)];

    public bool Are(int one, int other) => Of(one).Contains(other);

    /// <summary>Those whom the player has added, whether or not they have added the player.</summary>
    public List<int> AddedBy(int uid) => Players("SELECT friend FROM friendships WHERE uid = $1", uid);

    /// <summary>The player has added the other, in one way or the other.</summary>
    public bool HasAdded(int uid, int other) => AddedBy(uid).Contains(other) || Are(uid, other);

    /// <summary>Those who know the player from a social network.</summary>
    public List<int> WhoNamed(int uid) => Players("SELECT uid FROM named_friends WHERE friend = $1", uid);

    /// <summary>
    /// The friends whom a game knows from a social network, in place of those that it named before. Tells whom that concerns.
    /// </summary>
    public HashSet<int> Name(int uid, int[] friends) => database.Together<HashSet<int>>(() =>
    {
        var before = Players("SELECT friend FROM named_friends WHERE uid = $1", uid);
        database.Run("DELETE FROM named_friends WHERE uid = $1", uid);
        database.Run("INSERT INTO named_friends SELECT DISTINCT $1, value FROM json_each($2)", uid, Envelope.Write(friends));
        HashSet<int> concerned = [.. friends];
        concerned.SymmetricExceptWith(before);
        return concerned;
    });

    public void Add(int uid, int friend) => database.Run("INSERT OR IGNORE INTO friendships VALUES ($1, $2)", uid, friend);

    /// <summary>Ends it on both sides.</summary>
    public void Remove(int one, int other) =>
        database.Run("DELETE FROM friendships WHERE (uid = $1 AND friend = $2) OR (uid = $2 AND friend = $1)", one, other);

    List<int> Players(string sql, int uid) => database.Rows(row => row.GetInt32(0), sql, uid);
}
