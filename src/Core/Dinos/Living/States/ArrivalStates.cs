namespace Kroxy.Dinos;

/// <summary>The end of every arrival: a sparkle, a jump for joy, and after a while its first walk.</summary>
public sealed class FSMDinoStateFirstDay(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    const float DELAY_TO_JUMP = 0.25f, DELAY_TO_SWITCH_STATE = 2;

    public float WaitTimerToJump { get; set; }
    public float WaitTimerToSwitchState { get; set; }

    public override void Enter()
    {
        (WaitTimerToJump, WaitTimerToSwitchState) = (DELAY_TO_JUMP, DELAY_TO_SWITCH_STATE);
        m_pDino._Animator.Stand();
        var feet = m_pDino.Position + new Vector2(0, m_pDino.SpriteBounds.Bottom);
        m_pDino.Cage.FxDinoStateFirstDay.Instantiate(m_pDino.Object.Parent, feet);
    }

    public override void Update(float deltaTime)
    {
        bool jumps = WaitTimerToJump > 0 && (WaitTimerToJump -= deltaTime) <= 0;
        if (jumps && !m_pDino._Animator.IsPerforming) m_pDino._Animator.Jump();
        WaitTimerToSwitchState -= deltaTime;
        if (WaitTimerToSwitchState <= 0) m_pFSM.Change<FSMDinoStateWalking>();
    }

    public override void OnPointerDown() => GetPickedUp();
}

/// <summary>The dinosaur hurries to the back of the cage, and leaves the stage to a level that nobody has seen before.</summary>
public sealed class FSMDinoStateNewDinoGiveSpace(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    Vector2 m_vTarget;
    float m_fMoveTime;

    public override Vector2 Destination => m_vTarget;

    DinoStateNewDinoRunAround Settings => m_pDino._StateNewDinoFromReconstruction;

    public override void Enter()
    {
        var area = m_pDino.WalkingArea;
        m_fMoveTime = Settings._ActiveTime;
        m_vTarget = m_pDino.RoomySpot(new(area.Left, area.Top, area.Width, 0));
    }

    public override void Update(float deltaTime)
    {
        if (RunTo(m_vTarget, Settings._Velocity, Settings._AnimSpeed, deltaTime)) m_pDino.Face(m_pDino.Cage._CageRoot.Position);
        m_fMoveTime -= deltaTime;
        if (m_fMoveTime < 0) m_pFSM.Change<FSMDinoStateFirstDay>();
    }

    public override void OnPointerDown() => GetPickedUp();
}

/// <summary>The dinosaur runs circles around a cage-mate that the player keeps picking up.</summary>
public sealed class FSMDinoStateNewDinoRunAround(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    Vector2 m_vCentre;
    float m_fMoveTime, m_fAngle;

    DinoStateNewDinoRunAround Settings => m_pDino._StateNewDinoFromReconstruction;

    /// <summary>The index spreads the runners evenly over the circle.</summary>
    public void Init(KroxyParkCageDino target, int index) =>
        (m_vCentre, m_fAngle) = (target.LocalPosition, 360f / Math.Max(1, m_pDino.Cage.NumDinosActive - 1) * index);

    public override void Enter() => m_fMoveTime = Settings._ActiveTime;

    public override void Update(float deltaTime)
    {
        m_fAngle += Settings._AngleVelocity * deltaTime;
        var target = m_vCentre + Maths.Rotate(Vector2.UnitY, m_fAngle) * Settings.Reach;
        RunTo(m_pDino.WalkingArea.Clamp(target), Settings._Velocity, Settings._AnimSpeed, deltaTime);
        m_fMoveTime -= deltaTime;
        if (m_fMoveTime < 0) m_pFSM.Change<FSMDinoStateFirstDay>();
    }

    public override void OnPointerDown() => GetPickedUp();
}
