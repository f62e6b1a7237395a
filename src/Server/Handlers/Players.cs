namespace Kroxy.Server;

/// <summary>Who plays, under what name, and where their push messages go.</summary>
sealed class Players(Database database, TimeProvider clock)
{
    const int LongestPushToken = 4096;

    public PlayerId Create() => new(database.Number("INSERT INTO players (time) VALUES ($1) RETURNING uid", clock.GetUtcNow()));

    public PlayerAlias? Find(int uid) => database.Rows(
        row => new PlayerAlias(uid, row.GetString(0), row.GetString(1)),
        "SELECT alias, region FROM players WHERE uid = $1", uid).FirstOrDefault();

    /// <summary>The id, if it is a player's; otherwise the message is refused.</summary>
    public int Known(int uid) => GetAlias(new(uid)).Uid;

    public PlayerAlias GetAlias(PlayerId player) => Find(player.Uid) ?? throw new RefusalException();

    /// <summary>A message without a region leaves the known one.</summary>
    public string SetAlias(PlayerAlias message)
    {
        database.Run("UPDATE players SET alias = $2, region = iif($3 = '', region, $3) WHERE uid = $1",
            Known(message.Uid), Require.Text(message.Alias), Require.Optional(message.Region));
        return Routes.Done;
    }

    /// <summary>A token belongs to whoever registered it last.</summary>
    public string RegisterToken(PushToken message)
    {
        database.Run("REPLACE INTO push_tokens VALUES ($1, $2, $3)",
            Require.Text(message.Token, LongestPushToken), Require.Text(message.Prov), Known(message.Pid));
        return Routes.Done;
    }
}
