namespace Kroxy.Shop;

using Switch = ShopTrial.Switch;

/// <summary>The desktop's ads: a short break in the park's own cinema. Nothing is sold, and nobody is told.</summary>
public sealed class AdIntermission : IAdService
{
    bool m_bLoaded;

    public IAdService.IListener? Listener { get; set; }
    public bool IsInitialized { get; private set; }

    public void SetMetaData(string category, string key, string value) => Log.Info($"Ads -> {category}.{key} = {value}");
    public void Initialize(string gameId, bool testMode) => IsInitialized = true;
    public bool IsReady(string placement) => m_bLoaded;

    public void Load(string placement) => ShopTrial.Answer(Switch.AdsLate, () =>
    {
        m_bLoaded = !ShopTrial.Has(Switch.NoAds);
        if (m_bLoaded) Listener?.OnAdsReady(placement);
        else Listener?.OnAdsError("There is no film.");
    });

    public void Show(string placement)
    {
        m_bLoaded = false;
        Listener?.OnAdsStarted(placement);
        if (ShopTrial.Has(Switch.AdFails)) End(AdResult.Failed);
        else if (ShopTrial.Has(Switch.AdSkipped)) End(AdResult.Skipped);
        else if (DialogManager.singleton.ShowDialog<DialogIntermission>(it => it.InitDialog(End)) is null) End(AdResult.Failed);

        void End(AdResult result) => Listener?.OnAdsFinished(placement, result);
    }
}
