namespace Kroxy.Dinos;

/// <summary>
/// A cage's building site: it drops from the sky, counts down, and can be finished for gems. Finished, it waits
/// until the player looks at it, and only then asks the park for its cage.
/// </summary>
public sealed class KroxyParkCell_CageUnderConstruction : KroxyParkCell
{
    public static QelEvent<KroxyParkCell_CageUnderConstruction> EventStartTutorialSpeedUp;

    /// <summary>The builders finished while the player looked at something else.</summary>
    public static QelEvent<KroxyParkCell_CageUnderConstruction> EventWaitingConstructionToComplete;

    public QelEvent<KroxyParkCell_CageUnderConstruction> EventConstructionCompleted;

    /// <summary>
    /// Spare: the game goes by <see cref="EventConstructionCompleted"/>, which comes first. The player has paid the builders.
    /// </summary>
    public QelEvent<KroxyParkCell_CageUnderConstruction> EventBtnSpeedUpPressed;

    public GameplaySO _Gameplay = null!;
    public Animator _Cage = null!, _Workers = null!;
    public ConstructionSign _Sign = null!;
    public SpeedUpLesson _Lesson = null!;
    public SceneObject _AchievementMarker = null!, _DinosNoRoot = null!;
    public SceneObject _Crate = null!, _Tank = null!;
    public Text _DinosNo = null!;
    public Template<ParticleSystem> _FXScaffoldFalls = null!;
    public AudioClip? _SfxSpeedUp;

    DateTime m_pConstructionDateTime;
    Routine? m_enumUpdateTimer;
    IDisposable? m_pInputHold;
    bool m_bPlayAnimDropCage, m_bFinished, m_bConstructionCompleted;

    public DinosaurSO DinoData { get; private set; } = null!;
    public SaveFile.cDinoCage SaveData { get; private set; } = null!;

    /// <summary>
    /// A broad window shows the cells next door too, and a site there is as good as before the player. A dialog hides them all,
    /// and would take no taps while the cage comes down.
    /// </summary>
    bool IsLookedAt => !DialogManager.IsAnyOpen
        && (HasFocus || ParkManager._ParkCamera is { IsFree: true, IsTransitioning: false } && IsMostlyInView);

    TimeSpan Remaining => m_pConstructionDateTime - TimeManager.Now;
    Price SpeedUpCost => new(Gems: _Gameplay.MinutesToBills((int)Math.Ceiling(Remaining.TotalMinutes)));

    public void InitCage(DinosaurSO species, SaveFile.cDinoCage record)
    {
        (DinoData, SaveData) = (species, record);
        Object.Name = $"Site{species._ID}";
        if (!DateText.TryRead(record._UnderConstructionTime, out m_pConstructionDateTime))
        {
            Log.Error("Parse UnderConstructionTime Failed!");
            m_pConstructionDateTime = TimeManager.Now.AddMinutes(species._MinutesToConstruct);
            record._UnderConstructionTime = DateText.Invariant(m_pConstructionDateTime);
        }
        InitNumDinosInBox();
        UpdateAchievementMarker();
        _Crate.SetActive(!species._LivesUnderwater);
        _Tank.SetActive(species._LivesUnderwater);
        _Sign.Init(species);
        _Sign._Price.OfferWhile(() => Remaining > TimeSpan.Zero, UpdateTimer);
        _Cage.SetBool("Initialized", true);
        UpdateSign();

        // A repeating call goes on while the cell or the whole park is hidden, so a far site is never forgotten.
        m_enumUpdateTimer = CallEvery(1, 1, UpdateTimer);
    }

    public void InitNumDinosInBox()
    {
        _DinosNoRoot.SetActive(SaveData._Dinos.Count > 1);
        _DinosNo.Set(SaveData._Dinos.Count);
    }

    /// <summary>Leaves the ground bare; the site comes down when the screen next opens.</summary>
    public void DropCage()
    {
        m_bPlayAnimDropCage = true;
        _Cage.SetBool("Initialized", false);
        _Cage.Play("Bare");
        _Sign.Hide();
        KroxyParkFader.EventTransitionOutCompleted.Listen(this, EvFaderEndHidigingToDropCage);
    }

    public void OnAnimDropCageCompleted()
    {
        if (!m_bPlayAnimDropCage) return;
        m_bPlayAnimDropCage = false;
        m_pInputHold?.Dispose();
        m_pInputHold = null;
        _Cage.SetBool("Initialized", true);
        _Workers.SetTrigger("Update Time Left");
        UpdateSign();
        _Sign.ShowTimer();
        if (ParkManager.IsIntroCompleted || !IsShown) _Sign.ShowButton();
        else TeachSpeedUp();
    }

    public void TeachSpeedUp()
    {
        if (!m_bFinished) _Lesson.Begin(this);
    }

    public void OnButtonSpeedUpPressed()
    {
        if (m_bFinished || !_Sign._Price.TryPay()) return;
        SaveReports.SendWithPurse(SaveGame.File, "Cage Speedup", new() { ["Cage ID"] = SaveData._DinoID! });
        Finish();
        Announce();
        EventBtnSpeedUpPressed.FastInvoke(this);
    }

    public void WorkesOnPointerDown() => SetWorkers("WakeUp", instead: "Sleeping");

    public void WorkersOnPointerUp()
    {
        if (!m_bFinished) SetWorkers("Sleeping", instead: "WakeUp");
    }

    public override void CellOnGotFocus()
    {
        base.CellOnGotFocus();
        UpdateAchievementMarker();
        if (m_bFinished && IsLookedAt) Announce();
    }

    protected override void OnShown()
    {
        if (SaveData is not null) UpdateSign();
    }

    // Input is off until the drop's last frame, which a hidden site never reaches.
    protected override void OnHidden()
    {
        if (m_pInputHold is not null) OnAnimDropCageCompleted();
    }

    void EvFaderEndHidigingToDropCage(KroxyParkFader fader)
    {
        if (!m_bPlayAnimDropCage || m_pInputHold is not null || !ParkManager.IsParkEnabled) return;
        if (!IsShown)
        {
            OnAnimDropCageCompleted();
            return;
        }
        _Cage.SetTrigger("Drop Cage");
        m_pInputHold = KroxyGameInput.Hold(this);
    }

    void UpdateTimer()
    {
        if (m_bFinished)
        {
            if (ParkManager.IsParkEnabled && IsLookedAt) Announce();
            return;
        }
        if (m_bPlayAnimDropCage || !ParkManager.IsParkEnabled) return;
        if (IsShown) UpdateSign();
        if (Remaining <= TimeSpan.Zero) EvConstructionCompleted();
    }

    void EvConstructionCompleted()
    {
        Finish();
        if (IsLookedAt) Announce();
        else EventWaitingConstructionToComplete.FastInvoke(this);
    }

    void UpdateSign() => _Sign.Show(m_bFinished ? TimeSpan.Zero : Remaining, SpeedUpCost);

    void UpdateAchievementMarker() =>
        _AchievementMarker.SetActive(ParkManager.IsIntroCompleted
            && ParkManager._Gameplay._Achivements.IsAnyOpen(AchievementSO.eType.SpiecesNumber));

    void SetWorkers(string mood, string instead)
    {
        _Workers.ResetTrigger(instead);
        _Workers.SetTrigger(mood);
    }

    void Finish()
    {
        m_bFinished = SaveData._Ready = true;
        SaveGame.Save();
        Pictures.Order(DinoData._KroxyCageTemplate!.Prototype);   // nothing hides the screen while they are painted
        _Lesson.Stop();
        UpdateSign();
        _Sign.HideButton();
        SetWorkers("Working", instead: "WakeUp");
    }

    void Announce()
    {
        if (m_bConstructionCompleted) return;
        m_bConstructionCompleted = true;
        m_enumUpdateTimer?.Stop();
        KroxySfxManager.PlayOnceSfx(_SfxSpeedUp);
        EventConstructionCompleted.FastInvoke(this);
    }
}
