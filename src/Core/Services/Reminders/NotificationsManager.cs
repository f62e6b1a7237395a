namespace Kroxy.Services;

/// <summary>
/// Books the park's reminders when the game is minimised, if the player wants them, and drops them on the return.
/// </summary>
public sealed class NotificationsManager : TSingleton<NotificationsManager>
{
    public const string TrainingChannel = "Training", ExpeditionsChannel = "Expeditions", ParkChannel = "Park";
    public const string TournamentChannel = "SkyTournament", RaceChannel = "ROE";

    const int ShortestDelay = 2;
    const int Hour = 3600, Day = 24 * Hour;

    public static event Action<bool>? EventNotificationsEnabled;

    /// <summary>The park's reminders are being booked, and features add theirs.</summary>
    public static QelEvent<NotificationsManager> EventPark;

    // The text ids of the reminders, also of those that others book.
    public string _LIDNotificationsTitleTrainingCamp = "", _LIDNotificationsTextTrainingCamp = "";
    public string _LIDNotificationsTitleExpedition = "", _LIDNotificationsTextExpedition = "";
    public string _LIDNotificationsTitleCage = "", _LIDNotificationsTextCage = "";
    public string _LIDNotificationsTitleCage24H = "", _LIDNotificationsTextCage24H = "";
    public string _LIDNotificationsTitleCage48H = "", _LIDNotificationsTextCage48H = "";
    public string _LIDNotificationsTitleCage96H = "", _LIDNotificationsTextCage96H = "";
    public string _LIDNotificationsTitleCage168H = "";
    public string _LIDNotificationsTitleROE_Start = "", _LIDNotificationsTitleROE_End = "", _LIDNotificationsTextROE_End = "";
    public string _LIDNotificationsTitleSkyTournament_Start = "";
    public string _LIDNotificationsTitleSkyTournament_End = "", _LIDNotificationsTextSkyTournament_End = "";
    public string _LIDNotificationsGiftSent = "";

    public KroxyTutorialSO _TutorialTicketBooth = null!;
    public TicketBoothSO _TicketBoothSettings = null!;

    bool m_bParkInitCompleted;

    /// <summary>The number of the next reminder.</summary>
    public static int NotificationId { get; set; } = 1;

    /// <summary>The player's consent, kept in the save.</summary>
    public bool IsEnabled
    {
        get => SaveGame.IsSaveExists && SaveGame.File._NotificationsEnabled;
        set
        {
            if (SaveGame.IsSaveExists) SaveGame.File._NotificationsEnabled = value;
            EventNotificationsEnabled?.Invoke(value);
        }
    }

    /// <summary>The player has been asked.</summary>
    public bool NotificationsShowed
    {
        get => SaveGame.File._NotificationsShowed;
        set => SaveGame.File._NotificationsShowed = value;
    }

    /// <summary>In a friend's park the wishes would be the friend's, and the times too.</summary>
    bool MayBook => IsEnabled && !KroxySpectatorManager.SpectatorMode;

    /// <summary>Books one reminder, unless it is due within two seconds.</summary>
    public static void ScheduleNotification(int secondsFromNow, string title, string body, string channelId)
    {
        if (secondsFromNow < ShortestDelay) return;
        ReminderTray.Book(new(NotificationId++, TimeManager.Now.AddSeconds(secondsFromNow), title, body, channelId));
    }

    public static void CancelAllNotifications()
    {
        NotificationId = 1;
        ReminderTray.Clear();
    }

    /// <summary>Books a reminder of these texts for a feature, if the player wants any.</summary>
    public void Remind(float seconds, string titleId, string bodyId, string channel)
    {
        if (MayBook) Book(Maths.Ceiling(seconds), titleId, bodyId, channel);
    }

    /// <summary>Until the ticket booth stops selling; negative if it has.</summary>
    public int CalcSecondsToClose() =>
        _TicketBoothSettings._TicketBoothLevels[SaveGame.File._TicketBoothLevel].ActivityTime - CalcSecondsBoothActive();

    /// <summary>Since the last tap on the booth. Without a readable one, counting begins now.</summary>
    public int CalcSecondsBoothActive()
    {
        if (DateText.TryRead(SaveGame.File._TicketBoothClickTime, out var tapped))
            return Math.Max(0, (int)(TimeManager.Now - tapped).TotalSeconds);
        SaveGame.File._TicketBoothClickTime = UtilTime.SaveTime(TimeManager.Now);
        return 0;
    }

    /// <summary>An event's start while it is awaited; its last hour once it runs.</summary>
    public static void BookEvent(int waiting, int active, string startId, string endTitleId, string endTextId, string channel)
    {
        if (waiting >= 1) Book(waiting, null, startId, channel);
        else Book(active - Hour, endTitleId, endTextId, channel);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        KroxyParkManager.EventInitCompleted.Listen(this, EvParkInitCompleted);
        HerokuSessionManager.EventScheduleNotifications.Listen(this, EvScheduleNotifications);
        CancelAllNotifications();
    }

    protected override void OnAppPaused(bool paused)
    {
        if (!paused) CancelAllNotifications();
    }

    static void Book(int seconds, string? titleId, string bodyId, string channel)
    {
        var texts = LocalizationManager.singleton;
        ScheduleNotification(seconds, titleId is null ? "" : texts[titleId], texts[bodyId], channel);
    }

    void EvParkInitCompleted(KroxyParkManager park) => m_bParkInitCompleted = true;

    void EvScheduleNotifications()
    {
        if (!MayBook || !m_bParkInitCompleted || !_TutorialTicketBooth.IsCompleted) return;
        ScheduleNotificationTicketBooth();
        EventPark.FastInvoke(this);
        ScheduleNotificationPens();
    }

    void ScheduleNotificationTicketBooth() =>
        Book(CalcSecondsToClose(), _LIDNotificationsTitleCage, _LIDNotificationsTextCage, ParkChannel);

    void ScheduleNotificationPens()
    {
        Book(Day, _LIDNotificationsTitleCage24H, _LIDNotificationsTextCage24H, ParkChannel);
        Book(2 * Day, _LIDNotificationsTitleCage48H, _LIDNotificationsTextCage48H, ParkChannel);
        Book(4 * Day, _LIDNotificationsTitleCage96H, _LIDNotificationsTextCage96H, ParkChannel);
        Book(7 * Day, null, _LIDNotificationsTitleCage168H, ParkChannel);
    }
}
