/*
 * Lets the player pick an arena from a row of cards, and celebrates an arena that has just been
 * won. InitDialog has to run before the dialog shows: it sets up the cards, chooses the one to
 * start from and blocks the carousel. EvEndShowing then frees the carousel or leaves that to
 * Celebrate, which works from the same chosen index. A press on a card announces the choice and
 * closes the dialog.
 */
namespace Kroxy.Arena;

/// <summary>The arenas in a row, the online arena last. After the last win in one, it shows the next one opening.</summary>
public sealed class DialogSelectBattleArena : TDialog
{
    const string PP_ARENA_JUST_UNLOCKED = "ArenaJustCompleted";

    public static QelEvent<ArenaBattleSettings> EventButtonGoToBattleArenaPressed;
    public static QelEvent EventButtonGoToMultiplayerPressed;

    public ArenaCarousel _Carousel = null!;

    /// <summary>In cards; where the row comes from when the first arena is due.</summary>
    public float _InitScrollVal = -0.4f;

    public float _DelayShowJustCompleted = 0.5f, _JustUnlockMoveToNextArenaDuration = 1;
    public Curve _JustUnlockAnimMoveToNextArena = Curve.EaseInOut;

    bool m_bJustCompleted;
    int m_nSelectedArenaIndex;

    /// <summary>An arena has been completed, and the player has not seen it here yet.</summary>
    public static bool IsJustUnlocked
    {
        get => Preferences.GetInt(PP_ARENA_JUST_UNLOCKED) == 1;
        set => Preferences.SetInt(PP_ARENA_JUST_UNLOCKED, value ? 1 : 0);
    }

    DlgSelectBattleArenaSlot[] Slots => _Carousel._Slots;

    /// <summary>The arena after the chosen one, unless it stays locked for now.</summary>
    DlgSelectBattleArenaSlot? NextSlot =>
        Slots.ElementAtOrDefault(m_nSelectedArenaIndex + 1) is { Unlocked: true } next ? next : null;

    public void InitDialog()
    {
        StopAllRoutines();
        // Ranks add up over the row: arenas that take 3, 5 and 4 wins begin at ranks 0, 3 and 8.
        int baseRank = 0;
        foreach (var slot in Slots)
        {
            slot.Init(baseRank);
            baseRank += slot._Arena._NumWinsToComplete;
        }

        m_bJustCompleted = IsJustUnlocked && Slots[0].Completed;
        // During a celebration only won arenas count, so the row starts at the one just won and
        // not at the one it opens. If none matches, -1 becomes 0.
        m_nSelectedArenaIndex = Math.Max(0, Array.FindLastIndex(Slots,
            it => it.Completed || it is { Unlocked: true, IsDue: true } && !m_bJustCompleted));
        _Carousel.Enabled = false;
        _Carousel.JumpTo(m_bJustCompleted || m_nSelectedArenaIndex > 0 ? m_nSelectedArenaIndex : _InitScrollVal);
        if (!m_bJustCompleted) return;
        Slots[m_nSelectedArenaIndex].InitJustCompleted();
        NextSlot?.InitJustUnlocked();
    }

    public void Close()
    {
        // Cleared only on closing, so the celebration plays again if the game ends before that.
        IsJustUnlocked = false;
        HideDialog();
    }

    public override void CloseDialog() => Close();

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var slot in Slots) slot.EventBtnSelectPressed.Listen(this, EvBtnSelectPressed);
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        // Stays blocked only if Celebrate is going to move the row.
        _Carousel.Enabled = !m_bJustCompleted || NextSlot is null;
        if (m_bJustCompleted) StartRoutine(Celebrate(m_nSelectedArenaIndex));
    }

    IEnumerator<Wait> Celebrate(int index)
    {
        yield return Wait.UnscaledSeconds(_DelayShowJustCompleted);
        yield return Wait.For(Slots[index].ShowJustCompleted());
        if (NextSlot is not { } next) yield break;

        // From index 1, a curve value of 0.5 puts the row at 1.5, halfway between the two cards.
        yield return Easing.Over(_JustUnlockMoveToNextArenaDuration,
            share => _Carousel.JumpTo(index + _JustUnlockAnimMoveToNextArena.Evaluate(share)));
        _Carousel.Enabled = true;
        yield return Wait.For(next.ShowJustUnlocked());
    }

    void EvBtnSelectPressed(DlgSelectBattleArenaSlot slot)
    {
        if (slot is DlgSelectBattleArenaSlotMultiplayer) EventButtonGoToMultiplayerPressed.FastInvoke();
        else EventButtonGoToBattleArenaPressed.FastInvoke(slot._Arena);
        Close();
    }
}
