using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>
/// The game's clocks. The park has one of its own, which the computer's drives. What players share goes by the clock service,
/// which may run on another computer; its first answer also begins the day.
/// </summary>
public sealed class TimeManager : Component
{
    const float SecondsBeforeAskingAgain = 15;
    const long NoFrame = -1;

    public static QelEvent EventServerTimeUpdated;
    public static QelEvent EventServerTimeUpdateFailed;

    static readonly DateTime m_pNewDayStartDate = new(2018, 10, 10, 4, 0, 0, DateTimeKind.Local);

    /// <summary>Less than this is drift.</summary>
    static readonly TimeSpan ShortestStep = TimeSpan.FromSeconds(1);

    static (DateTime Date, double Real)? m_pLastRead;
    static long m_nFrameLastRead = NoFrame;
    static TimeSpan m_pServicesAhead;
    static int m_nNewDaysCounter;

    /// <summary>Asks the park to look whether a new day has begun.</summary>
    public BoolVariable _CheckNewDay = null!;

    readonly NetTransporterContainer m_pTransporterContainer = new();
    int m_nWaitsForConnection;

    /// <summary>The clock service has answered since this clock was created.</summary>
    public static bool IsTimeUpdated { get; private set; }

    /// <summary>The loader has given up on the clock service; when it answers after all, the game restarts.</summary>
    public static bool IsOffline { get; set; }

    /// <summary>A request to the clock service is under way.</summary>
    public static bool IsUpdating { get; set; }

    /// <summary>
    /// The park's time, in which everything waits, earns and ends. It never goes back, however the computer's clock is set
    /// (<see cref="SaveClock"/>), and is the same for everybody within a frame.
    /// </summary>
    public static DateTime Now => DateTime.SpecifyKind(ComputerUTC + SaveClock.Ahead, DateTimeKind.Unspecified);

    /// <summary>The services' time, by which they date what players share.</summary>
    public static DateTime NowUTC => ComputerUTC + m_pServicesAhead;

    /// <summary>The date and time that the player reads on the wall, for what has its day of the week or of the year.</summary>
    public static DateTime WallClock => TimeZoneInfo.ConvertTimeFromUtc(ComputerUTC, Time.Device.LocalTimeZone);

    /// <summary>What the wall shows at a moment of the park's time.</summary>
    public static DateTime OnTheWall(DateTime date) => date + (WallClock - Now);

    /// <summary>The computer's time. A step of its clock is noticed as it is read, so nobody can go by it too early.</summary>
    public static DateTime ComputerUTC
    {
        get
        {
            if (m_nFrameLastRead == Time.Frame) return m_pLastRead!.Value.Date;
            m_nFrameLastRead = App.IsPaused ? NoFrame : Time.Frame;   // frames stand still while the game is minimised
            var (now, last) = (Time.Device.GetUtcNow().UtcDateTime, m_pLastRead);
            m_pLastRead = (now, Time.Real);
            var expected = last?.Date.AddSeconds(Time.Real - last.Value.Real) ?? now;
            bool stepped = (now - expected).Duration() >= ShortestStep;
            if (stepped && SaveGame.IsSaveExists) SaveClock.Follow(SaveGame.File, expected, now);
            return now;
        }
    }

    /// <summary>
    /// The wall's date, by which days are counted. It shows no day again: neither to whoever flies to and fro, nor after the
    /// clock was set back, when it is ahead of the wall by whole days.
    /// </summary>
    public static DateTime Calendar
    {
        get
        {
            var (date, today) = (WallClock.AddDays(SaveClock.DaysBehind), StartOf(m_nNewDaysCounter));
            return date > today ? date : today;
        }
    }

    /// <summary>
    /// The number of the day, which begins at four in the morning. It is set once, by the clock's first answer.
    /// </summary>
    public static int GetDaysCounter() => m_nNewDaysCounter;

    /// <summary>Negative once the next day has begun.</summary>
    public static TimeSpan GetTimeToNextNewDay() => StartOf(m_nNewDaysCounter + 1) - Calendar;

    /// <summary>The number of the day to which a date belongs.</summary>
    public static int DayOf(DateTime date) => (date - m_pNewDayStartDate).Days;

    public static bool IsNewDay(int lastDayCounter) => lastDayCounter < m_nNewDaysCounter;

    /// <summary>Lets a routine wait for a moment of the park's time. Real seconds would miss it if the computer sleeps.</summary>
    public static Wait Until(DateTime date) => Wait.Until(() => Now >= date);

    public void GetServerTime()
    {
        StopAllRoutines();
        TimeZoneInfo.ClearCachedData();   // the computer may have travelled
        IsUpdating = true;
        if (!SystemManager.IsInternetConnection)
        {
            EvUpdateTimeFailed(connected: false);
            return;
        }
        string request = Envelope.Write(new PlayerId(HerokuSessionManager.HerokuId));
        m_pTransporterContainer.Add(NetTransporter.SendDataClock("get_now", request, EvServerTimeUpdated));
    }

    public void EvButtonConnectPressed()
    {
        if (!IsUpdating) GetServerTime();
    }

    protected override void OnCreated()
    {
        IsOffline = false;
        IsTimeUpdated = false;
        _CheckNewDay.Value = true;
        HerokuSessionManager.EventOnApplicationPause.Listen(this, EvApplicationPause);
        SystemManager.EventInternetConnectionChanged += EvInternetConnectionChanged;
        DialogOffline.EventButtonConnectPressed.Listen(this, EvButtonConnectPressed);
        GetServerTime();
    }

    protected override void OnDestroyed()
    {
        SystemManager.EventInternetConnectionChanged -= EvInternetConnectionChanged;
        m_pTransporterContainer.OnDestroyed();
    }

    static DateTime StartOf(int day) => m_pNewDayStartDate.AddDays(day);

    /// <summary>
    /// Whoever plays is left in peace, but for those who wait at the notice for just that, and come straight back to their park.
    /// </summary>
    static void RestartOnline()
    {
        SaveGame.Save();
        bool isAwaited = DialogManager.IsSingletonCreated && DialogManager.singleton.IsDialogVisible(nameof(DialogOffline));
        HerokuSessionManager.RestartWhenConvenient(Restart, interrupts: isAwaited);

        void Restart()
        {
            Loader.SkipsPlay |= isAwaited;
            HerokuSessionManager.RestartGame();
        }
    }

    static void BeginDay()
    {
        m_nNewDaysCounter = DayOf(WallClock.AddDays(SaveClock.DaysBehind));
        if (SaveGame.IsSaveExists) m_nNewDaysCounter = SaveClock.BeginDay(SaveGame.File, m_nNewDaysCounter);
    }

    static void EvUpdateTimeSuccess(DateTime date)
    {
        m_pServicesAhead = date - ComputerUTC;
        if (!IsTimeUpdated) BeginDay();
        IsTimeUpdated = true;
        EventServerTimeUpdated.FastInvoke();
    }

    void EvServerTimeUpdated(TNetTransporter transporter, bool ok, string? body)
    {
        IsUpdating = false;
        m_pTransporterContainer.Remove(transporter);
        if (ok && DateText.TryRead(body, out var date))
        {
            if (IsOffline) RestartOnline();
            else EvUpdateTimeSuccess(date.ToUniversalTime());
            return;
        }
        if (ok && body != "") Log.Error($"TimeManager -> EvServerTimeUpdated -> Failed Parse = {body}");
        if (!ok && !IsTimeUpdated) StartRoutine(AskAgainLater());
        EvUpdateTimeFailed(SystemManager.IsInternetConnection && SystemManager.IsConnected);
    }

    void EvUpdateTimeFailed(bool connected)
    {
        IsUpdating = false;
        if (!connected) m_nWaitsForConnection++;
        EventServerTimeUpdateFailed.FastInvoke();
    }

    void EvInternetConnectionChanged(bool connected)
    {
        for (; connected && m_nWaitsForConnection > 0; m_nWaitsForConnection--) GetServerTime();
    }

    /// <summary>A server that was there but did not answer comes back without any change of the connection.</summary>
    IEnumerator<Wait> AskAgainLater()
    {
        yield return Wait.RealSeconds(SecondsBeforeAskingAgain);
        GetServerTime();
    }

    void EvApplicationPause(bool paused)
    {
        if (paused) m_nFrameLastRead = NoFrame;   // or whoever comes back would read the time of going
        else GetServerTime();
    }
}
