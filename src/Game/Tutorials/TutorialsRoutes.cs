namespace Kroxy.Tutorials;

/// <summary>The dialogs of the mentor's lessons, and the events that open them.</summary>
public sealed class TutorialsRoutes : Component;
