namespace Kroxy.Multidig;

/// <summary>
/// The rhythm of the island behind the portal: a day for digging, then a day of rest, then the next of five islands. It is
/// counted from a date in the save, which only a speed-up moves.
/// </summary>
/// <param name="Days">Even days are for digging.</param>
/// <param name="Seconds">What has passed of the day.</param>
public readonly record struct LocalIslandCycle(int Days, int Seconds)
{
    public const int SecondsPerDay = 86400, NumIslands = 5;

    /// <summary>How far into its rhythm a new island is.</summary>
    const double HeadStartMinutes = 7256.58f;

    public static LocalIslandCycle Now
    {
        get
        {
            var sinceZero = TimeManager.Now.AddMinutes(HeadStartMinutes) - ZeroDate;
            return new((int)Math.Floor(sinceZero.TotalDays), Math.Max(0, (int)(sinceZero.TotalSeconds % SecondsPerDay)));
        }
    }

    public bool IsActive => Days % 2 == 0;
    public int SecondsLeft => SecondsPerDay - Seconds;

    /// <summary>The number of the island.</summary>
    public int Level => Math.Max(0, (Days >> 1) % NumIslands);

    static DateTime ZeroDate
    {
        get
        {
            var save = SaveGame.File;
            if (DateText.Read(save._MultidigZeroTimer) is { } date) return date;
            save._MultidigZeroTimer = UtilTime.SaveTime(TimeManager.Now);
            return TimeManager.Now;
        }
    }

    /// <summary>Ends the day at once.</summary>
    public void Skip() => SaveGame.File._MultidigZeroTimer = UtilTime.SaveTime(ZeroDate.AddSeconds(-SecondsLeft));
}
