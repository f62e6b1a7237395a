/*
 * Exercises CurrencyVariable, which keeps a real balance and a displayed counter that can be
 * changed separately, and the conversion of waiting time into gems. The first argument of its
 * changing calls moves the balance and the second the counter. The tests use bare objects and need
 * no park.
 */
namespace Kroxy.Tests.Balance;

/// <summary>Purses, their limits, and the price of waiting.</summary>
public sealed class CurrencyTests : WorldTest
{
    /// <summary>
    /// The sign of a gain is dropped, so -5 gives 15. The event tells the amount asked for, not
    /// what fitted: one below the limit, 7 is announced though 1 arrives. A start of 500 is cut to
    /// 100, and gaining there is not "full" again. int.MinValue has no positive counterpart and
    /// counts as 2147483647.
    /// </summary>
    [WorldTheory]
    [InlineData(10, 100, 0, 10, "")]
    [InlineData(10, 100, -5, 15, "real gain5")]
    [InlineData(95, 100, 5, 100, "real gain5 full")]
    [InlineData(500, 100, 1, 100, "real gain1")]
    [InlineData(int.MaxValue - 1, int.MaxValue, 7, int.MaxValue, "real gain7 full")]
    [InlineData(1, int.MaxValue, int.MinValue, int.MaxValue, "real gain2147483647 full")]
    public void A_gain_stops_at_the_maximum_and_is_announced(int start, int max, int amount, int balance, string events)
    {
        List<string> heard = [];
        var coins = new CurrencyVariable { _Validate = true };
        // The handlers are attached before Init, so the expected lists also show that Init itself
        // announces nothing.
        coins.EventRealValueChanged += _ => heard.Add("real");
        coins.EventRealValueChangedValidate += (_, gain) => heard.Add($"gain{gain}");
        coins.EventRealValueMax += _ => heard.Add("full");
        coins.EventCounterValueChanged += _ => heard.Add("counter");
        coins.Init(start, max);
        coins.Add(amount, 0);
        Assert.Equal((balance, events), (coins.RealValue, string.Join(' ', heard)));
    }

    [WorldFact]
    public void The_counter_lags_until_it_is_reset()
    {
        int changes = 0;
        var coins = new CurrencyVariable();
        coins.EventCounterValueChanged += _ => changes++;
        coins.Init(10, 100);
        coins.ApplyChange(40, 0);
        // Prices are compared by size: -50 is affordable with 50, and 51 is not.
        Assert.Equal((50, 10, true, false), (coins.RealValue, coins.CounterValue, coins.IsAvailable(-50), coins.IsAvailable(51)));
        coins.ResetCounter();
        coins.ResetCounter();
        // Two resets but one change: the second finds the counter level with the balance and stays
        // silent.
        Assert.Equal((50, 1), (coins.CounterValue, changes));
        coins.ApplyChange(-80, -5);
        // The balance stops at 0 instead of going to -30, while the counter goes its own way from
        // 50 to 45.
        Assert.Equal((0, 45), (coins.RealValue, coins.CounterValue));
    }

    [WorldFact]
    public void Above_the_maximum_nothing_trickles_in_but_all_that_is_earned_arrives_and_stays_until_it_is_spent()
    {
        var coins = new CurrencyVariable();
        coins.Init(80, 100);
        // Without clamping, the 80 survive a limit of 50. Add then gives nothing, but Earn ignores
        // the limit and reaches 110.
        coins.SetMax(50, clampValues: false);
        coins.Add(1, 0);
        Assert.Equal((80, 80), (coins.RealValue, coins.CounterValue));
        coins.Earn(30);
        // Earn moved only the balance; this brings the counter from 80 to 110.
        coins.Add(0, 30);
        Assert.Equal((110, 110), (coins.RealValue, coins.CounterValue));
        coins.Dec(10, 10);
        Assert.Equal((100, 100), (coins.RealValue, coins.CounterValue));
    }

    [WorldFact]
    public void Waiting_costs_a_gem_for_every_ten_minutes_begun()
    {
        var gameplay = new GameplaySO();
        Assert.Equal([1, 1, 2, 10], new[] { 0, 10, 11, 95 }.Select(gameplay.MinutesToBills));
        // Fractions of a minute are dropped before the tens are rounded up: 10.5 counts as 10 and
        // costs 1, where rounding up directly would make it 2.
        Assert.Equal([1, 2], new[] { 10.5, 11.5 }.Select(minutes => gameplay.MinutesToBills(TimeSpan.FromMinutes(minutes))));
    }
}
