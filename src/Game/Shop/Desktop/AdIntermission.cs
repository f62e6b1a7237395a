namespace Kroxy.Shop;

using Switch = ShopTrial.Switch;

/// <summary>
/// The desktop's ads: a short break in the park's own cinema. Nothing is sold, and nobody is told. After each the dancers need
/// a rest, also from a player who starts the game anew.
/// </summary>
public sealed class AdIntermission : IAdService
{
    /// <summary>Keeps the date until which the dancers rest.</summary>
    public const string RestedKey = "ShowRested";

    const float SecondsBetweenLooks = 5;

    bool m_bLoaded;

    public IAdService.IListener? Listener { get; set; }
    public bool IsInitialized { get; private set; }

    public void SetMetaData(string category, string key, string value) => Log.Info($"Ads -> {category}.{key} = {value}");
    public void Initialize(string gameId, bool testMode) => IsInitialized = true;
    public bool IsReady(string placement) => m_bLoaded;

    static int SecondsOfRest => 60 * RemoteSettings.GetInt("AdsRespawnTime", 30);

    static float SecondsLeft
    {
        get
        {
            float left = UtilTime.SecondsUntil(UtilTime.LoadTimeFromPrefs(RestedKey));
            if (left <= SecondsOfRest) return left;
            BeginRest();   // the last one was begun in another park, whose time was ahead
            return SecondsOfRest;
        }
    }

    public void Load(string placement) => ShopTrial.Answer(Switch.AdsLate, () =>
    {
        if (ShopTrial.Has(Switch.NoAds)) Listener?.OnAdsError("There is no film.");
        else RoutineManager.singleton.StartRoutine(Rest(placement));
    });

    public void Show(string placement)
    {
        m_bLoaded = false;
        Listener?.OnAdsStarted(placement);
        if (ShopTrial.Has(Switch.AdFails)) End(AdResult.Failed);
        else if (ShopTrial.Has(Switch.AdSkipped)) End(AdResult.Skipped);
        else if (DialogManager.singleton.ShowDialog<DialogIntermission>(it => it.InitDialog(End)) is null) End(AdResult.Failed);

        void End(AdResult result)
        {
            if (result == AdResult.Finished) BeginRest();
            Listener?.OnAdsFinished(placement, result);
        }
    }

    static void BeginRest() => UtilTime.SaveTimeToPrefs(RestedKey, TimeManager.Now.AddSeconds(SecondsOfRest));

    IEnumerator<Wait> Rest(string placement)
    {
        // A friend's park has a time of its own.
        while (KroxySpectatorManager.SpectatorMode || SecondsLeft > 0) yield return Wait.RealSeconds(SecondsBetweenLooks);
        m_bLoaded = true;
        Listener?.OnAdsReady(placement);
    }
}
