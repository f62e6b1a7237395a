namespace Kroxy.Wire;

/// <summary>"incScore": what the player's battles have changed since the last report.</summary>
/// <param name="Pts">The change of the rating.</param>
/// <param name="Cro">Tournaments won.</param>
/// <param name="Paxe">Golden pickaxes won; -1 if the player has to hand one on.</param>
/// <param name="Report">Names this report, so that it counts once however often it is sent.</param>
/// <param name="Tournament">The one that the crowns belong to; 0 for the current one.</param>
/// <param name="IsFirst">Whether the report tells all that the player has, and not what has changed.</param>
public sealed record ScoreReport(
    int Uid, int Pts, int Cro, int Paxe, string? Region, string? Report, int Tournament = 0, bool IsFirst = false)
    : IPlayerMessage;

/// <summary>The answer to "incScore" and "getScore".</summary>
/// <param name="IsNew">The league has yet to hear a first report of this player.</param>
public sealed record PlayerScore(int Uid, int Score, int Crowns, bool IsNew = false);

/// <summary>The answer to "getCrowns".</summary>
public sealed record PlayerCrowns(int Crowns);

/// <summary>"getScores": the players whose ratings lie in this range, of the whole world or of one region.</summary>
public sealed record BoardQuery(int Uid, string? Region, int Score, int Sc_min, int Sc_max) : IPlayerMessage;

/// <summary>"getFriendScores".</summary>
public sealed record FriendBoardQuery(int[] Uids);

/// <summary>A board: "global", "friends", or a region's.</summary>
public sealed record Board(string? Region, BoardEntry[]? Leaderboard);

/// <summary>A player on a board: alias, region, place, rating, likes, XP, crowns, golden pickaxes and totems.</summary>
public sealed record BoardEntry(
    int Id, string? Al, string? Reg, int Pos, int Sc, int Like, int Xp, int Cro, int Paxe, int Totem);

/// <summary>The answer to "getSeasonId": the open season and its end.</summary>
public sealed record SeasonInfo(int Id, DateTime Exp);

/// <summary>The answer to "getSeasonData": the closed seasons that the player has not seen yet, oldest first.</summary>
public sealed record ClosedSeasons(int Uid, ClosedSeason[]? Seasons);

/// <summary>The rating with which the player ended a season, and that with which the next one began.</summary>
public sealed record ClosedSeason(int Id, int Sc, int Nc);

/// <summary>"seasonsConsumed": the player has seen the results up to this season.</summary>
public sealed record SeasonsSeen(int Uid, int Last) : IPlayerMessage;

/// <summary>"getEventTimers".</summary>
public sealed record TimerQuery(int Uid, string TimerID) : IPlayerMessage;

/// <summary>The answer: the seconds to the end of the wait, of the event, and of its results.</summary>
public sealed record EventTimers(TimerConfig? Config, int WaitTime, int ActiveTime, int AliveTime);

public sealed record TimerConfig(string TimerID, int Total_wait_time, int TournamentID);
