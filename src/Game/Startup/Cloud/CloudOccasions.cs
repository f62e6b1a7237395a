/*
 * Turns events of the session and the cloud service into calls on SaveUtils, which does the work.
 * This component keeps no state and only decides whether an event calls for a download.
 */
namespace Kroxy.Startup;

/// <summary>The moments at which the cloud save is looked at anew: a return to the game, a sign-in, a sign-out.</summary>
sealed class CloudOccasions : Component
{
    protected override void OnCreated()
    {
        HerokuSessionManager.EventPostOnApplicationPause += EvPostOnApplicationPause;
        HerokuSessionManager.EventCloudEnabled += EvCloudEnabled;
        HerokuSessionManager.EventCloudDataChanged += SaveUtils.EvCloudDataChanged;
        HerokuCloudSave_Platform.EventSaveAccepted += SaveUtils.EvSaveAccepted;
    }

    protected override void OnDestroyed()
    {
        // The events are static, so each handler added in OnCreated must be taken off here, or it
        // would still be called after this component is gone.
        HerokuSessionManager.EventPostOnApplicationPause -= EvPostOnApplicationPause;
        HerokuSessionManager.EventCloudEnabled -= EvCloudEnabled;
        HerokuSessionManager.EventCloudDataChanged -= SaveUtils.EvCloudDataChanged;
        HerokuCloudSave_Platform.EventSaveAccepted -= SaveUtils.EvSaveAccepted;
    }

    void EvPostOnApplicationPause(bool paused)
    {
        // Going into the background also raises this event, with true, and is passed over; an id
        // of 0 has no cloud save to fetch.
        if (!paused && HerokuSessionManager.CloudEnabled && HerokuSessionManager.HerokuId > 0) SaveUtils.DownloadOnArrival();
    }

    void EvCloudEnabled(bool enabled)
    {
        if (enabled) SaveUtils.DownloadSave();
        else SaveUtils.DropConflict();
    }
}
