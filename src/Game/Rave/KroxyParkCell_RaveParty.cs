namespace Kroxy.Rave;

/// <summary>The park's dance floor.</summary>
public sealed class KroxyParkCell_RaveParty : Component
{
    public static QelEvent<KroxyParkCell_RaveParty> EventStartParty;

    /// <summary>True if the party ran to its end.</summary>
    public static QelEvent<KroxyParkCell_RaveParty, bool> EventStopParty;
}
