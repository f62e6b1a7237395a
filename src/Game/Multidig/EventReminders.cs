/*
 * Each time EventPark fires, Book passes the times held by MultiDigServer and the texts of the
 * manager it receives to BookEvent, on a separate channel for each event.
 */
namespace Kroxy.Multidig;

/// <summary>Reminds the player of the digging race and of the sky tournament.</summary>
public sealed class EventReminders : Component
{
    protected override void OnCreated() => NotificationsManager.EventPark.Listen(this, Book);

    static void Book(NotificationsManager texts)
    {
        NotificationsManager.BookEvent(MultiDigServer.m_WaitingTime, MultiDigServer.m_ActiveTime,
            texts._LIDNotificationsTitleROE_Start, texts._LIDNotificationsTitleROE_End, texts._LIDNotificationsTextROE_End,
            NotificationsManager.RaceChannel);
        // Without a timer only the tournament is skipped, as the race is booked above; whatever
        // follows this line needs one.
        if (MultiDigServer.TournametTimer is not { } timer) return;
        NotificationsManager.BookEvent(timer.SecondsToStart, timer.SecondsToEnd, texts._LIDNotificationsTitleSkyTournament_Start,
            texts._LIDNotificationsTitleSkyTournament_End, texts._LIDNotificationsTextSkyTournament_End,
            NotificationsManager.TournamentChannel);
    }
}
