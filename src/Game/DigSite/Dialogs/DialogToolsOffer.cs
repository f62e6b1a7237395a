namespace Kroxy.DigSite;

/// <summary>New tools for a gem, or for watching an ad: the offer that every kind of dig makes.</summary>
public abstract class DialogToolsOffer : TDialog
{
    public int _BuyPriceGems = 1;
    public PriceTag _Price = null!;
    public AudioClip _SfxBuy = null!;
    public AdsSettingsSO _AdsSettings = null!;

    /// <summary>The offer of an ad, and what stands in its place while there is none.</summary>
    public SceneObject _WatchAdsRoot = null!, _NoAdsRoot = null!;

    /// <summary>Covers both while the player has had their share of ads.</summary>
    public SceneObject _WatchAdsBlokerRoot = null!;

    /// <summary>Something is left to dig for, and nothing to do it with.</summary>
    protected abstract bool IsUseful { get; }

    public override void ShowDialog()
    {
        _Price.Show(new(Gems: _BuyPriceGems));
        _WatchAdsBlokerRoot.SetActive(!_AdsSettings.CanWatchAd);
        RefreshAds(AdsManager.IsAdReady());
        AdsManager.EventRewardedAdLoaded.Listen(this, EvRewardedAdLoaded);
        base.ShowDialog();
    }

    public override void CloseDialog()
    {
        if (!IsHiding) OnNoThanksButton();
    }

    public void OnBuyButton()
    {
        if (!_Price.TryPay()) return;
        KroxySfxManager.PlayOnceSfx(_SfxBuy);
        EvBought();
        HideDialog();
    }

    public void OnWatchAdButton()
    {
        if (!IsUseful) return;
        if (!AdsManager.IsAdReady())
        {
            RefreshAds(isAdReady: false);
            EvAdGone();
            return;
        }
        _AdsSettings.NumAdsToWatch--;
        HideDialog();
        EvAdChosen();
    }

    public void OnNoThanksButton()
    {
        EvDeclined();
        HideDialog();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _Price.OfferWhile(() => IsUseful, CloseDialog);
    }

    /// <summary>The gems have been paid.</summary>
    protected abstract void EvBought();
    protected abstract void EvAdChosen();
    protected abstract void EvDeclined();

    /// <summary>The ad that was on offer is not there any more.</summary>
    protected virtual void EvAdGone() { }

    void RefreshAds(bool isAdReady)
    {
        _WatchAdsRoot.SetActive(isAdReady && _AdsSettings.CanWatchAd);
        _NoAdsRoot.SetActive(!isAdReady && _AdsSettings.CanWatchAd);
        if (!isAdReady) return;
        SaveGame.Save();
        QelAnalytics.Custom("ad_offer", new Dictionary<string, object> { ["rewarded"] = true });
    }

    void EvRewardedAdLoaded(string location)
    {
        if (location == AdsManager.DefaultAdId && _NoAdsRoot.IsActiveSelf) RefreshAds(isAdReady: true);
    }
}
