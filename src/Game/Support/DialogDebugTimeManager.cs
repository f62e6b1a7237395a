namespace Kroxy.Support;

/// <summary>For the makers: which day the game's clock is at. It keeps two marks of its own, and changes no clock.</summary>
public sealed class DialogDebugTimeManager : TDialog
{
    const string NewDayKey = "DEBUG_NewDay", StartDayKey = "DEBUG_StartDay";

    public Text _DebugInfo = null!;

    // The day at which the current one began, and the first. 0 until the clock has answered.
    int m_nSavedNewDay, m_nSavedStartDay;

    public override void ShowDialog()
    {
        base.ShowDialog();
        (m_nSavedNewDay, m_nSavedStartDay) = (Preferences.GetInt(NewDayKey), Preferences.GetInt(StartDayKey));
        EvTimeUpdated();
        TimeManager.EventServerTimeUpdated.Listen(this, EvTimeUpdated);
    }

    public override void CloseDialog()
    {
        if (TimeManager.IsTimeUpdated && TimeManager.IsNewDay(m_nSavedNewDay))
            Preferences.SetInt(NewDayKey, TimeManager.GetDaysCounter());
        HideDialog();
    }

    /// <summary>Counts from today.</summary>
    public void ClearData()
    {
        m_nSavedNewDay = m_nSavedStartDay = 0;
        Preferences.SetInt(NewDayKey, 0);
        Preferences.SetInt(StartDayKey, 0);
        EvTimeUpdated();
    }

    protected override void Tick() => _DebugInfo.Value = !TimeManager.IsTimeUpdated ? "Is Updated = False\n" : $"""
        Is Updated = True
        Time = {DateText.Invariant(TimeManager.WallClock)}
        Is New Day = {TimeManager.IsNewDay(m_nSavedNewDay)}
        Days in Park = {Math.Max(0, TimeManager.GetDaysCounter() - m_nSavedStartDay)}

        """;

    static void Mark(ref int day, string key)
    {
        if (day == 0) Preferences.SetInt(key, day = TimeManager.GetDaysCounter());
    }

    void EvTimeUpdated()
    {
        if (!TimeManager.IsTimeUpdated) return;
        Mark(ref m_nSavedNewDay, NewDayKey);
        Mark(ref m_nSavedStartDay, StartDayKey);
    }
}
