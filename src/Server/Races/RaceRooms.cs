namespace Kroxy.Server;

/// <summary>Keeps the rooms of the running race: their islands, who sits there, and every dig.</summary>
sealed class RaceRooms(Database database)
{
    /// <summary>Of earlier races. Counted, since a clock that is ahead calls the running race an earlier one.</summary>
    const int RoomsKept = 50;

    const int Seats = 10;

    static readonly string[] m_vCrowd = ["Ada", "Bogdan", "Chidi", "Dilek", "Emil", "Fumiko", "Grace", "Hanh", "Inês"];

    public static readonly SchemaStep Tables = new(11, """
        CREATE TABLE races (room INTEGER PRIMARY KEY AUTOINCREMENT, race TEXT NOT NULL, map TEXT NOT NULL);
        CREATE TABLE seats (
            room INTEGER NOT NULL REFERENCES races ON DELETE CASCADE, seat INTEGER NOT NULL,
            uid INTEGER REFERENCES players ON DELETE SET NULL, alias TEXT NOT NULL,
            PRIMARY KEY (room, seat), UNIQUE (room, uid));
        CREATE TABLE digs (
            id INTEGER PRIMARY KEY, room INTEGER NOT NULL REFERENCES races ON DELETE CASCADE,
            cell INTEGER NOT NULL, seat INTEGER NOT NULL, UNIQUE (room, cell));
        """);

    /// <summary>Where the player sits in this race; none before joining it.</summary>
    public RaceSeat? SeatOf(int uid, string race) => database.Rows(
        row => new RaceSeat(row.GetInt32(0), row.GetInt32(1)),
        "SELECT room, seat FROM seats JOIN races USING (room) WHERE uid = $1 AND race = $2", uid, race).FirstOrDefault();

    public RaceRoom Load(int room) => new(
        room,
        Envelope.Read<RaceMap>(database.Rows(row => row.GetString(0), "SELECT map FROM races WHERE room = $1", room)[0]),
        database.Rows(row => row.GetString(0), "SELECT alias FROM seats WHERE room = $1 ORDER BY seat", room),
        database.Rows(
            row => (row.GetInt32(0), row.GetInt32(1)), "SELECT cell, seat FROM digs WHERE room = $1 ORDER BY id", room));

    /// <summary>A room with a free seat and a bone left, if there is one.</summary>
    public RaceRoom? FindFree(string race) => database.Rows(
        row => row.GetInt32(0),
        "SELECT room FROM races WHERE race = $1 AND (SELECT count(*) FROM seats WHERE room = races.room) < $2", race, Seats)
        .Select(Load).FirstOrDefault(room => room.BonesLeft > 0);

    /// <summary>A new room on this island. Those of earlier races make way.</summary>
    public int Open(string race, RaceMap map)
    {
        database.Run("""
            DELETE FROM races WHERE room IN (SELECT room FROM races WHERE race <> $1 ORDER BY room DESC LIMIT -1 OFFSET $2)
            """, race, RoomsKept);
        return database.Number("INSERT INTO races VALUES (NULL, $1, $2) RETURNING room", race, Envelope.Write(map));
    }

    /// <param name="player">The uid; none for one of the crowd.</param>
    public RaceSeat Sit(int room, int? player, string alias) => new(room, database.Number(
        "INSERT INTO seats SELECT $1, count(*), $2, $3 FROM seats WHERE room = $1 RETURNING seat",
        room, player ?? (object)DBNull.Value, alias));

    public void Dig(int room, int cell, int seat) =>
        database.Run("INSERT INTO digs VALUES (NULL, $1, $2, $3)", room, cell, seat);

    /// <summary>For trials: takes the free seats.</summary>
    public void SitCrowd(int room)
    {
        foreach (string name in m_vCrowd.Skip(Load(room).Players.Count - 1)) Sit(room, player: null, name);
    }

    /// <summary>For trials: one of the crowd digs somewhere.</summary>
    public void LetCrowdDig(RaceRoom room)
    {
        int[] free = [.. Enumerable.Range(0, room.Map.Size).Where(room.CanDig)];
        int seat = database.Number("SELECT seat FROM seats WHERE room = $1 AND uid IS NULL ORDER BY random()", room.Number);
        if (free.Length == 0 || seat == 0) return;
        int cell = free[Random.Shared.Next(free.Length)];
        room.Dig(cell, seat);
        Dig(room.Number, cell, seat);
    }
}
