namespace Kroxy.Wire;

/// <summary>
/// The answer to "getGiftsData", and to "getGiftsDebug" of support: how many gifts a park holds at most, and those that lie in
/// this one.
/// </summary>
public sealed record ParkGifts(int _MaxGifts, ParkGiftRecord[]? Gifts);

/// <summary>A gift: the place it lies on, who it is from, and that player's name.</summary>
public sealed record ParkGiftRecord(string? Id, int Fid, string? Al);

/// <summary>"addGift": leaves a gift on a place of a friend's park.</summary>
/// <param name="Fid">The friend.</param>
/// <param name="Id">The place.</param>
public sealed record GiftParcel(int Uid, string? Al, int Fid, string? Id) : IPlayerMessage;

/// <summary>The answer: where the gift lies, or why there is none. 3 is a full park, 4 a place that is taken.</summary>
public sealed record GiftReceipt(string? Id, int Err);

/// <summary>"collectGift".</summary>
/// <param name="Fid">Who the gift is from.</param>
/// <param name="Gift">The place on which it lies.</param>
/// <param name="Guid">Names the save that gets the reward, so that only this one can ask again if the answer was lost.</param>
public sealed record GiftClaim(int Uid, int Fid, string? Gift, string? Guid) : IPlayerMessage;

/// <summary>The answer: 0 if the gift is the player's now, 1 if there is none.</summary>
public sealed record CollectedGift(int Uid, string? GiftId, int Err);

/// <summary>"sendMessage": a push message to friends.</summary>
/// <param name="Bundle">The application that it is for.</param>
public sealed record PushMessage(int[]? Uids, string? Bundle, string? Title, string? Message);

/// <summary>The payload of "evPush": that message as it arrives.</summary>
public sealed record PushNews(string? Title, string? Message);
