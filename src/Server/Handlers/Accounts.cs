namespace Kroxy.Server;

/// <summary>
/// Outside accounts and the players they belong to: one account of each kind for a player, one player for an account.
/// </summary>
sealed class Accounts(Database database, PlayerKeys keys, Players players, Saves saves) : IModule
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
        routes.Add<SignIn>(Access.Anyone, Roles.Main, "sign_in_social", SignIn);
        routes.Add<SignIn>(Access.Self, Roles.Main, "sign_in_fb", SignInForFriends);
        routes.Add<AccountQuery>(Access.Anyone, Roles.Main, "fb_to_ids", FindOwners);
        routes.Add<AccountQuery>(Access.Anyone, Roles.Main, "social_to_ids", FindOwners);
        routes.Add<PlayerId>(Access.Self, Roles.Main, "sign_out_fb", SignOutOfFriends);
    }

    /// <summary>
    /// Whoever signs in to the account is its player from now on, and gets the cloud save. A new account is tied to a player
    /// first: to the caller, unless that would hand it the cloud save of another account.
    /// </summary>
    public StoredSave SignIn(Caller caller, SignIn message) => database.Together(() =>
    {
        Require.That(message.Type is "gpgs" or "gc");
        int owner = OwnerOf(message.Type, Require.Text(message.Sid));
        if (owner > 0) keys.Bind(caller, owner);
        else
        {
            owner = keys.Claim(caller, message.Uid) && !Has(message.Type, message.Uid) ? message.Uid : players.Create(caller).Uid;
            Tie(message, owner);
        }
        return saves.Get(new(owner));
    });

    /// <summary>A social account is only a name among friends: a new one takes the old one's place.</summary>
    public StoredSave SignInForFriends(SignIn message) => database.Together(() =>
    {
        Require.That(message.Type == "fb");
        if (OwnerOf(message.Type, Require.Text(message.Sid)) == 0)
        {
            UntieSocial(message.Uid);
            Tie(message, message.Uid);
        }
        return saves.Get(new(message.Uid));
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

    void Tie(SignIn account, int uid) =>
        database.Run("INSERT INTO accounts VALUES ($1, $2, $3)", account.Type, account.Sid, uid);
}
