namespace Kroxy.Wire;

/// <summary>Names a player: asks for the time, an alias, a save or "sign_out_fb", and answers "create_player".</summary>
public sealed record PlayerId(int Uid);

/// <summary>The answer to "get_mark": which database gives out the players' ids.</summary>
public sealed record DatabaseMark(string? Mark);

/// <summary>"set_alias", and the answer to "get_alias".</summary>
public sealed record PlayerAlias(int Uid, string? Alias, string? Region);

/// <summary>
/// "sign_in_social" and "sign_in_fb": ties an outside account to a player. Answered with a <see cref="StoredSave"/>.
/// </summary>
public sealed record SignIn(int Uid, string Sid, string Type);

/// <summary>"fb_to_ids" and "social_to_ids": which players own these outside accounts?</summary>
public sealed record AccountQuery(string[] Uids, string Type);

public sealed record AccountOwner(string Fbid, int Uid, string Alias);

public sealed record AccountOwners(AccountOwner[] Users);

/// <summary>"registerToken": where push messages for a player go.</summary>
public sealed record PushToken(string Token, int Pid, string Prov);
