namespace Kroxy.Services;

/// <summary>The desktop's provider. No company stands in between here, so each profile makes its token by itself.</summary>
public sealed class PushNotifications_Standalone : IPushProvider
{
    const string TokenKey = "PN_Token";

    bool m_bRegistered;

    public event Action<string>? EventTokenReceived;

    public string Provider => "none";

    static string Token
    {
        get
        {
            if (!Preferences.Has(TokenKey)) Preferences.SetString(TokenKey, $"{Guid.NewGuid():N}");
            return Preferences.GetString(TokenKey);
        }
    }

    public void RegisterNotifications()
    {
        m_bRegistered = true;
        MainThread.Post(() =>
        {
            if (m_bRegistered) EventTokenReceived?.Invoke(Token);
        });
    }

    public void UnregisterNotifications() => m_bRegistered = false;
}
