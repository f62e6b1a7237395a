namespace Kroxy.Server;

/// <summary>
/// When the recurring events take place. It follows from the clock alone, and so holds however seldom the services run.
/// </summary>
public static class Calendar
{
    // A Monday from before the game.
    static readonly DateTimeOffset m_pFirstDay = new(2025, 1, 6, 0, 0, 0, TimeSpan.Zero);

    public static Round Season(DateTimeOffset now) => At(now, waiting: 0, open: 14 * 24, results: 0);
    public static Round Tournament(DateTimeOffset now) => At(now, waiting: 22, open: 48, results: 2);
    public static Round Race(DateTimeOffset now) => At(now, waiting: 2, open: 20, results: 2);
    public static Round Coop(DateTimeOffset now) => At(now, waiting: 0, open: 7 * 24, results: 0);

    /// <summary>The round with phases of so many hours. Before the first day, the first one is yet to come.</summary>
    static Round At(DateTimeOffset now, int waiting, int open, int results)
    {
        var (wait, active, alive) = (Hours(waiting), Hours(waiting + open), Hours(waiting + open + results));
        long before = Math.Max(0, (now - m_pFirstDay).Ticks / alive.Ticks);
        return new((int)before + 1, now, m_pFirstDay + before * alive, wait, active, alive);
    }

    static TimeSpan Hours(int hours) => TimeSpan.FromHours(hours);

    /// <summary>One round of an event: first players wait for it, then it is open, then only its results can be seen.</summary>
    /// <param name="Number">Counts up from 1.</param>
    public readonly record struct Round(
        int Number, DateTimeOffset Now, DateTimeOffset Begins, TimeSpan Waiting, TimeSpan Active, TimeSpan Alive)
    {
        public DateTimeOffset Opens => Begins + Waiting;
        public DateTimeOffset Closes => Begins + Active;
        public DateTimeOffset Ends => Begins + Alive;

        /// <summary>Seconds to the end of the wait; like the next two it is at most 0 once that is over.</summary>
        public int WaitTime => Until(Opens);

        /// <summary>Seconds until it closes. While players wait for it, they count too.</summary>
        public int ActiveTime => Until(Closes);

        /// <summary>Seconds until the next round begins.</summary>
        public int AliveTime => Until(Ends);

        /// <summary>The length of the whole wait in seconds.</summary>
        public int TotalWaitTime => (int)Waiting.TotalSeconds;

        int Until(DateTimeOffset moment) =>
            (int)Math.Clamp(Math.Ceiling((moment - Now).TotalSeconds), int.MinValue, int.MaxValue);
    }
}
