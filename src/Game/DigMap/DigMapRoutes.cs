namespace Kroxy.DigMap;

/// <summary>The dialogs of the garage and the map of dig sites, and the events that open them.</summary>
public sealed class DigMapRoutes : Component
{
    public static readonly Route Hangar = new("DialogHangar");
}
