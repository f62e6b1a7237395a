/*
 * Runs a child's behaviour as one state at a time. The constructor builds each state once and
 * files it under its type, which KroxyHumanChild.SwitchToState uses to pick it. The gate and cage
 * states end by calling Follow, which leads to the child's own StateFollow. Because the state
 * objects are reused, Enter has to reset whatever fields a state keeps.
 */
namespace Kroxy.Visitors;

/// <summary>The mind of a child.</summary>
public sealed class FSMChild : QelFiniteStateMachine<KroxyHumanChild>
{
    public FSMChild(KroxyHumanChild child) : base(child)
    {
        AddState(typeof(FSMChildStateOpenGate), new FSMChildStateOpenGate(child));
        AddState(typeof(FSMChildStateCageView), new FSMChildStateCageView(child));
        AddState(typeof(FSMChildStateFollow), new FSMChildStateFollow(child));
        AddState(typeof(FSMChildStateFollowADHD), new FSMChildStateFollowADHD(child));
        AddState(typeof(FSMChildStateIdle), StateCurrent = new FSMChildStateIdle(child));
    }
}

/// <summary>Something a child is doing.</summary>
public abstract class FSMChildState(KroxyHumanChild child) : QelFiniteStateMachineState
{
    protected readonly KroxyHumanChild m_pChild = child;

    protected KroxyHuman Parent => m_pChild.Parent;

    protected void Follow() => m_pChild.SwitchToState(m_pChild.StateFollow);
}

/// <summary>The child stands still.</summary>
public sealed class FSMChildStateIdle(KroxyHumanChild child) : FSMChildState(child);

/// <summary>The child keeps a step behind whoever is ahead.</summary>
public sealed class FSMChildStateFollow(KroxyHumanChild child) : FSMChildState(child)
{
    public override void Update(float deltaTime)
    {
        var ahead = m_pChild.ChildIndex == 0 ? Parent.Position : Parent.Childs[m_pChild.ChildIndex - 1].Position;
        // DistanceFromParent is negative, so the target lies short of the one ahead: for a child
        // at 0, the one ahead at 10 and a distance of -2, it is 8. A child at 9 also gets 8 and
        // backs off.
        var target = ahead + Maths.Direction(ahead - m_pChild.Position) * m_pChild.DistanceFromParent;
        m_pChild.StepTo(Maths.MoveTowards(m_pChild.Position, target, Parent.VelocityDeltaScale * m_pChild.Speed * deltaTime));
    }
}

/// <summary>The child darts from one point of a circle around its grown-up to another.</summary>
public sealed class FSMChildStateFollowADHD(KroxyHumanChild child) : FSMChildState(child)
{
    Vector2 m_vStart, m_vDestination;
    float m_fTimer;

    public override void Enter() => SetOff(m_pChild.Position - Parent.Position);

    public override void Update(float deltaTime)
    {
        // The timer is the share of the leg covered, so Speed means legs per second here: at 2, a
        // leg takes half a second.
        m_fTimer += m_pChild.Speed * deltaTime;
        m_pChild.StepTo(Parent.Position + Maths.Lerp(m_vStart, m_vDestination, m_fTimer));
        if (m_fTimer >= 1) SetOff(m_vDestination);
    }

    void SetOff(Vector2 from) => (m_vStart, m_vDestination, m_fTimer) = (from, Dice.OnCircle * m_pChild.DistanceFromParent, 0);
}

/// <summary>The child runs up to the fence, and is glad once.</summary>
public sealed class FSMChildStateCageView(KroxyHumanChild child) : FSMChildState(child)
{
    Vector2 m_vViewPoint;
    float m_fTimer, m_fHappyTime;

    public override void Enter()
    {
        var point = Parent.Route.CurrentNavPoint!;
        m_vViewPoint = (point.Cell is KroxyParkCell_Cage cage ? cage._NavPointViewArea : point).PositionForHuman;
        // A draw of 0 is raised slightly, because Update needs a timer below this time, which
        // could never happen at 0.
        m_fHappyTime = MathF.Max(Dice.Value, float.Epsilon) * m_pChild._Settings._StateCageView_WaitTime;
        (m_fTimer, m_pChild.LocalRotation) = (0, 0);
        m_pChild._Figure.Pose(Dice.Chance(0.5f) ? "point" : "cheer");
    }

    public override void Update(float deltaTime)
    {
        m_pChild.Position = Maths.MoveTowards(m_pChild.Position, m_vViewPoint, m_pChild.Speed * deltaTime);
        // Passes only in the update whose span reaches m_fHappyTime: for 1.0 and steps of 0.03,
        // the one at 0.98 passes and the next, at 1.01, does not. A child out of sight just then
        // goes without.
        if (m_pChild.IsVisible && m_fTimer < m_fHappyTime && m_fHappyTime <= m_fTimer + deltaTime) m_pChild.PlayMoodHappy();
        m_fTimer += deltaTime;
        if (m_fTimer > m_pChild._Settings._StateCageView_WaitTime) Follow();
    }
}

/// <summary>The child takes its place in the queue, right behind its grown-up.</summary>
public sealed class FSMChildStateOpenGate(KroxyHumanChild child) : FSMChildState(child)
{
    public override void Enter()
    {
        // The negative distance puts the child behind, against the walking direction. Follow then
        // leaves this state at once.
        m_pChild.Position = Parent.Position + Parent.Route.NormalizedDir * m_pChild.DistanceFromParent;
        Follow();
    }
}
