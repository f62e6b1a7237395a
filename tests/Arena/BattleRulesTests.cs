/*
 * Checks the arithmetic of a battle without a scene: what taps are worth, what defence lets
 * through, which move is shown, and what the computer rolls and whom it sends. Most inputs are
 * chosen so that one factor alone decides the result. `Range` builds ranges whose worth does not
 * depend on the place of the tap, and `Round` a timing round that is ready for taps. The ranges in
 * the static fields are shared by the tests and must stay unchanged.
 */
using static Kroxy.Arena.ArenaHitData.EAttackType;
using static Kroxy.Arena.BattleBlows;

namespace Kroxy.Tests.Arena;

/// <summary>The sums of a battle.</summary>
public sealed class BattleRulesTests
{
    static readonly ArenaDinoPowerRange Plain = Range(1), Critical = Range(1.5f);
    static readonly ArenaDinoPowerRange Furious = Range(2, fury: true), Top = Range(0.25f);

    /// <summary>
    /// 0.5 lies halfway through the range from 0.4 to 0.6, so the power is halfway between 0.5 and
    /// 1: 50 × 0.75 × 1.5 = 56.25, which becomes 56. The factor of 1.5 also makes it a critical
    /// hit.
    /// </summary>
    [Fact]
    public void A_tap_is_worth_its_place_in_its_range_times_the_range_s_factor()
    {
        var rising = new ArenaDinoPowerRange { _StartEnd = new(0.4f, 0.6f), _PowerLerp = new(0.5f, 1), _PowerMultiplier = 1.5f };
        var round = Round(lines: 1, hits: 1);
        round.Tap(DAMAGE, 50, rising, 0.5f);
        Assert.Equal((true, new AttackValues(56, CriticalHits: 1)), (round.IsComplete, round.Values));
    }

    /// <summary>
    /// The fury doubles both taps, but only the one for damage is counted as a fury hit: 10 × 2 +
    /// 10 = 30 damage and 10 × 2 = 20 defence. With one hit per line, the round is complete only
    /// after the third tap.
    /// </summary>
    [Fact]
    public void Fury_is_not_also_critical_and_a_guard_is_neither()
    {
        var round = Round(lines: 3, hits: 1);
        round.Tap(DAMAGE, 10, Furious, 0);
        round.Tap(DEFENSE, 10, Furious, 0);
        Assert.False(round.IsComplete);
        round.Tap(DAMAGE, 10, Plain, 0);
        Assert.Equal(new(Damage: 30, Defense: 20, CriticalHits: 0, FuryHits: 1), round.Values);
    }

    /// <summary>
    /// Four lines of three hits. The first closes as damage 20, and its defence of 10 goes over to
    /// the second: 10 + 30 = 40. The third has 10 defence and 10 × 1.5 = 15 damage when it runs
    /// out; that adds 40 × 0.25 = 10, which makes 25, and drops the defence. So the last line
    /// starts from nothing and ends at 3.
    /// </summary>
    [Fact]
    public void A_line_closes_with_the_kind_of_its_last_tap_and_running_out_drops_its_defence()
    {
        var round = Round(lines: 4, hits: 3);
        foreach (var kind in new[] { DAMAGE, DEFENSE, DAMAGE, DEFENSE, DEFENSE, DEFENSE, DEFENSE }) round.Tap(kind, 10, Plain, 0);
        round.Tap(DAMAGE, 10, Critical, 0);
        round.RunOut(basePower: 40, Top);
        for (int tap = 0; tap < 3; tap++) round.Tap(DEFENSE, 1, Plain, 0);

        Assert.Equal([new(DAMAGE, 20), new(DEFENSE, 40), new(DAMAGE, 25), new(DEFENSE, 3)], round.Lines);
        Assert.Equal(new(Damage: 45, Defense: 43, CriticalHits: 1), round.Values);
    }

    /// <summary>
    /// 0.5 is the end of the first range and the start of the second, and the first gets it. 0.9
    /// lies behind both and gives null, so callers must expect that; 1 gives the top range.
    /// </summary>
    [Fact]
    public void A_border_belongs_to_the_earlier_range_and_a_gap_to_none()
    {
        ArenaDinoPowerRange first = new() { _StartEnd = new(0, 0.5f) }, second = new() { _StartEnd = new(0.5f, 0.75f) };
        var bar = new ArenaDinoPowerRangeContainer { _PowerRanges = [first, second], _PowerRangeTop = Top };
        Assert.Equal([first, second, null, Top], new[] { 0.5f, 0.6f, 0.9f, 1 }.Select(bar.GetPowerRange));
    }

    /// <summary>
    /// 10 − 3 = 7, of which half, 3.5, passes as 3; a shield of 2 leaves 1. Flat and percent
    /// defence let at least 1 of a real blow through, even at 99 each, and only the shield can take
    /// that last point. A blow of 0 stays 0.
    /// </summary>
    [Theory]
    [InlineData(10, 3, 50, 0, 3)]
    [InlineData(10, 3, 50, 2, 1)]
    [InlineData(1, 99, 99, 0, 1)]
    [InlineData(1, 0, 0, 1, 0)]
    [InlineData(0, 0, 0, 0, 0)]
    [InlineData(0, 5, 0, 0, 0)]
    public void Defence_is_flat_then_percent_then_the_shield(int damage, int flat, int percent, int shield, int passed) =>
        Assert.Equal(passed, ThroughDefense(damage, flat, percent, shield));

    /// <summary>
    /// The full fury needs as many fury hits as there are lines; fewer or more give the small one.
    /// For a miss, the luck picks the first limit that it does not exceed: 0.9 passes 0.5 and 0.8
    /// and stops at the third. Without limits it is the first move.
    /// </summary>
    [Fact]
    public void The_move_follows_the_fury_hits_or_the_luck()
    {
        Assert.Equal([EAttackID.FURY_2, EAttackID.MINI_FURY, EAttackID.MINI_FURY], [Fury(2, lines: 2), Fury(1, 2), Fury(3, 2)]);
        Assert.Equal([EAttackID.MISS_3, EAttackID.MISS_1], [Miss([0.5f, 0.8f, 1], luck: 0.9f), Miss([], luck: 0.9f)]);
    }

    /// <summary>
    /// A chance of −1 never comes true, and one of 1 or 2 surely does, so nothing here is left to
    /// luck. A line brings 25 when plain, 200 with a fury hit and 5 when missed, and the lines are
    /// added up. A miss of the whole round brings 0.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0, 0, 25, 0)]   // a single attack never misses the whole round
    [InlineData(2, 1, 0, 0, 0, 0)]
    [InlineData(2, -1, 0, 0, 50, 0)]
    [InlineData(2, -1, 2, 0, 400, 2)]
    [InlineData(2, -1, 0, 2, 10, 0)]
    public void The_computer_rolls_each_hit(int lines, float allMiss, float critical, float miss, int damage, int furyHits)
    {
        var tier = new ArenaNetworkBotSettings
        {
            _PowerLerp = new(0.5f, 0.5f), _MissPowerMultiplier = 0.1f,
            _MissCriticalChance = allMiss, _CriticalChance = critical, _MissChance = miss,
        };
        Assert.Equal(new(damage, FuryHits: furyHits), ComputerRoll.Roll(tier, new() { _NumAttacksPerRound = lines }, power: 100));
    }

    /// <summary>
    /// The first of the three places stays empty, so at most two fight; a pool of two sends only
    /// one.
    /// </summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    [InlineData(5, 2)]
    public void One_seed_draws_one_team_in_the_order_of_the_pool(int pool, int fighters)
    {
        var arena = new ArenaBattleSettings
        {
            _EnemyDinos = [.. Enumerable.Range(1, pool)
                .Select(level => new ArenaBattleSettings.EnemyDinoSettings { _Level = level })],
        };
        // Levels run from 1 upwards in the order of the pool, so ascending levels prove that the
        // order is kept. Null sorts before every number, which lets the empty first place pass the
        // same check.
        var rows = Enumerable.Range(100, 20).Select(Draw).ToList();
        Assert.Equal(rows, Enumerable.Range(100, 20).Select(Draw));
        Assert.All(rows, row => Assert.True(row[0] is null && row.Length == fighters + 1 && row.SequenceEqual(row.Order())));
        // Without this, a draw that ignores its seed would pass.
        Assert.True(rows.DistinctBy(row => row[1]).Count() > 1);

        int?[] Draw(int seed) => [.. arena.DrawRow(seed, places: 3).Select(dino => dino?._Level)];
    }

    /// <summary>
    /// The rank rises evenly over the battles less one: 2 wins of 5 battles are 2/4 of the way from
    /// 10 to 30, so 20. 5 wins go no further than 30. A single battle has no such way and stays at
    /// 10.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 10)]
    [InlineData(5, 2, 20)]
    [InlineData(5, 5, 30)]
    [InlineData(1, 0, 10)]
    public void The_computer_grows_stronger_from_the_first_battle_to_the_last(int battles, int wins, int rank) => Assert.Equal(
        rank, new ArenaBattleSettings { _NumWinsToComplete = battles, _MinRankModificator = 10 }.GetBotRank(wins));

    static ArenaDinoPowerRange Range(float factor, bool fury = false) =>
        new() { _StartEnd = new(0, 1), _PowerLerp = new(1, 1), _PowerMultiplier = factor, _FuryAttack = fury };

    /// <summary>
    /// A round takes its number of lines and of hits per line from `Begin`, which must come before
    /// the first tap.
    /// </summary>
    static TimingRound Round(int lines, int hits)
    {
        var round = new TimingRound();
        round.Begin(lines, hits);
        return round;
    }
}
