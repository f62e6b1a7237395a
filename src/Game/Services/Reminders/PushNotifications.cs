using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>
/// Tells the push service where to reach a player who wants notifications and is old enough: once a run for each id.
/// </summary>
public sealed class PushNotifications : Component
{
    const string InitializedKey = "PN_Initialized";

    public IPushProvider _Provider = null!;

    readonly NetTransporterContainer m_pNetTransporterContainer = new();
    PushToken? m_pRegistered;

    /// <summary>What the last loaded save wanted.</summary>
    public static bool PushEnabled { get; private set; }

    /// <summary>The last one that the provider handed out.</summary>
    public string Token { get; private set; } = "";

    /// <summary>Push messages were wanted at least once in this profile.</summary>
    public bool IsInitialized => Preferences.GetInt(InitializedKey) != 0;

    public void RegisterNotifications()
    {
        if (ParentalControl.IsUnderage) return;
        Preferences.SetInt(InitializedKey, 1);
        _Provider.RegisterNotifications();
    }

    public void UnregisterNotifications()
    {
        Token = "";
        _Provider.UnregisterNotifications();
    }

    /// <summary>Whichever comes second, the token or the id, sends the registration.</summary>
    public void RegisterToken()
    {
        var registration = new PushToken(Token, HerokuSessionManager.HerokuId, _Provider.Provider);
        if (registration is { Pid: < 1 } or { Token: "" } || registration == m_pRegistered || ParentalControl.IsUnderage) return;
        m_pNetTransporterContainer.Add(
            NetTransporter.SendDataPushNotifications("registerToken", Envelope.Write(registration), EvAnswered));

        void EvAnswered(TNetTransporter transporter, bool ok, string? body)
        {
            m_pNetTransporterContainer.Remove(transporter);
            if (ok && body != Envelope.Refusal) m_pRegistered = registration;
        }
    }

    protected override void OnCreated()
    {
        PushEnabled = IsInitialized;
        _Provider.EventTokenReceived += EvTokenReceived;
        HerokuSessionManager.EventHerokuLoggedIn += RegisterToken;
        NotificationsManager.EventNotificationsEnabled += EvNotificationsEnabled;
        SaveGame.EventSaveLoaded.Listen(this, EvSaveLoaded);
    }

    protected override void OnDestroyed()
    {
        m_pNetTransporterContainer.OnDestroyed();
        _Provider.EventTokenReceived -= EvTokenReceived;
        HerokuSessionManager.EventHerokuLoggedIn -= RegisterToken;
        NotificationsManager.EventNotificationsEnabled -= EvNotificationsEnabled;
    }

    void EvSaveLoaded(SaveFile save)
    {
        if (KroxySpectatorManager.SpectatorMode) return;   // a friend's wishes are not the player's
        PushEnabled = save._NotificationsEnabled;
        EvNotificationsEnabled(PushEnabled);
    }

    void EvNotificationsEnabled(bool enabled)
    {
        if (enabled) RegisterNotifications();
        else UnregisterNotifications();
    }

    void EvTokenReceived(string token)
    {
        if (token == "") return;
        Token = token;
        RegisterToken();
    }
}
