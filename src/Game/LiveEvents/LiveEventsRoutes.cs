namespace Kroxy.LiveEvents;

/// <summary>The dialogs of timed events, the hidden explorer and the seasons' guests, and the events that open them.</summary>
public sealed class LiveEventsRoutes : Component
{
    public static readonly Route ParkSpecialEvent = new("DialogParkSpecialEvent") { Excuse = "ID_MENTOR_LATER" };
    public static readonly Route ParkSpecialEventCompleted = new("DialogParkSpecialEventCompleted");
    public static readonly Route EventTobbelCompleted = new("DialogEventTobbelCompleted");
    public static readonly Route Anniversary = new("DialogAnniversary");
    public static readonly Route Santa = new("DialogSanta");
    public static readonly Route RateUs = new("DialogRateUs");

    protected override void OnCreated()
    {
        KroxyTopPanelEvent.EventPressed.Listen(this, _ => ParkSpecialEvent.Open());
        KroxyParkSpecialEventsManager.EventSpecialEventCompleted.Listen(this, _ => ParkSpecialEventCompleted.Open());
    }
}
