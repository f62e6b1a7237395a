/*
 * Builds the services in order of need, each handed the ones it relies on, and ends with one set
 * of routes over one database. The modules in the list bring tables and handlers. Presence and
 * Battles are not among them and are reached through their properties.
 */
namespace Kroxy.Server;

/// <summary>All the services, on a database that is brought up to date for them.</summary>
sealed class Modules
{
    public Modules(Database database, Deployment deployment, ServerOptions options)
    {
        Keys = new(database);
        var players = new Players(database, Keys, options.Clock);
        var saves = new Saves(database, players, options);
        var accounts = new Accounts(database, Keys, players, saves);
        var friendships = new Friendships(database);
        Routes = new(friendships.Are);
        var names = new Names(players, friendships, deployment);
        Presence = new(players, Keys, accounts, friendships, names, options);
        Battles = new(friendships.Are, options);
        // Presence is built from accounts, so accounts cannot be given it in turn and reaches it
        // through this event.
        accounts.LeftFriends += Presence.PartFriends;

        var seasons = new Seasons(database, options.Clock);
        var scores = new Scores(database, seasons, options);

        // A module that is left out here gets neither its tables nor its routes.
        IModule[] all =
        [
            players, Keys, saves, accounts, friendships,
            seasons, scores, new Boards(database, scores, friendships, options.Trial),
            new Settings(options.Clock, options.Trial),
            new SupportFiles(database, Keys, players, deployment),
            new Coops(database, deployment, options.Clock),
            new Staff(database, players, saves, scores),
            new Reports(database, options.Clock),
            new Purchases(database, options.Clock),
            new Races(database, options),
            new Pushes(database, players, friendships, Presence, options.Clock),
            new Gifts(database, players, friendships, names, options.Clock),
        ];
        // All steps go in together, as a module may build on another's table: Boards only adds an
        // index to backups. This comes before anything below that may need the tables.
        Schema.Upgrade(database, all.SelectMany(module => module.Tables));
        if (database.WasRestored) scores.AskAgain();
        // Two modules that claim the same role and destination make this throw, so the clash shows
        // at the start.
        foreach (var module in all) module.AddRoutes(Routes);
    }

    public Routes Routes { get; }
    public PlayerKeys Keys { get; }
    public PresenceService Presence { get; }
    public Battles Battles { get; }
}
