namespace Kroxy.Expeditions;

/// <summary>Reminds the player of the next trip to come home, on whatever screen the game was minimised.</summary>
public sealed class ExpeditionReminder : Component
{
    protected override void OnCreated() => HerokuSessionManager.EventScheduleNotifications.Listen(this, Book);

    static void Book()
    {
        if (!SaveGame.IsSaveExists) return;
        var waits = from trip in SaveGame.File._ExpeditionsData
                    where trip._IsActive
                    let left = UtilTime.SecondsUntil(UtilTime.LoadTime(trip._ExpeditionSuccessDate))
                    where left > 0
                    select left;
        var reminders = NotificationsManager.singleton;
        reminders.Remind(waits.DefaultIfEmpty().Min(), reminders._LIDNotificationsTitleExpedition,
            reminders._LIDNotificationsTextExpedition, NotificationsManager.ExpeditionsChannel);
    }
}
