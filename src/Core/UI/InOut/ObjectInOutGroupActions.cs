namespace Kroxy.UI;

/// <summary>Something an <see cref="ObjectInOutGroup"/> does at a fixed moment of its life.</summary>
public abstract class IObjectInOutGroupAction : Component
{
    /// <summary>Creation, start, shown, hidden, arrived in, arrived out.</summary>
    public enum ETriggerAction { AWAKE, START, ENABLE, DISABLE, TRANSITION_IN, TRANSITION_OUT }

    public ETriggerAction _TriggerAction;

    public abstract void PerformAction(ObjectInOutGroup group);
}

/// <summary>Switches its own object off.</summary>
public sealed class ObjectInOutGroupAction_Hide : IObjectInOutGroupAction
{
    public override void PerformAction(ObjectInOutGroup group) => Object.SetActive(false);
}

/// <summary>
/// Spare: the game uses <see cref="ObjectInOutGroupAction_Hide"/>. Spares an idle group its ticks; the next transition
/// wakes it.
/// </summary>
public sealed class ObjectInOutGroupAction_Disable : IObjectInOutGroupAction
{
    public override void PerformAction(ObjectInOutGroup group) => group.Enabled = false;
}

/// <summary>Spare: the game uses <see cref="ObjectInOutGroupAction_Hide"/>. Destroys its own object.</summary>
public sealed class ObjectInOutGroupAction_Destroy : IObjectInOutGroupAction
{
    public override void PerformAction(ObjectInOutGroup group) => Destroy(Object);
}

/// <summary>Spare: the game uses <see cref="ObjectInOutGroupAction_Hide"/>. Destroys some objects, once.</summary>
public sealed class ObjectInOutGroupAction_DestroyObjects : IObjectInOutGroupAction
{
    public SceneObject?[] _Objects = [];

    public override void PerformAction(ObjectInOutGroup group)
    {
        foreach (var doomed in _Objects) Destroy(doomed);
        _Objects = [];
    }
}

/// <summary>Spare: the game calls <see cref="ObjectInOutGroup.SetStateIn"/>. Jumps in.</summary>
public sealed class ObjectInOutGroupAction_SetIn : IObjectInOutGroupAction
{
    public override void PerformAction(ObjectInOutGroup group) => group.SetStateIn();
}

/// <summary>Jumps out.</summary>
public sealed class ObjectInOutGroupAction_SetOut : IObjectInOutGroupAction
{
    public override void PerformAction(ObjectInOutGroup group) => group.SetStateOut();
}

/// <summary>Starts to show.</summary>
public sealed class ObjectInOutGroupAction_StartIn : IObjectInOutGroupAction
{
    public override void PerformAction(ObjectInOutGroup group) => group.StartTransitionIn();
}

/// <summary>Spare: the game calls <see cref="ObjectInOutGroup.StartTransitionOut"/>. Starts to hide.</summary>
public sealed class ObjectInOutGroupAction_StartOut : IObjectInOutGroupAction
{
    public override void PerformAction(ObjectInOutGroup group) => group.StartTransitionOut();
}

/// <summary>Starts to hide after some seconds of game time: a notice that goes away by itself.</summary>
public sealed class ObjectInOutGroupAction_StartOutDelay : IObjectInOutGroupAction
{
    public float _Delay = 2;

    public override void PerformAction(ObjectInOutGroup group) => StartRoutine(DelayStartTransitionOut(group));

    IEnumerator<Wait> DelayStartTransitionOut(ObjectInOutGroup group)
    {
        yield return Wait.Seconds(_Delay);
        group.StartTransitionOut();
    }
}

/// <summary>
/// Spare: the game sets <see cref="ObjectInOutGroup.AnimationTime"/>. Changes the pace, for a hide that is faster or
/// slower than the show.
/// </summary>
public sealed class ObjectInOutGroupAction_SetInOutTime : IObjectInOutGroupAction
{
    public float _NewAnimationTime = 0.25f;

    public override void PerformAction(ObjectInOutGroup group) => group.AnimationTime = _NewAnimationTime;
}
