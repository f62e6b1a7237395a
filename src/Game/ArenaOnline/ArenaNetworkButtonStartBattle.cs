namespace Kroxy.ArenaOnline;

/// <summary>Starts a battle against another player.</summary>
public sealed class ArenaNetworkButtonStartBattle : Component
{
    public static QelEvent EventButtonPressed;
}
