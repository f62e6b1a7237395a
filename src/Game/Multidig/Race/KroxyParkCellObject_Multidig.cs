/*
 * Shows the state of the race on its park cell and turns a press into one event or one notice.
 * Init subscribes the cell to news from the server and the achievements, which refreshes it.
 * InitStateActive sets the icons from the current timers and starts a routine that sleeps until
 * the next phase ends. That routine then refreshes the cell or asks the server again, whose answer
 * or failure arrives as an event and refreshes it once more.
 */
namespace Kroxy.Multidig;

/// <summary>The pier to the digging race. It shows whether the explorers still wait or are at it.</summary>
public sealed class KroxyParkCellObject_Multidig : KroxyParkCellObject_UnlockablePlace
{
    public static QelEvent EventPressed, EventPressedLocked, EventPressedNeedUpdate, EventPressedUnderMaintnance;

    const int SecondsBetweenQuestions = 60;

    public GameplaySO _Gameplay = null!;
    public SceneObject _StateReady = null!, _StateWaiting = null!, _StateActiveAchiementIcon = null!;

    Routine? m_pNextPhase;

    public override bool IsUnlocked
    {
        get => SaveGame.File._MultiDigUnlocked;
        // The save is written before the variable, so whoever reacts to the variable already reads
        // the new state.
        set => _VariableUnlocked.Value = SaveGame.File._MultiDigUnlocked = value;
    }

    /// <summary>
    /// False as well when the island is unknown or has no dinosaur.
    /// </summary>
    bool IsGoalThere => MultiDigServer.m_ActiveTime > 0
        && _Gameplay.GetMultiDigIsland(MultiDigServer._IslandID)?._Dinosaur is { } species
        && AchievementSystem.singleton.isDinoUsed(species);

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        KroxyParkManager.EventParkEnabled.Listen(this, _ => Init());
        MultiDigServer.EventUpdateMultidigDataCompleted.Listen(this, Init);
        MultiDigServer.EventUpdateMultidigDataFailed.Listen(this, Init);
        AchievementSystem.EventParkInitCompleted.Listen(this, _ => Init());
        AchievementSystem.EventNewGroupAchievements.Listen(this, _ => Init());
        DialogAchievements.EventRewardClaimed.Listen(this, _ => Init());
        if (IsUnlocked) MultiDigServer.UpdateMultidigData();
    }

    public override void OnButtonClick()
    {
        base.OnButtonClick();
        // The first obstacle wins: a player who is offline with the pier locked sees only the
        // offline notice.
        if (TimeManager.IsOffline) DialogManager.ShowOffline();
        else if (!IsUnlocked) EventPressedLocked.FastInvoke();
        else if (!AppInfo.IsAppVersionUpToDate()) EventPressedNeedUpdate.FastInvoke();
        else if (AppInfo.IsServerUnderMaintnance()) EventPressedUnderMaintnance.FastInvoke();
        else if (!SystemManager.IsInternetConnection) DialogManager.ShowNoInternetConnection();
        else EventPressed.FastInvoke();
    }

    protected override void InitStateActive()
    {
        base.InitStateActive();
        bool isOnline = !TimeManager.IsOffline, isWaiting = MultiDigServer.m_WaitingTime > 0;
        // With play at -5 and results at 300 seconds, a signed player still finds the pier ready,
        // others do not.
        bool hasResults = MultiDigServer.m_AliveTime > 0 && MultiDigServer.IsSignedToEvent;
        _StateWaiting.SetActive(isOnline && isWaiting);
        _StateReady.SetActive(isOnline && !isWaiting && (MultiDigServer.m_ActiveTime > 0 || hasResults));
        _StateActiveAchiementIcon.SetActive(isOnline && IsGoalThere);

        // Without this each refresh would leave one more routine waiting.
        m_pNextPhase?.Stop();
        if (isOnline && !KroxySpectatorManager.SpectatorMode) m_pNextPhase = ParkManager.StartRoutine(AwaitNextPhase());
    }

    protected override void UnlockPlace()
    {
        base.UnlockPlace();
        MultiDigServer.UpdateMultidigData();
    }

    /// <summary>When the last phase is over, or none is known, there is a race to ask for.</summary>
    IEnumerator<Wait> AwaitNextPhase()
    {
        int[] ends = [MultiDigServer.m_WaitingTime, MultiDigServer.m_ActiveTime, MultiDigServer.m_AliveTime];
        // Ends of 0, 600 and 900 give 600; if all have passed, it waits 60 seconds, which also
        // spaces out retries after a failure.
        int soonest = ends.Where(end => end > 0).DefaultIfEmpty(SecondsBetweenQuestions).Min();
        yield return TimeManager.Until(TimeManager.Now.AddSeconds(soonest));
        if (MultiDigServer.m_AliveTime > 0) Init();
        else MultiDigServer.UpdateMultidigData();
    }
}
