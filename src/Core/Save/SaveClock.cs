namespace Kroxy.Save;

/// <summary>
/// The park's own time, in which all dates of the save are: the computer's, which players set forward and back, less what that
/// shows a second time. So it only ever goes forward, and what has passed counts once, and for everything. No date has to move,
/// and nobody has to hear that the clock did. It knows its distance from UTC, so a save can travel through all time zones.
/// </summary>
public static class SaveClock
{
    const double SecondsPerDay = 86400;

    /// <summary>More than a century; a damaged save may say anything.</summary>
    const long MostSeconds = uint.MaxValue;

    /// <summary>Clocks are set right by a few seconds all the time.</summary>
    const double SlackSeconds = 60;

    /// <summary>Whoever puts a clock right by hand sets the day first, then the hour, and hardly meets the second.</summary>
    const double NearlyRight = 0.95;

    /// <summary>From the last place on Earth where a day begins to the first it is a little more than one.</summary>
    const int DaysBetweenZones = 2;

    /// <summary>No park is older. An earlier date comes from a dead battery, and says nothing of what has ended since.</summary>
    static readonly DateTime OldestPark = new(2025, 1, 1);

    // The save that this run wrote last, and when: from there on it need not guess how much time has passed.
    static (string? SaveId, double Real) m_pStamped;

    /// <summary>How far the park's time is ahead of UTC. Before there is a park, it is the time on the wall.</summary>
    public static TimeSpan Ahead => SaveGame.IsSaveExists && SaveGame.File._AheadOfUtc is { } seconds
        ? TimeSpan.FromSeconds(seconds)
        : Time.Device.GetLocalNow().Offset;

    /// <summary>
    /// The whole days by which the computer's clock was set back and not put right since. On a visit that of the friend's computer
    /// says nothing about the day here.
    /// </summary>
    public static int DaysBehind => SaveGame.IsSaveExists && !KroxySpectatorManager.SpectatorMode
        ? (int)Math.Round(SaveGame.File._ClockSetBack.Sum() / SecondsPerDay)
        : 0;

    /// <summary>Notes the time in a save that is about to be written.</summary>
    public static void Stamp(SaveFile save)
    {
        save._TimeStamp = (long)Math.Round((TimeManager.ComputerUTC - DateTime.UnixEpoch).TotalSeconds);
        m_pStamped = (save._SaveId, Time.Real);
    }

    /// <summary>Goes on from where a save has left off, wherever that was. An old one has its dates from the wall.</summary>
    public static void TakeUp(SaveFile save)
    {
        if (save._AheadOfUtc is not (> -MostSeconds and < MostSeconds))
            save._AheadOfUtc = Time.Device.GetLocalNow().Offset.TotalSeconds;
        save._ClockSetBack.RemoveAll(static seconds => seconds is not > 0);
        if (save._ClockSetBack.Sum() is not < MostSeconds) save._ClockSetBack.Clear();
        save._TimeStamp = Math.Clamp(save._TimeStamp, 0, MostSeconds);
        if (save._TimeStamp == 0) return;
        var left = DateTime.UnixEpoch.AddSeconds(save._TimeStamp);
        if (save._SaveId is not null && save._SaveId == m_pStamped.SaveId) left = left.AddSeconds(Time.Real - m_pStamped.Real);
        Follow(save, expected: left, TimeManager.ComputerUTC);
    }

    /// <summary>
    /// The computer's clock shows another time than expected. If that is earlier, the park's goes straight on. If it is later, so
    /// much time has passed, however that came about, but for the hours that the clock has shown before it was set back.
    /// </summary>
    public static void Follow(SaveFile save, DateTime expected, DateTime now)
    {
        double step = (now - expected).TotalSeconds, passed = Math.Max(0, step);
        var before = expected + Ahead;
        // The newest first: after a year back, a few hours to and fro are settled among themselves.
        while (passed > 0 && save._ClockSetBack is [.., var seconds] && passed > seconds * NearlyRight)
        {
            save._ClockSetBack.RemoveAt(save._ClockSetBack.Count - 1);
            if (seconds - passed > SlackSeconds) save._ClockSetBack.Add(seconds - passed);
            passed = Math.Max(0, passed - seconds);
        }
        save._AheadOfUtc += passed - step;
        if (step > -SlackSeconds) return;
        save._ClockSetBack.Add(-step);
        if (now > OldestPark) Undo(save, since: before.AddSeconds(step), until: before);
    }

    /// <summary>The day that it is in this park: the wall's, or the one that has begun already further east.</summary>
    public static int BeginDay(SaveFile save, int today)
    {
        if (save._MiniAchievementDay - today is > 0 and <= DaysBetweenZones) return save._MiniAchievementDay;
        (save._MiniAchievementDay, save._LotteryDay) =
            (Math.Min(save._MiniAchievementDay, today), Math.Min(save._LotteryDay, today));   // or everybody waits for a mistake
        return today;
    }

    /// <summary>What only a clock that was ahead has ended goes on: the days in a row, and the shop's offer.</summary>
    static void Undo(SaveFile save, DateTime since, DateTime until)
    {
        int days = (int)Math.Round((until - since).TotalDays), day = save._MiniAchievementDay - days;
        int today = TimeManager.DayOf(TimeManager.WallClock.AddDays(DaysBehind));   // a few hours can make a day, too
        if (save._StreakEnded > 0 && save._StreakEndDay > Math.Min(day, today))
        {
            (save._DaysInRow, save._StreakEnded) = (Math.Max(save._DaysInRow, save._StreakEnded), 0);
            // Tomorrow has still to come, unless its gift has been paid.
            if (save._PrevDayInRow == save._StreakEndDay) save._PrevDayInRow = Math.Min(save._PrevDayInRow, today);
        }
        if (save._PrevDayInRow <= day) save._PrevDayInRow += days;

        // To the offers, that time has never been: the one of that hour has as much left as then, and later ones have not begun.
        var offers = save._SpecialOfferIAP;
        var undone = offers.Where(it => IsUndone(it.Value._EndDate)).OrderBy(it => DateText.Read(it.Value._EndDate)).ToList();
        if (undone.Count == 0) return;
        save._SpecialOfferIAP_Active = undone.Find(it => !IsUndone(it.Value._StartDate)).Key;
        foreach (var (_, offer) in undone) (offer._Available, offer._EndDate) = (true, "");
        foreach (var offer in offers.Values)
            (offer._StartDate, offer._EndDate, offer._SeenStartDate) =
                (Moved(offer._StartDate), Moved(offer._EndDate), Moved(offer._SeenStartDate));

        string? Moved(string? date) => DateText.Read(date) is not { } moment ? date
            : moment > since ? "" : UtilTime.SaveTime(moment + (until - since));
        bool IsUndone(string? date) => DateText.Read(date) > since;
    }
}
