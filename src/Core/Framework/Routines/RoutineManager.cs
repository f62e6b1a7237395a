namespace Kroxy.Framework;

/// <summary>Runs routines that must go on when the object that started them is hidden.</summary>
public sealed class RoutineManager : TSingleton<RoutineManager>
{
    public Routine StartChildRoutine(IEnumerator<Wait> steps) => StartRoutine(steps);
    public void StopChildRoutine(Routine? routine) => routine?.Stop();
    public void StopAllChildRoutines() => StopAllRoutines();
}
