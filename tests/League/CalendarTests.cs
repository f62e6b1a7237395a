/*
 * Asks each of the four event calendars for the round at one fixed moment, then asks again around
 * that round's edges to show that rounds join without gap or overlap.
 */
using Kroxy.Server;

namespace Kroxy.Tests.League;

public sealed class CalendarTests
{
    static readonly Func<DateTimeOffset, Calendar.Round>[] m_vEvents =
        [Calendar.Season, Calendar.Tournament, Calendar.Race, Calendar.Coop];

    [Fact]
    public void One_round_begins_where_the_last_one_ended_and_its_times_add_up()
    {
        var start = new DateTimeOffset(2026, 6, 1, 12, 0, 0, TimeSpan.Zero);
        foreach (var at in m_vEvents)
        {
            var round = at(start);
            Assert.True(round is { WaitTime: <= 0, ActiveTime: > 4 * 3600 }, $"{round} is not open when the visits play");
            // The end is exclusive: if round 7 is open, one second before its end still gives 7,
            // and the end itself gives 8.
            Assert.Equal((round.Number, -1), (at(round.Ends.AddSeconds(-1)).Number, round.Number - at(round.Ends).Number));
            Assert.Equal(round.Ends, at(round.Ends).Begins);
            Assert.True(at(round.Begins.AddSeconds(1)) is var early && early.WaitTime < early.ActiveTime
                && early.ActiveTime <= early.AliveTime);
            Assert.True(at(DateTimeOffset.UnixEpoch) is { Number: 1, AliveTime: > 0 }, "a clock gone wrong sees the first round");
        }
    }
}
