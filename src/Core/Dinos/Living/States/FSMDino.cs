namespace Kroxy.Dinos;

/// <summary>The mind of a dinosaur in its cage. It begins with a walk.</summary>
public sealed class FSMDino : QelFiniteStateMachine<KroxyParkCageDino>
{
    public FSMDino(KroxyParkCageDino dino) : base(dino)
    {
        AddState(typeof(FSMDinoStateIdle), new FSMDinoStateIdle(this, dino));
        AddState(typeof(FSMDinoStateWalking), StateCurrent = new FSMDinoStateWalking(this, dino));
    }

    /// <summary>Null once the dinosaur is destroyed.</summary>
    public FSMDinoState? State => (FSMDinoState?)StateCurrent;

    /// <summary>Enters a state and hands it back, to be told the details.</summary>
    public T Change<T>() where T : FSMDinoState
    {
        ChangeState<T, FSMDinoStateIdle>();
        return GetState<T>()!;
    }
}
