namespace Kroxy.LiveEvents;

/// <summary>Starts and ends the park's timed events.</summary>
public sealed class KroxyParkSpecialEventsManager : Component
{
    public static QelEvent<KroxyParkSpecialEventsManager> EventInitCompleted;

    /// <summary>The flag says that the event was running before the park was loaded.</summary>
    public static QelEvent<ZooEventsSO, bool> EventSpecialEventActivated;

    public static QelEvent<ZooEventsSO> EventSpecialEventDeactivated, EventSpecialEventCompleted, EventSpecialEventCancelled;

    public float _TaskWaitTimeHours, _TaskActiveTimeHours;
}
