/*
 * Separates the game from the supplier of its ads: orders go out through the service's methods,
 * and answers come back through its single Listener, a place that RewardedVideoAdsProvider takes
 * when it is created.
 */
namespace Kroxy.Services;

/// <summary>Whoever supplies the films.</summary>
public interface IAdService
{
    /// <summary>The service answers here, whenever it likes.</summary>
    interface IListener
    {
        void OnAdsReady(string placement);
        void OnAdsError(string message);
        void OnAdsStarted(string placement);
        void OnAdsFinished(string placement, AdResult result);
    }

    IListener? Listener { get; set; }
    bool IsInitialized { get; }

    void SetMetaData(string category, string key, string value);
    void Initialize(string gameId, bool testMode);
    void Load(string placement);
    bool IsReady(string placement);
    void Show(string placement);
}
