/*
 * Checks the time left until Friday begins: Sunday at 10:00 leaves 4.14:00:00, and on a Friday the
 * count runs to the one after.
 */
namespace Kroxy.Tests.Rave;

/// <summary>How long the DJ stays away.</summary>
public sealed class DjCountdownTests
{
    [Theory]
    [InlineData("2025-06-01 10:00:00", "4.14:00:00")]
    [InlineData("2025-06-05 23:59:30", "00:00:30")]
    [InlineData("2025-06-06 12:00:00", "6.12:00:00")]
    [InlineData("2025-06-07 12:00:00", "5.12:00:00")]
    public void The_countdown_runs_to_the_next_Friday(string now, string left) =>
        Assert.Equal(left, KroxyParkCellObject_Dj.TimeToArrival(DateTime.Parse(now)).ToString());
}
