namespace Kroxy.Prizes;

/// <summary>The dialogs of rewards and their reveal, and the events that open them.</summary>
public sealed class PrizesRoutes : Component;
