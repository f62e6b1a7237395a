namespace Kroxy.Framework;

/// <summary>
/// One state of a <see cref="QelFiniteStateMachine{T}"/>. The pointer's calls are passed on by the machine's owner.
/// </summary>
public abstract class QelFiniteStateMachineState
{
    public virtual void Update(float deltaTime) { }
    public virtual void Enter() { }
    public virtual void Exit() { }
    public virtual void OnDestroy() { }
    public virtual void OnPointerDown() { }
    public virtual void OnPointerUp() { }
    public virtual void OnPointerClick() { }
    public virtual void OnObjectBecameDisabled() { }
    public virtual void OnObjectBecameActive() { }
}
