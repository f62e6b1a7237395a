using System.Net.WebSockets;
using System.Text.Json;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>The presence channel: announces the player as online, and carries the friends' commands and news.</summary>
public sealed class HerokuSocketClient : Component
{
    const float SecondsBeforeReconnecting = 3;

    /// <summary>Raised when <see cref="IsConnected"/> flips, except by a sign-out.</summary>
    public static event Action<bool>? EventSocketStateChanged;

    /// <summary>A message for the game: the player it is about, its command and its payload.</summary>
    public static QelEvent<int, string, string> EventDataReceived;

    public static QelEvent EventSocketSignedOut;
    public static QelEvent EventConnectionClosed;

    static SocketLine? m_Socket;

    // The channel came back during a visit, when the live save was a friend's.
    bool m_bLoginWaits;

    int m_nLineOwner;
    double m_fReconnectAt = double.PositiveInfinity;

    public static HerokuSocketClient? singleton { get; private set; }

    public static bool IsConnected { get; private set; }

    public static bool IsCreated => m_Socket is not null;

    /// <summary>Whether the service answered the last keep-alive. Never waits.</summary>
    public static bool Ping() => m_Socket?.State == WebSocketState.Open;

    /// <summary>Adds "cmd" and, if missing, "uid" to the table and sends it. Dropped while not connected.</summary>
    public static void Emit(string command, Dictionary<string, object> data)
    {
        if (HerokuSessionManager.HerokuId < 1 || !IsConnected) return;
        data["cmd"] = command;
        data.TryAdd("uid", HerokuSessionManager.HerokuId);
        EmitJson(Envelope.Write(data));
    }

    public static void EmitJson(string json)
    {
        if (IsConnected) m_Socket?.Send(json);
    }

    /// <summary>Connects and logs in, given consent, an id and a save, unless that is done or under way.</summary>
    public void Init()
    {
        if (m_bLoginWaits) Login(visible: true);
        int id = HerokuSessionManager.HerokuId;
        if (m_Socket is not null && m_nLineOwner != id) SignOut(silent: true);   // a sign-in has changed who is playing
        if (m_Socket is not null || id < 1 || !SaveGame.IsSaveExists || App.IsPaused) return;
        if (!RodoUI.AgreementSigned || !HerokuSessionManager.IsIdChecked) return;
        m_nLineOwner = id;
        m_Socket = SocketLine.To(Roles.Presence);
    }

    public void SignOut(bool silent)
    {
        IsConnected = false;
        m_fReconnectAt = double.PositiveInfinity;
        m_Socket?.Close();
        m_Socket = null;
        if (!silent) EventSocketSignedOut.FastInvoke();
    }

    protected override void OnCreated()
    {
        singleton ??= this;
        Enabled = singleton == this;
        if (!Enabled) return;
        HerokuSessionManager.EventPostOnApplicationPause.Listen(this, EvPostOnApplicationPause);
        SystemManager.EventInternetConnectionChanged += EvInternetConnectionChanged;
    }

    protected override void Tick()
    {
        while (m_Socket is { } line && line.TryTake(out var news)) Handle(news.Kind, news.Text);
        if (Time.Real < m_fReconnectAt) return;
        m_fReconnectAt = double.PositiveInfinity;
        if (SystemManager.IsInternetConnection) Init();
    }

    protected override void OnAppQuit() => SignOut(silent: false);

    protected override void OnDestroyed()
    {
        if (singleton != this) return;
        singleton = null;
        SignOut(silent: true);
        SystemManager.EventInternetConnectionChanged -= EvInternetConnectionChanged;
    }

    static void FireEventSocketStateChanged(bool opened)
    {
        if (opened == IsConnected) return;
        IsConnected = opened;
        Log.Guard(() => EventSocketStateChanged?.Invoke(IsConnected), "Socket Event error");
    }

    void Login(bool visible)
    {
        m_bLoginWaits = KroxySpectatorManager.SpectatorMode;
        if (m_bLoginWaits || !SaveGame.IsSaveExists) return;
        Emit("login", new()
        {
            ["uid"] = $"{HerokuSessionManager.HerokuId}",
            ["alias"] = SaveGame.File._PlayerName is { Length: > 0 } name ? name : HerokuSessionManager.DinoId,
            ["protect"] = ParentalControl.IsUnderage,
            ["ver"] = AppInfo.Version,
            ["visible"] = visible,
            ["maxPow"] = SaveGame.MaxDinoPower,
            ["fbFriends"] = HerokuAccountFacebook.FriendsList,
        });
    }

    static void HandOn(string text)
    {
        try
        {
            if (Envelope.Read<SocketResponse>(text) is { Cmd: { } command } message
                && int.TryParse(message.Uid, out int id) && id > 0)
                EventDataReceived.FastInvoke(id, command, message.Data ?? "");
        }
        catch (JsonException failure)
        {
            Log.Warning($"Socket Error: {failure.Message}");
        }
    }

    void Handle(SocketLine.EKind kind, string text)
    {
        switch (kind)
        {
            case SocketLine.EKind.Opened:
                FireEventSocketStateChanged(true);
                Login(visible: true);
                break;
            case SocketLine.EKind.Text:
                HandOn(text);
                break;
            case SocketLine.EKind.Closed:
                // The game that ran the services may have ended; the next attempt finds its successor, or makes this game one.
                m_Socket = null;
                m_fReconnectAt = Time.Real + SecondsBeforeReconnecting;
                FireEventSocketStateChanged(false);
                EventConnectionClosed.FastInvoke();
                break;
        }
    }

    void EvPostOnApplicationPause(bool paused)
    {
        if (paused) SignOut(silent: AdsManager.AdLaunched);
        else Init();
    }

    void EvInternetConnectionChanged(bool connected)
    {
        if (connected) Init();
    }
}
