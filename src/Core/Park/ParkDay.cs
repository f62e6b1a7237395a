namespace Kroxy.Park;

/// <summary>How long the player was away, and whether this start of the park begins a new day.</summary>
sealed class ParkDay(KroxyParkManager park)
{
    const int DaysInCycle = 5;

    public int AwayMinutes { get; private set; }
    public bool IsNewDay { get; set; }
    public bool ShowNewDay { get; private set; }

    /// <summary>What the mentor has to say this morning.</summary>
    public List<string> Texts { get; } = [];

    static SaveFile Save => SaveGame.File;
    static int Today => TimeManager.GetDaysCounter();

    /// <summary>Asked anew when the gift is due: the day's first start may have ended on the title screen.</summary>
    static int DailyGiftDeltaDays => Today - Save._PrevDayInRow;

    public void InitAwayTime()
    {
        var now = TimeManager.Now;
        var left = UtilTime.LoadTime(Save._ExitTime);
        AwayMinutes = (int)Math.Floor((now - left).TotalMinutes);
        Save._ExitTime = UtilTime.SaveTime(now);
        if (!park.CheckNewDay || !TimeManager.IsTimeUpdated) return;

        // Whoever flies east over the date line skips a day that nobody could play.
        if (DailyGiftDeltaDays == 2 && TimeManager.DayOf(now) - TimeManager.DayOf(left) < 2) Save._PrevDayInRow++;
        if (Save._MiniAchievementDay == 0) Save._MiniAchievementDay = Today;
        IsNewDay = Save._MiniAchievementDay < Today;
        if (!IsNewDay) return;
        ShowNewDay = RemoteSettings.GetBool("ShowDialogNewDay");
        if (DailyGiftDeltaDays == 1) Texts.Add(LocalizationManager.singleton[park._LIDNewDayDailyReward]);
    }

    public static void ForgetStreak() => Save._PrevDayInRow = Save._DaysInRow = 0;

    /// <summary>Counts today into the days in a row; true if a gift is due.</summary>
    public static bool CountStreak()
    {
        if (!TimeManager.IsTimeUpdated) return false;   // without the clock nobody knows which day it is
        int days = DailyGiftDeltaDays;
        Save._PrevDayInRow = Today;
        if (days <= 0) return Save._DaysInRow > 0 && !Save._DayRewardConsumed;   // left without taking it
        if (days > 1)
        {
            if (Save._DaysInRow > 0) (Save._StreakEnded, Save._StreakEndDay) = (Save._DaysInRow, Today);
            Save._DaysInRow = 0;
            return false;
        }
        Save._DaysInRow = Save._DaysInRow >= DaysInCycle ? 1 : Save._DaysInRow + 1;
        Save._DayRewardConsumed = false;
        return true;
    }
}
