namespace Kroxy.Mentor;

/// <summary>
/// A guided step of the game, completed at most once in a save. It is told as a routine of <see cref="TutorialSteps"/>, which
/// runs for as long as the save is live: stopping it ends every wait, and its <c>finally</c> blocks give input back.
/// </summary>
public class KroxyTutorialSO : Asset
{
    /// <summary>Saves store these names.</summary>
    public enum eTutorialID
    {
        Intro, RebuildPark, ConnectDinos, SecondLocation, FirstEgg, FirstAchievement, MapItem1, MapItem2, MapItem3, FirstItem,
        FoodBoothFirstTime, FoodBoothUpgrade, DinoBankFull, TicketBooth, ArenaUnlock, ArenaMultiplayerUnlock, DecorationFlier,
        SecondGo, FirstExpedition, FirstSpecialDino, AchievementButton, Piggy, MultiDig, DressRoom, VeloBox, ArenaTournament,
        PiggyMax, PhotoBooth, ReleaseDino, FirstTotem, TrainingCamp, RaveParty,
    }

    /// <summary>Raised after the save has recorded it.</summary>
    public QelEvent<KroxyTutorialSO> EventCompleted;

    public eTutorialID _ID;
    public KroxyTutorialSO[] _RequireCompleted = [];

    readonly List<Routine> m_vRoutines = [];

    public bool IsCompleted { get; private set; }

    /// <summary>Started, and neither stopped nor completed.</summary>
    public bool IsActive { get; private set; }

    public void Init()
    {
        StopTutorial();
        IsCompleted = IsOver(SaveGame.File);
    }

    /// <summary>True if it runs now. One that lacks a prerequisite starts by itself when that is completed.</summary>
    public bool StartTutorial() => !IsCompleted && CheckCanStartTutorial();

    /// <summary>Also cuts short the last words of one that is completed.</summary>
    public void StopTutorial()
    {
        IsActive = false;
        StopRoutines(_ => true);
    }

    /// <summary>The routine that calls this goes on, and may have a last word; the tutorial's other routines end.</summary>
    public virtual void EvTutorialCompleted()
    {
        SaveGame.File.TutorialCompleted(_ID);
        SaveGame.Save();
        (IsCompleted, IsActive) = (true, false);
        StopRoutines(routine => !routine.IsStepping);
        EventCompleted.FastInvoke(this);
    }

    /// <summary>Whether the player of this save is past it.</summary>
    protected virtual bool IsOver(SaveFile save) => save.isTutorialCompleted(_ID);

    /// <summary>A condition beside the prerequisites. It is looked at only when somebody starts the tutorial.</summary>
    protected virtual bool HasAllReqirements() => true;

    /// <summary>The tutorial from its trigger to its end.</summary>
    protected virtual IEnumerator<Wait> Steps() { yield break; }

    /// <summary>Runs steps beside the others.</summary>
    protected void Meanwhile(IEnumerator<Wait> steps) => m_vRoutines.Add(SaveGame.singleton.StartRoutine(steps));

    /// <summary>Teaches a lesson in the park as soon as nothing else goes on there; other lessons wait for its end.</summary>
    public Wait Lead(IEnumerator<Wait> lesson) => Wait.For(Leading(lesson));

    bool CheckCanStartTutorial()
    {
        if (Array.Find(_RequireCompleted, required => !required.IsCompleted) is { } awaited)
        {
            awaited.EventCompleted += EvRequiredTutorialCompleted;
            return false;
        }
        if (IsActive) return true;
        if (!HasAllReqirements()) return false;
        IsActive = true;
        Meanwhile(Steps());
        return true;
    }

    void EvRequiredTutorialCompleted(KroxyTutorialSO required)
    {
        required.EventCompleted -= EvRequiredTutorialCompleted;
        StartTutorial();
    }

    void StopRoutines(Predicate<Routine> which)
    {
        foreach (var routine in m_vRoutines.FindAll(which))
        {
            m_vRoutines.Remove(routine);
            routine.Stop();
        }
    }

    IEnumerator<Wait> Leading(IEnumerator<Wait> lesson)
    {
        TutorialSteps.NumLessonsWaiting++;
        try { while (!TutorialSteps.IsParkCalm) yield return Wait.NextFrame; }
        finally { TutorialSteps.NumLessonsWaiting--; }
        TutorialSteps.IsLessonOn = true;
        KroxyParkManager.EventGone += EvParkGone;
        try { yield return Wait.For(lesson); }
        finally
        {
            TutorialSteps.IsLessonOn = false;
            KroxyParkManager.EventGone -= EvParkGone;
        }
    }

    // What the lesson points at goes with the park, so it is taught anew in the next.
    void EvParkGone(KroxyParkManager park)
    {
        StopTutorial();
        if (IsCompleted) return;
        IsActive = true;
        Meanwhile(AwaitNextPark());
    }

    IEnumerator<Wait> AwaitNextPark()
    {
        yield return KroxyParkManager.EventInitCompleted.Next();
        StopTutorial();
        StartTutorial();
    }
}
