/*
 * Wires expedition events to screens when the component is created. The tower in the park and the
 * chart's close button move the player between the two places, while speed-up, collect and bell
 * presses each open a dialog initialised for that trip or topic. The end of the first-trip
 * tutorial and the start of a trip both lead to the same one-time offer of reminders.
 */
namespace Kroxy.Expeditions;

/// <summary>The way to the helicopters' chart and back, and the dialogs of their trips.</summary>
public sealed class ExpeditionsRoutes : Component
{
    public static readonly Route SpeedUpExpedition = new("DialogSpeedUpExpedition");
    public static readonly Route ExpeditionSummary = new("DialogExpeditionSummary") { Delay = 1.8f };

    protected override void OnCreated()
    {
        KroxyParkCellObject_Expedition.EventPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Expeditions));
        KroxyExpeditionPage.EventClose.Listen(this, () => KroxyParkFader.GoTo(Place.Park));
        ExpeditionManager.EventBtnSpeedUpExpeditionPressed.Listen(this,
            trip => SpeedUpExpedition.Open<DialogSpeedUpExpedition>(it => it.InitDialog(trip)));
        KroxyExpeditionPage.EventCollectExpeditionPressed.Listen(this,
            trip => ExpeditionSummary.Open<DialogExpeditionSummary>(it => it.InitDialog(trip)));
        KroxyExpeditionPage.EventBtnNotificationsPressed.Listen(this, OfferReminders);
        KroxyExpeditionPage.EventTutorialFirstExpeditionCompleted.Listen(this, OfferRemindersOnce);
        ExpeditionManager.EventStartExpedition.Listen(this, _ => OfferRemindersOnce());
    }

    static void OfferReminders() =>
        RouteTo.Notifications.Open<DialogNotifications>(it => it.InitDialog(DialogNotifications.EType.EXPEDITION));

    /// <summary>Whoever has said no is not asked again; the bell on the chart is still there.</summary>
    static void OfferRemindersOnce()
    {
        if (!Device.Current.CanNotify) return;
        var reminders = NotificationsManager.singleton;
        if (reminders is { IsEnabled: false, NotificationsShowed: false }) OfferReminders();
        // Set even when reminders were already enabled and nothing was offered, so turning them
        // off later brings no dialog from here. A device that cannot notify leaves earlier and
        // keeps the flag as it was.
        reminders.NotificationsShowed = true;
    }
}
