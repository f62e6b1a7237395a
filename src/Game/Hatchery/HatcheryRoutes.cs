namespace Kroxy.Hatchery;

/// <summary>The dialogs of eggs and the incubator, and the events that open them.</summary>
public sealed class HatcheryRoutes : Component
{
    public static readonly Route SpeedUpEgg = new("DialogSpeedUpEgg");
}
