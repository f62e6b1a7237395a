namespace Kroxy.Dinos;

/// <summary>The dinosaur strolls to a spot where nobody else stands or is heading.</summary>
public sealed class FSMDinoStateWalking(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    /// <summary>How many times longer the way may become by stepping aside, before the dinosaur gives up on its goal.</summary>
    const float Patience = 1.4f;

    /// <summary>How far it likes to walk; it goes farther only to get out of a crowd.</summary>
    static readonly Vector2 Stroll = new(1.4f, 0.7f);

    Vector2 m_vTarget;
    float m_fPace, m_fWayLeft;

    public override Vector2 Destination => m_vTarget;

    float Velocity => MathF.Min(m_pDino._StateWalkingVelocity, m_pDino._Animator.TopWalkingSpeed)
        * (m_pDino.IsInjured ? m_pDino._StateWalkingVelocityInjuredScale : m_fPace);

    public override void Enter()
    {
        var (from, area) = (m_pDino.LocalPosition, m_pDino.WalkingArea);
        m_vTarget = m_pDino.RoomySpot(area, wish: from + Dice.OnCircle * Stroll);
        if (Vector2.Distance(from, m_vTarget) < m_pDino._StateWalkingMinDist)
            m_vTarget = area.Clamp(from + Maths.Direction(m_vTarget - from) * m_pDino._StateWalkingMinDist);
        m_fPace = Dice.Range(8, 13) / 10f;
        m_fWayLeft = Vector2.Distance(from, m_vTarget) * Patience;
        m_pDino.Face(m_pDino.Position + m_vTarget - from);
    }

    public override void Update(float deltaTime)
    {
        StepTo(CheckNearestDino(), Velocity, deltaTime);
        m_fWayLeft -= Velocity * deltaTime;
        if (m_fWayLeft > 0 && m_pDino.LocalPosition != m_vTarget) return;
        var (least, most) = m_pDino._CommonSettings._WalkToIdleMinMaxTime;
        m_pFSM.Change<FSMDinoStateIdle>().MaxIdleTime = Dice.Range(least, most);
    }

    public override void OnPointerDown() => GetPickedUpUnlessInjured();
    public override void EvThrewDinoHitTheGround(KroxyParkCageDino thrown) => FleeFrom(thrown);

    /// <summary>The point to aim at: the goal, or beside it for as long as a cage-mate is in the way.</summary>
    Vector2 CheckNearestDino()
    {
        if (m_pDino.Cage.FindNearestDino(m_pDino) is not { IsInPlay: false } nearest) return m_vTarget;
        var (away, way) = (m_pDino.Position - nearest.Position, m_vTarget - m_pDino.LocalPosition);
        float girth = (m_pDino._Posture.Girth + nearest._Posture.Girth) / 2;
        float closeness = 1 - away.Length() / (girth * m_pDino._StateWalkingMinDinoDistance);
        if (closeness <= 0) return m_vTarget;
        var across = new Vector2(-way.Y, way.X);
        float side = Math.Clamp(Vector2.Dot(Maths.Direction(across), away) * 8, -1, 1);
        return m_pDino.WalkingArea.Clamp(m_vTarget + across * side * closeness * 2);
    }
}
