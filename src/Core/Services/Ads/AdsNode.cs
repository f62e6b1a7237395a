/*
 * Links AdsManager, which thinks in locations, to the provider that loads and shows the ads. The
 * provider's events are passed up, with the location added to the loaded one.
 */
namespace Kroxy.Services;

/// <summary>Serves the ads of one location.</summary>
public abstract class AdsNode
{
    /// <summary>Names the location for which an ad has become ready.</summary>
    public static event Action<string>? EventLoaded;

    /// <summary>
    /// Belongs to one node, unlike EventLoaded: AdsManager attaches for a single showing and
    /// detaches when it ends.
    /// </summary>
    public event Action<AdResult>? EventEnded;

    public string AdLocation { get; private set; } = "";

    public virtual void InitLocation(string location, AdsManager manager) => AdLocation = location;
    public abstract bool IsAdReady();
    public abstract void ShowAd();

    protected void FireEventRewardedAdLoaded() => EventLoaded?.Invoke(AdLocation);
    protected void FireEventRewardedAdEnded(AdResult result) => EventEnded?.Invoke(result);
}

public sealed class AdsNodeRewardedVideo : AdsNode
{
    RewardedVideoAdsProvider m_pProvider = null!;

    public override void InitLocation(string location, AdsManager manager)
    {
        m_pProvider = manager.Object.Add<RewardedVideoAdsProvider>();
        m_pProvider.EventLoaded += FireEventRewardedAdLoaded;
        m_pProvider.EventEnded += FireEventRewardedAdEnded;
        m_pProvider.InitLocation(location);
        // Sets AdLocation in time for EventLoaded, which the provider raises only from a later
        // Tick.
        base.InitLocation(location, manager);
    }

    public override bool IsAdReady() => m_pProvider.IsAdReady();
    public override void ShowAd() => m_pProvider.ShowAd();
}
