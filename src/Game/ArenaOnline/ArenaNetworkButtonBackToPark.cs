namespace Kroxy.ArenaOnline;

/// <summary>Leaves the online arena.</summary>
public sealed class ArenaNetworkButtonBackToPark : Component
{
    public static QelEvent EventButtonPressed, EventButtonPressedNeedConfirm;
}
