namespace Kroxy.Wire;

/// <summary>"Coop_UpdateUserRoomData": the stones that one member of a team has broken so far.</summary>
public sealed record CoopStones(string ChallengeID, string RoomID, string UserID, int StonesNo);
