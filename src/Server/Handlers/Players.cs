using System.Net;

namespace Kroxy.Server;

/// <summary>Who plays, and under what name.</summary>
sealed class Players(Database database, PlayerKeys keys, TimeProvider clock) : IModule
{
    const int NewPlayersAnHour = 20;

    /// <summary>For each other computer. A script there keeps nobody else out, and least of all those at home.</summary>
    readonly Ration<IPAddress> m_pNewcomers = new(NewPlayersAnHour, TimeSpan.FromHours(1), clock);

    public SchemaStep[] Tables =>
    [
        new(1, """
            CREATE TABLE IF NOT EXISTS players (
                uid INTEGER PRIMARY KEY AUTOINCREMENT, time TEXT NOT NULL,
                alias TEXT NOT NULL DEFAULT '', region TEXT NOT NULL DEFAULT '');
            CREATE TABLE IF NOT EXISTS push_tokens (
                token TEXT PRIMARY KEY, provider TEXT NOT NULL, uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE);
            """),
        new(7, """
            CREATE TABLE installation AS SELECT lower(hex(randomblob(16))) AS mark;
            """),
        new(14, "CREATE TABLE children (uid INTEGER PRIMARY KEY REFERENCES players ON DELETE CASCADE);"),
    ];

    public void AddRoutes(Routes routes)
    {
        routes.Add(Access.Anyone, Roles.Main, "create_player", Create);
        routes.Add<PlayerId>(Access.Friend, Roles.Main, "get_alias", GetAlias);   // it may be a child's
        routes.Add<PlayerIntroduction>(Access.Self, Roles.Main, "set_alias", Introduce);
        routes.Add<IdQuestion>(Access.Anyone, Roles.Main, "get_mark", Mark);
    }

    /// <summary>Tells this database from any other, in which the same ids name other players.</summary>
    public DatabaseMark Mark(Caller caller, IdQuestion question)
    {
        string mark = database.Rows(row => row.GetString(0), "SELECT mark FROM installation")[0];
        bool isOurs = string.IsNullOrEmpty(question.Mark) || question.Mark == mark;
        return new(mark, isOurs && keys.Claim(caller, question.Uid));
    }

    /// <summary>The new player is the caller's.</summary>
    public PlayerId Create(Caller caller)
    {
        Require.That(caller.Key != "" && (caller.Guest is null || m_pNewcomers.TryTake(caller.Guest)));
        int uid = Add();
        for (; IsMadeUp(uid); uid = Add()) Remove(new(uid));   // no id is given twice
        keys.Bind(caller, uid);
        return new(uid);
    }

    public PlayerAlias? Find(int uid) => database.Rows(
        row => new PlayerAlias(uid, row.GetString(0), row.GetString(1)),
        "SELECT alias, region FROM players WHERE uid = $1", uid).FirstOrDefault();

    /// <summary>The id, if it is a player's; otherwise the message is refused.</summary>
    public int Known(int uid) => GetAlias(new(uid)).Uid;

    /// <summary>
    /// The same for what staff write. Players whom they only make up for trials come into being with it; one who was there
    /// before those ids were set aside is left in peace.
    /// </summary>
    public int Writable(int uid)
    {
        if (!IsMadeUp(uid)) return Known(uid);
        Require.That(!keys.IsPlayed(uid));
        database.Run("INSERT OR IGNORE INTO players (uid, time) VALUES ($1, $2)", uid, clock.GetUtcNow());
        return uid;
    }

    /// <summary>With all that the services keep of the player. The game plays on, and gets a new id.</summary>
    public string Remove(PlayerId player)
    {
        keys.Unlist(player.Uid);
        Require.That(database.Run("DELETE FROM players WHERE uid = $1", player.Uid) > 0);
        return Routes.Done;
    }

    public PlayerAlias GetAlias(PlayerId player) => Find(player.Uid) ?? throw new RefusalException();

    public void SetAlias(int uid, string? alias) =>
        database.Run("UPDATE players SET alias = $2 WHERE uid = $1", Known(uid), Require.Text(alias));

    /// <summary>
    /// The player is a child, whose name is for friends. In the teams and races that it has joined as a grown-up, the games put
    /// another in its place.
    /// </summary>
    public void Protect(int uid)
    {
        if (database.Run("INSERT OR IGNORE INTO children VALUES ($1)", uid) == 0) return;
        database.Run("""
            UPDATE members SET alias = '' WHERE uid = $1;
            UPDATE seats SET alias = '' WHERE uid = $1;
            """, uid);
    }

    public bool IsChild(int uid) => database.Number("SELECT count(*) FROM children WHERE uid = $1", uid) > 0;

    /// <summary>A message without a region leaves the known one.</summary>
    string Introduce(Caller caller, PlayerIntroduction message)
    {
        if (caller.IsStaff) Writable(message.Uid);   // who cannot know whether it is a child
        else if (message.Protect) Protect(message.Uid);
        else database.Run("DELETE FROM children WHERE uid = $1", message.Uid);
        SetAlias(message.Uid, message.Alias);
        database.Run("UPDATE players SET region = iif($2 = '', region, $2) WHERE uid = $1",
            message.Uid, Require.Optional(message.Region));
        return Routes.Done;
    }

    /// <summary>The ids under which the save editor keeps its trial data. Nobody gets one of them.</summary>
    static bool IsMadeUp(int uid) => uid is (>= 500 and <= 509) or 1000;

    int Add() => database.Number("INSERT INTO players (time) VALUES ($1) RETURNING uid", clock.GetUtcNow());
}
