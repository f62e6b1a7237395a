namespace Kroxy.Dinos;

/// <summary>
/// One live dinosaur in its cage. Its <see cref="FSMDino"/> decides what it does, its <see cref="DinoAnimator"/> and
/// <see cref="DinoPosture"/> show it; the cage steers it by <see cref="DinoArrivals"/>, <see cref="DinoReactions"/>
/// and <see cref="DinoEscapes"/>.
/// </summary>
public class KroxyParkCageDino : KroxyParkCellObject, IPointerDown, IPointerUp, IPointerCarry
{
    public enum ELookDir { LEFT, RIGHT }

    public static QelEvent<KroxyParkCageDino> EventInjuredPressed, EventEggLaid;

    /// <summary>The dinosaur was found in another cage, and is home again.</summary>
    public static QelEvent<KroxyParkCageDino> EventDinoSwitchedCageCaptured;

    public QelEvent<KroxyParkCageDino> EventGrabbed, EventDroppedOverDinoLair, EventActiveStateChanged, EventDinoRunawayCaptured;

    public GameplaySO _Gameplay = null!;
    public DinoCommonSettingsSO _CommonSettings = null!;
    public DinoStateSettingsThrow _StateThrow = null!;
    public DinoStateSettingsScared _StateScared = null!;
    public DinoStateNewDinoRunAround _StateNewDinoFromReconstruction = null!;

    /// <summary>The dinosaur's part in the shows of its cage.</summary>
    public DinoStateSO? _StateCageEventOnFocus;

    /// <summary>The least that it keeps from the edges of the cage. The index is the level itself.</summary>
    public Vector2[] _BodyLevelSize = [];

    public float _StateWalkingVelocity = 1.5f, _StateWalkingVelocityInjuredScale = 0.5f, _StateWalkingMinDist;

    /// <summary>From how far it steps aside for a cage-mate, for each unit of their girth.</summary>
    public float _StateWalkingMinDinoDistance = 3;

    /// <summary>Carries the figure and its effects. A throw lifts this; the dinosaur and its shadow stay on the ground.</summary>
    public Transform _DinoRoot = null!;

    public DinoAnimator _Animator = null!;
    public DinoPosture _Posture = null!;
    public DinoMergeHint _MergeHint = null!;
    public DinoShells? _Shells;

    /// <summary>Tells the player that it has an egg to lay.</summary>
    public SceneObject _EggSign = null!;

    public Template<ParticleSystem>? _EpicDinoParticlesTemplate;
    public AudioClip? _SfxGrabbed, _SfxPutDown;

    DinoFacing m_vFacing;
    DinoDress? m_pDress;
    bool m_bIsGrabbed;

    public KroxyParkCell_Cage Cage { get; set; } = null!;
    public DinosaurSO DinoData { get; set; } = null!;
    public SaveFile.cZooDino SaveData { get; private set; } = null!;
    public DinoFigure Figure { get; private set; } = null!;
    public FSMDino FSM => field ??= new(this);

    /// <summary>From 1.</summary>
    public int Level { get; private set; }

    public string GUID => SaveData?._GUID ?? "";
    public bool IsSpecial => SaveData?._Special ?? false;
    public bool IsInjured => Healing.IsInjured;
    public bool HasEgg => FSM.StateCurrent is FSMDinoStateEgg;

    public Vector2 Position { get => Transform.Position; set => Transform.Position = value; }
    public Vector2 LocalPosition { get => Transform.LocalPosition; set => Transform.LocalPosition = value; }
    public Vector2 LocalScale { get => Transform.Scale; set => Transform.Scale = value; }

    /// <summary>The body as large as it is shown, around the dinosaur's own position.</summary>
    public Rect SpriteBounds => _Posture.Body;

    /// <summary>How high above the ground its effects belong.</summary>
    public float SpriteSize => SpriteBounds.Center.Y;

    /// <summary>Where it may go, in the coordinates of the cage's root.</summary>
    public Rect WalkingArea => WalkingAreaIn(Cage);

    /// <summary>False while it hides or has escaped.</summary>
    public bool IsActive
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            EventActiveStateChanged.FastInvoke(this);
        }
    } = true;

    /// <summary>In the player's hand. The cage counts a jumping dinosaur as held too, and so leaves it alone.</summary>
    public bool IsGrabbed
    {
        get => m_bIsGrabbed || FSM.StateCurrent is FSMDinoStateJump;
        set
        {
            _Animator.Grabbed = m_bIsGrabbed = value;
            if (value) EventGrabbed.FastInvoke(this);
        }
    }

    /// <summary>Held, flying, waiting to be merged or leaving: nothing that goes on in the cage calls it away.</summary>
    public bool IsInPlay =>
        FSM.StateCurrent is FSMDinoStateGrabbed or FSMDinoStateThrow or FSMDinoStatePointedToMerge or FSMDinoStateSell;

    /// <summary>Setting it also dresses the dinosaur anew from the wardrobe.</summary>
    public bool IsBoostActive
    {
        get;
        set
        {
            field = value;
            m_pDress?.PutOn(boosted: value);
        }
    }

    /// <summary>Marked as the partner of the dinosaur that the player holds.</summary>
    public bool SelectedToMerge
    {
        get => FSM.StateCurrent is FSMDinoStatePointedToMerge;
        set
        {
            if (value == SelectedToMerge) return;
            if (value) FSM.Change<FSMDinoStatePointedToMerge>();
            else FSM.Change<FSMDinoStateIdle>();
        }
    }

    public ELookDir LookDirection
    {
        get => m_vFacing.IsRight ? ELookDir.RIGHT : ELookDir.LEFT;
        set => m_vFacing.Turn(right: value == ELookDir.RIGHT, Position.X);
    }

    Vector2 BodySize => Vector2.Max(Level < _BodyLevelSize.Length ? _BodyLevelSize[Level] : default, _Posture.Margin);
    DinoHealing Healing => field ??= new(this);

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        Cage = (KroxyParkCell_Cage)cell;
        Cage.EventThrewDinoHitTheGround.Listen(this, thrown => FSM.State?.EvThrewDinoHitTheGround(thrown));
        LookDirection = Dice.Chance(0.5f) ? ELookDir.LEFT : ELookDir.RIGHT;
        FSM.Start();
    }

    /// <summary>Gives it the figure, clothes and health of its record; false if the species has no such level.</summary>
    public virtual bool InitDino(SaveFile.cZooDino record)
    {
        (SaveData, Level) = (record, record._Level);
        DinoData = _Gameplay.GetDino(record._ID)!;
        if (DinoData?._GfxContainer[Level - 1] is null || DinoFigure.Make(DinoData, Level, _Posture.Object) is not { } figure)
        {
            Log.Error($"InitDino Failed -> Name = {Object.Name} -> Level = {Level}");
            return false;
        }
        Figure = figure;
        _Posture.Init(this);
        m_pDress = new(this);
        m_pDress.Colour();
        _Animator.Init(this);
        Healing.ReadRecord();
        IsBoostActive = !string.IsNullOrEmpty(record._TrainingBoostActiveDate);
        return true;
    }

    public Rect WalkingAreaIn(KroxyParkCell_Cage cage) =>
        Rect.Around(default, 2 * Vector2.Max(cage._MoveQuadSize - BodySize, Vector2.Zero));

    /// <summary>Call after moving it.</summary>
    public void UpdateLookDir() => m_vFacing.Follow(Position.X);

    public void Face(Vector2 point) => LookDirection = point.X > Position.X ? ELookDir.RIGHT : ELookDir.LEFT;

    public bool CanBeCarried => !KroxySpectatorManager.SpectatorMode;

    public void OnPointerDown(Pointer pointer)
    {
        FSM.State?.OnPointerDown();
        if (IsInjured && IsActive) EventInjuredPressed.FastInvoke(this);
    }

    public void OnPointerUp(Pointer pointer) => FSM.State?.OnPointerUp();

    public virtual void EvHealingCompleted()
    {
        Healing.End();
        if (IsActive && !IsInPlay) FSM.Change<FSMDinoStateFirstDay>();
    }

    public void SpawnEgg() => EventEggLaid.FastInvoke(this);

    public void EvDroppedOverDinoLair() => EventDroppedOverDinoLair.FastInvoke(this);

    public override void CellOnBecameActive() => FSM.State?.OnObjectBecameActive();

    protected override void Tick()
    {
        FSM.Update(Time.Delta);
        if (Healing.IsOver) EvHealingCompleted();
    }

    protected override void OnHidden() => FSM.State?.OnObjectBecameDisabled();
    protected override void OnDestroyed() => FSM.OnDestroy();
}
