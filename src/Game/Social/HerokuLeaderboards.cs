namespace Kroxy.Social;

/// <summary>The scores of the league.</summary>
public static class HerokuLeaderboards
{
    /// <summary>One player's entry.</summary>
    public sealed class HerokuScore
    {
        public int _HerokuID;
        public string _HerokuAlias = "";
    }

    /// <summary>A player's server id, rating, league range and crowns have arrived.</summary>
    public static QelEvent<int, int, (int Lowest, int Highest), int> EventLoadScoreSuccess;

    public static List<HerokuScore> FriendsScores { get; } = [];

    /// <summary>Empty for a player who is not among the friends' scores.</summary>
    public static string GetFriendAlias(int id) => FriendsScores.Find(score => score._HerokuID == id)?._HerokuAlias ?? "";
}
