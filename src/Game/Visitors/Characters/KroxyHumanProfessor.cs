namespace Kroxy.Visitors;

/// <summary>He stands by the gate with the task of the day. Without one he asks for a rating, or just talks.</summary>
public sealed class KroxyHumanProfessor : KroxyHumanResident
{
    public enum ETalkState { BLA_BLA, GO_AWAY_NICE, GO_AWAY }

    /// <summary>What he says at one stage of the game, and how he gets rid of the player: politely first, then not.</summary>
    public sealed class cProfesorTalk
    {
        /// <summary>What it takes to get past this stage.</summary>
        public int _XP;

        [LocalizationID] public string[] _Talk = [], _PostTalk = [];
    }

    public static QelEvent<KroxyHumanProfessor> EventActiveTaskPressed, EventRateUsPressed;

    public KroxyNavPoint _InitNavPoint = null!;
    public string _LIDNewDay = "ID_MENTOR_NEW_DAY", _LIDNewDayQuest = "ID_MENTOR_NEW_DAY_QUEST";

    /// <summary>The last stage is never spoken: from there on he repeats the earlier ones.</summary>
    public List<cProfesorTalk> _ProfesorTalk = [];

    public Sprite _FaceTalking = null!, _FaceWaiting = null!;
    public float _ProbJumpOnTap = 0.5f;
    public CurrencyVariable _XPNo = null!;
    public MiniAchievementsSO _MiniAchievementsDatabase = null!;

    /// <summary>Holds the markers: one for each status of a task, and the one that asks for a rating.</summary>
    public SceneObject _Root = null!;

    public SceneObject[] _MiniAchievementMarker = [];
    public int _RateUsMarkerIndex = 1;

    /// <summary>Rising.</summary>
    public int[] _RateUsXP = [];

    /// <summary>What the professor is saying, which outlasts the park's scene.</summary>
    public static ETalkState CurrentTalkState { get; private set; }

    public ProfessorTasks Tasks => field ??= new(this);

    protected override KroxyNavPoint Home => _InitNavPoint;

    ProfessorRating Rating => field ??= new(this);

    public override void Init(KroxyParkManager parkManager, KroxyHumanManager humanManager)
    {
        base.Init(parkManager, humanManager);
        StandStill();
        Interactable = parkManager.IsIntroCompleted;
        Tasks.RegisterStaticEvents();
        DialogMiniAchievements.EventCollected.Listen(this, _ => EvButtonCollectPressed());
        KroxyParkManager.EventParkEnabled.Listen(this, _ => Refresh());
        if (parkManager.IsNewDay)
        {
            Tasks.InitNewDay();
            _Root.SetActive(false);
            KroxyParkManager.EventIntroCompleted.Listen(this, _ => Refresh());
        }
        else Refresh();
    }

    public override void OnPointerClick(Pointer pointer)
    {
        if (Tasks.ActiveTask is not null)
        {
            Tasks.Read();
            EventActiveTaskPressed.FastInvoke(this);
        }
        else if (Rating.Accept()) EventRateUsPressed.FastInvoke(this);
        else EvNoActiveTaskPressed();
    }

    public override void EvNewDinoDiscovered(KroxyParkCell_Cage cage, KroxyParkCageDino dino)
    {
        _Root.SetActive(false);
        CallAfter(_DelayNewDinoDiscovered, () =>
        {
            if (cage.IsInView || !ParkManager.IsIntroCompleted) base.EvNewDinoDiscovered(cage, dino);
            else _Root.SetActive(Route.DestNavPoint == Home);   // the player has gone elsewhere, maybe to him
        });
    }

    public override void EvStateHappyJumpCompleted() => StandStill();

    public override void EvStateWalkingCompleted()
    {
        StandStill();
        _Root.SetActive(true);
        Interactable = true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyParkFader.WhenOpened(this, Place.Outside, Place.Park, () => CurrentTalkState = ETalkState.BLA_BLA);
    }

    void StandStill() => FSM.Rest(float.PositiveInfinity);

    void Refresh()
    {
        Tasks.InitMiniAchievemenets();
        Rating.InitRateUs();
    }

    void EvButtonCollectPressed()
    {
        Tasks.Collect();
        Rating.InitRateUs();
        int stage = SaveGame.File._ProfesorTalkIndex;
        if (stage < _ProfesorTalk.Count - 1 && _XPNo.RealValue >= _ProfesorTalk[Math.Max(stage, 0)]._XP)
            SaveGame.File._ProfesorTalkIndex++;
        SaveGame.Save();
        CurrentTalkState = ETalkState.BLA_BLA;
    }

    void EvNoActiveTaskPressed()
    {
        if (CurrentTalkState != ETalkState.GO_AWAY)
        {
            Talk();
            CurrentTalkState++;
        }
        else if (CurrentState is not FSMHumanStateIdle) return;
        else if (ParkManager.IsIntroCompleted && Dice.Value > _ProbJumpOnTap) Talk();
        else FSM.Change<FSMHumanStateHappyJump>();
    }

    void Talk()
    {
        int last = _ProfesorTalk.Count - 1, stage = Math.Max(SaveGame.File._ProfesorTalkIndex, 0);
        var talk = _ProfesorTalk[stage < last ? stage : Dice.Range(0, last)];
        string[] lines = [talk._Talk[0], .. talk._PostTalk];
        DialogManager.ShowMentor(lines[(int)CurrentTalkState]);
        (DialogManager.singleton[nameof(DialogMentor)] as DialogMentor)?.GiveFloorTo(_FaceTalking, _FaceWaiting);
    }
}
