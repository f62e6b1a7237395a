namespace Kroxy.Wire;

/// <summary>Names a player: asks for the time, an alias, a save or "sign_out_fb", and answers "create_player".</summary>
public sealed record PlayerId(int Uid) : IPlayerMessage;

/// <summary>"get_mark": is this id still mine?</summary>
/// <param name="Mark">Of the database that gave the id; empty if it was never told.</param>
public sealed record IdQuestion(int Uid, string? Mark);

/// <summary>The answer: which database gives out the ids, and whether the one in question is the caller's there.</summary>
public sealed record DatabaseMark(string? Mark, bool IsYours);

/// <summary>The answer to "get_alias".</summary>
public sealed record PlayerAlias(int Uid, string? Alias, string? Region);

/// <summary>"set_alias": how others see the player, and where the player plays.</summary>
/// <param name="DevId">Tells this profile from the player's others.</param>
/// <param name="Protect">The player is a child, whose name is for friends only.</param>
/// <param name="Ps">The version of the shading language.</param>
/// <param name="DevType">What draws the pictures.</param>
public sealed record PlayerIntroduction(
    int Uid, string? Alias, string? Region, string? DevId, string? Dev, string? Plat, float Sys, string? Ver, bool Protect,
    int Ps, string? DevType) : IPlayerMessage;

/// <summary>
/// "sign_in_social" and "sign_in_fb": ties an outside account to a player. Answered with a <see cref="StoredSave"/>.
/// </summary>
public sealed record SignIn(int Uid, string Sid, string Type) : IPlayerMessage;

/// <summary>"fb_to_ids" and "social_to_ids": which players own these outside accounts?</summary>
public sealed record AccountQuery(string[] Uids, string Type);

public sealed record AccountOwner(string Fbid, int Uid, string Alias);

public sealed record AccountOwners(AccountOwner[] Users);

/// <summary>"registerToken": where push messages for a player go. "unregisterToken": no longer.</summary>
public sealed record PushToken(string Token, int Pid, string Prov) : IPlayerMessage
{
    int IPlayerMessage.Uid => Pid;
}
