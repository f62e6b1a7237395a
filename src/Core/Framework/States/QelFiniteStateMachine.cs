using System.Reflection;

namespace Kroxy.Framework;

/// <summary>
/// The mind of a creature: one state at a time, one object per class of state. A state is made when it is first wanted,
/// by its public constructor of (machine, context). The owner calls <see cref="Start"/>, <see cref="Update"/> and the rest.
/// </summary>
public class QelFiniteStateMachine<T>(T context) where T : class
{
    readonly Dictionary<Type, QelFiniteStateMachineState> m_vStates = [];

    public T Context => context;

    /// <summary>A derived machine sets it to choose the first state without entering it.</summary>
    public QelFiniteStateMachineState? StateCurrent { get; protected set; }

    /// <inheritdoc cref="ChangeState(Type, Type)"/>
    public void ChangeState<TState, TDefault>()
        where TState : QelFiniteStateMachineState where TDefault : QelFiniteStateMachineState =>
        ChangeState(typeof(TState), typeof(TDefault));

    /// <summary>Changes to a state or, if that cannot be made, to a fallback that the machine already has.</summary>
    public void ChangeState(Type? state, Type fallback)
    {
        var next = state is null ? null : GetState(state) ?? MakeState(state);
        if (next is null) Log.Error($"{GetType().Name} -> The state {state?.Name} cannot be made.");
        ChangeState(next ?? m_vStates[fallback]);
    }

    /// <summary>Leaves the current state and enters this one, even if they are the same.</summary>
    public void ChangeState(QelFiniteStateMachineState state)
    {
        StateCurrent?.Exit();
        StateCurrent = state;
        state.Enter();
    }

    /// <summary>Null if the state has not been made yet.</summary>
    public TState? GetState<TState>() where TState : QelFiniteStateMachineState => GetState(typeof(TState)) as TState;

    public void Start() => StateCurrent?.Enter();
    public void Stop() => StateCurrent?.Exit();
    public void Update(float deltaTime) => StateCurrent?.Update(deltaTime);

    public void OnDestroy()
    {
        StateCurrent?.OnDestroy();
        StateCurrent = null;
    }

    protected QelFiniteStateMachineState? GetState(Type type) => m_vStates.GetValueOrDefault(type);

    /// <summary>The first state registered for a class stays.</summary>
    protected void AddState(Type type, QelFiniteStateMachineState? state)
    {
        if (state is not null) m_vStates.TryAdd(type, state);
    }

    QelFiniteStateMachineState? MakeState(Type type)
    {
        if (type.IsAbstract || type.GetConstructor([GetType(), context.GetType()]) is not { } constructor) return null;
        AddState(type, ConstructorInvoker.Create(constructor).Invoke(this, context) as QelFiniteStateMachineState);
        return GetState(type);
    }
}
