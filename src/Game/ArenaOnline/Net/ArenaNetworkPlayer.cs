namespace Kroxy.ArenaOnline;

/// <summary>
/// One of the two players of an online battle. Each game has both: its own player, whose doings it tells the other game, and a
/// copy of the opponent, to whom the other game's messages go.
/// </summary>
public sealed class ArenaNetworkPlayer(bool isLocal, Action<PlayerMessage> tell)
{
    /// <summary>Raised for both: the player's settings are known, and the opponent's have been accepted.</summary>
    public static QelEvent<ArenaNetworkPlayer> EventInitForBattleCompleted, EventReadyForBattle;

    /// <summary>What has come as the opponent's team is none.</summary>
    public static QelEvent<ArenaNetworkPlayer> EventInitForBattleFailed;

    /// <summary>An attack of either player.</summary>
    public static QelEvent<ArenaNetworkPlayer> EventDinoAttack;

    /// <summary>The opponent shows an emoticon.</summary>
    public static QelEvent<ArenaNetworkPlayer, int> EventPlayEmoticon;

    public bool isLocalPlayer => isLocal;

    /// <summary>The other side has seen this player's team, and takes the battle on.</summary>
    public bool IsReadyForBattle { get; private set; }

    /// <summary>Name, XP, region, crowns and team.</summary>
    public ArenaNetworkDataBattleSettings Settings { get; private set; } = new();

    /// <summary>The latest attack.</summary>
    public AttackValues AttackData { get; private set; }

    /// <summary>Shows the opponent an emoticon.</summary>
    public void EvPlayEmoticon(int id) => tell(new("RpcPlayEmoticon", Id: id));
}
