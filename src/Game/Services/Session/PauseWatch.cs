using static Kroxy.Services.HerokuSessionManager;

namespace Kroxy.Services;

/// <summary>Tells the game of a pause and a resume in a fixed order, and reloads it after a long absence.</summary>
sealed class PauseWatch : Component
{
    public const float LongestPauseMinutes = 60;

    static readonly TimeSpan ShortestSleep = TimeSpan.FromMinutes(1);

    DateTime m_pauseTime = Time.Device.Now;
    DateTimeOffset m_pOrigin = Origin;

    /// <summary>The date at which the real seconds began. They stand still while the computer sleeps, and so it moves.</summary>
    static DateTimeOffset Origin => Time.Device.GetUtcNow().AddSeconds(-Time.Real);

    /// <summary>A closed lid is an absence too, though nobody minimised the window.</summary>
    protected override void Tick()
    {
        var slept = Origin - m_pOrigin;
        m_pOrigin += slept;
        if (slept < ShortestSleep) return;
        App.Pause(true);
        m_pauseTime -= slept;
        App.Pause(false);
    }

    protected override void OnAppPaused(bool paused)
    {
        m_pOrigin = Origin;
        if (!paused && Math.Abs((float)(Time.Device.Now - m_pauseTime).TotalMinutes) > TimeMinutsToRestart)
        {
            RequestRestart();
            return;
        }

        EventPreOnApplicationPause.FastInvoke(paused);
        EventOnApplicationPause.FastInvoke(paused);
        if (paused) BeginPause();
        else StartSocket();
        EventPostOnApplicationPause.FastInvoke(paused);
        if (paused && !AdsManager.AdLaunched) EventScheduleNotifications.FastInvoke();
    }

    /// <summary>A pause that runs into the next day is too long as well: only a fresh start begins a new day.</summary>
    void BeginPause()
    {
        m_pauseTime = Time.Device.Now;
        float minutesToNewDay =
            TimeManager.IsTimeUpdated ? (float)TimeManager.GetTimeToNextNewDay().TotalMinutes : float.MaxValue;
        TimeMinutsToRestart = Math.Min(minutesToNewDay, LongestPauseMinutes);
        QelAnalytics.FlushEvents();
    }
}
