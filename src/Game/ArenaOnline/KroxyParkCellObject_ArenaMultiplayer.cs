namespace Kroxy.ArenaOnline;

/// <summary>The online arena's building in the park.</summary>
public sealed class KroxyParkCellObject_ArenaMultiplayer : Component
{
    public static QelEvent EventPressed;
}
