/*
 * Checks four small calculations of the shop by calling them directly, without booting a park: the
 * piggy bank's payout, the size of coin packs, the net price and the countdown of an offer. The
 * rows are chosen around rounding, zero and the change of a day.
 */
namespace Kroxy.Tests.Shop;

/// <summary>The shop's arithmetic.</summary>
public sealed class ShopRulesTests
{
    /// <summary>
    /// The rows fit 1% of the content per find and 10% per broken bank: 150 + 4.5 + 30 = 184.5,
    /// which goes down to the even 184, as 252.5 goes to 252.
    /// </summary>
    [Theory]
    [InlineData(200, 3, 1, 226)]
    [InlineData(150, 3, 2, 184)]
    [InlineData(250, 1, 0, 252)]
    [InlineData(0, 5, 5, 0)]
    public void A_piggy_bank_pays_its_bonuses_with_halves_going_to_the_even_gem(int content, int finds, int broken, int gems) =>
        Assert.Equal(gems, new PiggyPayout(content, finds, broken).Total);

    /// <summary>
    /// The rows fit reward times multiplier times (level + 1), so 100 * 5 * 4 = 2000; a multiplier
    /// of 0 would give nothing, and the plain reward of 100 stays as the floor.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 500)]
    [InlineData(5, 3, 2000)]
    [InlineData(0, 3, 100)]
    public void Coin_packs_grow_with_the_bank_and_never_shrink(float multiplier, int bankLevel, int coins)
    {
        var settings = new QelInAppSettings { _BankLevelMultiplier = multiplier, _GemToCoins = [new() { _CoinsReward = 100 }] };
        Assert.Equal(coins, settings.CoinsOf(0, bankLevel));
    }

    /// <summary>
    /// Tax comes off first, then 30%: 4.99 / 1.23 * 0.7 = 2.84 for Poland, 4.99 * 0.7 = 3.49
    /// without tax. The lower-case "pl" also shows that the case of the code does not matter.
    /// </summary>
    [Theory]
    [InlineData(4.99, "pl", 2.84)]
    [InlineData(4.99, "US", 3.49)]
    [InlineData(9.99, "GB", 5.83)]
    public void Tax_and_the_stores_share_come_off_a_price(decimal price, string country, decimal net) =>
        Assert.Equal(net, NetPriceCalculator.CalcNetPrice(price, country));

    [Theory]
    [InlineData(86_400, "01d 00h 00m 00s")]
    [InlineData(86_399, "23h 59m 59s")]
    public void An_offers_clock_shows_days_only_while_there_are_any(int seconds, string shown) =>
        Assert.Equal(shown, DialogIAPShopSpecialOfferSlotRegular.GetSpecialOfferFormattedTimeLeft(seconds, new char[32]));
}
