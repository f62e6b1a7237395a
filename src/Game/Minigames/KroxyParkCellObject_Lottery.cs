namespace Kroxy.Minigames;

/// <summary>The prize wheel's stand in the park.</summary>
public sealed class KroxyParkCellObject_Lottery : Component
{
    public static QelEvent<KroxyParkCellObject_Lottery> EventButtonPressed;
}
