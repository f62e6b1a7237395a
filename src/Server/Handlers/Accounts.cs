namespace Kroxy.Server;

/// <summary>
/// Outside accounts and the players they belong to: one account of each kind for a player, one player for an account.
/// </summary>
sealed class Accounts(Database database, Players players, Saves saves)
{
    const int LongestQuery = 1000;

    /// <summary>
    /// Answers with the account's player and cloud save, whoever asks. A new account is tied to a player first.
    /// </summary>
    public StoredSave SignIn(SignIn message) => database.Together(() =>
    {
        Require.That(message.Type is "gpgs" or "fb" or "gc");
        int owner = OwnerOf(message.Type, Require.Text(message.Sid));
        return saves.Get(new(owner > 0 ? owner : Tie(message)));
    });

    /// <summary>Leaves out the accounts that nobody plays with.</summary>
    public AccountOwners FindOwners(AccountQuery query)
    {
        Require.That(query.Uids?.Length <= LongestQuery);
        var owners =
            from sid in query.Uids.Distinct()
            let player = players.Find(OwnerOf(Require.Text(query.Type), Require.Text(sid)))
            where player is not null
            select new AccountOwner(sid, player.Uid, player.Alias ?? "");
        return new([.. owners]);
    }

    int OwnerOf(string type, string sid) => database.Number("SELECT uid FROM accounts WHERE type = $1 AND sid = $2", type, sid);

    /// <summary>To the asking player, unless that would hand it the cloud save of another account.</summary>
    int Tie(SignIn message)
    {
        // A social account is only a name among friends: a new one takes the old one's place.
        if (message.Type == "fb") database.Run("DELETE FROM accounts WHERE type = 'fb' AND uid = $1", message.Uid);
        bool taken = database.Number("SELECT count(*) FROM accounts WHERE type = $1 AND uid = $2", message.Type, message.Uid) > 0;
        int uid = taken || players.Find(message.Uid) is null ? players.Create().Uid : message.Uid;
        database.Run("INSERT INTO accounts VALUES ($1, $2, $3)", message.Type, message.Sid, uid);
        return uid;
    }
}
