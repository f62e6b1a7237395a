namespace Kroxy.Server;

/// <summary>Any message of a game to the presence service; each command fills the keys it needs.</summary>
/// <param name="Uid">Digits in the login, a number afterwards.</param>
/// <param name="Fuid">The other player.</param>
/// <param name="FbFriends">Friends from a social network, in the login.</param>
/// <param name="Fbids">The same, when asking for the list.</param>
sealed record PresenceCommand(
    string? Cmd, int Uid, int Fuid, string? Alias, float Ver, bool Visible, float MaxPow, int ConStatus, int[]? FbFriends,
    int[]? Fbids);
