namespace Kroxy.UI;

/// <summary>
/// Turns the progress of an <see cref="ObjectInOutGroup"/> into one thing that can be seen. It keeps no time itself.
/// </summary>
public abstract class ObjectInOut : Component
{
    protected ObjectInOutGroup? m_pInOutGroup;

    /// <summary>Called once, before any progress: the moment to note how the target was designed.</summary>
    public virtual void Init(ObjectInOutGroup group) => m_pInOutGroup = group;

    /// <summary>Shows a progress: 0 is out, 1 is in.</summary>
    public abstract void SetTransition(float progress);

    /// <summary>Puts the target back at rest.</summary>
    public virtual void ResetComponent() => SetTransition(0);

    public virtual void StartTransitionIn() { }
    public virtual void StartTransitionOut() { }
    public virtual void SetStateOut() { }
    public virtual void SetStateIn() { }
}

/// <summary>A plain number that follows the group, for code to read.</summary>
public sealed class ObjectInOutValue : ObjectInOut
{
    public Curve _Anim = Curve.Linear;

    public float Value { get; private set; }

    public override void Init(ObjectInOutGroup group)
    {
        base.Init(group);
        SetTransition(0);
    }

    public override void SetTransition(float progress) => Value = _Anim.Evaluate(progress);
}
