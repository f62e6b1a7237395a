namespace Kroxy.Arena;

/// <summary>The dialogs of battles against the computer, and the events that open them.</summary>
public sealed class ArenaRoutes : Component
{
    public static readonly Route ArenaLocked = new("DialogArenaLocked");
    public static readonly Route ArenaTutorial = new("DialogArenaTutorial");
    public static readonly Route SelectBattleArena = new("DialogSelectBattleArena");
    public static readonly Route DinoSelector = new("DialogDinoSelector");
    public static readonly Route SelectorBattleCards = new("DialogSelectorBattleCards");
    public static readonly Route EmoticonsSelector = new("DialogEmoticonsSelector");
    public static readonly Route EmoticonsConfirm = new("DialogEmoticonsConfirm");
    public static readonly Route ArenaSummary = new("DialogArenaSummary") { Delay = 1, LeavesInputOn = true };

    protected override void OnCreated()
    {
        ArenaManager.EventPlayerWon.Listen(this, _ => ArenaSummary.Open());
        ArenaManager.EventPlayerLost.Listen(this, _ => ArenaSummary.Open());
    }
}
