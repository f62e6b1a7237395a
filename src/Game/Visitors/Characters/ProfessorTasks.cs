namespace Kroxy.Visitors;

/// <summary>The professor's task of the day: drawn, read, done, paid; and the marker that says which.</summary>
public sealed class ProfessorTasks(KroxyHumanProfessor professor)
{
    /// <summary>Saves store these numbers.</summary>
    public enum EMiniAchievementStatus { NOT_ACTIVE, ACTIVE_NOT_PRESSED, ACTIVE_PRESSED, COMPLETED, COLLECTED }

    public MiniAchievementSO? ActiveTask => Database.ActiveMiniAchievement;

    public EMiniAchievementStatus MiniAchievementStatus
    {
        get => (EMiniAchievementStatus)SaveGame.File._MiniAchievementStatus;
        private set => SaveGame.File._MiniAchievementStatus = (int)value;
    }

    MiniAchievementsSO Database => professor._MiniAchievementsDatabase;

    internal void RegisterStaticEvents() =>
        MiniAchievementsSO.EventMiniAchievementTaskCompleted.Listen(professor, (_, _) => Show(EMiniAchievementStatus.COMPLETED));

    /// <summary>Draws the task of the day. While one that is done still waits to be paid, it has to wait too.</summary>
    internal void InitNewDay()
    {
        NoteDay();
        SaveGame.File._MiniAchievementOwed = ActiveTask is { IsCompleted: true };
        string news = !SaveGame.File._MiniAchievementOwed && Draw() ? professor._LIDNewDayQuest : professor._LIDNewDay;
        professor.ParkManager.InsertNewDayText(0, LocalizationManager.singleton.GetText(news));
    }

    /// <summary>Brings the status in line with the task.</summary>
    internal void InitMiniAchievemenets() => Show(
        ActiveTask is null ? EMiniAchievementStatus.NOT_ACTIVE
        : ActiveTask.IsCompleted ? EMiniAchievementStatus.COMPLETED
        : MiniAchievementStatus == EMiniAchievementStatus.ACTIVE_PRESSED ? EMiniAchievementStatus.ACTIVE_PRESSED
        : EMiniAchievementStatus.ACTIVE_NOT_PRESSED);

    /// <summary>A task counts from the moment in which the player first reads it.</summary>
    internal void Read()
    {
        bool first = MiniAchievementStatus == EMiniAchievementStatus.ACTIVE_NOT_PRESSED;
        if (first) ActiveTask?._TaskVariable.SetValue(0);
        Show(first ? EMiniAchievementStatus.ACTIVE_PRESSED : MiniAchievementStatus);
    }

    internal void Collect()
    {
        NoteDay();
        Database.SelectActiveMiniAchievement(null, 0);
        bool hasNext = SaveGame.File._MiniAchievementOwed && Draw();
        SaveGame.File._MiniAchievementOwed = false;
        Show(hasNext ? EMiniAchievementStatus.ACTIVE_NOT_PRESSED : EMiniAchievementStatus.COLLECTED);
    }

    /// <summary>False if the player's XP allows no task yet.</summary>
    bool Draw()
    {
        if (Database.RandomTask(professor._XPNo.RealValue) is not { } task) return false;
        Database.SelectActiveMiniAchievement(task, 0);
        MiniAchievementStatus = EMiniAchievementStatus.ACTIVE_NOT_PRESSED;
        return true;
    }

    // Never an earlier day: without the services it is day 0.
    static void NoteDay() =>
        SaveGame.File._MiniAchievementDay = Math.Max(SaveGame.File._MiniAchievementDay, TimeManager.GetDaysCounter());

    void Show(EMiniAchievementStatus status)
    {
        MiniAchievementStatus = status;
        professor._MiniAchievementMarker.ShowOnly((int)status - 1);
        professor._Root.SetActive(professor.Interactable);   // not before the first dinosaur
    }
}

/// <summary>At some XP the professor asks the player to rate the game, until that has been done once.</summary>
sealed class ProfessorRating(KroxyHumanProfessor professor)
{
    const string PP_RATE_US_INDEX = "RateUsIndex";

    bool m_bRateUsActive;

    int XP => professor._XPNo.RealValue;

    public void InitRateUs()
    {
        int[] steps = professor._RateUsXP;
        if (Preferences.GetInt(PP_RATE_US_INDEX, -1) < 0 && Array.FindIndex(steps, step => step >= XP) is >= 0 and var first)
            Preferences.SetInt(PP_RATE_US_INDEX, first);
        int next = Preferences.GetInt(PP_RATE_US_INDEX, -1);
        m_bRateUsActive = professor.Tasks.ActiveTask is null && next >= 0 && next < steps.Length && XP >= steps[next]
            && !StoreReview.IsActivated && StoreReview.IsAvailable;
        if (m_bRateUsActive) professor._MiniAchievementMarker.ShowOnly(professor._RateUsMarkerIndex);
    }

    /// <summary>False if he is not asking.</summary>
    public bool Accept()
    {
        if (!m_bRateUsActive) return false;
        m_bRateUsActive = false;
        Preferences.SetInt(PP_RATE_US_INDEX, Preferences.GetInt(PP_RATE_US_INDEX) + 1);
        professor._MiniAchievementMarker[professor._RateUsMarkerIndex].SetActive(false);
        return true;
    }
}

/// <summary>The signs over a character's head.</summary>
static class CharacterMarkers
{
    /// <summary>With an index outside the list none shows.</summary>
    public static void ShowOnly(this SceneObject[] markers, int index)
    {
        for (int i = 0; i < markers.Length; i++) markers[i].SetActive(i == index);
    }
}
