namespace Kroxy.ArenaOnline;

/// <summary>Finds an opponent: a person of like strength, the challenged friend, or the computer in their place.</summary>
public sealed class QelNetworkManager : Component
{
    public enum EBattleType { MULTIPLAYER, FRIENDLY, TOURNAMENT }

    public enum EBattleDisconnectType
    {
        NO_INTERNET, ENEMY_PLAYER_LEFT, DISCONNECTED_ON_APP_PAUSE, DISCONNECTED_SERVER_PROBLEM,
    }

    /// <summary>A person has been found, and the teams are being exchanged. Should that fail, the search goes on.</summary>
    public static QelEvent<QelNetworkManager> EventStartMultiplayerBattle;

    /// <summary>The computer takes the opponent's place.</summary>
    public static QelEvent<QelNetworkManager> EventTimeOutSearchingForPlayers;

    /// <summary>Nothing has come of the search, not even the computer: there is no connection.</summary>
    public static QelEvent<QelNetworkManager> EventTimeOutStartBattle;

    /// <summary>With a code, and what went wrong.</summary>
    public static QelEvent<QelNetworkManager, int, string> EventStartFriendlyBattleFailed;

    /// <summary>The opponent has left the battle, or has been silent for too long.</summary>
    public static QelEvent<QelNetworkManager> EventPlayerLeftRoom;

    /// <summary>The line is gone, and why.</summary>
    public static QelEvent<QelNetworkManager, string> EventDisconnected;

    /// <summary>How far the battle value of a room may be from the player's own, attempt by attempt.</summary>
    public int[] _JoinAttemptDeltaRating = [];

    public static EBattleType BattleType { get; set; }
    public static bool IsMultiplayerBattle => BattleType == EBattleType.MULTIPLAYER;
    public static bool IsFriendlyBattle => BattleType == EBattleType.FRIENDLY;
    public static bool IsTournamentBattle => BattleType == EBattleType.TOURNAMENT;

    /// <summary>The opponent of a friendly battle.</summary>
    public static string RemoteFriendID { get; set; } = "";

    /// <summary>The battle value of the friend's best dinosaur, above which none may be chosen.</summary>
    public static float RemoteFriendMaxPower { get; set; } = 100_000;

    /// <summary>Where the friend's battle would be held; there is only one place.</summary>
    public static string RemoteFriendRegion { get; set; } = "";

    public static string LocalPlayerID => $"{HerokuSessionManager.HerokuId}";
    public static bool IsInternetConnection => SystemManager.IsConnected && HerokuSocketClient.Ping();
}
