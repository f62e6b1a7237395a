namespace Kroxy.Startup;

/// <summary>
/// What happens between Play and the park: the session starts, and the cloud gets half a second to show a newer save.
/// A later answer is dealt with in the park.
/// </summary>
sealed class CloudCheck : Component
{
    const float Patience = 0.5f;

    bool m_bAnswered;

    public void Begin(Action then) => StartRoutine(CloudSyncTTL(then));

    protected override void OnCreated() => SaveUtils.EventSaveDownloaded += EvSaveDownloaded;
    protected override void OnDestroyed() => SaveUtils.EventSaveDownloaded -= EvSaveDownloaded;

    void EvSaveDownloaded(SaveFile? save, bool empty) => m_bAnswered = true;

    IEnumerator<Wait> CloudSyncTTL(Action then)
    {
        HerokuSessionManager.Init();
        if (HerokuSessionManager.CloudEnabled)
        {
            SaveUtils.DownloadOnArrival();
            for (double end = Time.Real + Patience; !m_bAnswered && Time.Real < end;) yield return Wait.NextFrame;
        }
        if (!SaveUtils.ReloadCloudData) then();   // or else the game is restarting with the cloud's save
    }
}
