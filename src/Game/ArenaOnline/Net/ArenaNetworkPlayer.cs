namespace Kroxy.ArenaOnline;

/// <summary>
/// One of the two players of an online battle. Each game has both: its own player, whose doings it tells the other game, and a
/// copy of the opponent, to whom the other game's messages go.
/// </summary>
public sealed class ArenaNetworkPlayer(bool isLocal, GameplaySO gameplay, Action<PlayerMessage> tell)
{
    internal const string Accept = "RpcAcceptBattle";
    const string Init = "RpcInitForBattle", Emoticon = "RpcPlayEmoticon";

    /// <summary>The player's settings are known.</summary>
    public static QelEvent<ArenaNetworkPlayer> EventInitForBattleCompleted;

    /// <summary>The other side has seen the player's team, and takes the battle on.</summary>
    public static QelEvent<ArenaNetworkPlayer> EventReadyForBattle;

    /// <summary>What has come as the opponent's team is none.</summary>
    public static QelEvent<ArenaNetworkPlayer> EventInitForBattleFailed;

    /// <summary>An attack of either player.</summary>
    public static QelEvent<ArenaNetworkPlayer> EventDinoAttack;

    /// <summary>The opponent shows an emoticon.</summary>
    public static QelEvent<ArenaNetworkPlayer, int> EventPlayEmoticon;

    public bool isLocalPlayer => isLocal;
    public bool IsReadyForBattle { get; private set; }

    /// <summary>Name, XP, region, crowns, team and cards.</summary>
    public ArenaNetworkDataBattleSettings Settings { get; private set; } = new();

    /// <summary>The latest attack.</summary>
    public AttackValues AttackData { get; private set; }

    /// <summary>Shows the opponent who comes with whom.</summary>
    public void InitForBattle(ArenaNetworkDataBattleSettings settings)
    {
        Settings = settings;
        tell(new(Init, settings.Pack()));
        EventInitForBattleCompleted.FastInvoke(this);
    }

    public void Attack(AttackValues values)
    {
        tell(new(Attack: [values.Damage, values.Defense, values.CriticalHits, values.FuryHits]));
        EvAttack(values);
    }

    public void PlayEmoticon(int id) => tell(new(Emoticon, Id: id));

    internal void EvAccepted()
    {
        if (IsReadyForBattle) return;
        IsReadyForBattle = true;
        EventReadyForBattle.FastInvoke(this);
    }

    /// <summary>What the other game tells of this player.</summary>
    internal void Hear(PlayerMessage message)
    {
        if (message is { Rpc: null, Attack: [var damage, var defense, var criticalHits, var furyHits] })
            EvAttack(new(damage, defense, criticalHits, furyHits));
        else if (message.Rpc == Init && !IsReadyForBattle) EvInitForBattle(message.Data);
        else if (message.Rpc == Emoticon && SaveGame.File._EmoticonsEnabled) EventPlayEmoticon.FastInvoke(this, message.Id);
    }

    void EvInitForBattle(byte[]? packed)
    {
        if (ArenaNetworkDataBattleSettings.Unpack(packed) is not { } settings || !settings.IsPossible(gameplay))
        {
            EventInitForBattleFailed.FastInvoke(this);
            return;
        }
        Settings = settings;
        EventInitForBattleCompleted.FastInvoke(this);
        tell(new(Accept));
        EvAccepted();
    }

    void EvAttack(AttackValues values)
    {
        AttackData = values;
        EventDinoAttack.FastInvoke(this);
    }
}
