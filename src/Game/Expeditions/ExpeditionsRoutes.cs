namespace Kroxy.Expeditions;

/// <summary>The dialogs of the helicopters and their trips, and the events that open them.</summary>
public sealed class ExpeditionsRoutes : Component
{
    public static readonly Route SpeedUpExpedition = new("DialogSpeedUpExpedition");
    public static readonly Route ExpeditionSummary = new("DialogExpeditionSummary") { Delay = 1.8f };
}
