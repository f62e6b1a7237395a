namespace Kroxy.Save;

/// <summary>The moments at which the cloud save is looked at anew: a return to the game, a sign-in, a sign-out.</summary>
sealed class CloudOccasions : Component
{
    protected override void OnCreated()
    {
        HerokuSessionManager.EventPostOnApplicationPause.Listen(this, EvPostOnApplicationPause);
        HerokuSessionManager.EventCloudEnabled.Listen(this, EvCloudEnabled);
        HerokuAccountGPGS.EventGPGSSignedOut.Listen(this, SaveUtils.DropConflict);
        HerokuCloudSave_Platform.EventSaveAccepted.Listen(this, SaveUtils.EvSaveAccepted);
        HerokuSessionManager.EventCloudDataChanged += SaveUtils.EvCloudDataChanged;
    }

    protected override void OnDestroyed() => HerokuSessionManager.EventCloudDataChanged -= SaveUtils.EvCloudDataChanged;

    void EvPostOnApplicationPause(bool paused)
    {
        if (paused || Scenes.IsLoaded(Loader.SceneName)) return;   // there it is Play that asks
        if (HerokuSessionManager.CloudEnabled && HerokuSessionManager.HerokuId > 0) SaveUtils.DownloadOnArrival();
    }

    void EvCloudEnabled(bool enabled)
    {
        if (enabled) SaveUtils.DownloadSave();
        else SaveUtils.DropConflict();
    }
}
