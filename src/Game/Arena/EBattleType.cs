namespace Kroxy.Arena;

/// <summary>Whom the player meets in the online arena: anybody, a friend, or whoever fights for the same crowns.</summary>
public enum EBattleType { MULTIPLAYER, FRIENDLY, TOURNAMENT }
