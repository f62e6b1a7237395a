namespace Kroxy.Arena;

/// <summary>Lets the places of the player's row be tapped to choose their dinosaurs, and marks the empty ones.</summary>
public sealed class ArenaDinosSelector : Component
{
    public static QelEvent<int, ArenaManager> EventSlotPressed;

    public ArenaManager _Arena = null!;
    public ArenaTutorial _Tutorial = null!;
    public ArenaDinosSelector_Slot[] _Slots = [];

    /// <summary>A quick hand can start or leave while a dialog is still on its way out.</summary>
    bool m_bSettled;

    BattleSide Side => _Arena._PlayerDinosManager;

    protected override void OnCreated()
    {
        foreach (var slot in _Slots) slot.EventPressed.Listen(this, place => EventSlotPressed.FastInvoke(place, _Arena));
        _Arena._Flow.EventPrepareForBattle.Listen(this, () => m_bSettled = false);
        Side.EventAnimEnterCompleted.Listen(this, _ => Offer(!_Tutorial.IsRunning));
        DialogArenaTutorial.EventDialogClosed.Listen(this, () => Offer(true));
        Side.EventDinoSelected.Listen(this, _ => Offer(true));
        ArenaButtonStartBattle.EventButtonPressed.Listen(this, Settle);
        ArenaButtonBackToPark.EventButtonPressed.Listen(this, Settle);
    }

    void Settle()
    {
        Offer(false);
        m_bSettled = true;
    }

    void Offer(bool offered)
    {
        if (m_bSettled) return;
        foreach (var slot in _Slots) slot.Show(tappable: offered, marked: offered && !Side._Dinos[slot._SlotIndex].CanFight);
    }
}

/// <summary>The marker of one place. A place that is taken shows none, and can still be tapped.</summary>
public sealed class ArenaDinosSelector_Slot : Component
{
    public QelEvent<int> EventPressed;

    public int _SlotIndex;
    public ObjectInOutGroup _Fader = null!;
    public SceneObject _TapTarget = null!;

    public void OnPressed() => EventPressed.FastInvoke(_SlotIndex);

    public void Show(bool tappable, bool marked)
    {
        _TapTarget.SetActive(tappable);
        _Fader.StartTransition(marked);
    }
}
