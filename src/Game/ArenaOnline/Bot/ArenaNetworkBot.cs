namespace Kroxy.ArenaOnline;

/// <summary>The computer, which stands in when no person can be found.</summary>
public sealed class ArenaNetworkBot : Component
{
    /// <summary>It has taken the opponent's place.</summary>
    public static QelEvent<ArenaNetworkBot> EventStarted;

    public static QelEvent<int> EventPlayEmoticon;

    public bool IsActive { get; private set; }

    /// <summary>The XP and the battle value that it shows.</summary>
    public int BotXP { get; private set; }

    public int BotBattleValue { get; private set; }
    public int TotemsTotalNum { get; private set; }
}
