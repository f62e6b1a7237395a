/*
 * Checks the pure calculations behind a trip, namely the reward draw, the wording of travel times
 * and the countdown, on objects built in each test.
 */
namespace Kroxy.Tests.Expeditions;

/// <summary>The arithmetic of a trip.</summary>
public sealed class ExpeditionRulesTests
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 1)]
    [InlineData(2.01f, 2)]
    [InlineData(4.5f, 0)]
    public void The_row_is_the_first_whose_weights_reach_the_draw(float draw, int row)
    {
        // The weights add up to 1, 2 and 4. A draw of 2 still belongs to row 1, 2.01 passes on to
        // row 2, and 4.5, beyond the total, falls back to row 0.
        var table = new ExpeditionSO { _Rewards = [new() { _ProbWage = 1 }, new() { _ProbWage = 1 }, new() { _ProbWage = 2 }] };
        Assert.Same(table._Rewards[row], table.RewardAt(draw));
    }

    [Theory]
    [InlineData(0, "0min")]
    [InlineData(179, "2min")]
    [InlineData(3600, "1h")]
    [InlineData(5400, "1h 30min")]
    public void Travel_times_are_told_in_hours_and_minutes(float seconds, string text) =>
        Assert.Equal(text, KroxyExpeditionPage_ExpeditionType.GetFormattedExpeditionTravelTime(seconds));

    [Theory]
    [InlineData(30, 90)]
    [InlineData(300, 0)]
    [InlineData(-86_400, 120)]
    public void The_time_left_follows_the_date_and_never_exceeds_the_trip(int secondsLater, float left)
    {
        // The cases imply a default trip of 120 seconds: 30 seconds on leaves 90, and a clock set
        // back a day is capped at 120.
        var (noon, trip) = (new DateTime(2025, 6, 2, 12, 0, 0), new Expedition { _ExpeditionSO = new() });
        trip.StartExpedition(noon);
        trip.Init(noon.AddSeconds(secondsLater));
        Assert.Equal(left, trip.TimeLeft);
        trip.Init(noon.AddSeconds(secondsLater + 120));
        Assert.Equal(0, trip.TimeLeft);
    }
}
