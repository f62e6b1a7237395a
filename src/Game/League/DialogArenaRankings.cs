namespace Kroxy.League;

/// <summary>The three boards, the player's division and those above it.</summary>
public sealed class DialogArenaRankings : TDialog
{
    public static QelEvent EventButtonAddFriendPressed;

    /// <summary>It has closed, and the end of a season waits to be shown.</summary>
    public static QelEvent EventNewSeason;

    /// <summary>A friend asks for a battle; the flag says that the player is the one invited.</summary>
    public static QelEvent<HerokuLeaderboards.HerokuScore, bool> EventChallengeReceived;
}
