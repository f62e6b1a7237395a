/*
 * Entering picks a spot in the walking area and a random pace; each update then steps towards that
 * spot, and arrival hands over to the idle state with a random idle time.
 */
namespace Kroxy.Dinos;

/// <summary>It strolls to a spot where nobody else stands or is heading.</summary>
public sealed class FSMDinoStateWalking(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    Vector2 m_vTarget;
    float m_fPace;

    public override Vector2 Destination => m_vTarget;

    /// <summary>
    /// An injured dino walks by its own scale in place of the pace rolled on entry.
    /// </summary>
    float Velocity => MathF.Min(m_pDino._StateWalkingVelocity, m_pDino._Animator.TopWalkingSpeed)
        * (m_pDino.IsInjured ? m_pDino._StateWalkingVelocityInjuredScale : m_fPace);

    public override void Enter()
    {
        var (from, area) = (m_pDino.LocalPosition, m_pDino.WalkingArea);
        m_vTarget = RoomySpot(area);
        // A spot that is too near is pushed out along the same direction to the minimum distance.
        // The clamp has the last word, so beside an edge the walk may still be shorter.
        if (Vector2.Distance(from, m_vTarget) < m_pDino._StateWalkingMinDist)
            m_vTarget = area.Clamp(from + Maths.Direction(m_vTarget - from) * m_pDino._StateWalkingMinDist);
        m_fPace = Dice.Range(8, 13) / 10f;
        m_pDino.Face(m_pDino.Position + m_vTarget - from);
    }

    public override void Update(float deltaTime)
    {
        if (!StepTo(m_vTarget, Velocity, deltaTime)) return;
        var (least, most) = m_pDino._CommonSettings._WalkToIdleMinMaxTime;
        m_pFSM.Change<FSMDinoStateIdle>().MaxIdleTime = Dice.Range(least, most);
    }

    public override void OnPointerDown() => GetPickedUpUnlessInjured();
    public override void EvThrewDinoHitTheGround(KroxyParkCageDino thrown) => FleeFrom(thrown);
}
