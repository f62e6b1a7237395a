namespace Kroxy.ArenaOnline;

/// <summary>Runs battles against other players.</summary>
public sealed class ArenaNetworkManager : TSingleton<ArenaNetworkManager>
{
    public static QelEvent<ArenaNetworkManager> EventPlayerWon, EventPlayerLost;

    /// <summary>The player has won every battle of the tournament.</summary>
    public bool IsTournamentCompleted { get; set; }
}
