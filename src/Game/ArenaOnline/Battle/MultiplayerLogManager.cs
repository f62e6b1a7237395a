namespace Kroxy.ArenaOnline;

/// <summary>For the makers, from a button on the F2 overlay: what the online arena has to say about itself.</summary>
public sealed class MultiplayerLogManager : Component
{
    public static QelEvent<string> EventLog;
}
