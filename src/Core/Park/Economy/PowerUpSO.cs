namespace Kroxy.Park;

/// <summary>
/// A timed boost. It applies no effect itself: whoever it concerns asks whether it is active and reads its value.
/// </summary>
public sealed class PowerUpSO : Asset
{
    /// <summary>The characters that <see cref="WriteTimeLeft"/> may need.</summary>
    public const int LongestTime = 16;

    public enum eType { Income, DigCost, UpgradeCost }

    public QelEvent<PowerUpSO> EventActivated;
    public QelEvent<PowerUpSO> EventDeactivated;

    public eType _Type;

    /// <summary>In seconds.</summary>
    public int _Duration;

    public float _Value;

    DateTime m_pStart;
    bool m_bIsActive;

    /// <summary>The power-up's record. Without a manager that looks after the power-up there is none, and no start.</summary>
    public SaveFile.cActivePowerUp? SaveData { get; private set; }

    public float TimeLeft => m_bIsActive ? UtilTime.SecondsUntil(Over) : 0;
    public bool IsBoostActive => TimeLeft > 0;

    public string FormatedTimeLeft => new(WriteTimeLeft(stackalloc char[LongestTime]));

    /// <summary>The time left as "01h 05m 09s" or "05m 09s", without making a string.</summary>
    public ReadOnlySpan<char> WriteTimeLeft(Span<char> room)
    {
        if (!IsBoostActive) return "--:--:--";
        var clock = UtilTime.WriteClock(Maths.Ceiling(TimeLeft), room);
        return clock.StartsWith("00h ") ? clock["00h ".Length..] : clock;
    }

    DateTime Over => m_pStart.AddSeconds(_Duration);

    /// <summary>Takes up the run that the save knows of, if any of it is left. A damaged one may tell of the year 1.</summary>
    public void Init()
    {
        SaveData = SaveGame.File.GetPowerupSaveData(_Type.ToString());
        EndRun();
        if (DateText.Read(SaveData._DueDate) is { Year: > 1 } due) Run(from: due.AddSeconds(-_Duration));
        else m_pStart = Begun(DateText.Read(SaveData._StartDate) ?? default);
    }

    /// <summary>How many seconds of a span lay within its latest run, which may be over by now.</summary>
    public int SecondsWithin(DateTime from, DateTime to)
    {
        if (m_pStart > from) from = m_pStart;
        if (Over < to) to = Over;
        return Math.Max(0, (int)(to - from).TotalSeconds);
    }

    /// <summary>Runs the full duration from now; runs do not add up.</summary>
    public void StartPowerup()
    {
        if (SaveData is null) return;
        Run(from: TimeManager.Now);
        EventActivated.FastInvoke(this);
    }

    /// <summary>The save keeps the start: the till may not have been counted yet.</summary>
    public void StopPowerUp()
    {
        if (SaveData is null || !m_bIsActive) return;
        SaveData._DueDate = "";
        m_bIsActive = false;
        EventDeactivated.FastInvoke(this);
    }

    /// <summary>Lets go of the save, which keeps both dates.</summary>
    public void Clear()
    {
        SaveData = null;
        EndRun();
    }

    // Whatever a save says, no run ends later than one that begins now.
    static DateTime Begun(DateTime start) => start < TimeManager.Now ? start : TimeManager.Now;

    void Run(DateTime from)
    {
        m_pStart = Begun(from);
        SaveData!._StartDate = UtilTime.SaveTime(m_pStart);
        SaveData._DueDate = UtilTime.SaveTime(Over);
        m_bIsActive = Over > TimeManager.Now;
    }

    void EndRun() => (m_pStart, m_bIsActive) = (default, false);
}
