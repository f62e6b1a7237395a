namespace Kroxy.Framework;

/// <summary>
/// Spare: the game uses <see cref="RoutineManager"/>. An object made to run one routine. It stays when the routine ends,
/// until its owner destroys it.
/// </summary>
public sealed class ObjectRoutineHandler : Component
{
    public QelEvent<ObjectRoutineHandler> EventDestroyed;

    public IEnumerator<Wait>? ChildEnumerator { get; private set; }

    public static ObjectRoutineHandler StartRoutine(IEnumerator<Wait> steps, bool surviveLoads)
    {
        var handler = new SceneObject(nameof(ObjectRoutineHandler)).Add<ObjectRoutineHandler>();
        handler.StartChildRoutine(steps);
        if (surviveLoads) handler.Object.SurviveLoads();
        return handler;
    }

    public Routine StartChildRoutine(IEnumerator<Wait> steps) => StartRoutine(ChildEnumerator = steps);
    public void Destroy() => Destroy(Object);

    protected override void OnDestroyed() => EventDestroyed.FastInvoke(this);
}
