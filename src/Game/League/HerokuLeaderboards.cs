using Kroxy.Wire;

namespace Kroxy.League;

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

    /// <summary>Tells the services the name under which others see the player.</summary>
    public static void SetAlias(string? alias)
    {
        if (HerokuSessionManager.HerokuId <= 0 || string.IsNullOrEmpty(alias)) return;
        var message = new PlayerAlias(HerokuSessionManager.HerokuId, alias, Device.Region);
        NetTransporter.SendData("set_alias", Envelope.Write(message), callback: null);
    }
}
