/*
 * Keeps the tent in step with the tournament timer and the save, and answers presses on it. Server
 * answers, changes of the crowns and a repeated call all lead to UpdateStatus, which sets the four
 * scene objects and hands a running timer to BeginTournament. Unlocking goes from the tutorial's
 * event through EvUnlockPlace, and the mentor speaks after a pause.
 */
namespace Kroxy.Tournaments;

/// <summary>The tournament's tent: packed until the player has the XP, then it shows when there is something to win.</summary>
public sealed class KroxyParkCellObject_ArenaTournament : KroxyParkCellObject_UnlockablePlace
{
    public const string TournamentID = "Tournament3";

    public static QelEvent EventPressed, EventPressedLocked, EventPressedNeedUpdate, EventPressedUnderMaintnance;

    /// <summary>The tournament opens soon; it can be played now.</summary>
    public SceneObject _StateWaiting = null!, _StateReady = null!;

    /// <summary>The podium, with the player's crowns or without.</summary>
    public SceneObject _TournamentCrownRoot = null!, _StateActivePodium = null!;

    public Text _TextNumTournamentWins = null!, _UnlockValue = null!;
    public Vector3Variable _ParkFaderCircleScreenPos = null!;
    public float _DelayShowMentor = 2;

    /// <summary>
    /// The timer that BeginTournament last dealt with, kept so that repeated updates don't ask for
    /// the crowns again.
    /// </summary>
    MultiDigServer.EventTimer? m_pCrownsAskedFor;

    public override bool IsUnlocked
    {
        // Reading is possible without a save and gives false; setting needs one.
        get => SaveGame.IsSaveExists && SaveGame.File._ArenaTournamentUnlocked;
        set => SaveGame.File._ArenaTournamentUnlocked = value;
    }

    KroxyTutorial_Tournament Tutorial => (KroxyTutorial_Tournament)_Tutorial;

    static MultiDigServer.EventTimer? Timer => MultiDigServer.TournametTimer;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        KroxyTutorial_Tournament.EventUnlockPlace.Listen(this, EvUnlockPlace);
        DialogTournamentInfo.EventButtonJoinPressed.Listen(this, EvButtonJoinTournamentPressed);
        SaveFile.EventArenaTournametWinsChanged.Listen(this, _ => UpdateStatus());
        KroxyParkManager.EventParkEnabled.Listen(this, _ => UpdateTimer());
        MultiDigServer.EventUpdateTournamentDataCompleted.Listen(this, UpdateStatus);
        // The repeated call lets the tent follow the timer even when none of the events above is
        // raised.
        CallEvery(1, 1, UpdateStatus);
    }

    public void OnPointerDownLocked() => EventPressedLocked.FastInvoke();

    public void OnPointerDownActive()
    {
        // The first obstacle that applies gives the only answer, so an offline player is not also
        // told to update. The tournament opens only when none is left.
        if (TimeManager.IsOffline) DialogManager.ShowOffline();
        else if (!SystemManager.IsInternetConnection) DialogManager.ShowNoInternetConnection();
        else if (!AppInfo.IsAppVersionUpToDate()) EventPressedNeedUpdate.FastInvoke();
        else if (AppInfo.IsServerUnderMaintnance()) EventPressedUnderMaintnance.FastInvoke();
        else
        {
            if (!MultiDigServer.m_UpdatedTimer) MultiDigServer.UpdateTournamentData(TournamentID, bForce: true);
            // Camera and fader get their positions before the event, so that its listeners find
            // them set.
            KroxyCameraPark.SetInitPos(Cell.ParkPosition);
            _ParkFaderCircleScreenPos.Value = ParkManager.ParkToScreenPoint(Transform.Position);
            EventPressed.FastInvoke();
        }
    }

    protected override void InitStateActive()
    {
        base.InitStateActive();
        HerokuLeaderboards.GetCrowns();
        UpdateTimer();
        UpdateStatus();
    }

    protected override void InitStateNotActive()
    {
        base.InitStateNotActive();
        _UnlockValue.Set(Tutorial._UnlockXP);
    }

    // The mentor speaks instead of a spotlight: nobody has to join at once.
    protected override void StartTutorial() { }

    /// <summary>
    /// The usual event is not fired here; the routine pauses first and then lets the mentor speak.
    /// </summary>
    protected override void FireEventUnlockCompleted() => StartRoutine(LetItBeSeen());

    void UpdateTimer()
    {
        if (Active) MultiDigServer.UpdateTournamentData(TournamentID, bForce: false);
    }

    void UpdateStatus()
    {
        if (!Active) return;
        // Without a timer both are false and all four objects are hidden. Once a tournament is
        // over, neither waiting nor active, the ready sign goes but the podium stays.
        bool isWaiting = Timer is { IsWaiting: true }, isReady = Timer is { IsWaiting: false, IsActive: true };
        // This comes before the crowns are read below, so a new tournament's ID is in the save by
        // then.
        if (isReady) BeginTournament(Timer!);
        _StateWaiting.SetActive(isWaiting && !TimeManager.IsOffline);
        _StateReady.SetActive(isReady && !TimeManager.IsOffline);

        int crowns = SaveGame.File.NumTournamentWins;
        bool showsCrowns = Timer is { IsWaiting: false };
        _TournamentCrownRoot.SetActive(showsCrowns && crowns > 0);
        _StateActivePodium.SetActive(showsCrowns && crowns < 1);
        _TextNumTournamentWins.Set(crowns);
    }

    /// <summary>A new tournament begins without crowns; what the league counts for it is asked once for each answer.</summary>
    void BeginTournament(MultiDigServer.EventTimer timer)
    {
        // A spectator leaves before the timer is remembered, so the same timer is still dealt with
        // once spectating ends.
        if (KroxySpectatorManager.SpectatorMode || timer == m_pCrownsAskedFor) return;
        m_pCrownsAskedFor = timer;
        // The timer is remembered even when its ID is already in the save; then nothing is reset
        // or asked.
        if (timer._TournamentId == SaveGame.File.TournamentID) return;
        SaveGame.File.SetArenaTournametID(timer._TournamentId);
        HerokuLeaderboards.GetCrowns();
    }

    IEnumerator<Wait> LetItBeSeen()
    {
        yield return TutorialSteps.Pause(_DelayShowMentor);
        Tutorial.EvUnlockCompleted();
    }

    void EvUnlockPlace()
    {
        // A place that is already open is not unlocked twice; only the mentor's part is run.
        if (IsUnlocked)
        {
            Tutorial.EvUnlockCompleted();
            return;
        }
        IsUnlocked = true;
        UnlockBuildingInPark();
    }

    static void EvButtonJoinTournamentPressed()
    {
        // These settings are static, so a friend's ID or battle type from an earlier battle would
        // last into this one if it were not replaced.
        QelNetworkManager.RemoteFriendID = "";
        QelNetworkManager.BattleType = QelNetworkManager.EBattleType.TOURNAMENT;
        SaveGame.File._ArenaSelectedSettingsIndex = 0;
    }
}
