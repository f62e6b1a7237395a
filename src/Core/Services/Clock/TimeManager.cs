using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>
/// The game's clock: the clock service's date plus the real time since it arrived. Until the service answers, it runs
/// on from the last date it stored. The service tells its computer's time, so this clock can be set forward and back: who
/// measures with it must allow for a date that lies before the last one.
/// </summary>
public sealed class TimeManager : Component
{
    const float SecondsBeforeAskingAgain = 15;

    public static QelEvent EventServerTimeUpdated;
    public static QelEvent EventServerTimeUpdateFailed;

    static readonly DateTime m_pNewDayStartDate = new(2018, 10, 10, 4, 0, 0, DateTimeKind.Local);

    static DateTime? m_pBaseDate;
    static double m_fRealTimeAtBase;
    static DateTime m_pCurrentDate;
    static long m_nFrameCurrentTimeUpdated = -1;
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

    /// <summary>The game time, local; the same for everybody within a frame.</summary>
    public static DateTime Now
    {
        get
        {
            // Frames stand still while the game is minimised, but time does not.
            if (m_nFrameCurrentTimeUpdated == Time.Frame && !App.IsPaused) return m_pCurrentDate;
            m_nFrameCurrentTimeUpdated = App.IsPaused ? -1 : Time.Frame;
            return m_pCurrentDate = m_pBaseDate?.AddSeconds(Time.Real - m_fRealTimeAtBase) ?? Time.Device.Now;
        }
    }

    public static DateTime NowUTC => DateTime.SpecifyKind(Now, DateTimeKind.Local).ToUniversalTime();

    /// <summary>
    /// The number of the day, which begins at four in the morning. It is set once, by the clock's first answer.
    /// </summary>
    public static int GetDaysCounter() => m_nNewDaysCounter;

    /// <summary>Negative once the next day has begun.</summary>
    public static TimeSpan GetTimeToNextNewDay() => m_pNewDayStartDate.AddDays(m_nNewDaysCounter + 1) - Now;

    /// <summary>The number of the day to which a date belongs.</summary>
    public static int DayOf(DateTime date) => (date - m_pNewDayStartDate).Days;

    public static bool IsNewDay(int lastDayCounter) => lastDayCounter < m_nNewDaysCounter;

    public void GetServerTime()
    {
        StopAllRoutines();
        IsUpdating = true;
        if (!SystemManager.IsInternetConnection)
        {
            EvUpdateTimeFailed(connected: false);
            return;
        }
        string request = Envelope.Write(new PlayerId(HerokuSessionManager.HerokuId));
        m_pTransporterContainer.Add(NetTransporter.SendDataClock("get_now", request, EvServerTimeUpdated));
    }

    /// <summary>Stores the game time, from which the next start runs on if it is offline.</summary>
    public void SaveOfflineTime() => OfflineStamp.Write(Now);

    public void EvButtonConnectPressed()
    {
        if (!IsUpdating) GetServerTime();
    }

    protected override void OnCreated()
    {
        IsOffline = false;
        IsTimeUpdated = false;
        _CheckNewDay.Value = true;
        RunFrom(OfflineStamp.Read() ?? Time.Device.Now);
        HerokuSessionManager.EventOnApplicationPause.Listen(this, EvApplicationPause);
        SystemManager.EventInternetConnectionChanged += EvInternetConnectionChanged;
        DialogOffline.EventButtonConnectPressed.Listen(this, EvButtonConnectPressed);
        GetServerTime();
    }

    protected override void OnDestroyed()
    {
        SaveOfflineTime();   // or the clock after a restart would go back to the last pause
        SystemManager.EventInternetConnectionChanged -= EvInternetConnectionChanged;
        m_pTransporterContainer.OnDestroyed();
    }

    static void RunFrom(DateTime date)
    {
        m_pBaseDate = date;
        m_fRealTimeAtBase = Time.Real;
        m_nFrameCurrentTimeUpdated = -1;
    }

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

    static void EvUpdateTimeSuccess(DateTime date)
    {
        RunFrom(date);
        OfflineStamp.Write(date);
        if (!IsTimeUpdated) m_nNewDaysCounter = DayOf(date);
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
            else EvUpdateTimeSuccess(date);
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
        if (paused) SaveOfflineTime();
        else GetServerTime();
    }
}
