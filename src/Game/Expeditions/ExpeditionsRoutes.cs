namespace Kroxy.Expeditions;

/// <summary>The dialogs of the helicopters and their trips, and the events that open them.</summary>
public sealed class ExpeditionsRoutes : Component
{
    public static readonly Route SpeedUpExpedition = new("DialogSpeedUpExpedition");
    public static readonly Route ExpeditionSummary = new("DialogExpeditionSummary") { Delay = 1.8f };

    protected override void OnCreated()
    {
        ExpeditionManager.EventBtnSpeedUpExpeditionPressed.Listen(this,
            trip => SpeedUpExpedition.Open<DialogSpeedUpExpedition>(it => it.InitDialog(trip)));
        KroxyExpeditionPage.EventCollectExpeditionPressed.Listen(this,
            trip => ExpeditionSummary.Open<DialogExpeditionSummary>(it => it.InitDialog(trip)));
        KroxyExpeditionPage.EventBtnNotificationsPressed.Listen(this, OfferReminders);
        KroxyExpeditionPage.EventTutorialFirstExpeditionCompleted.Listen(this, OfferReminders);
        ExpeditionManager.EventStartExpedition.Listen(this, EvExpeditionStartedForTheFirstTime);
    }

    static void OfferReminders() =>
        RouteTo.Notifications.Open<DialogNotifications>(it => it.InitDialog(DialogNotifications.EType.EXPEDITION));

    void EvExpeditionStartedForTheFirstTime(Expedition trip)
    {
        ExpeditionManager.EventStartExpedition -= EvExpeditionStartedForTheFirstTime;
        var reminders = NotificationsManager.singleton;
        if (reminders is { IsEnabled: false, NotificationsShowed: false }) OfferReminders();
        reminders.NotificationsShowed = true;
    }
}
