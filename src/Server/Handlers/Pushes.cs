namespace Kroxy.Server;

/// <summary>
/// Messages that friends send each other outside the game's window. They reach whoever wants them and is online: nobody can
/// reach a closed game on a desktop.
/// </summary>
sealed class Pushes(
    Database database, Players players, Friendships friendships, PresenceService presence, TimeProvider clock) : IModule
{
    const int LongestToken = 4096, LongestMessage = 500, MostReaders = 10, TokensKept = 10;

    /// <summary>What a friend sends more than once a minute is not shown.</summary>
    readonly Ration<(int Sender, int Reader)> m_pMessages = new(1, TimeSpan.FromMinutes(1), clock);

    public void AddRoutes(Routes routes)
    {
        routes.Add<PushToken>(Access.Self, Roles.Push, "registerToken", Register);
        routes.Add<PushToken>(Access.Self, Roles.Push, "unregisterToken", Unregister);
        routes.Add<PushMessage>(Access.Player, Roles.Push, "sendMessage", Send);
    }

    /// <summary>A token belongs to whoever registered it last. A player keeps the latest ones.</summary>
    public string Register(PushToken message) => database.Together(() =>
    {
        database.Run("REPLACE INTO push_tokens VALUES ($1, $2, $3)",
            Require.Text(message.Token, LongestToken), Require.Text(message.Prov), players.Known(message.Pid));
        database.Run("""
            DELETE FROM push_tokens
            WHERE rowid IN (SELECT rowid FROM push_tokens WHERE uid = $1 ORDER BY rowid DESC LIMIT -1 OFFSET $2)
            """, message.Pid, TokensKept);
        return Routes.Done;
    });

    public string Unregister(PushToken message)
    {
        database.Run("DELETE FROM push_tokens WHERE token = $1 AND uid = $2",
            Require.Text(message.Token, LongestToken), message.Pid);
        return Routes.Done;
    }

    public string Send(Caller sender, PushMessage message)
    {
        var news = new PushNews(Require.Optional(message.Title), Require.Text(message.Message, LongestMessage));
        Require.That(message.Uids is { Length: <= MostReaders } && message.Uids.All(uid => friendships.Are(sender.Uid, uid)));
        foreach (int reader in message.Uids.Where(WantsPushes).Where(reader => m_pMessages.TryTake((sender.Uid, reader))))
            presence.Tell(reader, "evPush", sender.Uid, news);
        return Routes.Done;
    }

    bool WantsPushes(int uid) => database.Number("SELECT count(*) FROM push_tokens WHERE uid = $1", uid) > 0;
}
