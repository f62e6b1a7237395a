namespace Kroxy.ArenaOnline;

// What is known of the battle that is being arranged or fought, also outside the arena.
public sealed partial class QelNetworkManager
{
    /// <summary>Why a battle ended early, for the reports.</summary>
    public enum EBattleDisconnectType
    {
        NO_INTERNET, ENEMY_PLAYER_LEFT, DISCONNECTED_ON_APP_PAUSE, DISCONNECTED_SERVER_PROBLEM,
    }

    /// <summary>Set, like the friend's id, by the ticket with which the player sets out.</summary>
    public static EBattleType BattleType { get; set; }

    public static bool IsMultiplayerBattle => BattleType == EBattleType.MULTIPLAYER;
    public static bool IsFriendlyBattle => BattleType == EBattleType.FRIENDLY;
    public static bool IsTournamentBattle => BattleType == EBattleType.TOURNAMENT;

    /// <summary>The opponent of a friendly battle.</summary>
    public static string RemoteFriendID { get; set; } = "";

    /// <inheritdoc cref="HerokuFriends.ChallengedFriendMaxPower"/>
    public static float RemoteFriendMaxPower => HerokuFriends.ChallengedFriendMaxPower;

    /// <summary>Where two friends meet. The greater of their ids comes first, so that both write the same.</summary>
    public static string FriendRoom => string.CompareOrdinal(LocalPlayerID, RemoteFriendID) > 0
        ? $"{LocalPlayerID}_{RemoteFriendID}" : $"{RemoteFriendID}_{LocalPlayerID}";

    public static string LocalPlayerID => $"{HerokuSessionManager.HerokuId}";
    public static bool IsInternetConnection => SystemManager.IsConnected && HerokuSocketClient.Ping();

    /// <summary>The kind of battle holds from the first step on, because the arena is built to suit it.</summary>
    internal static void EvJourneyBegan(Journey journey)
    {
        if (journey.Luggage is not BattleTicket ticket) return;
        (BattleType, RemoteFriendID, SaveGame.File._ArenaSelectedSettingsIndex) = (ticket.Type, ticket.FriendId, 0);
        if (IsFriendlyBattle) HerokuSessionManager.SetOffToFriend();
    }
}
