namespace Kroxy.Services;

public enum AdResult { Finished, Skipped, Failed }

/// <summary>The rewarded ads: whoever offers one asks whether it is ready, has it shown, and grants the reward.</summary>
public sealed class AdsManager : TSingleton<AdsManager>
{
    public const string DefaultAdId = "default";

    /// <summary>The preference that is 1 while an ad is shown, or a purchase made.</summary>
    public const string RunningKey = "AdRunning";

    public static QelEvent EventRewardedAdFinished, EventRewardedAdFailed, EventRewardedAdSkipped;

    /// <summary>An ad has become ready for this location.</summary>
    public static QelEvent<string> EventRewardedAdLoaded;

    static readonly Dictionary<string, AdsNode> m_vLocations = [];
    static AdsNode? m_pActiveNode;
    static (Component Owner, Action<AdResult> Ended)? m_pWatcher;

    /// <summary>An ad is on the screen; the pause that comes with it is not the player leaving.</summary>
    public static bool AdLaunched { get; private set; }

    public static string TrainingAdId { get; private set; } = "training";

    /// <summary>Ties the reports of one showing together.</summary>
    public static string AdGuid { get; private set; } = "";

    public static int AdNetwork { get; private set; }

    /// <summary>Asking may make the provider load one; <see cref="EventRewardedAdLoaded"/> says when to ask again.</summary>
    public static bool IsAdReady(string location = DefaultAdId)
    {
        var node = m_vLocations.GetValueOrDefault(location);
        Log.Info($"<AdsManager> IsAdReady - {location} / {node is not null}");
        return node?.IsAdReady() == true && SystemManager.IsInternetConnection;
    }

    /// <summary>Shows an ad and tells the owner, if still there, how it ended. A second tap does nothing.</summary>
    public static void Watch(Component owner, Action<AdResult> ended, string location = DefaultAdId)
    {
        if (AdLaunched) return;
        m_pWatcher = (owner, ended);
        ShowAd(location);
    }

    public static void ShowAd(string location)
    {
        if (m_vLocations.GetValueOrDefault(location) is not { } node || !node.IsAdReady())
        {
            Report(AdResult.Failed);
            return;
        }
        (m_pActiveNode, AdLaunched) = (node, true);
        node.EventEnded += EvAdEnded;
        node.ShowAd();
    }

    /// <summary>A report that names a network begins a new showing.</summary>
    public static void CustomAdEvent(string name, int advertisingNetwork = 0)
    {
        if (advertisingNetwork > 0) (AdGuid, AdNetwork) = (Guid.NewGuid().ToString("N"), advertisingNetwork);
        QelAnalytics.Custom($"qel_{name}", new Dictionary<string, object>
        {
            ["network"] = advertisingNetwork, ["region"] = Device.Region, ["guid"] = AdGuid,
        });
    }

    /// <summary>The store calls this once it has answered, however it has.</summary>
    public void Initialize(IAdService service)
    {
        if (m_vLocations.Count > 0) return;
        AdsNode.EventLoaded += EvRewardedAdLoaded;
        RewardedVideoAdsProvider.Initialize(service);
        TrainingAdId = DefaultAdId;
        CreateLocation(DefaultAdId, new AdsNodeRewardedVideo());
    }

    protected override void OnDestroyed()
    {
        if (IsSingleton)
        {
            AdsNode.EventLoaded -= EvRewardedAdLoaded;
            AdFinished();
            m_vLocations.Clear();
        }
        base.OnDestroyed();
    }

    static void EvRewardedAdLoaded(string location) => EventRewardedAdLoaded.FastInvoke(location);

    static void EvAdEnded(AdResult result)
    {
        try { Report(result); }
        finally { AdFinished(); }
    }

    static void Report(AdResult result)
    {
        var watcher = m_pWatcher;
        m_pWatcher = null;
        if (result == AdResult.Finished) EventRewardedAdFinished.FastInvoke();
        else if (result == AdResult.Skipped) EventRewardedAdSkipped.FastInvoke();
        else EventRewardedAdFailed.FastInvoke();
        if (watcher is { Owner.IsAlive: true, Ended: var ended }) ended(result);
    }

    static void AdFinished()
    {
        m_pActiveNode?.EventEnded -= EvAdEnded;
        (m_pActiveNode, AdLaunched) = (null, false);
    }

    void CreateLocation(string location, AdsNode node)
    {
        node.InitLocation(location, this);
        m_vLocations[location] = node;
    }
}
