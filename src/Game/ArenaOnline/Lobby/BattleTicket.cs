namespace Kroxy.ArenaOnline;

/// <summary>What lets the player into the online arena: the kind of battle, and the id of the friend to be met.</summary>
public sealed record BattleTicket(EBattleType Type, string FriendId = "");
