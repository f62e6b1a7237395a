namespace Kroxy.Museum;

/// <summary>The dialogs of the finds and their album, and the events that open them.</summary>
public sealed class MuseumRoutes : Component;
