namespace Kroxy.Visitors;

/// <summary>The dialogs of the crowd, the park's characters and the zoo events, and the events that open them.</summary>
public sealed class VisitorsRoutes : Component
{
    public static readonly Route Policeman = new("DialogPoliceman");
}
