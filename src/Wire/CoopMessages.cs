namespace Kroxy.Wire;

/// <summary>"Coop_GetCoopConfig": which challenge is on?</summary>
public sealed record CoopQuestion(int Pid, string ChallengeID) : IPlayerMessage
{
    int IPlayerMessage.Uid => Pid;
}

/// <summary>The answer: from when to when the challenge can be taken, its own id, and the contract's.</summary>
public sealed record CoopConfig(string? Start, string? End, string? Id, string? ContractID);

/// <summary>"Coop_GetRoom" and "Coop_TestRoom": a team by its name.</summary>
public sealed record CoopTeam(string ChallengeID, string RoomID);

/// <summary>The answer to "Coop_GetRoom". Each text is a JSON object.</summary>
/// <param name="Stones">From each member's id to the stones that it has broken.</param>
/// <param name="Aliases">From each member's id to its name.</param>
/// <param name="Config">Has the "id" of the challenge that the team has taken; an empty one if there is no such team.</param>
public sealed record CoopRoom(string? Stones, string? Aliases, string? Config);

/// <summary>"Coop_JoinCreateRoom". Who the member is and how many may join is for the services to say.</summary>
/// <param name="Id">The challenge that the player has seen.</param>
public sealed record CoopJoin(
    string ChallengeID, string RoomID, string UserID, string? Alias, string? DueTime, int MaxPlayers, int StonesNo, string? Id);

/// <summary>The answer: "OK" or "FULL", and when the team's time is over.</summary>
public sealed record CoopJoined(string? Status, string? Due_time);

/// <summary>"Coop_UpdateUserRoomData": the stones that one member of a team has broken so far.</summary>
public sealed record CoopStones(string ChallengeID, string RoomID, string UserID, int StonesNo);
