namespace Kroxy.ArenaOnline;

/// <summary>The tournament's tent: packed until the player has the XP, then it shows when there is something to win.</summary>
public sealed class KroxyParkCellObject_ArenaTournament : KroxyParkCellObject_BattlePlace
{
    public const string TournamentID = "Tournament3";

    public static QelEvent EventPressed, EventPressedLocked, EventPressedNeedUpdate, EventPressedUnderMaintnance;

    /// <summary>The tournament opens soon; it can be played now.</summary>
    public SceneObject _StateWaiting = null!, _StateReady = null!;

    /// <summary>The podium with the player's crowns, or the empty one.</summary>
    public SceneObject _TournamentCrownRoot = null!, _StateActivePodium = null!;

    public Text _TextNumTournamentWins = null!;

    /// <summary>The answer for which the league has been asked how many crowns it counts.</summary>
    MultiDigServer.EventTimer? m_pBegun;

    public override bool IsUnlocked
    {
        get => SaveGame.IsSaveExists && SaveGame.File._ArenaTournamentUnlocked;
        set => _VariableUnlocked.Value = SaveGame.File._ArenaTournamentUnlocked = value;
    }

    static MultiDigServer.EventTimer? Timer => MultiDigServer.TournametTimer;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        KroxyTutorial_Tournament.EventUnlockPlace.Listen(this, EvUnlockPlace);
        SaveFile.EventArenaTournametWinsChanged.Listen(this, _ => UpdateStatus());
        MultiDigServer.EventUpdateTournamentDataCompleted.Listen(this, UpdateStatus);
        KroxyParkManager.EventParkEnabled.Listen(this, _ => UpdateTimer());
        CallEvery(1, 1, EvSecondPassed);
    }

    public void OnPointerDownLocked() => EventPressedLocked.FastInvoke();

    public void OnPointerDownActive()
    {
        if (TimeManager.IsOffline) DialogManager.ShowOffline();
        else if (!SystemManager.IsInternetConnection) DialogManager.ShowNoInternetConnection();
        else if (!AppInfo.IsAppVersionUpToDate()) EventPressedNeedUpdate.FastInvoke();
        else if (AppInfo.IsServerUnderMaintnance()) EventPressedUnderMaintnance.FastInvoke();
        else
        {
            bool knowsTimes = MultiDigServer.m_UpdatedTimer && Timer is { IsAlive: true };   // after the last one comes the next
            if (!knowsTimes) MultiDigServer.UpdateTournamentData(TournamentID, bForce: true);
            MarkWay();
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

    void UpdateTimer()
    {
        if (Active) MultiDigServer.UpdateTournamentData(TournamentID, bForce: false);
    }

    /// <summary>Without a tournament to tell of it asks for the next one, which it may do once a minute.</summary>
    void EvSecondPassed()
    {
        if (Timer is { IsAlive: true }) UpdateStatus();
        else UpdateTimer();
    }

    void UpdateStatus()
    {
        if (!Active) return;
        bool isWaiting = Timer is { IsWaiting: true }, isReady = Timer is { IsWaiting: false, IsActive: true };
        if (isReady) BeginTournament(Timer!);
        _StateWaiting.SetActive(isWaiting && !TimeManager.IsOffline);
        _StateReady.SetActive(isReady && !TimeManager.IsOffline);

        int crowns = SaveGame.File.NumTournamentWins;
        bool hasPodium = Timer is { IsWaiting: false };
        _TournamentCrownRoot.SetActive(hasPodium && crowns > 0);
        _StateActivePodium.SetActive(hasPodium && crowns < 1);
        _TextNumTournamentWins.Set(crowns);
    }

    /// <summary>A new tournament begins without crowns, except those that the league counts already.</summary>
    void BeginTournament(MultiDigServer.EventTimer timer)
    {
        if (KroxySpectatorManager.SpectatorMode || timer == m_pBegun) return;
        m_pBegun = timer;
        if (timer._TournamentId == SaveGame.File.TournamentID) return;
        SaveGame.File.SetArenaTournametID(timer._TournamentId);
        HerokuLeaderboards.GetCrowns();
    }
}
