namespace Kroxy.Server;

/// <summary>
/// The challenge that players take on together. Each week has its contract; who names a team that is not there yet founds it,
/// and from then on its time runs.
/// </summary>
sealed class Coops(Database database, Deployment deployment, TimeProvider clock) : IModule
{
    /// <summary>More than anybody breaks in a week.</summary>
    const int MostStones = 100_000;

    /// <summary>
    /// Of those whose time is up, since members may still fetch their reward. They are counted, since a clock that is ahead calls
    /// everything old.
    /// </summary>
    const int FinishedTeamsKept = 500;

    /// <summary>There is one challenge a week, and so a player is in one team at a time.</summary>
    const string Series = "coop4";

    static readonly CoopJoined m_pTooLate = new("OK", DateOf(DateTimeOffset.UnixEpoch));

    readonly Lazy<Contract[]> m_vContracts = new(() => Balance.Read<Contract[]>("ContractSO"));

    public SchemaStep[] Tables =>
    [
        new(9, """
            CREATE TABLE team_stones (
                challenge TEXT NOT NULL, room TEXT NOT NULL, member TEXT NOT NULL, stones INTEGER NOT NULL,
                UNIQUE (challenge, room, member));
            """),
        new(18, """
            DROP TABLE team_stones;
            CREATE TABLE teams (
                id INTEGER PRIMARY KEY, challenge TEXT NOT NULL, name TEXT NOT NULL COLLATE NOCASE,
                size INTEGER NOT NULL, due TEXT NOT NULL, UNIQUE (challenge, name));
            CREATE TABLE members (
                team INTEGER NOT NULL REFERENCES teams ON DELETE CASCADE,
                uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
                alias TEXT NOT NULL, stones INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (team, uid));
            """),
    ];

    public void AddRoutes(Routes routes)
    {
        routes.Add<CoopQuestion>(Access.Self, Roles.Main, "Coop_GetCoopConfig", Announce);
        routes.Add<CoopTeam>(Access.Player, Roles.Multiplayer, "Coop_GetRoom", Show);
        routes.Add<CoopTeam>(Access.Player, Roles.Multiplayer, "Coop_TestRoom", IsThere);
        routes.Add<CoopJoin>(Access.Player, Roles.Multiplayer, "Coop_JoinCreateRoom", Join);
        routes.Add<CoopStones>(Access.Player, Roles.Multiplayer, "Coop_UpdateUserRoomData", NoteStones);
    }

    CoopConfig Announce(CoopQuestion question)
    {
        var week = Calendar.Coop(clock.GetUtcNow());
        return new(DateOf(week.Opens), DateOf(week.Closes), ChallengeOf(question.ChallengeID, week), ContractOf(week)._ID);
    }

    /// <summary>The caller's own team of that name, also when its week is over. Nobody looks into another.</summary>
    CoopRoom Show(Caller caller, CoopTeam wanted)
    {
        var team = TeamOf(caller, NameOf(wanted.RoomID));
        var members = team is null ? [] : MembersOf(team);
        return new(
            Envelope.Write(members.ToDictionary(member => DinoIdOf(member.Uid), member => $"{member.Stones}")),
            Envelope.Write(members.ToDictionary(member => DinoIdOf(member.Uid), member => member.Alias)),
            Envelope.Write(new { id = team?.Challenge ?? "" }));
    }

    string IsThere(CoopTeam wanted) => ThisWeeks(wanted.ChallengeID, NameOf(wanted.RoomID)) is null ? "0" : "1";

    CoopJoined Join(Caller caller, CoopJoin wish) => database.Together(() =>
    {
        var week = Calendar.Coop(clock.GetUtcNow());
        string challenge = ChallengeOf(wish.ChallengeID, week), name = NameOf(wish.RoomID);
        if (wish.Id != challenge) return m_pTooLate;   // the player has read last week's contract

        var team = ThisWeeks(wish.ChallengeID, name) ?? Found(challenge, name, ContractOf(week));
        var members = MembersOf(team);
        if (team.Due > clock.GetUtcNow() && !members.Exists(member => member.Uid == caller.Uid))
        {
            if (members.Count >= team.Size) return new("FULL", DateOf(team.Due));
            LeaveOthers(caller, team);
            database.Run("INSERT INTO members (team, uid, alias) VALUES ($1, $2, $3)",
                team.Id, caller.Uid, Require.Optional(wish.Alias));
        }
        return new("OK", DateOf(team.Due));
    });

    /// <summary>Takes the player out of all other teams of the challenge, and deletes teams that have nobody left.</summary>
    void LeaveOthers(Caller caller, Team team)
    {
        database.Run("DELETE FROM members WHERE uid = $1 AND team IN (SELECT id FROM teams WHERE challenge = $2)",
            caller.Uid, team.Challenge);
        database.Run("DELETE FROM teams WHERE id <> $1 AND id NOT IN (SELECT team FROM members)", team.Id);
    }

    /// <summary>Reports may overtake each other, and no stone is ever unbroken.</summary>
    string NoteStones(Caller caller, CoopStones report)
    {
        var team = TeamOf(caller, NameOf(report.RoomID));
        Require.That(report.StonesNo is >= 0 and <= MostStones && team?.Due > clock.GetUtcNow());
        database.Run("UPDATE members SET stones = max(stones, $3) WHERE team = $1 AND uid = $2",
            team.Id, caller.Uid, report.StonesNo);
        return Routes.Done;
    }

    Team Found(string challenge, string name, Contract contract)
    {
        var now = clock.GetUtcNow();
        database.Run("""
            DELETE FROM teams WHERE id IN (SELECT id FROM teams WHERE due <= $1 ORDER BY id DESC LIMIT -1 OFFSET $2)
            """, now, FinishedTeamsKept);
        database.Run("INSERT INTO teams VALUES (NULL, $1, $2, $3, $4)",
            challenge, name, contract._MaxCoop, now.AddMinutes(contract._MinutesToComplete));
        return TeamWhere("id = last_insert_rowid()")!;
    }

    Team? ThisWeeks(string series, string name) =>
        TeamWhere("challenge = $1 AND name = $2", ChallengeOf(series, Calendar.Coop(clock.GetUtcNow())), name);

    Team? TeamOf(Caller caller, string name) =>
        TeamWhere("name = $1 AND id IN (SELECT team FROM members WHERE uid = $2)", name, caller.Uid);

    /// <summary>The latest that fits.</summary>
    Team? TeamWhere(string condition, params object[] values) => database.Rows(
        row => new Team(row.GetInt32(0), row.GetString(1), row.GetInt32(2), row.GetDateTimeOffset(3)),
        $"SELECT id, challenge, size, due FROM teams WHERE {condition} ORDER BY id DESC LIMIT 1", values).FirstOrDefault();

    List<Member> MembersOf(Team team) => database.Rows(
        row => new Member(row.GetInt32(0), row.GetString(1), row.GetInt32(2)),
        "SELECT uid, alias, stones FROM members WHERE team = $1", team.Id);

    Contract ContractOf(Calendar.Round week) => m_vContracts.Value[week.Number % m_vContracts.Value.Length];

    string DinoIdOf(int uid) => DinoIds.Encode(uid, deployment.DinoIdMask);

    static string ChallengeOf(string? series, Calendar.Round week)
    {
        Require.That(series == Series);
        return $"{Series}-{week.Number}";
    }

    static string NameOf(string? room) => Require.Text(room?.Trim());
    static string DateOf(DateTimeOffset date) => date.ToString("yyyy-MM-ddTHH:mm:ssZ");

    sealed record Contract(string _ID, int _MinutesToComplete, int _MaxCoop);
    sealed record Team(int Id, string Challenge, int Size, DateTimeOffset Due);
    sealed record Member(int Uid, string Alias, int Stones);
}
