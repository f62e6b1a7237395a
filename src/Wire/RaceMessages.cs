namespace Kroxy.Wire;

/// <summary>"GetArenaAciveTime2": when does the digging race begin and end?</summary>
public sealed record RaceQuestion(int Pid, string? ArenaID, int RoomID);

/// <summary>The answer. The three times are seconds until the end of the wait, of the dig and of the results.</summary>
/// <param name="Moves_no">How many cells of the caller's island are dug.</param>
/// <param name="Bones_left">How many bones it still hides; none without a seat.</param>
/// <param name="Diggers">Who sits in the caller's room, or in the one with the next free seat.</param>
/// <param name="GUID">Names this race.</param>
public sealed record RaceTimes(
    RaceConfig Config, int WaitTime, int ActiveTime, int AliveTime, int Moves_no, int? Bones_left, List<string> Diggers, string GUID);

public sealed record RaceConfig(string IslandID, int Total_wait_time);

/// <summary>"PlayerJoin": a seat, please. The first player of a room brings its island; the lists are JSON texts.</summary>
/// <param name="BoneMap">Pairs of a cell and the number of the bone that lies there.</param>
/// <param name="DecoMap">Pairs of a cell and a lot that chooses its decoration.</param>
/// <param name="BonesCount">Pairs of a bone's number and how many cells it covers.</param>
/// <param name="ServerBones">The <see cref="RaceBone"/>s.</param>
public sealed record RaceJoin(
    string? ArenaID, string? Alias, int IslandSize, string? BoneMap, string? DecoMap, string? BonesCount, string? ServerBones);

/// <summary>The answer: the seat that the caller has from now on.</summary>
/// <param name="BonesLeft">How many bones the island still hides.</param>
public sealed record RaceSeat(int RoomID, int RoomIndex, int BonesLeft = 0);

/// <summary>One buried bone.</summary>
/// <param name="Index">The bone's number, from 1.</param>
/// <param name="Pi">The cell of its anchor.</param>
/// <param name="Ox">The bone's middle, seen from the anchor, in 256ths of a cell.</param>
/// <param name="R">Whether the bone lies turned by a quarter.</param>
public sealed record RaceBone(int Index, string? Id, int Pi, int Ox, int Oy, bool R);

/// <summary>"GetRoomSetup", "GetRoom" and "GetBoneMap".</summary>
public sealed record RoomQuestion(string? ArenaID, int RoomID);

/// <summary>"GetKey": "arena10:room:7:hash", which changes with the room, or "arena10:room:7:decomap".</summary>
public sealed record KeyQuestion(string? KeyID);

/// <summary>"TryMove": may I dig this cell?</summary>
public sealed record RaceMove(string? ArenaID, int RoomID, int Index, int Player);

/// <summary>The answer.</summary>
/// <param name="Status">"failed" if it may not; "bone" if this was the last cell of one.</param>
/// <param name="IsEarly">It may in a moment: blows have a pace.</param>
public sealed record MoveResult(string Status, int Index, int BoneIndex, bool IsEarly = false)
{
    public const string Failed = "failed", Dug = "dug", Bone = "bone";
}

/// <summary>The answer to "GetRoom".</summary>
/// <param name="Map">The seat that dug each open cell.</param>
/// <param name="BoneCounter">How many cells still cover each bone.</param>
public sealed record RoomDigs(Dictionary<int, int> Map, Dictionary<int, int> BoneCounter);

/// <summary>The answer to "GetBoneMap".</summary>
/// <param name="BoneMap">The number of the bone below each cell that has one.</param>
public sealed record RoomBones(Dictionary<int, int> BoneMap);
