using Kroxy.Wire;
using static Kroxy.Services.TNetTransporter;

namespace Kroxy.Services;

/// <summary>
/// Tells the push service where to reach a player who wants notifications and is old enough: once a run for each id. From
/// anybody else it takes that back. What friends send is shown outside the window.
/// </summary>
public sealed class PushNotifications : Component
{
    const string InitializedKey = "PN_Initialized";

    /// <summary>The token that the service knows. Stored, so that it can be taken back even after a restart.</summary>
    const string RegisteredKey = "PN_Registered";

    public IPushProvider _Provider = null!;

    readonly NetTransporterContainer m_pNetTransporterContainer = new();
    PushToken? m_pRegistered;
    RequestRepeater m_pTakingBack = null!;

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
        m_pTakingBack.Done();
        _Provider.RegisterNotifications();
    }

    public void UnregisterNotifications()
    {
        (Token, m_pRegistered) = ("", null);
        _Provider.UnregisterNotifications();
        if (Preferences.GetString(Backend.KeyHere(RegisteredKey)) != "") m_pTakingBack.Begin();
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
            if (!IsAccepted(ok, body)) return;
            m_pRegistered = registration;
            var earlier = registration with { Token = Preferences.GetString(Backend.KeyHere(RegisteredKey)) };
            if (earlier.Token != "" && earlier != registration)
                NetTransporter.SendDataPushNotifications("unregisterToken", Envelope.Write(earlier), callback: null);
            Preferences.SetString(Backend.KeyHere(RegisteredKey), registration.Token);
        }
    }

    protected override void OnCreated()
    {
        PushEnabled = IsInitialized;
        m_pTakingBack = Object.Add(new RequestRepeater(TakeBack));
        _Provider.EventTokenReceived += EvTokenReceived;
        HerokuSessionManager.EventHerokuLoggedIn += RegisterToken;
        NotificationsManager.EventNotificationsEnabled += EvNotificationsEnabled;
        ParentalControl.EventParentalControlChanged += EvParentalControlChanged;
        HerokuSocketClient.EventDataReceived.Listen(this, EvSocketDataReceived);
        SaveGame.EventSaveLoaded.Listen(this, EvSaveLoaded);
    }

    protected override void OnDestroyed()
    {
        m_pNetTransporterContainer.OnDestroyed();
        _Provider.EventTokenReceived -= EvTokenReceived;
        HerokuSessionManager.EventHerokuLoggedIn -= RegisterToken;
        NotificationsManager.EventNotificationsEnabled -= EvNotificationsEnabled;
        ParentalControl.EventParentalControlChanged -= EvParentalControlChanged;
    }

    void EvSocketDataReceived(int sender, string command, string data)
    {
        if (command == "evLoggedIn") RegisterToken();   // the id of a new player has only just come
        if (command == "evPush" && Read<PushNews>(true, data) is { Message: { Length: > 0 } message } news)
            Device.Current.Notify(news.Title ?? "", message);
    }

    void EvParentalControlChanged(bool underage)
    {
        if (underage) UnregisterNotifications();
    }

    void TakeBack()
    {
        if (!HerokuSessionManager.IsIdChecked) return;
        string token = Preferences.GetString(Backend.KeyHere(RegisteredKey));
        var known = new PushToken(token, HerokuSessionManager.HerokuId, _Provider.Provider);
        m_pNetTransporterContainer.Add(
            NetTransporter.SendDataPushNotifications("unregisterToken", Envelope.Write(known), (request, ok, body) =>
            {
                m_pNetTransporterContainer.Remove(request);
                if (!IsAccepted(ok, body) || !m_pTakingBack.IsPending) return;
                Preferences.Delete(Backend.KeyHere(RegisteredKey));
                m_pTakingBack.Done();
            }));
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
