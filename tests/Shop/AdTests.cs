using static Kroxy.Shop.ShopTrial;

namespace Kroxy.Tests.Shop;

/// <summary>The break that stands for an ad, and how often one is offered.</summary>
public sealed class AdTests : ShopTest
{
    [WorldTheory]
    [InlineData(Switch.None, false, AdResult.Finished)]
    [InlineData(Switch.None, true, AdResult.Skipped)]
    [InlineData(Switch.AdsLate, false, AdResult.Finished)]
    [InlineData(Switch.AdFails, false, AdResult.Failed)]
    public void An_ad_has_one_result_gives_the_sound_back_and_after_a_rest_the_next_loads_by_itself(
        Switch trial, bool skips, AdResult result)
    {
        Switches = trial;
        BootIntoPark(Small());
        Until(() => AdsManager.IsAdReady());
        List<(AdResult, bool Launched)> heard = [];
        int loaded = 0;
        var owner = KroxyParkManager.singleton;
        AdsManager.EventRewardedAdLoaded.Listen(owner, _ => loaded++);
        for (int tap = 0; tap < 2; tap++) AdsManager.Watch(owner, ended => heard.Add((ended, AdsManager.AdLaunched)));
        Assert.Equal(0, Speakers.ListenerVolume);
        Host.Run(2);
        if (skips) Tap("DialogIntermission/ButtonSkip");
        Host.Run(12);

        Assert.Equal([(result, true)], heard);
        if (result == AdResult.Finished)
        {
            UtilTime.SaveTimeToPrefs(AdIntermission.RestedKey, TimeManager.Now.AddYears(1));   // as if from a clock that was ahead
            Host.Run(6);
            Assert.False(AdsManager.IsAdReady());   // the dancers rest
            Time.Device.Advance(TimeSpan.FromMinutes(30));
            Host.Run(12);
        }
        Assert.Equal((1, false), (Speakers.ListenerVolume, AdsManager.AdLaunched));
        Assert.True(loaded > 0 && AdsManager.IsAdReady());
    }

    [WorldFact]
    public void Without_a_film_an_ad_fails_at_once()
    {
        Switches = Switch.NoAds;
        BootIntoPark(Small());
        Host.Run(3);
        AdResult? result = null;
        AdsManager.Watch(KroxyParkManager.singleton, ended => result = ended);
        Assert.Equal((AdResult.Failed, false, 1), (result, AdsManager.AdLaunched, Speakers.ListenerVolume));
    }

    [WorldFact]
    public void Beginners_get_ads_in_batches_and_veterans_always()
    {
        var xp = new CurrencyVariable { RealValue = 19 };
        var ads = new AdsSettingsSO { _XPNo = xp, _MinMaxAdsToWatch = new(2), _MinMaxGamesToPlay = new(3) };
        string offered = "";
        for (int game = 0; game < 8; game++)
        {
            ads.UpdateNumGames();
            offered += ads.CanWatchAd ? "y" : "n";
            if (ads.CanWatchAd) ads.NumAdsToWatch--;
        }
        Assert.Equal("yynnnyyn", offered);
        xp.RealValue = 20;
        Assert.True(ads.CanWatchAd);
    }
}
