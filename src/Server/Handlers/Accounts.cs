namespace Kroxy.Server;

/// <summary>
/// Outside accounts and the players they belong to: one account of each kind for a player, one player for an account.
/// </summary>
sealed class Accounts(Database database, Players players, Saves saves) : IModule
{
    const int LongestQuery = 1000;

    /// <summary>A player has given up the social account.</summary>
    public event Action<int>? LeftFriends;

    public SchemaStep[] Tables =>
    [
        new(3, """
            CREATE TABLE IF NOT EXISTS accounts (
                type TEXT NOT NULL, sid TEXT NOT NULL, uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
                PRIMARY KEY (type, sid), UNIQUE (type, uid));
            """),
    ];

    public void AddRoutes(Routes routes)
    {
        routes.Add<SignIn>(Roles.Main, "sign_in_social", SignIn);
        routes.Add<SignIn>(Roles.Main, "sign_in_fb", SignIn);
        routes.Add<AccountQuery>(Roles.Main, "fb_to_ids", FindOwners);
        routes.Add<AccountQuery>(Roles.Main, "social_to_ids", FindOwners);
        routes.Add<PlayerId>(Roles.Main, "sign_out_fb", SignOutOfFriends);
    }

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

    public string SignOutOfFriends(PlayerId player)
    {
        if (UntieSocial(player.Uid)) LeftFriends?.Invoke(player.Uid);
        return Routes.Done;
    }

    public bool HasSocial(int uid) => Has("fb", uid);

    bool Has(string type, int uid) =>
        database.Number("SELECT count(*) FROM accounts WHERE type = $1 AND uid = $2", type, uid) > 0;
    bool UntieSocial(int uid) => database.Run("DELETE FROM accounts WHERE type = 'fb' AND uid = $1", uid) > 0;
    int OwnerOf(string type, string sid) => database.Number("SELECT uid FROM accounts WHERE type = $1 AND sid = $2", type, sid);

    /// <summary>To the asking player, unless that would hand it the cloud save of another account.</summary>
    int Tie(SignIn message)
    {
        // A social account is only a name among friends: a new one takes the old one's place.
        if (message.Type == "fb") UntieSocial(message.Uid);
        int uid = Has(message.Type, message.Uid) || players.Find(message.Uid) is null ? players.Create().Uid : message.Uid;
        database.Run("INSERT INTO accounts VALUES ($1, $2, $3)", message.Type, message.Sid, uid);
        return uid;
    }
}
