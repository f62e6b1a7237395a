namespace Kroxy.Server;

/// <summary>All the services, on a database that is brought up to date for them.</summary>
sealed class Modules
{
    public Modules(Database database, ServerOptions options)
    {
        var players = new Players(database, options.Clock);
        var saves = new Saves(database, players, options);
        var accounts = new Accounts(database, players, saves);
        var friendships = new Friendships(database);
        Presence = new(players, accounts, friendships, options);
        accounts.LeftFriends += Presence.PartFriends;

        IModule[] all =
        [
            players, saves, accounts, friendships,
            new Settings(options.Clock, options.Trial),
            new SupportFiles(database),
            new Teams(database),
            new Reports(database, options.Clock),
            new Purchases(database, options.Clock),
        ];
        Schema.Upgrade(database, all.SelectMany(module => module.Tables));
        foreach (var module in all) module.AddRoutes(Routes);
    }

    public Routes Routes { get; } = new();
    public PresenceService Presence { get; }
}
