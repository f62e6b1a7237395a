/*
 * Asks one question after another until the clock runs out. DelayStartSlots resets the score and
 * the clock and goes on to NextQuestion; a tap is judged by EvSlotPressed, and DelayToResetSlots
 * then closes the curtains and leads to NextQuestion again. The clock runs only while a question
 * is open. SelectedDino is null once the time has ended, which makes later taps count for nothing.
 */
namespace Kroxy.Minigames;

/// <summary>Who is who: tap the species that is named. Right or wrong, new dinosaurs follow.</summary>
public sealed class CorrectDinoManager : PointsQuiz
{
    const float CurtainSeconds = 0.25f;

    public static QelEvent<CorrectDinoManager, QuizRewardSO?> EventMinigameCompleted;

    public QuizStageSlot[] _Slots = [];

    /// <summary>Seconds for which an answer stays in view.</summary>
    public float _DelayToResetSlots = 2;

    /// <summary>The species to find; none between games.</summary>
    public DinosaurSO? SelectedDino { get; private set; }

    protected override void OnStarted()
    {
        base.OnStarted();
        _Timer.Set(_MinigameSettings._MaxTime);
        foreach (var slot in _Slots) slot.EventPressed.Listen(this, EvSlotPressed);
    }

    protected override IEnumerator<Wait> DelayStartSlots()
    {
        using var hold = KroxyGameInput.Hold(this);
        Points = 0;
        _Timer.Set(_MinigameSettings._MaxTime);
        yield return Wait.For(NextQuestion());
    }

    protected override void EvMinigameTimeEnds()
    {
        SelectedDino = null;
        SetSlotsFrontVisible(true);
        // Settle is evaluated before the event is raised, so listeners meet a game that is already
        // settled.
        EventMinigameCompleted.FastInvoke(this, Settle());
    }

    void EvSlotPressed(QuizStageSlot slot)
    {
        if (SelectedDino is null) return;
        bool right = slot.SelectedDinoData == SelectedDino;
        slot.Judge(right);
        if (right) Points++;
        else Array.Find(_Slots, other => other.SelectedDinoData == SelectedDino)!.Act("happy");
        StartRoutine(DelayToResetSlots());
    }

    IEnumerator<Wait> DelayToResetSlots()
    {
        // The hold is released only when this routine ends, so it also covers the nested
        // NextQuestion.
        using var hold = KroxyGameInput.Hold(this);
        _Timer.Enabled = false;
        yield return Wait.Seconds(_DelayToResetSlots);
        SetSlotsFrontVisible(true);
        yield return Wait.Seconds(CurtainSeconds);
        yield return Wait.For(NextQuestion());
    }

    IEnumerator<Wait> NextQuestion()
    {
        InitSlots();
        // The curtains are still closed here, so the new dinosaurs are not seen before they are
        // ready.
        yield return UntilPainted();
        _Board.Ask("ID_QUIZ_SELECT", SelectedDino!.GetLocalizedName());
        SetSlotsFrontVisible(false);
        yield return Wait.Seconds(CurtainSeconds);
        _Timer.Enabled = true;
    }

    void InitSlots()
    {
        // A copy, from which each slot removes its species, so the shared list stays whole. It
        // needs at least as many species as there are slots.
        List<DinosaurSO> species = [.. _Gameplay._Dinozaury];
        foreach (var slot in _Slots)
            slot.SetDino(species.RemoveRandom(), level: Dice.Range(1, QuizStageSlot.TopLevel + 1), _SpecialDinosActive);
        SelectedDino = _Slots.RandomItem().SelectedDinoData;
        foreach (var slot in _Slots) slot.Expect(SelectedDino);
    }

    void SetSlotsFrontVisible(bool closed)
    {
        foreach (var slot in _Slots) (slot.FrontVisible, slot.Interactable) = (closed, !closed);
    }
}
