/*
 * Stores each purchase that a game reports, then trims that player's rows, both within one
 * database.Together call.
 */
namespace Kroxy.Server;

/// <summary>The latest purchases of each player, each once.</summary>
sealed class Purchases(Database database, TimeProvider clock) : IModule
{
    const int LongestReceipt = 16_000, Kept = 100;

    public SchemaStep[] Tables =>
    [
        new(8, """
            CREATE TABLE purchases (
                id INTEGER PRIMARY KEY, time TEXT NOT NULL, uid INTEGER NOT NULL, product TEXT NOT NULL, price TEXT NOT NULL,
                transaction_id TEXT NOT NULL UNIQUE, receipt TEXT NOT NULL);
            """),
    ];

    public void AddRoutes(Routes routes) =>
        routes.Add<PurchaseRecord>(Access.Player, Roles.Console, "register_purchase", Register);

    string Register(Caller caller, PurchaseRecord record) => database.Together(() =>
    {
        // transaction_id is UNIQUE, so with OR IGNORE a repeated report adds nothing, leaves the
        // first row as it was and is still answered with Done.
        database.Run("INSERT OR IGNORE INTO purchases VALUES (NULL, $1, $2, $3, $4, $5, $6)", clock.GetUtcNow(), caller.Uid,
            Require.Text(record.Iap), Require.Optional(record.Price), Require.Text(record.Transid),
            Require.Optional(record.ReceiptData, LongestReceipt));
        // Skips the player's newest 100 rows and deletes the rest, as LIMIT -1 sets no limit: of
        // 103 rows, the 3 lowest ids go.
        database.Run("""
            DELETE FROM purchases
            WHERE id IN (SELECT id FROM purchases WHERE uid = $1 ORDER BY id DESC LIMIT -1 OFFSET $2)
            """, caller.Uid, Kept);
        return Routes.Done;
    });
}
