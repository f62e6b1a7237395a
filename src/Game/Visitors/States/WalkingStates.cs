namespace Kroxy.Visitors;

/// <summary>The visitor stands about for a while, though not in the middle of a fright.</summary>
public sealed class FSMHumanStateIdle(FSMHuman machine, KroxyHuman human) : FSMHumanState(machine, human)
{
    float m_fTimer;

    public float MaxIdleTime { get; set; } = 1;

    public override void Enter() => m_fTimer = m_pHuman.VelocityDeltaScale > 1 && float.IsFinite(MaxIdleTime) ? MaxIdleTime : 0;

    public override void Update(float deltaTime)
    {
        m_fTimer += deltaTime;
        if (m_fTimer >= MaxIdleTime) m_pHuman.EvStateIdleCompleted();
    }

    public override void EvScaredByWalkingDinoHuman(KroxyHumanDino dino) => m_pHuman.SwitchToStateScaredByDino(dino);
}

/// <summary>The visitor walks to the next point, and calms down on the way.</summary>
public sealed class FSMHumanStateWalking(FSMHuman machine, KroxyHuman human) : FSMHumanState(machine, human)
{
    public override void Update(float deltaTime)
    {
        if (Step(deltaTime * m_pHuman.VelocityDeltaScale)) m_pHuman.EvStateWalkingCompleted();
        if (m_pHuman.VelocityDeltaScale <= 1) return;
        float calmer = Maths.Lerp(m_pHuman.VelocityDeltaScale, 1, Settings._ClickActionScaredDecelerationRate * deltaTime);
        m_pHuman.VelocityDeltaScale = calmer <= 1.01f ? 1 : calmer;
    }

    public override void EvTriggerClickEvent()
    {
        m_pHuman.VelocityDeltaScale = Settings._ClickActionScaredAcceleration;
        m_pHuman.PlayMoodScared();
    }

    public override void EvScaredByWalkingDinoHuman(KroxyHumanDino dino) => m_pHuman.SwitchToStateScaredByDino(dino);
}

/// <summary>The visitor walks straight to a point that may be many cells away, and can be seen all along.</summary>
public sealed class FSMHumanStateWalkingToNavPoint(FSMHuman machine, KroxyHuman human) : FSMHumanState(machine, human)
{
    public override void Enter() => m_pHuman.AlwaysVisible = true;
    public override void Exit() => m_pHuman.AlwaysVisible = false;

    public override void Update(float deltaTime)
    {
        if (Step(deltaTime)) m_pHuman.EvStateWalkingToNavPointCompleted();
    }
}

/// <summary>The visitor runs for dear life as far as the next point. The children think that great fun.</summary>
public sealed class FSMHumanStateScaredByDino(FSMHuman machine, KroxyHuman human) : FSMHumanState(machine, human)
{
    public override void Enter()
    {
        m_pHuman.VelocityDeltaScale = Settings._ClickActionScaredAcceleration;
        m_pHuman.PlayMoodScared();
        m_pHuman.PlayAllChildrenHappy();
    }

    public override void Update(float deltaTime)
    {
        if (Step(deltaTime * m_pHuman.VelocityDeltaScale)) m_pHuman.EvStateWalkingCompleted();
    }
}
