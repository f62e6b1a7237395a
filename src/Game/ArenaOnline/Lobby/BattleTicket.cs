namespace Kroxy.ArenaOnline;

/// <summary>What lets the player into the online arena: the kind of battle, and the id of the friend whom they will meet.</summary>
public sealed record BattleTicket(EBattleType Type, string FriendId = "");
