namespace Kroxy.Arena;

/// <summary>Starts a battle against the computer.</summary>
public sealed class ArenaButtonStartBattle : Component
{
    public static QelEvent EventButtonPressed;
}
