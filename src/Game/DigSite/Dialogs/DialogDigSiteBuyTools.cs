namespace Kroxy.DigSite;

/// <summary>New pickaxes for a gem, or for watching an ad.</summary>
public sealed class DialogDigSiteBuyTools : TDialog
{
    const int m_nBuyPrice = 1;

    /// <summary>So many gems have been paid.</summary>
    public static QelEvent<int> EventBtnBuyPressed;
    public static QelEvent EventBtnWatchAdPressed, EventBtnWatchAdPressedButNoAds, EventBtnNoThanksPressed;

    public PriceTag _Price = null!;
    public AudioClip _SfxBuy = null!;
    public AdsSettingsSO _AdsSettings = null!;

    /// <summary>The offer of an ad, and what stands in its place while there is none.</summary>
    public SceneObject _WatchAdsRoot = null!, _NoAdsRoot = null!;

    /// <summary>Covers both while the player has had their share of ads.</summary>
    public SceneObject _WatchAdsBlokerRoot = null!;

    public override void ShowDialog()
    {
        _Price.Show(new(Gems: m_nBuyPrice));
        _WatchAdsBlokerRoot.SetActive(!_AdsSettings.CanWatchAd);
        RefreshAds(AdsManager.IsAdReady());
        AdsManager.EventRewardedAdLoaded.Listen(this, EvRewardedAdLoaded);
        base.ShowDialog();
    }

    public void OnBuyButton()
    {
        if (!_Price.TryPay()) return;
        KroxySfxManager.PlayOnceSfx(_SfxBuy);
        EventBtnBuyPressed.FastInvoke(m_nBuyPrice);
        HideDialog();
    }

    public void OnWatchAdButton()
    {
        if (!AdsManager.IsAdReady())
        {
            RefreshAds(isAdReady: false);
            EventBtnWatchAdPressedButNoAds.FastInvoke();
            return;
        }
        _AdsSettings.NumAdsToWatch--;
        HideDialog();
        EventBtnWatchAdPressed.FastInvoke();
    }

    public void OnNoThanksButton()
    {
        EventBtnNoThanksPressed.FastInvoke();
        HideDialog();
    }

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
