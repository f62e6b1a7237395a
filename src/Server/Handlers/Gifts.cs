namespace Kroxy.Server;

/// <summary>
/// The gifts that friends leave in each other's parks: one a day from each, one on a place. Whatever is asked twice, because an
/// answer was lost, counts once.
/// </summary>
sealed class Gifts(Database database, Players players, Friendships friendships, Names names, TimeProvider clock) : IModule
{
    const int MostInPark = 5;
    const int ParkIsFull = 3, CannotLieThere = 4, NoSuchGift = 1;

    /// <summary>A minute less, since games count the day on clocks of their own.</summary>
    static readonly TimeSpan OneDay = TimeSpan.FromDays(1) - TimeSpan.FromMinutes(1);

    // A collected gift stays until another takes its place: the answer may be lost, and is then asked for again.
    public SchemaStep[] Tables =>
    [
        new(20, """
            CREATE TABLE gifts (
                uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, place TEXT NOT NULL,
                sender INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, collector TEXT NOT NULL DEFAULT '',
                PRIMARY KEY (uid, place));
            CREATE TABLE gift_days (
                sender INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
                uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, place TEXT NOT NULL, time TEXT NOT NULL,
                PRIMARY KEY (sender, uid));
            """),
    ];

    public void AddRoutes(Routes routes)
    {
        routes.Add<PlayerId>(Access.Friend, Roles.League, "getGiftsData", (caller, owner) => List(owner.Uid, caller.Uid));
        routes.Add<PlayerId>(Access.Staff, Roles.League, "getGiftsDebug", owner => List(players.Known(owner.Uid), owner.Uid));
        routes.Add<GiftParcel>(Access.Self, Roles.League, "addGift", Add);
        routes.Add<GiftClaim>(Access.Self, Roles.League, "collectGift", Collect);
    }

    ParkGifts List(int owner, int reader) => new(MostInPark, [.. database.Rows(
        row => new ParkGiftRecord(row.GetString(0), row.GetInt32(1), names.Of(row.GetInt32(1), reader)),
        "SELECT place, sender FROM gifts WHERE uid = $1 AND collector = '' ORDER BY rowid", owner)]);

    public GiftReceipt Add(GiftParcel gift) => database.Together(() =>
    {
        Require.That(friendships.Are(gift.Uid, gift.Fid));
        string place = Require.Text(gift.Id);
        if (TodaysGift(gift.Uid, gift.Fid) is { } earlier) return new(earlier, Err: 0);
        if (Waiting("uid = $1", gift.Fid) >= MostInPark) return new(place, ParkIsFull);
        if (Waiting("uid = $1 AND place = $2", gift.Fid, place) > 0) return new(place, CannotLieThere);
        database.Run("REPLACE INTO gifts (uid, place, sender) VALUES ($1, $2, $3)", gift.Fid, place, gift.Uid);
        database.Run("REPLACE INTO gift_days VALUES ($1, $2, $3, $4)", gift.Uid, gift.Fid, place, clock.GetUtcNow());
        return new GiftReceipt(place, Err: 0);
    });

    public CollectedGift Collect(GiftClaim claim)
    {
        string place = Require.Text(claim.Gift);
        int collected = database.Run(
            "UPDATE gifts SET collector = $4 WHERE uid = $1 AND place = $2 AND sender = $3 AND collector IN ('', $4)",
            claim.Uid, place, claim.Fid, Require.Text(claim.Guid));
        return new(claim.Fid, place, collected > 0 ? 0 : NoSuchGift);
    }

    /// <summary>
    /// Where the sender's gift of today was put, also if it has been collected since. One from a clock that was ahead by more than
    /// a minute does not count.
    /// </summary>
    string? TodaysGift(int sender, int owner) => database.Rows(
        row => row.GetString(0), "SELECT place FROM gift_days WHERE sender = $1 AND uid = $2 AND time > $3 AND time <= $4",
        sender, owner, clock.GetUtcNow() - OneDay, clock.GetUtcNow().AddMinutes(1)).FirstOrDefault();

    int Waiting(string where, params object[] values) =>
        database.Number($"SELECT count(*) FROM gifts WHERE collector = '' AND {where}", values);
}
