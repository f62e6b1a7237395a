/*
 * Settles the team when the player starts or leaves, and reopens it if the matchmaker is closed. A
 * pressed slot is passed on together with the arena, so listeners know whose slot it is.
 */
namespace Kroxy.ArenaOnline;

/// <summary>Before a battle against another player.</summary>
public sealed class ArenaNetworkDinosSelector : DinosSelector
{
    public static QelEvent<int, ArenaNetworkManager> EventSlotPressed;

    public ArenaNetworkManager _Arena = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        ArenaNetworkButtonStartBattle.EventButtonPressed.Listen(this, Settle);
        ArenaNetworkButtonBackToPark.EventButtonPressed.Listen(this, Settle);
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(this, Reopen);
    }

    protected override void EvSlotPressed(int place) => EventSlotPressed.FastInvoke(place, _Arena);
}
