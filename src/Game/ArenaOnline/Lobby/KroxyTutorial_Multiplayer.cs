/*
 * Raises EventUnlockPlace, to which the online arena's building listens, when the base class calls
 * UnlockPlace.
 */
namespace Kroxy.ArenaOnline;

public sealed class KroxyTutorial_Multiplayer : KroxyTutorial_UnlockArenaPlace
{
    public static QelEvent EventUnlockPlace;

    protected override string RemoteKey => "UnlockXP_ArenaMulti";

    protected override void UnlockPlace() => EventUnlockPlace.FastInvoke();
}
