using static Kroxy.Services.HerokuSessionManager;

namespace Kroxy.Services;

/// <summary>Tells the game of a pause and a resume in a fixed order, and reloads it after a long absence.</summary>
sealed class PauseWatch : Component
{
    static readonly TimeSpan LongestPause = TimeSpan.FromMinutes(60);

    /// <summary>After so long without a touch or a key, nobody sits before the window any more.</summary>
    const float IdleMinutes = 10;

    static readonly TimeSpan ShortestSleep = TimeSpan.FromMinutes(1);

    /// <summary>When the game last moved. A computer that sleeps pauses it only after waking up.</summary>
    DateTime m_pLastAwake = TimeManager.Now;

    DateTime m_pauseTime = TimeManager.Now;
    DateTimeOffset m_pOrigin = Origin;
    float m_fUntouchedSeconds;

    /// <summary>The date at which the real seconds began. They stand still while the computer sleeps, and so it moves.</summary>
    static DateTimeOffset Origin => Time.Device.GetUtcNow().AddSeconds(-Time.Real);

    static bool HasNewDayBegun => TimeManager.IsTimeUpdated && TimeManager.GetTimeToNextNewDay() < TimeSpan.Zero;

    /// <summary>
    /// A closed lid is an absence too, and so is a night in which the window just stays open. After it, as after the clock was set,
    /// everybody asks anew.
    /// </summary>
    protected override void Tick()
    {
        var slept = Origin - m_pOrigin;
        m_pOrigin += slept;
        if (slept.Duration() >= ShortestSleep || (HasComeBack() && HasNewDayBegun))
        {
            App.Pause(true);
            App.Pause(false);
        }
        m_pLastAwake = TimeManager.Now;
    }

    protected override void OnAppPaused(bool paused)
    {
        m_pOrigin = Origin;
        if (!paused)
        {
            m_pLastAwake = TimeManager.Now;
            bool wasLong = m_pLastAwake - m_pauseTime > LongestPause || HasNewDayBegun;   // only a fresh start begins a new day
            if (wasLong && RestartWhenConvenient(RequestRestart, interrupts: true)) return;
        }

        EventPreOnApplicationPause.FastInvoke(paused);
        EventOnApplicationPause.FastInvoke(paused);
        if (paused)
        {
            m_pauseTime = m_pLastAwake;
            QelAnalytics.FlushEvents();
        }
        else StartSocket();
        EventPostOnApplicationPause.FastInvoke(paused);
        if (paused && !AdsManager.AdLaunched) EventScheduleNotifications.FastInvoke();
    }

    /// <summary>The first touch after a long time.</summary>
    bool HasComeBack()
    {
        m_fUntouchedSeconds += Time.UnscaledDelta;
        if (!Input.IsInUse) return false;
        bool wasAway = m_fUntouchedSeconds > IdleMinutes * 60;
        m_fUntouchedSeconds = 0;
        return wasAway;
    }
}
