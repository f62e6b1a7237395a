namespace Kroxy.Services;

/// <summary>
/// Keeps the booked reminders and hands each to the computer's notifier when it is due. A closed game cannot remind.
/// </summary>
public static class ReminderTray
{
    static readonly List<Reminder> m_vBooked = [];

    static ReminderTray() => App.Idled += ShowWhatIsDue;

    /// <summary>In the order of booking.</summary>
    public static IReadOnlyList<Reminder> Booked => m_vBooked;

    public static void Book(Reminder reminder) => m_vBooked.Add(reminder);
    public static void Clear() => m_vBooked.Clear();

    static void ShowWhatIsDue()
    {
        for (int i = 0; i < m_vBooked.Count; i++)
        {
            var reminder = m_vBooked[i];
            if (reminder.FireTime > TimeManager.Now) continue;
            m_vBooked.RemoveAt(i--);
            Device.Current.Notify(reminder.Title, reminder.Body);
        }
    }
}
