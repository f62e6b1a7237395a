namespace Kroxy.Visitors;

/// <summary>
/// Somebody who walks the park's ways. Its <see cref="HumanRoute"/> knows where to, its <see cref="FSMHuman"/> moves it,
/// <see cref="HumanWays"/> and <see cref="HumanReactions"/> say what comes next. The park's characters override a few answers.
/// </summary>
public class KroxyHuman : KroxyPerson, IPointerClick, IPointerDrag
{
    public QelEvent<KroxyHuman> EventLeftPark;

    public KroxyHumanSettingsSO _Settings = null!;
    public int _NumCachedVisitedPoints = 5;

    readonly List<KroxyHumanChild> m_vChilds = [];
    KroxyHumanDropItemsSO? m_pSelectedDropItems;
    double m_fLastTimeSinceClick = double.MinValue;
    int m_nNumOnPointerClick;

    public KroxyParkManager ParkManager { get; private set; } = null!;
    public KroxyHumanManager HumanManager { get; private set; } = null!;
    public HumanRoute Route => field ??= new(this);
    public FSMHuman FSM => field ??= new(this);
    public FSMHumanState? CurrentState => (FSMHumanState?)FSM.StateCurrent;

    public bool AlwaysVisible { get; set; }
    public bool CanDropCoins { get; set; }

    /// <summary>What its next jump for joy is about.</summary>
    public Sprite? SelectedHappyMoodSprite { get; set; }

    public float Speed { get; private set; } = 1;

    /// <summary>How many times faster than usual it moves; above 1 only in a fright.</summary>
    public float VelocityDeltaScale { get; set => _Figure.IsFrightened = (field = value) > 1; } = 1;

    public override float BounceSpeed => Speed * _Settings._BounceSpeedScale;
    public override float BounceDelta => _Settings._BounceDelta;

    /// <summary>By the real clock; setting it back lets the visitor leave sooner.</summary>
    public double TimeCreate { get; set; }

    public virtual float TimeInPark => (float)(Time.Real - TimeCreate);
    public bool MayLeave => TimeInPark >= _Settings._MinTimeInParkToExit;

    /// <summary>The running zoo event is about it, so it must stay whatever happens to the crowd.</summary>
    public virtual bool IsEventActor => false;

    /// <summary>Whether it runs to see what happens elsewhere.</summary>
    public virtual bool CanBeCalledAway => true;

    public bool Interactable { get => _Figure._Collider?.Enabled ?? false; set => _Figure._Collider?.Enabled = value; }
    public IReadOnlyList<KroxyHumanChild> Childs => m_vChilds;
    public bool HasAnyChilds => m_vChilds.Count > 0;

    protected override float IconActiveTime => _Settings._IconActiveTime;

    public virtual void Init(KroxyParkManager parkManager, KroxyHumanManager humanManager)
    {
        (ParkManager, HumanManager, TimeCreate) = (parkManager, humanManager, Time.Real);
        (Speed, m_pSelectedDropItems) = (_Settings.GetWalkSpeed(), _Settings.GetDropItems());
        InitSprites(_SpritesContainer.GetRandomGender());
        if (parkManager.InitCompleted) _Figure.FadeIn();
    }

    /// <summary>Stands it on a point, and lets it do what is done there.</summary>
    public void Init(KroxyParkManager parkManager, KroxyHumanManager humanManager, KroxyNavPoint point)
    {
        SetPostionAndRotation(point.PositionForHuman, 0);
        Init(parkManager, humanManager);
        Route.CurrentNavPoint = point;
        point.ProcessHuman(this);
        UpdateVisiblity();
    }

    public virtual void DestroyHuman()
    {
        FSM.OnDestroy();
        foreach (var child in m_vChilds) child.DestroyChild();
        Vanish();
    }

    public void AddChild(KroxyHumanChild child)
    {
        child.Init(this, m_vChilds.Count);
        m_vChilds.Add(child);
    }

    public void SwitchChildrenToState<T>() where T : FSMChildState
    {
        foreach (var child in m_vChilds) child.SwitchToState(typeof(T));
    }

    public void PlayAllChildrenHappy()
    {
        foreach (var child in m_vChilds) child.PlayMoodHappy();
    }

    public void ShowHumanFront() => _Figure.ShowsBack = false;
    public void ShowHumanBack() => _Figure.ShowsBack = true;
    public void UpdateVisiblity() => IsVisible = AlwaysVisible || Route.IsInActiveCell;

    public virtual void DropRandomItem(bool isEarned = false)
    {
        if (m_pSelectedDropItems is null || KroxySpectatorManager.SpectatorMode) return;
        var item = m_pSelectedDropItems.GetRandomItem();
        if (isEarned) KroxyParkDropItem.Award(item, Position, spread: 1);
        else KroxyParkDropItem.Drop(item, Position);
    }

    public override void TakeFood(KroxyParkCellObject_FoodBooth booth)
    {
        base.TakeFood(booth);
        foreach (var child in m_vChilds) child.TakeFood(booth);
        if (IsVisible) this.PlayMoodHappy(booth.SellingFoodHand);
    }

    /// <summary>The first tap gets a look; a quick second one a start.</summary>
    public virtual void OnPointerClick(Pointer pointer)
    {
        bool quick = Time.Real - m_fLastTimeSinceClick <= _Settings._MaxDeltaTimeBtwClick;
        (m_nNumOnPointerClick, m_fLastTimeSinceClick) = (quick ? m_nNumOnPointerClick + 1 : 1, Time.Real);
        if (m_nNumOnPointerClick == 1) this.PlayMoodPressed(sound: false);
        if (m_nNumOnPointerClick < _Settings._MinClicksToTriggerAction) return;
        m_nNumOnPointerClick = 0;
        CurrentState?.EvTriggerClickEvent();
    }

    public virtual void EvNewDinoDiscovered(KroxyParkCell_Cage cage, KroxyParkCageDino dino) => this.ComeToSee(cage);

    public virtual void ProcessNavPoint(KroxyNavPoint_CageView point) => this.StayAt<FSMHumanStateCageView>(point);
    public virtual void ProcessNavPoint(KroxyNavPoint_DeadEnd point) => this.WalkOn(point);
    public virtual void ProcessNavPoint(KroxyNavPoint_FoodBooth point) => this.ConsiderSnack(point);

    public virtual void EvStateWalkingCompleted() => ProcessDestination();
    public virtual void EvStateWalkingToNavPointCompleted() => ProcessDestination();
    public virtual void EvStateHappyNewDinoCompleted() => FSM.Rest(_Settings.GetNewDinoWaitTime());
    public virtual void EvStateHappyJumpCompleted() => FSM.Rest(_Settings.GetWalkWaitTime());

    public void EvStateIdleCompleted()
    {
        if (Route.HasArrived) Route.FixDstNavPoint()?.ProcessHuman(this);
        else FSM.Change<FSMHumanStateWalking>();
    }

    public void EvStateFoodBoothCompleted(KroxyParkCell_FoodBooth booth)
    {
        booth.EvHumanPurchasedFood(this);
        TakeFood(booth._FoodBooth);
        ProcessDestination();
    }

    protected override void Tick()
    {
        if (ParkManager is null) return;
        FSM.Update(Time.Delta);
        foreach (var child in m_vChilds) child.UpdateChild(Time.Delta);
    }

    // Asked every step, because listening to the cells would cost memory at every point of every walk.
    protected override void LateTick() => UpdateVisiblity();

    protected override void OnDestroyed() => FSM.OnDestroy();

    protected override void EvBecameVisible()
    {
        base.EvBecameVisible();
        foreach (var child in m_vChilds) child.IsVisible = true;
    }

    protected override void EvBecameInvisible()
    {
        base.EvBecameInvisible();
        foreach (var child in m_vChilds) child.IsVisible = false;
    }

    void ProcessDestination()
    {
        if (Route.DestNavPoint is { } point) point.ProcessHuman(this);
        else Log.Warning($"DestNavPoint == null -> Name = {Object.Name}");
    }
}
