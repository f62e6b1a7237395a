namespace Kroxy.Rave;

/// <summary>The dialogs of the party and its DJ, and the events that open them.</summary>
public sealed class RaveRoutes : Component
{
    public static readonly Route RaveParty = new("DialogRaveParty");
    public static readonly Route RaveDinoSelector = new("DialogRaveDinoSelector");
}
