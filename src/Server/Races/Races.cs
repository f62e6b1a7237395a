namespace Kroxy.Server;

/// <summary>
/// The digging race. Its players sit in rooms of ten, each room on the island that its first player brought. Whoever asks
/// about a room or digs in it must have a seat there, and speaks for no other.
/// </summary>
sealed class Races(Database database, ServerOptions options) : IModule
{
    const string Arena = "arena10";

    /// <summary>As many as a set has pickaxes.</summary>
    const int BlowsAtOnce = 10;

    readonly RaceRooms m_pRooms = new(database);

    /// <summary>Nobody digs up an island before the others have come. Another computer digs no faster with more players.</summary>
    readonly Pace<object> m_pBlows = new(BlowsAtOnce, TimeSpan.FromSeconds(0.5), options.Clock);

    public SchemaStep[] Tables => [RaceRooms.Tables];

    /// <summary>Tells this race from all others, also from those of another database, with its own rooms.</summary>
    string Race => $"{database.Rows(row => row.GetString(0), "SELECT mark FROM installation")[0]}-{Round.Number}";

    Calendar.Round Round => Calendar.Race(options.Clock.GetUtcNow());
    bool IsDigging => Round is { WaitTime: <= 0, ActiveTime: > 0 };

    public void AddRoutes(Routes routes)
    {
        routes.Add<RaceQuestion>(Access.Anyone, Roles.Main, "GetArenaAciveTime2", Times);
        routes.Add<RaceJoin>(Access.Player, Roles.Multiplayer, "PlayerJoin", Join);
        routes.Add<KeyQuestion>(Access.Player, Roles.Multiplayer, "GetKey", ReadKey);
        routes.Add<RoomQuestion>(Access.Player, Roles.Multiplayer, "GetRoomSetup", Describe);
        routes.Add<RoomQuestion>(Access.Player, Roles.Multiplayer, "GetRoom", ShowDigs);
        routes.Add<RoomQuestion>(Access.Player, Roles.Multiplayer, "GetBoneMap", ShowBones);
        routes.Add<RaceMove>(Access.Player, Roles.Multiplayer, "TryMove", Move);
    }

    RaceTimes Times(Caller caller, RaceQuestion question)
    {
        Require.That(question.ArenaID == Arena);
        var round = Round;
        var own = m_pRooms.SeatOf(caller.Uid, Race) is { } seat ? m_pRooms.Load(seat.RoomID) : null;
        var room = own ?? m_pRooms.FindFree(Race);
        RaceConfig config = new(RaceIsland.Of(round)._ID, round.TotalWaitTime);
        return new(config, round.WaitTime, round.ActiveTime, round.AliveTime, own?.Diggers.Count ?? 0, own?.BonesLeft,
            room?.Players ?? [], Race);
    }

    /// <summary>Who has a seat already keeps it: the first answer may never have arrived.</summary>
    RaceSeat Join(Caller caller, RaceJoin join) => database.Together(() =>
    {
        Require.That(join.ArenaID == Arena && IsDigging);
        var map = RaceMap.Read(join, RaceIsland.Of(Round));
        string alias = Require.Text(join.Alias);
        var seat = m_pRooms.SeatOf(caller.Uid, Race) ?? Sit(caller.Uid, alias, map);
        return seat with { BonesLeft = m_pRooms.Load(seat.RoomID).BonesLeft };
    });

    RaceSeat Sit(int uid, string alias, RaceMap map)
    {
        int room = m_pRooms.FindFree(Race)?.Number ?? m_pRooms.Open(Race, map);
        var seat = m_pRooms.Sit(room, uid, alias);
        if (options.Trial.Crowd) m_pRooms.SitCrowd(room);
        return seat;
    }

    /// <summary>Of a room, only its mark can be read like this, a new one after every change, and its decorations.</summary>
    object ReadKey(Caller caller, KeyQuestion question) => database.Together<object>(() =>
    {
        string[] key = Require.Text(question.KeyID).Split(':');
        Require.That(key is [_, "room", _, "hash" or "decomap"] && int.TryParse(key[2], out _));
        var room = Enter(caller, new(key[0], int.Parse(key[2])), out _);
        if (key[3] == "decomap") return room.Map.Decorations;
        if (options.Trial.Crowd && IsDigging) m_pRooms.LetCrowdDig(room);
        return $"{room.Players.Count}.{room.Diggers.Count}";
    });

    Dictionary<string, object> Describe(Caller caller, RoomQuestion question)
    {
        var room = Enter(caller, question, out _);
        Dictionary<string, object> setup = new() { ["bones"] = room.Map.Bones };
        foreach (var (seat, name) in room.Players.Index())
        {
            int[] won = [.. room.Winners.Where(bone => bone.Value == seat).Select(bone => bone.Key)];
            (setup[$"player:{seat}:alias"], setup[$"player:{seat}:bones"]) = (name, won.Length);
            setup[$"player:{seat}:won"] = won;
            if (room.LastDigs.TryGetValue(seat, out int cell)) setup[$"player:{seat}:position"] = cell;
        }
        return setup;
    }

    RoomDigs ShowDigs(Caller caller, RoomQuestion question)
    {
        var room = Enter(caller, question, out _);
        return new(room.Diggers, room.CellsLeft);
    }

    RoomBones ShowBones(Caller caller, RoomQuestion question) => new(Enter(caller, question, out _).Map.BoneAt);

    MoveResult Move(Caller caller, RaceMove move) => database.Together(() =>
    {
        var room = Enter(caller, new(move.ArenaID, move.RoomID), out int seat);
        if (!IsDigging || !room.CanDig(move.Index)) return new(MoveResult.Failed, move.Index, 0);
        if (!m_pBlows.TryStep(caller.Guest ?? (object)caller.Uid)) return new(MoveResult.Failed, move.Index, 0, IsEarly: true);
        m_pRooms.Dig(room.Number, move.Index, seat);
        return room.Dig(move.Index, seat);
    });

    /// <summary>The room, if the caller has a seat there; otherwise the message is refused.</summary>
    RaceRoom Enter(Caller caller, RoomQuestion room, out int seat)
    {
        var own = m_pRooms.SeatOf(caller.Uid, Race);
        Require.That(room.ArenaID == Arena && own?.RoomID == room.RoomID);
        seat = own.RoomIndex;
        return m_pRooms.Load(own.RoomID);
    }
}
