namespace Kroxy.Social;

/// <summary>The scores of the league.</summary>
public static class HerokuLeaderboards
{
    /// <summary>A player's server id, rating, league range and crowns have arrived.</summary>
    public static QelEvent<int, int, (int Lowest, int Highest), int> EventLoadScoreSuccess;
}
