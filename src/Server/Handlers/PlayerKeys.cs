using System.Security.Cryptography;
using System.Text;

namespace Kroxy.Server;

/// <summary>
/// Which key belongs to which player. A profile makes its key by itself, and only its digest is kept here. A player who
/// plays in several places has several.
/// </summary>
sealed class PlayerKeys(Database database) : IModule
{
    const int ShortestKey = 32;

    public SchemaStep[] Tables =>
    [
        // Players from before there were keys belong to the first game that comes back with their id.
        new(10, """
            CREATE TABLE player_keys (
                key TEXT PRIMARY KEY, uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE);
            CREATE TABLE unclaimed_players AS SELECT uid FROM players;
            """),
        new(17, """
            CREATE TABLE promised_players (
                key TEXT NOT NULL, uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, PRIMARY KEY (key, uid));
            """),
    ];

    public Caller CallerWith(string? key)
    {
        if (key is null or { Length: < ShortestKey or > Require.ShortText }) return new(0, "");
        string digest = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(key)));
        return new(database.Number("SELECT uid FROM player_keys WHERE key = $1", digest), digest);
    }

    /// <summary>From now on the caller's key is this player's.</summary>
    public void Bind(Caller caller, int uid)
    {
        Require.That(caller.Key != "");
        database.Run("REPLACE INTO player_keys VALUES ($1, $2)", caller.Key, uid);
    }

    /// <summary>Support gives this player to the caller, who may <see cref="Claim"/> it when the player wants to.</summary>
    public void Promise(Caller caller, int uid) =>
        database.Run("INSERT OR IGNORE INTO promised_players VALUES ($1, $2)", caller.Key, uid);

    /// <summary>Whether the caller is that player, or has just become it.</summary>
    public bool Claim(Caller caller, int uid)
    {
        if (uid < 1) return false;
        if (caller.Uid == uid) return true;
        if (caller.Key == "" || (!TakePromise(caller, uid) && !Unlist(uid))) return false;
        Bind(caller, uid);
        return true;
    }

    /// <summary>Whether somebody plays as this player.</summary>
    public bool IsPlayed(int uid) => database.Number("""
        SELECT EXISTS (SELECT 1 FROM player_keys WHERE uid = $1) OR EXISTS (SELECT 1 FROM unclaimed_players WHERE uid = $1)
        """, uid) > 0;

    /// <summary>Takes a player from before there were keys off the list of those who wait for their game.</summary>
    public bool Unlist(int uid) => database.Run("DELETE FROM unclaimed_players WHERE uid = $1", uid) > 0;

    bool TakePromise(Caller caller, int uid) =>
        database.Run("DELETE FROM promised_players WHERE key = $1 AND uid = $2", caller.Key, uid) > 0;
}
