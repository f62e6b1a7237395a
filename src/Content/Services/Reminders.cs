/*
 * Creates the notifications manager and fills it with the text keys of its reminders, along with
 * the ticket booth's tutorial and settings.
 */
namespace Kroxy.Content;

/// <summary>What the park says to a player who has minimised it.</summary>
public static class Reminders
{
    /// <summary>
    /// Makes a new manager on each call; Online.AddTo puts it into the scene. The Cage fields count
    /// in hours and their keys in days, so 96H goes with DAY4 and 168H with DAY7 (168 / 24 = 7).
    /// The 168H, ROE_Start and SkyTournament_Start reminders are given a title only, while the
    /// others with a title have a text to go with it.
    /// </summary>
    public static NotificationsManager Manager() => new()
    {
        _TutorialTicketBooth = Shared.Tutorials[KroxyTutorialSO.eTutorialID.TicketBooth],
        _TicketBoothSettings = Economy.One<TicketBoothSO>(),
        _LIDNotificationsTitleTrainingCamp = "ID_NOTIFICATION_TRAINING_TITLE",
        _LIDNotificationsTextTrainingCamp = "ID_NOTIFICATION_TRAINING_TEXT",
        _LIDNotificationsTitleExpedition = "ID_NOTIFICATION_EXPEDITION_TITLE",
        _LIDNotificationsTextExpedition = "ID_NOTIFICATION_EXPEDITION_TEXT",
        _LIDNotificationsTitleCage = "ID_NOTIFICATION_BOOTH_TITLE",
        _LIDNotificationsTextCage = "ID_NOTIFICATION_BOOTH_TEXT",
        _LIDNotificationsTitleCage24H = "ID_NOTIFICATION_DAY1_TITLE",
        _LIDNotificationsTextCage24H = "ID_NOTIFICATION_DAY1_TEXT",
        _LIDNotificationsTitleCage48H = "ID_NOTIFICATION_DAY2_TITLE",
        _LIDNotificationsTextCage48H = "ID_NOTIFICATION_DAY2_TEXT",
        _LIDNotificationsTitleCage96H = "ID_NOTIFICATION_DAY4_TITLE",
        _LIDNotificationsTextCage96H = "ID_NOTIFICATION_DAY4_TEXT",
        _LIDNotificationsTitleCage168H = "ID_NOTIFICATION_DAY7",
        _LIDNotificationsTitleROE_Start = "ID_NOTIFICATION_RACE_START",
        _LIDNotificationsTitleROE_End = "ID_NOTIFICATION_RACE_END_TITLE",
        _LIDNotificationsTextROE_End = "ID_NOTIFICATION_RACE_END_TEXT",
        _LIDNotificationsTitleSkyTournament_Start = "ID_NOTIFICATION_TOURNAMENT_START",
        _LIDNotificationsTitleSkyTournament_End = "ID_NOTIFICATION_TOURNAMENT_END_TITLE",
        _LIDNotificationsTextSkyTournament_End = "ID_NOTIFICATION_TOURNAMENT_END_TEXT",
        _LIDNotificationsGiftSent = "ID_NOTIFICATION_GIFT_SENT",
    };
}
