namespace Kroxy.ArenaOnline;

// What is known of the battle that is being arranged or fought, also outside the arena.
public sealed partial class QelNetworkManager
{
    public enum EBattleType { MULTIPLAYER, FRIENDLY, TOURNAMENT }

    /// <summary>Why a battle ended early, for the reports.</summary>
    public enum EBattleDisconnectType
    {
        NO_INTERNET, ENEMY_PLAYER_LEFT, DISCONNECTED_ON_APP_PAUSE, DISCONNECTED_SERVER_PROBLEM,
    }

    public static EBattleType BattleType { get; set; }
    public static bool IsMultiplayerBattle => BattleType == EBattleType.MULTIPLAYER;
    public static bool IsFriendlyBattle => BattleType == EBattleType.FRIENDLY;
    public static bool IsTournamentBattle => BattleType == EBattleType.TOURNAMENT;

    /// <summary>The opponent of a friendly battle.</summary>
    public static string RemoteFriendID { get; set; } = "";

    /// <summary>The battle value of the friend's best dinosaur, above which none may be chosen.</summary>
    public static float RemoteFriendMaxPower { get; set; } = 100_000;

    /// <summary>Where two friends meet. The greater of their ids comes first, so that both write the same.</summary>
    public static string FriendRoom => string.CompareOrdinal(LocalPlayerID, RemoteFriendID) > 0
        ? $"{LocalPlayerID}_{RemoteFriendID}" : $"{RemoteFriendID}_{LocalPlayerID}";

    public static string LocalPlayerID => $"{HerokuSessionManager.HerokuId}";
    public static bool IsInternetConnection => SystemManager.IsConnected && HerokuSocketClient.Ping();
}
