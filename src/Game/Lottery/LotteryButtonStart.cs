/*
 * Offers either the free spin or the paid pair, and turns a press into EventButtonPressed, on
 * which LotteryWheel starts turning. The event is raised only once the spin is settled: the free
 * one used up, the gems paid or the ad finished. Buttons are withdrawn before that and come back
 * through OfferSpins when LotteryRewardPanel reports the prize's arrival.
 */
namespace Kroxy.Lottery;

/// <summary>The ways to spin: for free when that is due, and otherwise for gems or for an ad.</summary>
public sealed class LotteryButtonStart : Component
{
    public static QelEvent EventButtonDown, EventButtonPressed, EventButtonPressedButNoGems;

    /// <summary>In gems.</summary>
    public int _Price = 1;
    /// <summary>Lets coins and gems reach their counter first.</summary>
    public float _DelayShowAfterCollectPressed = 0.5f;
    public BoolVariable _LotteryFreeSpin = null!;
    public PriceTag _PriceTag = null!;
    public SceneObject _RootNoAds = null!;
    public LotteryButton _FaderGemsSpin = null!, _FaderAdsSpin = null!, _FaderFreeSpin = null!;

    public void EvPointerDown() => EventButtonDown.FastInvoke();

    public void EvButtonFreeSpinPressed()
    {
        _FaderFreeSpin.Offer(false);
        // Must be cleared by the time the prize arrives, or OfferSpins would offer the free spin
        // again instead of the paid ones.
        _LotteryFreeSpin.Value = false;
        (KroxyParkCellObject_Lottery.SavedCurrentDay, KroxyParkCellObject_Lottery.PromisedDay) = (TimeManager.GetDaysCounter(), 0);
        QelAnalytics.Custom("Lottery.FreeSpin");
        EventButtonPressed.FastInvoke();
    }

    public void EvButtonGemsSpinPressed()
    {
        // Payment comes first: if it fails, the buttons stay on offer and no spin begins.
        if (!_PriceTag.TryPay())
        {
            EventButtonPressedButNoGems.FastInvoke();
            return;
        }
        OfferPaidSpins(false);
        QelAnalytics.Custom("Lottery.GemSpin");
        EventButtonPressed.FastInvoke();
    }

    public void EvButtonAdsSpinPressed() => StartRoutine(WatchAd());

    protected override void OnCreated()
    {
        LotteryRewardPanel.EventCollectedItemTransitionCompleted.Listen(this, reward => StartRoutine(OfferAgain(reward)));
        LotteryOwedPrize.EventDelivered.Listen(this, EvOwedPrizeDelivered);
        AdsManager.EventRewardedAdLoaded.Listen(this, _ => ShowAdReadiness());
    }

    protected override void OnStarted() => OfferSpins();

    void OfferSpins()
    {
        _FaderFreeSpin.Offer(_LotteryFreeSpin.Value);
        OfferPaidSpins(!_LotteryFreeSpin.Value);
    }

    // The prize's arrival in the crate offers the spins anew, and must not find one under way.
    void EvOwedPrizeDelivered(LotteryPrize prize)
    {
        // A blank opens no dialog, so no arrival would follow to bring the buttons back.
        if (prize.Reward.IsBlank) return;
        _FaderFreeSpin.Offer(false);
        OfferPaidSpins(false);
    }

    IEnumerator<Wait> WatchAd()
    {
        OfferPaidSpins(false);
        using (KroxyGameInput.Hold(this))   // or the way back could be taken with the ad about to begin
            yield return _FaderAdsSpin._Fader.Settled;
        // With no ads manager the spin starts at once, as if an ad had been watched to its end.
        if (AdsManager.IsSingletonCreated) AdsManager.Watch(this, EvAdEnded);
        else EvAdEnded(AdResult.Finished);
    }

    void EvAdEnded(AdResult result)
    {
        if (result == AdResult.Finished) EventButtonPressed.FastInvoke();
        else OfferPaidSpins(true);
    }

    IEnumerator<Wait> OfferAgain(LotteryRewardSO reward)
    {
        if (reward.IsCurrency) yield return Wait.RealSeconds(_DelayShowAfterCollectPressed);
        OfferSpins();
    }

    void OfferPaidSpins(bool offered)
    {
        _FaderGemsSpin.Offer(offered);
        _FaderAdsSpin.Offer(offered);
        if (offered) _PriceTag.Show(new(Gems: _Price));
        // Comes last because Offer(true) has just enabled the ad button, which must stay disabled
        // while no ad is ready.
        ShowAdReadiness();
    }

    void ShowAdReadiness()
    {
        // The gems button tells whether paid spins are on offer. Without this check, an ad that
        // loads during a spin would enable the ad button and allow a second one.
        if (!_FaderGemsSpin._Button.Interactable) return;
        _FaderAdsSpin._Button.Interactable = !AdsManager.IsSingletonCreated || AdsManager.IsAdReady();
        _RootNoAds.SetActive(!_FaderAdsSpin._Button.Interactable);
    }
}
