namespace Kroxy.Factory;

/// <summary>The dialogs of the works that turn raw materials into goods, and the events that open them.</summary>
public sealed class FactoryRoutes : Component;
