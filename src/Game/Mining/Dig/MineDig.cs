namespace Kroxy.Mining;

/// <summary>
/// A visit to a mine: one dig after another, each from dealing its ground to its end. A dig is refilled once at most; the
/// end after that leads to the summary.
/// </summary>
public abstract partial class MineDig : Component
{
    /// <summary>The stage is known; a dig has been dealt; the one before it has been cleared away.</summary>
    public static QelEvent<MineDig> EventStageChosen, EventInitCompleted, EventResetDungeon;

    /// <summary>The digger has spent its last; it was asked to dig all the same; it has been refilled.</summary>
    public static QelEvent<MineDig> EventOutOfTools, EventPressedButNoTools, EventBoughtTools;

    /// <summary>The dig is over; the player has had a moment to look at it.</summary>
    public static QelEvent<MineDig> EventDungeonPreCompleted, EventDungeonCompleted;
    public static QelEvent<MineDig> EventButtonBuyMoreShovelsPressed, EventCratePressed;

    /// <summary>A find of any kind is the player's, and saved.</summary>
    public static QelEvent<HiddenFind> EventItemCollected;

    public GameplaySO _Gameplay = null!;
    public MineGrid _Grid = null!;
    public MineTiles _Tiles = null!;
    public Func<string, MineGround> _GroundOfTheme = null!;
    public MineFinds _Finds = null!;
    public MinePlank _Plank = null!;

    /// <summary>How the refill is offered.</summary>
    public MineRefill _Refill = null!;
    public float _DelayDungeonCompleted = 1, _ExtraDelayDungeonCompletedBonesNotCollected = 0.2f;

    bool m_bCouldPlay;

    public abstract IDigger Digger { get; }
    public MineStageSettings Stage { get; private set; } = null!;

    /// <summary>Whose bones lie here, and whose price another dig costs.</summary>
    public LocationSO Location { get; private set; } = null!;

    /// <summary>The refill has been taken.</summary>
    public bool BoughtTools { get; private set; }
    public bool IsDungeonCompleted { get; private set; }

    /// <summary>The one refill is still to be had, something is left to dig for, and tools can reach it.</summary>
    public bool HasRefill => !BoughtTools && _Finds.IsAnyBuried && Digger.HasWork;
    public bool OffersRefill => !Digger.CanPlay && !_Grid.AwaitsBlast && HasRefill;

    /// <summary>The summary follows, and nothing else.</summary>
    public bool IsOverForGood { get; private set; }

    /// <summary>The coins that another dig costs. Where the door is free, so is this.</summary>
    public virtual int DigPrice => 0;

    /// <summary>The player has seen the offer, and needs no more telling that nothing is left.</summary>
    public bool WasOffered { get; private set; }

    /// <summary>What the offer promises.</summary>
    public string RefillAmount => $"+{Stage._NumTools}";

    /// <summary>Somebody stands in the ground and works it; such a mine hides no collectables.</summary>
    protected virtual bool HasAvatar => true;

    MineRules Rules =>
        new(Stage._SlipperyRocks, Stage._SandHitByRockBecameWeak, Stage._RockHitBottomDestroyed, Stage._GravityActive, HasAvatar);

    public void OnCratePressed()
    {
        if (!IsOverForGood) EventCratePressed.FastInvoke(this);
    }

    /// <summary>Says no with a sound, and lights up what can still be taken.</summary>
    public void NoTools()
    {
        if (!IsOverForGood) EventPressedButNoTools.FastInvoke(this);
    }

    protected abstract MineStageSettings ChooseStage();
    protected virtual LocationSO ChooseLocation() => _Gameplay.GetLocation(Stage._StageID) ?? _Gameplay._Lokacje[0];

    /// <summary>May change the plan before anything is built or hidden by it.</summary>
    protected virtual void Prepare(MinePlan plan) { }

    /// <summary>A new ground lies ready, with its finds: the digger takes its place.</summary>
    protected abstract void SetUp();

    protected override void OnStarted()
    {
        _Grid.CanDig = () => Digger.CanPlay;
        _Grid.EventUsedTool.Listen(this, piece => Digger.Pay(piece));
        _Grid.EventPressedButNoTools.Listen(this, _ => NoTools());
        _Grid.EventCellChanged.Listen(this, LayTiles);
        _Plank.EventEnterAnimCompleted.Listen(this, _Grid._Gas.Resume);

        Stage = ChooseStage();
        Location = ChooseLocation();
        EventStageChosen.FastInvoke(this);
        InitDungeon();
    }

    protected override void LateTick()
    {
        if (m_bCouldPlay && !Digger.CanPlay) EventOutOfTools.FastInvoke(this);
        m_bCouldPlay = Digger.CanPlay;
        // Gas may yet shut in who is offered a refill: then the end comes once more, and for good.
        if (IsOverForGood || IsDungeonCompleted && HasRefill) return;
        if (!_Grid.IsStill || _Grid.IsDigging || !Digger.IsOver) return;
        if (_Finds.CanCollectItem) _Finds.CollectFree();
        else if (!_Finds._Crate.IsCatching) End(DelayDungeonCompleted());
    }

    void InitDungeon()
    {
        var plan = MineGenerator.Generate(Stage, piggyUnlocked: SaveGame.File.isDiscoveredID(_Gameplay._PiggyBankUnlockItem._ID));
        Prepare(plan);
        _Tiles.Lay(Stage);
        _Grid.Build(plan, Rules, _GroundOfTheme(Stage._Theme));
        foreach (var place in plan.Places) LayTiles(place);
        _Finds.Bury(this, plan, withCollectable: !HasAvatar);
        SetUp();
        EventInitCompleted.FastInvoke(this);
    }

    void LayTiles(GridPoint place) => _Tiles.SetOpen(place.X, place.Y, _Grid.IsOpen(place));

    void ResetDungeon()
    {
        IsDungeonCompleted = IsOverForGood = BoughtTools = WasOffered = false;
        _Finds.Clear();
        DigBonesDispenser.Cleanup(Location);
        EventResetDungeon.FastInvoke(this);
        InitDungeon();
    }
}
