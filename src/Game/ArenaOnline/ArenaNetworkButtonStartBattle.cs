namespace Kroxy.ArenaOnline;

/// <summary>Starts a battle against another player.</summary>
public sealed class ArenaNetworkButtonStartBattle : Component
{
    public static QelEvent EventButtonPressed;

    /// <summary>The button has gone after a press: the search may begin.</summary>
    public static QelEvent EventButtonEndHiding;

    /// <summary>Both teams stand: the panels come, and the countdown runs.</summary>
    public static QelEvent EventStartBattle;
}
