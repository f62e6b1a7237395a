namespace Kroxy.Multidig;

/// <summary>When the digging race and the sky tournament begin and end, as the services last said.</summary>
public static partial class MultiDigServer
{
    /// <summary>Seconds until the end of an event's wait, of play and of the results, as of when this was made.</summary>
    public sealed class EventTimer
    {
        public int _WaitingTime, _ActiveTime, _AliveTime;

        /// <summary>How long the whole wait is.</summary>
        public int _TotalWaitingTime;

        public int _TournamentId;

        const int SlackSeconds = 60;

        readonly DateTime m_pUpdated = TimeManager.NowUTC;

        /// <summary>After the clock was set back an answer is as good as over, and the services are asked again.</summary>
        public int SecondsSinceUpdate => (int)(TimeManager.NowUTC - m_pUpdated).TotalSeconds is var age and > -SlackSeconds
            ? Math.Max(0, age)
            : int.MaxValue / 2;
        public int SecondsToStart => _WaitingTime - SecondsSinceUpdate;
        public int SecondsToEnd => _ActiveTime - SecondsSinceUpdate;

        public bool IsWaiting => SecondsToStart > 0;

        /// <summary>Also during the wait: whoever wants to know whether it can be played asks both.</summary>
        public bool IsActive => SecondsToEnd > 0;

        public bool IsAlive => _AliveTime - SecondsSinceUpdate > 0;
    }
}
