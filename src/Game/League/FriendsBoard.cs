namespace Kroxy.League;

/// <summary>The player and the friends, best first.</summary>
sealed class FriendsBoard
{
    public List<HerokuLeaderboards.HerokuScore> Scores { get; private set; } = [];
}
