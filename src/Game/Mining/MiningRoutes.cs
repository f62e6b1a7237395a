namespace Kroxy.Mining;

/// <summary>The dialogs that all three mines share, and the events that open them.</summary>
public sealed class MiningRoutes : Component
{
}
