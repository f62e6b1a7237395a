namespace Kroxy.Park;

/// <summary>
/// A timed boost. It applies no effect itself: whoever it concerns asks whether it is active and reads its value.
/// It runs on real time, so setting the clock does not stretch it; the due date in the save carries it over a restart.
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

    double m_fRealtimeSinceLoadComplete;
    DateTime m_pStart;
    bool m_bIsActive;

    /// <summary>The power-up's record. Without a manager that looks after the power-up there is none, and no start.</summary>
    public SaveFile.cActivePowerUp? SaveData { get; private set; }

    public float TimeLeft => (float)Math.Max(0, m_fRealtimeSinceLoadComplete - Time.Real);
    public bool IsBoostActive => TimeLeft > 0;

    public string FormatedTimeLeft => new(WriteTimeLeft(stackalloc char[LongestTime]));

    /// <summary>The time left as "01h 05m 09s" or "05m 09s", without making a string.</summary>
    public ReadOnlySpan<char> WriteTimeLeft(Span<char> room)
    {
        if (!IsBoostActive) return "--:--:--";
        var clock = UtilTime.WriteClock(Maths.Ceiling(TimeLeft), room);
        return clock.StartsWith("00h ") ? clock["00h ".Length..] : clock;
    }

    /// <summary>Takes up the run that the save knows of, if any of it is left.</summary>
    public void Init()
    {
        SaveData = SaveGame.File.GetPowerupSaveData(_Type.ToString());
        EndRun();
        if (DateText.Read(SaveData._DueDate) is { } due) Run(from: due.AddSeconds(-_Duration));
        else m_pStart = DateText.Read(SaveData._StartDate) ?? default;
    }

    /// <summary>Works out the end of the run anew from the date at which it began.</summary>
    public void UpdateTimeLeft() =>
        m_fRealtimeSinceLoadComplete = Time.Real + _Duration - (TimeManager.Now - m_pStart).TotalSeconds;

    /// <summary>How many seconds of a span lay within its latest run, which may be over by now.</summary>
    public int SecondsWithin(DateTime from, DateTime to)
    {
        var over = m_pStart.AddSeconds(_Duration);
        if (m_pStart > from) from = m_pStart;
        if (over < to) to = over;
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
        (m_fRealtimeSinceLoadComplete, m_bIsActive) = (0, false);
        EventDeactivated.FastInvoke(this);
    }

    /// <summary>Lets go of the save, which keeps both dates.</summary>
    public void Clear()
    {
        SaveData = null;
        EndRun();
    }

    // However far the clock was set back, no run ends later than one that begins now.
    void Run(DateTime from)
    {
        m_pStart = from < TimeManager.Now ? from : TimeManager.Now;
        SaveData!._StartDate = UtilTime.SaveTime(m_pStart);
        SaveData._DueDate = UtilTime.SaveTime(m_pStart.AddSeconds(_Duration));
        UpdateTimeLeft();
        m_bIsActive = IsBoostActive;
    }

    void EndRun() => (m_fRealtimeSinceLoadComplete, m_pStart, m_bIsActive) = (0, default, false);
}
