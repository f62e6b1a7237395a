using static Kroxy.Services.HerokuSessionManager;

namespace Kroxy.Services;

/// <summary>Tells the game of a pause and a resume in a fixed order, and reloads it after a long absence.</summary>
sealed class PauseWatch : Component
{
    public const float LongestPauseMinutes = 60;

    DateTime m_pauseTime = Time.Device.Now;

    protected override void OnAppPaused(bool paused)
    {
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
        if (paused && !AdsManager.m_bAdLaunched) EventScheduleNotifications.FastInvoke();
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
