namespace Kroxy.Server;

/// <summary>Any message of a game to the presence service; each command fills the keys it needs.</summary>
/// <param name="Uid">Digits in the login, a number afterwards.</param>
/// <param name="Protect">In the login: the player is a child.</param>
/// <param name="Fuid">The other player.</param>
/// <param name="State">What "visitPark" tells the friend.</param>
/// <param name="FriendId">
/// In "arenaUpdate", whom the player calls to a battle, or with arena state 0, whose call they turn down; 0 for nobody.
/// </param>
/// <param name="Fbids">Friends from a social network, when asking for the list.</param>
sealed record PresenceCommand(
    string? Cmd, int Uid, int Fuid, string? Alias, bool Protect, float Ver, bool Visible, float MaxPow, int ConStatus,
    int[]? Fbids, int State, int ArenaState, int FriendId, string? BattleGuid);
