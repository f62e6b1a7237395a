using System.Text.Json;
using Kroxy.Wire;

namespace Kroxy.Multidig;

/// <summary>The tournament's times, which the league service tells.</summary>
public static partial class MultiDigServer
{
    const float SecondsBetweenQuestions = 60;

    /// <summary>After every answer, also a failed one, and when it was too early to ask again.</summary>
    public static QelEvent EventUpdateTournamentDataCompleted;

    static float m_PrevUpdateTimeTimer;

    /// <summary>The time left in the tournament, once the server has told.</summary>
    public static EventTimer? TournametTimer { get; set; }

    /// <summary>The last question has had a good answer.</summary>
    public static bool m_UpdatedTimer { get; private set; }

    public static void UpdateTournamentData(string eventId, bool bForce)
    {
        if (!bForce && m_PrevUpdateTimeTimer > 0 && Time.Game - m_PrevUpdateTimeTimer < SecondsBetweenQuestions)
        {
            EventUpdateTournamentDataCompleted.FastInvoke();
            return;
        }
        (m_PrevUpdateTimeTimer, m_UpdatedTimer) = ((float)Time.Game, false);
        string question = Envelope.Write(new TimerQuery(HerokuSessionManager.HerokuId, eventId));
        NetTransporter.SendDataLeague("getEventTimers", question, EvTournamentTimes);
    }

    static void EvTournamentTimes(TNetTransporter sender, bool ok, string? answer)
    {
        if (ok && !string.IsNullOrEmpty(answer) && answer != Envelope.Refusal) ReadTournamentTimes(answer);
        EventUpdateTournamentDataCompleted.FastInvoke();
    }

    static void ReadTournamentTimes(string answer)
    {
        try
        {
            var times = Envelope.Read<EventTimers>(answer);
            if (times.Config is not { } config) return;
            TournametTimer = new()
            {
                _TotalWaitingTime = config.Total_wait_time,
                _WaitingTime = times.WaitTime,
                _ActiveTime = times.ActiveTime,
                _AliveTime = times.AliveTime,
                _TournamentId = config.TournamentID,
            };
            m_UpdatedTimer = true;
        }
        catch (JsonException error)
        {
            Log.Error($"GetEventTimer {error.Message}");
        }
    }
}
