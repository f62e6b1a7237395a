/*
 * Sends a request to one of the services and reports its outcome through a callback. The static
 * senders choose the service, the encryption and whether support is asking, and all of them end in
 * the static Post, which gives the transporter a scene object of its own and launches it. The
 * parameterless Post either hands over to PostData or completes at once as unreachable. EvAnswered
 * reduces an answer to a flag and a text, and IsAwaited decides whether the receiver still counts.
 */
using System.Net;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>A request whose outcome always comes in a later frame, and only to a receiver that still exists.</summary>
public sealed class NetTransporter : TNetTransporter
{
    public const string console_server_url = Roles.Console;
    public const string league_server_url = Roles.League;
    public const string analytics_server_url = Roles.Analytics;
    public const string clock_server_url = Roles.Clock;
    public const string notifications_server_url = Roles.Push;
    public const string server_url = Roles.Main;

    /// <summary>Kept for the sender; it is never sent.</summary>
    public string? _BinaryData;

    /// <summary>How long an answer may take, in the computer's own seconds.</summary>
    public static TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(10);

    /// <summary>Sends JSON to the main service.</summary>
    public static NetTransporter SendData(
        string destination, string data, TransportCallback? callback, string? fileData = null) =>
        Post(destination, data, callback, server_url, fileData);

    public static NetTransporter SendDataLeague(string destination, string data, TransportCallback? callback) =>
        Post(destination, data, callback, league_server_url);

    /// <summary>
    /// Unlike the other senders, this one turns encryption off itself.
    /// </summary>
    public static NetTransporter SendDataClock(string destination, string data, TransportCallback? callback) =>
        Post(destination, data, callback, clock_server_url, encrypt: false);

    public static NetTransporter SendDataAnalytics(string destination, string data, TransportCallback? callback) =>
        Post(destination, data, callback, analytics_server_url);

    public static NetTransporter SendDataPushNotifications(string destination, string data, TransportCallback? callback) =>
        Post(destination, data, callback, notifications_server_url);

    public static NetTransporter SendDataConsole(string destination, string data, TransportCallback? callback) =>
        Post(destination, data, callback, console_server_url);

    /// <summary>Sends JSON on behalf of support, to any of the services.</summary>
    public static NetTransporter SendDataAsStaff(string url, string destination, string data, TransportCallback callback) =>
        Post(destination, data, callback, url, asStaff: true);

    public static NetTransporter Post(
        string destination, string data, TransportCallback? callback,
        string? url = null, string? fileData = null, bool encrypt = true, bool asStaff = false)
    {
        var transporter =
            new NetTransporter { _ID = ShortGuid.NewGuid().ToString(), _BinaryData = fileData, IsFromStaff = asStaff };
        new SceneObject($"Transporter {destination}").Add(transporter);
        // File data switches encryption off even when the caller asked for it; null and empty both
        // count as no file.
        transporter.Launch(url ?? server_url, destination, data, encrypt && string.IsNullOrEmpty(fileData), callback);
        return transporter;
    }

    public override void Post()
    {
        if (SystemManager.IsConnected)
        {
            PostData(Timeout, charset: null);
            return;
        }
        Log.Info("NetTransporter -> NotReachable");
        // Here a failure carries a text, whereas one from EvAnswered carries null, so callbacks
        // must go by the flag.
        OnComplete(false, NotReachable);
    }

    protected override void EvAnswered(Backend.Answer answer)
    {
        // Status 0 means that nothing came back. A 204 or a 302 passes, even with an empty text;
        // 400 and above fail.
        bool ok = answer.Status is > 0 and < HttpStatusCode.BadRequest;
        OnComplete(ok, ok ? answer.Text : null);
    }

    /// <summary>
    /// Only a callback bound to a destroyed component is refused, whatever the outcome. A static
    /// method has no target and passes.
    /// </summary>
    protected override bool IsAwaited(bool ok) => m_pOnCompleteCallback?.Target is not Component { IsAlive: false };
}
