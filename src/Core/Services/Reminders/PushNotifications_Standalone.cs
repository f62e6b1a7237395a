namespace Kroxy.Services;

/// <summary>The desktop's provider. No company stands in between here, so the profile's own GUID serves as its token.</summary>
public sealed class PushNotifications_Standalone : IPushProvider
{
    bool m_bRegistered;

    public event Action<string>? EventTokenReceived;

    public string Provider => "none";

    public void RegisterNotifications()
    {
        m_bRegistered = true;
        MainThread.Post(() =>
        {
            if (m_bRegistered) EventTokenReceived?.Invoke(HerokuSessionManager.ProfileGUID);
        });
    }

    public void UnregisterNotifications() => m_bRegistered = false;
}
