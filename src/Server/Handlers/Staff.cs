/*
 * Answers staff requests from what other modules have stored, and corrects scores and crowns.
 * Search filters each player's latest backup by uid or with Fits, and Describe adds the player's
 * details, purchases and recent backups, all without the parks; ListBackups returns the parks
 * themselves. SetScore and SetCrowns check the range, then pass the uid through players.Writable
 * and scores.Of before they write.
 */
using System.Text.Json.Nodes;

namespace Kroxy.Server;

/// <summary>What those who look after the services can look up and put right.</summary>
sealed class Staff(Database database, Players players, Saves saves, Scores scores) : IModule
{
    const int MostPlayers = 100, MostBackups = 7, HighestScore = 1_000_000;

    public void AddRoutes(Routes routes)
    {
        routes.Add<BackupSearch>(Access.Staff, Roles.Console, "backup_get_players", Search);
        routes.Add<PlayerId>(Access.Staff, Roles.Console, "get_backup", ListBackups);
        routes.Add<PlayerId>(Access.Staff, Roles.Main, "get_backup", ListBackups);
        routes.Add<PlayerId>(Access.Staff, Roles.Main, "get_player", player => new PlayerId(players.Known(player.Uid)));
        routes.Add<PlayerId>(Access.Staff, Roles.Main, "remove_player", players.Remove);
        routes.Add<NewScore>(Access.Staff, Roles.Console, "set_rscore", SetScore);
        routes.Add<NewScore>(Access.Staff, Roles.Main, "set_score", SetScore);
        routes.Add<NewCrowns>(Access.Staff, Roles.Console, "set_crowns", SetCrowns);
    }

    /// <summary>The players who have backups, whoever played last first; only with what is known of each park.</summary>
    cBackup Search(BackupSearch search)
    {
        // A uid of 0 searches by the filters; any other uid ignores them. The query is lazy, so
        // Describe, with its own database reads, runs only for the 100 players at most that Take
        // lets through.
        var found =
            from player in saves.LatestBackups()
            where search.Uid == 0 ? Fits(player, search) : player.Uid == search.Uid
            select Describe(player.Uid, player.Data);
        return new([.. found.Take(MostPlayers)]);
    }

    /// <summary>
    /// An empty filter lets everyone pass. A player who is not found counts as having an empty
    /// alias and no region, and so fails a region filter.
    /// </summary>
    bool Fits(Saves.Backup latest, BackupSearch search)
    {
        var (alias, region) = (players.Find(latest.Uid)?.Alias ?? "", players.Find(latest.Uid)?.Region);
        return (string.IsNullOrEmpty(search.Al) || (search.Part
                ? alias.Contains(search.Al, StringComparison.InvariantCultureIgnoreCase)
                : alias.Equals(search.Al, StringComparison.InvariantCultureIgnoreCase)))
            && (string.IsNullOrEmpty(search.Query?.Reg) || search.Query.Reg.Equals(region, StringComparison.OrdinalIgnoreCase))
            && Figure(latest.Stat, "xp") >= (search.Query?.Xp ?? 0) && Figure(latest.Stat, "like") >= (search.Query?.Like ?? 0);
    }

    cBackupPlayer Describe(int uid, JsonObject data)
    {
        // Relies on each backup's uid having a player: the backups table references players with
        // ON DELETE CASCADE.
        var known = players.Find(uid)!;
        return new(
            uid, known.Alias ?? "", known.Region ?? "", Text("fb"), Version("sys"), Text("ver"), Text("os"), Text("device"),
            PurchasesOf(uid), [.. saves.BackupsOf(uid, MostBackups).Select(Describe)]);

        string Text(string name) => $"{data[name]}";
        // Text that is no number gives 0, and so do "NaN" and "Infinity", although they parse as
        // floats.
        float Version(string name) => float.TryParse(Text(name), out float number) && float.IsFinite(number) ? number : 0;
    }

    /// <summary>
    /// Both saves are null, as the backups that Search describes are loaded without their parks.
    /// </summary>
    static cBackupElem Describe(Saves.Backup backup) => new(
        _Save: null, $"{backup.Stat["crc"]}", _DressSave: null, $"{backup.Stat["crc_1"]}", Figure(backup.Stat, "xp"),
        Figure(backup.Stat, "like"), Figure(backup.Stat, "gems"), Figure(backup.Stat, "mp"), backup.Time.UtcDateTime,
        Figure(backup.Stat, "piggy"), Figure(backup.Stat, "piggyVoid"));

    /// <summary>
    /// A missing figure, a text such as "12", a fraction such as 1.5 or a number too large for an
    /// int counts as 0.
    /// </summary>
    static int Figure(JsonObject stat, string name) =>
        stat[name] is JsonValue value && value.TryGetValue(out int figure) ? figure : 0;

    /// <summary>
    /// Oldest first. The receipt itself is not sent, only whether there is one.
    /// </summary>
    cPurchase[] PurchasesOf(int uid) => [.. database.Rows(
        row => new cPurchase(
            row.GetString(0), row.GetString(1), row.GetString(2), row.GetBoolean(3), row.GetDateTimeOffset(4).UtcDateTime),
        "SELECT product, price, transaction_id, receipt <> '', time FROM purchases WHERE uid = $1 ORDER BY id", uid)];

    /// <summary>A player without any is refused.</summary>
    cRestoreData ListBackups(PlayerId player)
    {
        var backups = saves.BackupsOf(players.Known(player.Uid), MostBackups, withParks: true);
        Require.That(backups.Count > 0);
        return new(player.Uid, [.. backups.Select(backup => new cRestoreElem(backup.Save, backup.Dress))]);
    }

    string SetScore(NewScore message) => database.Together(() =>
    {
        Require.That(message.Score is >= 0 and <= HighestScore);
        // The result is not used. The UPDATE below changes nothing by itself if the player has no
        // row, so this call comes first.
        scores.Of(players.Writable(message.Uid), message.Region);
        database.Run("UPDATE scores SET score = $2, heard = 1 WHERE uid = $1", message.Uid, message.Score);
        return Routes.Done;
    });

    string SetCrowns(NewCrowns message) => database.Together(() =>
    {
        // Crowns share the upper limit of scores, 1,000,000.
        Require.That(message.Crowns is >= 0 and <= HighestScore);
        scores.Of(players.Writable(message.Uid));
        database.Run("UPDATE scores SET heard = 1 WHERE uid = $1", message.Uid);
        scores.SetCrowns(message.Uid, message.Crowns);
        return Routes.Done;
    });
}
