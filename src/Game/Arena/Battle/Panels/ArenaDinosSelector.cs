namespace Kroxy.Arena;

/// <summary>Lets the places of the player's row be tapped to choose their dinosaurs, and marks the empty ones.</summary>
public abstract class DinosSelector : Component
{
    public BattleFlow _Flow = null!;
    public ArenaTutorial _Tutorial = null!;
    public ArenaDinosSelector_Slot[] _Slots = [];

    /// <summary>Starts the battle. It keeps small while a place is empty, so that the place's mark is seen first.</summary>
    public Transform _ButtonStart = null!;

    public float _ButtonScaleWithGap = 0.7f;

    /// <summary>A quick hand can start or leave while a dialog is still on its way out.</summary>
    bool m_bSettled;

    BattleSide Side => _Flow._Player;

    protected override void OnCreated()
    {
        foreach (var slot in _Slots) slot.EventPressed.Listen(this, EvSlotPressed);
        _Flow.EventPrepareForBattle.Listen(this, () => m_bSettled = false);
        Side.EventAnimEnterCompleted.Listen(this, _ => Offer(!_Tutorial.IsRunning));
        DialogArenaTutorial.EventDialogClosed.Listen(this, () => Offer(true));
        Side.EventDinoSelected.Listen(this, _ => Offer(true));
    }

    protected abstract void EvSlotPressed(int place);

    /// <summary>The team stands.</summary>
    protected void Settle()
    {
        Offer(false);
        m_bSettled = true;
    }

    /// <summary>Lets the player change a choice that was settled.</summary>
    protected void Reopen()
    {
        m_bSettled = false;
        Offer(true);
    }

    bool IsEmpty(ArenaDinosSelector_Slot slot) => !Side._Dinos[slot._SlotIndex].CanFight;

    void Offer(bool offered)
    {
        if (m_bSettled) return;
        foreach (var slot in _Slots)
            slot.Show(Side._Dinos[slot._SlotIndex].Data, tappable: offered, marked: offered && IsEmpty(slot));
        _ButtonStart.Scale = new(Array.Exists(_Slots, IsEmpty) ? _ButtonScaleWithGap : 1);
    }
}

/// <summary>Before a battle against the computer.</summary>
public sealed class ArenaDinosSelector : DinosSelector
{
    public static QelEvent<int, ArenaManager> EventSlotPressed;

    public ArenaManager _Arena = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        ArenaButtonStartBattle.EventButtonPressed.Listen(this, Settle);
        ArenaButtonBackToPark.EventButtonPressed.Listen(this, Settle);
    }

    protected override void EvSlotPressed(int place) => EventSlotPressed.FastInvoke(place, _Arena);
}

/// <summary>The marker of one place. A place that is taken shows none, and can still be tapped.</summary>
public sealed class ArenaDinosSelector_Slot : Component
{
    public QelEvent<int> EventPressed;

    public int _SlotIndex;
    public ObjectInOutGroup _Fader = null!;
    public SceneObject _TapTarget = null!;

    /// <summary>In front of the card, say what its numbers mean.</summary>
    public SceneObject _Names = null!, _TotemsName = null!;

    public void OnPressed() => EventPressed.FastInvoke(_SlotIndex);

    public void Show(ArenaManagerDinoData? fighter, bool tappable, bool marked)
    {
        _TapTarget.SetActive(tappable);
        _Names.SetActive(fighter is not null);
        _TotemsName.SetActive(fighter?._CageTotems > 0);
        _Fader.StartTransition(marked);
    }
}
