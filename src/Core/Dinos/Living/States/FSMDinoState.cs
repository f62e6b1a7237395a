namespace Kroxy.Dinos;

/// <summary>Something a dinosaur is busy with. Points are in the coordinates of the cage's root.</summary>
public abstract class FSMDinoState(FSMDino machine, KroxyParkCageDino dino) : QelFiniteStateMachineState
{
    protected readonly FSMDino m_pFSM = machine;
    protected readonly KroxyParkCageDino m_pDino = dino;

    /// <summary>Where it is going to stand, so that its cage-mates can choose another spot.</summary>
    public virtual Vector2 Destination => m_pDino.LocalPosition;

    public virtual void EvThrewDinoHitTheGround(KroxyParkCageDino thrown) { }

    /// <summary>One frame's way toward a point; true once it stands there.</summary>
    protected bool StepTo(Vector2 target, float velocity, float deltaTime)
    {
        var from = m_pDino.LocalPosition;
        var to = m_pDino.LocalPosition = Maths.MoveTowards(from, target, velocity * deltaTime);
        m_pDino.UpdateLookDir();
        if (deltaTime > 0) m_pDino._Animator.Move(Vector2.Distance(from, to) / deltaTime);
        return to == target;
    }

    /// <summary>The same at a run, which is no faster than its legs can go.</summary>
    protected bool RunTo(Vector2 target, float velocity, float animSpeed, float deltaTime) =>
        StepTo(target, MathF.Min(velocity, m_pDino._Animator.RunSpeed * animSpeed), deltaTime);

    protected void GetPickedUp() => m_pFSM.Change<FSMDinoStateGrabbed>();

    protected void GetPickedUpUnlessInjured()
    {
        if (!m_pDino.IsInjured) GetPickedUp();
    }

    protected void FleeFrom(KroxyParkCageDino thrown)
    {
        if (thrown != m_pDino && m_pDino is { IsInjured: false, IsShown: true, IsActive: true })
            m_pFSM.Change<FSMDinoStateScared>().Init(thrown.LocalPosition);
    }
}
