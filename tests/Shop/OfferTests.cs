using static Kroxy.Shop.InAppSpecialOfferSO.EAvailableType;

namespace Kroxy.Tests.Shop;

/// <summary>When offers start, end and come back.</summary>
public sealed class OfferTests
{
    const int Hour = 3600, Day = 24 * Hour;

    static readonly DateTime Noon = new(2030, 10, 20, 12, 0, 0);

    readonly SaveFile m_pSave = new();

    /// <summary>A look at so many hours after noon finds so many hours left; 0 is no offer.</summary>
    [Theory]
    [InlineData(PERIODICALLY, "", "0:2 1:1 2:0 23:0 24:2")]
    [InlineData(PERIODICALLY, "", "0:2 -48:2")]   // the clock was set back
    [InlineData(PERIODICALLY, "10/19/2020 13:00:00", "-90000:0 0:0 2:1 3:0 25:2 27:0")]   // from then on, always at one
    [InlineData(ONE_TIME, "", "0:2 1:1 2:0 24:0 100:0")]
    [InlineData(TIME_PERIOD, "10/20/2020 00:00:00", "-13:0 -11:2")]
    [InlineData(TIME_PERIOD, "10/20/2020 00:00:00", "0:0 8749:0")]   // first seen too late, it is gone for next year too
    public void Each_kind_keeps_its_own_hours(InAppSpecialOfferSO.EAvailableType kind, string opens, string looks)
    {
        var offer = Offer("only", kind);
        offer._AvailableStartDate = opens;
        var list = new InAppSpecialOfferContainerSO { _SpecialOffers = [offer] };
        foreach (int[] look in looks.Split(' ').Select(look => look.Split(':').Select(int.Parse).ToArray()))
            Assert.Equal(look[1] * Hour, list.StartSpecialOffer(Noon.AddHours(look[0]), m_pSave)?.ActiveTime ?? 0);
    }

    [Theory]
    [InlineData(4, 15, false)]
    [InlineData(5, 15, true)]
    [InlineData(9, 16, false)]
    [InlineData(10, 0, false)]
    public void Requirements_include_the_least_XP_and_the_most_gems_but_not_the_most_XP(int xp, int gems, bool met)
    {
        var offer = Offer("only", REQUIREMENTS);
        (offer._XP, offer._Gems) = (new() { RealValue = xp }, new() { RealValue = gems });
        (offer._RequireXP, offer._RequireMaxXP, offer._RequireGemsBelowValue) = (true, true, true);
        (offer._RequiredNumXP, offer._RequiredNumMaxXP, offer._RequiredNumGemsBelowValue) = (5, 10, 15);
        Assert.Equal(met, offer.StartIAP(Noon, m_pSave));
    }

    [Fact]
    public void The_first_in_the_list_runs_until_it_is_bought_and_a_one_time_offer_never_returns()
    {
        var (first, second) = (Offer("first", ONE_TIME), Offer("second", PERIODICALLY));
        first._OneTimePurchase = true;
        var list = new InAppSpecialOfferContainerSO { _SpecialOffers = [first, second] };
        Assert.Same(first, list.StartSpecialOffer(Noon, m_pSave));
        list.SetSpecialOfferPurchased(first, m_pSave);
        Assert.Same(second, list.StartSpecialOffer(Noon, m_pSave));
        list.SetSpecialOfferPurchased(second, m_pSave);
        Assert.Null(list.StartSpecialOffer(Noon.AddHours(1), m_pSave));
        Assert.Same(second, list.StartSpecialOffer(Noon.AddDays(1), m_pSave));
    }

    [Fact]
    public void Buying_another_offer_does_not_end_the_one_that_runs()
    {
        var running = Offer("running", PERIODICALLY);
        var list = new InAppSpecialOfferContainerSO { _SpecialOffers = [running] };
        list.StartSpecialOffer(Noon, m_pSave);
        list.SetSpecialOfferPurchased(Offer("dragon", REQUIREMENTS), m_pSave);
        Assert.Same(running, list.StartSpecialOffer(Noon.AddHours(1), m_pSave));
    }

    static InAppSpecialOfferSO Offer(string id, InAppSpecialOfferSO.EAvailableType kind) =>
        new() { _ID = id, _AvailableType = kind, _AvailableTime = 2 * Hour, _AvailablePeriodicallyTime = Day };
}
