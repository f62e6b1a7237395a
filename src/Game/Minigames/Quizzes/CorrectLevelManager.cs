/*
 * Runs rounds of sorting until the countdown ends. Each round empties the places and deals the
 * menu one dinosaur for each; a drop fills a place, whose event leads back here. Once all are
 * full, a routine stops the clock, judges them in turn and starts the next round. Points add up
 * across rounds until time runs out and the reward is settled.
 */
namespace Kroxy.Minigames;

/// <summary>The age quiz: six dinosaurs, one of each level, are sorted onto six places and then judged together.</summary>
public sealed class CorrectLevelManager : PointsQuiz
{
    public static QelEvent<CorrectLevelManager, QuizRewardSO?> EventMinigameCompleted;

    public CorrectLevelMenu_MenuSelectorDino _MenuDinos = null!;

    /// <summary>The youngest first.</summary>
    public CorrectLevelStageSlot[] _Slots = [];

    /// <summary>Seconds before the first verdict, after each, and after the last.</summary>
    public float _WaitTimeToStartAllDinosInSlots = 1, _WaitTimeBtwDinosInSlots = 1, _WaitTimeToEndAllDInosInSlots = 3;

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var (index, slot) in _Slots.Index())
        {
            slot.Init(level: index + 1);
            slot.EventSelectedDino.Listen(this, EvSlotSelectedDino);
        }
    }

    protected override IEnumerator<Wait> DelayStartSlots()
    {
        // Points that won nothing count on; those that were paid for are spent.
        if (GetReward() is not null) Points = 0;
        _Timer.Set(_MinigameSettings._MaxTime);
        yield return Wait.For(NextRound());
    }

    protected override void EvMinigameTimeEnds()
    {
        foreach (var slot in _Slots) slot.Close();
        Carried.PutBack();
        _MenuDinos.Visible = false;
        // Settle marks the medals and pays before the event goes out, since its result is the
        // argument.
        EventMinigameCompleted.FastInvoke(this, Settle());
    }

    void EvSlotSelectedDino()
    {
        // A place stores its dinosaur before it raises the event, so the last drop already counts
        // itself.
        if (_Slots.All(slot => slot.SelectedDino is not null)) StartRoutine(DelayResetSlots());
    }

    IEnumerator<Wait> DelayResetSlots()
    {
        using var hold = KroxyGameInput.Hold(this);
        (_Timer.Enabled, _MenuDinos.Visible) = (false, false);
        _Board.Ask("ID_QUIZ_LEVEL_VERDICT");
        yield return Wait.Seconds(_WaitTimeToStartAllDinosInSlots);
        foreach (var slot in _Slots)
        {
            // Judging also takes the dinosaur from its place; four right out of six add 4 points.
            if (slot.EvAllSlotsSelectedDino()) Points++;
            yield return Wait.Seconds(_WaitTimeBtwDinosInSlots);
        }
        yield return Wait.Seconds(_WaitTimeToEndAllDInosInSlots);
        yield return Wait.For(NextRound());
    }

    IEnumerator<Wait> NextRound()
    {
        foreach (var slot in _Slots) slot.Open();
        InitDinoSelector();
        yield return UntilPainted();
        _Timer.Enabled = true;
    }

    void InitDinoSelector()
    {
        List<int> levels = [.. _Slots.Select(slot => slot.Level)];
        List<DinosaurSO> species = [.. _Gameplay._Dinozaury];
        _MenuDinos.ResetScroll();
        // Draws without putting back, so each place's level is dealt exactly once. That needs at
        // least as many species as places, and a single pass, which uses up the levels.
        _MenuDinos.Fill(_Slots.Select(_ => (species.RemoveRandom(), levels.RemoveRandom())));
        _MenuDinos.Open();
    }
}
