/*
 * Runs the cycle of a rewarded ad: request, load, show, report, request again. The service's
 * callbacks only set fields, and Tick turns those into events, so listeners run inside the game's
 * own frame. Initialize has to come before the component is created, because OnCreated already
 * uses the static Service.
 */
namespace Kroxy.Services;

/// <summary>Keeps one ad loaded, shows it with the game muted, and passes the service's answers on a frame later.</summary>
public sealed class RewardedVideoAdsProvider : Component, IAdService.IListener
{
    const string GameId = "1000001", Placement = "rewardedVideo", ServiceName = "Intermission";
    const int Network = 1;
    const float LoadDelay = 2;

    static bool m_bInitialized;

    /// <summary>
    /// The result waiting for Tick; null when there is nothing to report.
    /// </summary>
    AdResult? m_eResult;
    /// <summary>
    /// m_bRequested holds from the request until the service reports ready or an error, and blocks
    /// a second request meanwhile. m_bLoaded lasts until the next Tick.
    /// </summary>
    bool m_bRequested, m_bLoaded;

    public event Action? EventLoaded;
    public event Action<AdResult>? EventEnded;

    public static IAdService Service { get; private set; } = null!;

    public bool IsPlaying { get; private set; }
    public string AdUnitId { get; private set; } = "";

    public static void Initialize(IAdService service)
    {
        if (m_bInitialized) return;
        Service = service;
        Service.SetMetaData("gdpr", "consent", ParentalControl.IsUnderage ? "false" : "true");
        Service.Initialize(GameId, testMode: false);
        m_bInitialized = true;
    }

    public void InitLocation(string location)
    {
        AdUnitId = location;
        RequestRewardAd();
    }

    /// <summary>
    /// A false answer may also start a request, so asking again after an error is what gets loading
    /// going once more.
    /// </summary>
    public bool IsAdReady()
    {
        if (m_bRequested || !Service.IsInitialized) return false;
        if (Service.IsReady(Placement)) return true;
        RequestRewardAd();
        return false;
    }

    public bool RequestRewardAd()
    {
        if (m_bRequested || !Service.IsInitialized) return false;
        m_bRequested = true;
        StartRoutine(RequestAd());
        return true;
    }

    public void ShowAd()
    {
        // Otherwise Tick could take a result left from before for the end of this showing.
        m_eResult = null;
        Log.Info($"ShowAd -> IsAdReady = {IsAdReady()}");
        if (!IsAdReady())
        {
            Fail("Ad Failed - Not Ready!");
            return;
        }
        try { Play(); }
        catch (Exception failure) { Fail($"Ad Failed: {failure.Message}"); }
    }

    public void OnAdsReady(string placement) => (m_bRequested, m_bLoaded) = (false, true);
    public void OnAdsError(string message) => (m_bRequested, m_bLoaded) = (false, false);
    public void OnAdsStarted(string placement) => Log.Info($"Ads -> {placement} has started.");
    public void OnAdsFinished(string placement, AdResult result) => (m_eResult, IsPlaying) = (result, false);

    protected override void OnCreated() => Service.Listener = this;

    protected override void Tick()
    {
        if (m_eResult is { } result && !IsPlaying)
        {
            // Cleared before End, whose listeners may throw or show another ad, so that one result
            // is reported once.
            m_eResult = null;
            End(result);
        }
        if (!m_bLoaded) return;
        m_bLoaded = false;
        EventLoaded?.Invoke();
    }

    protected override void OnDestroyed()
    {
        // The component may go in the middle of an ad, when the game is still muted.
        Speakers.ListenerVolume = 1;
        if (Service.Listener == this) Service.Listener = null;
    }

    static IEnumerator<Wait> RequestAd()
    {
        // m_bRequested is already set during this wait, so further calls to IsAdReady add no
        // second load.
        yield return Wait.RealSeconds(LoadDelay);
        Service.Load(Placement);
    }

    static void ReportStandard(string name) =>
        QelAnalytics.Custom(name, new Dictionary<string, object> { ["rewarded"] = true, ["network"] = Network });

    static void LogAdEvent(string state)
    {
        if (HerokuAccountFacebook.IsPluginLoggedIn)
            QelAnalytics.Custom(ServiceName, new Dictionary<string, object> { ["state"] = state });
    }

    void Play()
    {
        ReportStandard("ad_start");
        // Naming a network above 0 draws a new AdGuid. The report in End leaves it at 0 and so
        // keeps that guid, which ties start and end together.
        AdsManager.CustomAdEvent("AdStart", Network);
        (Speakers.ListenerVolume, IsPlaying) = (0, true);
        Service.Show(Placement);
        LogAdEvent("ad_started");
    }

    void Fail(string warning)
    {
        // End also restores the sound, which Play may have muted before Service.Show threw.
        End(AdResult.Failed);
        Log.Warning(warning);
        LogAdEvent("ad_failed");
    }

    void End(AdResult result)
    {
        (Speakers.ListenerVolume, IsPlaying) = (1, false);
        EventEnded?.Invoke(result);
        RequestRewardAd();
        // A failure counts as "ad_skip" here; only the custom event below tells the two apart.
        ReportStandard(result == AdResult.Finished ? "ad_complete" : "ad_skip");
        AdsManager.CustomAdEvent(
            result switch { AdResult.Finished => "AdComplete", AdResult.Skipped => "AdSkip", _ => "AdFailed" });
    }
}
