namespace Kroxy.ArenaOnline;

/// <summary>What is known of the online battle that is being arranged or fought.</summary>
public static class QelNetworkManager
{
    public static bool IsTournamentBattle { get; set; }

    /// <summary>The opponent of a friendly battle.</summary>
    public static string RemoteFriendID { get; set; } = "";
}
