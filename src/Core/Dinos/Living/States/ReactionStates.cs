/*
 * Three runs that end in FSMDinoStateIdle. Each hands a target and a speed to RunTo on every
 * update and acts when that reports arrival. The fright then picks a new target and ends by the
 * clock, while the other two end at their first target. The fright and the charge get their target
 * from Init, which has to run before the first Update; the run to the visitors works out its own
 * in Enter.
 */
namespace Kroxy.Dinos;

/// <summary>The dinosaur bolts from where a thrown cage-mate has landed, and then to and fro until it has calmed down.</summary>
public sealed class FSMDinoStateScared(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    Vector2 m_vTarget;
    float m_fMoveTime, m_fVelocity;

    DinoStateSettingsScared Settings => m_pDino._StateScared;

    public void Init(Vector2 hitGroundPosition)
    {
        var (from, area) = (m_pDino.LocalPosition, m_pDino.WalkingArea);
        // Straight away from the landing, by the height of the walking area; near an edge the
        // clamp shortens or bends the way.
        HeadFor(area.Clamp(from + Maths.Direction(from - hitGroundPosition) * area.Height));
    }

    public override void Enter() => m_fMoveTime = Dice.Range(Settings._MinMaxTime.X, Settings._MinMaxTime.Y);

    public override void Update(float deltaTime)
    {
        if (RunTo(m_vTarget, m_fVelocity, Settings._AnimSpeed, deltaTime)) HeadFor(Dice.In(m_pDino.WalkingArea));
        m_fMoveTime -= deltaTime;
        if (m_fMoveTime < 0) m_pFSM.Change<FSMDinoStateIdle>();
    }

    public override void OnPointerDown() => GetPickedUpUnlessInjured();

    /// <summary>
    /// The speed is rolled anew for each leg, so the pace changes at every turn.
    /// </summary>
    void HeadFor(Vector2 target) =>
        (m_vTarget, m_fVelocity) = (target, Dice.Range(Settings._MinMaxVelocity.X, Settings._MinMaxVelocity.Y));
}

/// <summary>The dinosaur runs as near to the watching visitors as it can get, and roars.</summary>
public sealed class FSMDinoStateRunToScareHumans(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    Vector2 m_vTarget;
    float m_fVelocity;

    public override void Enter()
    {
        var cage = m_pDino.Cage;
        // The viewing point is turned into the cage's own coordinates, then pulled to the closest
        // place where the dinosaur may walk.
        m_vTarget = m_pDino.WalkingArea.Clamp(cage._CageRoot.ToLocal(cage._NavPointViewArea.Position));
        m_fVelocity = Dice.Range(m_pDino._StateScared._MinMaxVelocity.X, m_pDino._StateScared._MinMaxVelocity.Y);
    }

    public override void Update(float deltaTime)
    {
        if (!RunTo(m_vTarget, m_fVelocity, m_pDino._StateScared._AnimSpeed, deltaTime)) return;
        m_pDino._StateCageEventOnFocus?.OnEventCompleted(m_pDino);
        m_pFSM.Change<FSMDinoStateIdle>().MaxIdleTime = 2.5f;
    }
}

/// <summary>The dinosaur charges at a cage-mate that does the same, and they butt heads in the middle.</summary>
public sealed class FSMDinoStateAttackDino(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    DinoStateAttackDinoSO m_pSettings = null!;
    Vector2 m_vTarget;

    public void Init(KroxyParkCageDino target, DinoStateAttackDinoSO settings)
    {
        var way = target.Position - m_pDino.Position;
        // Each runs half the way, less a share of its own half length. With 6 between them, a
        // width of 2 and a modifier of 0.75, that is 3 - 0.75 = 2.25, which leaves room for the
        // heads.
        float distance = way.Length() / 2 - m_pDino.SpriteBounds.Width / 2 * settings._SizeModifier;
        (m_vTarget, m_pSettings) = (m_pDino.LocalPosition + Maths.Direction(way) * distance, settings);
    }

    public override void Update(float deltaTime)
    {
        if (!RunTo(m_vTarget, m_pSettings._Velocity, m_pSettings._AnimSpeed, deltaTime)) return;
        m_pFSM.Change<FSMDinoStateIdle>().MaxIdleTime = 2;
        // Asked for after the change of state, so that entering idle cannot replace the attack.
        m_pDino._Animator.Perform("attack");
    }
}
