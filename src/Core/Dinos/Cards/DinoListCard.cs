/*
 * Fills a reusable card with one entry of the list, or with the offer to empty a place, and counts
 * down healing and boost. Init comes first: it stores the list and entry that the other methods
 * use, and for a dinosaur it ends in ShowState, which picks the button or notice and leaves the
 * card enabled only while a wait runs. Tick lowers the times in the entry itself, and goes back
 * through ShowState or Init when one runs out. The buttons only raise events; SpeedUp carries out
 * the cure.
 */
namespace Kroxy.Dinos;

/// <summary>One dinosaur of a <see cref="DinoList"/>: its values, its boost, and the wait while it heals.</summary>
public sealed class DinoListCard : Component, ISpeedUpObject
{
    public static QelEvent<ISpeedUpObject> EventBtnSpeedUpPressed;

    /// <summary>The player has paid for this one's cure.</summary>
    public static QelEvent<ArenaManagerDinoData> EventDinoHealingSpeedUp;

    public GameplaySO _Gameplay = null!;

    /// <summary>A dinosaur, or the offer to empty the place.</summary>
    public SceneObject _AvailableRoot = null!, _RemoveRoot = null!;

    /// <summary>Lies in the card's place where the list has ended.</summary>
    public SceneObject _Vacancy = null!;

    public Text _Name = null!;
    public Image _Background = null!;
    public Color _DefaultDinoColorBackground = Color.White, _SpecialDinoColorBackground = Color.White, _BackgroundBoostColor;
    public Color _BackgroundTeamColor;
    public DinoGuest _Sprite = null!;
    public Habitat _Habitat = null!;
    public SceneObject _CarnivorousDino = null!, _HerbivorousDino = null!, _FrameSpecialDino = null!, _DinoTrainingRoot = null!;
    public Text _HP = null!, _TotalPower = null!, _Defense = null!, _Speed = null!, _NumAttacks = null!, _Totems = null!;
    public Color _ValueColor, _BoostedValueColor;

    /// <summary>The second is for one who is in the team already, and may still change places.</summary>
    public Button _ButtonSelect = null!, _Selected = null!;

    /// <summary>In place of the button, in a list that is only to look at.</summary>
    public SceneObject _Fit = null!;

    /// <summary>In place of the button, for a dinosaur that the list's rule refuses.</summary>
    public SceneObject _FriendlyBattleLock = null!;
    public Text _Refusal = null!;

    public SceneObject _DinoKilledRoot = null!;
    public Text _Timer = null!;
    public PriceTag _Price = null!;
    public ParticleSystem _FxSpeedUp = null!;
    public AudioClip? _SfxSpeedUp;

    public SceneObject _DinoBoostRoot = null!;
    public Image _BoostProgressbar = null!;

    DinoList m_pList = null!;
    ArenaManagerDinoData? m_pDinoData;
    /// <summary>
    /// The whole seconds last written to the timer, kept so that text and price change once a
    /// second and not every frame.
    /// </summary>
    int m_nSecondsShown;

    public float Time => m_pDinoData?._PauseTime ?? 0;
    /// <summary>
    /// A started minute counts in full: 61 seconds are priced as 2 minutes.
    /// </summary>
    public int SpeedUpPrice => m_pDinoData is null ? 0 : _Gameplay.MinutesToBills(Maths.Ceiling(Time / 60));

    /// <summary>
    /// Also runs again on the same entry when its boost ends or the game resumes, so it has to
    /// reset whatever an earlier use of the card left behind.
    /// </summary>
    public void Init(DinoList list, ArenaManagerDinoData? dino)
    {
        (m_pList, m_pDinoData) = (list, dino);
        _FxSpeedUp.Clear();
        _AvailableRoot.SetActive(dino is not null);
        _RemoveRoot.SetActive(dino is null);
        (_Background.Color, Enabled) = (_DefaultDinoColorBackground, false);
        if (dino is null) return;

        // The entry may be older than this card, or made with no healing time at all, as
        // DinoList.EntryOf does. Both waits are therefore read again before anything is shown.
        dino._PauseTime = dino._DinoSO.GetDinoHealingTimeLeft(dino._SaveFileDino);
        dino.InitBoost();
        ShowDino(dino);
        ShowValues(dino);
        ShowState(dino);
    }

    /// <summary>
    /// On the card that empties a place the entry is null, and listeners receive that null.
    /// </summary>
    public void EvBtnSelectPressed() => m_pList.EventBtnSelectPressed.FastInvoke(m_pDinoData);

    public void EvBtnSpeedUpPressed() => EventBtnSpeedUpPressed.FastInvoke(this);

    /// <summary>
    /// Takes no payment itself. EndHealing has to come before the happy act, because it ends in
    /// ShowState, which sets the idle one.
    /// </summary>
    public void SpeedUp()
    {
        if (m_pDinoData is not { } dino) return;
        EndHealing(dino);
        _Sprite.Act("happy");
        _FxSpeedUp.Play();
        KroxySfxManager.PlayOnceSfx(_SfxSpeedUp);
        EventDinoHealingSpeedUp.FastInvoke(dino);
    }

    protected override void Tick()
    {
        if (m_pDinoData is not { } dino) return;
        // The subtraction happens inside the condition, so EndHealing runs once, in the frame
        // where the time reaches zero or falls below it.
        if (dino._PauseTime > 0 && (dino._PauseTime -= Engine.Time.UnscaledDelta) <= 0) EndHealing(dino);
        // A full Init, because the end of a boost changes the values, their colour and the
        // background, not just the bar.
        if (dino.IsBoostActive && (dino._BoostTime -= Engine.Time.UnscaledDelta) <= 0) Init(m_pList, dino);
        ShowWaits(dino);
    }

    // The waits count frames, and a minimised game has none.
    protected override void OnAppPaused(bool paused)
    {
        if (!paused && m_pDinoData is not null) Init(m_pList, m_pDinoData);
    }

    /// <summary>
    /// Clears the wait in the entry and in the save record together, without saving the file. It
    /// needs an entry that has a record.
    /// </summary>
    void EndHealing(ArenaManagerDinoData dino)
    {
        (dino._PauseTime, dino._SaveFileDino!._ArenaRebornTime) = (0, "");
        ShowState(dino);
    }

    void ShowDino(ArenaManagerDinoData dino)
    {
        _Habitat.Show(dino._DinoSO, 0);
        _Sprite.Show(dino._DinoSO, dino._SaveFileDino!);
        _CarnivorousDino.SetActive(dino._DinoSO._DinoType == DinosaurSO.EDinoType.CARNIVOROUS);
        _HerbivorousDino.SetActive(dino._DinoSO._DinoType == DinosaurSO.EDinoType.HERBIVOROUS);
        _FrameSpecialDino.SetActive(dino.IsSpecial);
        _DinoTrainingRoot.SetActive(dino._TrainingTime > 0);
        _DinoBoostRoot.SetActive(dino.IsBoostActive);
        _Name.Value = dino.GetLocalizedName();
        // The first match wins: a boosted special dinosaur in the team wears the team's colour.
        _Background.Color = m_pList.IsInTeam(dino) ? _BackgroundTeamColor
            : dino.IsBoostActive ? _BackgroundBoostColor
            : dino.IsSpecial ? _SpecialDinoColorBackground
            : _DefaultDinoColorBackground;
    }

    void ShowValues(ArenaManagerDinoData dino)
    {
        _HP.SetGrouped(dino.GetTotalHP());
        _TotalPower.SetGrouped(dino.GetTotalPowerBaseFloat());
        _Defense.SetGrouped(dino.GetTotalDefenseBaseFloat());
        _Speed.SetGrouped(dino.GetTotalSpeed());
        _HP.Color = _TotalPower.Color = _Defense.Color = _Speed.Color = dino.IsBoostActive ? _BoostedValueColor : _ValueColor;
        (_NumAttacks.Value, _Totems.Value) = ($"×{dino.NumAttacksPerRound}", $"×{dino._CageTotems}");
    }

    void ShowState(ArenaManagerDinoData dino)
    {
        string? refusal = m_pList.RefusalOf(dino);
        // Exactly one of the five objects below is shown. An injury outranks a refusal, so an
        // injured dinosaur that the rule also refuses shows its cure and not the lock. A list for
        // looking has an empty team, so the mark for a team member cannot appear beside the one
        // for the fit.
        bool injured = dino._PauseTime > 0, free = !injured && refusal is null, inTeam = m_pList.IsInTeam(dino);
        _DinoKilledRoot.SetActive(injured);
        _ButtonSelect.Object.SetActive(free && !inTeam && m_pList.OffersChoice);
        _Selected.Object.SetActive(free && inTeam);
        _Fit.SetActive(free && !m_pList.OffersChoice);
        _FriendlyBattleLock.SetActive(!injured && !free);
        if (refusal is not null) _Refusal.Value = LocalizationManager.singleton[refusal];
        _Sprite.Act(injured ? "injured" : "idle");
        (Enabled, m_nSecondsShown) = (injured || dino.IsBoostActive, 0);
        // The seconds shown were just set to 0, so any wait that is left gets written at once,
        // even if the card's last dinosaur had the same number of seconds.
        ShowWaits(dino);
    }

    void ShowWaits(ArenaManagerDinoData dino)
    {
        _BoostProgressbar.Fill = dino._BoostTime / dino._DinoSO._TrainingBoostActiveTime;
        // The bar above moves every frame, the text does not: 59.8 and 59.1 seconds both round up
        // to 60 and are written once.
        if (m_nSecondsShown == Maths.Ceiling(Time)) return;
        _Timer.Value = ArenaManagerDinoData.GetFormattedTime(m_nSecondsShown = Maths.Ceiling(Time));
        _Price.Show(new(Gems: SpeedUpPrice));
    }
}
