namespace Kroxy.Visitors;

/// <summary>An unseen walker that carries an escaped dinosaur along the paths, to the horror of all it meets.</summary>
public sealed class KroxyHumanDino : KroxyHuman
{
    /// <summary>The dinosaur has just been tapped; is back in its cage; the event was called off.</summary>
    public static QelEvent<KroxyHumanDino> EventCaptured, EventCollected, EventForceDeactivated;

    /// <summary>The clip that ends by calling <see cref="OnAnimationCompleted"/>.</summary>
    public ClipPlayer _AnimCollected = null!;

    public Template? _FxCollected;
    public AudioClip? _SfxCollected;

    /// <summary>The seconds to the next scare after one that found nobody, and after one that did.</summary>
    public int _MinTimeBtwReactions = 5, _MaxTimeBtwReactions = 5;

    /// <summary>How far beyond its nose and tail it is feared.</summary>
    public float _ReactionsExtraRange = 1;

    KroxyParkCageDino? m_pSelectedDino;
    IDisposable? m_pCatch;
    float m_fTimeBtwReactions;

    public override float TimeInPark => 0;
    public override bool IsEventActor => true;
    public override bool CanBeCalledAway => false;

    public void InitDino(KroxyParkCageDino dino)
    {
        (m_pSelectedDino, m_fTimeBtwReactions) = (dino, _MinTimeBtwReactions);
        dino.StartEventRunaway(_Figure._Human);
        dino.EventDinoRunawayCaptured += EvDinoRunawayCaptured;
        this.WhenCancelled(ZooEventsSO.eEventType.FindDinoEscaped, EvSpecialEventCancelled);
    }

    public void OnAnimationCompleted()
    {
        if (m_pSelectedDino is null) return;
        ReturnDino();
        EventCollected.FastInvoke(this);
    }

    /// <summary>The dinosaur hangs below the walker, and must never go with it.</summary>
    public override void DestroyHuman()
    {
        ReturnDino();
        base.DestroyHuman();
    }

    public override void DropRandomItem(bool isEarned = false) { }
    public override void OnPointerClick(Pointer pointer) { }
    public override void ProcessNavPoint(KroxyNavPoint_CageView point) => this.PassBy(point);
    public override void ProcessNavPoint(KroxyNavPoint_FoodBooth point) => this.PassBy(point);

    protected override void Tick()
    {
        base.Tick();
        if (m_pSelectedDino is null || m_pCatch is not null || !IsVisible) return;
        m_pSelectedDino._Animator.Move(_Figure.Speed > 0.06f ? _Figure.Speed : 0);
        if ((m_fTimeBtwReactions -= Time.Delta) <= 0) Scare(m_pSelectedDino);
    }

    // The clip stops with the park, and somebody has to give the input back.
    protected override void OnHidden()
    {
        if (m_pCatch is not null && IsAlive) OnAnimationCompleted();
    }

    protected override void EvBecameVisible()
    {
        base.EvBecameVisible();
        m_fTimeBtwReactions = _MinTimeBtwReactions;
    }

    void Scare(KroxyParkCageDino dino)
    {
        var near = HumanManager.GetAllVisibleHumansInRange(dino.SpriteBounds.Width / 2 + _ReactionsExtraRange, Position.X);
        near.Remove(this);
        foreach (var human in near) human.EvScaredByWalkingDinoHuman(this);
        m_fTimeBtwReactions = near.Count > 0 ? _MaxTimeBtwReactions : _MinTimeBtwReactions;
    }

    void EvDinoRunawayCaptured(KroxyParkCageDino dino)
    {
        dino.EventDinoRunawayCaptured -= EvDinoRunawayCaptured;
        FSM.Rest(float.PositiveInfinity);
        m_pCatch = KroxyGameInput.Hold(this);
        _FxCollected?.Instantiate(Object.Parent, Position);
        KroxySfxManager.PlayOnceSfx(_SfxCollected);
        _AnimCollected.Play();
        EventCaptured.FastInvoke(this);
    }

    void EvSpecialEventCancelled()
    {
        if (m_pCatch is null) EventForceDeactivated.FastInvoke(this);
    }

    void ReturnDino()
    {
        m_pSelectedDino?.EventDinoRunawayCaptured -= EvDinoRunawayCaptured;
        m_pSelectedDino?.EvDinoRunawayCompleted();
        m_pSelectedDino = null;
        m_pCatch?.Dispose();
    }
}
