namespace Kroxy.ArenaOnline;

/// <summary>The computer, which stands in when no person can be found.</summary>
public sealed class ArenaNetworkBot : Component
{
    /// <summary>It has taken the opponent's place.</summary>
    public static QelEvent<ArenaNetworkBot> EventStarted;

    public static QelEvent<int> EventPlayEmoticon;

    /// <summary>How far above the player's XP its own may be, and the highest that it shows.</summary>
    public (int Min, int Max) _ExtraXP = (0, 5);

    public int _MaxXP = 136;

    /// <summary>How many totems more or fewer than the player it has when it mirrors the player's dinosaurs.</summary>
    public (int Min, int Max) _ExtraTotems = (-4, 5);

    /// <summary>From this XP on, this species of its has a totem.</summary>
    public int _MinXPFirstTotem = 120, _MinXPSecondTotem = 128;

    public DinosaurSO _FirstTotemDino = null!, _SecondTotemDino = null!;

    /// <summary>That a dinosaur of its wears something there, and that it plays a card.</summary>
    public float _ProbDecorationHead = 0.5f, _ProbDecorationEyes = 0.5f, _ProbDecorationTorso = 0.5f, _ProbForOneCard = 0.5f;

    public bool IsActive { get; private set; }

    /// <summary>The XP and the battle value that it shows.</summary>
    public int BotXP { get; private set; }

    public int BotBattleValue { get; private set; }
    public int TotemsTotalNum { get; private set; }
}
