/*
 * Connects arena events to the dialogs they open and to the music, top panel and fader. OnCreated
 * registers the listeners; those whose dialog needs data pass a callback that initialises it. A
 * battle's start sends the top panel away, and a win or a loss brings it back through
 * EvBattleOver, which then opens the summary.
 */
namespace Kroxy.Arena;

/// <summary>The dialogs of battles against the computer, and the events that open them.</summary>
public sealed class ArenaRoutes : Component
{
    public static readonly Route ArenaLocked = new("DialogArenaLocked");
    public static readonly Route ArenaTutorial = new("DialogArenaTutorial");
    public static readonly Route SelectBattleArena = new("DialogSelectBattleArena");
    /// <summary>
    /// Opened in two ways: for the park without a place, and for the arena with a place and the
    /// player's lists.
    /// </summary>
    public static readonly Route DinoSelector = new("DialogDinoSelector");
    public static readonly Route SelectorBattleCards = new("DialogSelectorBattleCards");
    public static readonly Route EmoticonsSelector = new("DialogEmoticonsSelector");
    public static readonly Route EmoticonsConfirm = new("DialogEmoticonsConfirm");
    public static readonly Route ArenaSummary = new("DialogArenaSummary") { Delay = 1, LeavesInputOn = true };

    protected override void OnCreated()
    {
        KroxyParkCellObject_Arena.EventPressedLocked.Listen(this, ArenaLocked.Open);
        KroxyParkCellObject_Arena.EventPressed.Listen(this,
            () => SelectBattleArena.Open<DialogSelectBattleArena>(it => it.InitDialog()));
        KroxyParkCellObject_Arena.EventDinoSelectorPressed.Listen(this,
            () => DinoSelector.Open<DialogDinoSelector>(it => it.InitDialogForPark()));
        // The chosen arena travels as luggage, which ArenaManager unpacks when its scene starts.
        DialogSelectBattleArena.EventButtonGoToBattleArenaPressed.Listen(this,
            arena => KroxyParkFader.GoTo(Place.Arena, luggage: arena));
        DialogEmoticonsSelector.EventButtonBuyPressed.Listen(this,
            slot => EmoticonsConfirm.Open<DialogEmoticonsConfirm>(it => it.InitDialog(slot)));

        // The prefix is needed: a bare ArenaTutorial would mean this class's route, not the type.
        Arena.ArenaTutorial.EventShowTutorial.Listen(this, ArenaTutorial.Open);
        ArenaDinosSelector.EventSlotPressed.Listen(this, (place, arena) => DinoSelector.Open<DialogDinoSelector>(
            it => it.InitDialogForArena(place, arena.GetAllPlayerDinos(), arena.GetAllSelectedPlayerDinos())));
        ArenaButtonStartBattle.EventButtonPressed.Listen(this, MusicCues.BeginFight);
        ArenaManager.EventStartBattle.Listen(this, _ => TopPanelCues.SendAway());
        ArenaManager.EventPlayerWon.Listen(this, battle => EvBattleOver(battle, won: true));
        ArenaManager.EventPlayerLost.Listen(this, battle => EvBattleOver(battle, won: false));
    }

    static void EvBattleOver(ArenaManager battle, bool won)
    {
        MusicCues.EndFight();
        TopPanelCues.CallBack();
        // Worked out now rather than inside the callback, so the summary shows the state at the
        // event, whenever the dialog appears.
        var result = battle.ResultOf(won);
        ArenaSummary.Open<DialogArenaSummary>(it => it.InitDialog(result));
    }
}
