namespace Kroxy.Visitors;

/// <summary>The mind of a visitor. It begins with a moment of standing about.</summary>
public sealed class FSMHuman : QelFiniteStateMachine<KroxyHuman>
{
    // The states of every day are made at once, so that a walk through the park costs no memory.
    public FSMHuman(KroxyHuman human) : base(human)
    {
        AddState(typeof(FSMHumanStateCageView), new FSMHumanStateCageView(this, human));
        AddState(typeof(FSMHumanStateFoodBooth), new FSMHumanStateFoodBooth(this, human));
        AddState(typeof(FSMHumanStateWalking), new FSMHumanStateWalking(this, human));
        AddState(typeof(FSMHumanStateIdle), StateCurrent = new FSMHumanStateIdle(this, human));
    }

    /// <summary>Enters a state and hands it back, to be told the details.</summary>
    public T Change<T>() where T : FSMHumanState
    {
        Context._Figure.Pose(null);
        ChangeState<T, FSMHumanStateIdle>();
        return GetState<T>()!;
    }

    /// <summary>Stands about for so many seconds, now and at every later pause.</summary>
    public void Rest(float seconds) => Change<FSMHumanStateIdle>().MaxIdleTime = seconds;
}

/// <summary>Something a visitor is doing. What startles it is passed to the state, which may take no notice.</summary>
public abstract class FSMHumanState(FSMHuman machine, KroxyHuman human) : QelFiniteStateMachineState
{
    protected readonly FSMHuman m_pFSM = machine;
    protected readonly KroxyHuman m_pHuman = human;

    protected KroxyHumanSettingsSO Settings => m_pHuman._Settings;

    public virtual void EvTriggerClickEvent() { }
    public virtual void EvScaredByDinoInCage() { }
    public virtual void EvScaredByWalkingDinoHuman(KroxyHumanDino dino) { }

    public override void OnDestroy() => Exit();

    /// <summary>Takes a step toward the destination; true once it stands there.</summary>
    protected bool Step(float seconds)
    {
        m_pHuman.StepTo(Maths.MoveTowards(m_pHuman.Position, m_pHuman.Route.DestPosition, m_pHuman.Speed * seconds));
        return m_pHuman.Route.HasArrived;
    }
}
