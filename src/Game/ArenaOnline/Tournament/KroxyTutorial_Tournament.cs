/*
 * Turns the tutorial's unlocking step into an event, to which the tournament's tent listens.
 */
namespace Kroxy.ArenaOnline;

public sealed class KroxyTutorial_Tournament : KroxyTutorial_UnlockArenaPlace
{
    public static QelEvent EventUnlockPlace;

    protected override void UnlockPlace() => EventUnlockPlace.FastInvoke();
}
