namespace Kroxy.Visitors;

/// <summary>The visitor dashes to a sight, takes it in for a moment, and cheers in the way of <typeparamref name="T"/>.</summary>
public abstract class FSMHumanStateDash<T>(FSMHuman machine, KroxyHuman human) : FSMHumanState(machine, human)
    where T : FSMHumanState
{
    Vector2 m_vStartPostion;
    float m_fTimer, m_fMaxTranslateTime, m_fDelayHappyTime;

    public override void Enter()
    {
        (m_fTimer, m_vStartPostion) = (0, m_pHuman.Position);
        (m_fDelayHappyTime, m_fMaxTranslateTime) = (Dice.Range(5, 11) / 10f, Settings.GetNewDinoTranslateTime());
        float cells = Vector2.Distance(m_vStartPostion, m_pHuman.Route.DestPosition) / KroxyCameraPark.CELL_SIZE_X;
        m_fMaxTranslateTime *= MathF.Max(cells, 1);   // through a broad window, some are seen to come from far away
        foreach (var child in m_pHuman.Childs) child.IsHurrying = true;
    }

    public override void Update(float deltaTime)
    {
        if (m_fTimer < m_fMaxTranslateTime) Dash(deltaTime);
        else if ((m_fDelayHappyTime -= deltaTime) <= 0) m_pFSM.Change<T>();
    }

    public override void Exit()
    {
        foreach (var child in m_pHuman.Childs) child.IsHurrying = false;
    }

    void Dash(float deltaTime)
    {
        m_fTimer += deltaTime;
        float share = Settings._NewDinoCombinedTranslateAnim.Evaluate(m_fTimer / m_fMaxTranslateTime);
        m_pHuman.Position = Maths.Lerp(m_vStartPostion, m_pHuman.Route.DestPosition, share);
        if (m_fTimer < m_fMaxTranslateTime) return;
        m_pHuman.Position = m_pHuman.Route.DestPosition;
        m_pHuman.ShowHumanBack();
    }
}

/// <summary>The dash to a show in a cage, or to a party.</summary>
public sealed class FSMHumanStateCageEvent(FSMHuman machine, KroxyHuman human)
    : FSMHumanStateDash<FSMHumanStateHappyJump>(machine, human);

/// <summary>The dash to a new dinosaur, or to a booth that has grown.</summary>
public sealed class FSMHumanStateNewDino(FSMHuman machine, KroxyHuman human)
    : FSMHumanStateDash<FSMHumanStateHappyNewDino>(machine, human);

/// <summary>The visitor jumps with both arms in the air.</summary>
public abstract class FSMHumanStateJumping(FSMHuman machine, KroxyHuman human) : FSMHumanState(machine, human)
{
    const string Clip = "cheer";

    float m_fJumpTime;

    public override void Enter()
    {
        m_fJumpTime = 0;
        m_pHuman._Figure.Pose(Clip, m_pHuman._Figure._Front.Motion!.LengthOf(Clip) / Settings._JumpTime);
    }

    public override void Update(float deltaTime)
    {
        m_fJumpTime += deltaTime;
        m_pHuman._Figure._Human.LocalPosition = new(0, Settings._JumpAnim.Evaluate(m_fJumpTime / Settings._JumpTime));
        if (m_fJumpTime < Settings._JumpTime) return;
        m_fJumpTime = 0;
        EvLanded();
    }

    public override void Exit() => m_pHuman._Figure._Human.LocalPosition = Vector2.Zero;

    protected abstract void EvLanded();
}

/// <summary>One jump for joy.</summary>
public sealed class FSMHumanStateHappyJump(FSMHuman machine, KroxyHuman human) : FSMHumanStateJumping(machine, human)
{
    public override void Enter()
    {
        base.Enter();
        if (m_pHuman.SelectedHappyMoodSprite is { } about) m_pHuman.PlayMoodHappy(about);
        else m_pHuman.PlayMoodExited();
        m_pHuman.SelectedHappyMoodSprite = null;
        m_pHuman.SwitchChildrenToState<FSMChildStateIdle>();
    }

    protected override void EvLanded() => m_pHuman.EvStateHappyJumpCompleted();
}

/// <summary>Jump after jump; one of them may shake coins from its pockets.</summary>
public sealed class FSMHumanStateHappyNewDino(FSMHuman machine, KroxyHuman human) : FSMHumanStateJumping(machine, human)
{
    int m_nJumpsLeft, m_nJumpsDropItems;

    public override void Enter()
    {
        base.Enter();
        m_nJumpsLeft = Dice.Range(Settings._HappyNewDinoMinMaxJumps.Min, Settings._HappyNewDinoMinMaxJumps.Max);
        m_nJumpsDropItems = Dice.Range(0, m_nJumpsLeft + 1);
        m_pHuman.PlayMoodExited();
        m_pHuman.ShowHumanBack();
        m_pHuman.SwitchChildrenToState<FSMChildStateCageView>();
    }

    protected override void EvLanded()
    {
        if (--m_nJumpsDropItems == 0) m_pHuman.EvStateHappyNewDinoDropItems();
        if (--m_nJumpsLeft <= 0) m_pHuman.EvStateHappyNewDinoCompleted();
    }
}
