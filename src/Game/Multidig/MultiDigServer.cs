namespace Kroxy.Multidig;

/// <summary>When the digging race and the sky tournament begin and end, as the services last said.</summary>
public static class MultiDigServer
{
    /// <summary>An event's seconds until its start and its end, counted from the moment this was made.</summary>
    public sealed class EventTimer
    {
        public int _WaitingTime;
        public int _ActiveTime;

        readonly DateTime m_pUpdated = TimeManager.Now;

        public int SecondsSinceUpdate => (int)(TimeManager.Now - m_pUpdated).TotalSeconds;
        public int SecondsToStart => _WaitingTime - SecondsSinceUpdate;
        public int SecondsToEnd => _ActiveTime - SecondsSinceUpdate;
    }

    public static EventTimer? RaceTimer { get; set; }
    public static EventTimer? TournametTimer { get; set; }

    /// <summary>Seconds until the race starts.</summary>
    public static int m_WaitingTime => RaceTimer?.SecondsToStart ?? 0;

    /// <summary>Seconds until the race ends.</summary>
    public static int m_ActiveTime => RaceTimer?.SecondsToEnd ?? 0;
}
