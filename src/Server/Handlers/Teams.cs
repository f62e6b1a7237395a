/*
 * Keeps one row per challenge, room and member with the stone count last reported, and drops the
 * rows whose last report is oldest.
 */
namespace Kroxy.Server;

/// <summary>The stones that each member of a team has broken in a challenge. The longest silent make room.</summary>
sealed class Teams(Database database) : IModule
{
    const int MembersKept = 10_000;

    public SchemaStep[] Tables =>
    [
        new(9, """
            CREATE TABLE team_stones (
                challenge TEXT NOT NULL, room TEXT NOT NULL, member TEXT NOT NULL, stones INTEGER NOT NULL,
                UNIQUE (challenge, room, member));
            """),
    ];

    public void AddRoutes(Routes routes) =>
        routes.Add<CoopStones>(Access.Player, Roles.Multiplayer, "Coop_UpdateUserRoomData", NoteStones);

    string NoteStones(CoopStones report) => database.Together(() =>
    {
        Require.That(report.StonesNo >= 0);
        // REPLACE deletes the member's old row and inserts a new one with a higher rowid, so
        // whoever reports moves to the young end.
        database.Run("REPLACE INTO team_stones VALUES ($1, $2, $3, $4)",
            Require.Text(report.ChallengeID), Require.Text(report.RoomID), Require.Text(report.UserID), report.StonesNo);
        // After an insert at rowid 10,005, rowids 1 to 5 go, so at most 10,000 rows stay.
        database.Run("DELETE FROM team_stones WHERE rowid <= last_insert_rowid() - $1", MembersKept);
        return Routes.Done;
    });
}
