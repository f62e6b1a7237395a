/*
 * Holds the states in which a visitor stays at one point of its route: a cage, a food booth, the
 * gate or a dance floor. Enter reads Route.CurrentNavPoint, which booth, gate and dance floor cast
 * to their own kind of point, so the route must stand there first. What Enter finds stays in a
 * field, because Exit signs the visitor off there, also on destruction. Cage and gate move on by
 * giving the route its next points before changing to walking.
 */
namespace Kroxy.Visitors;

/// <summary>The visitor watches the dinosaurs, and may lose a coin over it.</summary>
public sealed class FSMHumanStateCageView(FSMHuman machine, KroxyHuman human) : FSMHumanState(machine, human)
{
    KroxyParkCell? m_pSpectatorCell;
    float m_fWaitTime;

    public override void Enter()
    {
        (m_fWaitTime, m_pHuman.LocalRotation) = (0, 0);
        // A full left hand or a habit keeps its own pose.
        if (m_pHuman is { HasItemInLeftHand: false, _Figure: { _Habit: null } figure })
        {
            // With children the visitor faces front and points; alone it turns its back in about
            // six cases of ten.
            figure.ShowsBack = !m_pHuman.HasAnyChilds && Dice.Chance(0.6f);
            figure.Pose(figure.ShowsBack ? "watch" : "point");
        }
        m_pHuman.SwitchChildrenToState<FSMChildStateCageView>();
        // Kept for Exit, which runs after WalkOn has sent the route onward; without a cell, both
        // start and end are skipped.
        m_pSpectatorCell = m_pHuman.Route.CurrentNavPoint?.Cell;
        m_pSpectatorCell?.HumanSpectatorStart(m_pHuman);
    }

    public override void Update(float deltaTime)
    {
        m_fWaitTime += deltaTime;
        if (m_fWaitTime <= Settings._StateCageView_WaitTime) return;
        if (m_pHuman is { IsVisible: true, CanDropCoins: true }) m_pHuman.DropRandomItem();
        if (m_pHuman.IsVisible && Dice.Value <= 0.5f) m_pHuman.PlayMoodVisitedCage();
        WalkOn();
    }

    public override void Exit()
    {
        m_pSpectatorCell?.HumanSpectatorEnd(m_pHuman);
        m_pSpectatorCell = null;
    }

    /// <summary>Grown-ups do not run away in front of their children.</summary>
    public override void EvScaredByDinoInCage()
    {
        m_pHuman.PlayMoodScared();
        m_pHuman.PlayAllChildrenHappy();
        if (m_pHuman.HasAnyChilds) return;
        WalkOn();
        // The walking state multiplies its step by this and eases it back to 1: with the default
        // settings, a frame of 0.1 seconds takes 5 down to 3.8.
        m_pHuman.VelocityDeltaScale = Settings._ClickActionScaredAcceleration;
    }

    void WalkOn()
    {
        m_pHuman.Route.MoveTo(m_pHuman.Route.CurrentNavPoint!._NextPoints);
        m_pFSM.Change<FSMHumanStateWalking>();
    }
}

/// <summary>The visitor walks up to the counter and waits to be served. Only for as long is a portion set aside.</summary>
public sealed class FSMHumanStateFoodBooth(FSMHuman machine, KroxyHuman human) : FSMHumanState(machine, human)
{
    KroxyParkCell_FoodBooth m_pBooth = null!;
    float m_fTimer;

    public override void Enter()
    {
        (m_fTimer, m_pBooth) = (0, ((KroxyNavPoint_FoodBooth)m_pHuman.Route.CurrentNavPoint!)._FoodBooth);
        m_pBooth.AddHumanToQueue(m_pHuman);
        m_pHuman._Figure.Pose("talk");
    }

    public override void Update(float deltaTime)
    {
        // The wait counts only from the frame after arrival, since a frame that steps leaves the
        // timer alone.
        if (!m_pHuman.Route.HasArrived) Step(deltaTime);
        else if ((m_fTimer += deltaTime) >= Settings._StateFoodBoothWaitTime) m_pHuman.EvStateFoodBoothCompleted(m_pBooth);
    }

    public override void Exit() => m_pBooth.RemoveHumanFromQueue(m_pHuman);
}

/// <summary>The visitor shuffles about in the queue until the park opens; then the queue moves off, one a step.</summary>
public sealed class FSMHumanStateOpenGate(FSMHuman machine, KroxyHuman human) : FSMHumanState(machine, human)
{
    const float Distance = 0.1f;

    static readonly (int, int) TenthsBetweenShuffles = (5, 25);

    KroxyNavPoint_OpenGate m_pNavPoint = null!;
    Vector2 m_vInitPosition, m_vStartDir, m_vDestDir;
    float m_fTimer, m_fWaitTimer;
    int m_nHumansAhead;

    public override void Enter()
    {
        m_pNavPoint = (KroxyNavPoint_OpenGate)m_pHuman.Route.CurrentNavPoint!;
        m_nHumansAhead = m_pNavPoint.NumWaitingHumans;
        m_pHuman.Position = m_vInitPosition = m_pNavPoint.PositionForHuman;
        m_vDestDir = Vector2.Zero;
        PlanShuffle();
        m_pHuman.SwitchChildrenToState<FSMChildStateOpenGate>();
    }

    public override void Update(float deltaTime)
    {
        // Counts down one a frame once the park is open: with 3 ahead the visitor goes in on the
        // third update, with 0 or 1 on the first.
        if (!m_pHuman.ParkManager.IsParkOpen) Shuffle(deltaTime);
        else if (--m_nHumansAhead <= 0) GoIn();
    }

    public override void Exit() => m_pNavPoint.Leave(m_pHuman);

    /// <summary>
    /// Starts from the last offset, so the figure does not jump. Offsets are measured from the
    /// place in the queue, so shuffles never add up to a drift. The pause lasts 0.5 to 2.4 seconds.
    /// </summary>
    void PlanShuffle()
    {
        (m_vStartDir, m_vDestDir, m_fTimer) = (m_vDestDir, Dice.OnCircle * Distance, 0);
        m_fWaitTimer = KroxyHumanSettingsSO.GetRandomTime(TenthsBetweenShuffles, 10);
    }

    void Shuffle(float deltaTime)
    {
        m_fWaitTimer -= deltaTime;
        if (m_fWaitTimer > 0) return;
        // Here the timer is the share of the way covered, not seconds: at speed 0.5 a shuffle
        // takes 2 seconds.
        m_fTimer += m_pHuman.Speed * deltaTime;
        m_pHuman.StepTo(m_vInitPosition + Maths.Lerp(m_vStartDir, m_vDestDir, m_fTimer));
        if (m_fTimer >= 1) PlanShuffle();
    }

    void GoIn()
    {
        // Restarts the clock of the stay, so that queueing does not count as time in the park.
        m_pHuman.TimeCreate = Time.Real;
        m_pHuman.Route.MoveTo(m_pNavPoint._NextPoints);
        m_pHuman.PlayMoodHappy();
        m_pFSM.Change<FSMHumanStateWalking>();
    }
}

/// <summary>The visitor stays on the dance floor until the floor lets go, or something drives everybody away.</summary>
public sealed class FSMHumanStateRaveParty(FSMHuman machine, KroxyHuman human) : FSMHumanState(machine, human)
{
    KroxyNavPoint_RaveParty m_pFloor = null!;

    public override void Enter() => m_pFloor = (KroxyNavPoint_RaveParty)m_pHuman.Route.CurrentNavPoint!;
    public override void Exit() => m_pFloor.StopParty(m_pHuman);
    public override void EvScaredByWalkingDinoHuman(KroxyHumanDino dino) => m_pHuman.SwitchToStateScaredByDino(dino);
}
