namespace Kroxy.ArenaOnline;

/// <summary>What is known of the online battle that is being arranged or fought.</summary>
public static class QelNetworkManager
{
    public enum EBattleType { MULTIPLAYER, FRIENDLY, TOURNAMENT }

    public static EBattleType BattleType { get; set; }
    public static bool IsFriendlyBattle => BattleType == EBattleType.FRIENDLY;
    public static bool IsTournamentBattle => BattleType == EBattleType.TOURNAMENT;

    /// <summary>The opponent of a friendly battle.</summary>
    public static string RemoteFriendID { get; set; } = "";
}
